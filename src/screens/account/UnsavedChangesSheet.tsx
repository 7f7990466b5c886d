/*
 * Draws the question for useConfirmLeave and takes the hook's result whole as its props: isAsked
 * opens the modal, leave goes on and stay remains on the page. It keeps no state, so when to ask
 * is decided by the hook in the page that renders this sheet.
 */
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { QELModal } from '@/components/QELModal';
import type { useConfirmLeave } from '@/hooks/useConfirmLeave';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

/** Asks before unsaved settings are lost. */
export const UnsavedChangesSheet = ({ isAsked, stay, leave }: ReturnType<typeof useConfirmLeave>) => {
  const { t } = useTranslation();
  // Closing the modal or the prompt counts as staying, so changes are given up through the yes
  // button alone.
  return (
    <QELModal
      isVisible={isAsked}
      onClose={stay}
      Content={
        <Prompt
          iconName="question-icon"
          title={t('accountLanding.allergensMessage')}
          message={t('accountLanding.prefernces')}
          buttons={[
            {
              ...titleAndClickName('accountLanding.yes'),
              onPress: leave,
              testID: 'yesButton',
            },
            { ...titleAndClickName('accountLanding.no'), onPress: stay, testID: 'noButton' },
          ]}
          onClose={stay}
          screenName={eventsConstants.screenName.account}
          testIDs={{
            title: tID('qelallergens.allergensMessage'),
            message: tID('qelallergens.prefernces'),
            close: tID('qelIncludestraws/closebutton'),
          }}
        />
      }
    />
  );
};

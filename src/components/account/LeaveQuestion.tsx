/*
 * Shows a yes-or-no prompt in a sheet, driven entirely by the result of `useLeaveQuestion`, which
 * is passed in as props. It keeps no state of its own.
 */
import type { useLeaveQuestion } from '@/hooks/useLeaveQuestion';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { buttonTexts, Prompt } from '../Prompt';
import { QELModal } from '../QELModal';

/** Asks before unsaved settings are lost. */
export const LeaveQuestion = ({ isAsked, stay, leave }: ReturnType<typeof useLeaveQuestion>) => {
  const { t } = useTranslation();
  // Closing the sheet, closing the prompt and answering no all call `stay`; only yes calls
  // `leave`. A stray dismissal therefore keeps the user on the page with the changes intact.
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
              ...buttonTexts('accountLanding.yes'),
              onPress: leave,
              testID: 'yesButton',
            },
            { ...buttonTexts('accountLanding.no'), onPress: stay, testID: 'noButton' },
          ]}
          onClose={stay}
          screenName={eventsConstants.screenName.account}
          titleTestID={tID('qelallergens.allergensMessage')}
          messageTestID={tID('qelallergens.prefernces')}
        />
      }
    />
  );
};

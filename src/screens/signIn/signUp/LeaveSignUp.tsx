/*
 * Shows a yes-or-no prompt in a modal whose state belongs to the caller. "No" and closing the
 * prompt both end in `modal.onClose`, while "yes" calls `leave`.
 */
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { QELModal } from '@/components/QELModal';
import type { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

interface Props {
  /**
   * Comes from the caller's `useSheet`, so opening the prompt is up to the caller.
   */
  modal: ReturnType<typeof useSheet>['modal'];
  /**
   * Called on its own: "yes" does not also call `modal.onClose`, so anything needed to put the
   * modal away belongs in this function.
   */
  leave: () => void;
}

/** Asks before a link or a pressed message closes the sign-up. */
export const LeaveSignUp = ({ modal, leave }: Props) => {
  const { t } = useTranslation();
  return (
    <QELModal
      {...modal}
      Content={
        <Prompt
          iconName="warning"
          title={t('accessiblityLabel.leavingConfirmation')}
          message={t('signUp.leaving')}
          buttons={[
            { ...titleAndClickName('confirmSignoutModal.yes'), onPress: leave, testID: tID('leavesignup/yes') },
            { ...titleAndClickName('confirmSignoutModal.no'), onPress: modal.onClose, testID: tID('leavesignup/no') },
          ]}
          onClose={modal.onClose}
          screenName={eventsConstants.screenName.signUp}
          testID={tID('leavesignup')}
        />
      }
    />
  );
};

/*
 * Turns the result of a receipt into one of two prompts: a confirmation with the points, or the
 * reason why it does not count. The kind of the result makes the choice, and for the second prompt
 * its title and message are spread into the props. Closing is left to the caller, which owns the
 * sheet around the prompt. Both callers hold back results with zero points, so the confirmation
 * does not have to deal with them.
 */
import { CheckMark, PomelinCheckMark } from '@/art/loyaltyMarks';
import { Prompt } from '@/components/Prompt';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { contactUs } from './contactUs';
import type { ReceiptResult } from './receiptResult';

interface Props {
  /**
   * Told apart by kind: 'points' carries a number, the other kinds a title and a message. A limit
   * or a missing answer also ends up here if the number field is not open to show it.
   */
  result: ReceiptResult;
  onClose: () => void;
}

/** Shows what a receipt has earned, or why it does not count. */
export const ReceiptMessage = ({ result, onClose }: Props) =>
  result.kind === 'points' ? (
    <QELRewardsConfirmationModal points={result.points} onCloseRewardsModal={onClose} />
  ) : (
    <QELReceiptErrorModal {...result} onCloseReceiptModal={onClose} />
  );

const QELRewardsConfirmationModal = ({
  points,
  onCloseRewardsModal,
}: {
  points: number;
  onCloseRewardsModal: () => void;
}) => {
  const { t } = useTranslation();
  // Serves the button and the prompt's own close control, so both ways of closing log the same
  // click.
  const close = () => {
    onCloseRewardsModal();
    analyticsClick(clickName('rewardsConfirmationDrawer.keepEarning'), eventsConstants.screenName.rewards);
  };
  return (
    <Prompt
      drawing={checkAppBrandName('doviks') ? CheckMark : PomelinCheckMark}
      title={t('rewardsConfirmationDrawer.rewardsConfirmationEarned1', { points }).trim()}
      message={t('rewardsConfirmationDrawer.description')}
      buttons={[
        {
          title: t('rewardsConfirmationDrawer.keepEarning'),
          onPress: close,
          testID: tID('qelrewardsconfirmation/keep-earning'),
        },
      ]}
      onClose={close}
      testIDs={{
        title: tID('qelrewardsconfirmation/rewards-confirmation-title'),
        message: tID('qelrewardsconfirmation/rewards-confirmation-desc'),
        close: tID('qelrewardsconfirmation/close'),
      }}
    />
  );
};

interface ErrorProps {
  /**
   * May be empty, and then the message moves up: an empty title with the message "B" shows "B" as
   * the title and nothing below it. With the title "A" both keep their places.
   */
  title: string;
  message: string;
  onCloseReceiptModal: () => void;
}

const QELReceiptErrorModal = ({ title, message, onCloseReceiptModal }: ErrorProps) => {
  const { t } = useTranslation();
  const contact = 'receiptErrorModal.contactUs';
  return (
    <Prompt
      iconName="warning"
      // without a title the message is the title
      title={title || message}
      message={title && message}
      buttons={[
        {
          title: t(contact),
          // Does not call onCloseReceiptModal; here only the prompt's close control does that.
          onPress: () => contactUs(clickName(contact)),
          testID: tID('qelreceipterrormodal/contactUs'),
        },
      ]}
      onClose={onCloseReceiptModal}
      testIDs={{
        title: tID('qelreceipterrormodal/receipt'),
        message: tID('qelreceipterrormodal/receipt-desc'),
        close: tID('qelreceipterrormodal/close'),
      }}
    />
  );
};

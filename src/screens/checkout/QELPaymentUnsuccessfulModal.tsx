import { Prompt, titleAndClickName } from '@/components/Prompt';
import { QELModal } from '@/components/QELModal';
import { useNavigations } from '@/hooks/useNavigations';
import type { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

interface Props {
  /** Shown with the reason for the refusal. */
  sheet: ReturnType<typeof useSheet<string>>;
  /** The guest wants to choose the payment again: earlier errors no longer apply. */
  onReEnter?: () => void;
}

const { checkout } = eventsConstants.screenName;

/** Says that the payment failed. The guest can choose another payment or close the sheet. */
export const QELPaymentUnsuccessfulModal = ({ sheet: { shown: message, close, modal }, onReEnter }: Props) => {
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  // the sheet's own text says more than the general message
  const reason = message !== t('serviceErrorMessages.somethingWentWrong') && message;

  const cancel = () => {
    void close();
    analyticsClick(clickName('paymentModal.cancel'), checkout);
  };
  const reEnter = async () => {
    await close();
    onReEnter?.();
    navigateTo('QELPaymentInfo');
  };

  return (
    <QELModal
      {...modal}
      onClose={cancel}
      Content={
        <Prompt
          iconName="warning"
          title={t('paymentModal.unsuccessful')}
          message={reason || t('paymentModal.unableToProcess')}
          buttons={[
            {
              ...titleAndClickName('paymentModal.reEnter'),
              onPress: reEnter,
              testID: tID('QELPaymentUnsuccessfulModal/reEnter'),
            },
            {
              ...titleAndClickName('paymentModal.cancel'),
              onPress: close,
              testID: tID('QELPaymentUnsuccessfulModal/cancel'),
            },
          ]}
          onClose={cancel}
          screenName={checkout}
          testID={tID('QELPaymentUnsuccessfulModal')}
          testIDs={{
            title: tID('QELPaymentUnsuccessfulModal/unsuccessful'),
            message: tID('QELPaymentUnsuccessfulModal/unableToProcess'),
            close: tID('QELPaymentUnsuccessfulModal/close-icon'),
          }}
        />
      }
    />
  );
};

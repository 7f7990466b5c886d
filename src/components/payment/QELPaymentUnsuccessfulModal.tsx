import { useRef } from 'react';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { Prompt, titleAndClickName } from '../Prompt';
import { QELModal } from '../QELModal';

interface Props {
  isVisible: boolean;
  /** Why the payment was refused. */
  message?: string;
  /** Called whenever the sheet closes. */
  onClose: () => void;
  /** The guest wants to choose the payment again: earlier errors no longer apply. */
  onReEnter?: () => void;
}

const { checkout } = eventsConstants.screenName;

/** Says that the payment failed. The guest can choose another payment or close the sheet. */
export const QELPaymentUnsuccessfulModal = ({ isVisible, message, onClose, onReEnter }: Props) => {
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  const isReEntering = useRef(false);
  // the sheet's own text says more than the general message
  const reason = message !== t('serviceErrorMessages.somethingWentWrong') && message;

  const cancel = () => {
    onClose();
    analyticsClick(clickName('paymentModal.cancel'), checkout);
  };
  const reEnter = () => {
    isReEntering.current = true;
    onClose();
  };
  const openPayments = () => {
    if (!isReEntering.current) return;
    isReEntering.current = false;
    onReEnter?.();
    navigateTo('QELPaymentInfo');
  };

  return (
    <QELModal
      isVisible={isVisible}
      onClose={cancel}
      onModalHide={openPayments}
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
              onPress: onClose,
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

import { useRef } from 'react';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { Prompt } from '../Prompt';
import { QELModal } from '../QELModal';

interface Props {
  isVisible: boolean;
  /** Why the order was refused. */
  message?: string;
  /** The sheet closes, whatever was chosen. */
  onClose: () => void;
  /** The payment is to be chosen anew: what was wrong with it counts no more. */
  onReEnter?: () => void;
}

const { checkout } = eventsConstants.screenName;

/** Tells that an order was not paid. From here the payment can be entered again, or left as it is. */
export const QELPaymentUnsuccessfulModal = ({ isVisible, message, onClose, onReEnter }: Props) => {
  const { t } = useTranslation();
  const { navigateTo } = useNavigations();
  const isReEntering = useRef(false);
  // the general words for a failure say less than the sheet's own
  const reason = message !== t('serviceErrorMessages.somethingWentWrong') && message;

  const cancel = () => {
    onClose();
    analyticsClick(t('paymentModal.cancel'), checkout);
  };
  const reEnter = () => {
    isReEntering.current = true;
    onClose();
  };
  const goOn = () => {
    if (!isReEntering.current) return;
    isReEntering.current = false;
    onReEnter?.();
    navigateTo('QELPaymentInfo');
  };

  return (
    <QELModal
      isVisible={isVisible}
      onClose={cancel}
      onModalHide={goOn}
      Content={
        <Prompt
          iconName="warning"
          title={t('paymentModal.unsuccessful')}
          message={reason || t('paymentModal.unableToProcess')}
          buttons={[
            { title: t('paymentModal.reEnter'), onPress: reEnter, testID: id('reEnter') },
            { title: t('paymentModal.cancel'), onPress: onClose, testID: id('cancel') },
          ]}
          onClose={cancel}
          screenName={checkout}
          testID={tID('QELPaymentUnsuccessfulModal')}
          titleTestID={id('unsuccessful')}
          messageTestID={id('unableToProcess')}
          closeTestID={id('close-icon')}
        />
      }
    />
  );
};

const id = (element: string) => tID(`QELPaymentUnsuccessfulModal/${element}`);

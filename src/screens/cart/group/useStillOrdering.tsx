/*
 * Wraps `checkOut` with a confirmation modal and returns both for the caller to use. Confirming
 * does not start the checkout itself: it notes the answer and closes the modal, and `onModalHide`
 * acts on the note.
 */
import { useState } from 'react';
import { QELDeleteConfirmationModal } from '@/components/QELDeleteConfirmationModal';
import { QELModal } from '@/components/QELModal';
import { useTranslation } from '@/i18n/translate';
import { tID } from '@/utils/testId';
import type { GroupView } from './groupView';

/** Asks the host before ordering, if some members are still choosing. */
export const useStillOrdering = ({ isHost, done, count }: GroupView, checkOut: () => void) => {
  const { t } = useTranslation();
  const [isAsking, setAsking] = useState(false);
  // Kept apart from `isAsking` because the answer has to outlast the closing of the modal.
  const [isConfirmed, setConfirmed] = useState(false);
  const close = () => setAsking(false);
  return {
    checkOut: () => (isHost && done < count ? setAsking(true) : checkOut()),
    question: (
      <QELModal
        isVisible={isAsking}
        onClose={close}
        onModalHide={() => {
          // Going back or closing leaves `isConfirmed` false, so the modal then disappears without
          // a checkout.
          if (isConfirmed) checkOut();
          // Forgets the answer, or else a later question that is dismissed would still check out.
          setConfirmed(false);
        }}
        Content={
          <QELDeleteConfirmationModal
            title={t('paymentDetails.checkoutTitle')}
            subTitle={t('paymentDetails.checkoutSubTitle')}
            btnTitle1={t('paymentDetails.yesCheckout')}
            btnTitle2={t('paymentDetails.goBack')}
            onConfirmDelete={() => {
              setConfirmed(true);
              close();
            }}
            onCancelDelete={close}
            onCloseModal={close}
            btnTitle1TestID={tID('qelpayment/btn-title-1')}
            btnTitle2TestID={tID('qelpayment/btn-title-2')}
          />
        }
      />
    ),
  };
};

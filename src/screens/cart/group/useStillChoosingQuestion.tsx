/*
 * Puts a check of the members between the checkout button and the actual `checkOut`. A press by
 * the host first refreshes the cart, then either opens the question or goes on directly. The
 * caller has to render `question` and use the returned `checkOut` for its button, with
 * `isRefreshing` to show the wait.
 */
import { QELDeleteConfirmationModal } from '@/components/QELDeleteConfirmationModal';
import { QELModal } from '@/components/QELModal';
import { useAppDispatch } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCart } from '@/hooks/useCart';
import { useIsFocusedRef } from '@/hooks/useIsFocusedRef';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import type { RootState } from '@/store/state';
import { tID } from '@/utils/testId';

/** Asks the host before ordering, if some members are still choosing. */
export const useStillChoosingQuestion = (isHost: boolean, checkOut: () => void) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { refreshCartQuietly } = useCart();
  const isHere = useIsFocusedRef();
  const [isRefreshing, run] = useBusyButton();
  const { show, close, modal } = useSheet<true>();

  const checkMembers = async () => {
    // members may have joined or finished since the cart was last read
    await refreshCartQuietly();
    // The host may have left the screen during the refresh. Then neither a question nor a checkout
    // should come up somewhere else.
    if (!isHere.current) return;
    // Dispatched as a thunk to read the state after the refresh. A value selected during rendering
    // would still be the one from before the press.
    if (dispatch(isAnyoneChoosing)) void show(true);
    else checkOut();
  };
  return {
    isRefreshing,
    // Only a host waits for the refresh. Once the question is confirmed, `checkOut` runs after the
    // sheet has closed.
    checkOut: () => (isHost ? run(checkMembers) : checkOut()),
    question: (
      <QELModal
        {...modal}
        Content={
          <QELDeleteConfirmationModal
            title={t('paymentDetails.checkoutTitle')}
            subTitle={t('paymentDetails.checkoutSubTitle')}
            btnTitle1={t('paymentDetails.yesCheckout')}
            btnTitle2={t('paymentDetails.goBack')}
            onConfirmDelete={() => void close().then(checkOut)}
            onCancelDelete={close}
            onCloseModal={close}
            testIDs={{
              title: tID('qelpayment/title'),
              message: tID('qelpayment/sub-title'),
              confirm: tID('qelpayment/btn-title-1'),
              cancel: tID('qelpayment/btn-title-2'),
            }}
          />
        }
      />
    ),
  };
};

/**
 * Without participants this gives `undefined`, which counts as nobody choosing. Members who have
 * left do not hold up the order, as only INPROGRESS matters.
 */
const isAnyoneChoosing = (_: unknown, getState: () => RootState) =>
  getState().cartReducer.groupOrder.participants?.some(({ memberStatus }) => memberStatus === 'INPROGRESS');

/*
 * Stands between a press and the start of an order. It gets the question from findQuestion, shows
 * it as a sheet or a page, and acts on the answer once the sheet has closed. The sheet's buttons
 * do not act themselves: they leave their answer in a ref and close the sheet, which lets the
 * waiting `ask` go on. A proposed change must be accepted by the order bar before the pressed
 * action runs.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, type RefObject, useRef, useState } from 'react';
import { AlternativeStoreSheet } from '@/components/orderSetup/AlternativeStoreSheet';
import { openStoreSearch, openStoreSearchWithSetup } from '@/components/orderSetup/openStoreSearch';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { QELLoading } from '@/components/QELLoading';
import { QELModal } from '@/components/QELModal';
import { ConfirmorderModal } from '@/components/stores/ConfirmorderModal';
import { serviceConstants } from '@/config/serviceConstants';
import { changePages, navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { hidePlacedOrder } from '@/store/order/hidePlacedOrder';
import type { ClosedType } from '@/types/routes';
import { vxltId } from '@/utils/storeSelection';
import type { ConfirmFirst } from './links';
import { findQuestion, mustConfirmOrder, type OrderQuestion } from './orderQuestion';

type Answer = 'confirm' | 'change' | 'search' | 'pickup';

/**
 * Asks the question before an order, if there is one. The pressed action runs if the guest confirms. Without a
 * restaurant the guest selects one instead.
 */
export const useStartOrder = (
  orderBar: RefObject<OrderSetupHandle | null>,
  showFailure: (refusal: string) => void,
): { confirmFirst: ConfirmFirst; offerOtherStore: (go: () => void) => void; question: ReactNode } => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { shown, show, close, modal } = useSheet<SheetQuestion>();
  const hasStore = useAppSelector(({ cartReducer }) => vxltId(cartReducer) !== '');
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  const [, run] = useBusyButton();
  const [isWaiting, setWaiting] = useState(false);
  // Kept in a ref because `ask` waits across renders and must read the value set after it started.
  const answer = useRef<Answer>(undefined);

  // Takes the loading sign away on failure too, and hands the result or the error on to the
  // caller.
  const showLoading = <T,>(work: Promise<T>) => {
    setWaiting(true);
    return work.finally(() => setWaiting(false));
  };

  const ask = async (onConfirm: () => void) => {
    const question = await showLoading(dispatch(findQuestion(leadMinutes)));
    // the guest may have left meanwhile
    if (!navigation.isFocused()) return;
    if (question.kind === 'failed') return showFailure(question.message);
    // `closedType` is set only if the selected restaurant itself takes no orders. One that merely
    // does not deliver at the wanted time has none and gets the sheet. The page receives the
    // action as `onAccept`, so the steps below do not run for it.
    if (question.kind === 'instead' && question.closedType)
      return openClosedStorePage(question, question.closedType, onConfirm);
    // Without this reset, closing the sheet without an answer would repeat the previous one,
    // perhaps a 'confirm'.
    answer.current = undefined;
    await show(question);
    const lastAnswer: Answer | undefined = answer.current;
    if (lastAnswer === 'search') return openStoreSearch();
    if (lastAnswer === 'pickup') return openStoreSearchWithSetup({ handoff: serviceConstants.cart.picupMode });
    if (lastAnswer === 'change') return void (await orderBar.current?.openSheet());
    // The sheet was closed without a choice, so the selection stays and the action is dropped.
    if (lastAnswer !== 'confirm') return;
    if (question.change && orderBar.current) {
      const { refusal, messagesClosed } = await showLoading(orderBar.current.confirmChange(question.change));
      // Messages that came with the change are read first; only then does a refusal appear or the
      // order go on.
      await messagesClosed;
      if (refusal) return showFailure(refusal);
    }
    // Comes after the refusal check, so a refused change leaves the placed order showing.
    dispatch(hidePlacedOrder());
    changePages(() => {
      // a pressed message may have led elsewhere
      if (navigation.isFocused()) onConfirm();
    });
  };

  // The answer is set before the closing, because `ask` reads it as soon as the sheet is closed.
  const reply = (newAnswer: Answer) => () => {
    answer.current = newAnswer;
    void close();
  };
  // Without a restaurant the search opens and the action is dropped. If nothing needs confirming,
  // `go` runs at once; otherwise `then` runs after the confirmation. A '/menu' link passes
  // openMenu as `then`, so after a question the menu opens at its first page and not at the link's
  // target.
  return {
    confirmFirst: (go, then = go) => {
      if (!hasStore) openStoreSearch();
      else if (dispatch(mustConfirmOrder())) run(() => ask(then));
      else go();
    },
    /** Says that the restaurant takes no orders and offers another one. */
    offerOtherStore: (go: () => void) => run(() => ask(go)),
    question: (
      <>
        {shown && (
          <QELModal
            {...modal}
            blurType="light"
            Content={<QuestionSheet question={shown} reply={reply} onClose={() => void close()} />}
          />
        )}
        {isWaiting && <QELLoading />}
      </>
    ),
  };
};

/** Opens the page about a closed restaurant. */
const openClosedStorePage = (
  { reason, change }: Extract<OrderQuestion, { kind: 'instead' }>,
  closedType: ClosedType,
  onAccept: () => void,
) =>
  navigate(reason === 'storeClosed' ? 'QELOutOfRangeStoreClosedModal' : 'QELOutOfRangeStoreClosedForPickupModal', {
    closedType,
    store: change?.store,
    onAccept,
  });

/**
 * A failed search has no sheet: `ask` reports it and returns before `show`.
 */
type SheetQuestion = Exclude<OrderQuestion, { kind: 'failed' }>;

interface SheetProps {
  question: SheetQuestion;
  reply: (answer: Answer) => () => void;
  onClose: () => void;
}

/**
 * Offers another restaurant for 'instead', and otherwise asks to confirm the order setup. Each
 * button gets its handler from `reply`; `onClose` leaves no answer.
 */
const QuestionSheet = ({ question, reply, onClose }: SheetProps) => {
  const { t } = useTranslation();
  if (question.kind === 'instead') {
    return (
      <AlternativeStoreSheet
        reason={question.reason}
        store={question.change?.store}
        onAccept={reply('confirm')}
        onTryAnother={reply('search')}
        onSeeMore={reply('pickup')}
        onClose={onClose}
      />
    );
  }
  // The explanation may be missing or '', as when the wanted time has passed and the restaurant is
  // open. Both give the plain confirmation, without the header and button text for a changed
  // order, though `change` is still passed on.
  const { explanation, change } = question;
  return (
    <ConfirmorderModal
      headerProp={explanation && t('confirmOrderModal.updatedOrderType')}
      button1Prop={explanation ? 'confirmOrderModal.yesConfirm' : undefined}
      errorTxtProp={explanation}
      choice={change}
      onConfirmPress={reply('confirm')}
      onChangePress={reply('change')}
      onCloseModal={onClose}
    />
  );
};

import { useNavigation } from '@react-navigation/native';
import { type ReactNode, type RefObject, useRef, useState } from 'react';
import { QELInstead } from '@/components/orderSetup/QELInstead';
import type { OrderSetupHandle } from '@/components/orderSetup/QELOverlayTab';
import { openStoreSearch, openStoreSearchFor } from '@/components/orderSetup/ways';
import { QELLoading } from '@/components/QELLoading';
import { QELModal } from '@/components/QELModal';
import { ConfirmorderModal } from '@/components/stores/ConfirmorderModal';
import { serviceConstants } from '@/config/serviceConstants';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useRemoteConfigNumber } from '@/hooks/useRemoteConfigNumber';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { beginNextOrder } from '@/store/order/nextOrder';
import type { ClosedType } from '@/types/routes';
import { vxltId } from '@/utils/storeSelection';
import type { Before } from './links';
import { findQuestion, mustAsk, type Question } from './orderQuestion';

type Answer = 'confirm' | 'change' | 'search' | 'pickup';

/**
 * Asks the question before an order, if there is one. The pressed action runs if the guest confirms. Without a
 * restaurant the guest selects one instead.
 */
export const useStartOrder = (
  bar: RefObject<OrderSetupHandle | null>,
  tell: (refusal: string) => void,
): { before: Before; leaveShut: (go: () => void) => void; question: ReactNode } => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { shown, show, close, modal } = useSheet<Asked>();
  const hasStore = useAppSelector(({ cartReducer }) => vxltId(cartReducer) !== '');
  const leadMinutes = useRemoteConfigNumber('orderAheadTime');
  const [, run] = useBusy();
  const [isWaiting, setWaiting] = useState(false);
  const answer = useRef<Answer>(undefined);

  const wait = <T,>(work: Promise<T>) => {
    setWaiting(true);
    return work.finally(() => setWaiting(false));
  };

  const ask = async (go: () => void) => {
    const question = await wait(dispatch(findQuestion(leadMinutes)));
    // the guest may have left meanwhile
    if (!navigation.isFocused()) return;
    if (question.kind === 'failed') return tell(question.message);
    if (question.kind === 'instead' && question.closedType) return tellClosed(question, question.closedType, go);
    answer.current = undefined;
    await show(question);
    const given: Answer | undefined = answer.current;
    if (given === 'search') return openStoreSearch();
    if (given === 'pickup') return openStoreSearchFor({ handoff: serviceConstants.cart.picupMode });
    if (given === 'change') return void (await bar.current?.change());
    if (given !== 'confirm') return;
    if (question.choice && bar.current) {
      const { refusal, told } = await wait(bar.current.take(question.choice));
      await told;
      if (refusal) return tell(refusal);
    }
    dispatch(beginNextOrder());
    go();
  };

  const reply = (given: Answer) => () => {
    answer.current = given;
    void close();
  };
  return {
    before: (go, then = go) => {
      if (!hasStore) openStoreSearch();
      else if (dispatch(mustAsk())) run(() => ask(then));
      else go();
    },
    /** Says that the restaurant takes no orders and offers another one. */
    leaveShut: (go: () => void) => run(() => ask(go)),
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
const tellClosed = (
  { reason, choice }: Extract<Question, { kind: 'instead' }>,
  closedType: ClosedType,
  onTaken: () => void,
) =>
  navigate(reason === 'storeClosed' ? 'QELOutOfRangeStoreClosedModal' : 'QELOutOfRangeStoreClosedForPickupModal', {
    closedType,
    store: choice?.store,
    onTaken,
  });

type Asked = Exclude<Question, { kind: 'failed' }>;

interface SheetProps {
  question: Asked;
  reply: (given: Answer) => () => void;
  onClose: () => void;
}

const QuestionSheet = ({ question, reply, onClose }: SheetProps) => {
  const { t } = useTranslation();
  if (question.kind === 'instead') {
    return (
      <QELInstead
        reason={question.reason}
        store={question.choice?.store}
        onTake={reply('confirm')}
        onTryAnother={reply('search')}
        onSeeMore={reply('pickup')}
        onClose={onClose}
      />
    );
  }
  const { why, choice } = question;
  return (
    <ConfirmorderModal
      headerProp={why && t('confirmOrderModal.updatedOrderType')}
      button1Prop={why ? 'confirmOrderModal.yesConfirm' : undefined}
      errorTxtProp={why}
      choice={choice}
      onConfirmPress={reply('confirm')}
      onChangePress={reply('change')}
      onCloseModal={onClose}
    />
  );
};

import { CartValidationModal } from '@/components/orderSetup/CartValidationModal';
import { QELDatePicker } from '@/components/orderSetup/QELDatePicker';
import { QELModal } from '@/components/QELModal';
import type { Toast } from '@/components/QELToastMessage';
import { startOver, tabRoute } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useCart } from '@/hooks/useCart';
import { useNavigations } from '@/hooks/useNavigations';
import { useSheet } from '@/hooks/useSheet';
import type { Setup } from '@/store/cart/selection';
import type { StoreLocation } from '@/types/store';
import type { WallTime } from '@/utils/storeClock';

type Shown =
  | { kind: 'time'; store: StoreLocation; onPick: (time: WallTime) => void }
  /** What the chosen restaurant does not sell. */
  | { kind: 'left'; names: string[]; formerWay?: Setup['handoff'] };

/**
 * What choosing a restaurant does, for an order that is fetched or brought (`handoff`): the cart goes there, then the guest
 * goes on. A refusal is told, and they stay.
 */
export const useStoreChoice = (tell: (toast: Toast) => void, handoff: Setup['handoff']) => {
  const { moveCart } = useCart();
  const { navigation, backHandler } = useNavigations();
  const formerWay = useAppSelector(({ cartReducer }) => cartReducer.store.handoff?.handoff);
  const { shown, show, close, modal } = useSheet<Shown>();

  const take = async (store: StoreLocation, time?: WallTime) => {
    const moved = await moveCart(store, { handoff, time });
    if (!moved.ok) return tell({ type: 'error', message: moved.message, timeout: 6000 });
    if (moved.value.length) await show({ kind: 'left', names: moved.value, formerWay });
    if (!navigation.isFocused()) return;
    // who has begun to order comes back to where they were
    const before = navigation.getState().routes.at(-2)?.name;
    if (before && before !== 'QELWelcome') backHandler();
    else startOver({ route: 'QELMenu', params: { screen: tabRoute('menu') } });
  };

  const askTime = async (store: StoreLocation) => {
    let picked: WallTime | undefined;
    const onPick = (time: WallTime) => {
      picked = time;
      void close();
    };
    await show({ kind: 'time', store, onPick });
    if (picked) await take(store, picked);
  };

  return {
    choices: {
      onSelect: (store: StoreLocation) => take(store),
      onOrderNow: (store: StoreLocation) => take(store, ''),
      onOrderAhead: askTime,
    },
    sheet: shown && (
      <QELModal
        {...modal}
        Content={
          shown.kind === 'time' ? (
            <QELDatePicker
              store={shown.store}
              timeSelectionHandler={shown.onPick}
              onCloseDateModal={() => void close()}
            />
          ) : (
            <CartValidationModal
              unavilableItem={shown.names}
              formerWay={shown.formerWay}
              onCloseModal={() => void close()}
            />
          )
        }
      />
    ),
  };
};

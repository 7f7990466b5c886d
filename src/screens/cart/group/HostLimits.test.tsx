/*
 * Checks that `HostLimits` notices a group order that ended elsewhere. The order is created
 * through the store, then cancelled directly at the service, so the store still takes it for
 * active when the host changes a limit.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { groupOrderAPI } from '@/services/groupOrder';
import { locationAllAPI } from '@/services/location';
import { createGroupOrderCartThunk } from '@/store/cart/groupOperations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { startTestApp } from '@/testing/testApp';
import { toServiceTime } from '@/utils/storeClock';
import { HostLimits } from './HostLimits';

test('a host who changes a limit learns that the group order was cancelled on their other phone', async () => {
  const { store, show } = startTestApp();
  const { dispatch, getState } = store;
  // A store has to be confirmed before the component is shown, because `HostLimits` renders
  // nothing without one.
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  const suggestedTime = toServiceTime('2025-01-08T13:00');
  await dispatch(createGroupOrderCartThunk({ suggestedTime, orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' }));
  await show(<HostLimits messages={{ showSuccess: () => {}, showRefusal: () => {} }} />);
  // this call bypasses the store
  await groupOrderAPI.cancelGroupOrder(getState().cartReducer.groupOrder.groupOrderId ?? '');
  // Any accepted change would do: the update is refused, and the quiet reading of the cart that
  // follows brings the new status into the store.
  await fireEvent.press(screen.getByRole('button', { name: /^remove: /i }));
  await waitFor(() => expect(getState().cartReducer.groupOrderStatus).toBe('CANCELLED'));
});

/*
 * Checks that a group order does not stay locked after its host has left the checkout, when an
 * unlock fails or a lock arrives late. `start` creates the group order, and `status` asks the
 * service instead of the store, so the tests see what the other participants see.
 */
import { waitFor } from '@testing-library/react-native';
import { groupOrderAPI } from '@/services/groupOrder';
import { locationAllAPI } from '@/services/location';
import { createGroupOrderCartThunk, updateGroupOrderCartThunk } from '@/store/cart/groupOperations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { startTestApp } from '@/testing/testApp';
import { deliverOverdue, runWith } from '@/testing/trouble';
import { sendGroupLock, unlockGroup } from './groupLock';

const start = async () => {
  const { store, control } = startTestApp();
  const { dispatch, getState } = store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(createGroupOrderCartThunk({ suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' }));
  const { groupOrderId = '' } = getState().cartReducer.groupOrder;
  const status = async () => (await groupOrderAPI.getGroupOrder(groupOrderId))?.data?.orderStatus;
  return { dispatch, control, status };
};

test('a group order that did not open when its host left the checkout opens a little later', async () => {
  const { dispatch, control, status } = await start();
  await dispatch(updateGroupOrderCartThunk({ isLocked: true }));
  control.answer({ method: 'PATCH', path: '/cart/group', status: 500 });
  dispatch(unlockGroup());
  // The first attempt gets the 500 and the next follows after 3000 ms, within the 4500 allowed
  // here. The pause after that, 7000 ms, would be too long.
  await waitFor(async () => expect(await status()).toBe('INPROGRESS'), { timeout: 4500 });
});

test('a group order that is locked late, when its host has left the checkout twice, opens again', async () => {
  const { dispatch, status } = await start();
  await runWith({ request: 0, is: 'overdue' }, () => dispatch(sendGroupLock(true)));
  void dispatch(sendGroupLock(false));
  await dispatch(sendGroupLock(true));
  await runWith(undefined, async () => void dispatch(sendGroupLock(false)));
  await deliverOverdue();
  // The overdue lock lands after the unlock. The loop still goes on, because `lateLockEnd` is
  // ahead, and unlocks again 3000 ms later.
  expect(await status()).toBe('LOCKED');
  await waitFor(async () => expect(await status()).toBe('INPROGRESS'), { timeout: 4500 });
});

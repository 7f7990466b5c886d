import { waitFor } from '@testing-library/react-native';
import { locationAllAPI } from '@/services/location';
import { createGroupOrderCartThunk, updateGroupOrderCartThunk } from '@/store/cart/groupOperations';
import { setConfirmedSetup } from '@/store/cart/selection';
import { startTestApp } from '@/testing/testApp';
import { unlockGroup } from './groupLock';

test('a group order that did not open when its host left the checkout opens a little later', async () => {
  const { store, control } = startTestApp();
  const { dispatch, getState } = store;
  const [central] = (await locationAllAPI.getAllStoreLocation())?.data ?? [];
  dispatch(setConfirmedSetup({ store: central }));
  await dispatch(createGroupOrderCartThunk({ suggestedTime: '', orderName: 'Lunch', orderLimit: 0, hostName: 'Ada' }));
  await dispatch(updateGroupOrderCartThunk({ isLocked: true }));
  control.answer({ method: 'PATCH', path: '/cart/group', status: 500 });
  dispatch(unlockGroup());
  const isOpen = () => expect(getState().cartReducer.groupOrder.orderStatus).toBe('INPROGRESS');
  await waitFor(isOpen, { timeout: 4500 });
});

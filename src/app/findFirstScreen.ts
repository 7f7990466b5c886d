import { maintenanceModeFlag } from '@/config/flags';
import { chooseStartScreen } from '@/hooks/chooseStartScreen';
import { navigate } from '@/hooks/rootNavigation';
import { boolFlag } from '@/platform/flags';
import { withTimeLimit } from '@/platform/timeLimit';
import { analyticsLoyaltyCheck } from '@/services/analytics';
import { mustUpdate } from '@/services/appUpdate';
import { updateContext } from '@/services/featureConfig';
import { setSplunkUserId } from '@/services/monitoring';
import { loadRemoteValues } from '@/services/remoteValues';
import { canFinishedMemberLeave, isGroupOrderBeingSetUp } from '@/store/cart/groupCart';
import type { Destination } from '@/types/routes';
import type { CurrentUser } from '@/types/session';
import { vxltId } from '@/utils/storeSelection';
import type { AppOperations, AppThunk } from './operations';

/** Prepares the app for the user and returns the first screen. Does not wait for slow services. */
export const findFirstScreen =
  (operations: AppOperations): AppThunk<Destination> =>
  async (dispatch, getState) => {
    const { cartReducer: cart, orderReducer } = getState();
    const { user, groupOrder } = cart;
    const storedDestination = chooseStartScreen({ cart });
    if (storedDestination.route === 'QELMenu' && !groupOrder.groupOrderId && !orderReducer.submission) {
      // a user with a restaurant continues at once; flags and cart load in the background
      void fetchStatus(user);
      void dispatch(prepareOrder(operations));
      return storedDestination;
    }
    const status = await resultInTime(fetchStatus(user));
    const destination = chooseStartScreen({ cart: getState().cartReducer, ...status });
    if (
      destination.route === 'QELUpdateApp' ||
      destination.route === 'QELMaintenance' ||
      destination.route === 'QELConfirmPersonal'
    )
      return destination;

    const lostOrder = dispatch(operations.recoverLostOrder());
    const confirmation = await resultInTime(lostOrder);
    if (confirmation) return { route: 'QELConfirmation', params: confirmation };
    // show the order even if it is found later
    void lostOrder.then((lateConfirmation) => lateConfirmation && navigate('QELConfirmation', lateConfirmation));

    await resultInTime(
      dispatch(destination.route === 'QELWelcome' ? prepareGuest(operations) : prepareOrder(operations)),
    );
    return chooseStartScreen({ cart: getState().cartReducer });
  };

const TIME_LIMIT = 5000;

const resultInTime = <T>(work: Promise<T>) => withTimeLimit(work, TIME_LIMIT).catch(() => undefined);

const fetchStatus = async (user: CurrentUser) => {
  await Promise.all([updateContext(user), loadRemoteValues()]);
  return { mustUpdate: await mustUpdate(), inMaintenance: await boolFlag(maintenanceModeFlag, false) };
};

const prepareGuest =
  ({ resetGuestState, loadCartAndExplain: loadCart }: AppOperations): AppThunk =>
  async (dispatch) => {
    analyticsLoyaltyCheck('disabled');
    await dispatch(resetGuestState());
    // load it in the background: the guest has not chosen anything yet that it could replace
    void dispatch(loadCart());
  };

const prepareOrder =
  ({
    leaveGroupOrder,
    refreshSelectedStores,
    chooseStoreAfterSignIn,
    loadCartAndExplain: loadCart,
  }: AppOperations): AppThunk =>
  async (dispatch, getState) => {
    // the restaurant may have closed since
    void dispatch(refreshSelectedStores());
    const cartState = () => getState().cartReducer;
    const { user } = cartState();
    if (user.userDetails?.user_id) setSplunkUserId(String(user.userDetails.user_id));
    analyticsLoyaltyCheck('enabled');
    // the app ended during the setup of a group order
    if (isGroupOrderBeingSetUp(cartState())) await dispatch(leaveGroupOrder());
    // the app ended right after the first sign-in
    if (user.token && !vxltId(cartState())) await dispatch(chooseStoreAfterSignIn());
    await dispatch(loadCart());
    if (canFinishedMemberLeave(cartState())) await dispatch(leaveGroupOrder());
  };

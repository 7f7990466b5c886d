import { maintenanceModeFlag } from '@/config/flags';
import { navigate } from '@/hooks/rootNavigation';
import { startRoute } from '@/hooks/startRoute';
import { boolFlag } from '@/platform/flags';
import { withinTime } from '@/platform/timeLimit';
import { analyticsLoyaltyCheck } from '@/services/analytics';
import { mustUpdate } from '@/services/appUpdate';
import { updateContext } from '@/services/featureConfig';
import { setSplunkUserId } from '@/services/monitoring';
import { loadRemoteValues } from '@/services/remoteValues';
import { isDone, isPlanned } from '@/store/cart/takeCart';
import type { Destination } from '@/types/routes';
import type { SignedIn } from '@/types/session';
import { vxltId } from '@/utils/storeSelection';
import type { AppOperations, Step } from './operations';

/** Prepares the app for the user and returns the first screen. Does not wait for slow services. */
export const findWayOn =
  (operations: AppOperations): Step<Destination> =>
  async (dispatch, getState) => {
    const { cartReducer: cart, orderReducer } = getState();
    const { user, groupOrder } = cart;
    const known = startRoute({ cart });
    if (known.route === 'QELMenu' && !groupOrder.groupOrderId && !orderReducer.submission) {
      // a user with a restaurant continues at once; flags and cart load in the background
      void askGates(user);
      void dispatch(prepareOrder(operations));
      return known;
    }
    const gates = await inTime(askGates(user));
    const way = startRoute({ cart: getState().cartReducer, ...gates });
    if (way.route === 'QELUpdateApp' || way.route === 'QELMaintenance' || way.route === 'QELConfirmPersonal')
      return way;

    const search = dispatch(operations.resumeOrder());
    const placed = await inTime(search);
    if (placed) return { route: 'QELConfirmation', params: placed };
    // show the order even if it is found later
    void search.then((late) => late && navigate('QELConfirmation', late));

    await inTime(dispatch(way.route === 'QELWelcome' ? prepareGuest(operations) : prepareOrder(operations)));
    return startRoute({ cart: getState().cartReducer });
  };

const LIMIT = 5000;

const inTime = <T>(work: Promise<T>) => withinTime(work, LIMIT).catch(() => undefined);

const askGates = async (user: SignedIn) => {
  await Promise.all([updateContext(user), loadRemoteValues()]);
  return { mustUpdate: await mustUpdate(), inMaintenance: await boolFlag(maintenanceModeFlag, false) };
};

const prepareGuest =
  ({ forgetPerson, loadCart }: AppOperations): Step =>
  async (dispatch) => {
    analyticsLoyaltyCheck('disabled');
    await dispatch(forgetPerson());
    // load it in the background: the guest has not chosen anything yet that it could replace
    void dispatch(loadCart(''));
  };

const prepareOrder =
  ({ leaveGroupOrder, renewStores, findOwnStore, loadCart, finishSetup }: AppOperations): Step =>
  async (dispatch, getState) => {
    // the restaurant may have closed since
    void dispatch(renewStores());
    const part = () => getState().cartReducer;
    const { user, setupDue } = part();
    if (user.userDetails?.user_id) setSplunkUserId(String(user.userDetails.user_id));
    analyticsLoyaltyCheck('enabled');
    // the member is done, or the app ended during the setup of a group order
    if (isDone(part().Cart) || isPlanned(part())) await dispatch(leaveGroupOrder());
    // the app ended right after the first sign-in
    if (user.token && !vxltId(part())) await dispatch(findOwnStore());
    await dispatch(loadCart(vxltId(part())));
    // the app ended while this was being set up, and the guest has confirmed nothing else since
    if (setupDue && part().setupDue === setupDue) await dispatch(finishSetup(setupDue));
    // finished on another phone
    if (isDone(part().Cart)) await dispatch(leaveGroupOrder());
  };

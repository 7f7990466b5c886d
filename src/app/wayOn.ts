import { goMemberStatus } from '@/config/featuresConstants';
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
import { resetCartData } from '@/store/cart/slice';
import { isPlanned } from '@/store/cart/takeCart';
import type { GroupOrder } from '@/types/groupOrder';
import type { Destination } from '@/types/routes';
import type { SignedIn } from '@/types/session';
import { vxltId } from '@/utils/storeSelection';
import type { AppOperations, Step } from './operations';

/** Makes everything ready for whoever opens the app, and says where to go. Slow services are not waited for. */
export const findWayOn =
  (operations: AppOperations): Step<Destination> =>
  async (dispatch, getState) => {
    const { cartReducer: cart, orderReducer } = getState();
    const { user, groupOrder } = cart;
    const known = startRoute({ cart });
    if (known.route === 'QELMenu' && !groupOrder.groupOrderId && !orderReducer.submission) {
      // whoever has a restaurant goes on at once: flags and cart follow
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
    // what is found later is shown later
    void search.then((late) => late && navigate('QELConfirmation', late));

    await inTime(dispatch(way.route === 'QELWelcome' ? prepareGuest(operations) : prepareOrder(operations)));
    return way;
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
    // nobody has chosen anything yet that it could keep from them
    void dispatch(loadCart(''));
  };

const prepareOrder =
  ({ leaveGroupOrder, loadCart }: AppOperations): Step =>
  async (dispatch, getState) => {
    const { user, groupOrder, beforeGroup } = getState().cartReducer;
    if (user.userDetails?.user_id) setSplunkUserId(String(user.userDetails.user_id));
    analyticsLoyaltyCheck('enabled');
    const end = async () => {
      dispatch(resetCartData());
      await dispatch(leaveGroupOrder());
    };
    const wasDone = isDone(groupOrder);
    // or the app has ended while they were setting one up
    if (wasDone || isPlanned({ groupOrder, beforeGroup })) await end();
    await dispatch(loadCart(vxltId(getState().cartReducer)));
    // by their last press, of which this device had not heard
    if (!wasDone && isDone(getState().cartReducer.groupOrder)) await end();
  };

/** Whoever has chosen for a group order orders for themselves from then on. */
const isDone = ({ isGOMember, memberStatus }: Partial<GroupOrder>) =>
  isGOMember && memberStatus === goMemberStatus.COMPLETED;

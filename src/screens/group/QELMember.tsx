/*
 * Loads the group order behind an invitation and decides from the answer what the guest sees: how
 * it ended, a loading page, a network error, or the form for joining. Someone who takes part
 * already is sent on to the cart or the confirmation page instead. Someone in a different group
 * order has to leave that one first, and doing so makes the invitation load again. The answer is
 * local state of the page, while the membership is read from the store, and the page compares the
 * two by group order id.
 */
import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useStore } from 'react-redux';
import { FormPage } from '@/components/FormPage';
import { Prompt } from '@/components/Prompt';
import { QELButton } from '@/components/QELButton';
import { QELLoading } from '@/components/QELLoading';
import { QELNetworkError } from '@/components/QELNetworkError';
import { QELText } from '@/components/QELText';
import { showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { QELToastModal } from '@/components/QELToastModal';
import { chooseStartScreen } from '@/hooks/chooseStartScreen';
import { replaceOpenScreens } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCart } from '@/hooks/useCart';
import { useDisableBack } from '@/hooks/useDisableBack';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useStores } from '@/hooks/useStores';
import { useTranslation } from '@/i18n/translate';
import { hasOwnParticipantFinished, ownParticipant } from '@/store/cart/groupCart';
import { giveUpGroupOrderAttempt } from '@/store/cart/groupOrderAttempt';
import { groupEndFromRefusedRead } from '@/store/cart/groupOrderEnd';
import type { GroupOrderEnd } from '@/store/cart/state';
import type { RootState } from '@/store/state';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import type { GroupCart } from '@/types/groupOrder';
import type { RouteParams } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { deadlineText } from '@/utils/groupLimits';
import { maskName } from '@/utils/masks';
import { tID } from '@/utils/testId';
import { EndedGroupOrder } from './EndedGroupOrder';
import { memberNameOf, NameField } from './NameField';

/** The target of an invitation: the guest enters a name and joins the group order. */
export const QELMember = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'QELMember'>>();
  const { t } = useTranslation();
  const { popTo, navigateTo, navigation, backHandler } = useNavigations();
  const {
    joinGroupOrderThunk: joinGroupOrder,
    leaveGroupOrder,
    deleteGroupOrderById: deleteGroupOrder,
    switchToOwnCart,
  } = useCart();
  // The invited group order is called `group` here, because `cart` below is the user's own cart in
  // the store.
  const { cart: group, end, isWaiting, isInOtherGroup, reload } = useInvitation(params.groupOrderId);
  // Needed for reading the store at the moment of a press or after an await, when the `cart` of
  // the render can be out of date.
  const { getState } = useStore<RootState>();
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  const { user, groupOrder } = cart;
  // the page still says so while the member returns to their own order
  const [groupWithDishes] = useState(cart.products.length > 0 ? groupOrder.groupOrderId : undefined);
  // Covers a member who is no longer in the group order, for instance because they were done and
  // went home. Their present cart says nothing about the dishes they had there.
  const finishedGroupWithDishes = useAppSelector(({ orderReducer }) => orderReducer.groupOrderWithDishes);
  // the group order may have ended since this was drawn
  const startOrder = () => replaceOpenScreens(chooseStartScreen({ cart: getState().cartReducer }));
  const isFocused = useIsFocused();
  const [isJoining, run] = useBusyButton();
  useDisableBack(isJoining);
  const [isLeaving, runLeave] = useBusyButton();
  const toast = useRef<ToastHandle>(null);
  const [error, setError] = useState('');
  const [typed, setTyped] = useState<string>();
  // An emptied field is an empty string, which `??` keeps. Only before the first keystroke does
  // the known name of the user fill in.
  const name = typed ?? memberNameOf(user);

  const ownMember = group && ownParticipant(group);
  // Two sources have to agree: the answer lists the user as a participant, and the store holds the
  // same group order. With a participant but another group order in the store, the page stays, so
  // that the prompt can ask about leaving. Both values are dependencies because either may arrive
  // last.
  useOnChange([ownMember?.memberStatus, groupOrder.groupOrderId], () => {
    if (ownMember && groupOrder.groupOrderId === params.groupOrderId)
      popTo(hasOwnParticipantFinished(group) ? 'QELGroupOrderConfirmation' : 'QELCart');
  });

  // The callback returns the function without calling it, so the attempt is given up when the page
  // goes, not when it opens.
  useOnChange([], () => giveUpGroupOrderAttempt);

  const goBack = () => {
    if (navigation.canGoBack()) backHandler();
    else startOrder();
  };
  // The order of these early returns matters. An end comes first because it can arrive together
  // with a cart, and the network error comes last because it is what remains when there is no end,
  // no waiting and no cart. They stand after the hooks, which must run on each render.
  if (end)
    return (
      <EndedGroupOrder
        end={end}
        hasDishes={[groupWithDishes, finishedGroupWithDishes].includes(params.groupOrderId)}
        onStartOrder={async () => {
          // A user who is still in the ended group order gets their own cart back first. This is
          // awaited because `startOrder` chooses the screen from the cart as it is then.
          if (groupOrder.groupOrderId === params.groupOrderId) await switchToOwnCart();
          // the user may have gone on meanwhile
          if (navigation.isFocused()) startOrder();
        }}
        onTryAgain={reload}
      />
    );
  // A participant also waits here until the effect above has moved them on, so the form does not
  // flash up for someone who has joined. In another group order they need the form's page, since
  // it carries the prompt.
  if (isWaiting || (ownMember && !isInOtherGroup)) return <LoadingPage onBack={goBack} />;
  if (!group) return <QELNetworkError onTryAgainPress={reload} onBackPress={goBack} />;

  // A refusal can mean that the group order has ended since it was loaded. Loading again then
  // shows that end, whereas other failures appear as text at the name field.
  const join = async () => {
    if (!name.trim()) return setError(t('groupOrder.nameError'));
    const outcome = await joinGroupOrder({ groupOrderId: group.groupOrderId, name: name.trim() });
    if (outcome.ok) replaceOpenScreens({ route: 'QELMenu', params: { screen: 'menu' } });
    else if (groupEndFromRefusedRead(outcome)) reload();
    else setError(outcome.message);
  };
  // A host has no way to leave but to delete the group order, while a member leaves and takes no
  // dishes along. Success needs no navigation: once the store has no other group order,
  // `isInOtherGroup` turns false, which closes the prompt and loads the invitation again.
  const leaveOtherGroup = async () => {
    const outcome = await (groupOrder.isHost ? deleteGroupOrder() : leaveGroupOrder({ moveItems: false }));
    if (!outcome.ok) showToastInArea(toast, { type: 'error', message: outcome.message, timeout: 6000 });
  };
  const returnTo = { route: 'QELMember', wasOpen: true } as const;
  return (
    <FormPage
      title={t('groupOrder.title')}
      onBack={isJoining ? undefined : goBack}
      testIDs={{ back: tID('qelhost/back') }}
      button={{
        title: t('groupOrder.joinGroupOrder'),
        onPress: () => run(join),
        busy: isJoining,
        testID: tID('qelmember/join'),
      }}
    >
      <Greeting group={group} />
      <NameField
        label={t('groupOrder.yourName')}
        value={name}
        onChange={(text) => {
          setError('');
          setTyped(text);
        }}
        mask={maskName}
        error={error}
        onSubmit={() => run(join)}
        testID={tID('qelmember/groupName')}
        testIDs={{ error: tID('qelmember/groupNameError'), counter: tID('qelmember/group-name-length') }}
      />
      {!user.token && (
        <SignInInvitation
          onSignIn={() => navigateTo('QELSignIn', { returnTo })}
          onSignUp={() => navigateTo('QELSignUp', { returnTo })}
        />
      )}
      <QELToastModal
        // closed while the user follows a message elsewhere, or reads first how the other group order ended
        isVisible={isInOtherGroup && isFocused && !cart.groupOrderStatus}
        onClose={goBack}
        toast={toast}
        Content={
          <Prompt
            iconName="invite-icon"
            title={t('groupOrder.joinMarketing', { groupOrderName: group.name })}
            hasName
            message={t('groupOrder.joinNewGroup')}
            buttons={[
              {
                title: t('groupOrder.joinGroupBtn'),
                // Leaving has a busy state of its own, apart from the one for joining, so the two
                // buttons do not show each other's progress.
                onPress: () => runLeave(leaveOtherGroup),
                busy: isLeaving,
                testID: tID('qelMember/joinGroupBtn'),
              },
              {
                title: t('loyaltyCarousel.cancel'),
                onPress: goBack,
                disabled: isLeaving,
                testID: tID('qelMember/cancel'),
              },
            ]}
            onClose={goBack}
            testIDs={{ title: tID('qelMember/joinMarketing'), message: tID('qelMember/joinNewGroup') }}
          />
        }
      />
    </FormPage>
  );
};

/** All fields are missing if there was no answer. */
interface Invitation {
  /**
   * Also present when the group order was read but has ended; `end` is then set as well and
   * decides the page.
   */
  cart?: GroupCart;
  /** The group order takes no more dishes. */
  end?: GroupOrderEnd;
  /** Still loading. */
  isWaiting?: true;
}

/**
 * The group order of an invitation. It is loaded each time the page comes to the front, and again when the person has
 * left another group order, because only then can they return to this one.
 */
const useInvitation = (groupOrderId: string) => {
  const { getGroupOrderById: getGroupOrder } = useCart();
  const isFocused = useIsFocused();
  const { groupOrderId: currentId } = useAppSelector(({ cartReducer }) => cartReducer.groupOrder);
  // False for someone in no group order at all, so a new guest is not asked to leave anything.
  const isInOtherGroup = !!currentId && currentId !== groupOrderId;
  // Starting with nothing set would mean "no answer" and show the network error before the first
  // load.
  const [invitation, setInvitation] = useState<Invitation>({ isWaiting: true });
  // A refused read becomes an end if the refusal says so, and otherwise leaves all fields missing.
  // A successful one counts as ended unless the status is INPROGRESS: CANCELLED, for example, is
  // handed on as `end`.
  const load = async () => {
    const outcome = await getGroupOrder(groupOrderId);
    if (!outcome.ok) return setInvitation({ end: groupEndFromRefusedRead(outcome) });
    const { orderStatus } = outcome.value;
    setInvitation({ cart: outcome.value, end: orderStatus === 'INPROGRESS' ? undefined : orderStatus });
  };
  // A load started here keeps the previous answer on screen until the new one arrives, unlike
  // `reload`.
  useOnChange([isFocused, groupOrderId, isInOtherGroup], () => {
    if (isFocused) void load();
  });
  return {
    ...invitation,
    isInOtherGroup,
    // Replaces the whole answer, so an old end or error gives way to the loading page at once and
    // the user sees that their press had an effect.
    reload: () => {
      setInvitation({ isWaiting: true });
      void load();
    },
  };
};

/**
 * Same frame and title as the form. Joining is disabled as there is nothing to join yet, but the
 * way back works.
 */
const LoadingPage = ({ onBack }: { onBack: () => void }) => {
  const { t } = useTranslation();
  return (
    <FormPage
      title={t('groupOrder.title')}
      onBack={onBack}
      testID="qelguest/shimmer"
      testIDs={{ back: 'back' }}
      button={{ title: t('groupOrder.joinGroupOrder'), disabled: true }}
    >
      <QELLoading />
    </FormPage>
  );
};

const Greeting = ({ group }: { group: GroupCart }) => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  const { getLocationByIDThunk: getStoresById } = useStores();
  // the deadline is in this restaurant's time zone
  const [restaurant, setRestaurant] = useState<StoreLocation>();
  // Loaded apart from the invitation, so the greeting appears without waiting for it. If this
  // fails, the deadline is left out and joining is still possible.
  useEffect(() => {
    void getStoresById([group.locationId]).then((outcome) => {
      if (outcome.ok) setRestaurant(outcome.value[0]);
    });
  }, [getStoresById, group.locationId]);
  // Missing until the restaurant is known. The `!!` below keeps an empty text from being rendered
  // directly in the view, which React Native does not allow outside a text element.
  const deadline = restaurant && deadlineText(group.timeLimit, restaurant);
  return (
    <View style={styles.texts}>
      <QELText style={styles.title} accessibilityRole="header" testID={tID('qelmember/title')}>
        {`${t('groupOrder.welcomeTo')} ${t('groupOrder.orderInfoTitles', { title: group.name })}`}
      </QELText>
      {!!deadline && (
        <QELText style={styles.text} testID={tID('qelmember/description')}>
          {deadline}
        </QELText>
      )}
      <QELText style={styles.small}>{t('groupOrder.info')}</QELText>
    </View>
  );
};

const SignInInvitation = ({ onSignIn, onSignUp }: { onSignIn: () => void; onSignUp: () => void }) => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.account}>
      <QELText style={styles.centred} testID={tID('qelguest/haveAnAccount')}>
        {t('welcomeScreen.haveAnAccount')}
      </QELText>
      <QELButton kind="second" title={t('welcomeScreen.signIn')} onPress={onSignIn} testID="qelguest.signIn" />
      <QELButton
        kind="forward"
        title={t('welcomeScreen.createAnAccount')}
        onPress={onSignUp}
        testID={tID('qelguest/createAnAccount')}
      />
    </View>
  );
};

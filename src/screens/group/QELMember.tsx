import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { FormPage } from '@/components/account/FormPage';
import { Prompt } from '@/components/Prompt';
import { QELButton } from '@/components/QELButton';
import { QELLoading } from '@/components/QELLoading';
import { QELNetworkError } from '@/components/QELNetworkError';
import { QELText } from '@/components/QELText';
import { type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { QELToastModal } from '@/components/QELToastModal';
import { startOver } from '@/hooks/rootNavigation';
import { startRoute } from '@/hooks/startRoute';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useCart } from '@/hooks/useCart';
import { useNavigations } from '@/hooks/useNavigations';
import { useNoWayBack } from '@/hooks/useNoWayBack';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { groupOrderFound } from '@/store/cart/groupOrderStatus';
import { giveUpGroup } from '@/store/cart/lostGroup';
import type { GroupOrderEnd } from '@/store/cart/state';
import { isDone, ownPartOf } from '@/store/cart/takeCart';
import { getLocationByIDThunk } from '@/store/user/stores';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import type { GroupCart } from '@/types/groupOrder';
import type { RouteParams } from '@/types/routes';
import type { StoreLocation } from '@/types/store';
import { deadlineText } from '@/utils/groupLimits';
import { maskName } from '@/utils/masks';
import { tID } from '@/utils/testId';
import { GroupOrderOver } from './GroupOrderOver';
import { groupNameOf, NameField } from './NameField';

/** The target of an invitation: the guest enters a name and joins the group order. */
export const QELMember = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'QELMember'>>();
  const { t } = useTranslation();
  const { replaceTo, navigateTo, navigation, backHandler } = useNavigations();
  const { joinGroupOrder, leaveGroupOrder, deleteGroupOrder, endGroupOrder } = useCart();
  const { cart: group, end, isWaiting, reload } = useInvitation(params.groupOrderId);
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  const { user, groupOrder } = cart;
  const begin = () => startOver(startRoute({ cart }));
  const isFocused = useIsFocused();
  const [isJoining, run] = useBusy();
  useNoWayBack(isJoining);
  const [isLeaving, runLeave] = useBusy();
  const toast = useRef<ToastHandle>(null);
  const [error, setError] = useState('');
  const [typed, setName] = useState<string>();
  const name = typed ?? groupNameOf(user);

  const own = group && ownPartOf(group);
  useOnChange([own?.memberStatus, groupOrder.groupOrderId], () => {
    if (own && groupOrder.groupOrderId === params.groupOrderId)
      replaceTo(isDone(group) ? 'QELGroupOrderConfirmation' : 'QELCart');
  });

  useOnChange([], () => giveUpGroup);

  const goBack = () => {
    if (navigation.canGoBack()) backHandler();
    else begin();
  };
  if (end)
    return (
      <GroupOrderOver
        end={end}
        onStartOrder={async () => {
          if (groupOrder.groupOrderId === params.groupOrderId) await endGroupOrder();
          begin();
        }}
        onTryAgain={reload}
      />
    );
  if (isWaiting || own) return <Waiting onBack={goBack} />;
  if (!group) return <QELNetworkError onTryAgainPress={reload} onBackPress={goBack} />;

  const join = async () => {
    if (!name.trim()) return setError(t('groupOrder.nameError'));
    const joined = await joinGroupOrder({ groupOrderId: group.groupOrderId, name: name.trim() });
    if (joined.ok) startOver({ route: 'QELMenu', params: { screen: 'menu' } });
    else if (groupOrderFound(joined)) reload();
    else setError(joined.message);
  };
  const leaveOther = async () => {
    const left = await (groupOrder.isHost ? deleteGroupOrder() : leaveGroupOrder({ moveItems: false }));
    if (!left.ok) toastAt(toast, { type: 'error', message: left.message, timeout: 6000 });
  };
  const returnTo = { route: 'QELMember', wasOpen: true } as const;
  const isInOther = !!groupOrder.groupOrderId && groupOrder.groupOrderId !== params.groupOrderId;
  return (
    <FormPage
      title={t('groupOrder.title')}
      onBack={isJoining ? undefined : goBack}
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
          setName(text);
        }}
        mask={maskName}
        error={error}
        onSubmit={() => run(join)}
        testID={tID('qelmember/groupName')}
      />
      {!user.token && (
        <HaveAccount
          onSignIn={() => navigateTo('QELSignIn', { returnTo })}
          onSignUp={() => navigateTo('QELSignUp', { returnTo })}
        />
      )}
      <QELToastModal
        // closed while the user follows a message elsewhere
        isVisible={isInOther && isFocused}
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
                onPress: () => runLeave(leaveOther),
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
          />
        }
      />
    </FormPage>
  );
};

/** All fields are missing if there was no answer. */
interface Invitation {
  cart?: GroupCart;
  /** The group order takes no more dishes. */
  end?: GroupOrderEnd;
  /** Still loading. */
  isWaiting?: true;
}

/** The group order of an invitation, loaded each time the page comes to the front. */
const useInvitation = (groupOrderId: string) => {
  const { getGroupOrder } = useCart();
  const isFocused = useIsFocused();
  const [found, setFound] = useState<Invitation>({ isWaiting: true });
  const load = async () => {
    const read = await getGroupOrder(groupOrderId);
    if (!read.ok) return setFound({ end: groupOrderFound(read) });
    const { orderStatus } = read.value;
    setFound({ cart: read.value, end: orderStatus === 'INPROGRESS' ? undefined : orderStatus });
  };
  useOnChange([isFocused, groupOrderId], () => {
    if (isFocused) void load();
  });
  return {
    ...found,
    reload: () => {
      setFound({ isWaiting: true });
      void load();
    },
  };
};

const Waiting = ({ onBack }: { onBack: () => void }) => {
  const { t } = useTranslation();
  return (
    <FormPage
      title={t('groupOrder.title')}
      onBack={onBack}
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
  const dispatch = useAppDispatch();
  // the deadline is in this restaurant's time zone
  const [restaurant, setRestaurant] = useState<StoreLocation>();
  useEffect(() => {
    void dispatch(getLocationByIDThunk([group.locationId])).then((found) => {
      if (found.ok) setRestaurant(found.value[0]);
    });
  }, [dispatch, group.locationId]);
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

const HaveAccount = ({ onSignIn, onSignUp }: { onSignIn: () => void; onSignUp: () => void }) => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.account}>
      <QELText style={styles.centred}>{t('welcomeScreen.haveAnAccount')}</QELText>
      <QELButton kind="second" title={t('welcomeScreen.signIn')} onPress={onSignIn} testID="qelguest.signIn" />
      <QELButton kind="way" title={t('welcomeScreen.createAnAccount')} onPress={onSignUp} />
    </View>
  );
};

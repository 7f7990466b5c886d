/*
 * Walks a host through three form steps, collects their input in one draft, and creates the group
 * order from it at the end. The draft outlives a change of step, so going back keeps what was
 * typed, and one error string serves the step on screen. Alongside the form, a plan for the order
 * is begun in the cart once a signed-in host has the page in front, and the last step edits that
 * plan in the store, not in the draft. Confirming therefore waits until the plan exists. If the
 * cart turns out to hold a group order already, the page gives way to the cart.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { FormPage } from '@/components/FormPage';
import { GroupLimitFields, type GroupOrderLimits } from '@/components/order/GroupLimitFields';
import { QELLastPickup } from '@/components/orderSetup/QELLastPickup';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import type { ToastHandle } from '@/components/QELToastMessage';
import { legalLinks } from '@/config/links';
import { useIgnoreSecondTap } from '@/hooks/secondTap';
import { useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCart } from '@/hooks/useCart';
import { useDisableBack } from '@/hooks/useDisableBack';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { onBackButton } from '@/platform/backButton';
import { openExternal } from '@/platform/browser';
import { type OrderSetupValues, shownSetup } from '@/store/cart/selection';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import { isDeadlineTooLate } from '@/utils/groupLimits';
import { maskName, maskNameWithDigits } from '@/utils/masks';
import { takesOrders } from '@/utils/storeAvailability';
import { toServiceTime } from '@/utils/storeClock';
import { getSelectedStore } from '@/utils/storeSelection';
import { tID } from '@/utils/testId';
import { memberNameOf, NameField } from './NameField';

/** The host's input before the group order exists. */
interface Draft extends GroupOrderLimits {
  groupName: string;
  userName: string;
}

/**
 * Indexed by the step state. The literal types survive because of `as const`, which lets `'text'
 * in rest` below tell that the last step has no second text.
 */
const steps = [
  { title: 'groupOrder.groupOrderTitle', text: 'groupOrder.groupOrderSubTitle' },
  { title: 'groupOrder.enterNameTitle', text: 'groupOrder.enterNameSubMemberTitle' },
  { title: 'groupOrder.orderInfoTitle' },
] as const satisfies readonly { title: TextKey; text?: TextKey }[];

/** Starts a group order in steps: its name, the host's name, and how, where and when. */
export const QELHost = () => {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { backHandler, replaceTo, popTo, navigation } = useNavigations();
  const { beginGroupSetup, cancelGroupSetup, createGroupOrderCartThunk: createGroupOrder } = useCart();
  const cart = useAppSelector(({ cartReducer }) => cartReducer);
  const { user, groupOrder, store, ownOrder } = cart;
  const restaurant = getSelectedStore(cart);
  const toast = useRef<ToastHandle>(null);
  const [isCreating, run] = useBusyButton();
  useDisableBack(isCreating);

  const [step, setStep] = useState(0);
  const [error, setError] = useState('');
  // The name is taken from the user once, on the first render. A later change of the user does not
  // overwrite what the host has typed.
  const [draft, setDraft] = useState<Draft>(() => ({
    groupName: '',
    userName: memberNameOf(user),
    orderBy: '',
    limit: 0,
  }));
  // Fields that change together belong in one call: two calls from the same render would both
  // start from the same draft, and the second would undo the first.
  const change = (changes: Partial<Draft>) => {
    setError('');
    setDraft({ ...draft, ...changes });
  };

  useOnChange([], () => {
    if (!groupOrder.groupOrderId && !user.token) replaceTo('QELGroupOrderWelcome');
    return () => void cancelGroupSetup();
  });
  const isFocused = useIsFocused();
  // it already existed, or the host has followed an invitation meanwhile
  const isInGroupOrder = !!groupOrder.groupOrderId && !isCreating;
  // While creation runs, the flag stays false although the store may hold the new id already. That
  // leaves the navigation to `create`, which passes `isFromGroupOrder`; this one would open the
  // cart without it. A page that is covered by another waits until it is in front again.
  useOnChange([isInGroupOrder, isFocused], () => {
    if (isInGroupOrder && isFocused) popTo('QELCart');
  });
  const isPlanned = ownOrder !== null;
  // The plan as last seen, kept in a ref because the store no longer shows it once the plan has
  // ended. It is undefined until a first plan was begun.
  const lastPlan = useRef<OrderSetupValues>(undefined);
  useOnChange([isPlanned, store], () => {
    if (isPlanned && !groupOrder.groupOrderId) lastPlan.current = shownSetup(store);
  });
  // also when the cart has been read meanwhile, which ends a plan
  useOnChange([isPlanned, isFocused], () => {
    // Begins the first plan and also restores a lost one. If the host chose delivery for 17:00 and
    // a cart read ended that plan behind another page, the same choices go in again on return.
    if (isFocused && !isPlanned && !groupOrder.groupOrderId && user.token) void beginGroupSetup(lastPlan.current);
  });

  const goBack = () => {
    setError('');
    if (step > 0) setStep(step - 1);
    else if (navigation.canGoBack()) backHandler();
    else replaceTo('QELMenu');
  };
  // The step is among the dependencies because the handler keeps the `goBack` of its render.
  // Registered once, it would go on counting from an old step.
  useOnChange([step, isCreating], () => {
    // On the first step there is no earlier one to show, so the back button keeps its usual
    // effect.
    if (step === 0 || isCreating) return;
    return onBackButton(() => {
      goBack();
      return true;
    });
  });

  const create = async () => {
    // The setup itself is not passed, as it is in the cart already. An `orderBy` that was not
    // chosen skips the conversion to service time. After a failure the page and the draft stay as
    // they are, so the host can confirm again.
    const outcome = await createGroupOrder({
      orderName: draft.groupName.trim(),
      hostName: draft.userName.trim(),
      suggestedTime: draft.orderBy && toServiceTime(draft.orderBy),
      orderLimit: draft.limit,
    });
    if (outcome.ok) popTo('QELCart', { isFromGroupOrder: true });
    else toast.current?.toast({ type: 'error', message: outcome.message, timeout: 6000 });
  };
  // Without a restaurant this is false, but the confirm button is disabled in that case anyway.
  const isLate = !!restaurant && isDeadlineTooLate(draft.orderBy, store.schedule?.date ?? '', restaurant);
  // Serves the button and the submit key of both name fields. A name of nothing but spaces trims
  // to nothing, so the step stays and its error appears.
  const next = () => {
    if (step === 2) return run(create);
    const name = step === 0 ? draft.groupName : draft.userName;
    if (name.trim()) setStep(step + 1);
    else setError(t(step === 0 ? 'groupOrder.groupNameError' : 'groupOrder.nameError'));
  };

  // The step stays between 0 and 2, since `goBack` lowers it only above 0 and `next` creates the
  // order at 2. The fallback satisfies the type of an indexed read.
  const { title, ...rest } = steps[step] ?? steps[0];
  useIgnoreSecondTap(title);
  // This has to stand after the hooks, which must run in the same order on each render. Nothing is
  // drawn while the effect above moves on to the cart.
  if (groupOrder.groupOrderId && !isCreating) return null;
  return (
    <FormPage
      title={t('groupOrder.title')}
      onBack={isCreating ? undefined : goBack}
      testIDs={{ back: tID('qelhost/back'), title: tID('qelhost/group-order') }}
      toast={toast}
      button={{
        title: t(step === 2 ? 'orderinfooverlay.confirm' : 'groupOrder.next'),
        onPress: next,
        // until the host's own order has been put aside, a setup would change that
        busy: isCreating || (step === 2 && !isPlanned),
        disabled: step === 2 && (!restaurant || !takesOrders(restaurant) || isLate),
        testID: tID('qelhost/next'),
      }}
      secondButton={{
        title: t('groupOrder.cancel'),
        onPress: backHandler,
        disabled: isCreating,
        testID: tID('qelhost/cancel'),
      }}
    >
      <View style={styles.texts}>
        <QELText style={styles.title} accessibilityRole="header" testID={tID('qelhost/groupOrderTitle')}>
          {t(title, { title: draft.groupName.trim() })}
        </QELText>
        {'text' in rest && (
          <QELText style={styles.text} testID={tID('qelhost/groupOrderSubTitle')}>
            {t(rest.text)}
          </QELText>
        )}
      </View>
      {step === 0 && (
        <>
          <NameField
            label={t('groupOrder.groupName')}
            value={draft.groupName}
            onChange={(groupName) => change({ groupName })}
            mask={maskNameWithDigits}
            error={error}
            onSubmit={next}
            testID={tID('qelhost/groupName')}
            testIDs={nameFieldTestIDs}
          />
          <Catering />
        </>
      )}
      {step === 1 && (
        <NameField
          label={t('groupOrder.yourName')}
          value={draft.userName}
          onChange={(userName) => change({ userName })}
          mask={maskName}
          error={error}
          onSubmit={next}
          testID={tID('qelhost/groupName')}
          testIDs={nameFieldTestIDs}
        />
      )}
      {step === 2 && isPlanned && (
        <Wide isLocked={isCreating}>
          <QELLastPickup isForCart />
          {restaurant && (
            <GroupLimitFields store={restaurant} isDeadlineTooLate={isLate} limits={draft} onChange={change} />
          )}
        </Wide>
      )}
    </FormPage>
  );
};

/**
 * Shared by both name steps, which are not on screen together.
 */
const nameFieldTestIDs = { error: tID('qelhost/group-name-error'), counter: tID('qelhost/group-name-length') };

/** The order bar has its own margins. While the group order starts, nothing here can change it. */
const Wide = ({ isLocked, children }: { isLocked: boolean; children: ReactNode }) => {
  const { theme } = useTheme();
  return <View style={[groupStyles(theme).wide, { pointerEvents: isLocked ? 'none' : 'auto' }]}>{children}</View>;
};

/**
 * The link is looked up at the press, not when the step is drawn.
 */
const Catering = () => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.catering}>
      <QELText style={styles.text}>{t('groupOrder.feastDesc')}</QELText>
      <QELButton
        kind="link"
        iconName="link-out"
        title={t('groupOrder.orderCatering')}
        onPress={() => void openExternal(legalLinks().catering)}
        testID={tID('qelhost/order-catering')}
      />
    </View>
  );
};

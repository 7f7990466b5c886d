/*
 * Renders the two kinds of heading in the member list of a group order. One sums up how many
 * members are done and can reload the cart, and the other stands for a single member. The reload
 * reports its outcome through the messages of the cart screen. A member's heading keeps no state
 * of its own: the parent passes in whether it is open and is told when that should change.
 */
import { View } from 'react-native';
import { QELAccordian } from '@/components/QELAccordian';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useCart } from '@/hooks/useCart';
import { useTranslation } from '@/i18n/translate';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import type { GroupOrderParticipant } from '@/types/groupOrder';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import type { CartMessages } from '../useCartMessages';
import type { GroupView } from './groupView';

interface Props {
  group: GroupView;
  messages: CartMessages;
}

/** The heading above the other members: how many are done, and a button to refresh. */
export const GroupMembersHeader = ({ group: { memberCount, doneCount }, messages }: Props) => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  const { getCartData: reloadCart } = useCart();
  const [isRefreshing, run] = useBusyButton();
  // Both outcomes are reported, since the host or member asked for this reload by a press and
  // expects an answer.
  const refresh = async () => {
    const outcome = await reloadCart();
    if (outcome.ok) messages.showSuccess(t('groupOrder.memberCartUpdated'));
    else messages.showRefusal(outcome);
  };
  return (
    <View style={[styles.card, styles.members]}>
      <View style={styles.cardTexts}>
        <QELText style={styles.strong} accessibilityRole="header">
          {t('groupOrder.memberOrderTitle')}
        </QELText>
        <QELText style={styles.small} aria-live="polite" testID="qelGroupMember/subText">
          {memberCount
            ? t('groupOrder.memberOrderCount', { initial: doneCount, total: memberCount })
            : t('groupOrder.noMembersYet')}
        </QELText>
      </View>
      <QELButton
        kind="second"
        title={t('groupOrder.refresh')}
        onPress={() => run(refresh)}
        busy={isRefreshing}
        containerStyle={styles.invite}
      />
    </View>
  );
};

interface MemberProps {
  member: GroupOrderParticipant;
  isHost: boolean;
  isOpen: boolean;
  /**
   * Receives the wanted state, not the current one: a press on a closed heading passes `true`.
   */
  onToggle: (memberId: string, isOpen: boolean) => void;
}

/** The heading of a member's dishes. For the host they are listed below it; other members read them here. */
export const GroupMemberHeader = ({ member, isHost, isOpen, onToggle }: MemberProps) => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  const { name, memberStatus, cartItems, subTotal } = member;
  // Somebody who has left gets a plain line of text, with nothing to open and no price. Returning
  // here also means that the code below deals only with members who are still in the order.
  if (memberStatus === 'CANCELLED')
    return (
      <QELText
        style={styles.memberLeft}
        testID={tID('qelcart/member-left')}
      >{`${name}${t('groupOrder.memberLeft')}`}</QELText>
    );

  const isDone = memberStatus === 'COMPLETED';
  const status = t(isDone ? 'groupOrder.complete' : 'groupOrder.inProgress');
  // The price depends on there being dishes, not on the status. Without dishes, a member who is
  // done has chosen nothing, while one who is still choosing has nothing here yet, so the two get
  // different texts.
  const amountText = cartItems.length
    ? formatPrice(subTotal)
    : t(isDone ? 'groupOrder.noItems' : 'groupOrder.nothingHere');
  return (
    <QELAccordian
      title={`${name}’s${t('cart.items')}`}
      hasName
      subTitle={`${amountText}${isHost ? ` · ${status}` : ''}`}
      expandAccordian={isOpen}
      handleExpandAccordian={() => onToggle(member.id, !isOpen)}
      testID={`member-${name}`}
      testIDs={{ title: tID('qelcart/membername') }}
    >
      {!isHost &&
        cartItems.map((line) => (
          <QELText key={line.id} style={styles.text}>{`${line.quantity} × ${line.name}`}</QELText>
        ))}
    </QELAccordian>
  );
};

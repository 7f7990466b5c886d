import { useState } from 'react';
import { View } from 'react-native';
import { QELAccordian } from '@/components/QELAccordian';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { useBusy } from '@/hooks/useBusy';
import { useCart } from '@/hooks/useCart';
import { useTranslation } from '@/i18n/translate';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import type { CartProduct } from '@/types/cart';
import type { GroupOrderParticipant } from '@/types/groupOrder';
import { formatPrice } from '@/utils/money';
import { FoodCardInfo } from '../FoodCardInfo';
import type { Finding } from '../reactions';
import type { Teller } from '../useTeller';
import type { GroupView } from './groupView';

interface Props {
  group: GroupView;
  finding?: Finding;
  teller: Teller;
  leaving: readonly number[];
  onRemove: (line: CartProduct) => void;
}

/** So many dishes of other people are drawn at once; of more, each person's opens with a press. */
const MOST_OPEN = 8;

/** What the others have chosen. The host can change it. */
export const GroupMembers = ({ group, teller, ...lines }: Props) => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  const { getCartData } = useCart();
  const [isRefreshing, run] = useBusy();
  const { isHost, members, count, done } = group;
  const refresh = async () => {
    const read = await getCartData();
    if (read.ok) teller.succeed(t('groupOrder.memberCartUpdated'));
    else teller.refuse(read);
  };
  const areFew = members.reduce((sum, { cartItems }) => sum + cartItems.length, 0) <= MOST_OPEN;
  if (!isHost && members.length === 0) return null;
  return (
    <View style={styles.members}>
      {isHost && (
        <View style={styles.card}>
          <View style={styles.cardTexts}>
            <QELText style={styles.strong} accessibilityRole="header">
              {t('groupOrder.memberOrderTitle')}
            </QELText>
            <QELText style={styles.small} aria-live="polite">
              {count ? t('groupOrder.memberOrderCount', { initial: done, total: count }) : t('groupOrder.noMembersYet')}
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
      )}
      {members.map((member) => (
        <Member key={member.id} member={member} isOpen={areFew} {...lines} group={group} teller={teller} />
      ))}
    </View>
  );
};

const Member = ({ member, isOpen, group, ...lines }: Props & { member: GroupOrderParticipant; isOpen: boolean }) => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  const [pressed, setPressed] = useState<boolean>();
  const { name, memberStatus, cartItems, subTotal } = member;
  if (memberStatus === 'CANCELLED')
    return <QELText style={styles.gone}>{`${name}${t('groupOrder.memberLeft')}`}</QELText>;

  const isShown = pressed ?? isOpen;
  const status = t(memberStatus === 'COMPLETED' ? 'groupOrder.complete' : 'groupOrder.inProgress');
  const isOver = group.limit > 0 && subTotal > group.limit;
  const title = `${name}’s${t('cart.items')}`;
  return (
    <View style={styles.member}>
      <QELAccordian
        title={title}
        subTitle={`${cartItems.length ? formatPrice(subTotal) : t('groupOrder.noItems')}${group.isHost ? ` · ${status}` : ''}`}
        expandAccordian={isShown}
        handleExpandAccordian={() => setPressed(!isShown)}
        testID={`member-${name}`}
      >
        {group.isHost
          ? cartItems.map((line) => (
              <FoodCardInfo key={line.id} line={line} isLeaving={lines.leaving.includes(line.id)} {...lines} />
            ))
          : cartItems.map((line) => (
              <QELText key={line.id} style={styles.text}>{`${line.quantity} × ${line.name}`}</QELText>
            ))}
      </QELAccordian>
      {group.isHost && isOver && (
        <QELText style={styles.late}>{t('groupOrder.orderLimitMessage', { orderLimit: group.limit })}</QELText>
      )}
    </View>
  );
};

import { startTransition, useRef, useState } from 'react';
import { QELButton } from '@/components/QELButton';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { WhenIdle } from '@/components/WhenIdle';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useCartContents } from '@/hooks/useCartContents';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { cartstyles } from '@/styles/cart';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import type { CartProduct } from '@/types/cart';
import { tID } from '@/utils/testId';
import { CartFoot } from './CartFoot';
import { type CartListHandle, GroupList, OwnList } from './CartList';
import { type CartRow, cartRows } from './cartRows';
import { FoodCardInfo } from './FoodCardInfo';
import { GroupMember, GroupMembers } from './group/GroupMembers';
import { useGroup } from './group/useGroup';
import type { useCartOffer } from './offers/useCartOffer';
import { QELRemoveItemModal } from './QELRemoveItemModal';
import { type Finding, isConcerned } from './reactions';
import { useRemoval } from './useRemoval';
import type { Teller } from './useTeller';

interface Props {
  /** The result of the last check. */
  finding?: Finding;
  teller: Teller;
  offer: ReturnType<typeof useCartOffer>;
}

/** The cart's lines, also those of a whole group, and everything below them. */
export const CartOrder = ({ finding, teller, offer }: Props) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  const { dishes } = useCartContents();
  const { asked, leaving, ask, dismiss, confirm } = useRemoval(teller);
  const group = useGroup();

  const [opened, setOpened] = useState<Readonly<Record<string, boolean>>>({});
  const rows = cartRows(dishes, group, opened);
  const list = useRef<CartListHandle>(null);
  const [told, setTold] = useState<Finding>();
  if (finding !== told) {
    setTold(finding);
    // open the members whose lines have a message
    const concerned = group.members.filter(({ cartItems }) => cartItems.some((line) => isFound(line, finding)));
    setOpened({ ...opened, ...Object.fromEntries(concerned.map(({ id }) => [id, true])) });
  }
  useOnChange([finding], () => {
    const index = rows.findIndex((row) => row.kind === 'dish' && isFound(row.line, finding));
    if (index >= 0) list.current?.show(index);
  });

  // a stable function, so that a press renders only its own row; a member's dishes take long to render
  const turn = (memberId: string, isOpen: boolean) =>
    startTransition(() => setOpened((all) => ({ ...all, [memberId]: isOpen })));
  const draw = (row: CartRow) => {
    switch (row.kind) {
      case 'dish':
        return (
          <FoodCardInfo
            line={row.line}
            isOthers={row.isOthers}
            finding={finding}
            isLeaving={leaving.includes(row.line.id)}
            onRemove={ask}
            teller={teller}
          />
        );
      case 'more':
        return (
          <QELButton
            kind="link"
            iconName="add-plus"
            title={t(dishes.length > 0 ? 'cart.addMoreItems' : 'cart.addItems')}
            onPress={() => navigateToTab('menu')}
          />
        );
      case 'members':
        return <GroupMembers group={group} teller={teller} />;
      case 'member':
        return <GroupMember member={row.member} isHost={group.isHost} isOpen={row.isOpen} onTurn={turn} />;
      case 'over':
        return (
          <QELText style={groupStyles(theme).late}>
            {t('groupOrder.orderLimitMessage', { orderLimit: group.limit })}
          </QELText>
        );
    }
  };

  const List = group.isActive ? GroupList : OwnList;
  return (
    <>
      <List
        ref={list}
        rows={rows}
        draw={draw}
        drawnBy={[finding, leaving, group, opened]}
        head={
          <>
            <QELText
              accessibilityRole="header"
              style={styles.titleStyle}
              testID={tID('qellastpickup/your-Order-Heading')}
            >
              {t('cart.title')}
            </QELText>
            {group.isMember && dishes.length === 0 && (
              <QELText style={styles.nothing}>{t('location.emptyCartSubtitle')}</QELText>
            )}
          </>
        }
        foot={
          <WhenIdle>
            <CartFoot group={group} finding={finding} teller={teller} offer={offer} />
          </WhenIdle>
        }
      />
      <QELModal
        isVisible={!!asked}
        onClose={dismiss}
        Content={<QELRemoveItemModal itemName={asked?.name ?? ''} onConfirm={confirm} onClose={dismiss} />}
      />
    </>
  );
};

const isFound = (line: CartProduct, finding?: Finding) => finding !== undefined && isConcerned(line, finding.errors);

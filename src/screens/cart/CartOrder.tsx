/*
 * Draws the cart as a list of rows of different kinds, with a title above, the footer below and a
 * question before a line is removed. `cartRows` builds the rows from the dishes, the group and the
 * members that are open, and `renderRow` draws each of them. A new check result first opens the
 * members it concerns and then scrolls to the first dish with an error; the order matters, because
 * the scroll looks for that dish among the rows.
 */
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
import { CartFooter } from './CartFooter';
import { type CartListHandle, GroupCartList, OwnCartList } from './CartList';
import { type CartRow, cartRows } from './cartRows';
import { FoodCardInfo } from './FoodCardInfo';
import { GroupMemberHeader, GroupMembersHeader } from './group/GroupMembers';
import { useGroupView } from './group/useGroupView';
import type { useCartOffer } from './offers/useCartOffer';
import { QELRemoveItemModal } from './QELRemoveItemModal';
import { type CheckResult, hasError } from './reactions';
import type { CartMessages } from './useCartMessages';
import { useRemoveLine } from './useRemoveLine';

interface Props {
  checkResult?: CheckResult;
  messages: CartMessages;
  offer: ReturnType<typeof useCartOffer>;
}

/** The cart's lines, also those of a whole group, and everything below them. */
export const CartOrder = ({ checkResult, messages, offer }: Props) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  const { dishes } = useCartContents();
  // `lineToRemove` is the line the question is about, while `removingIds` marks the rows that are
  // being removed, which can be several.
  const { lineToRemove, removingIds, askToRemove, cancelRemoval, confirmRemoval } = useRemoveLine(messages);
  const group = useGroupView();

  // Holds members by id once they were toggled or opened by a check result. What a missing id
  // means is up to `cartRows`.
  const [openMembers, setOpenMembers] = useState<Readonly<Record<string, boolean>>>({});
  const rows = cartRows(dishes, group, openMembers);
  // Both kinds of list offer the same `scrollTo`, so the code here need not know which one is
  // showing.
  const list = useRef<CartListHandle>(null);
  const [previousResult, setPreviousResult] = useState<CheckResult>();
  // Setting state while rendering makes React render again at once, before the effects, so the
  // scroll below finds rows with these members open. Storing the result first is what ends the
  // repetition. A result that is there on the first render counts as new.
  if (checkResult !== previousResult) {
    setPreviousResult(checkResult);
    // open the members whose lines have a message
    const affectedMembers = group.members.filter(({ cartItems }) =>
      cartItems.some((line) => hasErrorIn(line, checkResult)),
    );
    // Opens members but closes none: { a: false, b: true } with errors for a and c becomes { a:
    // true, b: true, c: true }.
    setOpenMembers({ ...openMembers, ...Object.fromEntries(affectedMembers.map(({ id }) => [id, true])) });
  }
  useOnChange([checkResult], () => {
    // Gives -1 if no dish has an error, and the list then stays where it is. Index 0 is a valid
    // target and scrolls to the very top, heading included.
    const index = rows.findIndex((row) => row.kind === 'dish' && hasErrorIn(row.line, checkResult));
    if (index >= 0) list.current?.scrollTo(index);
  });

  // a stable function, so that a press renders only its own row; a member's dishes take long to render
  const toggleMember = (memberId: string, isOpen: boolean) =>
    startTransition(() => setOpenMembers((all) => ({ ...all, [memberId]: isOpen })));
  // The group list gets `rowDependencies` as its extra data; without them, visible rows could keep
  // an old check result or removal state while `rows` stays the same.
  const renderRow = (row: CartRow) => {
    // A new kind of row needs a case here, otherwise nothing is returned where the lists expect an
    // element.
    switch (row.kind) {
      case 'dish':
        return (
          <FoodCardInfo
            line={row.line}
            isFromOtherMember={row.isFromOtherMember}
            checkResult={checkResult}
            isRemoving={removingIds.includes(row.line.id)}
            onRemove={askToRemove}
            messages={messages}
          />
        );
      case 'menuLink':
        return (
          <QELButton
            kind="link"
            iconName="add-plus"
            title={t(dishes.length > 0 ? 'cart.addMoreItems' : 'cart.addItems')}
            onPress={() => navigateToTab('menu')}
            testID="qelwelcome/createAnAccount"
          />
        );
      case 'members':
        return <GroupMembersHeader group={group} messages={messages} />;
      case 'member':
        return (
          <GroupMemberHeader member={row.member} isHost={group.isHost} isOpen={row.isOpen} onToggle={toggleMember} />
        );
      case 'aboveLimit':
        return (
          <QELText style={groupStyles(theme).late}>
            {t('groupOrder.orderLimitMessage', { orderLimit: group.spendingLimit })}
          </QELText>
        );
    }
  };

  // The two are different components, so joining or leaving a group mounts a new list, which
  // starts at the top and with fresh state in its rows.
  const List = group.isActive ? GroupCartList : OwnCartList;
  // The question's content is built even while it is hidden, hence the empty name when no line is
  // chosen.
  return (
    <>
      <List
        ref={list}
        rows={rows}
        renderRow={renderRow}
        rowDependencies={[checkResult, removingIds, group, openMembers]}
        header={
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
        footer={
          <WhenIdle>
            <CartFooter group={group} checkResult={checkResult} messages={messages} offer={offer} />
          </WhenIdle>
        }
      />
      <QELModal
        isVisible={!!lineToRemove}
        onClose={cancelRemoval}
        Content={
          <QELRemoveItemModal itemName={lineToRemove?.name ?? ''} onConfirm={confirmRemoval} onClose={cancelRemoval} />
        }
      />
    </>
  );
};

/**
 * Without a check result no line has an error, so nothing opens or scrolls. It can stand below the
 * component because it is called during rendering, after the module has loaded.
 */
const hasErrorIn = (line: CartProduct, checkResult?: CheckResult) =>
  checkResult !== undefined && hasError(line, checkResult.errors);

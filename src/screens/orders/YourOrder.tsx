/*
 * Lists the dishes of an order in a collapsible section whose subtitle carries the total quantity.
 * The order's own products and each participant's cart items pass through `dishesOf` with the same
 * utensils and become groups of one shape, so counting and drawing treat them alike. The first
 * group has an empty name, which suppresses both the heading and the note for a group without
 * dishes.
 */
import { View } from 'react-native';
import { CollapsibleSection } from '@/components/CollapsibleSection';
import { QELFoodOrderCard } from '@/components/order/QELFoodOrderCard';
import { QELText } from '@/components/QELText';
import { useMenuUtensils } from '@/hooks/useMenuUtensils';
import { useTranslation } from '@/i18n/translate';
import { qelconfirmstyle } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderDetail } from '@/types/order';
import { dishesOf } from '@/utils/cartContents';

interface Props {
  order: OrderDetail;
  /** The screen name for analytics; the confirmation by default. */
  screenName?: string;
  /** `title` is the heading that opens and closes the section, `member` that of a participant's dishes. */
  testIDs?: { title?: string; member?: string; dish?: string };
}

/** The ordered dishes, in a group order by participant. */
export const YourOrder = ({ order: { products, participants }, screenName, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const { t } = useTranslation();
  const utensils = useMenuUtensils();
  // The first group exists even if the order has no products of its own, and then draws nothing.
  // The host's heading starts with a translated word, another participant's with the name and
  // "'s". No space is added before the last part, so it has to come from the translated text.
  const groups = [
    { name: '', lines: dishesOf(products, utensils) },
    ...participants.map(({ type, name, cartItems }) => ({
      name: (type === 'HOST' ? t('groupOrder.your') : `${name}'s`) + t('cart.items'),
      lines: dishesOf(cartItems, utensils),
    })),
  ];
  // Adds up quantities, not lines: two lines with quantities 2 and 1 give 3. The starting value 0
  // keeps `reduce` from throwing when there are no lines.
  const count = groups.flatMap(({ lines }) => lines).reduce((sum, { itemQuantity }) => sum + itemQuantity, 0);
  const items = t(count > 1 ? 'orderHistory.items' : 'orderHistory.item');
  return (
    <CollapsibleSection
      title="orderHistory.yourOrder"
      subTitle={`(${count} ${items})`}
      testID={testIDs?.title}
      screenName={screenName}
    >
      {groups.map(({ name, lines }, groupIndex) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two people may bear the same name
        <View key={groupIndex}>
          {!!name && (
            <QELText style={[styles.strong, styles.member]} testID={testIDs?.member}>
              {name}
            </QELText>
          )}
          {!!name && lines.length === 0 && <QELText style={styles.nothing}>{t('groupOrder.noItems')}</QELText>}
          {lines.map((line, index) => (
            <QELFoodOrderCard key={line.id} product={line} hasDivider={index > 0} testID={testIDs?.dish} />
          ))}
        </View>
      ))}
    </CollapsibleSection>
  );
};

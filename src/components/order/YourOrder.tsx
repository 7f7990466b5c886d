/*
 * Lists the dishes of an order in a foldable section. Everything shown comes from one list of
 * parts: first the order's own products, then one part for each participant. The count in the
 * subtitle is summed over the same parts, so it agrees with the cards below it.
 */
import { View } from 'react-native';
import { useUtensils } from '@/hooks/useUtensils';
import { useTranslation } from '@/i18n/translate';
import { qelconfirmstyle } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderDetail } from '@/types/order';
import { dishesOf } from '@/utils/cartCount';
import { tID } from '@/utils/testId';
import { QELText } from '../QELText';
import { QELFoodOrderCard } from './QELFoodOrderCard';
import { Section } from './Section';

interface Props {
  order: OrderDetail;
  /** The screen name for analytics; the confirmation by default. */
  screenName?: string;
}

/** The ordered dishes, in a group order by participant. */
export const YourOrder = ({ order: { products, participants }, screenName }: Props) => {
  const { theme } = useTheme();
  const styles = qelconfirmstyle(theme);
  const { t } = useTranslation();
  const utensils = useUtensils();
  // The first part has an empty name, which suppresses both the heading and the note about missing
  // items. A participant without dishes still gets a heading and that note.
  const parts = [
    { name: '', lines: dishesOf(products, utensils) },
    ...participants.map(({ type, name, cartItems }) => ({
      name: (type === 'HOST' ? t('groupOrder.your') : `${name}'s`) + t('cart.items'),
      lines: dishesOf(cartItems, utensils),
    })),
  ];
  // Adds up quantities, not lines: two of one dish and one of another give 3. Without dishes the
  // sum is 0, which takes the singular text like 1 does.
  const count = parts.flatMap(({ lines }) => lines).reduce((sum, { itemQuantity }) => sum + itemQuantity, 0);
  const items = t(count > 1 ? 'orderHistory.items' : 'orderHistory.item');
  return (
    <Section
      title="orderHistory.yourOrder"
      subTitle={`(${count} ${items})`}
      testID={tID('qelconfirmation/accordian')}
      screenName={screenName}
    >
      {parts.map(({ name, lines }, part) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two people may bear the same name
        <View key={part}>
          {!!name && <QELText style={[styles.strong, styles.member]}>{name}</QELText>}
          {!!name && lines.length === 0 && <QELText style={styles.nothing}>{t('groupOrder.noItems')}</QELText>}
          {lines.map((line, place) => (
            <QELFoodOrderCard key={line.id} product={line} isBelow={place > 0} />
          ))}
        </View>
      ))}
    </Section>
  );
};

/*
 * Lays out a dish as a picture beside its name, its choices and whatever the caller adds. The
 * selections are first turned into pairs of title and text, with extra costs as a last pair, and
 * then drawn as one line each. An unavailable dish stays in the list with a changed picture and a
 * badge.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { thumbnailOf } from '@/store/menu/products';
import { foodOrderCardStyles } from '@/styles/confirmation';
import { useTheme } from '@/theme/ThemeProvider';
import type { OrderProduct } from '@/types/order';
import { choiceRows, extraCosts } from '@/utils/choiceRows';
import { originalName } from '@/utils/favourites';
import { tID } from '@/utils/testId';
import { Picture } from '../Picture';
import { QELPdpBadge } from '../QELPdpBadge';
import { QELText } from '../QELText';

interface Props {
  /**
   * Only the fields needed here, so anything with these four can be shown, not just a dish of a
   * placed order.
   */
  product: Pick<OrderProduct, 'itemName' | 'isAvailable' | 'images' | 'selections'>;
  /** The member's own name for the dish. */
  name?: string;
  /** At the end of the line with the name. */
  aside?: ReactNode;
  /** Below the choices. */
  children?: ReactNode;
}

/** A dish with its picture, name and choices. */
export const QELProductsList = ({ product, name = product.itemName, aside, children }: Props) => {
  const { theme } = useTheme();
  const styles = foodOrderCardStyles(theme);
  const { t } = useTranslation();
  const { itemName, isAvailable, images, selections } = product;
  const extra = extraCosts(selections);
  // One line for each row of choices, its texts joined by commas: two choices "A" and "B" give "A,
  // B". The map makes a new array, so adding to it below leaves the result of choiceRows alone.
  const choices = choiceRows(selections).map((row) => ({
    title: row.title,
    text: row.choices.map(({ text }) => text).join(', '),
  }));
  // Added last so that it stands below the choices. The titles are also the React keys and
  // therefore have to differ within a dish.
  if (extra) choices.push({ title: 'Extra:', text: extra });
  // Drawn under the name if it is not empty. When no own name is passed, both arguments are the
  // same.
  const dish = originalName(name, itemName);
  return (
    <View style={styles.row}>
      <Picture uri={thumbnailOf(images)} isDish style={[styles.picture, !isAvailable && styles.unavailable]} />
      <View style={styles.texts}>
        <View style={styles.nameRow}>
          <QELText style={styles.name} testID={tID('qelrecentitem/productName')}>
            {name}
          </QELText>
          {aside}
        </View>
        {!!dish && <QELText style={styles.choice}>{dish}</QELText>}
        {choices.map(({ title, text }) => (
          <QELText key={title} style={styles.choice} testID={tID('qelrecentitem/productItemName')}>
            <QELText style={styles.label} testID={tID('qelrecentitem/productCategoryName')}>
              {title}
            </QELText>{' '}
            {text}
          </QELText>
        ))}
        {children}
        {!isAvailable && <QELPdpBadge text={t('productDetail.unavailable')} viewStyle={styles.badge} />}
      </View>
    </View>
  );
};

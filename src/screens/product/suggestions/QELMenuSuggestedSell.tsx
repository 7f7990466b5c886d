/*
 * Lists suggested dishes below a product and adds the one that is pressed. A press goes to
 * `useSuggestedDishPress`, which either reports through `onAdded` or hands the dish to `onChoose`,
 * and that opens a sheet with its choices. Both ways end in `showOutcome`, which writes to the
 * toast area of the page.
 */
import type { RefObject } from 'react';
import { Pressable, View } from 'react-native';
import { MovingListTapGuard } from '@/components/MovingListTapGuard';
import { AddIcon } from '@/components/menu/AddIcon';
import { caloriesText, priceWithDefaultChoices } from '@/components/menu/productCard';
import { menuProductFromSuggestion, useSuggestedDishPress } from '@/components/menu/useSuggestedDishPress';
import { Picture } from '@/components/Picture';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import type { ToastHandle } from '@/components/QELToastMessage';
import { checkAppBrandName } from '@/config/brand';
import { useSheet } from '@/hooks/useSheet';
import { useSuggestedDishes } from '@/hooks/useSuggestedDishes';
import { useTranslation } from '@/i18n/translate';
import { thumbnailOf } from '@/store/menu/products';
import { qelsuggestedsellstyle } from '@/styles/suggestions';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuProduct } from '@/types/menu';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { QELMenuSuggestedSellModal } from './QELMenuSuggestedSellModal';

interface Props {
  /** The product of the page. */
  product: MenuProduct;
  toasts: RefObject<ToastHandle | null>;
}

/** The grill brand's suggestions on a product page. They do not affect the choices of the page. */
export const QELMenuSuggestedSell = ({ product, toasts }: Props) => {
  const { theme } = useTheme();
  const styles = qelsuggestedsellstyle(theme);
  const { t } = useTranslation();
  const isOffered = checkAppBrandName('doviks') && !product.hideSuggestions;
  // The hook has to run in every render, so null tells it that nothing is offered. Otherwise it
  // gets just the product of this page, once, and not the guest's choices.
  const suggested = useSuggestedDishes('pdpPage', isOffered ? [{ productId: product.id, quantity: 1 }] : null);
  const { shown, show, close, modal } = useSheet<MenuProduct>();

  // The argument decides the kind of message: with a text it is an error that stays open, without
  // one it is the success message. If the toast area is not mounted, the message is dropped.
  const showOutcome = (refusal?: string) =>
    toasts.current?.toast(
      refusal ? { type: 'error', message: refusal, staysOpen: true } : { message: t('orderinfooverlay.itemadded') },
    );
  const { press, addingIds } = useSuggestedDishPress({
    source: 'PRODUCT',
    onAdded: showOutcome,
    onChoose: (choice) => void show(choice),
  });
  // if the last suggestion was added from the sheet, that sheet is still closing
  if (!suggested) return null;
  // Null has returned above, but an empty list still gets here: the title and the container style
  // are left out, while the guard and an open sheet stay mounted. The guard needs the current ids
  // to notice that cards have moved, so that a second tap does not hit the card that moved up.
  return (
    <MovingListTapGuard
      ids={suggested.map(({ id }) => id)}
      style={suggested.length > 0 && styles.container}
      testID={tID('qelmenusuggestedsell/container')}
    >
      {suggested.length > 0 && (
        <QELText accessibilityRole="header" style={styles.title} testID={tID('qelmenusuggestedsell/title')}>
          {t('menu.suggestedSellTitle')}
        </QELText>
      )}
      {suggested.map((item, index) => {
        const { id, name, images } = menuProductFromSuggestion(item);
        // One text for both the card and its accessibility label, so the two cannot differ. Empty
        // parts are dropped, so a dish without a calorie text shows only its price.
        const facts = [formatPrice(priceWithDefaultChoices(item)), caloriesText(menuProductFromSuggestion(item))]
          .filter(Boolean)
          .join(' · ');
        // Busy and disabled depend on the card's own id, so while one dish is being added the
        // others can still be pressed. The key is the id and not the index, so the remaining cards
        // keep their identity when one leaves. The divider goes by index: when the first card
        // leaves, the next one loses its line.
        return (
          <Pressable
            key={id}
            role="button"
            aria-label={`${name} ${t('accessiblityLabel.addToCart')}, ${facts}`}
            aria-busy={addingIds.includes(id)}
            disabled={addingIds.includes(id)}
            onPress={() => press(item)}
            style={({ pressed }) => [styles.card, index > 0 && styles.divider, pressed && styles.pressed]}
            testID={tID('qelmenusuggestedsellcard/itemcard')}
          >
            <Picture uri={thumbnailOf(images)} isDish style={styles.picture} />
            <View style={styles.texts}>
              <QELText style={styles.name}>{name}</QELText>
              <QELText style={styles.facts}>{facts}</QELText>
            </View>
            <AddIcon isAdding={addingIds.includes(id)} />
          </Pressable>
        );
      })}
      {shown && (
        <QELModal
          {...modal}
          Content={<QELMenuSuggestedSellModal product={shown} onClose={() => void close()} onAdded={showOutcome} />}
        />
      )}
    </MovingListTapGuard>
  );
};

/*
 * Draws the top of a product page: picture, badge, name, price with calories, and below them
 * whatever the caller passes as children. It holds no state and takes only the theme, the texts
 * and the cart's store from hooks. The product may be partly known, so the header must cope with
 * any field being absent.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Picture } from '@/components/Picture';
import { QELPdpBadge } from '@/components/QELPdpBadge';
import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { dishTint } from '@/styles/menu';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuProduct } from '@/types/menu';
import { getBadge } from '@/utils/loyaltyBadges';
import { fetchTimeZone } from '@/utils/storeSelection';
import { tID } from '@/utils/testId';

interface Props {
  /** The product, as far as it is known. */
  product: Partial<MenuProduct>;
  /** The price with the current choices. */
  price: string;
  /**
   * Already formatted. An empty text also drops the separator, so "$7.99" without calories stays
   * "$7.99".
   */
  calories: string;
  /** A small picture beside the texts. */
  isSmall?: boolean;
  children?: ReactNode;
  testIDs: { title: string; badge?: string };
}

/** The name, picture and price of a product. */
export const QELPdpHeader = ({ product, price, calories, isSmall = false, children, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
  const { t } = useTranslation();
  const store = useAppSelector(({ cartReducer }) => cartReducer.store);
  // The defaults apply to undefined only. largeImageOf reads the length of the images, so it needs
  // at least the empty list, for which it gives no address.
  const { name = '', desc = '', ingredients = '', images = [], badges = [] } = product;
  // Only an explicit false counts as unavailable. While the availability is unknown, the loyalty
  // badge is looked up, using the time zone of the cart's store.
  const badge = product.isAvailable === false ? t('productDetail.unavailable') : getBadge(badges, fetchTimeZone(store));
  return (
    <View style={[styles.headerContainer, isSmall && styles.smallHeader]}>
      <Picture
        isDish
        isLarge={!isSmall}
        uri={largeImageOf(images)}
        style={[styles.picture, dishTint(theme, { ingredients, desc, name }), isSmall && styles.smallPicture]}
        testIDs={{ message: tID('qelproductdetails/imagenotAvaialabe') }}
      />
      <View style={[styles.headerTexts, isSmall && styles.smallTexts]}>
        <QELPdpBadge text={badge} testID={testIDs.badge} />
        <QELText
          accessibilityRole="header"
          style={[styles.productTitle, isSmall && styles.smallTitle]}
          testID={testIDs.title}
        >
          {name}
        </QELText>
        <View accessible aria-live="polite">
          <QELText style={styles.primaryText} testID={tID('qelProductDetails/productPrice')}>
            {[price, calories].filter(Boolean).join(' · ')}
          </QELText>
        </View>
        {children}
      </View>
    </View>
  );
};

/** The product's large picture, or its only one. */
export const largeImageOf = (images: MenuProduct['images']) =>
  (images.length === 1 ? images[0] : images.find(({ type }) => type === 'Hero'))?.url;

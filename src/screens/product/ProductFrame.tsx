/*
 * Lays out the shell of a product page: top bar, scrolling content, footer, the question before
 * leaving, and toasts. Nearly everything comes from `page`; the only state kept here is whether
 * the name has scrolled out of sight. The header appears as soon as the product's name is known, a
 * shimmer fills in until `view` exists, and a sold-out notice takes the place of the choices.
 * `OrderButton` reads the same `page` and is meant to be passed in as the footer.
 */
import { type ReactNode, type RefObject, useState } from 'react';
import { type HostInstance, ScrollView, type ScrollViewInstance, View } from 'react-native';
import { Footer } from '@/components/Footer';
import { QELDisclaimerPrice } from '@/components/price/QELDisclaimerPrice';
import { QELCheckoutButton } from '@/components/QELCheckoutButton';
import { QELModal } from '@/components/QELModal';
import { QELToastMessage } from '@/components/QELToastMessage';
import { checkAppBrandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { qelproductdetail } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { ProductTopBar } from './ProductTopBar';
import { QELBackConfirmModal } from './QELBackConfirmModal';
import { QELProductDetailsShimmer } from './QELProductDetailsShimmer';
import { SoldOut } from './SoldOut';
import { QELMenuSuggestedSell } from './suggestions/QELMenuSuggestedSell';
import type { ProductPageState } from './useProductPage';

interface Props {
  /**
   * Its `toasts` ref is filled by the toast component at the bottom, which is mounted only while
   * `isOpened` is true; before that there is nothing to show a message with.
   */
  page: ProductPageState;
  scroller: RefObject<ScrollViewInstance | null>;
  /** The content of the scroll view. */
  content: RefObject<HostInstance | null>;
  /** The product, as far as it is known. */
  header: ReactNode;
  /** The choices, once they have loaded. */
  children: ReactNode;
  /** The main button. */
  footer: ReactNode;
  /** The scroll position, in points, at which the product's name is out of sight. */
  nameEnd?: number;
  testID?: string;
  testIDs: { back: string };
}

/** The frame of all product pages. */
export const ProductFrame = ({ page, scroller, content, nameEnd = headerEnd(), ...props }: Props) => {
  const { theme } = useTheme();
  const styles = qelproductdetail(theme);
  // Holds a yes or no instead of the position, so that scrolling on one side of `nameEnd` does not
  // change the state. With a `nameEnd` of 400, an offset of 399 keeps the logo in the top bar, and
  // 400 brings in name, price and calories.
  const [isScrolled, setScrolled] = useState(false);
  const { product, price, calories, isOpened, isSoldOut, selection, view } = page;
  // `stay` is used both for closing the modal and for its cancel button, so dismissing the
  // question keeps the user on the page. Only `leave` goes on.
  const { isAsked, stay, leave } = page.leaveQuestion;
  // Replaces the entire frame, top bar included. It must stay below the hooks, so that their
  // number is the same with and without an error page.
  if (page.errorPage) return page.errorPage;
  return (
    <View style={styles.mainContainer} testID={props.testID}>
      <ProductTopBar
        isOverCart={page.line !== undefined}
        testIDs={props.testIDs}
        {...(isScrolled && { title: product.name, price, calories })}
      />
      <ScrollView
        ref={scroller}
        style={styles.scroller}
        contentContainerStyle={styles.content}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y >= nameEnd)}
        testID={tID('qelPDPModifierSectionProps/main')}
      >
        <View ref={content}>
          {!!product.name && props.header}
          {isOpened && !isSoldOut && !view && <QELProductDetailsShimmer isKnown={!!product.name} />}
          {isSoldOut ? <SoldOut /> : props.children}
          {selection && <QELMenuSuggestedSell product={selection.detail.product} toasts={page.toasts} />}
        </View>
      </ScrollView>
      {isOpened && (
        <>
          <Footer>
            {props.footer}
            <QELDisclaimerPrice containerStyle={styles.disclaimerContainer} />
          </Footer>
          <QELModal
            isVisible={isAsked}
            onClose={stay}
            Content={<QELBackConfirmModal goBackPress={leave} onCloseModal={stay} />}
          />
          <QELToastMessage ref={page.toasts} />
        </>
      )}
    </View>
  );
};

interface OrderButtonProps {
  page: ProductPageState;
  onPress: () => void;
  testID: string;
}

/** Adds the product to the cart, or saves the changes to its line. */
export const OrderButton = ({ page, onPress, testID }: OrderButtonProps) => {
  const { t } = useTranslation();
  const { price, view, isSoldOut } = page;
  // With a cart line the page edits that line; without one it adds a new one. The same key
  // supplies the title and the name of the click.
  const name = page.line ? 'menuCategories.updatetocart' : 'menuCategories.addtocart';
  const title = t(name);
  const press = () => {
    // Reported before the handler runs, so a press counts as a click even if the handler then asks
    // for missing choices instead of ordering.
    analyticsClick(clickName(name), eventsConstants.screenName.pdp);
    onPress();
  };
  // Choices that are missing but not yet marked leave the button enabled, because it is the press
  // that gets them marked; once marked, they disable it. It is busy while the order is being sent
  // and until `view` exists. A sold-out product without a view is just disabled, so it does not
  // look as if it were still loading.
  return (
    <QELCheckoutButton
      title={title}
      totalAmount={price}
      isDisabled={isSoldOut || page.markedMissing.length > 0}
      busy={page.isSending || (!view && !isSoldOut)}
      onPress={press}
      accessibilityLabel={`${title}, ${price}`}
      testID={testID}
    />
  );
};

/** Below the large picture. */
const headerEnd = () => (checkAppBrandName('pomelin') ? 300 : 400);

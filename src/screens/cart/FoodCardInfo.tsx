/*
 * Renders one cart line as a card: picture, name, price, choices, problems and the controls to
 * change it. useCartLine supplies the quantity and cost to show along with the functions that
 * change or copy the line, while the problems are derived from the line and the latest check
 * result. Removal is left to the parent, which reports its progress back through isRemoving. An
 * unavailable line keeps its name and problems but loses the price, the stepper and the action
 * buttons.
 */
import { Pressable, View } from 'react-native';
import { cartLineEditDestination } from '@/components/menu/productCard';
import { Picture } from '@/components/Picture';
import { QELErrorBox } from '@/components/QELErrorBox';
import { QELText } from '@/components/QELText';
import { Stepper } from '@/components/Stepper';
import { goTo } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { type ClickKey, clickName } from '@/services/clickNames';
import { thumbnailOf } from '@/store/menu/products';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import type { CartProduct } from '@/types/cart';
import { unavailableChoices } from '@/utils/choiceRows';
import { findFavourite, originalName } from '@/utils/favourites';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { reportClick } from './cartEvents';
import { availableQuantity, isLineUnavailable, lineProblems } from './lineProblems';
import { QELCustomProductInfo } from './QELCustomProductInfo';
import { QELFavouriteProduct } from './QELFavouriteProduct';
import type { CheckResult } from './reactions';
import { useCartLine } from './useCartLine';
import type { CartMessages } from './useCartMessages';

interface Props {
  line: CartProduct;
  /**
   * Passed on to lineProblems as well, so it affects the problems shown and not just the name.
   */
  isFromOtherMember?: boolean;
  /**
   * Optional, because the card is also shown when there is no check result; the helpers that
   * receive it must accept undefined.
   */
  checkResult?: CheckResult;
  /**
   * Marks the card as busy and changes its style, but disables none of the buttons.
   */
  isRemoving: boolean;
  /**
   * Receives the whole line. The card does nothing else on removal than call this and report the
   * click.
   */
  onRemove: (line: CartProduct) => void;
  messages: CartMessages;
}

/** A line of the cart with choices, price, quantity and actions. */
export const FoodCardInfo = ({
  line,
  isFromOtherMember = false,
  checkResult,
  isRemoving,
  onRemove,
  messages,
}: Props) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  // The quantity and cost can run ahead of the line in the store while a change is under way, so
  // the display must use these and not line.quantity. The stepper's limit is checked against the
  // same number: with 3 available, 5 is marked as unavailable, and stepping down to 3 clears the
  // mark at once, since 3 > 3 is false.
  const { quantity, cost, change, duplicate, isCopying } = useCartLine(line, messages);
  const { name, selections, isCustomizable } = line;
  const favourites = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.favouriteCartList);
  // the member's own name for a dish does not apply to other people's dishes
  const shownName = (!isFromOtherMember && findFavourite(line, favourites)?.name) || name;
  // The texts double as React keys in the list below, so lineProblems must not return the same
  // text twice.
  const problems = lineProblems(line, checkResult, isFromOtherMember);
  const isUnavailable = isLineUnavailable(line);
  // A dish that cannot be customized still counts if it has selections. This decides whether
  // Duplicate and Edit appear and which test ID Remove carries.
  const hasChoices = isCustomizable || selections.length > 0;
  // Only an unavailable choice from a mandatory group blocks Duplicate; one from an optional group
  // does not. Edit stays enabled in both cases, so the guest can pick another choice.
  const isChoiceMissing = unavailableChoices(line.selections).some(({ itemModifierGrp }) => itemModifierGrp.mandatory);
  // Worked out from the line on each render, so Edit opens the page for the line as it now is.
  const editPage = cartLineEditDestination(line);
  return (
    <View
      role="group"
      aria-label={name}
      aria-busy={isRemoving}
      testID={tID('qellastpickup/foodcart_info')}
      style={[styles.foodcardinfocontainer, isRemoving && styles.leaving]}
    >
      <View style={styles.foodcardheadcontainer} testID="qelproductinfo/product-info">
        <View>
          <Picture uri={thumbnailOf(line.images)} isDish style={styles.foodcardinfoimage} />
          <QELFavouriteProduct line={line} messages={messages} />
        </View>
        <View style={styles.foodcardrightcontainer}>
          <View style={styles.nameRow}>
            <QELText
              style={[styles.foodcarditemtitle, isUnavailable && styles.errorFoodDetails]}
              testID={tID('qelproductinfo/item-Name')}
            >
              {shownName}
            </QELText>
            {!isUnavailable && (
              <QELText style={styles.priceStyle} testID={tID('qelproductinfo/vcartPrice-text')}>
                {formatPrice(cost)}
              </QELText>
            )}
          </View>
          {!!originalName(shownName, name) && <QELText style={styles.choice}>{name}</QELText>}
          <QELCustomProductInfo line={line} />
        </View>
      </View>
      {problems.map((problem) => (
        <QELErrorBox
          key={problem}
          message={problem}
          containerStyle={styles.errorMessageContainer}
          testID={tID('qelproductinfo/error')}
          testIDs={{ message: tID('qelproductinfo/optional-Item') }}
        />
      ))}
      {!isUnavailable && (
        <View style={styles.buttonDetails}>
          <Stepper
            value={quantity}
            name={name}
            onChange={change}
            isUnavailable={quantity > availableQuantity(line, checkResult)}
          />
          <View style={styles.buttonContainer}>
            {hasChoices && (
              <Action
                text="cart.duplicate"
                label="accessiblityLabel.duplicateItem"
                name={name}
                onPress={duplicate}
                isDisabled={isCopying || isChoiceMissing}
                testID={tID('qelproductinfo/duplicate')}
              />
            )}
            {hasChoices && (
              <Action
                text="cart.edit"
                label="accessiblityLabel.editItem"
                name={name}
                onPress={() => goTo(editPage)}
                testID={tID('qelproductinfo/edit')}
              />
            )}
            <Action
              text="cart.remove"
              label="accessiblityLabel.removeItem"
              name={name}
              onPress={() => onRemove(line)}
              testID={tID(hasChoices ? 'qelproductinfo/remove-item' : 'qelnonCustomizabble/remove')}
            />
          </View>
        </View>
      )}
    </View>
  );
};

interface ActionProps {
  /**
   * Serves as both the visible text's translation key and the key of the reported click, so it
   * must be valid for both.
   */
  text: ClickKey;
  /**
   * Key of the longer text for screen readers. The dish name is appended after a colon, which
   * tells apart the equal buttons of several lines.
   */
  label: TextKey;
  name: string;
  onPress: () => void;
  isDisabled?: boolean;
  testID: string;
}

/**
 * A small text button shared by Duplicate, Edit and Remove. It runs the given action and then
 * reports the click, so each caller supplies only what differs. When disabled, it blocks the
 * press, tells assistive technology and changes the text style.
 */
const Action = ({ text, label, name, onPress, isDisabled = false, testID }: ActionProps) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  // The report does not wait for the action: an asynchronous onPress is started, and the click is
  // reported whether or not it succeeds later.
  const press = () => {
    onPress();
    reportClick(clickName(text));
  };
  return (
    <Pressable
      role="button"
      aria-label={`${t(label)}: ${name}`}
      aria-disabled={isDisabled}
      disabled={isDisabled}
      onPress={press}
      testID={testID}
      style={({ pressed }) => [styles.actionButton, pressed && styles.pressed]}
    >
      <QELText style={[styles.textStyle, isDisabled && styles.disableTextStyle]}>{t(text)}</QELText>
    </Pressable>
  );
};

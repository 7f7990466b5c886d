import { Pressable, View } from 'react-native';
import { editPageOf } from '@/components/menu/productCard';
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
import { goneChoices } from '@/utils/choiceRows';
import { findFavourite, plainName } from '@/utils/favourites';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { reportClick } from './cartEvents';
import { availableOf, isLineGone, lineNotes } from './lineNotes';
import { QELCustomProductInfo } from './QELCustomProductInfo';
import { QELFavouriteProduct } from './QELFavouriteProduct';
import type { Finding } from './reactions';
import { useLine } from './useLine';
import type { Teller } from './useTeller';

interface Props {
  line: CartProduct;
  /** It belongs to another member of the group order. */
  isOthers?: boolean;
  /** The result of the last check. */
  finding?: Finding;
  /** It is being removed. */
  isLeaving: boolean;
  onRemove: (line: CartProduct) => void;
  teller: Teller;
}

/** A line of the cart with choices, price, quantity and actions. */
export const FoodCardInfo = ({ line, isOthers = false, finding, isLeaving, onRemove, teller }: Props) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { quantity, cost, change, duplicate, isCopying } = useLine(line, teller);
  const { name, selections, isCustomizable } = line;
  const favourites = useAppSelector(({ cartFavouritesReducer }) => cartFavouritesReducer.favouriteCartList);
  // the member's own name for a dish does not apply to other people's dishes
  const ownName = (!isOthers && findFavourite(line, favourites)?.name) || name;
  const notes = lineNotes(line, finding, isOthers);
  const isGone = isLineGone(line);
  const hasChoices = isCustomizable || selections.length > 0;
  const lacksChoice = goneChoices(line.selections).some(({ itemModifierGrp }) => itemModifierGrp.mandatory);
  const page = editPageOf(line);
  return (
    <View
      role="group"
      aria-label={name}
      aria-busy={isLeaving}
      testID="qelproductinfo/product-info"
      style={[styles.foodcardinfocontainer, isLeaving && styles.leaving]}
    >
      <View style={styles.foodcardheadcontainer}>
        <View>
          <Picture uri={thumbnailOf(line.images)} isDish style={styles.foodcardinfoimage} />
          <QELFavouriteProduct line={line} teller={teller} />
        </View>
        <View style={styles.foodcardrightcontainer}>
          <View style={styles.nameRow}>
            <QELText
              style={[styles.foodcarditemtitle, isGone && styles.errorFoodDetails]}
              testID={tID('qelproductinfo/item-Name')}
            >
              {ownName}
            </QELText>
            {!isGone && (
              <QELText style={styles.priceStyle} testID={tID('qelproductinfo/vcartPrice-text')}>
                {formatPrice(cost)}
              </QELText>
            )}
          </View>
          {!!plainName(ownName, name) && <QELText style={styles.choice}>{name}</QELText>}
          <QELCustomProductInfo line={line} />
        </View>
      </View>
      {notes.map((note) => (
        <QELErrorBox
          key={note}
          message={note}
          containerStyle={styles.errorMessageContainer}
          testID={tID('qelproductinfo/error')}
        />
      ))}
      {!isGone && (
        <View style={styles.buttonDetails}>
          <Stepper value={quantity} name={name} onChange={change} isWrong={quantity > availableOf(line, finding)} />
          <View style={styles.buttonContainer}>
            {hasChoices && (
              <Action
                text="cart.duplicate"
                label="accessiblityLabel.duplicateItem"
                name={name}
                onPress={duplicate}
                isOff={isCopying || lacksChoice}
                testID={tID('qelproductinfo/duplicate')}
              />
            )}
            {hasChoices && (
              <Action
                text="cart.edit"
                label="accessiblityLabel.editItem"
                name={name}
                onPress={() => goTo(page)}
                testID={tID('qelproductinfo/edit')}
              />
            )}
            <Action
              text="cart.remove"
              label="accessiblityLabel.removeItem"
              name={name}
              onPress={() => onRemove(line)}
              testID={tID('qelproductinfo/remove-item')}
            />
          </View>
        </View>
      )}
    </View>
  );
};

interface ActionProps {
  text: ClickKey;
  label: TextKey;
  name: string;
  onPress: () => void;
  isOff?: boolean;
  testID: string;
}

const Action = ({ text, label, name, onPress, isOff = false, testID }: ActionProps) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  const press = () => {
    onPress();
    reportClick(clickName(text));
  };
  return (
    <Pressable
      role="button"
      aria-label={`${t(label)}: ${name}`}
      aria-disabled={isOff}
      disabled={isOff}
      onPress={press}
      testID={testID}
      style={({ pressed }) => [styles.actionButton, pressed && styles.pressed]}
    >
      <QELText style={[styles.textStyle, isOff && styles.disableTextStyle]}>{t(text)}</QELText>
    </Pressable>
  );
};

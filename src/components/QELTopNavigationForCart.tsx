/*
 * Puts a cart button into the right-hand slot of the shared header. Presses on the left icon and
 * on the cart both go to the one `onIconClick`, so the screen tells them apart by the icon name it
 * receives. The number of items comes from the caller, and the button's look, label and count all
 * follow from it.
 */
import { Pressable } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { headerStyles } from '@/styles/headers';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { runAndReportPress } from './HeaderIcon';
import { Icon } from './Icon';
import { QELText } from './QELText';
import { QELTopNavigation, type TopNavigationProps } from './QELTopNavigation';

interface CartProps {
  /** The number of items in the cart. */
  itemLength: number;
  onIconClick: (icon: IconName) => void;
}

/**
 * The shared header draws `rightIcon` beside `right`, so leaving it out keeps the cart alone
 * there. `onIconClick` comes back from `CartProps` as required.
 */
type Props = Omit<TopNavigationProps, 'rightIcon' | 'onIconClick'> & CartProps;

/** A screen's header with a button for the cart. */
export const QELTopNavigationForCart = ({ itemLength, ...props }: Props) => (
  <QELTopNavigation {...props} right={<CartButton itemLength={itemLength} onIconClick={props.onIconClick} />} />
);

const CartButton = ({ itemLength, onIconClick }: CartProps) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const styles = headerStyles(theme);
  const { ink, onMain } = look(theme);
  // With 0 items there is just the icon in `ink`. With 3, the button is filled, the icon takes
  // `onMain`, and the 3 is both drawn and passed to the label.
  const isEmpty = itemLength === 0;
  return (
    <Pressable
      role="button"
      aria-label={isEmpty ? t('accessiblityLabel.cartIconButton') : t('accessiblityLabel.cartItem', { itemLength })}
      testID={tID('qeltopnavigationcart/Shopping-Bag')}
      onPress={() => runAndReportPress('cart', onIconClick)}
      style={({ pressed }) => [isEmpty ? styles.iconButton : styles.filledCart, pressed && styles.pressed]}
    >
      <Icon name="cart" width={24} height={24} fill={isEmpty ? ink : onMain} />
      {!isEmpty && (
        <QELText style={styles.cartItemNumberStyle} testID={tID('qeltopnavigationcart/Shopping-Bag/cart-count')}>
          {itemLength}
        </QELText>
      )}
    </Pressable>
  );
};

import type { ButtonProps } from './QELButton';
import { QELButton } from './QELButton';

interface Props
  extends Pick<ButtonProps, 'title' | 'onPress' | 'busy' | 'containerStyle' | 'accessibilityLabel' | 'testID'> {
  totalAmount: string;
  isDisabled?: boolean;
}

/** The main button at the bottom of a screen, with the total. */
export const QELCheckoutButton = ({ totalAmount, isDisabled, ...props }: Props) => (
  <QELButton {...props} productPrice={totalAmount} disabled={isDisabled} />
);

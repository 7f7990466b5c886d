import { cardLogo } from '@/art/cardLogo';
import { PlainCardSvg } from '@/art/payment';
import { IconDrawing } from '@/icons/IconDrawing';

interface Props {
  /** The name of a card type or wallet: "Visa", "Google Pay", "giftcard". */
  type?: string;
  width?: number;
  height?: number;
}

/** The logo of a payment. */
export const QELCardIcon = ({ type = '', width = 40, height = 26 }: Props) => (
  <IconDrawing drawing={cardLogo(type) ?? PlainCardSvg} width={width} height={height} accessibilityLabel={type} />
);

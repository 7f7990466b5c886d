import { cardLogo } from '@/art/cardLogo';
import { PlainCardSvg } from '@/art/payment';
import { IconDrawing } from '@/icons/IconDrawing';

interface Props {
  /** What a card or a wallet is called: "Visa", "Google Pay", "giftcard". */
  type?: string;
  width?: number;
  height?: number;
}

/** The logo of what pays. The text beside it says the rest. */
export const QELCardIcon = ({ type = '', width = 40, height = 26 }: Props) => (
  <IconDrawing drawing={cardLogo(type) ?? PlainCardSvg} width={width} height={height} accessibilityLabel={type} />
);

import { t } from '@/i18n/translate';
import { kitStyles } from '@/styles/kit';
import { useTheme } from '@/theme/ThemeProvider';
import type { Badge } from '@/types/menu';
import { tID } from '@/utils/testId';
import { QELPdpBadge } from './QELPdpBadge';

interface Props {
  menuBadge?: Pick<Badge, 'text'> | string | null;
  isUnavailable?: boolean;
  createdDate?: string;
}

/** The badge in the corner of a product's card. */
export const QELMenuBadge = (props: Props) => {
  const { theme } = useTheme();
  return (
    <QELPdpBadge
      text={dishBadgeText(props)}
      viewStyle={kitStyles(theme).cornerBadge}
      testID={tID('qelmenubadge/view')}
      testIDs={{ text: tID('qelmenubadge/text') }}
    />
  );
};

/** The badge's text. The card's accessibility label must contain it too. */
export const dishBadgeText = ({ menuBadge, isUnavailable, createdDate = '' }: Props) => {
  if (isUnavailable) return t('productDetail.unavailable');
  if (isNewProduct(createdDate)) return 'New';
  return typeof menuBadge === 'string' ? menuBadge : menuBadge?.text;
};

const DAY = 86_400_000;

/** Whether a product was added in the last fourteen days. */
export const isNewProduct = (createdDate: string, now = Date.now()) =>
  Math.floor((now - Date.parse(createdDate)) / DAY) <= 14;

import { useTranslation } from '@/i18n/translate';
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
export const QELMenuBadge = ({ menuBadge, isUnavailable, createdDate = '' }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const own = typeof menuBadge === 'string' ? menuBadge : menuBadge?.text;
  const text = isUnavailable ? t('productDetail.unavailable') : isNewProduct(createdDate) ? 'New' : own;
  return <QELPdpBadge text={text} viewStyle={kitStyles(theme).cornerBadge} testID={tID('qelmenubadge/text')} />;
};

const DAY = 86_400_000;

/** Whether a product came at most fourteen whole days ago. */
export const isNewProduct = (createdDate: string, now = Date.now()) =>
  Math.floor((now - Date.parse(createdDate)) / DAY) <= 14;

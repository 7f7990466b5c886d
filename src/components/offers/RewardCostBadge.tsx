/*
 * Draws an icon and the translated price of a reward side by side, both styled by the current
 * theme. The number goes through formatPoints before it is put into the translated sentence.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { inkOnBadge, offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import { formatPoints } from '@/utils/money';
import { tID } from '@/utils/testId';
import { Icon } from '../Icon';
import { QELText } from '../QELText';

/** The cost of a reward in points. */
export const RewardCostBadge = ({ points }: { points: number }) => {
  const { theme } = useTheme();
  const styles = offerSheetStyles(theme);
  const { t } = useTranslation();
  // The icon takes its ink from inkOnBadge, as on the reward cards, so both follow the same theme
  // function.
  return (
    <View style={styles.points}>
      <Icon name="deal" width={18} height={18} fill={inkOnBadge(theme)} />
      <QELText style={styles.pointsText} testID={tID('qelrewarddetailmodal/points')}>
        {t('dealsPage.redeemforpts', { points: formatPoints(points) })}
      </QELText>
    </View>
  );
};

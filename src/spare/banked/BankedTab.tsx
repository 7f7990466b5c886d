/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { useState } from 'react';
import { View } from 'react-native';
import { Prompt } from '@/components/Prompt';
import { QELButton } from '@/components/QELButton';
import { QELModal } from '@/components/QELModal';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELText } from '@/components/QELText';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { usePointsBalance } from '@/hooks/usePointsBalance';
import { NotAvailable } from '@/screens/rewards/NotAvailable';
import { Points } from '@/screens/rewards/Points';
import { ReferFriend } from '@/screens/rewards/ReferFriend';
import { RewardsPage } from '@/screens/rewards/RewardsPage';
import { savedDollarsBalance } from '@/store/rewards/banked';
import { rewardsStyles } from '@/styles/rewards';
import { useTheme } from '@/theme/ThemeProvider';
import { formatPrice } from '@/utils/money';
import { tID } from '@/utils/testId';
import { useTranslation } from '../translate';
import { BankedProgress } from './BankedProgress';

/** The member's saved dollars, with buttons for spending them. */
export const BankedTab = () => {
  const { theme } = useTheme();
  const styles = rewardsStyles(theme);
  const { t } = useTranslation();
  // The points only feed the progress bar. The failure counts only as long as no balance is known.
  const { points, hasFailed, reload } = usePointsBalance();
  // Undefined means that the balance is not known yet, while 0 is a known balance. The page tells
  // them apart: the first shows a placeholder, the second an amount without the buttons for
  // spending it.
  const saved = useAppSelector(({ rewardReducer }) => savedDollarsBalance(rewardReducer));
  // Selecting a boolean instead of the products means that this selector causes a new render only
  // when the cart changes between empty and filled.
  const hasDishes = useAppSelector(({ cartReducer }) => cartReducer.products.length > 0);
  const [isMessageOpen, setMessageOpen] = useState(false);
  const close = () => setMessageOpen(false);
  // The error page replaces the tab only if there is no balance to show. When loading fails but
  // the store still holds a balance, that balance stays on screen.
  if (saved === undefined && hasFailed)
    return (
      <RewardsPage
        head={<NotAvailable text={t('loyaltyRewardsPage.rewardsPointsUnavailable')} onTryAgain={() => void reload()} />}
      >
        <ReferFriend testIDs={referTestIDs} />
      </RewardsPage>
    );
  // A whole amount loses its cents, so $5.00 reads $5, while $5.50 stays as it is. The double
  // negation before the two spending buttons matters: with a balance of 0, `saved &&` would yield
  // the number 0, which React Native cannot render outside a text. All three buttons can lead to
  // the scan tab, and `pays` tells it what the dollars are for; without it, the member only earns.
  // An order needs a dish, so with an empty cart the last button opens the message instead of
  // changing the tab.
  return (
    <>
      <RewardsPage
        testID="rewards/rewards"
        head={
          <>
            <QELText style={styles.line} testID={tID('rewards/you-Have')}>
              {t('rewardsPage.youHave')}
            </QELText>
            {saved === undefined ? (
              <View style={styles.points}>
                <QELShimmerPlaceholder shimmerStyle={styles.pointsPlaceholder} />
              </View>
            ) : (
              <Points value={formatPrice(saved).replace('.00', '')} />
            )}
            <QELText style={styles.line} testID={tID('rewards/banked-Rewards')}>
              {t('rewardsPage.bankedRewards')}
            </QELText>
            <BankedProgress barPercentage={points?.unbanked ?? 0} />
            {!!saved && (
              <QELButton
                iconName="money-icon"
                title={t('rewardsPage.payWithRewardsinStore')}
                onPress={() => navigateToTab('scan', { pays: 'atTill' })}
                containerStyle={styles.pill}
                testID={tID('rewards/pay-With-Rewards-in-Store')}
              />
            )}
            <QELButton
              kind="second"
              iconName="scan"
              title={t('rewardsPage.scanToEarnInStore')}
              onPress={() => navigateToTab('scan')}
              containerStyle={styles.pill}
              testID={tID('rewards/scan-To-Earn-In-Store')}
            />
            {!!saved && (
              <QELButton
                kind="link"
                title={t('rewardsPage.applyRewardsToMobileOrder')}
                onPress={() => (hasDishes ? navigateToTab('scan', { pays: 'order' }) : setMessageOpen(true))}
                testID={tID('rewards/apply-Rewards-To-Mobile-Order')}
              />
            )}
          </>
        }
      >
        <ReferFriend testIDs={referTestIDs} />
      </RewardsPage>
      <QELModal
        isVisible={isMessageOpen}
        onClose={close}
        Content={
          <Prompt
            iconName="warning"
            title={t('rewardsPage.oops')}
            message={t('rewardsPage.description')}
            buttons={[{ title: t('Rewards.okGotIt'), onPress: close }]}
            onClose={close}
          />
        }
      />
    </>
  );
};

/**
 * Shared by the error page and the normal page, so the friend section keeps the same test IDs in
 * both.
 */
const referTestIDs = { title: tID('rewards/get-10-Plus-Points-Now'), button: tID('rewards/refer-A-Friend') };

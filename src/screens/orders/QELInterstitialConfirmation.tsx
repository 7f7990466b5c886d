/*
 * Confirms that an order was received when nothing but its number can be shown. The page scrolls
 * so that the guest can pull down to refresh, which calls the parent's onRefresh. It fetches
 * nothing itself: the parent decides when this page gives way to another.
 */
import { RefreshControl, ScrollView, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useTranslation } from '@/i18n/translate';
import { confirmationPageStyles } from '@/styles/confirmation';
import { look } from '@/styles/look';
import { stateStyles } from '@/styles/states';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { usePullToRefresh } from './usePullToRefresh';

/**
 * The number falls back to orderId through a parameter default, which applies to undefined alone.
 * With orderId '71' and no orderNumber the page shows 71; with neither, the number line is left
 * out.
 */
interface Props {
  /** Undefined if unknown. */
  orderId?: string;
  /** The order number that the guest sees. */
  orderNumber?: string;
  /**
   * Must return a promise, which usePullToRefresh receives along with the callback and from which
   * it builds the props of the RefreshControl.
   */
  onRefresh: () => Promise<void>;
  /**
   * Runs for the cross at the top and for the button at the bottom, so both ways out behave alike.
   */
  onLeave: () => void;
}

/** Shown for a placed order whose details are not available. */
export const QELInterstitialConfirmation = ({ orderId, orderNumber = orderId, onRefresh, onLeave }: Props) => {
  const { theme } = useTheme();
  const styles = confirmationPageStyles(theme);
  const { panel, texts, title, message, button } = stateStyles(theme);
  const { t } = useTranslation();
  const refreshProps = usePullToRefresh(onRefresh);
  return (
    <View style={styles.page}>
      <QELTopNavigation
        leftIcon="cross"
        testIDs={{ back: tID('qelInterstitialConfirmation/back') }}
        onIconClick={onLeave}
      />
      <ScrollView
        refreshControl={<RefreshControl {...refreshProps} />}
        contentContainerStyle={panel}
        testID={tID('qelInterstitialConfirmation/page')}
      >
        <Icon name="obcheck-icon" width={160} height={160} fill={look(theme).accent} />
        <View style={texts}>
          <QELText accessibilityRole="header" style={title}>
            {t('interstitialConfirmation.yourOrderHasBeenRecevied')}
          </QELText>
          <QELText style={message}>{t('interstitialConfirmation.youWillReceiveOrder')}</QELText>
          {!!orderNumber && (
            <QELText style={styles.number} testID={tID('orderId')}>
              {t('interstitialConfirmation.order')}
              {orderNumber}
            </QELText>
          )}
        </View>
        <QELButton title={t('confirmation.returnToHome')} onPress={onLeave} containerStyle={button} />
      </ScrollView>
    </View>
  );
};

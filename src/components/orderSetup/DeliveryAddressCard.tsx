/*
 * Shows the delivery address with a link to enter or edit it, and covers the time while a saved
 * address is loading and the case that loading failed. The line decides what is seen: with it the
 * address appears, without it a placeholder during loading or nothing. The links are independent
 * of loading, so an address can be entered before the saved one arrives.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import type { OrderSetupValues } from '@/store/cart/selection';
import { qelpickuptabstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { QELButton } from '../QELButton';
import { QELShimmerPlaceholder } from '../QELShimmerPlaceholder';
import { QELText } from '../QELText';

interface Props {
  /**
   * A line that is already there stays visible while loading goes on; a building without a line is
   * not shown.
   */
  address: OrderSetupValues['address'];
  /** A saved address of the member is being loaded. */
  isLoading: boolean;
  /**
   * Serves both the first entry and a later change; only the title and test ID of the link differ.
   */
  onEdit: () => void;
  /** Loads the saved addresses again after a failure. */
  onRetry?: () => void;
}

/** The delivery address in the order sheet. */
export const DeliveryAddressCard = ({ address: { line, building }, isLoading, onEdit, onRetry }: Props) => {
  const { theme } = useTheme();
  const styles = qelpickuptabstyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.addressCardView}>
      {isLoading && !line && <QELShimmerPlaceholder shimmerStyle={[styles.placeholder, styles.addressView]} />}
      {!!line && (
        <View style={styles.addressView} testID={tID('qelorderoverlay/delivery-address')}>
          {!!building && (
            <QELText quantum privacy="mask" style={styles.orderInfoTextStyle}>
              {building}
            </QELText>
          )}
          <QELText quantum privacy="mask" style={styles.orderInfoTextStyle}>
            {line}
          </QELText>
        </View>
      )}
      <QELButton
        kind="link"
        title={t(line ? 'orderinfooverlay.edit' : 'orderinfooverlay.enterAddress')}
        onPress={onEdit}
        testID={tID(line ? 'qelorderoverlay/edit' : 'qelorderoverlay/enter-address')}
      />
      {onRetry && (
        <QELButton kind="link" title={t('networkError.tryAgain')} onPress={onRetry} testID="qelorderoverlay/tryagain" />
      )}
    </View>
  );
};

import { Pressable, View } from 'react-native';
import { editPageOf } from '@/components/menu/productCard';
import { QELErrorContainer } from '@/components/QELErrorContainer';
import { QELText } from '@/components/QELText';
import { serviceConstants } from '@/config/serviceConstants';
import { goTo, isBuilt } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { type Finding, isConcerned, type Reaction } from './reactions';

interface Props {
  finding: Finding;
  mustChange: NonNullable<Reaction['mustChange']>;
  changeSetup: () => void;
}

/** Says, above a button that rests, what has to be changed first, and leads there. */
export const OrderNotice = ({ finding, mustChange, changeSetup }: Props) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  const { products, store } = useAppSelector(({ cartReducer }) => cartReducer);
  const isDelivery = store.handoff?.handoff === serviceConstants.cart.deliveryMode;
  const line = products.find((one) => isConcerned(one, finding.errors));
  const page = line && editPageOf(line);
  const way =
    mustChange === 'time'
      ? { title: t('orderinfooverlay.changetime'), go: changeSetup }
      : page && isBuilt(page.route) && { title: t('cartItemError.editOrder'), go: () => goTo(page) };
  const timeError = isDelivery ? 'orderinfooverlay.deliverytimeerror' : 'orderinfooverlay.pickuptimeerror';
  return (
    <View style={styles.notice}>
      <QELErrorContainer
        errorText={mustChange === 'time' ? t(timeError) : finding.message}
        errorViewContainer={styles.noticeText}
      />
      {way && (
        <Pressable
          role="button"
          aria-label={way.title}
          onPress={way.go}
          testID="qelcart/notice-button"
          style={({ pressed }) => [styles.actionButton, pressed && styles.pressed]}
        >
          <QELText style={styles.textStyle}>{way.title}</QELText>
        </Pressable>
      )}
    </View>
  );
};

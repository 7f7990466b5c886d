import { Pressable, View } from 'react-native';
import { editPageOf } from '@/components/menu/productCard';
import { QELErrorContainer } from '@/components/QELErrorContainer';
import { QELText } from '@/components/QELText';
import { serviceConstants } from '@/config/serviceConstants';
import { goTo } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { cartstyles } from '@/styles/cart';
import { useTheme } from '@/theme/ThemeProvider';
import { type Finding, isConcerned, type Reaction, reactionTo } from './reactions';

interface Props {
  finding: Finding;
  mustChange: NonNullable<Reaction['mustChange']>;
  changeSetup: (isForTime: boolean) => void;
  removeOffer: () => void;
}

/** Above a disabled checkout button: says what must be changed first, with a link to it. */
export const OrderNotice = ({ finding, mustChange, changeSetup, removeOffer }: Props) => {
  const { theme } = useTheme();
  const styles = cartstyles(theme);
  const { t } = useTranslation();
  const { products, store } = useAppSelector(({ cartReducer }) => cartReducer);
  const isDelivery = store.handoff?.handoff === serviceConstants.cart.deliveryMode;
  const line = products.find((one) => isConcerned(one, finding.errors));
  const page = line && editPageOf(line);
  const told = reactionTo(finding, products).text;
  const notices = {
    time: {
      text: t(isDelivery ? 'orderinfooverlay.deliverytimeerror' : 'orderinfooverlay.pickuptimeerror'),
      way: { title: t('orderinfooverlay.changetime'), go: () => changeSetup(true) },
    },
    line: {
      text: finding.message,
      way: page && { title: t('cartItemError.editOrder'), go: () => goTo(page) },
    },
    offer: { text: told ? t(told) : finding.message, way: { title: t('cart.remove'), go: removeOffer } },
  };
  const { text, way } = notices[mustChange];
  return (
    <View style={styles.notice}>
      <QELErrorContainer errorText={text} errorViewContainer={styles.noticeText} />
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

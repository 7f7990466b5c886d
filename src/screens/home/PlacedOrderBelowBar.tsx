/*
 * Adds a second bar under the order bar for a recently placed order, with a button that opens it.
 * Whether it appears depends on the stored order and the current time together.
 */
import { View } from 'react-native';
import { OrderBarButton } from '@/components/orderSetup/OrderBarButton';
import { hiddenOrderTimeText } from '@/components/orderSetup/orderBarTexts';
import { openPlacedOrder } from '@/components/orderSetup/useCurrentOrder';
import { useAppSelector } from '@/hooks/store';
import { useCurrentTime } from '@/hooks/useCurrentTime';
import { useTranslation } from '@/i18n/translate';
import { lastpickupstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** A link to a placed order that the order bar above does not show. */
export const PlacedOrderBelowBar = () => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // The time is an input to the text below, so the link can come or go as time passes, without any
  // change in the store.
  const now = useCurrentTime();
  const placed = useAppSelector(({ orderReducer }) => orderReducer);
  const order = placed.recentlyPlacedOrder;
  const when = hiddenOrderTimeText(placed, now);
  // Both are required: an order without a text gets no bar.
  if (!order || !when) return null;
  return (
    <View style={lastpickupstyles(theme).wrapperContainer}>
      <OrderBarButton
        place={t('home.currentOrder')}
        when={when}
        buttonText={t('home.view')}
        onPress={() => openPlacedOrder(order)}
        testID={tID('home/otherOrder')}
      />
    </View>
  );
};

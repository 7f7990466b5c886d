/*
 * Shows a bar for the recently placed order, with a time text and a button that opens that order
 * through showOrder. The text from orderAheadText decides whether there is a bar, and it is worked
 * out on each render from the order, the cart selection and the current minute.
 */
import { View } from 'react-native';
import { isBuilt } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useMinute } from '@/hooks/useMinute';
import { useTranslation } from '@/i18n/translate';
import { lastpickupstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { BarLines } from './BarLines';
import { orderAheadText } from './barTexts';
import { showOrder } from './useCurrentOrder';

/** Leads to an order that was placed for later, until the bar above tells of it. */
export const OrderAhead = () => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const now = useMinute();
  const order = useAppSelector(({ orderReducer }) => orderReducer.recentlyPlacedOrder);
  const selection = useAppSelector(({ cartReducer }) => cartReducer.store);
  const when = order && orderAheadText(order, selection, now);
  // Past this line the text is not empty, which also means that there is an order to hand to
  // showOrder.
  if (!when || !isBuilt('QELConfirmation')) return null;
  return (
    <View style={lastpickupstyles(theme).wrapperContainer}>
      <BarLines
        place={t('home.currentOrder')}
        when={when}
        button={t('home.view')}
        onPress={() => showOrder(order)}
        testID="home/orderAhead"
      />
    </View>
  );
};

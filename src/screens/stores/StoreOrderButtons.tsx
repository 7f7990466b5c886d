/*
 * Draws what a prepared view says about ordering: either one line with the obstacle, or a button
 * per action. It decides nothing about availability itself. Presses and the busy state go through
 * the shared restaurant actions, so the same restaurant shows the same progress wherever its
 * buttons appear under one provider.
 */
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { qelsearchitemstyles } from '@/styles/stores';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import type { Obstacle } from '@/utils/storeAvailability';
import { tID } from '@/utils/testId';
import { useRestaurantActions } from './restaurantActionsContext';
import type { StoreStatusAndActions } from './storeStatusAndActions';

/** The buttons for ordering from a restaurant, or why there are none. */
export const StoreOrderButtons = ({ store, view }: { store: StoreLocation; view: StoreStatusAndActions }) => {
  const { theme } = useTheme();
  const styles = qelsearchitemstyles(theme);
  const { t } = useTranslation();
  const { press, isBusy } = useRestaurantActions();
  // An obstacle wins over the actions, so buttons are not drawn even if the view lists some.
  if (view.obstacle)
    return (
      <View style={styles.obstacle}>
        <QELText style={styles.disableButtonText} testID={tID(obstacleTestIDs[view.obstacle])}>
          {t(`listItem.${view.obstacle}`)}
        </QELText>
      </View>
    );
  // The buttons keep the order of the view's actions. The action is also the key, so it must not
  // occur twice.
  return (
    <View style={styles.buttonView}>
      {view.actions.map((action) => (
        <QELButton
          key={action}
          kind={action === 'orderNow' ? 'main' : 'second'}
          title={t(`listItem.${action}`)}
          onPress={() => press(action, store)}
          busy={isBusy(action, store)}
          containerStyle={styles.button}
          titleStyle={styles.buttonText}
          testID={tID(
            view.isClosed && action === 'orderAhead' ? 'qelstoresearchitem/order-a-head' : actionTestIDs[action],
          )}
        />
      ))}
    </View>
  );
};

/**
 * Used for an action unless the view is closed and the action is orderAhead, which has a test ID
 * of its own above.
 */
const actionTestIDs = {
  selectLocation: 'qelstoresearchitem/select-location',
  orderAhead: 'qelstoresearchitem/order-ahead',
  orderNow: 'qelstoresearchitem/order-now',
} as const;

/**
 * The obstacle names are also the ends of the text keys, so a new one needs an entry here and a
 * text under listItem.
 */
const obstacleTestIDs: Record<Obstacle, string> = {
  permanentlyClosed: 'qelstoresearchitem/permanentlyClosed',
  temporarilyClosed: 'qelstoresearchitem/store-temporary-closed',
  onlineOrderUnavailable: 'qelstoresearchitem/online-order-unavailable',
};

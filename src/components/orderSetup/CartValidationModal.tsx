import { View } from 'react-native';
import { serviceConstants } from '@/config/serviceConstants';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import type { OrderSetupValues } from '@/store/cart/selection';
import { qelcartvalidationmodalstyles } from '@/styles/orderSetup';
import { useTheme } from '@/theme/ThemeProvider';
import { Prompt } from '../Prompt';
import { QELText } from '../QELText';

interface Props {
  /** The names of what was removed from the cart. */
  unavilableItem: readonly string[];
  formerHandoff?: OrderSetupValues['handoff'];
  /** How, where and when the order is due, if the person has not chosen that here. */
  order?: string;
  onCloseModal: () => void;
}

/** Shows what the cart has lost by a change of the order setup. */
export const CartValidationModal = ({ unavilableItem, formerHandoff, order, onCloseModal }: Props) => {
  const { theme } = useTheme();
  const styles = qelcartvalidationmodalstyles(theme);
  const { t } = useTranslation();
  const handoff = useAppSelector(({ cartReducer }) => cartReducer.store.handoff?.handoff);
  const isNewHandoff = formerHandoff !== undefined && handoff !== formerHandoff;
  const isDelivery = handoff === serviceConstants.cart.deliveryMode;
  const newHandoffText = isDelivery ? 'confirmOrderModal.switchDelivery' : 'confirmOrderModal.switchPickup';
  return (
    <Prompt
      iconName="correct-icon"
      title={t('confirmOrderModal.cartUpdated')}
      message={[t(isNewHandoff ? newHandoffText : 'dealNotApplicable.disclaimer'), order].filter(Boolean).join(' ')}
      buttons={[{ title: 'Ok', click: 'Ok', onPress: onCloseModal, testID: 'confirm' }]}
      onClose={onCloseModal}
      screenName={eventsConstants.screenName.cartPage}
      testID="closed_modal"
      testIDs={{ title: 'Confirmordertype' }}
    >
      <View style={styles.items}>
        {unavilableItem.map((name, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same dish can be there twice
          <View key={index} style={styles.item}>
            <QELText style={styles.name}>{name}</QELText>
            <QELText style={styles.removed}>{t('confirmOrderModal.removed')}</QELText>
          </View>
        ))}
      </View>
    </Prompt>
  );
};

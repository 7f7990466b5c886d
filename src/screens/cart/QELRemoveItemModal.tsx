/*
 * Asks for a confirmation with two buttons and reports the choice to its caller, which does the
 * removing and decides when the prompt is shown.
 */
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

interface Props {
  itemName: string;
  /**
   * Called alone when the user confirms, without onClose after it.
   */
  onConfirm: () => void;
  /**
   * Shared by the second button and the prompt's own way of closing, so both count as a refusal to
   * remove.
   */
  onClose: () => void;
}

/** Asks before a line is removed. */
export const QELRemoveItemModal = ({ itemName, onConfirm, onClose }: Props) => {
  const { t } = useTranslation();
  return (
    <Prompt
      iconName="remove-icon"
      title={t('removeItemFromCart.removeHeaderTitle')}
      message={t('removeItemFromCart.itemCartProductName', { itemName })}
      buttons={[
        {
          ...titleAndClickName('removeItemFromCart.removeButton'),
          onPress: onConfirm,
          testID: tID('removeButton'),
        },
        {
          ...titleAndClickName('removeItemFromCart.nevermindButton'),
          onPress: onClose,
          testID: 'nevermindButton',
        },
      ]}
      onClose={onClose}
      screenName={eventsConstants.screenName.cartPage}
    />
  );
};

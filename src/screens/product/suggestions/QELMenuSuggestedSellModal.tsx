/*
 * Lays out a sheet for one suggested dish, with a top bar that carries its name and a cancel icon
 * above the choices themselves. It keeps no state: the product goes down to AddOnChoices, and both
 * callbacks come from the caller, which decides what closing means.
 */
import { View } from 'react-native';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { addOnStyles } from '@/styles/suggestions';
import { useTheme } from '@/theme/ThemeProvider';
import type { MenuProduct } from '@/types/menu';
import { tID } from '@/utils/testId';
import { AddOnChoices } from './AddOnChoices';

/**
 * One screen name serves both the choices and the button, so the two can't be told apart by
 * screen.
 */
const { suggestedCell } = eventsConstants.screenName;

interface Props {
  product: MenuProduct;
  onAdded: () => void;
  /**
   * Runs for the cancel icon and also as onDone of the choices, so it doesn't tell whether the
   * dish was added; onAdded does.
   */
  onClose: () => void;
}

/** A sheet with the few choices of a suggested dish. */
export const QELMenuSuggestedSellModal = ({ product, onAdded, onClose }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  return (
    <View style={addOnStyles(theme).sheet} testID={tID('qelmenusuggestedsellmodal/modalContainer')}>
      <QELTopNavigation
        inSheet
        title={product.name}
        rightIcon="cancel-icon"
        rightAccessibilityLabel={t('accessiblityLabel.close')}
        testIDs={{ right: tID('qelmenusuggestedsellmodal/closeButton') }}
        onIconClick={onClose}
      />
      <AddOnChoices
        inSheet
        selectsFirst
        product={product}
        screens={{ choice: suggestedCell, button: suggestedCell }}
        onDone={onClose}
        onAdded={onAdded}
      />
    </View>
  );
};

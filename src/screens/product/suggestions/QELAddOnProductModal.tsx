/*
 * Shows the choices of one dish as a page of its own, under a bar with its name. The dish comes
 * with the route, `AddOnChoices` does the choosing and saving, and this page only decides what
 * happens afterwards: where the message appears and how the page is left.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { use } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { showToastOnCurrentScreen } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useConfirmLeave } from '@/hooks/useConfirmLeave';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { addOnStyles } from '@/styles/suggestions';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { AddOnChoices } from './AddOnChoices';

/** A page with the few choices of a dish that was suggested in the cart or at home. */
export const QELAddOnProductModal = () => {
  const { product } = useRoute<RouteProp<RouteParams, 'QELAddOnProductModal'>>().params;
  const { theme } = useTheme();
  const { t } = useTranslation();
  const { backHandler } = useNavigations();
  // Reading the context directly gives null where no provider is mounted, while
  // `useSafeAreaInsets` would throw. The padding is then undefined and adds nothing.
  const insets = use(SafeAreaInsetsContext);
  // The argument is constant, so the hook is not told about choices made on the page.
  const { finish } = useConfirmLeave(false);
  // Also serves as the screen name for the button's analytics, so a change to this text or its
  // translation changes what is reported.
  const title = `${t('suggestedCell.addText')} ${product.name}`;
  return (
    <View
      style={[addOnStyles(theme).page, { paddingBottom: insets?.bottom }]}
      testID={tID('qeladdonproductmodal/container')}
    >
      <QELTopNavigation
        title={title}
        leftIcon="arrow-left"
        leftAccessibilityLabel={t('accessiblityLabel.back')}
        testIDs={{ back: tID('qeladdonproductmodal/back'), title: tID('qeladdonproductmodal/add-product') }}
        onIconClick={backHandler}
      />
      <AddOnChoices
        product={product}
        screens={{ choice: eventsConstants.screenName.pdp, button: title }}
        onDone={finish}
        onAdded={() => showToastOnCurrentScreen({ message: t('menuCategories.itemAdded') })}
      />
    </View>
  );
};

/*
 * Takes a gift card's number and PIN and passes them to useGiftCardForm, which owns the field
 * values, the failure text and the busy state. The screen gives that hook a callback that goes
 * back to the payment screen with isNewGiftCard set. The payment screen reacts to the changed
 * params by selecting the entered card and showing a toast, so this screen passes no card data
 * back itself.
 */
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { Footer } from '@/components/Footer';
import { Icon } from '@/components/Icon';
import { QELButton } from '@/components/QELButton';
import { QELErrorBox } from '@/components/QELErrorBox';
import { QELText } from '@/components/QELText';
import { QELTextInput } from '@/components/QELTextInput';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { changePages } from '@/hooks/rootNavigation';
import { useIsMember } from '@/hooks/useIsMember';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { hideInAppSwitcher } from '@/platform/appSwitcher';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { look } from '@/styles/look';
import { qelAddCardStyle, qelPaymentInfoStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import { maskGiftCard } from '@/utils/masks';
import { tID } from '@/utils/testId';
import { useGiftCardForm } from './useGiftCardForm';

/** The form for a gift card to pay with. */
export const QELAddGiftCard = () => {
  const { theme } = useTheme();
  const styles = qelAddCardStyle(theme);
  // The note for members borrows its look from the payment screen, so changing those styles there
  // changes it here too.
  const notes = qelPaymentInfoStyles(theme);
  const { t } = useTranslation();
  const { backHandler, popTo, navigation } = useNavigations();
  const isMember = useIsMember();
  // The focus check sits inside the function given to changePages, so it is made when the page is
  // about to change and not when the form finishes. Moving it outside could pop a screen the user
  // has opened in between.
  const form = useGiftCardForm(() =>
    changePages(() => {
      // do nothing if the user has left meanwhile
      if (navigation.isFocused()) popTo('QELPaymentInfo', { isNewGiftCard: true });
    }),
  );
  // Runs once on mount, as the dependency list is empty.
  useEffect(hideInAppSwitcher, []);

  // The PIN mask drops everything but digits and then keeps the first six: "12a3-4567" becomes
  // "1234567" and then "123456". When the form says no PIN is needed, the field stays visible but
  // disabled, its label says why, and the hint is left out because there is nothing to type. The
  // failure box appears only for a non-empty text.
  return (
    <View style={styles.addCardMainContainer} testID={tID('addGiftCard')}>
      <QELTopNavigation
        title={t('addGiftCard.addAGiftCard')}
        leftIcon="arrow-left"
        onIconClick={backHandler}
        testIDs={{ back: tID('addGiftCard/back'), title: tID('addGiftCard.addAGiftCard') }}
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.addCardInnerContainer}>
        <QELTextInput
          {...form.numberProps}
          label={t('addGiftCard.doviksCardNumber')}
          accessibilityHint={t('addGiftCard.hintdoviksCardNumber')}
          mask={maskGiftCard}
          keyboardType="number-pad"
          privacy="mask"
          testID={tID('addGiftCard/doviksCardNumber')}
        />
        <QELTextInput
          {...form.pinProps}
          label={t(form.isPinUnneeded ? 'addGiftCard.pinNotRequired' : 'addGiftCard.pin')}
          accessibilityHint={form.isPinUnneeded ? undefined : t('addGiftCard.hintpin')}
          mask={(text) => text.replace(/\D/g, '').slice(0, 6)}
          disableInput={form.isPinUnneeded}
          keyboardType="number-pad"
          privacy="mask"
          testID={tID('addGiftCard/pin')}
        />
        {!!form.failure && <QELErrorBox message={form.failure} testID={tID('addGiftCard/toastMessageFailed')} />}
        {isMember && (
          <View style={notes.maxLimitContainer} testID={tID('addGiftCard/disclaimer')}>
            <Icon name="info-small-icon" width={16} height={16} fill={look(theme).subtle} />
            <QELText style={notes.maxLimitText}>{t('addGiftCard.cardWillBeSaved')}</QELText>
          </View>
        )}
      </ScrollView>
      <Footer>
        <QELButton
          title={t('addGiftCard.addCard')}
          busy={form.isBusy}
          onPress={() => {
            // The click is reported without waiting for the outcome of add, so it counts attempts
            // and not added cards.
            form.add();
            analyticsClick(clickName('addGiftCard.addCard'), 'Add a Gift Card');
          }}
          testID={tID('addGiftCard/addCard')}
        />
      </Footer>
    </View>
  );
};

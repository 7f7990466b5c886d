/*
 * Collects a new card through useCardForm and hands it to the addCard action once it passes
 * validation. A press validates first, then runs the request under the busy button. A failure
 * keeps the user on the form with an error toast; success returns to the opening screen with the
 * new card's id, which the payment screen uses to select it. If the user has left the form by
 * then, nothing navigates and a toast appears on whatever screen is current.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { Footer } from '@/components/Footer';
import { QELButton } from '@/components/QELButton';
import { QELSwitch } from '@/components/QELSwitch';
import { QELText } from '@/components/QELText';
import {
  QELToastMessage,
  showToastInArea,
  showToastOnCurrentScreen,
  type ToastHandle,
} from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { fpConsumerWalletFlag } from '@/config/flags';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useFlag } from '@/hooks/useFlag';
import { useNavigations } from '@/hooks/useNavigations';
import { useTranslation } from '@/i18n/translate';
import { hideInAppSwitcher } from '@/platform/appSwitcher';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { qelAddCardStyle } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { addCard } from './addCard';
import { CardFields } from './CardFields';
import { canSaveCards } from './canSaveCards';
import { useCardForm } from './useCardForm';

/** The form for a new card, for this order or to save. It returns to the screen that opened it. */
export const QELAddCardModal = () => {
  // Opened without params, the form behaves as if it came from the payment screen. The value is
  // also the route to return to, so it must name a screen that accepts the result params.
  const { pageFrom = 'QELPaymentInfo' } = useRoute<RouteProp<RouteParams, 'QELAddCardModal'>>().params ?? {};
  const isForAccount = pageFrom === 'QELPayment';
  const { theme } = useTheme();
  const styles = qelAddCardStyle(theme);
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { backHandler, navigateTo, navigation } = useNavigations();
  const isWalletOn = useFlag(fpConsumerWalletFlag);
  // Here this decides only whether the switch for the default card is drawn. The addCard action is
  // given the card and isForAccount, not this value.
  const willBeSaved = useAppSelector(({ cartReducer }) => canSaveCards(cartReducer, isWalletOn, isForAccount));
  const { card, change, fieldProps, validate } = useCardForm();
  const [isBusy, run] = useBusyButton();
  const toastRef = useRef<ToastHandle>(null);
  // The empty dependency list runs this once on mount. If the function returns another, React
  // calls that one on unmount.
  useEffect(hideInAppSwitcher, []);

  // The focus check is passed on as a function, not as a result, so that it can be asked again
  // while the request is under way.
  const add = async () => {
    const outcome = await dispatch(addCard(card, { isForAccount, isFormOpen: navigation.isFocused }));
    if (!outcome.ok)
      return showToastInArea(toastRef, { type: 'error', message: outcome.message, testID: tID('qelsignin/toast') });
    // Focus is read after the wait, since the user may have gone back meanwhile and navigating
    // then would pull them away from where they are.
    if (navigation.isFocused()) navigateTo(pageFrom, { isNewCardSuccessfuly: true, cardId: outcome.value });
    else showToastOnCurrentScreen({ message: t('addCard.successAddNewCard'), timeout: 6000 });
  };
  // The click is reported before validation, so presses on an incomplete form count as well. The
  // request starts only when validate returns true.
  const press = () => {
    analyticsClick('Add Card', clickName('addCard.addNewCard'));
    if (validate()) run(add);
  };

  return (
    <View style={styles.addCardMainContainer}>
      <QELTopNavigation
        title={t('addCard.addNewCard')}
        leftIcon="arrow-left"
        onIconClick={backHandler}
        testIDs={{ back: tID('qelupdatecardmodal/back'), title: tID('qeladdcard/add-new-card') }}
      />
      <QELToastMessage ref={toastRef} inFlow />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.addCardInnerContainer}>
        <CardFields card={card} fieldProps={fieldProps} />
        {willBeSaved && (
          <View style={styles.switchContainer}>
            <QELText style={styles.defaultPaymentTextStyle}>{t('addCard.defaultPayment')}</QELText>
            <QELSwitch
              state={card.isDefault}
              onSwitchChange={(isDefault) => change({ isDefault })}
              accessibilityLabel={t('addCard.defaultPayment')}
              testID={tID('qeladdcard/toggle')}
            />
          </View>
        )}
      </ScrollView>
      <Footer>
        <QELButton title={t('addCard.addCard')} onPress={press} busy={isBusy} testID={tID('qeladdcard/add-card')} />
      </Footer>
    </View>
  );
};

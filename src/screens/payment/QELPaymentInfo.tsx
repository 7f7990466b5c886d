import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Footer } from '@/components/Footer';
import { Icon } from '@/components/Icon';
import { QELButton } from '@/components/QELButton';
import { QELErrorBox } from '@/components/QELErrorBox';
import { QELText } from '@/components/QELText';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useAppSelector } from '@/hooks/store';
import { useNavigations } from '@/hooks/useNavigations';
import { usePayment } from '@/hooks/usePayment';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { paymentFor } from '@/store/checkout/payments';
import { look } from '@/styles/look';
import { qelPaymentInfoStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { formatAmount } from '@/utils/money';
import { tID } from '@/utils/testId';
import { ChoicesPlaceholder, NoCards } from './choicePlaces';
import { CardChoice, WalletChoice } from './PaymentChoice';
import { usePaymentOffer } from './usePaymentOffer';

const { paymentInfo, paymentDetails } = eventsConstants.screenName;

/** So many cards can be saved. */
const MOST_CARDS = 10;

/** Where a guest chooses what pays the order: the phone's wallet, a saved card, or one entered for this order. */
export const QELPaymentInfo = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'QELPaymentInfo'>>();
  const { theme } = useTheme();
  const styles = qelPaymentInfoStyles(theme);
  const { t } = useTranslation();
  const { backHandler, navigateTo } = useNavigations();
  const total = formatAmount(useAppSelector(({ cartReducer }) => cartReducer.Cart.total));
  const { wallet, cards, schemes, isLoaded, failure, reload } = usePaymentOffer();
  const { choice: earlier, choose } = usePayment();
  const [picked, setPicked] = useState('');
  const [isMissing, setMissing] = useState(false);
  const toastRef = useRef<ToastHandle>(null);

  // the first of these that can be had now; a card just added goes before the earlier choice
  const wishes = [picked, params?.cardId, earlier, cards.find((card) => card.default)?.id, wallet];
  const choice = wishes.find((wish) => wish && (wish === wallet || cards.some(({ id }) => id === wish))) ?? '';
  const isEmpty = isLoaded && !wallet && cards.length === 0;

  useEffect(() => {
    if (!params?.isNewCardSuccessfuly) return;
    setPicked('');
    setMissing(false);
    const testID = tID('qeladdcardmodal/toast');
    toastRef.current?.toast({ message: t('addCard.successAddNewCard'), timeout: 6000, testID });
  }, [params, t]);

  const optionOf = (id: string) => ({
    isSelected: id === choice,
    charge: t('payment.charge', { total }),
    onPress: () => {
      setPicked(id);
      setMissing(false);
    },
  });
  const use = () => {
    analyticsClick(t('payment.useThisPayment'), paymentInfo);
    const payment = paymentFor(choice, schemes, cards);
    if (!payment) return setMissing(true);
    choose(choice, [payment]);
    backHandler();
  };
  const addCard = {
    title: t('payment.addNewCard'),
    onPress: () => {
      navigateTo('QELAddCardModal', { pageFrom: 'QELPaymentInfo' });
      analyticsClick(t('payment.addNewCard'), paymentDetails);
    },
    testID: tID('payment/addNewCard'),
  };

  return (
    <View style={styles.container} testID={tID('qelpaymentinfo')}>
      <QELTopNavigation
        title={t('payment.paymentInfo')}
        primaryText={t('payment.totalDue', { total })}
        leftIcon="arrow-left"
        onIconClick={backHandler}
        leftAccessibilityTestID={tID('payment/back')}
        titleAccessibilityTestID={tID('payment.paymentInfo')}
      />
      <ScrollView contentContainerStyle={styles.body}>
        <View>
          <QELText accessibilityRole="header" style={styles.title} testID={tID('qelpaymentinfo/paymentTitle')}>
            {t('payment.creditDebitCards')}
          </QELText>
          {!isLoaded && <ChoicesPlaceholder />}
          {isLoaded && (
            <View role="radiogroup" testID={tID('qelpaymentinfo/radioButtons')}>
              {wallet && <WalletChoice wallet={wallet} {...optionOf(wallet)} />}
              {cards.map((card) => (
                <CardChoice key={card.id} card={card} {...optionOf(card.id)} />
              ))}
            </View>
          )}
        </View>
        {isEmpty && <NoCards />}
        {!!failure && (
          <View>
            <QELErrorBox message={failure} />
            <QELButton kind="link" title={t('networkError.tryAgain')} onPress={reload} />
          </View>
        )}
        {isMissing && <QELErrorBox message={t('payment.pleaseSelectPayment')} />}
        {cards.length >= MOST_CARDS ? (
          <CardLimit />
        ) : (
          !isEmpty && <QELButton {...addCard} kind="second" iconName="add-button" />
        )}
      </ScrollView>
      <Footer>
        {isEmpty ? (
          <QELButton {...addCard} />
        ) : (
          <QELButton
            title={t('payment.useThisPayment')}
            onPress={use}
            disabled={!isLoaded}
            testID={tID('payment/useThisPayment')}
          />
        )}
      </Footer>
      <QELToastMessage ref={toastRef} />
    </View>
  );
};

const CardLimit = () => {
  const { theme } = useTheme();
  const styles = qelPaymentInfoStyles(theme);
  const { t } = useTranslation();
  return (
    <View style={styles.maxLimitContainer} testID={tID('qelpaymentinfo/maxLimit')}>
      <Icon name="info-small-icon" width={16} height={16} fill={look(theme).subtle} />
      <QELText style={styles.maxLimitText}>{t('payment.maxReached')}</QELText>
    </View>
  );
};

/*
 * Lets a member choose the default among the saved cards that have not expired. The marked card is
 * not stored: each render derives it from the pressed id and the cards in the store. Saving
 * without a new choice just goes back, while a pressed card is passed to the thunk. On success the
 * page closes and a toast follows; on failure the page stays open with the error.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { FieldError } from '@/components/FieldError';
import { Footer } from '@/components/Footer';
import { QELCardIcon } from '@/components/price/QELCardIcon';
import { QELButton } from '@/components/QELButton';
import { QELRadioBtn } from '@/components/QELRadioBtn';
import { QELText } from '@/components/QELText';
import {
  QELToastMessage,
  showToastAfterClosing,
  showToastInArea,
  type ToastHandle,
} from '@/components/QELToastMessage';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useNavigations } from '@/hooks/useNavigations';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { accountCardStyles } from '@/styles/payment';
import { useTheme } from '@/theme/ThemeProvider';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { PaymentCardLabel } from '../PaymentCardLabel';
import { AddCardButton } from './SavedCardSection';
import { cardsWithValidToken, useSavedCards } from './useSavedCards';

/** Selects the default card. */
export const QELUpdateCardModal = () => {
  // The opening page passes this, and it only picks wording and test ids. Without params the page
  // speaks of setting a first default, not of changing one.
  const { hasDefaultCard = false } = useRoute<RouteProp<RouteParams, 'QELUpdateCardModal'>>().params ?? {};
  const { theme } = useTheme();
  const styles = accountCardStyles(theme);
  const { t } = useTranslation();
  const { backHandler } = useNavigations();
  const { editWalletDefaulterUserThunk: setDefaultCard } = useUser();
  const cards = useSavedCards() ?? [];
  const [pressedId, setPressedId] = useState<string>();
  // Expired cards cannot be chosen, but they still count towards the limit, because
  // `AddCardButton` gets the length of `cards`.
  const choices = cardsWithValidToken(cards);
  // The pressed card wins over the stored default. If the default has expired it is not among the
  // choices, so nothing is marked until the member presses a card. The radios can compare with
  // `===` because this object comes from the same `choices` array.
  const selectedCard = choices.find(({ tokenId }) => tokenId === pressedId) ?? choices.find((card) => card.default);
  // Set by a save without a card and cleared by the next press on one. While it is set, the save
  // button is disabled.
  const [isMissing, setMissing] = useState(false);
  const [isBusy, run] = useBusyButton();
  const toast = useRef<ToastHandle>(null);

  const save = async () => {
    // Returns before the click is reported, so an attempt without a card does not reach the
    // analytics.
    if (!selectedCard) return setMissing(true);
    analyticsClick(clickName('updateCardModal.saveDefault'), eventsConstants.screenName.cartPage);
    // a pressed card that looks like the default is saved too, because another phone may have changed it
    if (selectedCard.tokenId !== pressedId) return backHandler();
    const outcome = await setDefaultCard(selectedCard);
    // The page stays open and the choice stays marked, so the member can press save again.
    if (!outcome.ok) return showToastInArea(toast, { type: 'error', message: outcome.message });
    // This page's own toast area goes away with the page, so the success message takes the other
    // route, `showToastAfterClosing`.
    backHandler();
    showToastAfterClosing({
      message: t(hasDefaultCard ? 'paymentDetails.newDefault' : 'paymentDetails.defaultCardSet'),
      timeout: 6000,
    });
  };
  return (
    <View style={styles.page}>
      <QELTopNavigation
        title={t(hasDefaultCard ? 'updateCardModal.changeDefault' : 'updateCardModal.setDefault')}
        leftIcon="cancel-icon"
        testIDs={{
          back: tID('qelupdatecardmodal/close'),
          title: tID(hasDefaultCard ? 'qelupdatecardmodal/change-default' : 'qelupdatecardmodal/set-default'),
        }}
        onIconClick={backHandler}
      />
      <QELToastMessage ref={toast} inFlow />
      <ScrollView contentContainerStyle={styles.content}>
        <QELText style={styles.fact} testID={tID('qelupdatecardmodal/save-default-card-txt')}>
          {t('updateCardModal.selectDefaultCard')}
        </QELText>
        <View role="radiogroup" testID={tID('qelupdatecardmodal/card-list')}>
          {choices.map((card) => (
            <QELRadioBtn
              key={card.tokenId}
              isSelected={card === selectedCard}
              onPress={() => {
                // Keeping the id and not the object lets the mark survive when the store delivers
                // the list with new objects.
                setPressedId(card.tokenId);
                setMissing(false);
              }}
              accessibilityLabel={t('accessiblityLabel.setDefaultCardInfo', {
                cardType: card.token.type,
                last4: card.metadata.last4,
              })}
              style={styles.row}
              testID={tID('qelcarddetail/credit-card-info')}
            >
              <QELCardIcon type={card.token.type} width={48} height={31} />
              <PaymentCardLabel card={card} />
            </QELRadioBtn>
          ))}
        </View>
        {isMissing && <FieldError error={t('paymentDetails.noSelectedCardWarning')} />}
        <AddCardButton count={cards.length} />
      </ScrollView>
      <Footer>
        <QELButton
          title={t('updateCardModal.saveDefault')}
          onPress={() => run(save)}
          disabled={isMissing}
          busy={isBusy}
          testID={tID('qelupdatecardmodal/save-default')}
        />
      </Footer>
    </View>
  );
};

/*
 * Fetches the redemption code of one offer and hands the result to `TillCode`, which gets the
 * failure text along with it. The sheet itself adds the title, the instructions, the link to the
 * details and the terms. The instructions disappear on a failure, as there is then nothing to
 * scan.
 */
import { useTranslation } from '@/i18n/translate';
import { getLoyaltyReedemableThunk } from '@/store/loyalty/operations';
import { offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Prompt } from '../Prompt';
import { QELButton } from '../QELButton';
import { QELText } from '../QELText';
import { RewardCostBadge } from './RewardCostBadge';
import type { RewardOrDeal } from './shownOffers';
import { TillCode } from './TillCode';
import { useRedemptionCode } from './useRedemptionCode';

interface Props {
  /**
   * The kind decides more than the looks: it is also sent with the deal's ID when the code is
   * requested, and only rewards have their points read.
   */
  offer: RewardOrDeal;
  onDetails: () => void;
  onClose: () => void;
}

/** The code of a reward or deal, for the cashier to scan or type. */
export const OfferCodeSheet = ({ offer, onDetails, onClose }: Props) => {
  const { theme } = useTheme();
  const styles = offerSheetStyles(theme);
  const { t } = useTranslation();
  // The hook receives a function that creates the thunk, not the thunk itself, so the hook decides
  // when the request is made. The result is undefined at first, and the message below stays
  // visible in that state because only `ok === false` removes it.
  const code = useRedemptionCode(() => getLoyaltyReedemableThunk(offer.card.dealId, offer.kind));
  return (
    <Prompt
      iconName={offer.kind === 'deals' ? 'money-icon' : undefined}
      mark={offer.kind === 'rewards' && <RewardCostBadge points={offer.card.points} />}
      title={offer.card.dealTitle}
      message={code?.ok === false ? undefined : t('deals.usedealQRCodeMessage')}
      onClose={onClose}
      testIDs={{
        title: tID('qeldealdetailuserestaurantmodal/usedealtitle'),
        message: tID('qeldealdetailuserestaurantmodal/usedealQRCodeMessage'),
        close: tID('qeldealdetailuserestaurantmodal/close'),
      }}
      buttons={[]}
      testID={tID('qeldealdetailuserestaurantmodal/view')}
    >
      <TillCode
        code={code}
        failure={t('earnReward.error')}
        testID={tID('qeldealdetailuserestaurantmodal/qr-code')}
        testIDs={{ text: tID('qeldealdetailuserestaurantmodal/qr-code-text') }}
      />
      <QELButton
        kind="forward"
        title={t('deals.viewDetails')}
        onPress={onDetails}
        testID={tID('qeldealdetailuserestaurantmodal/viewDetails')}
      />
      <QELText style={styles.small} testID={tID('qeldealdetailuserestaurantmodal/taxes-and-fees-apply')}>
        {t('loyaltyCarousel.termsApply')}
      </QELText>
    </Prompt>
  );
};

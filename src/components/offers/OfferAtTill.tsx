/*
 * Shows the code for one offer in a prompt, with a link to the offer's details. The result of
 * `useRedemptionCode` drives the whole sheet: while it is undefined a placeholder holds the place
 * of the QR code, a success draws the code and its text, and a failure replaces both with an
 * alert. The kind of offer only decides between an icon and a mark with the points.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Prompt } from '../Prompt';
import { QELButton } from '../QELButton';
import { QELShimmerPlaceholder } from '../QELShimmerPlaceholder';
import { QELText } from '../QELText';
import { QrCode } from '../QrCode';
import { PointsMark, type ShownOffer } from './PointsMark';
import { useRedemptionCode } from './useRedemptionCode';

interface Props {
  offer: ShownOffer;
  onDetails: () => void;
  onClose: () => void;
}

/** The code of a reward or a deal for the cashier, to scan or to type. */
export const OfferAtTill = ({ offer, onDetails, onClose }: Props) => {
  const { theme } = useTheme();
  const styles = offerSheetStyles(theme);
  const { t } = useTranslation();
  // Three states must stay apart here: undefined means no answer yet, so failure is tested as `ok
  // === false` and not as a missing value. Otherwise the error would flash up before each code
  // arrives.
  const code = useRedemptionCode(offer.card.dealId, offer.kind);
  return (
    <Prompt
      iconName={offer.kind === 'deals' ? 'money-icon' : undefined}
      mark={offer.kind === 'rewards' && <PointsMark points={offer.card.points} />}
      title={offer.card.dealTitle}
      titleTestID={id('usedealtitle')}
      message={code?.ok === false ? undefined : t('deals.usedealQRCodeMessage')}
      onClose={onClose}
      closeTestID={id('close')}
      buttons={[]}
      testID={id('view')}
    >
      {code?.ok === false ? (
        <QELText accessibilityRole="alert" style={styles.failure}>
          {t('earnReward.error')}
        </QELText>
      ) : (
        <View style={styles.code} testID={id('qr-code')}>
          {code ? <QrCode text={code.value} /> : <QELShimmerPlaceholder shimmerStyle={styles.codePlace} />}
          <QELText style={styles.codeText} testID={id('qr-code-text')}>
            {code?.value ?? ' '}
          </QELText>
        </View>
      )}
      <QELButton kind="link" title={t('deals.viewDetails')} onPress={onDetails} testID={id('viewDetails')} />
      <QELText style={styles.small}>{t('loyaltyCarousel.termsApply')}</QELText>
    </Prompt>
  );
};

/**
 * Prefixes the test IDs of this sheet. The component above may use it because it is called only on
 * rendering, after the module has been evaluated.
 */
const id = (name: string) => tID(`qeldealdetailuserestaurantmodal/${name}`);

/*
 * Creates a till code for a given number of saved dollars and shows it in a prompt without
 * buttons. The result of useRedemptionCode drives the sheet: on success TillCode shows the code,
 * on failure the prompt's description disappears and the failure's own message goes to TillCode.
 */
import { MoneyBag } from '@/art/loyaltyMarks';
import { TillCode } from '@/components/offers/TillCode';
import { useRedemptionCode } from '@/components/offers/useRedemptionCode';
import { Prompt } from '@/components/Prompt';
import { QELText } from '@/components/QELText';
import { useRewards } from '@/hooks/useRewards';
import { useTranslation } from '@/i18n/translate';
import { offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

interface Props {
  /**
   * The opener checks the amount before it shows the sheet; nothing here checks it again. It goes
   * into the title as it is, so 25 reads as $25.
   */
  dollars: number;
  onCloseRewardsPayModal: () => void;
}

/** The code with which the cashier accepts the saved dollars. */
export const QELBankedRewardsPayModal = ({ dollars, onCloseRewardsPayModal }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const { createSavedDollarsCode } = useRewards();
  // The code can be absent, so the tests below compare ok with false. A plain !code?.ok would take
  // a code that has not arrived for a failure.
  const code = useRedemptionCode(() => createSavedDollarsCode(dollars));
  return (
    <Prompt
      drawing={MoneyBag}
      title={`${t('bankedRewardsPayModal.title1')}$${dollars}${t('bankedRewardsPayModal.title2')}`}
      message={code?.ok === false ? undefined : t('bankedRewardsPayModal.description')}
      onClose={onCloseRewardsPayModal}
      testIDs={{ title: tID('qelbankedrewardspaymodal/title'), close: tID('qelbankedrewardspaymodal/close') }}
      buttons={[]}
    >
      <TillCode
        code={code}
        failure={code?.ok === false ? code.message : ''}
        testID={tID('qelbankedrewardspaymodal/qr-code')}
        testIDs={{ text: tID('qelbankedrewardspaymodal/qr-code-text') }}
      />
      <QELText style={offerSheetStyles(theme).small}>{t('bankedRewardsPayModal.taxesApply')}</QELText>
    </Prompt>
  );
};

/*
 * Draws the card with the member's code, once as a QR code and once as readable text, both from
 * the same string in the store. It requests nothing itself: while the string is empty or absent, a
 * shimmer with its own accessibility label takes the place of both, and the store subscription
 * swaps in the code when it arrives. The hint below stays in either case.
 */
import { View } from 'react-native';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELText } from '@/components/QELText';
import { QrCode } from '@/components/QrCode';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { scanStyles } from '@/styles/scan';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';

/** Stored on the device, so it is shown at once and without a network. */
export const MemberCode = () => {
  const { theme } = useTheme();
  const styles = scanStyles(theme);
  const { t } = useTranslation();
  // An empty string counts as missing, the same test that useMemberCode in QELScan makes before it
  // loads the profile.
  const code = useAppSelector(({ rewardReducer }) => rewardReducer.contactData.user_code);
  return (
    <View style={styles.codeCard}>
      {code ? (
        <>
          <View accessible role="img" aria-label={t('accessiblityLabel.qrcodeScanner')}>
            <QrCode text={code} />
          </View>
          <QELText style={styles.code} testID={tID('qelsignedscanlanding/qr-code-text')}>
            {code}
          </QELText>
        </>
      ) : (
        <View
          accessible
          role="img"
          aria-label={t('accessiblityLabel.noqrCodeView')}
          testID={tID('qelsignedscanlanding/no-qr-code-view')}
        >
          <QELShimmerPlaceholder shimmerStyle={styles.noCode} />
        </View>
      )}
      <QELText
        style={styles.hint}
        accessibilityRole="header"
        testID={tID('qelsignedscanlanding/scan-code-at-register')}
      >
        {t('scan.scanCodeAtRegister')}
      </QELText>
    </View>
  );
};

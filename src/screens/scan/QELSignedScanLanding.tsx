/*
 * Shows the member's code and lets a receipt be added afterwards, by number or by camera. One
 * sheet holds either the number field or the message about a receipt. A typed number comes back
 * through send, which decides whether the answer stays at the field or replaces it as a message.
 * The camera path closes the sheet, asks for permission and then opens the camera screen or brings
 * the field back.
 */
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { navigate } from '@/hooks/rootNavigation';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useIsFocusedRef } from '@/hooks/useIsFocusedRef';
import { useOnChange } from '@/hooks/useOnChange';
import { usePointsBalance } from '@/hooks/usePointsBalance';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { askCameraPermission } from '@/platform/BarcodeCamera';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { scanStyles } from '@/styles/scan';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { SCREEN_NAME } from './contactUs';
import { MemberCode } from './MemberCode';
import { QELEnterReceipt } from './QELEnterReceipt';
import { ReceiptMessage } from './ReceiptMessage';
import type { ReceiptResult } from './receiptResult';
import { useSendReceipt } from './useSendReceipt';

interface Props {
  /** Opens the field for a receipt at once. */
  isTrue: boolean;
  /** Called when it is open. */
  onOpened: () => void;
}

/** The member's code for the till, and the way to add a receipt later. */
export const QELSignedScanLanding = ({ isTrue, onOpened }: Props) => {
  const { theme } = useTheme();
  const styles = scanStyles(theme);
  const { t } = useTranslation();
  // With nothing shown, the content below falls back to the number field. isOpen is a ref, so send
  // sees whether the sheet is open when the answer arrives, not when the number was sent.
  const { shown, show, close, isOpen, modal } = useSheet<'entry' | ReceiptResult>();
  const [, run] = useBusyButton();
  const sendReceipt = useSendReceipt();
  const isHere = useIsFocusedRef();
  // needed to see whether a receipt counted although the answer was lost
  usePointsBalance();

  const openEntry = () => void show('entry');
  // isTrue is an order and not a lasting state. onOpened clears the route param in QELScan, so the
  // value falls back to false and the same order can be given again later.
  useOnChange([isTrue], () => {
    if (!isTrue) return;
    onOpened();
    openEntry();
  });

  const send = async (number: string): Promise<ReceiptResult> => {
    const result = await sendReceipt(number, true);
    // QELEnterReceipt still expects a result. It reacts only to a limit and to a missing answer,
    // so zero points pass without any effect.
    if (!result) return { kind: 'points', points: 0 };
    // These two stay at the field, where the typed number is still at hand. If the sheet was
    // closed in the meantime there is no such place, and they are shown as a message like the
    // rest.
    const isShownAtField = result.kind === 'limit' || result.kind === 'unanswered';
    if (!isShownAtField || !isOpen.current) {
      // Awaited so that the field is gone before the same sheet opens again with the message.
      await close();
      // a receipt without points is accepted silently
      if (result.kind !== 'points' || result.points) void show(result);
    }
    return result;
  };
  // The sheet closes first, so the question for permission does not meet an open sheet. Without
  // permission the number field returns, which leaves a way to add the receipt.
  const scan = async () => {
    await close();
    const permission = await askCameraPermission();
    // a pressed message may have led elsewhere
    if (!isHere.current) return;
    if (permission === 'granted') navigate('QELScanCamera');
    else openEntry();
  };
  return (
    <View style={styles.body}>
      <MemberCode />
      <View style={styles.forgotten}>
        <QELText
          style={styles.question}
          accessibilityRole="header"
          testID={tID('qelsignedscanlanding/forgot-to-scan-code')}
        >
          {t('scan.forgotToScanCode')}
        </QELText>
        <QELText style={styles.explanation} testID={tID('qelsignedscanlanding/scan-bar-code-details')}>
          {t('scan.scanBarCodeDetails')}
        </QELText>
      </View>
      <QELButton
        kind="second"
        title={t('scan.useReceipt')}
        onPress={() => {
          openEntry();
          analyticsClick(clickName('scan.useReceipt'), SCREEN_NAME);
        }}
        testID={tID('qelsignedscanlanding/use-receipt')}
      />
      <QELModal
        {...modal}
        Content={
          shown === 'entry' || !shown ? (
            <QELEnterReceipt onAddPress={send} onCameraPress={() => run(scan)} onCloseModal={() => void close()} />
          ) : (
            <ReceiptMessage result={shown} onClose={() => void close()} />
          )
        }
      />
    </View>
  );
};

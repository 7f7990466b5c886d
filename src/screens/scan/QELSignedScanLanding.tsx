import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { navigate } from '@/hooks/rootNavigation';
import { useBalance } from '@/hooks/useBalance';
import { useBusy } from '@/hooks/useBusy';
import { useOnChange } from '@/hooks/useOnChange';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { askCameraPermission } from '@/platform/BarcodeCamera';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { scanStyles } from '@/styles/scan';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { SCREEN } from './contactUs';
import { MemberCode } from './MemberCode';
import { QELEnterReceipt } from './QELEnterReceipt';
import { ReceiptResult } from './ReceiptResult';
import type { ReceiptEnd } from './receiptEnd';
import { useReceipts } from './useReceipts';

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
  const { shown, show, close, isOpen, modal } = useSheet<'entry' | ReceiptEnd>();
  const [, run] = useBusy();
  const sendReceipt = useReceipts();
  // needed to see whether a receipt counted although the answer was lost
  useBalance();

  const enter = () => void show('entry');
  useOnChange([isTrue], () => {
    if (!isTrue) return;
    onOpened();
    enter();
  });

  const send = async (number: string): Promise<ReceiptEnd> => {
    const end = await sendReceipt(number, true);
    if (!end) return { kind: 'points', points: 0 };
    if (end.kind !== 'limit' || !isOpen.current) {
      await close();
      // a receipt without points is accepted silently
      if (end.kind !== 'points' || end.points) void show(end);
    }
    return end;
  };
  const scan = async () => {
    await close();
    if ((await askCameraPermission()) === 'granted') navigate('QELScanCamera');
    else enter();
  };
  return (
    <View style={styles.body}>
      <MemberCode />
      <View style={styles.forgotten}>
        <QELText style={styles.question} accessibilityRole="header">
          {t('scan.forgotToScanCode')}
        </QELText>
        <QELText style={styles.explanation}>{t('scan.scanBarCodeDetails')}</QELText>
      </View>
      <QELButton
        kind="second"
        title={t('scan.useReceipt')}
        onPress={() => {
          enter();
          analyticsClick(clickName('scan.useReceipt'), SCREEN);
        }}
        testID={tID('qelsignedscanlanding/use-receipt')}
      />
      <QELModal
        {...modal}
        Content={
          shown === 'entry' || !shown ? (
            <QELEnterReceipt onAddPress={send} onCameraPress={() => run(scan)} onCloseModal={() => void close()} />
          ) : (
            <ReceiptResult end={shown} onClose={() => void close()} />
          )
        }
      />
    </View>
  );
};

import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Prompt, titled } from '@/components/Prompt';
import { QELLoading } from '@/components/QELLoading';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { navigateToTab } from '@/hooks/rootNavigation';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useSheet } from '@/hooks/useSheet';
import { useTranslation } from '@/i18n/translate';
import { BarcodeCamera } from '@/platform/BarcodeCamera';
import { platformName } from '@/platform/device';
import { pauseReplay, resumeReplay } from '@/platform/replay';
import { clickName } from '@/services/clickNames';
import { scanStyles } from '@/styles/scan';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { contactUs, SCREEN } from './contactUs';
import { ReceiptResult } from './ReceiptResult';
import type { ReceiptEnd } from './receiptEnd';
import { useReceipts } from './useReceipts';

/** Milliseconds without a code before the page offers help. */
const PATIENCE = 30_000;

/** Scans the barcode of a receipt. */
export const QELScanCamera = () => {
  const { theme } = useTheme();
  const styles = scanStyles(theme);
  const { t } = useTranslation();
  const { backHandler, navigation } = useNavigations();
  const { shown, show, close, modal } = useSheet<'help' | ReceiptEnd>();
  const sendReceipt = useReceipts();
  // a scanner reports the same code many times a second
  const isRead = useRef(false);
  const [isSending, setSending] = useState(false);
  const [tries, setTries] = useState(0);

  useEffect(() => {
    if (platformName !== 'android') return;
    pauseReplay();
    return resumeReplay;
  }, []);

  useOnChange([tries], () => {
    const timer = setTimeout(async () => {
      if (isRead.current) return;
      await show('help');
      setTries((count) => count + 1);
    }, PATIENCE);
    return () => clearTimeout(timer);
  });

  const read = async (code: string) => {
    if (isRead.current || !code) return;
    isRead.current = true;
    setSending(true);
    await close();
    const end = await sendReceipt(code, false);
    setSending(false);
    if (!end) {
      // the result is shown elsewhere; a user who returns can scan again
      isRead.current = false;
      setTries((count) => count + 1);
      return;
    }
    if (end.kind !== 'points' || end.points) await show(end);
    backHandler();
  };
  return (
    <View style={styles.page} testID={tID('qelScanCamera/cameraContainer')}>
      <BarcodeCamera onScanned={(code) => void read(code)} style={StyleSheet.absoluteFill} />
      <View style={styles.cameraHead}>
        <QELTopNavigation title={t('orderReceipt.scanReceipt')} leftIcon="arrow-left" onIconClick={backHandler} />
      </View>
      <View style={styles.cameraFrame}>
        <QELText style={styles.cameraHint} testID={tID('qelScanCamera/positionBarcodeInsideTheFrame')}>
          {t('scan.positionBarcodeInsideTheFrame')}
        </QELText>
        <View style={styles.frame} />
      </View>
      {isSending && <QELLoading />}
      <QELModal
        {...modal}
        onClose={() => {
          modal.onClose();
          // closing the help also closes the camera, unless a message has led elsewhere
          if (shown === 'help' && navigation.isFocused()) backHandler();
        }}
        Content={
          shown && shown !== 'help' ? (
            <ReceiptResult end={shown} onClose={() => void close()} />
          ) : (
            <QELBarCodeErrorModal
              onCloseReceiptModal={backHandler}
              onEnterManually={() => navigateToTab('scan', { isTrue: true })}
              onTryAgain={() => void close()}
            />
          )
        }
      />
    </View>
  );
};

interface HelpProps {
  onCloseReceiptModal: () => void;
  onEnterManually: () => void;
  onTryAgain: () => void;
}

const QELBarCodeErrorModal = ({ onCloseReceiptModal, onEnterManually, onTryAgain }: HelpProps) => {
  const { t } = useTranslation();
  const contact = 'receiptErrorModal.contactUs2';
  return (
    <Prompt
      iconName="warning-circle"
      title={t('receiptErrorModal.barCodeScanUnavailble')}
      message={t('receiptErrorModal.enterYourBarcode')}
      buttons={[
        {
          ...titled('receiptErrorModal.enterManually'),
          onPress: onEnterManually,
        },
        { ...titled('receiptErrorModal.tryAgain'), onPress: onTryAgain },
        { ...titled(contact), onPress: () => contactUs(clickName(contact)) },
      ]}
      onClose={onCloseReceiptModal}
      screenName={SCREEN}
      closeTestID={tID('qelreceipterrormodal/close')}
    />
  );
};

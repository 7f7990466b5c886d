/*
 * Reads a receipt's barcode with the camera, sends it and shows the outcome before going back. The
 * camera keeps reporting codes, so the isHandled ref lets one through at a time and is released
 * only when sending gives no result to show here. One sheet serves both the help, offered after a
 * time without a code, and the result; handleCode therefore closes it before sending. The steps
 * after show, such as going back, wait for its promise.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Prompt, titleAndClickName } from '@/components/Prompt';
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
import { contactUs, SCREEN_NAME } from './contactUs';
import { ReceiptMessage } from './ReceiptMessage';
import type { ReceiptResult } from './receiptResult';
import { useSendReceipt } from './useSendReceipt';

/** Milliseconds without a code before the page offers help. */
const HELP_DELAY = 30_000;

/** Scans the barcode of a receipt. */
export const QELScanCamera = () => {
  const { theme } = useTheme();
  const styles = scanStyles(theme);
  const { t } = useTranslation();
  const { backHandler, navigation } = useNavigations();
  // Holds either the string 'help' or a receipt's result, and the content below tells them apart
  // by that string. With nothing shown it falls back to the help.
  const { shown, show, close, modal } = useSheet<'help' | ReceiptResult>();
  const sendReceipt = useSendReceipt();
  // a scanner reports the same code many times a second
  const isHandled = useRef(false);
  const [isSending, setSending] = useState(false);
  // Serves only to restart the help timer; its value is not shown. Each increase starts another 30
  // seconds.
  const [tries, setTries] = useState(0);

  // On Android the replay is paused while this page is mounted. Returning resumeReplay makes it
  // the cleanup, so each pause is paired with a resume; on other platforms neither is called.
  useEffect(() => {
    if (platformName !== 'android') return;
    pauseReplay();
    return resumeReplay;
  }, []);

  useOnChange([tries], () => {
    const timer = setTimeout(async () => {
      // A scan does not stop the timer, so it looks when it fires whether a code is already being
      // handled. Without this the help could take over the sheet that the result needs.
      if (isHandled.current) return;
      await show('help');
      setTries((count) => count + 1);
    }, HELP_DELAY);
    return () => clearTimeout(timer);
  });

  const handleCode = async (code: string) => {
    if (isHandled.current || !code) return;
    // Set before the first await. The next report of the same code can arrive while the sheet is
    // closing, and it would be sent a second time if the flag came later.
    isHandled.current = true;
    setSending(true);
    // The help may be open when a code is read at last, and the result needs the same sheet.
    await close();
    const result = await sendReceipt(code, false);
    setSending(false);
    if (!result) {
      // the result is shown elsewhere; a user who returns can scan again
      isHandled.current = false;
      setTries((count) => count + 1);
      return;
    }
    // Zero points are passed over in silence: points of 0 go straight back, while 50 points or an
    // error are shown first. The flag stays set, so no further code is taken on the way out.
    if (result.kind !== 'points' || result.points) await show(result);
    backHandler();
  };
  return (
    <View style={styles.page} testID={tID('qelScanCamera/cameraContainer')}>
      <BarcodeCamera onScanned={(code) => void handleCode(code)} style={StyleSheet.absoluteFill} />
      <View style={styles.cameraHead}>
        <QELTopNavigation
          title={t('orderReceipt.scanReceipt')}
          leftIcon="arrow-left"
          onIconClick={backHandler}
          testIDs={{ back: tID('qelscheduletimemodal/back'), title: tID('qelscheduletimemodal/order-info') }}
        />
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
          // This handler replaces the onClose that comes with the spread modal, so it has to call
          // that one itself to keep the sheet's state right. The button for another try calls
          // close instead, and scanning goes on.
          modal.onClose();
          // closing the help also closes the camera, unless a message has led elsewhere
          if (shown === 'help' && navigation.isFocused()) backHandler();
        }}
        Content={
          shown && shown !== 'help' ? (
            <ReceiptMessage result={shown} onClose={() => void close()} />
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

/**
 * Helps when no barcode has been read. Entering by hand leads to the scan tab with isTrue set,
 * which QELScan passes on to QELSignedScanLanding, and that opens the number field. Contacting
 * support leaves the sheet as it is.
 */
const QELBarCodeErrorModal = ({ onCloseReceiptModal, onEnterManually, onTryAgain }: HelpProps) => {
  const { t } = useTranslation();
  const contact = 'receiptErrorModal.contactUs2';
  const buttonTestID = tID('qelreceipterrormodal/contactUs');
  return (
    <Prompt
      iconName="warning-circle"
      title={t('receiptErrorModal.barCodeScanUnavailble')}
      message={t('receiptErrorModal.enterYourBarcode')}
      buttons={[
        {
          ...titleAndClickName('receiptErrorModal.enterManually'),
          onPress: onEnterManually,
          testID: buttonTestID,
        },
        { ...titleAndClickName('receiptErrorModal.tryAgain'), onPress: onTryAgain, testID: buttonTestID },
        { ...titleAndClickName(contact), onPress: () => contactUs(clickName(contact)), testID: buttonTestID },
      ]}
      onClose={onCloseReceiptModal}
      screenName={SCREEN_NAME}
      testIDs={{
        title: tID('qelreceipterrormodal/receipt'),
        message: tID('qelreceipterrormodal/receipt-desc'),
        close: tID('qelreceipterrormodal/close'),
      }}
    />
  );
};

/*
 * Collects a receipt number typed by hand and gives it to the parent, which sends it and answers
 * with a result. Two kinds of result are shown at the field: a limit, which locks the form, and a
 * missing answer, which leaves an error that the next edit clears. The other kinds are left to the
 * parent. The camera button hands over control without sending anything.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { QELTextInput } from '@/components/QELTextInput';
import { checkAppBrandName } from '@/config/brand';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useTranslation } from '@/i18n/translate';
import { scanStyles } from '@/styles/scan';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { SCREEN_NAME } from './contactUs';
import type { ReceiptResult } from './receiptResult';

interface Props {
  /** Sends the number. The sheet stays open if no more receipts count now, or without an answer. */
  onAddPress: (number: string) => Promise<ReceiptResult>;
  onCameraPress: () => void;
  onCloseModal: () => void;
}

/** Asks for the number below a receipt's barcode, or opens the camera. */
export const QELEnterReceipt = ({ onAddPress, onCameraPress, onCloseModal }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const [number, setNumber] = useState('');
  const [error, setError] = useState('');
  const [limitText, setLimitText] = useState('');
  // The button and the keyboard's submit key both go through this run, so they share one busy
  // state.
  const [isSending, run] = useBusyButton();

  // Blanks alone count as empty and never reach onAddPress. Only the sent value is trimmed, the
  // field keeps what was typed: " 123 " is sent as "123".
  const send = async () => {
    const code = number.trim();
    setError(code ? '' : t('orderReceipt.emptyReceipt'));
    if (!code) return;
    const result = await onAddPress(code);
    // Nothing here clears the limit text again, so the field, the button and the camera stay
    // blocked until the sheet is mounted anew.
    if (result.kind === 'limit') setLimitText(result.message);
    if (result.kind === 'unanswered') setError(result.message);
  };
  // Ranks lowest among the texts below the field: the limit text replaces it and an error hides
  // it.
  const hint = checkAppBrandName('doviks') ? t('orderList.required') : undefined;
  return (
    <Prompt
      iconName="add-plus"
      title={t('orderReceipt.enterReceiptInfo')}
      message={t('orderReceipt.receiptText')}
      buttons={[
        {
          ...titleAndClickName('orderReceipt.getPoints'),
          onPress: () => run(send),
          busy: isSending,
          disabled: !!limitText,
          testID: tID('qelEnterReceipt/addPoints'),
        },
      ]}
      onClose={onCloseModal}
      screenName={SCREEN_NAME}
      testIDs={{
        title: 'qelEnterReceipt/enterReceiptInfo',
        message: 'qelEnterReceipt/enterReceiptText',
        close: tID('qelEnterReceipt/close'),
      }}
    >
      <View style={scanStyles(theme).field}>
        <QELTextInput
          label={t('orderReceipt.receiptNumber')}
          value={number}
          onChangeText={(text) => {
            setError('');
            setNumber(text);
          }}
          error={error}
          fieldBelowText={limitText || (error ? undefined : hint)}
          disableInput={!!limitText}
          onSubmitEditing={() => run(send)}
          rightButton={{
            icon: error ? 'camera-error' : 'camera',
            accessibilityLabel: t('accessiblityLabel.scanBarCode'),
            // Opening the camera closes this sheet in the parent, so it has to wait while a number
            // is being sent; otherwise the answer would find no field to appear at.
            onPress: () => {
              if (!limitText && !isSending) onCameraPress();
            },
          }}
          testID={tID('qelEnterReceipt/receiptNumber')}
          testIDs={{ note: limitText ? tID('qelenterreceipt/reachedMaximumFooter') : undefined }}
        />
      </View>
    </Prompt>
  );
};

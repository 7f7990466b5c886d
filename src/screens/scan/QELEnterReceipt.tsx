import { useState } from 'react';
import { View } from 'react-native';
import { Prompt, titled } from '@/components/Prompt';
import { QELTextInput } from '@/components/QELTextInput';
import { useBusy } from '@/hooks/useBusy';
import { useTranslation } from '@/i18n/translate';
import { scanStyles } from '@/styles/scan';
import { useTheme } from '@/theme/ThemeProvider';
import { checkAppBrandName } from '@/utils/brand';
import { tID } from '@/utils/testId';
import { SCREEN } from './contactUs';
import type { ReceiptEnd } from './receiptEnd';

interface Props {
  /** Sends the number. The sheet stays open only if no more receipts count now. */
  onAddPress: (number: string) => Promise<ReceiptEnd>;
  onCameraPress: () => void;
  onCloseModal: () => void;
}

/** Asks for the number below a receipt's barcode, or opens the camera. */
export const QELEnterReceipt = ({ onAddPress, onCameraPress, onCloseModal }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const [number, setNumber] = useState('');
  const [isMissing, setMissing] = useState(false);
  const [limit, setLimit] = useState('');
  const [isSending, run] = useBusy();

  const send = async () => {
    const code = number.trim();
    setMissing(!code);
    if (!code) return;
    const end = await onAddPress(code);
    if (end.kind === 'limit') setLimit(end.message);
  };
  const hint = checkAppBrandName('doviks') ? t('orderList.required') : undefined;
  return (
    <Prompt
      iconName="add-plus"
      title={t('orderReceipt.enterReceiptInfo')}
      message={t('orderReceipt.receiptText')}
      buttons={[
        {
          ...titled('orderReceipt.getPoints'),
          onPress: () => run(send),
          busy: isSending,
          disabled: !!limit,
          testID: tID('qelEnterReceipt/addPoints'),
        },
      ]}
      onClose={onCloseModal}
      screenName={SCREEN}
      closeTestID={tID('qelEnterReceipt/close')}
    >
      <View style={scanStyles(theme).field}>
        <QELTextInput
          label={t('orderReceipt.receiptNumber')}
          value={number}
          onChangeText={(text) => {
            setMissing(false);
            setNumber(text);
          }}
          error={isMissing ? t('orderReceipt.emptyReceipt') : undefined}
          fieldBelowText={limit || (isMissing ? undefined : hint)}
          disableInput={!!limit}
          onSubmitEditing={() => run(send)}
          rightButton={{
            icon: isMissing ? 'camera-error' : 'camera',
            accessibilityLabel: t('accessiblityLabel.scanBarCode'),
            onPress: () => {
              if (!limit && !isSending) onCameraPress();
            },
          }}
          testID={tID('qelEnterReceipt/receiptNumber')}
        />
      </View>
    </Prompt>
  );
};

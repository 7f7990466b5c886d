/** Not used yet. Not part of the app's bundle. */

import { type StyleProp, View, type ViewStyle } from 'react-native';
import { QELTextInput } from '@/components/QELTextInput';
import { useTranslation } from '@/i18n/translate';

interface Props {
  label: string;
  value: string;
  onChangeText: (text: string) => void;
  error?: string;
  style?: StyleProp<ViewStyle>;
}

/** A text field whose errors begin with "Required:". */
export const QELTextInputWithValidation = ({ error, style, ...field }: Props) => {
  const { t } = useTranslation();
  return (
    <View style={style}>
      <QELTextInput {...field} error={error && `${t('orderList.required')}: ${error}`} />
    </View>
  );
};

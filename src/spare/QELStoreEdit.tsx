/** Not used yet. Not part of the app's bundle. */

import { type StyleProp, TextInput, View, type ViewProps, type ViewStyle } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { useTranslation } from './translate';

interface Props extends ViewProps {
  prefillAddress: string;
  /** The height of the field, in lines. */
  maxLines?: number;
  customContainerStyle?: StyleProp<ViewStyle>;
  onEditClick: () => void;
}

/** An address with a link to the place where it is changed. The field itself always shows `prefillAddress`. */
export const QELStoreEdit = ({ prefillAddress, maxLines, customContainerStyle, onEditClick, ...box }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const { card, line, ink, fieldCorner } = look(theme);
  const edit = () => {
    onEditClick();
    analyticsClick('Edit', eventsConstants.screenName.orderInfo);
  };
  return (
    <View
      {...box}
      style={[
        { flexDirection: 'row', padding: 16, gap: 8, borderWidth: 1, borderColor: line, borderRadius: fieldCorner },
        { backgroundColor: card },
        customContainerStyle,
      ]}
    >
      <TextInput
        accessibilityLabel={t('accessiblityLabel.address')}
        value={prefillAddress}
        multiline
        numberOfLines={maxLines}
        returnKeyType="done"
        allowFontScaling={false}
        style={[theme.text.body1, { flex: 1, minWidth: 0, color: ink }]}
      />
      <QELButton kind="link" title="Edit" onPress={edit} />
    </View>
  );
};

import { View } from 'react-native';
import { brandNames } from '@/config/appConstants';
import { brandName } from '@/config/brand';
import { useTranslation } from '@/i18n/translate';
import { IconConfig as doviks } from '@/icons/doviks';
import type { IconTable, Wording } from '@/icons/drawing';
import { type DrawingProps, IconDrawing } from '@/icons/IconDrawing';
import { IconConfig as pomelin } from '@/icons/pomelin';
import { useTheme } from '@/theme/ThemeProvider';
import { QELText } from './QELText';

export type IconName = keyof typeof doviks | keyof typeof pomelin;

/** Draws the current brand's icon of this name, or nothing when that brand has none. */
export const Icon = ({ name, ...props }: DrawingProps & { name?: IconName | '' }) => {
  if (!name) return null;
  const table: IconTable = brandName() === brandNames.doviks ? doviks : pomelin;
  const icon = table[name];
  if (!icon) return null;
  if ('words' in icon) return <Words {...icon} testID={props.testID} />;
  return <IconDrawing testID="Icon-component" {...props} drawing={icon} />;
};

const Words = ({ words, testID }: Wording & { testID?: string }) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  return (
    <View testID={testID} style={{ gap: 12 }}>
      {words.map(([text, style]) => (
        <QELText key={text} style={[theme.text[style], { textAlign: 'center' }]}>
          {t(text)}
        </QELText>
      ))}
    </View>
  );
};

/*
 * Looks up an icon by name in the brand's table and chooses how to draw it. An entry with `words`
 * becomes a column of translated texts, any other entry goes to `IconDrawing` together with the
 * caller's props.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import type { TextIcon } from '@/icons/drawing';
import { type DrawingProps, IconDrawing } from '@/icons/IconDrawing';
import type { IconName } from '@/icons/iconName';
import { useIconTable } from '@/icons/tables';
import { useTheme } from '@/theme/ThemeProvider';
import { QELText } from './QELText';

/** Draws the brand's icon of this name, or nothing if the brand has none. */
export const Icon = ({ name, ...props }: DrawingProps & { name?: IconName | '' }) => {
  const table = useIconTable();
  // An empty or absent name skips the lookup and ends in `null`, just like a name that the table
  // lacks.
  const icon = name && table[name];
  if (!icon) return null;
  // Only `testID` is passed on: a requested size or fill has no effect on an icon made of words.
  if ('words' in icon) return <Words {...icon} testID={props.testID} />;
  return <IconDrawing {...props} testID={props.testID ?? 'Icon-component'} drawing={icon} />;
};

/**
 * The text key is also the React key, so a text may occur only once in an icon.
 */
const Words = ({ words, testID }: TextIcon & { testID?: string }) => {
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

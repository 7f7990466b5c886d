/*
 * Draws a sample line in each text style of the current theme, so a newly added style appears by
 * itself.
 */
import { QELText } from '@/components/QELText';
import { useTheme } from '@/theme/ThemeProvider';
import { Example } from './Example';

/** All text styles of the theme. */
export const TextPage = () => {
  const { theme } = useTheme();
  return Object.entries(theme.text).map(([name, style]) => (
    <Example key={name} name={name}>
      <QELText style={style}>{'Hungry? Price $12.50'}</QELText>
    </Example>
  ));
};

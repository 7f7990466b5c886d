import { QELText } from '@/components/QELText';
import { useTheme } from '@/theme/ThemeProvider';
import { Piece } from './Piece';

/** The theme's type ramp. */
export const TextPage = () => {
  const { theme } = useTheme();
  return Object.entries(theme.text).map(([name, style]) => (
    <Piece key={name} name={name}>
      <QELText style={style}>{'Hungry? Price $12.50'}</QELText>
    </Piece>
  ));
};

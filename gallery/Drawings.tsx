/*
 * Lays out an imported art module as a wrapping row of labelled drawings. The module's namespace
 * object is narrowed to its drawings, and each export name then serves as both the label and the
 * React key.
 */
import { View } from 'react-native';
import type { Drawing } from '@/icons/drawing';
import { IconDrawing } from '@/icons/IconDrawing';
import { useTheme } from '@/theme/ThemeProvider';
import { Example } from './Example';

/**
 * Constants and functions exported beside the drawings drop out here. The truthiness test has to
 * come first, because `typeof null` is also 'object' and `in` throws on null.
 */
export const drawingsOf = (module: Record<string, unknown>) =>
  Object.entries(module).filter(
    (entry): entry is [string, Drawing] => !!entry[1] && typeof entry[1] === 'object' && 'shapes' in entry[1],
  );

/** All drawings of a module, in one size or each in its own. `ground` is the colour behind them. */
export const Drawings = ({ of, size, ground }: { of: Record<string, unknown>; size?: number; ground?: string }) => {
  const { theme } = useTheme();
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginHorizontal: -12, backgroundColor: ground }}>
      {drawingsOf(of).map(([name, drawing]) => (
        <Example key={name} name={name}>
          <IconDrawing drawing={drawing} width={size} height={size} fill={theme.colors.brand.background} />
        </Example>
      ))}
    </View>
  );
};

import { type AccessibilityRole, type StyleProp, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { platformName } from '@/platform/device';
import { useTheme } from '@/theme/ThemeProvider';
import type { Drawing, Shape } from './drawing';

export interface DrawingProps extends Pick<ViewProps, 'testID' | 'accessible' | 'importantForAccessibility'> {
  width?: number;
  height?: number;
  fill?: string;
  /** Reaches the surface only: a drawing takes `fill`. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  viewBox?: string;
  /** One of `screenNames`, where a drawing may look different. */
  screen?: string;
  accessibilityLabel?: string;
  accessibilityRole?: AccessibilityRole;
}

/** Draws an icon from its data. `width` and `height` come before those of `style`. */
export const IconDrawing = ({
  drawing,
  width,
  height,
  fill,
  style,
  viewBox,
  screen,
  accessible,
  importantForAccessibility,
  ...surface
}: DrawingProps & { drawing: Drawing }) => {
  const { theme } = useTheme();
  const shown = (screen && drawing.screens?.[screen]) || drawing;
  const ink = shown.fill?.(theme) ?? (fill || 'black');
  return (
    <Svg
      {...surface}
      {...forReaders({ accessible, importantForAccessibility })}
      viewBox={viewBox ?? shown.box}
      style={[rigid, StyleSheet.flatten(style), width !== undefined && { width }, height !== undefined && { height }]}
    >
      {shown.shapes.map((shape) => (
        <Path key={shape.d} d={shape.d} {...paint(shape, ink)} />
      ))}
    </Svg>
  );
};

/** In the browser a drawing beside a long text would be squeezed. */
const rigid = { flexShrink: 0 };

const paint = ({ line, fill }: Shape, ink: string) =>
  line
    ? ({
        fill: 'none',
        stroke: fill ?? ink,
        strokeWidth: line,
        strokeLinecap: 'round',
        strokeLinejoin: 'round',
      } as const)
    : ({ fill: fill ?? ink, fillRule: 'evenodd' } as const);

/** The browser's surface is a page element, which knows only the page's own attributes. */
const forReaders = (phone: Pick<ViewProps, 'accessible' | 'importantForAccessibility'>) =>
  platformName === 'web' ? { 'aria-hidden': phone.importantForAccessibility === 'no-hide-descendants' } : phone;

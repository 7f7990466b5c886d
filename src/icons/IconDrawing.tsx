import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';
import { platformName } from '@/platform/device';
import { useTheme } from '@/theme/ThemeProvider';
import type { Drawing, Shape } from './drawing';
import { DrawnPath, DrawnSurface } from './Surface';

export interface DrawingProps extends Pick<ViewProps, 'testID'> {
  width?: number;
  height?: number;
  fill?: string;
  style?: StyleProp<ViewStyle>;
  /** One of `screenNames`, if the icon looks different on that screen. */
  screen?: string;
  /** Without it, screen readers ignore the drawing. */
  accessibilityLabel?: string;
}

/** Draws a `Drawing`. Its size is `width` and `height`, or else that of `style`, or else its own. */
export const IconDrawing = ({
  drawing,
  width,
  height,
  fill,
  style,
  screen,
  accessibilityLabel,
  testID,
}: DrawingProps & { drawing: Drawing }) => {
  const { theme } = useTheme();
  const shown = (screen && drawing.screens?.[screen]) || drawing;
  const ink = typeof shown.fill === 'function' ? shown.fill(theme) : (shown.fill ?? (fill || shown.ink || 'black'));
  const own = { width: shown.size?.[0] ?? 15, height: shown.size?.[1] ?? 15 };
  return (
    <DrawnSurface
      testID={testID}
      {...forReaders(accessibilityLabel)}
      viewBox={shown.box ?? '0 0 24 24'}
      preserveAspectRatio={(shown.stretch && 'none') ?? (shown.cover && 'xMidYMin slice') ?? (shown.foot && 'xMidYMax')}
      style={[
        rigid,
        own,
        StyleSheet.flatten(style),
        width !== undefined && { width },
        height !== undefined && { height },
        shown.fixed && own,
      ]}
    >
      {shown.shapes.map((shape) => (
        <DrawnPath key={`${shape.fill} ${shape.line} ${shape.place} ${shape.d}`} d={shape.d} {...paint(shape, ink)} />
      ))}
    </DrawnSurface>
  );
};

/** Like all views. In the browser, drawings would otherwise shrink beside long texts and lie below patterns. */
const rigid = { flexShrink: 0, position: 'relative' } as const;

const paint = ({ line, fill, opacity, place }: Shape, ink: string) =>
  line
    ? ({
        opacity,
        transform: place,
        fill: 'none',
        stroke: fill ?? ink,
        strokeWidth: line,
        strokeLinecap: 'round',
        strokeLinejoin: 'round',
      } as const)
    : ({ opacity, transform: place, fill: fill ?? ink, fillRule: 'evenodd' } as const);

/** In the browser the surface is an SVG element, which needs ARIA attributes. */
const forReaders = (label = ''): ComponentProps<typeof DrawnSurface> => {
  if (platformName === 'web') return label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true };
  return label
    ? { accessible: true, accessibilityRole: 'image', accessibilityLabel: label }
    : { accessible: false, importantForAccessibility: 'no-hide-descendants' };
};

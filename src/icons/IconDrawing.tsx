import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';
import { platformName } from '@/platform/device';
import { useTheme } from '@/theme/ThemeProvider';
import type { Drawing, Shape } from './drawing';
import { DrawnPath, DrawnSurface } from './svgElements';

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
  const variant = (screen && drawing.screens?.[screen]) || drawing;
  const fillColour =
    typeof variant.fill === 'function'
      ? variant.fill(theme)
      : (variant.fill ?? (fill || variant.defaultFill || 'black'));
  const ownSize = { width: variant.size?.[0] ?? 15, height: variant.size?.[1] ?? 15 };
  return (
    <DrawnSurface
      testID={testID}
      {...accessibilityProps(accessibilityLabel)}
      viewBox={variant.box ?? '0 0 24 24'}
      preserveAspectRatio={
        (variant.stretch && 'none') ?? (variant.cover && 'xMidYMin slice') ?? (variant.atBottom && 'xMidYMax')
      }
      style={[
        baseStyle,
        ownSize,
        StyleSheet.flatten(style),
        width !== undefined && { width },
        height !== undefined && { height },
        variant.fixed && ownSize,
      ]}
    >
      {variant.shapes.map((shape, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two shapes can be alike
        <DrawnPath key={index} d={shape.d} {...paint(shape, fillColour)} />
      ))}
    </DrawnSurface>
  );
};

/** Like all views. In the browser, drawings would otherwise shrink beside long texts and lie below patterns. */
const baseStyle = { flexShrink: 0, position: 'relative' } as const;

const paint = ({ line, fill, opacity, transform }: Shape, fillColour: string) =>
  line
    ? ({
        opacity,
        transform,
        fill: 'none',
        stroke: fill ?? fillColour,
        strokeWidth: line,
        strokeLinecap: 'round',
        strokeLinejoin: 'round',
      } as const)
    : ({ opacity, transform, fill: fill ?? fillColour, fillRule: 'evenodd' } as const);

/** In the browser the surface is an SVG element, which needs ARIA attributes. */
const accessibilityProps = (label = ''): ComponentProps<typeof DrawnSurface> => {
  if (platformName === 'web') return label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true };
  return label
    ? { accessible: true, accessibilityRole: 'image', accessibilityLabel: label }
    : { accessible: false, importantForAccessibility: 'no-hide-descendants' };
};

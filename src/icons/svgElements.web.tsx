import type { ComponentProps, SVGProps } from 'react';
import type { Path, Svg } from 'react-native-svg';
// @ts-expect-error: the package has no types
import { unstable_createElement } from 'react-native-web';

/** In the browser these are the page's own SVG elements. Styles and test identifiers work as on phones. */
export const DrawnSurface = (props: ComponentProps<typeof Svg>) => unstable_createElement('svg', props);

export const DrawnPath = ({ transform, ...props }: ComponentProps<typeof Path>) => (
  <path {...(props as SVGProps<SVGPathElement>)} transform={transform ? `matrix(${transform})` : undefined} />
);

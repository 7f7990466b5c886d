import type { ComponentProps, SVGProps } from 'react';
import type { Path, Svg } from 'react-native-svg';
// @ts-expect-error: the package has no types
import { unstable_createElement } from 'react-native-web';

/** A browser draws by itself; only styles and test identifiers are the phone's. */
export const DrawnSurface = (props: ComponentProps<typeof Svg>) => unstable_createElement('svg', props);

export const DrawnPath = ({ transform, ...props }: ComponentProps<typeof Path>) => (
  <path {...(props as SVGProps<SVGPathElement>)} transform={transform ? `matrix(${transform})` : undefined} />
);

import { useWindowDimensions } from 'react-native';
import { grillFoot, grillTop, smoothieFoot, smoothieTop } from '@/art/splash';
import { checkAppBrandName } from '@/config/brand';
import { IconDrawing } from '@/icons/IconDrawing';

const pictures = {
  doviks: { top: grillTop, foot: grillFoot },
  pomelin: { top: smoothieTop, foot: smoothieFoot },
};

/** The brand's picture at the top or bottom of a page, as wide as the window. */
export const BrandPicture = ({ edge = 'top' }: { edge?: 'top' | 'foot' }) => {
  const { width } = useWindowDimensions();
  const drawing = pictures[checkAppBrandName('doviks') ? 'doviks' : 'pomelin'][edge]();
  return <IconDrawing drawing={drawing} width={width} height={(width * 160) / 375} />;
};

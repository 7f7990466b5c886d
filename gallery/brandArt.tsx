import { View } from 'react-native';
import * as brand from '@/art/brand';
import * as brandLogos from '@/art/brandLogos';
import * as lettering from '@/art/lettering';
import * as loyalty from '@/art/loyalty';
import * as loyaltyMarks from '@/art/loyaltyMarks';
import * as loyaltyRanks from '@/art/loyaltyRanks';
import * as textures from '@/art/textures';
import * as texturesScattered from '@/art/texturesScattered';
import { SplashPicture } from '@/components/SplashPicture';
import type { Drawing } from '@/icons/drawing';
import { IconDrawing } from '@/icons/IconDrawing';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import { drawingsOf, Family } from './flowArt';
import { Piece } from './Piece';

const { tertiary, secondary, primaryBG, footerBgColor } = colorConstants;
const { GrayVerticalTexture, ...strips } = textures;
const { DiamondBG, ...decorations } = loyalty;

/** From edge to edge, on the ground of a banner or a page. */
const Band = ({ name, drawing, ground }: { name: string; drawing: Drawing; ground?: string }) => (
  <Piece name={name}>
    <View style={{ marginHorizontal: -20, backgroundColor: ground }}>
      <IconDrawing drawing={drawing} fill={name === 'LightGrayTopTexture' ? footerBgColor : undefined} />
    </View>
  </Piece>
);

/** The logos and pictures of the brands, of points and rewards, and the edges and grounds of paper. */
export const BrandArtPage = () => {
  const { theme } = useTheme();
  return (
    <>
      <Family of={brandLogos} />
      <Family of={brand} />
      <Family of={loyaltyRanks} />
      <Piece name="DiamondBG">
        <View style={{ alignItems: 'center', justifyContent: 'center' }}>
          <IconDrawing drawing={DiamondBG} />
          <View style={{ position: 'absolute' }}>
            <IconDrawing drawing={loyaltyRanks.LoyaltyLevel3} />
          </View>
        </View>
      </Piece>
      <Family of={lettering} />
      <Family of={decorations} />
      <Family of={loyaltyMarks} ground={theme.colors.white} />
      {drawingsOf(strips).map(([name, drawing]) => (
        <Band key={name} name={name} drawing={drawing} ground={tertiary} />
      ))}
      <Piece name="GrayVerticalTexture">
        <View style={{ width: 112, height: 112, backgroundColor: secondary }}>
          <IconDrawing drawing={GrayVerticalTexture} width={7} height={112} />
        </View>
      </Piece>
      <Piece name="SplashPicture">
        <View style={{ marginHorizontal: -20 }}>
          <SplashPicture />
          <SplashPicture edge="foot" />
        </View>
      </Piece>
      {[primaryBG, tertiary, undefined].flatMap((ground) =>
        drawingsOf(texturesScattered).map(([name, drawing]) => (
          <Band key={`${name} ${ground}`} name={name} drawing={drawing} ground={ground} />
        )),
      )}
    </>
  );
};

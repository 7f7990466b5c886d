/*
 * Sets out the brand drawings module by module, mostly through `Drawings`. Drawings that need
 * another setting are taken out of their modules first and placed by hand, while the textures run
 * across the page as bands. A band's side margin of -20 cancels the padding of 20 that the
 * gallery's scroll view adds, so it reaches both edges.
 */
import { View } from 'react-native';
import * as brand from '@/art/brand';
import * as brandLogos from '@/art/brandLogos';
import * as lettering from '@/art/lettering';
import * as loyalty from '@/art/loyalty';
import * as loyaltyMarks from '@/art/loyaltyMarks';
import * as loyaltyRanks from '@/art/loyaltyRanks';
import * as textures from '@/art/textures';
import * as texturesScattered from '@/art/texturesScattered';
import { BrandPicture } from '@/components/BrandPicture';
import type { Drawing } from '@/icons/drawing';
import { IconDrawing } from '@/icons/IconDrawing';
import { colorConstants } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';
import { Drawings, drawingsOf } from './Drawings';
import { Example } from './Example';

/**
 * Read from the constants and not from the theme, so these grounds do not follow a change of
 * theme. `footerBgColor` is the fill of `LightGrayTopTexture` alone; the other bands pass no fill.
 */
const { tertiary, secondary, primaryBG, footerBgColor } = colorConstants;
/**
 * The vertical texture is left out of `strips`, because a band would stretch it sideways. It gets
 * its own square further down, 7 wide and 112 high.
 */
const { GrayVerticalTexture, ...strips } = textures;
/**
 * `DiamondBG` is a background, so it is kept from the plain row of decorations and drawn with a
 * loyalty level centred on top of it.
 */
const { DiamondBG, ...decorations } = loyalty;

/** A drawing across the whole width. `ground` is the colour behind it. */
const Band = ({ name, drawing, ground }: { name: string; drawing: Drawing; ground?: string }) => (
  <Example name={name}>
    <View style={{ marginHorizontal: -20, backgroundColor: ground }}>
      <IconDrawing drawing={drawing} fill={name === 'LightGrayTopTexture' ? footerBgColor : undefined} />
    </View>
  </Example>
);

/** The brands' logos and pictures, those of points and rewards, and the paper textures. */
export const BrandArtPage = () => {
  const { theme } = useTheme();
  // The scattered textures are repeated on three grounds, the last of them none at all. `flatMap`
  // puts the repeats into one list of siblings where each name occurs three times, which is why
  // the ground is part of the key.
  return (
    <>
      <Drawings of={brandLogos} />
      <Drawings of={brand} />
      <Drawings of={loyaltyRanks} />
      <Example name="DiamondBG">
        <View style={{ alignItems: 'center', justifyContent: 'center' }}>
          <IconDrawing drawing={DiamondBG} />
          <View style={{ position: 'absolute' }}>
            <IconDrawing drawing={loyaltyRanks.LoyaltyLevel3} />
          </View>
        </View>
      </Example>
      <Drawings of={lettering} />
      <Drawings of={decorations} />
      <Drawings of={loyaltyMarks} ground={theme.colors.white} />
      {drawingsOf(strips).map(([name, drawing]) => (
        <Band key={name} name={name} drawing={drawing} ground={tertiary} />
      ))}
      <Example name="GrayVerticalTexture">
        <View style={{ width: 112, height: 112, backgroundColor: secondary }}>
          <IconDrawing drawing={GrayVerticalTexture} width={7} height={112} />
        </View>
      </Example>
      <Example name="BrandPicture">
        <View style={{ marginHorizontal: -20 }}>
          <BrandPicture />
          <BrandPicture edge="foot" />
        </View>
      </Example>
      {[primaryBG, tertiary, undefined].flatMap((ground) =>
        drawingsOf(texturesScattered).map(([name, drawing]) => (
          <Band key={`${name} ${ground}`} name={name} drawing={drawing} ground={ground} />
        )),
      )}
    </>
  );
};

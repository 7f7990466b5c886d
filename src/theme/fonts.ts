/*
 * Names the font families and picks the font file that each name loads. Text styles refer to the
 * names in `families`, which are fixed at load time for the platform. `brandFonts` uses the same
 * names as keys, so a brand can swap its display font without any change to the styles.
 */
import { Fredoka_400Regular } from '@expo-google-fonts/fredoka/400Regular';
import { Fredoka_600SemiBold } from '@expo-google-fonts/fredoka/600SemiBold';
import { LilitaOne_400Regular } from '@expo-google-fonts/lilita-one/400Regular';
import { NunitoSans_400Regular } from '@expo-google-fonts/nunito-sans/400Regular';
import { NunitoSans_600SemiBold } from '@expo-google-fonts/nunito-sans/600SemiBold';
import { NunitoSans_700Bold } from '@expo-google-fonts/nunito-sans/700Bold';
import { brandNames } from '@/config/appConstants';
import { platformName } from '@/platform/device';

/**
 * Every system but iOS gets the second name: `filsonProRegular` is 'FilsonProRegular' on iOS and
 * 'FilsonProReg' elsewhere.
 */
const byPlatform = (ios: string, others: string) => (platformName === 'ios' ? ios : others);

/** The names of the font families. Some differ between the systems. */
export const families = {
  introRustBase: 'IntroRust-Base',
  nunitoSans: 'NunitoSans10pt-Regular',
  nunitoSansBold: 'NunitoSans10pt-Bold',
  nunitoSansSemiBold: 'NunitoSans10pt-SemiBold',
  filsonSoftBlack: byPlatform('FilsonSoftBlack', 'FilsonSoft-Black'),
  filsonSoftBold: 'FilsonSoft-Bold',
  filsonSoftRegular: byPlatform('FilsonSoftRegular', 'FilsonSoft-Regular'),
  filsonProBlack: 'FilsonProBlack',
  filsonProBold: 'FilsonProBold',
  filsonProRegular: byPlatform('FilsonProRegular', 'FilsonProReg'),
};

/** The font file of each family. The brands use the same names for different display fonts. */
export const brandFonts = (brand: string): Record<string, number> => {
  // Any other brand, even an unknown one, falls through to the Fredoka files without an error.
  const isGrill = brand === brandNames.doviks;
  const display = isGrill ? LilitaOne_400Regular : Fredoka_400Regular;
  // Lilita One serves here as both the regular and the bold display font, while Fredoka has a
  // separate file for each.
  const displayBold = isGrill ? LilitaOne_400Regular : Fredoka_600SemiBold;
  return {
    [families.introRustBase]: displayBold,
    [families.nunitoSans]: NunitoSans_400Regular,
    [families.nunitoSansBold]: NunitoSans_700Bold,
    [families.nunitoSansSemiBold]: NunitoSans_600SemiBold,
    [families.filsonSoftBlack]: displayBold,
    [families.filsonSoftBold]: displayBold,
    [families.filsonSoftRegular]: display,
    [families.filsonProBlack]: displayBold,
    [families.filsonProBold]: displayBold,
    [families.filsonProRegular]: display,
  };
};

import { keys } from '@/config/appConstants';
import { brandName, setBrand } from '@/config/brand';
import { setEnvironment } from '@/config/environment';
import { setdeviceId, setIpAddress } from '@/config/sessionValues';
import { settings } from '@/config/settings';
import { loadTexts } from '@/i18n/tables';
import { loadFonts } from '@/platform/fonts';
import { brandFonts } from '@/theme/fonts';
import { getData } from '@/utils/storage';

/**
 * Applies a tester's choice of brand and environment; production builds ignore it. It must come first, because texts,
 * fonts and stored state depend on the brand.
 */
export const applyTesterSettings = async () => {
  if (settings.NONPROD !== 'true') return;
  const [environment, brand] = await Promise.all([getData(keys.enviornment), getData(keys.brand)]);
  if (environment) setEnvironment(environment);
  if (brand) setBrand(brand);
};

/** Loads what the first screen needs. A font that fails to load is replaced by the system's. */
export const loadTextsAndFonts = async () => {
  await Promise.all([
    loadTexts(),
    loadFonts(brandFonts(brandName())).catch((error) => console.warn('No fonts', error)),
  ]);
};

/** Loads the device's data for requests, and waits at least as long as the splash screen should stay. */
export const identifyDevice = async () => {
  // the address loads in the background
  void setIpAddress();
  await setdeviceId();
  await new Promise((resolve) => setTimeout(resolve, settings.splashDelay));
};

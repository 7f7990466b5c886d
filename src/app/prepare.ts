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
 * A tester's choice of brand and environment, which a production build never follows. It comes first: texts, faces and the
 * kept state are the brand's.
 */
export const applyTestersChoice = async () => {
  if (settings.NONPROD !== 'true') return;
  const [environment, brand] = await Promise.all([getData(keys.enviornment), getData(keys.brand)]);
  if (environment) setEnvironment(environment);
  if (brand) setBrand(brand);
};

/** What must be there before anything is drawn. A face that does not load is replaced by the system's. */
export const prepareFirstScreen = async () => {
  await Promise.all([
    loadTexts(),
    loadFonts(brandFonts(brandName())).catch((error) => console.warn('No fonts', error)),
  ]);
};

/** What the services need to know of this device, and the least time for which the splash stays. */
export const identifyDevice = async () => {
  // nothing waits for the address
  void setIpAddress();
  await setdeviceId();
  await new Promise((resolve) => setTimeout(resolve, settings.splashDelay));
};

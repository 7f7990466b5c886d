import { t } from '@/i18n/translate';
import { openExternal } from '@/platform/browser';
import { openMaps } from '@/platform/phoneApps';
import type { Position } from '@/types/device';
import type { Outcome } from '@/types/outcome';
import type { StoreLocation } from '@/types/store';
import { directionsLink, directionsWebLink } from './links';

/** Opens the phone app with the restaurant's number. */
export const callToRestaurant = async ({ contactNumber }: Pick<StoreLocation, 'contactNumber'>): Promise<Outcome> => {
  const isOpen = contactNumber !== '' && (await openExternal(`tel:${contactNumber}`));
  return isOpen ? { ok: true, value: undefined } : { ok: false, code: '', message: t('storeDetails.noMobileNo') };
};

/**
 * Opens directions to the restaurant in the maps app, or in the browser if there is none. `from` is the phone's
 * position, if known.
 */
export const navigateGetDirection = async (
  { geoCoordinates }: Pick<StoreLocation, 'geoCoordinates'>,
  from?: Position | null,
) => (await openMaps(directionsLink(geoCoordinates, from))) || openExternal(directionsWebLink(geoCoordinates));

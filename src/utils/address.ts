import { t } from '@/i18n/translate';
import type { DeliveryAddressRequest } from '@/types/cartRequests';
import type { SavedAddress } from '@/types/customer';
import type { SearchSuggestion } from '@/types/places';

export interface AddressParts {
  address1: string;
  city: string;
  state: string;
  postalCode: string;
}

/** Formats an address as one line: "12 Alder Street, Larkfield, NE 68001". */
export const addressLine = (address: AddressParts) => joinWithCommas([address.address1, cityStateZipView(address)]);

/** Parses such a line. Without a state, the last part is only the postal code. */
export const parseAddressLine = (line: string): AddressParts => {
  const parts = line.split(',').map((part) => part.trim());
  const end = parts.length > 1 ? parts.pop() : '';
  const city = parts.length > 1 ? parts.pop() : '';
  const [, state = '', postalCode = ''] = /^(\D*?)\s*(\d.*)?$/.exec(end ?? '') ?? [];
  return { address1: joinWithCommas(parts), city: city ?? '', state, postalCode };
};

/** The part after the street, "Larkfield, NE 68001", without what `address1` already contains. */
export const cityStateZipView = ({ address1, city, state, postalCode }: AddressParts) => {
  const streetWords = words(address1.split(',').slice(1).join(' '));
  const missing = (part: string) => (streetWords.includes(words(part)) ? '' : part);
  return joinWithCommas([missing(city), `${missing(state)} ${missing(postalCode)}`.trim()]);
};

/** Removes the last part, the country, with which search results end. */
export const formatDelieveryAddress = (line: string) => line.replace(/,[^,]*$/, '');

/**
 * The street without the building, which is shown separately. "Apt 4" is removed from its end, but a plain "4" is a
 * street number and stays.
 */
export const getFormattedStreetAddress = (street: string, building: string) => {
  const [line, end] = [street.trim(), building.trim()];
  return end.includes(' ') && line.endsWith(` ${end}`) ? line.slice(0, -end.length).replace(/[\s,]+$/, '') : line;
};

type DeliveryAddress = Pick<DeliveryAddressRequest, 'address1' | 'address2' | 'city' | 'postalCode'> &
  Partial<Pick<DeliveryAddressRequest, 'building' | 'isDefault' | 'specialInstructions'>> & { default?: boolean };

/** The address line and the building as an address record. */
export const formatDeliveryAddressAsAddressObj = (
  line: string,
  building: string,
  specialInstructions?: string,
): DeliveryAddress => {
  const { address1, city, postalCode } = parseAddressLine(line);
  return { building, address1, city, postalCode, specialInstructions };
};

/** The request that sets a cart's delivery address. */
export const formatDeliveryAddress = (address: DeliveryAddress, locationId: string): DeliveryAddressRequest => ({
  building: address.building ?? '',
  address1: address.address1,
  city: address.city,
  postalCode: address.postalCode,
  locationId,
  isDefault: address.isDefault ?? address.default ?? false,
  ...(address.address2 && { address2: address.address2 }),
  ...(address.specialInstructions && { specialInstructions: address.specialInstructions }),
});

/** A row in a list of addresses. */
export interface AddressRow {
  id: string;
  name: string;
  placeHolder: string;
  icon: 'bookmark' | 'time-icon';
  placeId?: string;
  latitude?: number;
  longitude?: number;
  saved?: SavedAddress;
}

export const formatSavedDeliveryAddress = (addresses: readonly SavedAddress[]): AddressRow[] =>
  addresses.map((saved) => ({
    id: saved.id,
    name: addressLine(saved.address),
    placeHolder: (saved.address.default ? t('locationList.default') : '') + saved.address.locationName,
    icon: 'bookmark',
    placeId: saved.placeId,
    latitude: saved.latitude,
    longitude: saved.longitude,
    saved,
  }));

export const formatRecentAddress = (places: readonly SearchSuggestion[]): AddressRow[] =>
  places.map((place) => {
    // the id of a search result is only its position, so use the place's own
    const where =
      'placeId' in place ? { placeId: place.placeId } : { latitude: place.latitude, longitude: place.longitude };
    return { id: Object.values(where).join(), name: place.name, placeHolder: '', icon: 'time-icon', ...where };
  });

/** The default address first, the others in their order. */
export const formatAddressList = (addresses: readonly SavedAddress[]) => [
  ...addresses.filter(({ address }) => address.default),
  ...addresses.filter(({ address }) => !address.default),
];

const joinWithCommas = (parts: readonly string[]) => parts.filter(Boolean).join(', ');

/** Surrounded by spaces, so that "IN" is not found in "Main". */
const words = (text: string) =>
  ` ${text
    .toLowerCase()
    .split(/[\s,]+/)
    .join(' ')} `;

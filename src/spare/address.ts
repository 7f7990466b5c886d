/** Not used yet. Not part of the app's bundle. */

import type { Position } from '@/types/device';
import { parseAddressLine } from '@/utils/address';
import { checkDistanceWithinMiles } from '@/utils/distance';
import { formatTextWithEllipsis } from '@/utils/text';

/** The value of the first field that has one. */
export const getAddressData = (address: Record<string, string | undefined>, field: string, other: string) =>
  address[field] || address[other] || '';

/** The city of a line such as "12 Alder Street, Larkfield, NE 68001". */
export const getCity = (line: string) => parseAddressLine(line).city;

/** Its state and postal code, as far as it has them. */
export const getStateAndZipcode = (line: string) => {
  const { state, postalCode } = parseAddressLine(line);
  return [state, postalCode].filter(Boolean);
};

export const formatPickupDeliveryAddressWithEllipsis = formatTextWithEllipsis;

/** Whether two places are more than this many miles apart. */
export const checkDistanceBetween50Miles = (from: Position, to: Position, miles: number) =>
  !checkDistanceWithinMiles(from, to, miles);

import { featuresConstants } from '@/config/featuresConstants';
import { serviceConst } from '@/config/serviceConst';
import { locationAllAPI, storeListAPI, storeSearchByText } from '@/services/location';
import type { Position } from '@/types/device';
import type { Outcome } from '@/types/outcome';
import type { SearchHandoff, StoreLocation } from '@/types/store';
import { dataOf } from '../operation';

/** Search around a place, by a text in name or address, or for all restaurants. */
export type StoreQuery = NearbyQuery | { text: string } | 'all';

export interface NearbyQuery {
  near: Position;
  /** Pickup by default. */
  handoff?: SearchHandoff;
  /** In miles. */
  radius?: number;
  /** The size of a page; `page` counts from 0. */
  limit?: number;
  page?: number;
}

/**
 * Searches for restaurants, the nearest first. The list is empty if there are none around a place. If no restaurant
 * matches a text, the search is refused with the service's message.
 */
export const searchStores = async (query: StoreQuery): Promise<Outcome<StoreLocation[]>> =>
  dataOf(await sendQuery(query));

const sendQuery = (query: StoreQuery) => {
  if (query === 'all') return locationAllAPI.getAllStoreLocation();
  if ('text' in query) return storeSearchByText.getStoreSearchByText(query.text);
  const { near, handoff = 'PickUp', page = 0 } = query;
  const { radius = featuresConstants.defaultRadius, limit = serviceConst.defaultLimit } = query;
  return storeListAPI.getStoreListBasedOnLatLong(near.latitude, near.longitude, handoff, page, radius, limit);
};

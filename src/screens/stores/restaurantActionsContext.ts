import { createContext, use } from 'react';
import type { StoreLocation } from '@/types/store';
import type { RestaurantActionName } from './storeStatusAndActions';

/** What the restaurants on a screen share. */
export interface RestaurantActionsContextValue {
  /** Members order at once, and so do guests who change the restaurant of an order. Other guests select one first. */
  canOrder: boolean;
  /** Updated each minute, because restaurants open and close meanwhile. */
  now: number;
  press: (action: RestaurantActionName, store: StoreLocation) => void;
  /** Whether this button shows progress. Other presses are ignored meanwhile. */
  isBusy: (action: RestaurantActionName, store: StoreLocation) => boolean;
  showDetails: (store: StoreLocation) => void;
  pressFavourite: (store: StoreLocation) => void;
}

export const RestaurantActionsContext = createContext<RestaurantActionsContextValue | undefined>(undefined);

export const useRestaurantActions = () => {
  const value = use(RestaurantActionsContext);
  if (!value) throw new Error('useRestaurantActions needs a RestaurantActionsProvider above it');
  return value;
};

import { createContext, use } from 'react';
import type { StoreLocation } from '@/types/store';
import type { StoreAction } from './storeView';

/** What the restaurants on a screen have in common. */
export interface StoreChoices {
  /** Members order at once, and so does who changes the restaurant of an order; others select one first. */
  mayOrder: boolean;
  /** Restaurants open and close while they are looked at. */
  now: number;
  press: (action: StoreAction, store: StoreLocation) => void;
  /** Whether this press still works; no other counts meanwhile. */
  isAtWork: (action: StoreAction, store: StoreLocation) => boolean;
  showDetails: (store: StoreLocation) => void;
  pressFavourite: (store: StoreLocation) => void;
}

export const StoreChoicesContext = createContext<StoreChoices | undefined>(undefined);

export const useStoreChoices = () => {
  const choices = use(StoreChoicesContext);
  if (!choices) throw new Error('A restaurant stands inside a StoreChooser');
  return choices;
};

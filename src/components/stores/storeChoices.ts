import { createContext, use } from 'react';
import type { StoreLocation } from '@/types/store';
import type { StoreAction } from './storeView';

/** What the restaurants on a screen share. */
export interface StoreChoices {
  /** Members order at once, and so do guests who change the restaurant of an order. Other guests select one first. */
  mayOrder: boolean;
  /** Updated each minute, because restaurants open and close meanwhile. */
  now: number;
  press: (action: StoreAction, store: StoreLocation) => void;
  /** Whether this button shows progress. Other presses are ignored meanwhile. */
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

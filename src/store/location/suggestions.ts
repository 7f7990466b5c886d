/*
 * Turns typed text into the suggestions of a search field. Pickup asks the restaurant search first
 * and falls back to places, while delivery asks for places at once. Both build on the same empty
 * result, so a caller can tell matches, nothing found and a failed search apart.
 */
import type { SearchSuggestion, StoreSuggestion } from '@/types/places';
import type { SearchHandoff, StoreLocation } from '@/types/store';
import { addressLine } from '@/utils/address';
import { findPlaces, NO_ADDRESS_FOUND_MESSAGE } from './places';
import { searchStores } from './searchStores';

/** What a search field offers for a text. */
export interface StoreAndPlaceSuggestions {
  suggestions: SearchSuggestion[];
  /** The message for "nothing found". */
  notFound: string;
  /** The search itself failed. */
  isFailed: boolean;
}

export const noStoreAndPlaceSuggestions: StoreAndPlaceSuggestions = { suggestions: [], notFound: '', isFailed: false };

/** For pickup: restaurants, or places of that name if there are none. For delivery: places. */
export const findStoreAndPlaceSuggestions = (text: string, handoff: SearchHandoff) =>
  handoff === 'PickUp' ? suggestStores(text) : suggestPlaces(text);

const SHORTEST = 3;

const suggestStores = async (typed: string): Promise<StoreAndPlaceSuggestions> => {
  // Only the first comma goes: "Main St, York, NE" becomes "Main St York, NE". The length is
  // checked afterwards, so "ab," is too short.
  const text = typed.replace(',', '');
  // Three blanks or " ** " are long enough but name nothing, so they are not searched either.
  if (text.length < SHORTEST || /^\s*\**\s*$/.test(typed)) return noStoreAndPlaceSuggestions;
  const found = await searchStores({ text });
  if (found.ok && found.value.length)
    return { ...noStoreAndPlaceSuggestions, suggestions: found.value.map(toSuggestion) };
  // A code starting with 4 is a refusal, such as for a text without a match, and leads on to
  // places. With any other code the search ends here as failed.
  if (!found.ok && !found.code.startsWith('4')) return { ...noStoreAndPlaceSuggestions, isFailed: true };
  // the guest may have typed an address
  const places = await suggestPlaces(typed);
  // The service's message appears only if places found nothing either. If the place search failed,
  // notFound is empty and isFailed passes through.
  return places.notFound && !found.ok ? { ...places, notFound: found.message } : places;
};

const suggestPlaces = async (text: string): Promise<StoreAndPlaceSuggestions> => {
  const found = await findPlaces(text);
  if (!found.ok) return { ...noStoreAndPlaceSuggestions, isFailed: true };
  const notFound = text && !found.value.length ? NO_ADDRESS_FOUND_MESSAGE : '';
  return { ...noStoreAndPlaceSuggestions, suggestions: found.value, notFound };
};

/**
 * The id is the position in this list, starting at '1', so it does not identify the restaurant
 * across searches.
 */
const toSuggestion = (store: StoreLocation, index: number): StoreSuggestion => {
  const { locationName, address, city, state, zipCode, geoCoordinates } = store;
  const locationAddress = addressLine({ address1: address, city, state, postalCode: zipCode });
  return {
    id: `${index + 1}`,
    name: `${locationName}, ${locationAddress}`,
    locationName,
    locationAddress,
    latitude: geoCoordinates.latitude,
    longitude: geoCoordinates.longitude,
  };
};

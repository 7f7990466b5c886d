/** The answers of the places service, and the suggestions of the search fields. */

interface Geometry {
  location: { lat: number; lng: number };
}

export interface PlacePredictions {
  predictions: { description: string; place_id: string }[];
}

export interface PlaceDetails {
  result: { geometry: Geometry };
}

/** The addresses near a position, nearest first. */
export interface GeocodedPlaces {
  results: { formatted_address: string; geometry: Geometry }[];
}

export interface PlaceSuggestion {
  id: string;
  name: string;
  placeId: string;
}

export interface StoreSuggestion {
  id: string;
  name: string;
  locationName: string;
  locationAddress: string;
  latitude: number;
  longitude: number;
}

/** A suggestion below a search field. */
export type SearchSuggestion = PlaceSuggestion | StoreSuggestion;

/** The search for places, and for stores by their text. */

interface Geometry {
  location: { lat: number; lng: number };
}

export interface PlacePredictions {
  predictions: { description: string; place_id: string }[];
}

export interface PlaceDetails {
  result: { geometry: Geometry };
}

/** The addresses at a position, nearest first. */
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

/** What is offered below a search field while somebody types. */
export type SearchSuggestion = PlaceSuggestion | StoreSuggestion;

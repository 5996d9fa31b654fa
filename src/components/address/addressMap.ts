import type { Address } from "fhir/r4";
import { MAP_SEARCH_URL } from "#/config/settings";
import { addressGeolocation } from "#/fhir/geolocation";

/** An address of which little is known has a text of nothing but separators. */
const WORDS = /[\p{L}\p{N}]/u;

/** The page that shows the address on a map; nothing when there is too little to search for. */
export function addressMapUrl(address: Address): string | undefined {
  const query = mapQuery(address);
  return query && `${MAP_SEARCH_URL}?api=1&query=${encodeURIComponent(query)}`;
}

function mapQuery(address: Address) {
  const place = addressGeolocation(address);
  if (place) return `${place.latitude},${place.longitude}`;
  const { text, line = [], city, state, postalCode, country } = address;
  if (text && WORDS.test(text)) return text;
  return [...line, city, state, postalCode, country].filter(Boolean).join(", ");
}

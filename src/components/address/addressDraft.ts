/*
 * Turns a FHIR address into texts for a form and back. `draftOf` gives each field a string, empty
 * where the address has nothing; `withDraft` lays the edited texts over the address they came from
 * and turns empty ones into missing properties. Coordinates stay text until then, so
 * `isCoordinate` has to be asked before saving.
 */
import type { Address, Extension } from "fhir/r4";
import { addressText } from "#/fhir/display";
import { addressGeolocation, GEOLOCATION_URL } from "#/fhir/geolocation";
import { readNumber } from "#/fhir/typedNumbers";

/** What an address card edits, as its fields show it. */
export interface AddressDraft {
  line1: string;
  latitude: string;
  longitude: string;
  city: string;
  district: string;
  state: string;
  postalCode: string;
  country: string;
  type: string;
}

/** The default is proposed for a new address, of which the kind alone is known. */
export function draftOf(address: Address, defaultCountry = ""): AddressDraft {
  const place = addressGeolocation(address);
  // Also true of an address without any property.
  const isNew = Object.keys(address).every((name) => name === "type");
  return {
    line1: address.line?.[0] ?? addressText(address) ?? "",
    latitude: String(place?.latitude ?? ""),
    longitude: String(place?.longitude ?? ""),
    city: address.city ?? "",
    district: address.district ?? "",
    state: address.state ?? "",
    postalCode: address.postalCode ?? "",
    country: address.country ?? (isNew ? defaultCountry.toUpperCase() : ""),
    type: address.type ?? "",
  };
}

/** The address with the edited values; everything that the card doesn't edit stays. */
export function withDraft(address: Address, draft: AddressDraft): Address {
  const [, line2, ...laterLines] = address.line ?? [];
  // An emptied first line is dropped, and the second moves up.
  const lines = [draft.line1, line2].filter((line) => line);
  const allLines = [...lines, ...laterLines];
  const { city, state, postalCode } = draft;
  const extension = withPlace(
    address.extension,
    readNumber(draft.latitude)[0],
    readNumber(draft.longitude)[0],
  );
  // The old values are spread first, so an emptied field must override its own with `undefined`
  // before `definedOnly` takes the key out.
  return definedOnly({
    ...address,
    type: (draft.type || undefined) as Address["type"],
    country: draft.country || undefined,
    city: city || undefined,
    district: draft.district || undefined,
    state: state || undefined,
    postalCode: postalCode || undefined,
    line: allLines.length > 0 ? allLines : undefined,
    text: `${lines.join(", ")}, ${city} ${state} ${postalCode}`.trim(),
    extension: extension.length > 0 ? extension : undefined,
  });
}

function withPlace(extensions: Extension[] = [], latitude?: number, longitude?: number): Extension[] {
  const others = extensions.filter(({ url }) => url !== GEOLOCATION_URL);
  // Compared with `undefined` because 0 is a valid coordinate.
  if (latitude === undefined || longitude === undefined) return others;
  const place = {
    url: GEOLOCATION_URL,
    extension: [
      { url: "latitude", valueDecimal: latitude },
      { url: "longitude", valueDecimal: longitude },
    ],
  };
  return [...others, place];
}

/** Nobody means thousands by "3.866" here. Degrees and minutes can't be stored. */
export const isCoordinate = (text: string) => !text.trim() || readNumber(text).length > 0;

/**
 * Removes the keys themselves: `draftOf` goes by keys, and a leftover undefined one would make a
 * new address look known.
 */
const definedOnly = <T extends object>(record: T) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as T;

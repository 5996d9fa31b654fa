/*
 * Offers sample states for reading an address, editing addresses and editing aliases. The reading
 * states take the fixture directly, while `Editor` and `Aliases` keep the value in local state and
 * pass it down with its setter. Edits therefore last only while that state is mounted.
 */
import type { Address as FhirAddress } from "fhir/r4";
import { useState } from "react";
import { Address } from "#/components/address/Address";
import { AddressInput } from "#/components/address/AddressInput";
import { AliasInput } from "#/components/foundation/AliasInput";
import { GEOLOCATION_URL } from "#/fhir/geolocation";
import type { Sample } from "../../sample";

/**
 * The first entry nests its coordinates, 4.05 and 9.7, as extensions within the geolocation
 * extension; the second has none, so both shapes are drawn.
 */
const ADDRESSES: FhirAddress[] = [
  {
    type: "physical",
    line: ["Rue 12, Bonapriso", "Second floor"],
    city: "Douala",
    district: "Akwa",
    state: "Littoral",
    country: "CM",
    extension: [
      {
        url: GEOLOCATION_URL,
        extension: [
          { url: "latitude", valueDecimal: 4.05 },
          { url: "longitude", valueDecimal: 9.7 },
        ],
      },
    ],
  },
  { type: "postal", line: ["BP 15"], city: "Paris", country: "FR" },
];

/**
 * `initial` only seeds the state, and leaving it out starts with `undefined`. Submitting resolves
 * after 800 ms and never rejects, so only a successful save can be seen here.
 */
function Editor({ initial }: { initial?: FhirAddress[] }) {
  const [address, setAddress] = useState(initial);
  return (
    <AddressInput
      id="editor"
      address={address}
      setAddress={setAddress}
      handleSubmit={() => new Promise((resolve) => setTimeout(resolve, 800))}
    />
  );
}

/**
 * The default keeps the state an array even when no aliases are given.
 */
function Aliases({ initial = [], error }: { initial?: string[]; error?: string }) {
  const [aliases, setAliases] = useState(initial);
  return <AliasInput id="aliases" name="alias" value={aliases} onChange={setAliases} error={error} />;
}

export const samples: Sample[] = [
  {
    name: "Address",
    wide: true,
    states: {
      "with maps": () => <Address id="read" withMaps address={ADDRESSES} />,
      "without address": () => <Address id="none" />,
    },
  },
  {
    name: "AddressInput",
    about: "Each card is saved on its own.",
    wide: true,
    states: { filled: () => <Editor initial={ADDRESSES} />, empty: () => <Editor /> },
  },
  {
    name: "AliasInput",
    states: {
      filled: () => <Aliases initial={["Hôpital Bellerive", "HBD"]} />,
      empty: () => <Aliases />,
      // The list holds one blank alias instead of none, and the error is fixed text that stays
      // whatever is typed.
      error: () => <Aliases initial={[""]} error="An alias is required" />,
    },
  },
];

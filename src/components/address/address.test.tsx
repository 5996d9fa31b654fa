/*
 * Checks how an address is edited, stored and looked up on a map. The first tests call `draftOf`,
 * `withDraft` and `addressMapUrl` with plain data; the later ones draw `AddressInput` on a page
 * that keeps the list in its state, and work it through fields and buttons.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import type { Address as FhirAddress } from "fhir/r4";
import { useState } from "react";
import { GEOLOCATION_URL } from "#/fhir/geolocation";
import { draw } from "#/testing/draw";
import { AddressInput } from "./AddressInput";
import { draftOf, withDraft } from "./addressDraft";
import { addressMapUrl } from "./addressMap";

/**
 * Latitude comes first, as in what `withDraft` writes, since `toEqual` compares arrays in order.
 */
const place = (latitude: number, longitude: number) => ({
  url: GEOLOCATION_URL,
  extension: [
    { url: "latitude", valueDecimal: latitude },
    { url: "longitude", valueDecimal: longitude },
  ],
});

/**
 * The use, the later lines, the period and the first extension have no field, so losing one of
 * them shows. The place stands last because `withPlace` puts it back there.
 */
const STORED: FhirAddress = {
  use: "home",
  type: "physical",
  line: ["Rue 12", "Bonapriso", "Gate 3"],
  city: "Douala",
  postalCode: "BP 15",
  country: "CM",
  period: { start: "2020-01-01" },
  extension: [{ url: "https://example.org/verified", valueBoolean: true }, place(4, 9)],
};

/**
 * Goes through the draft and back, as a save in a card does.
 */
const edited = (changes: Partial<ReturnType<typeof draftOf>>) =>
  withDraft(STORED, { ...draftOf(STORED), ...changes });

it("changes only what was edited", () => {
  // The text is made anew from two lines, city, state and postal code: the double blank surrounds
  // the missing state, and "Gate 3" stays in `line` alone.
  expect(edited({ city: "Limbé" })).toEqual({
    ...STORED,
    city: "Limbé",
    text: "Rue 12, Bonapriso, Limbé  BP 15",
  });
});

it("proposes a country for a new address alone", () => {
  expect(draftOf({ type: "postal" }, "cm").country).toBe("CM");
  // A stored text is enough for an address not to count as new, so "cm" is not proposed and no
  // country slips in on saving.
  const abroad = { text: "12 rue de Rivoli, Paris" };
  expect(withDraft(abroad, { ...draftOf(abroad, "cm"), postalCode: "75001" })).toMatchObject({
    line: [abroad.text],
    postalCode: "75001",
    text: expect.not.stringContaining("CM"),
  });
  expect(withDraft(abroad, draftOf(abroad, "cm"))).not.toHaveProperty("country");
});

it.each([
  ["3,8667", " 11.5 ", place(3.8667, 11.5)],
  ["3.8", "", undefined],
])("reads the coordinates %j and %j", (latitude, longitude, expected) => {
  const { extension } = edited({ latitude, longitude });
  // Half a place isn't stored: with the longitude emptied, the old place goes and the other
  // extension stays. `filter` removes the undefined from the expected list.
  expect(extension).toEqual([STORED.extension?.[0], expected].filter(Boolean));
});

// Coordinates go before the text and the text before the parts. The district isn't part of the
// query, so by itself it gives no link.
it.each<[string, FhirAddress, string | undefined]>([
  ["its coordinates", { ...STORED, text: "Somewhere" }, "4,9"],
  ["its text", { text: "Rue 12, Douala", city: "Douala" }, "Rue 12, Douala"],
  ["its parts", { line: ["Rue 12"], district: "Akwa", city: "Douala", country: "CM" }, "Rue 12, Douala, CM"],
  ["its parts when the text is bare", { text: "-,   ", country: "CM" }, "CM"],
  ["nothing", { district: "Akwa" }, undefined],
])("looks an address up by %s", (_, address, query) => {
  const url = addressMapUrl(address);
  expect(url ? new URL(url).searchParams.get("query") : undefined).toBe(query);
});

function Page({ onSubmit }: { onSubmit: (cities: (string | undefined)[]) => void }) {
  // `handleSubmit` sees the list of the render it was made in, so the new cities reach `onSubmit`
  // only if submitting waits for the page to be drawn again.
  const [address, setAddress] = useState([STORED, { city: "Paris" }]);
  return (
    <AddressInput
      id="a"
      address={address}
      setAddress={setAddress}
      handleSubmit={() => onSubmit(address.map(({ city }) => city))}
    />
  );
}

it("submits the list with the change in it", async () => {
  const onSubmit = jest.fn();
  draw(<Page onSubmit={onSubmit} />);

  fireEvent.changeText(screen.getByDisplayValue("Douala"), "Kribi");
  fireEvent.press(screen.getAllByTestId("a-cancelsavedelete-save")[0]);
  await waitFor(() => expect(onSubmit).toHaveBeenLastCalledWith(["Kribi", "Paris"]));

  // A press on a disabled button does nothing, so the test waits until delete can be used after
  // the save.
  await waitFor(() => expect(screen.getAllByTestId("a-cancelsavedelete-delete")[0]).toBeEnabled());
  fireEvent.press(screen.getAllByTestId("a-cancelsavedelete-delete")[0]);
  await waitFor(() => expect(onSubmit).toHaveBeenLastCalledWith(["Paris"]));
});

it("keeps what is being typed in one address when another is deleted", async () => {
  draw(<Page onSubmit={jest.fn()} />);
  fireEvent.changeText(screen.getByDisplayValue("Paris"), "Lyon");
  // The async `act` lets the promises started by the deletion settle before the fields are looked
  // at.
  await act(async () => void fireEvent.press(screen.getAllByTestId("a-cancelsavedelete-delete")[0]));
  // "Lyon" was never saved and lives in its card's draft alone, so it is still there only if that
  // card was kept.
  expect(screen.getByDisplayValue("Lyon")).toBeOnTheScreen();
  expect(screen.queryByDisplayValue("Douala")).toBeNull();
});

it("refuses a latitude in degrees and minutes under its field", () => {
  draw(<Page onSubmit={jest.fn()} />);
  const latitude = screen.getByDisplayValue("4");
  fireEvent.changeText(latitude, "3°52'N");
  expect(screen.getByText("Enter a number in digits, such as 2.5")).toBeOnTheScreen();
  expect(screen.getAllByTestId("a-cancelsavedelete-save")[0]).toBeDisabled();
  // The comma is read as a decimal sign, and 3.866 differs from the stored 4, so there is
  // something to save.
  fireEvent.changeText(latitude, "3,866");
  expect(screen.queryByText(/^Enter a number/)).toBeNull();
  expect(screen.getAllByTestId("a-cancelsavedelete-save")[0]).toBeEnabled();
});

/*
 * Checks that a language stays on the page after its first save was refused and that pressing save
 * sends it again.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Practitioner } from "fhir/r4";
import { draw } from "#/testing/draw";
import { Communication } from "./Communication";
import { type SaveDoctor, useProfileSave } from "./useProfileSave";

// Stands in for the picker with a text that picks "fr" when pressed. Jest hoists this call above
// the imports, which is why the factory fetches Text itself.
jest.mock("#/components/pickers/AddPicker", () => {
  const { Text } = jest.requireActual("react-native");
  return {
    AddPicker: ({ onChange }: { onChange: (code: string) => void }) => (
      <Text onPress={() => onChange("fr")}>French</Text>
    ),
  };
});

const doctor: Practitioner = { resourceType: "Practitioner", id: "d" };

/**
 * Uses the real useProfileSave, so that the refusal takes the same way as on the profile page.
 */
const Page = ({ onSave }: { onSave: SaveDoctor }) => (
  <Communication doctor={doctor} save={useProfileSave(doctor, onSave)} />
);

test("a new language that was refused can be saved again", async () => {
  // The first call is refused with false; later ones answer with the edited practitioner as the
  // stored one.
  const onSave = jest
    .fn()
    .mockResolvedValueOnce(false)
    .mockImplementation(async (edited) => edited);
  draw(<Page onSave={onSave} />, { tenant: { type: "ehr" } });
  // Picking the language already triggers the first save. The async act lets the refusal settle
  // before the save button is looked up.
  await act(async () => void fireEvent.press(screen.getByText("French")));
  expect(onSave).toHaveBeenCalledTimes(1);
  await act(async () => void fireEvent.press(screen.getByTestId(/cancelsavedelete-save$/)));
  expect(onSave).toHaveBeenCalledTimes(2);
});

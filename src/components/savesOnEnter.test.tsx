/*
 * Checks that six entry forms send one save, and no second, while the first is still unanswered,
 * whether the user presses Enter or the save button. A table supplies each form with the text that
 * its field shows at first, and one test body runs over all rows. The save handler returns a
 * promise that the test settles by hand, so a form stays busy for as long as the checks need.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { draw } from "#/testing/draw";
import { AddressCardInput } from "./address/AddressCardInput";
import { PhoneNumberInput } from "./inputs/PhoneNumberInput";
import { QualificationItem } from "./organization/doctor/QualificationItem";
import { EmergencyContactCard } from "./patients/EmergencyContactCard";
import { OfficialDocumentCard } from "./patients/OfficialDocumentEntry";
import { PersonalInfo } from "./patients/PersonalInfo";

type Save = () => Promise<unknown>;

const own = { id: "entry", title: "", index: 0, onDelete: jest.fn() };

/**
 * The second text is what the field displays, which isn't always what is stored: "237 699112233"
 * shows as "699112233", and "passport:237:AB12" as "AB12".
 */
const ENTRIES: [string, string, (onSave: Save) => ReactElement][] = [
  [
    "an address",
    "Douala",
    (onSave) => <AddressCardInput {...own} address={{ city: "Douala" }} onSave={onSave} />,
  ],
  [
    "a phone number",
    "699112233",
    (onSave) => <PhoneNumberInput id="entry" cancelSave value="237 699112233" onChange={onSave} />,
  ],
  [
    "an emergency contact",
    "Aaron",
    (onSave) => <EmergencyContactCard {...own} contact={{ name: { given: ["Aaron"] } }} onSave={onSave} />,
  ],
  [
    "a qualification",
    "Paediatrics",
    (onSave) => <QualificationItem {...own} item={{ code: { text: "Paediatrics" } }} onSave={onSave} />,
  ],
  [
    "a document",
    "AB12",
    (onSave) => (
      <OfficialDocumentCard
        index={0}
        entry={{
          ...own,
          key: "0",
          document: { url: "officialdocument-0", valueString: "passport:237:AB12" },
          onSave,
        }}
      />
    ),
  ],
  [
    "a person",
    "Aaron",
    (onSave) => (
      <PersonalInfo
        patient={{ resourceType: "Patient", name: [{ given: ["Aaron"] }], birthDate: "1990-01-01" }}
        onSave={onSave}
      />
    ),
  ],
];

it.each(ENTRIES)(
  "%s is sent once by Enter and the save button, and can be sent again",
  async (_, text, entry) => {
    // Each call of onSave puts the resolver of its own promise here, so answer settles the newest
    // save.
    let answer: (isSaved: boolean) => void = () => undefined;
    const onSave = jest.fn(() => new Promise<boolean>((resolve) => (answer = resolve)));
    draw(entry(onSave));
    const field = screen.getByDisplayValue(text);
    const saveButton = () => screen.getByTestId(/-cancelsave(delete)?-save$/);
    fireEvent.changeText(field, `${text}4`);

    fireEvent(field, "submitEditing");
    expect(saveButton()).toBeBusy();
    // The first save is still pending, so neither the button nor a second Enter may add a call.
    fireEvent.press(saveButton());
    fireEvent(field, "submitEditing");
    expect(onSave).toHaveBeenCalledTimes(1);

    // An answer of false means not saved: the form must leave its busy state and let the next
    // press through as call 2.
    await act(async () => answer(false));
    fireEvent.press(saveButton());
    expect(onSave).toHaveBeenCalledTimes(2);
  },
);

/*
 * Plays short step lists against the services block and compares what the server ends up holding
 * with what the rows show. Page stands in for the host: it passes each save through
 * useConsultationHost to a fake server, which queues the request until a "stored" or "refused"
 * step answers it. So edits, deletions and leaving the page can fall between a save and its
 * answer. Unsaved entries outlive the page, which is why the tests also read them through
 * unsavedEntries and withoutDeleted.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Encounter } from "fhir/r4";
import { useState } from "react";
import { TextInput } from "react-native";
import { codeableConceptCode } from "#/fhir/display";
import { draw } from "#/testing/draw";
import { dropEntries, unsavedEntries, withoutDeleted } from "./consultation/unsavedEntries";
import { useConsultationHost } from "./consultation/useConsultationHost";
import { HealthcareServiceBlock } from "./HealthcareServiceBlock";

interface Picker {
  id: string;
  value?: string;
  onChange: (code: string) => void;
}
/**
 * The name must begin with "mock", since Jest lifts jest.mock above the imports and lets its
 * factory refer only to outside variables named so. The factories wrap it in a function, so it is
 * read at the first draw, when the constant has its value.
 */
const mockPicker = ({ id, value, onChange }: Picker) => (
  <TextInput testID={id} value={value} onChangeText={onChange} />
);
jest.mock("#/components/pickers/Select", () => ({ Select: (picker: Picker) => mockPicker(picker) }));
jest.mock("#/components/pickers/AddPicker", () => ({ AddPicker: (picker: Picker) => mockPicker(picker) }));

/** Answers when it is told to. */
interface Server {
  /**
   * Changes only when a request is answered with true, so after a refusal it still holds the
   * former consultation.
   */
  stored: Encounter;
  /**
   * Waiting answers, oldest first. A save stays pending until its function is called.
   */
  requests: ((isStored: boolean) => void)[];
  show?: (consultation: Encounter) => void;
}

function Page({ server }: { server: Server }) {
  const [consultation, setConsultation] = useState(server.stored);
  // Set again at each draw, so a page opened later receives the answers to requests that an
  // earlier page sent.
  server.show = setConsultation;
  const { onSave } = useConsultationHost(consultation, {
    onSave: (changed) =>
      new Promise((resolve) =>
        server.requests.push((isStored) => {
          if (isStored) {
            // The stored state is replaced before the page is told and before the promise
            // resolves. With no page open, show is undefined, and the next page starts from this
            // state.
            server.stored = changed;
            server.show?.(changed);
          }
          resolve(isStored);
        }),
      ),
  });
  return (
    <HealthcareServiceBlock
      editable
      id="services"
      healthcareServices={consultation.type}
      consultation={consultation}
      setConsultation={onSave}
    />
  );
}

const fields = () => screen.queryAllByTestId("services-item-code");
const buttons = (name: string) => screen.queryAllByTestId(`services-item-cancelsavedelete-${name}`);

/** "choose 0 b" chooses b in the first row. */
async function take(step: string, server: Server) {
  // With two words the code falls back to the second one: "add b" gives place "b" and code "b",
  // while "choose 0 b" gives place "0" and code "b".
  const [name, place, code = place] = step.split(" ");
  const steps: Record<string, () => unknown> = {
    choose: () => fireEvent.changeText(fields()[Number(place)], code),
    add: () => fireEvent.changeText(screen.getByTestId("services-temp"), code),
    // Answers the oldest waiting request. If none is waiting, the step does nothing.
    stored: () => act(() => server.requests.shift()?.(true)),
    refused: () => act(() => server.requests.shift()?.(false)),
    open: () => draw(<Page server={server} />, { tenant: { type: "ehr" } }),
    leave: () => {
      screen.unmount();
      server.show = undefined;
    },
  };
  // Steps that aren't in the table are names of buttons: "delete 1" presses the delete button of
  // the second row.
  const press = () => fireEvent.press(buttons(name)[Number(place)]);
  (steps[name] ?? press)();
  // Lets promises and short timers run out inside act, so that the next step meets a settled page.
  await act(() => jest.advanceTimersByTimeAsync(5));
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** A star stands behind what isn't saved. */
test.each<[order: string, first: string, steps: string[], stored: string, shown?: string]>([
  [
    "another one is chosen before the answer",
    "a",
    ["choose 0 b", "save 0", "choose 0 c", "stored"],
    "b",
    "c*",
  ],
  ["it is taken back before the answer", "a", ["choose 0 b", "save 0", "choose 0 a", "stored"], "b", "a*"],
  ["it is refused", "a", ["choose 0 b", "save 0", "choose 0 c", "refused"], "a", "c*"],
  [
    "another row is saved meanwhile",
    "a,b",
    ["choose 0 x", "save 0", "choose 0 y", "choose 1 z", "save 1", "stored", "stored"],
    "x,z",
    "y*,z",
  ],
  [
    "both rows become the same",
    "a,b",
    ["choose 0 x", "save 0", "choose 1 x", "save 1", "stored", "stored"],
    "x,x",
  ],
  [
    "the row above is deleted meanwhile",
    "a,b",
    ["choose 1 x", "save 1", "delete 0", "choose 0 y", "stored", "stored"],
    "x",
    "y*",
  ],
  [
    "the page is left and opened again before the answer",
    "a,b",
    ["choose 0 x", "save 0", "choose 0 y", "leave", "open", "stored"],
    "x,b",
    "y*,b",
  ],
  [
    "the page is left and opened again after the answer",
    "a,b",
    ["choose 0 x", "save 0", "choose 0 y", "leave", "stored", "open"],
    "x,b",
    "y*,b",
  ],
  ["the same one is added twice at once", "a", ["add b", "add b", "stored", "stored"], "a,b,b"],
  ["an addition is refused", "a", ["add b", "refused"], "a", "a,b*"],
  ["a refused addition is saved again", "a", ["add b", "refused", "save 1", "stored"], "a,b"],
  ["a refused addition is deleted", "a", ["add b", "refused", "delete 1"], "a"],
])("%s", async (order, first, steps, stored, shown = stored) => {
  // "a,b" becomes two services, coded a and b.
  const type = first.split(",").map((code) => ({ coding: [{ code }], text: code }));
  // Each case has a consultation id of its own, so that entries kept outside the page can't be
  // mistaken for those of another case.
  const id = `visit in which ${order}`;
  const visit: Encounter = { resourceType: "Encounter", id, class: {}, status: "in-progress", type };
  const server: Server = { stored: visit, requests: [] };
  for (const step of ["open", ...steps]) await take(step, server);

  // A disabled save button is the sign that a row has nothing left to save.
  const isSaved = (place: number) => buttons("save")[place].props.accessibilityState.disabled;
  const rows = fields().map(({ props }, place) => `${props.value}${isSaved(place) ? "" : "*"}`);
  const codes = server.stored.type?.map(codeableConceptCode);
  expect({ stored: codes?.join(), shown: rows.join() }).toEqual({ stored, shown });
  // The cases leave at most one starred row, hence one entry or none.
  expect(unsavedEntries(server.stored)).toHaveLength(shown.includes("*") ? 1 : 0);
  // Clears what the case left behind, and shows that dropping the entries leaves none.
  act(() => dropEntries(server.stored));
  expect(unsavedEntries(server.stored)).toEqual([]);
});

test("one whose deletion was refused is there again, but not in a consultation that is finished unseen", async () => {
  const type = ["a", "b"].map((code) => ({ coding: [{ code }] }));
  const stored: Encounter = { resourceType: "Encounter", id: "left", class: {}, status: "in-progress", type };
  const server: Server = { stored, requests: [] };
  for (const step of ["open", "delete 0", "leave", "refused"]) await take(step, server);
  // While the page is closed, the refused deletion still counts: the stored consultation has a and
  // b, but withoutDeleted gives only b.
  expect(withoutDeleted(stored)).toEqual({ ...stored, type: [type[1]] });
  await take("open", server);
  expect(fields().map(({ props }) => props.value)).toEqual(["a", "b"]);
  // Opening the page brought the row back into sight, so the deletion no longer applies and
  // nothing is taken out.
  expect(withoutDeleted(stored)).toEqual(stored);
});

/*
 * Draws TestDispenseList with a laboratory request and checks which interpreter it names and what
 * reaches `onSave` after results and conclusions are typed, saved, refused or deleted. The tests
 * play the host: `onSave` receives a function from test to test, and they apply it themselves to
 * see what would be stored. Where a request needs an id, each test uses a different one, because
 * unsaved work is resumed by reference and outlives the page.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { DiagnosticReport, FhirResource, ServiceRequest } from "fhir/r4";
import Toast from "react-native-toast-message";
import { draw } from "#/testing/draw";
import { TestDispenseList } from "./TestDispenseList";

/**
 * Has no "results" extension, so the contained report is the one read. The only result has an id
 * but no value yet.
 */
const bloodCount: ServiceRequest = {
  resourceType: "ServiceRequest",
  status: "active",
  intent: "order",
  subject: { reference: "Patient/1" },
  contained: [
    {
      resourceType: "DiagnosticReport",
      status: "partial",
      code: { text: "Blood count" },
      resultsInterpreter: [{ reference: "Practitioner/p", display: "Dr Ngo" }],
    },
    { resourceType: "Observation", id: "o", status: "registered", code: { text: "Haemoglobin" } },
  ],
};

/**
 * Names an organization and no person; the second case of the table adds the practitioner.
 */
const post = { resourceType: "PractitionerRole", organization: { display: "Acme" } } as const;

// The first string only completes the title of the test, the second is the text expected on the
// screen.
test.each<[string, string, FhirResource]>([
  ["a laboratory", "Acme", { resourceType: "Organization", name: "Acme" }],
  ["somebody in a post", "Dr Ngo", { ...post, practitioner: { display: "Dr Ngo" } }],
  ["a post without a person", "Acme", post],
])("a report interpreted by %s names it", (_by, name, resource) => {
  // The resource is embedded in the reference, so the report alone has to yield the name.
  const resultsInterpreter = [{ reference: `${resource.resourceType}/p`, resource }];
  const report = { ...bloodCount.contained?.[0], resultsInterpreter } as DiagnosticReport;
  // Drawn without `editable`, so a name found in the report makes the list of practitioners
  // unnecessary.
  draw(<TestDispenseList item={{ ...bloodCount, contained: [report] }} />);
  expect(screen.getByText(name)).toBeTruthy();
});

test("a report isn't saved over a result that is still being typed", async () => {
  const showToast = jest.spyOn(Toast, "show").mockImplementation(() => undefined);
  const onSave = jest.fn(async (_: (test: ServiceRequest) => ServiceRequest) => true);
  draw(<TestDispenseList editable item={bloodCount} onSave={onSave} />);
  const press = (id: string) => act(async () => void fireEvent.press(screen.getByTestId(id)));

  // The value is typed but its card isn't saved, which leaves the result pending. Saving the
  // report then has to stop before `onSave` and show an error.
  fireEvent.changeText(screen.getByLabelText("Value"), "negative");
  await press("ui-testdispenselist-cancelsavedelete-save");
  expect(onSave).not.toHaveBeenCalled();
  expect(showToast).toHaveBeenCalledWith(expect.objectContaining({ type: "error" }));

  // Saving the card first moves the value into the report's entries, after which the same press on
  // the report gets through.
  await press("ui-observationblock-cancelsavedelete-save");
  await press("ui-testdispenselist-cancelsavedelete-save");
  // The first argument of the call is the edit itself, applied here to the request as it was.
  expect(onSave.mock.calls[0][0](bloodCount)).toEqual(
    expect.objectContaining({
      contained: [expect.anything(), expect.objectContaining({ id: "o", valueString: "negative" })],
    }),
  );
});

test("what is entered while a report is being saved stays, also where its page is left", async () => {
  // Holds one answer function for each call of `onSave`, so the test decides when a save ends and
  // whether it succeeded.
  const asked: ((answer: boolean) => void)[] = [];
  // Plays the host's stored copy and changes only when a save is answered with true.
  let test: ServiceRequest = { ...bloodCount, id: "t" };
  const onSave = (edit: (test: ServiceRequest) => ServiceRequest) =>
    new Promise<boolean>((resolve) => {
      // The edit is applied when the answer comes and not when saving starts, so it meets the test
      // as it stands by then.
      asked.push((isStored) => {
        if (isStored) test = edit(test);
        resolve(isStored);
      });
    });
  const open = () => draw(<TestDispenseList editable item={test} onSave={onSave} />);
  const press = (id: string) => act(async () => void fireEvent.press(screen.getByTestId(id)));
  const enter = async (value: string) => {
    fireEvent.changeText(screen.getByLabelText("Value"), value);
    await press("ui-observationblock-cancelsavedelete-save");
  };
  const shown = () =>
    [screen.getByLabelText("Value"), screen.getByLabelText("Conclusion")].map(({ props }) => props.value);

  // "positive" is being saved while "negative" and a conclusion are entered. Once that save
  // succeeds, the store holds "positive", but the page must go on showing the later entries.
  const page = open();
  await enter("positive");
  await press("ui-testdispenselist-cancelsavedelete-save");
  await enter("negative");
  fireEvent.changeText(screen.getByLabelText("Conclusion"), "Call her today");
  await act(async () => asked[0](true));
  page.rerender(<TestDispenseList editable item={test} onSave={onSave} />);
  expect(shown()).toEqual(["negative", "Call her today"]);
  expect(test.contained?.[1]).toMatchObject({ valueString: "positive" });

  // This second save is refused after the page has gone. Nothing is stored, and the page opened
  // next must still show what was typed, ready for a third save.
  await press("ui-testdispenselist-cancelsavedelete-save");
  page.unmount();
  await act(async () => asked[1](false));
  open();
  expect(shown()).toEqual(["negative", "Call her today"]);
  await press("ui-testdispenselist-cancelsavedelete-save");
  await act(async () => asked[2](true));
  expect(test.contained).toMatchObject([{ conclusion: "Call her today" }, { valueString: "negative" }]);
});

test("a deleted result leaves the report, also where the host has read the test anew", async () => {
  const onSave = jest.fn(async (_: (test: ServiceRequest) => ServiceRequest) => true);
  draw(<TestDispenseList editable item={{ ...bloodCount, id: "d" }} onSave={onSave} />);
  const press = (id: string) => act(async () => void fireEvent.press(screen.getByTestId(id)));
  await press("ui-observationblock-cancelsavedelete-delete");
  await press("ui-testdispenselist-cancelsavedelete-save");
  const [report, haemoglobin] = bloodCount.contained ?? [];
  // The added language makes this result differ in content from the one that was deleted, so the
  // edit has to recognize it by its id.
  const readAnew = {
    ...bloodCount,
    contained: [report, { ...haemoglobin, language: "en" }],
  } as ServiceRequest;
  // Only the report is left; the result "o" is gone.
  expect(onSave.mock.calls[0][0](readAnew).contained).toHaveLength(1);
});

/*
 * Tests the rules by which a record sorts, shows and updates its entries. The pure list functions
 * are called directly with small resources, while the summary and the review form are drawn and
 * pressed as a user would. The race between two reads is played out with a promise that the test
 * settles by hand.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Encounter, MedicationRequest, MedicationStatement } from "fhir/r4";
import { draw } from "#/testing/draw";
import { ConsultationReview } from "../consultations/ConsultationReview";
import { Summary } from "../history/Summary";
import { openResolved } from "./openResolved";
import { completedTreatments, finishedConsultations } from "./recordSections";

/**
 * Without a start the period is left out altogether, which makes the encounter undated.
 */
const consultation = (id: string, start?: string, status: Encounter["status"] = "finished"): Encounter => ({
  resourceType: "Encounter",
  id,
  status,
  class: {},
  ...(start && { period: { start } }),
});

test("lists what is over, the newest first and before it what has no date", () => {
  const consultations = [
    consultation("old", "2020-01-01"),
    consultation("new", "2024-01-01"),
    consultation("planned", "2023-01-01", "planned"),
    consultation("undated"),
  ];
  // "planned" is dropped for its status. "undated" counts as now, which is later than 2024, so it
  // leads; the other two follow by their start.
  expect(finishedConsultations({ consultations }).map(({ id }) => id)).toEqual(["undated", "new", "old"]);
  // No request here has an authoredOn, so all tie at the same moment and the stable sort keeps
  // them in the order in which they were given.
  const request = (id: string, extension?: MedicationRequest["extension"]): MedicationRequest => ({
    resourceType: "MedicationRequest",
    id,
    status: "active",
    intent: "order",
    subject: {},
    extension,
  });
  // "ended" is still active by its own status, and only the extension makes it completed.
  // "forbidden" is active too but counts as past because it must not be given.
  const medicationRequests = [
    request("going"),
    request("ended", [{ url: "status", valueCode: "completed" }]),
    { ...request("stopped"), status: "stopped" as const },
    { ...request("forbidden"), doNotPerform: true },
    { ...request("never valid"), status: "entered-in-error" as const },
  ];
  const past = completedTreatments({ medicationRequests });
  // "going" is current and "never valid" is neither forbidden, completed nor stopped, so both stay
  // out.
  expect(past.map(({ id }) => id)).toEqual(["ended", "stopped", "forbidden"]);
});

// The flag tells whether the summary must show the medicine; if not, it must be among the past
// treatments.
test.each<[MedicationStatement["status"], isCurrent: boolean]>([
  ["active", true],
  ["unknown", true],
  ["on-hold", true],
  ["intended", false],
  ["completed", false],
  ["stopped", false],
  ["not-taken", false],
])("a reported medicine that is %s stands in one list of the record", (status, isCurrent) => {
  const medicationCodeableConcept = { text: "Artemisia tea" };
  const data = {
    medicationStatements: [
      {
        resourceType: "MedicationStatement" as const,
        id: "m",
        status,
        subject: {},
        medicationCodeableConcept,
      },
    ],
  };
  // Both places get the same data, so a status that fell into neither list, or into both, would
  // fail one of the two expectations.
  draw(<Summary data={data} />);
  expect(screen.queryAllByText("Artemisia tea")).toHaveLength(isCurrent ? 1 : 0);
  expect(completedTreatments(data)).toHaveLength(isCurrent ? 0 : 1);
});

test("drops what was read of an entry that is no longer the one shown", async () => {
  let shown: Encounter | undefined;
  // Stands in for a React state setter: a function is applied to the value shown at that moment,
  // which openResolved needs for its comparison.
  const setShown = (change: unknown) => {
    shown = typeof change === "function" ? change(shown) : (change as Encounter);
  };
  // Filled in when the first read starts. That happens before openResolved returns its promise, so
  // the function is ready to call below.
  let answerFirst: (full: Encounter) => void = () => undefined;
  const first = openResolved(
    consultation("a"),
    () => new Promise((resolve) => (answerFirst = resolve)),
    setShown,
  );
  const full = consultation("b", "2024-01-01");
  // "b" is opened while "a" is still being read, and is shown in full once this is awaited.
  await openResolved(consultation("b"), async () => full, setShown);
  // The late answer finds "b" shown instead of the "a" it was read for, so the updater returns
  // what is there.
  answerFirst(consultation("a", "2024-01-01"));
  // Without this wait, the expectation could run before the late answer was handled and would pass
  // for nothing.
  await first;
  expect(shown).toBe(full);
});

test("offers a review once, and keeps what was written if it can't be sent", async () => {
  // The first attempt is refused with false, the second answers with a stored review.
  const onAddReview = jest.fn().mockResolvedValueOnce(false).mockResolvedValueOnce({ id: "r" });
  draw(
    <ConsultationReview consultationId="a" onAddReview={onAddReview} onCheckReviewed={async () => false} />,
  );
  // Found asynchronously, because the button depends on the answer of onCheckReviewed.
  fireEvent.press(await screen.findByRole("button", { name: "Review" }));
  fireEvent.press(screen.getByRole("radio", { name: "4 / 5" }));
  // The async act lets the answer of onAddReview settle and the form redraw before the next
  // expectation.
  const send = () => act(async () => fireEvent.press(screen.getByTestId("ui-reviewinput-submit")));
  await send();
  // After the refusal the form is still open with its rating, so it can be sent again without
  // choosing anew.
  expect(screen.getByRole("radio", { name: "4 / 5", checked: true })).toBeTruthy();
  await send();
  expect(onAddReview).toHaveBeenLastCalledWith("a", { rating: 4, comment: "" });
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();

  // The new key mounts a fresh form, so the missing button is due to the check for "b" and not to
  // the state left from "a".
  await act(async () =>
    screen.rerender(
      <ConsultationReview
        key="b"
        consultationId="b"
        onAddReview={onAddReview}
        onCheckReviewed={async () => true}
      />,
    ),
  );
  expect(screen.queryByRole("button", { name: "Review" })).toBeNull();
});

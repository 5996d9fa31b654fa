/*
 * Draws cards of many kinds of record and mostly compares all their texts, in reading order, with
 * an exact list, so that a text too many fails as surely as one missing. The fixtures hold just
 * the fields that a case needs. Where the language changes, the change is wrapped in act, so that
 * mounted cards have drawn again before they are read.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type * as Fhir from "fhir/r4";
import { Condition, Consultation, LabRequest, Procedure } from "#/components/clinical/clinicalCards";
import { Policy } from "#/components/insurance/Policy";
import { PolicyCoverage } from "#/components/insurance/PolicyCoverage";
import { Department } from "#/components/organization/Department";
import { Staff } from "#/components/organization/Staff";
import { User } from "#/components/organization/User";
import { i18n } from "#/i18n/i18n";
import { draw, openAt } from "#/testing/draw";
import { CodeSystem, Organization } from "./catalogueCards";
import { Notification } from "./Notification";

/** All texts of the card, in reading order. */
function texts(): string[] {
  // A text with interpolated values has several string children, so they are joined. Nested
  // elements are not strings and are dropped here, which keeps a wrapper from repeating the words
  // of the texts inside it.
  return screen.queryAllByText(/./).flatMap(({ children }) => {
    const text = children.filter((child) => typeof child === "string").join("");
    return text ? [text] : [];
  });
}

const condition = {
  resourceType: "Condition",
  id: "c1",
  code: { text: "Malaria" },
  category: [{ text: "Diagnosis" }, { text: "Infection" }],
  recordedDate: "2025-03-04T09:05:00",
  subject: {},
} as Fhir.Condition;

test("a record's card is known by the record and tells it in the language in use", async () => {
  draw(<Condition id="list-0" item={condition} />);
  // The id of the record wins over "list-0", the one given by the card's place.
  expect(screen.getByTestId("c1")).toBeOnTheScreen();
  expect(texts()).toEqual(["March 4, 2025 9:05 AM", "Malaria", "Diagnosis, Infection"]);

  // The card stays mounted, so its date has to be written anew by the language change alone.
  await act(() => i18n.changeLanguage("fr"));
  expect(texts()[0]).toBe("4 mars 2025 09:05");
});

test("no date is made up where the record has none, nor a time where it has only a day", () => {
  draw(
    <>
      <Condition item={{ ...condition, recordedDate: undefined }} />
      <CodeSystem item={{ resourceType: "CodeSystem", status: "active", content: "complete" }} />
      <Procedure
        item={{ resourceType: "Procedure", status: "completed", subject: {}, performedString: "last spring" }}
      />
      <LabRequest />
    </>,
  );
  // The first card alone adds texts: the code system has neither name nor date, "last spring" is
  // not shown as a date, and the lab request has no record at all.
  expect(texts()).toEqual(["Malaria", "Diagnosis, Infection"]);

  // A date without a time part must not come out as midnight.
  screen.rerender(<Condition item={{ ...condition, recordedDate: "2025-03-04" }} />);
  expect(texts()[0]).toBe("March 4, 2025");
});

test("a consultation and an organization show an outline until they are there", () => {
  draw(
    <>
      <Consultation id="banner" />
      <Organization />
    </>,
  );
  // The outline does not carry the id that the card was given, so finding the id means that the
  // record is there.
  expect(screen.queryByTestId("banner")).toBeNull();
  const visit = { resourceType: "Encounter", id: "e1", type: [{ text: "Check-up" }] } as Fhir.Encounter;
  draw(<Consultation id="banner" item={visit} />);
  // Unlike the condition above, the consultation keeps the id of its place, although the record
  // has "e1".
  expect(screen.getByTestId("banner")).toBeOnTheScreen();
  expect(texts()).toEqual(["Check-up"]);
});

test.each(["cancelled", "entered-in-error"] as const)(
  "a consultation that was %s says so",
  async (status) => {
    const visit: Fhir.Encounter = {
      resourceType: "Encounter",
      status,
      class: {},
      type: [{ text: "Check-up" }],
    };
    draw(<Consultation item={visit} />);
    for (const language of ["en", "fr"]) {
      await act(() => i18n.changeLanguage(language));
      // The expected word is looked up after the change of language, so one assertion serves both
      // languages.
      expect(texts()).toEqual([i18n.t(status), "Check-up"]);
      // The search texts are made outside any component, yet must follow the language in use as
      // the card does.
      expect(Consultation.texts(visit)).toContain(i18n.t(status));
    }
  },
);

test("a notification is marked until it is read, whatever its list says", () => {
  // The first payload has no text and must be passed over; the second holds the key "invoices",
  // which is shown as "Invoices".
  const news = {
    resourceType: "Communication",
    id: "n1",
    about: [{ reference: "Invoice/1" }],
    payload: [{ contentReference: {} }, { contentString: "invoices" }],
  } as unknown as Fhir.Communication;
  // Queries the screen at each call, so it also sees the state after a rerender.
  const isMarked = () => screen.getByTestId("n1").props.accessibilityState?.selected === true;

  draw(<Notification item={news} onPress={() => undefined} />);
  expect(texts()).toEqual(["Invoice", "Invoices"]);
  expect(isMarked()).toBe(true);
  // The list says selected, but the record has a received date, and the record decides.
  screen.rerender(
    <Notification selected item={{ ...news, received: "2025-01-01" }} onPress={() => undefined} />,
  );
  expect(isMarked()).toBe(false);
});

test("a department shows the counts that it has, its services to facilities only", () => {
  // The count of zero users must not appear in either list below, and the services appear only
  // once the tenant is of type "ehr".
  const department = {
    resourceType: "Organization",
    id: "d1",
    name: "Cardiology",
    extension: [
      { url: "users", valueInteger: 0 },
      { url: "services", valueInteger: 4 },
      { url: "policies", valueInteger: 3 },
    ],
  } as Fhir.Organization;
  draw(<Department item={department} />);
  expect(texts()).toEqual(["Cardiology", "3 policies"]);
  draw(<Department item={department} />, { tenant: { type: "ehr" } });
  expect(texts()).toEqual(["Cardiology", "4 services", "3 policies"]);
});

// A plain subscriber id such as "4471" comes first. One that is really a reference gives way to
// the identifier, "COV-1", and without an identifier the record's own id, "cov", is left.
test.each([
  ["4471", [{ value: "COV-1" }], "4471"],
  ["Patient/patient-001", [{ value: "COV-1" }], "COV-1"],
  ["Patient/patient-001", undefined, "cov"],
])("a coverage with the subscriber id %s is known by its number", (subscriberId, identifier, number) => {
  const coverage = { resourceType: "Coverage" as const, id: "cov", status: "active" as const };
  draw(<PolicyCoverage item={{ ...coverage, subscriberId, identifier, payor: [{ display: "Sahaba" }] }} />);
  expect(texts()).toEqual([number, "Active", "Sahaba"]);
});

test("a policy names its subscriber on small windows and leaves an open end open", () => {
  const policy: Fhir.Contract = {
    resourceType: "Contract",
    identifier: [{ value: "P-1" }],
    applies: { start: "2025-03-04" },
    subject: [{ display: "Bertrand Olinga" }],
  };
  draw(<Policy id="policy" withSubscriber item={policy} />);
  expect(texts()).toContain("Bertrand Olinga");
  // On the wide window the subscriber is gone from the card and the dates get labels; the expiry
  // label stands without a value, since the policy has no end.
  openAt(1400);
  screen.rerender(<Policy id="policy" withSubscriber item={{ ...policy }} />);
  expect(texts()).toEqual(["P-1", "Signing date", "04/03/2025", "Expiry date"]);
  // In this form the period is one text, with "…" in the place of the missing end.
  screen.rerender(<Policy showSubscriber={false} item={policy} />);
  expect(texts()).toEqual(["04/03/2025 - …", "Policy N° P-1"]);
});

test("people are told with their roles, and by their initials on a tile", () => {
  // The blank first name must not supply the initial: it comes from "biyong" and is capitalized to
  // "B".
  const user = {
    id: "u1",
    firstName: " ",
    lastName: "biyong",
    extension: [
      { url: "roles", valueCode: "Doctor" },
      { url: "roles", valueCode: "Nurse" },
    ],
  };
  const roles = [i18n.t("user_roles.Doctor"), i18n.t("user_roles.Nurse")];
  const onDetail = jest.fn();
  draw(<User item={user} />);
  // The first text is left out of the comparison; "Inactive" is expected because the user has no
  // active flag.
  expect(texts().slice(1)).toEqual([...roles, "Inactive"]);
  draw(<Staff id="tile" item={user} onDetail={onDetail} />);
  // The initials are hidden from accessibility, so the query has to ask for hidden elements, and
  // the list of texts below does not contain "B".
  expect(screen.getByText("B", { includeHiddenElements: true })).toBeOnTheScreen();
  expect(texts()).toEqual(["biyong", ...roles]);
  // The tile is found by the id of its place, not by "u1", and hands the whole user to the
  // callback.
  fireEvent.press(screen.getByTestId("tile"));
  expect(onDetail).toHaveBeenCalledWith(user);
});

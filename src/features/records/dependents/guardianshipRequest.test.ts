/*
 * Pins down the pure helpers behind the guardianship form: which entries make a request, how phone
 * numbers are shown and which facilities are offered. The request cases vary two starting states,
 * the empty one and a complete declaration, so each row shows the effect of a small change.
 */
import {
  facilityOptions,
  formatPhone,
  type GuardianshipFormState,
  NO_GUARDIANSHIP,
  relatedFacilities,
  resolveGuardianshipRequest,
} from "./guardianshipRequest";

/**
 * Complete for a declaration. Its phone number is there to show that a declaration leaves it out
 * of the request.
 */
const declared: GuardianshipFormState = {
  way: "guardianship",
  type: "mandate",
  attested: true,
  facility: "clinic",
  phoneNumber: "237 612345678",
};
const [first, second] = [{ title: "judgement.pdf" }, { title: "card.png" }];

// Each row holds a title, the entries and the expected request, where undefined means incomplete.
test.each<[string, GuardianshipFormState, unknown]>([
  ["a code needs a phone number", NO_GUARDIANSHIP, undefined],
  [
    "an empty relationship goes along",
    { ...NO_GUARDIANSHIP, phoneNumber: "237 612345678", relationship: "" },
    { phoneNumber: "237 612345678", relationship: "" },
  ],
  [
    "only the first document is sent",
    { ...declared, documents: [first, second] },
    { type: "mandate", facility: "clinic", document: first },
  ],
  ["a declaration needs a type", { ...declared, type: "" }, undefined],
  ["a declaration needs the attestation", { ...declared, attested: false }, undefined],
  ["a declaration needs a facility", { ...declared, facility: "" }, undefined],
])("%s", (_, state, request) => {
  expect(resolveGuardianshipRequest(state)).toEqual(request);
});

// The plus needs more than nine digits: "237612345" has exactly nine and stays as it is, though it
// begins with 237.
test.each([
  ["+33 6 12-34", "+3361234"],
  ["237 612345678", "+237 612345678"],
  ["237612345", "237612345"],
  ["(6) 12 34 56 78", "612345678"],
])("%s is shown as %s", (phone, shown) => {
  expect(formatPhone(phone)).toBe(shown);
});

test("only facilities that know the patient are offered, by name or id", () => {
  // Enrolled alone is not enough, so "a" drops out; "b" has no name and is listed by its id.
  const facility = { enrolled: true, appointment: false, authorized: false, excluded: false };
  const related = relatedFacilities([
    { ...facility, tenantId: "a", name: "Unknown" },
    { ...facility, tenantId: "b", authorized: true },
    { ...facility, tenantId: "c", name: "Clinic", appointment: true },
  ]);
  expect(facilityOptions(related)).toEqual({ b: "b", c: "Clinic" });
});

/*
 * Checks the built-in value sets as loadValueSets returns them: which ids exist, how many codes
 * some of them hold, and which code system a coding names. SIZES and ASKED_FOR together list every
 * expected id, so adding or removing a set means changing one of them too.
 */
import { loadValueSets } from "./index";

/** How many codes the published lists hold, and how many we add to them. */
const SIZES = {
  "v3-Race": 921,
  "vision-product": 2,
  "medicationrequest-status": 8,
  "procedure-code": 53,
  "request-intent": 5,
  "request-status": 7,
  "servicerequest-category": 6,
  "body-site": 1009,
  "observation-code": 1019,
  "history-status": 4,
  "condition-outcome": 99,
};

/** Everything that a picker asks for beside the lists above. */
const ASKED_FOR = [
  "administrative-gender",
  "allergy-intolerance-criticality",
  "allergyintolerance-clinical",
  "allergyintolerance-code",
  "allergyintolerance-verification",
  "c80-practice-codes",
  "clinical-findings",
  "condition-category",
  "condition-clinical",
  "condition-code",
  "condition-severity",
  "condition-ver-status",
  "diagnosis-role",
  "event-status",
  "languages",
  "marital-status",
  "medication-codes",
  "network-member-type",
  "observation-category",
  "observation-vitalsignresult",
  "service-type",
  "subscriber-type",
  "v2-0063",
  "v3-Ethnicity",
  "v3-FamilyMember",
  "vaccine-code",
];

const contains = async (id: string) => (await loadValueSets()).ValueSet[id]?.expansion?.contains ?? [];

test("every value set that a picker asks for holds its codes, each once and with a label", async () => {
  const { ValueSet } = await loadValueSets();
  // Both sides are sorted and compared in full, so an id standing in both SIZES and ASKED_FOR
  // would appear twice and fail.
  expect(Object.keys(ValueSet).sort()).toEqual([...Object.keys(SIZES), ...ASKED_FOR].sort());
  for (const [id, valueSet] of Object.entries(ValueSet)) {
    const codings = valueSet?.expansion?.contains ?? [];
    const faulty = codings.filter(({ code, display }) => !code || code.includes(" ") || !display?.trim());
    // The id stands on both sides so that a failure names the set it came from.
    expect({ id, key: valueSet?.id, faulty }).toEqual({ id, key: id, faulty: [] });
    // Codes are compared without their system, so within vaccine-code a register code may not
    // repeat a CVX code either.
    expect({ id, distinct: new Set(codings.map(({ code }) => code)).size }).toEqual({
      id,
      distinct: codings.length,
    });
  }
});

test.each(Object.entries(SIZES))("%s holds %i codes", async (id, size) => {
  expect(await contains(id)).toHaveLength(size);
});

test("clinical codes carry the terminology that they belong to", async () => {
  const sites = await contains("body-site");
  expect(sites.find(({ code }) => code === "72216-2")?.system).toBe("http://loinc.org");
  expect(sites.find(({ code }) => code === "106004")?.system).toBe("http://snomed.info/sct");
  // This set is built without a system, so its codings hold just code and display, in the order of
  // the list.
  expect((await contains("request-status"))[0]).toEqual({ code: "draft", display: "Draft" });
});

test("the findings of a chest X-ray stand among the condition outcomes", async () => {
  const codes = (await contains("condition-outcome")).map(({ code }) => code);
  expect(codes[codes.indexOf("299007") + 1]).toBe("272741003");
});

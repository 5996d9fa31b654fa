/*
 * Tests the line of text that an observation is read as, and the code that tells what its result
 * means. The helpers build small FHIR elements, `observation` completes them, and `read` sets the
 * language before it formats, as the language is shared state and not an argument. The tables
 * therefore compare whole lines, with the order and the separators of value, interpretation,
 * range, parts and remarks. Only the last test asks `readObservation` itself, since `finding`
 * isn't part of the line.
 */
import type { CodeableConcept, Observation, ObservationComponent } from "fhir/r4";
import { fhirContext } from "./context";
import { formatObservationValue, readObservation } from "./observationReading";

// The language outlives a test, so it is taken back for those that don't set one, such as the
// last.
afterEach(() => {
  fhirContext.language = undefined;
});

const UCUM = "http://unitsofmeasure.org";
const LOINC = "http://loinc.org";
const SNOMED = "http://snomed.info/sct";
const MEANING = "http://terminology.hl7.org/CodeSystem/v3-ObservationInterpretation";
const ABSENT = "http://terminology.hl7.org/CodeSystem/data-absent-reason";

/**
 * Display and text are left out rather than empty, so that a row can show what is read from the
 * code alone: 10828004 without words still gives "Positive".
 */
const coded = (system: string, code: string, display?: string, text?: string): CodeableConcept => ({
  coding: [{ system, code, ...(display && { display }) }],
  ...(text && { text }),
});
/**
 * Without `unit` the readable unit has to come from the code, as "lb" from "[lb_av]".
 */
const ucum = (value: number, code: string, unit?: string) => ({
  value,
  code,
  system: UCUM,
  ...(unit && { unit }),
});
/**
 * Named in words only, so it is listed under that name and isn't taken for one of the two
 * pressures.
 */
const part = (text: string, value: Partial<ObservationComponent>): ObservationComponent => ({
  code: { text },
  ...value,
});
/**
 * Both parts carry their codes, but each value is up to the row. With two numbers they are joined
 * as "120/80 mmHg"; where one has only a reason for its absence, both are listed by name.
 */
const pressure = (systolic: Partial<ObservationComponent>, diastolic: Partial<ObservationComponent>) => [
  { code: coded(LOINC, "8480-6", "Systolic blood pressure"), ...systolic },
  { code: coded(LOINC, "8462-4", "Diastolic blood pressure"), ...diastolic },
];
/**
 * The fields come last, so a row can replace the status or the code, as the pulse does to be known
 * as a single sign.
 */
const observation = (fields: Partial<Observation>): Observation => ({
  resourceType: "Observation",
  status: "final",
  code: { text: "Test" },
  ...fields,
});
/**
 * Numbers and dates may be formatted with no-break spaces, narrow or wide. They become plain ones
 * here, so that the expected texts can be typed as they look.
 */
const read = (fields: Partial<Observation>, language = "en") => {
  fhirContext.language = language;
  return formatObservationValue(observation(fields)).replace(/[\u202f\u00a0]/g, " ");
};

// The curve shows the arithmetic: origin 1 and factor 0.5 turn 2, -4 and 6 into 2, -1 and 4, and
// "E" is no number and isn't counted, hence "3 readings, -1 - 4 mV". A nought and a "No" are
// results and mustn't be passed over as empty. The ratio has a colon only where neither side has a
// unit. The pulse ignores the pressures among its components, while a mean beside a pressure is
// still listed.
test.each<[string, Partial<Observation>, string]>([
  ["a number with its unit", { valueQuantity: ucum(11.2, "g/dL", "g/dL") }, "11.2 g/dL"],
  ["a comparator", { valueQuantity: { ...ucum(50, "{copies}/mL"), comparator: "<" } }, "< 50 copies/mL"],
  ["a unit in words alone", { valueQuantity: { value: 30000, unit: "copies/mL" } }, "30,000 copies/mL"],
  ["a unit as a code alone", { valueQuantity: ucum(185, "[lb_av]") }, "185 lb"],
  ["a unit written as its code", { valueQuantity: ucum(98.6, "[degF]", "[degF]") }, "98.6 °F"],
  ["a power of ten", { valueQuantity: ucum(4.5, "10*12/L", "10*12/L") }, "4.5 10¹²/L"],
  ["a score", { valueQuantity: ucum(7, "{score}", "{score}") }, "7"],
  ["a filtration rate", { valueQuantity: ucum(58, "mL/min/{1.73_m2}") }, "58 mL/min/1.73 m²"],
  ["a number that was computed", { valueQuantity: ucum(74.50511549377245, "kg") }, "74.51 kg"],
  ["a very small number", { valueQuantity: ucum(0.000123456, "g/L") }, "0.000123 g/L"],
  ["a nought", { valueQuantity: ucum(0, "mg/L", "mg/L") }, "0 mg/L"],
  ["words", { valueString: "Staphylococcus aureus" }, "Staphylococcus aureus"],
  ["yes", { valueBoolean: true }, "Yes"],
  ["no", { valueBoolean: false }, "No"],
  ["a whole number", { valueInteger: 3 }, "3"],
  ["a range", { valueRange: { low: ucum(5, "/uL"), high: ucum(10, "/uL") } }, "5 - 10 /µL"],
  ["a titre", { valueRatio: { numerator: { value: 1 }, denominator: { value: 128 } } }, "1:128"],
  [
    "a ratio of measures",
    { valueRatio: { numerator: ucum(5, "mg"), denominator: ucum(2, "mL") } },
    "5 mg / 2 mL",
  ],
  [
    "a curve",
    { valueSampledData: { origin: ucum(1, "mV"), period: 10, factor: 0.5, dimensions: 1, data: "2 -4 E 6" } },
    "3 readings, -1 - 4 mV",
  ],
  ["a time", { valueTime: "07:30:00" }, "07:30"],
  ["a day", { valueDateTime: "2025-03-14" }, "03/14/2025"],
  ["a period", { valuePeriod: { start: "2025-03-14", end: "2025-03-16" } }, "03/14/2025 - 03/16/2025"],
  ["a coded result", { valueCodeableConcept: coded(SNOMED, "10828004") }, "Positive"],
  [
    "a coded result that says more than its code",
    { valueCodeableConcept: coded(SNOMED, "10828004", "Positive", "Positive +++") },
    "Positive +++",
  ],
  [
    "a result with a remark",
    {
      valueCodeableConcept: coded(SNOMED, "260373001", "Detected"),
      note: [{ text: "repeat in 3 months" }, { text: "haemolysed" }],
    },
    "Detected · repeat in 3 months haemolysed",
  ],
  [
    "an antibiotic",
    { valueQuantity: { ...ucum(16, "ug/mL"), comparator: ">=" }, interpretation: [coded(MEANING, "R")] },
    ">= 16 µg/mL (Resistant)",
  ],
  [
    "an interpretation in the laboratory's words",
    { valueString: "3 colonies", interpretation: [{ text: "Probably contaminated" }] },
    "3 colonies (Probably contaminated)",
  ],
  [
    "ranges for different people",
    {
      valueQuantity: ucum(11.2, "g/dL"),
      interpretation: [coded(MEANING, "L", "Low")],
      referenceRange: [
        { low: ucum(12, "g/dL"), high: ucum(16, "g/dL"), appliesTo: [{ text: "Women" }] },
        { text: "13 to 17", appliesTo: [{ text: "Men" }] },
      ],
    },
    "11.2 g/dL (Low, Women: 12 - 16 g/dL; Men: 13 to 17)",
  ],
  [
    "a blood count",
    {
      component: [
        part("Haemoglobin", { valueQuantity: ucum(9, "g/dL"), interpretation: [coded(MEANING, "LL")] }),
        part("Platelets", { dataAbsentReason: coded(ABSENT, "error") }),
        part("Blasts", { valueBoolean: false }),
      ],
    },
    "Haemoglobin: 9 g/dL (Critical low), Platelets: Measurement failed, Blasts: No",
  ],
  ["no value, with its reason", { dataAbsentReason: coded(ABSENT, "not-performed") }, "Not done"],
  ["a reason in own words", { dataAbsentReason: { text: "Sample lost" } }, "Sample lost"],
  [
    "a mistake",
    { status: "entered-in-error", valueQuantity: ucum(7.2, "mmol/L") },
    "Entered in error: 7.2 mmol/L",
  ],
  ["an early result", { status: "preliminary", valueString: "No growth" }, "Preliminary result: No growth"],
  [
    "a blood pressure with its mean",
    {
      component: [
        ...pressure({ valueQuantity: ucum(120, "mm[Hg]") }, { valueQuantity: ucum(80, "mm[Hg]", "mmHg") }),
        part("Mean", { valueQuantity: ucum(93.3, "mm[Hg]") }),
      ],
    },
    "120/80 mmHg, Mean: 93.3 mmHg",
  ],
  [
    "a blood pressure in kilopascals",
    { component: pressure({ valueQuantity: ucum(16, "kPa") }, { valueQuantity: ucum(10.5, "kPa") }) },
    "16/10.5 kPa",
  ],
  [
    "a blood pressure in centimetres",
    {
      component: pressure(
        { valueQuantity: { value: 12.5, unit: "cmHg" } },
        { valueQuantity: { value: 8, unit: "cmHg" } },
      ),
    },
    "12.5/8 cmHg",
  ],
  [
    "half a blood pressure",
    {
      component: pressure(
        { valueQuantity: ucum(90, "mm[Hg]") },
        { dataAbsentReason: coded(ABSENT, "unsupported") },
      ),
    },
    "Systolic blood pressure: 90 mmHg, Diastolic blood pressure: Not measurable",
  ],
  [
    "a pulse with the remains of a blood pressure",
    {
      code: coded(LOINC, "8867-4"),
      valueQuantity: ucum(72, "/min"),
      component: pressure({ valueQuantity: ucum(120, "mm[Hg]") }, { valueQuantity: ucum(80, "mm[Hg]") }),
    },
    "72 /min",
  ],
  ["nothing", {}, ""],
])("reads %s", (_, fields, text) => {
  // The row without any fields also shows that a status alone, without a result, says nothing.
  expect(read(fields)).toBe(text);
});

// The words that came with a code are translated where they say no more than the code: "High" is
// read as "Élevé" and "Negative" as "Négatif". Number and status follow the language too.
test.each<[Partial<Observation>, string]>([
  [
    { valueQuantity: ucum(13500.5, "[IU]/L", "UI/L"), interpretation: [coded(MEANING, "H", "High")] },
    "13 500,5 UI/L (Élevé)",
  ],
  [{ valueCodeableConcept: coded(SNOMED, "260385009", "Negative", "Negative") }, "Négatif"],
  [{ valueBoolean: false, status: "entered-in-error" }, "Saisi par erreur: Non"],
])("reads %j in French", (fields, text) => {
  expect(read(fields, "fr")).toBe(text);
});

// The code decides and not the unit as written, so "mUI/mL" is read as "mIU/mL".
test("an English reader isn't shown French units", () => {
  expect(read({ valueQuantity: ucum(5, "m[IU]/mL", "mUI/mL") })).toBe("5 mIU/mL");
});

// A code is looked for first, then the text, trimmed and in small letters, among the names of both
// languages. The whole text has to be the name: " élevé" gives H, but "a little bit high" only
// contains one and gives an empty finding.
test.each([
  ["its code", [coded(MEANING, "H")], "H"],
  ["the word alone, in either language", [{ text: " élevé" }], "H"],
  ["words of its own", [{ text: "a little bit high" }], ""],
])("what a result means is known from %s", (_, interpretation, finding) => {
  // There is no coded value, so nothing but the interpretation can supply the finding.
  const result = { resourceType: "Observation", status: "final", code: {}, interpretation } as Observation;
  expect(readObservation(result).finding).toBe(finding);
});

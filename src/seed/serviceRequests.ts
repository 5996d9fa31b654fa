/*
 * Builds a fixed array of FHIR ServiceRequest resources; each entry except servicerequest-003
 * carries the matching DiagnosticReport in its `contained` list. Small builders turn short ids
 * into references and fill in what the reports have in common, and the array literal calls them
 * while the module loads. The constants they read must therefore stand above the array, because a
 * `const` can't be read before its own line has run. Some constants are placed in several requests
 * without being copied, so treat the whole result as read-only: a change to one entry can show up
 * in others.
 */
import type { CodeableConcept, DiagnosticReport, ImagingStudy, Reference, ServiceRequest } from "fhir/r4";
import { assignedProvider } from "./assignedProvider";
import { concept, reference } from "./elements";
import { type PersonId, person } from "./names";

/**
 * The keys do two jobs: they are the ids that `department` accepts, and they select the display
 * text that goes with the id. Adding a line here is enough to make a new department usable there.
 * Other organizations, such as organization-001, appear in the requests only through
 * `assignedProvider` and need no entry.
 */
const HOSPITAL_DEPARTMENTS = {
  "organization-004": "Psychiatry",
  "organization-005": "Gynecology-Obstetrics",
  "organization-306": "Surgery and specialized",
  "organization-800": "Medical imaging center",
};

/**
 * The parameter type is taken from the table's keys, so the lookup can't miss and a mistyped id
 * fails to compile. For example, `department("organization-306")` calls `reference` with
 * "Organization/organization-306" and "Surgery and specialized".
 */
const department = (id: keyof typeof HOSPITAL_DEPARTMENTS): Reference =>
  reference(`Organization/${id}`, HOSPITAL_DEPARTMENTS[id]);

/**
 * One array serves as `performer` in servicerequest-001 and servicerequest-008 and in the reports
 * dr-100 and dr-101. Requests that also list a machine spread it into a new array, which leaves
 * this one at two entries; the two reference objects inside are still the same ones. Don't push to
 * it or edit its members in place, or all of those resources change together.
 */
const IMAGING_TEAM = [department("organization-800"), person("practitioner-008")];

/**
 * Input of `report`: a DiagnosticReport in which three fields are written in a shorter form.
 * `Omit` has to remove them first, since an intersection would otherwise ask for a value that is
 * both a FHIR reference and a plain id. `Partial` leaves the remaining fields optional, so a
 * report may go without `issued`, as dr-017 does, or without `category`.
 */
type Report = Omit<Partial<DiagnosticReport>, "subject" | "result" | "resultsInterpreter"> & {
  /**
   * A bare id such as "patient-001", which `report` hands to `person`. PersonId covers patients
   * and practitioners alike, so the compiler won't notice a practitioner given here by mistake.
   */
  subject: PersonId;
  /**
   * Named again because `Partial` made it optional, while a DiagnosticReport must have a code. It
   * reaches the result unchanged through `rest`.
   */
  code: CodeableConcept;
  /** The observation that holds the finding, and the finding in a few words. */
  result: [observation: string, summary?: string];
  /**
   * One id, not a list; `report` wraps it into the one-element `resultsInterpreter`.
   * DiagnosticReport has no field called `interpreter`, so this name must not reach the finished
   * resource.
   */
  interpreter: PersonId;
  /**
   * Optional in FHIR but required here, so that a report can't leave out its coded conclusion by
   * accident. The type still lets an empty array through.
   */
  conclusionCode: CodeableConcept[];
  /**
   * The same conclusion in words. Nothing derives it from `conclusionCode` or compares the two, so
   * change them together.
   */
  conclusion: string;
};

/**
 * Takes the three short-form fields out of the input and expands them into references; whatever is
 * left is copied as it stands. Taking them out matters because `rest` is spread last: if `subject`
 * were still in it, the bare id would replace the reference built by `person`. The result is a new
 * object on each call, though arrays passed in, such as `IMAGING_TEAM`, are not copied.
 */
function report({ subject, result, interpreter, ...rest }: Report): DiagnosticReport {
  // `summary` is undefined when the tuple has one member, as in dr-019 and dr-006, and `reference`
  // then gets no display text. With both members, ["observation-024", "Clear lungs, no broken
  // rib"] leads to a reference to "Observation/observation-024" with that sentence as its display.
  const [observation, summary] = result;
  // `rest` comes last so that a caller can override the defaults above it: passing `status:
  // "preliminary"` would replace "final". Callers that say nothing about the status get a finished
  // report.
  return {
    resourceType: "DiagnosticReport",
    status: "final",
    subject: person(subject),
    result: [reference(`Observation/${observation}`, summary)],
    resultsInterpreter: [person(interpreter)],
    ...rest,
  };
}

/**
 * Only the id and the number of instances vary; the patient, the start time and the modality are
 * fixed. Use it only in reports about patient-001, as both present calls do, or give it a
 * parameter for the patient first. The instance count belongs to a single series:
 * `study("imagingstudy-002", 5)` means one series with five instances.
 */
const study = (id: string, numberOfInstances: number): ImagingStudy => ({
  resourceType: "ImagingStudy",
  id,
  status: "available",
  modality: [{ code: "449613002", display: "Computed tomography of abdomen and pelvis" }],
  subject: reference("Patient/patient-001"),
  started: "2025-02-28T08:00:00Z",
  numberOfSeries: 1,
  numberOfInstances,
});

/**
 * Gives servicerequest-009 and servicerequest-010 the same finding for different patients. Each
 * call builds its own object, but both carry the id dr-015 and point to observation-024, so only
 * the subject and the enclosing request tell them apart. FHIR resolves the id of a contained
 * resource within its container, so the repeated id causes no clash there; code that gathers the
 * reports into one map by id would keep just one of them.
 */
const chestReport = (subject: PersonId): DiagnosticReport =>
  report({
    id: "dr-015",
    category: [concept("367654007", "Radiology Service", "Radiology")],
    code: concept("18745-2", "Radiology of Chest", "Chest X-ray Report"),
    subject,
    issued: "2025-02-17T09:15",
    result: ["observation-024", "Clear lungs, no broken rib"],
    interpreter: "practitioner-008",
    conclusionCode: [concept("162685002", "No fracture of rib (finding)", "No fracture of rib (finding)")],
    conclusion: "The X-ray of the chest shows neither a broken rib nor a disease of the lungs.",
  });

/**
 * Category code of servicerequest-001, servicerequest-008 and servicerequest-004. The display text
 * is not tied to the code but comes from each `concept` call. The report dr-005 spells out the
 * same digits as a literal, so a change here doesn't reach it.
 */
const LAB_ANALYSIS = "108252007";
/**
 * Category code of the requests 002, 009, 010, 026 and 005. The report inside servicerequest-004
 * writes the same code as a literal and has to be changed separately.
 */
const IMAGING_STUDY = "363679005";
/**
 * Used by servicerequest-003 alone, which passes it to `concept` without any display text. Whoever
 * shows that category has nothing but the code to go by.
 */
const SPECIALIST_REFERRAL = "183515008";

/**
 * Both chest requests, 009 and 010, hold this very array as their `bodySite`, so an edit in place
 * affects the two at once. servicerequest-005 uses the same code but builds its own concept with
 * another text, and is not affected.
 */
const CHEST = [concept("181342003", "Entire Chest", "Thorax (chest)")];

/**
 * servicerequest-008 needs this sentence twice, once as the plain string `patientInstruction` and
 * once as the text of a note. The constant keeps the two from drifting apart.
 */
const MALARIA_INSTRUCTION = "Drink enough water and come back at once if the fever rises above 39 °C.";

/**
 * The entries are not sorted by id or date: servicerequest-008, for instance, is at index 5. Find
 * a request by its id, not by its position. Readers must also cope with absent fields, since
 * servicerequest-003 has no priority, dates, performer or contained report. The patient is written
 * twice per entry, as "Patient/patient-003" in the request and as "patient-003" in its report;
 * nothing checks that they agree, so change both together. The references are plain strings as
 * well, and renaming an id elsewhere raises no compile error here.
 */
export const SERVICE_REQUESTS: ServiceRequest[] = [
  {
    resourceType: "ServiceRequest",
    id: "servicerequest-001",
    status: "active",
    intent: "order",
    priority: "urgent",
    category: [concept(LAB_ANALYSIS, "Imaging service")],
    code: concept("4647008", "Lipid droplet, homogeneous", "Lipid droplet, homogeneous"),
    subject: reference("Patient/patient-001"),
    requester: reference("PractitionerRole/practitionerrole-009"),
    authoredOn: "2025-04-02T03:15:00Z",
    occurrenceDateTime: "2025-04-02T09:15:00Z",
    performer: IMAGING_TEAM,
    performerType: concept("laboratory", "Laboratory"),
    bodySite: [concept("25556001", "whole body", "Whole body")],
    specimen: [{ display: "Blood Sample" }],
    basedOn: [reference("MedicationRequest/medicationrequest-100")],
    reasonCode: [{ text: "The patient's blood sugar has been high for three months." }],
    patientInstruction: "Come without breakfast; you may drink water.",
    contained: [
      report({
        id: "dr-100",
        category: [concept("laboratory", "Laboratory", "Laboratory")],
        code: concept(
          "394804000",
          "Clinical cytogenetics and molecular genetics",
          "Clinical cytogenetics and molecular genetics",
        ),
        subject: "patient-001",
        issued: "2025-04-02T09:15",
        result: ["observation-100", "Blood sugar has come down under treatment"],
        interpreter: "practitioner-008",
        performer: IMAGING_TEAM,
        conclusionCode: [concept("44054006", "Diabetes mellitus type 2", "Type 2 diabetes")],
        conclusion: "The results fit a type 2 diabetes that responds to the treatment.",
      }),
    ],
  },
  {
    resourceType: "ServiceRequest",
    id: "servicerequest-002",
    status: "active",
    intent: "order",
    priority: "asap",
    category: [concept(IMAGING_STUDY, "Imaging service")],
    code: concept("385006", "Secondary peripheral neuropathy", "Secondary peripheral neuropathy"),
    subject: reference("Patient/patient-001"),
    requester: reference("PractitionerRole/practitionerrole-009"),
    authoredOn: "2025-04-04T09:15",
    occurrenceDateTime: "2025-04-04T09:15",
    performer: [reference("Organization/organization-005")],
    bodySite: [concept("1231004", "Central nervous system meninges")],
    basedOn: [reference("MedicationRequest/medicationrequest-003")],
    patientInstruction: "Wear loose clothes and leave jewellery at home.",
    contained: [
      report({
        id: "dr-101",
        category: [concept("imaging", "Imaging", "Imaging")],
        code: concept("385006", "Secondary peripheral neuropathy", "Secondary peripheral neuropathy"),
        subject: "patient-001",
        issued: "2025-04-04T09:15",
        result: ["observation-101", "Small lipid droplets of even size"],
        interpreter: "practitioner-006",
        performer: IMAGING_TEAM,
        conclusionCode: [
          concept("385006", "Secondary peripheral neuropathy", "Secondary peripheral neuropathy"),
        ],
        conclusion: "The numbness in the feet comes from nerve damage caused by diabetes.",
      }),
    ],
  },
  {
    resourceType: "ServiceRequest",
    id: "servicerequest-003",
    status: "active",
    intent: "directive",
    category: [concept(SPECIALIST_REFERRAL)],
    code: concept("1"),
    subject: reference("Patient/patient-001"),
    requester: reference("PractitionerRole/practitionerrole-005"),
    patientInstruction: "Bring your health record and the list of your medicines.",
  },
  {
    resourceType: "ServiceRequest",
    id: "servicerequest-009",
    status: "completed",
    intent: "order",
    priority: "urgent",
    category: [concept(IMAGING_STUDY, "Imaging service")],
    code: concept(
      "394814002",
      "Exam 5: Radiography of skull and upper limb",
      "Exam 5: X-ray of limb and skull",
    ),
    subject: reference("Patient/patient-003"),
    encounter: reference("Encounter/encounter-009", "Visit after a fall"),
    requester: reference("PractitionerRole/practitionerrole-009"),
    authoredOn: "2025-03-20T03:15:00Z",
    occurrenceDateTime: "2025-03-20T09:15:00Z",
    performer: [...IMAGING_TEAM, { display: "X-ray Machine" }],
    bodySite: CHEST,
    reasonCode: [{ text: "The patient fell on the right arm and hit the head." }],
    patientInstruction: "Keep the arm still until the examination.",
    contained: [chestReport("patient-003")],
  },
  {
    resourceType: "ServiceRequest",
    id: "servicerequest-010",
    status: "completed",
    intent: "order",
    priority: "urgent",
    category: [concept(IMAGING_STUDY, "Radiology service", "Imaging")],
    code: concept("24414003", "Exam 4: Chest radiography", "Exam 4: Chest X-ray"),
    subject: reference("Patient/patient-002"),
    encounter: reference("Encounter/encounter-019", "Visit for a cough"),
    requester: reference("PractitionerRole/practitionerrole-009"),
    authoredOn: "2025-03-01T09:15:00Z",
    occurrenceDateTime: "2025-03-01T09:15:00Z",
    performer: [...IMAGING_TEAM, { display: "X-ray Machine" }],
    bodySite: CHEST,
    reasonCode: [{ text: "The patient has had a cough and pain in the chest for two weeks." }],
    patientInstruction: "Take off necklaces before the examination.",
    contained: [chestReport("patient-002")],
  },
  {
    resourceType: "ServiceRequest",
    id: "servicerequest-008",
    status: "completed",
    intent: "order",
    priority: "urgent",
    category: [concept(LAB_ANALYSIS, "Laboratory Analysis procedure", "Laboratory Analysis")],
    code: concept(
      "271380000",
      "Exam 3: Malaria parasites identified in blood smear",
      "Exam 3: Malaria blood smear and antigen detection",
    ),
    subject: reference("Patient/patient-003"),
    encounter: reference("Encounter/encounter-010", "Visit for fever"),
    requester: reference("PractitionerRole/practitionerrole-009"),
    authoredOn: "2025-01-27T14:15:00Z",
    occurrenceDateTime: "2025-01-27T14:15:00Z",
    performer: IMAGING_TEAM,
    bodySite: [concept("25556001", "Whole body", "Whole body")],
    extension: [assignedProvider("organization-800")],
    reasonCode: [{ text: "Suspected malaria" }],
    patientInstruction: MALARIA_INSTRUCTION,
    note: [{ text: MALARIA_INSTRUCTION }],
    contained: [
      report({
        id: "dr-005",
        category: [concept("108252007", "Laboratory procedure", "Hematology test")],
        code: concept(
          "30164-1",
          "Malaria parasites identification and quantification by microscopy",
          "Malaria blood smear",
        ),
        subject: "patient-003",
        issued: "2025-01-21T16:15:00Z",
        result: ["observation-023", "Plasmodium falciparum found"],
        interpreter: "practitioner-008",
        conclusionCode: [
          concept("429740001", "Plasmodium falciparum malaria", "Plasmodium falciparum malaria"),
        ],
        conclusion: "The patient has malaria caused by Plasmodium falciparum and needs treatment today.",
      }),
    ],
  },
  {
    resourceType: "ServiceRequest",
    id: "servicerequest-026",
    status: "completed",
    intent: "order",
    priority: "urgent",
    category: [concept(IMAGING_STUDY, "Radiology service", "Imaging")],
    code: concept("277132007", "Exam 2: Radiography of lower limb", "Exam 2: Radiography of lower limb"),
    subject: reference("Patient/patient-002"),
    encounter: reference("Encounter/encounter-018", "Visit for leg pain"),
    requester: reference("PractitionerRole/practitionerrole-009"),
    authoredOn: "2025-01-03T14:15:00Z",
    occurrenceDateTime: "2025-01-03T14:15:00Z",
    performer: [person("practitioner-008")],
    bodySite: [concept("277132007", "Lower limb structure", "Lower limb structure")],
    reasonCode: [{ text: "The patient can't put weight on the leg after a fall at school." }],
    patientInstruction: "Don't walk on the leg before the examination.",
    contained: [
      report({
        id: "dr-017",
        category: [concept("367654007", "Imaging service", "Radiology")],
        code: concept("26436-7", "Radiography of lower extremity", "X-ray of lower limb"),
        subject: "patient-002",
        result: ["observation-026", "Transverse fracture of the tibia"],
        interpreter: "practitioner-008",
        conclusionCode: [concept("26267000", "Transverse fracture of tibia", "Transverse fracture of tibia")],
        conclusion: "The tibia is broken straight across and its parts have not moved.",
      }),
    ],
  },
  {
    resourceType: "ServiceRequest",
    id: "servicerequest-004",
    status: "completed",
    intent: "directive",
    priority: "routine",
    category: [concept(LAB_ANALYSIS, "Obstetrical gynecology service", "Gynecology-Obstetrics")],
    code: concept(
      "213",
      "Exam 1: Obstetric/Gynaecological Ultrasound of uterus",
      "Exam 1: Transvaginal Ultrasound for Gynecology",
    ),
    subject: reference("Patient/patient-001"),
    encounter: reference("Encounter/encounter-003", "Gynecology visit"),
    requester: reference("PractitionerRole/practitionerrole-006"),
    authoredOn: "2024-12-01T08:15:00Z",
    occurrenceDateTime: "2024-12-01T08:15:00Z",
    performer: [
      department("organization-005"),
      person("practitioner-006"),
      { display: "Ultrasound Machine (Sonography)" },
    ],
    bodySite: [concept("72216-2", "US Uterus", "US Uterus")],
    extension: [
      assignedProvider("organization-001"),
      { url: "laboratory-examination", valueCodeableConcept: concept("24634-5", "Ultrasound of Uterus") },
    ],
    patientInstruction: "Empty your bladder just before the examination.",
    language: "English",
    contained: [
      report({
        category: [concept("363679005", "Radiology service")],
        code: concept("72216-2", "US Uterus", "Transvaginal Ultrasound of Uterus"),
        subject: "patient-001",
        issued: "2025-07-01T09:15:00Z",
        result: ["observation-020", "Uterus of normal size and shape"],
        interpreter: "practitioner-006",
        conclusionCode: [concept("281177003", "Normal finding", "Normal finding")],
        conclusion: "The uterus and the ovaries look normal.",
        imagingStudy: [{ display: "Uterus Ultrasound Study" }],
        contained: [study("imagingstudy-002", 5)],
      }),
    ],
  },
  {
    resourceType: "ServiceRequest",
    id: "servicerequest-005",
    status: "completed",
    intent: "directive",
    priority: "urgent",
    category: [concept(IMAGING_STUDY, "Radiology service", "Imaging")],
    code: concept(
      "449613002",
      "Exam 6: Computed tomography of abdomen and pelvis",
      "Exam 6: CT Scan of Abdomen and Pelvis",
    ),
    subject: reference("Patient/patient-001"),
    encounter: reference("Encounter/encounter-001", "Visit for stomach pain"),
    requester: reference("PractitionerRole/practitionerrole-004"),
    authoredOn: "2024-03-01T10:15:00Z",
    occurrenceDateTime: "2024-03-01T08:15:00Z",
    performer: [...IMAGING_TEAM, { display: "Computed tomography (CT) scanner" }],
    bodySite: [concept("181342003", "Entire chest", "Appendix and Large Intestine")],
    extension: [assignedProvider("organization-001")],
    implicitRules: "",
    patientInstruction: "Don't eat in the four hours before the examination.",
    language: "English",
    contained: [
      report({
        code: concept("24636-0", "CT of abdomen and pelvis", "CT Scan of Abdomen and Pelvis"),
        subject: "patient-001",
        issued: "2025-02-28T09:15:00Z",
        result: ["observation-021", "Swollen appendix behind the caecum"],
        interpreter: "practitioner-004",
        conclusionCode: [concept("80933004", "Acute appendicitis", "Acute appendicitis")],
        conclusion: "The scan shows an acute appendicitis without perforation.",
        imagingStudy: [{ display: "Appendicitis CT Scan Study" }],
        contained: [study("imagingstudy-001", 1)],
      }),
    ],
  },
  {
    resourceType: "ServiceRequest",
    id: "servicerequest-006",
    status: "completed",
    intent: "directive",
    priority: "asap",
    category: [concept("386339002", "Mental health service", "Psychosocial counseling")],
    code: concept("1", "Exam 7: Psychiatric evaluation"),
    subject: reference("Patient/patient-003"),
    encounter: reference("Encounter/encounter-015", "Psychiatry visit"),
    requester: person("practitioner-005"),
    authoredOn: "2025-03-03T14:15:00Z",
    occurrenceDateTime: "2025-03-03T14:15:00Z",
    performer: [
      department("organization-004"),
      person("practitioner-005"),
      { display: "Tablete to check patient activity by tests" },
    ],
    bodySite: [concept("brain", "Brain", "Brain")],
    extension: [assignedProvider("organization-004")],
    patientInstruction: "Come rested, and bring somebody you trust if you like.",
    language: "English",
    contained: [
      report({
        id: "dr-019",
        category: [concept("394593009", "Psychiatry service")],
        code: concept("21840-4", "Psychiatric evaluation report"),
        subject: "patient-003",
        issued: "2025-03-10T17:15:00Z",
        result: ["observation-025"],
        interpreter: "practitioner-005",
        performer: [
          department("organization-004"),
          person("practitioner-005"),
          { display: "Tablet with memory tests" },
        ],
        conclusionCode: [concept("281177003", "Normal finding", "Normal finding")],
        conclusion: "Memory and attention are normal; the low mood calls for regular conversations.",
      }),
    ],
  },
  {
    resourceType: "ServiceRequest",
    id: "servicerequest-007",
    status: "completed",
    intent: "directive",
    priority: "asap",
    category: [concept("387713003", "Surgical procedure", "Surgical procedure")],
    code: concept("1", "Exam 8: Appendectomy"),
    subject: reference("Patient/patient-003"),
    encounter: reference("Encounter/encounter-010", "Emergency visit"),
    requester: person("practitioner-100"),
    authoredOn: "2025-01-27T14:15:00Z",
    occurrenceDateTime: "2025-01-27T17:15:00Z",
    performer: [person("practitioner-100"), department("organization-306")],
    bodySite: [concept("66754008", "Appendix structure", "Right lower quadrant of abdomen (Appendix)")],
    extension: [assignedProvider("organization-306")],
    reasonCode: [concept("46742003", "Acute appendicitis")],
    note: [{ text: "The patient has eaten nothing since the morning." }],
    contained: [
      report({
        id: "dr-006",
        category: [concept("SURG", "Surgical pathology")],
        code: concept("252465000", "Surgical pathology report"),
        subject: "patient-003",
        effectiveDateTime: "2025-01-27T14:15:00Z",
        issued: "2025-01-27T17:15:00Z",
        result: ["observation-022"],
        interpreter: "practitioner-100",
        performer: [person("practitioner-100")],
        conclusionCode: [concept("722457000", "Appendectomy without complications")],
        conclusion: "The inflamed appendix was removed without complications.",
      }),
    ],
  },
];

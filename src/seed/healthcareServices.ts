/*
 * Builds the HealthcareService resources offered by the departments in ORGANIZATIONS. service()
 * expands a short argument list into a full resource and asks telecomOfService() for the contact
 * points, which come from an exception table or else from the facility above the department. The
 * lookups run while the module loads, so ORGANIZATIONS must be filled by then. Service numbers and
 * organization numbers are separate series, though both are strings of three digits.
 */
import type { CodeableConcept, ContactPoint, HealthcareService } from "fhir/r4";
import { concept, reference } from "./elements";
import { ORGANIZATIONS } from "./organizations";

/**
 * Takes the number as a string with its leading zeros, since the id is compared as text: "001"
 * matches organization-001, "1" doesn't. Gives undefined when no id matches, and the first match
 * if an id occurs twice.
 */
const organization = (number: string) => ORGANIZATIONS.find(({ id }) => id === `organization-${number}`);
/**
 * An unknown organization, or one without contact points, gives an empty list, so callers can map
 * and filter without a check. Otherwise this is the organization's own array and not a copy, so
 * nothing here may change it in place; service 015 spreads the email point for that reason before
 * replacing its value.
 */
const telecomOf = (number: string): ContactPoint[] => organization(number)?.telecom ?? [];

/** Services answer under the contact points of the facility that their department belongs to, but for these. */
const OTHER_TELECOM: Record<string, ContactPoint[] | undefined> = {
  "002": undefined,
  "015": telecomOf("001").map((point) =>
    point.system === "email" ? { ...point, value: "genetics@talvo-facility.example" } : point,
  ),
  "016": telecomOf("001"),
  "017": telecomOf("001"),
  "018": telecomOf("001"),
  "019": telecomOf("001"),
  "035": telecomOf("140"),
  "036": telecomOf("140"),
  "038": telecomOf("170").filter(({ system }) => system !== "email"),
};

/**
 * Takes both numbers because the exceptions go by service and the general rule goes by department.
 * The result may be undefined, which service() reads as no contact details at all, unlike an empty
 * list.
 */
function telecomOfService(number: string, department: string) {
  // Tests for the key and not for the value: service 002 is listed with undefined, and must stop
  // here with no telecom. A check on the value would send it on to the facility's contact points.
  if (number in OTHER_TELECOM) return OTHER_TELECOM[number];
  // Goes from the department to the organization it is part of and takes that one's number from
  // the end of the reference: a reference ending in organization-140 gives "140". This holds only
  // while organization numbers have exactly three digits.
  return telecomOf(organization(department)?.partOf?.reference?.slice(-3) ?? "");
}

/**
 * These are service numbers, not departments: "005" here means the thoracic service, while
 * department 005 belongs to service 006.
 */
const WITHOUT_LANGUAGE = new Set(["005", "006", "007", "008"]);

/**
 * Settings that most services leave to the defaults in the signature of service().
 */
type Details = {
  /**
   * Organization numbers that replace the default instead of adding to it, so the department
   * itself must be listed again when it is one of the sites.
   */
  location?: string[];
  /**
   * Text for the type as a whole, beside the displays of its codings. Left out, the type has no
   * text key.
   */
  typeText?: string;
  /**
   * Replaces the default Monday to Wednesday as a whole. Saturday isn't in the union, so a service
   * open that day needs it added first.
   */
  days?: ("mon" | "tue" | "wed" | "thu" | "fri" | "sun")[];
};

/**
 * Defaults apply field by field: service 002 passes only days, so its location is still its
 * department, 800. The empty object as the last default lets a call leave out the details
 * altogether, as service 003 does; without it, destructuring undefined would throw.
 */
function service(
  number: string,
  department: string,
  name: string,
  category: CodeableConcept,
  types: [code: string, display: string][],
  { location = [department], typeText, days = ["mon", "tue", "wed"] }: Details = {},
): HealthcareService {
  // Worked out first because it decides two keys together: with undefined, both comment and
  // telecom are left out, while an empty list is truthy and still writes both.
  const telecom = telecomOfService(number, department);
  // All codings of a service share one type entry: service 007 has a single type with seven
  // codings, not seven types. The opening hours are the same for each day listed, and only the
  // days vary.
  return {
    resourceType: "HealthcareService",
    id: `healthcareservice-${number}`,
    active: true,
    providedBy: reference(`Organization/organization-${department}`),
    location: location.map((site) => reference(`Organization/organization-${site}`)),
    name,
    category: [category],
    type: [
      {
        coding: types.map(([code, display]) => ({ code, display })),
        ...(typeText && { text: typeText }),
      },
    ],
    availableTime: [{ daysOfWeek: days, availableStartTime: "09:00:00", availableEndTime: "17:00:00" }],
    notAvailable: [{ description: "Closed for public holidays" }],
    serviceProvisionCode: [concept("free", "Free", "Free of charge")],
    ...(WITHOUT_LANGUAGE.has(number) ? {} : { language: "English" }),
    ...(telecom && { comment: "", telecom }),
  };
}

/**
 * The numbers tie these entries to OTHER_TELECOM and WITHOUT_LANGUAGE, so renumbering a service
 * means changing its key there as well. Both tables must stay above this list, as the calls read
 * them at once. For example, service 015 in department 009 never looks up its facility: the
 * exception table gives it the contact points of organization 001 with another email address.
 * Service 038 gets those of organization 170 without the email.
 */
export const HEALTHCARE_SERVICES: HealthcareService[] = [
  service(
    "001",
    "700",
    "Radiology service",
    concept("30", "Specialist Radiology/Imaging", "Radiology"),
    [["209", "Diag. Radiology /Xray /CT /Fluoroscopy"]],
    { location: ["700", "800"], typeText: "Diag. Radiology /Xray /CT /Fluoroscopy" },
  ),
  service(
    "002",
    "800",
    "MRI Imaging",
    concept("30", "Specialist Radiology/Imaging", "Radiology"),
    [["211", "Magnetic Resonance Imaging (MRI)"]],
    { days: ["mon", "tue", "wed", "fri"] },
  ),
  service("003", "406", "Paediatric Medicine", concept("29", "Specialist Paediatric"), [
    ["200", "Paediatric Medicine"],
  ]),
  service("004", "406", "Paediatric Intensive Care Medicine", concept("29", "Specialist Paediatric"), [
    ["198", "Paediatric Intensive Care Medicine"],
  ]),
  service("005", "306", "Thoracic Medicine Surgery", concept("31", "Specialist Surgical"), [
    ["184", "Thoracic Medicine"],
  ]),
  service(
    "006",
    "005",
    "Obstetrics & Gynecology Surgery",
    concept("28", "Specialist Obstetrics & Gynecology"),
    [
      ["185", "Gynaecological Oncology"],
      ["186", "Obstetrics & Gynaecology"],
      ["187", "Reproductive Endocrinology/Infertility"],
      ["188", "Urogynaecology"],
      ["188", "Neonatology & Perinatology"],
    ],
  ),
  service("007", "306", "General Surgery", concept("31", "Specialist Surgical"), [
    ["215", "Cardiothoracic Surgery"],
    ["216", "Neurosurgery"],
    ["218", "Orthopaedic Surgery"],
    ["219", "Otolaryngology/Head & Neck Surgery"],
    ["220", "Plastic & Reconstructive Surgery"],
    ["221", "Surgery - General"],
    ["223", "Vascular Surgery"],
  ]),
  service("008", "003", "Emergency", concept("14", "Emergency Department"), [
    ["225", "Air ambulance"],
    ["226", "Ambulance"],
    ["227", "Blood Transport"],
    ["230", "Patient Transport"],
    ["236", "Accident"],
    ["237", "Acute Inpatient Serv"],
  ]),
  service("009", "004", "Mental health", concept("22", "Mental health"), [
    ["141", "Psychiatry (Requires Referral)"],
    ["142", "Psychology"],
    ["417", "Psychiatric"],
    ["423", "Psychiatric Support"],
  ]),
  service("010", "902", "Pharmacy/Housing/Homelessness", concept("18", "Housing/Homelessness"), [
    ["64", "Pharmacy"],
  ]),
  service("012", "900", "Ophtalmology", concept("35", "Hospital"), [["217", "Ophtalmology"]]),
  service("013", "901", "Optometry/Optometrist", concept("35", "Hospital"), [
    ["62", "Optometry"],
    ["395", "Optometrist"],
  ]),
  service("014", "700", "Biology", concept("40", "Specialist Biology"), [
    ["159", "Pathology - General"],
    ["160", "Pathology - Genetics"],
    ["161", "Pathology - Haematology"],
    ["162", "Pathology - Immunology"],
    ["163", "Pathology - Microbiology"],
  ]),
  service(
    "015",
    "009",
    "Clinical analysis / Genetic Testing",
    concept("30", "Specialist Radiology/Imaging", "Radiology"),
    [
      ["160", "Pathology - Genetics"],
      ["492", "Medical Research"],
    ],
    { location: ["008", "009"], days: ["mon", "tue", "thu"] },
  ),
  service(
    "016",
    "014",
    "Genetics",
    concept("30", "Specialist Radiology/Imaging", "Radiology"),
    [
      ["159", "Pathology - General"],
      ["160", "Pathology - Genetics"],
      ["161", "Pathology - Hematology"],
      ["162", "Pathology - Immunology"],
      ["163", "Pathology - Microbiology"],
    ],
    { location: ["014", "015"] },
  ),
  service(
    "017",
    "015",
    "Hematology/Immunology",
    concept("30", "Specialist Radiology/Imaging", "Radiology"),
    [
      ["159", "Pathology - General"],
      ["160", "Pathology - Genetics"],
      ["161", "Pathology - Haematology"],
      ["162", "Pathology - Immunology"],
      ["163", "Pathology - Microbiology"],
    ],
    { location: ["014", "015"] },
  ),
  service(
    "018",
    "020",
    "Drug and Toxin Screening",
    concept("30", "Specialist Radiology/Imaging", "Radiology"),
    [
      ["160", "Pathology - Genetics"],
      ["161", "Pathology - Haematology"],
      ["162", "Pathology - Immunology"],
    ],
    { location: ["018", "020"] },
  ),
  service(
    "019",
    "020",
    "Hematology/Clinical Testing",
    concept("30", "Specialist Radiology/Imaging", "Specialist Radiology/Imaging"),
    [
      ["160", "Pathology - Genetics"],
      ["161", "Pathology - Haematology"],
      ["162", "Pathology - Immunology"],
    ],
    { location: ["018", "020"] },
  ),
  service(
    "020",
    "024",
    "Referral for ophthalmological consultation",
    concept("17", "General Practice", "General Practice"),
    [["629", "Vision Equipment"]],
  ),
  service(
    "021",
    "025",
    "Supply of medical and special lenses",
    concept("17", "General Practice", "General Practice"),
    [["629", "Vision Equipment"]],
  ),
  service(
    "022",
    "202",
    "Emergency and intensive care",
    concept("117", "Emergency Medical", "Emergency Medical"),
    [["629", "Vision Equipment"]],
  ),
  service("023", "205", "Oncology and cancer treatments", concept("175", "Medical Oncology", "Oncology"), [
    ["175", "Medical Oncology"],
    ["199", "Paediatric Medical Oncology"],
  ]),
  service(
    "024",
    "210",
    "Pharmaceutical and Dispensing",
    concept("18", "Housing/Homelessness", "Housing/Homelessness"),
    [
      ["prov", "Pharmacy"],
      ["disp", "Dispensary"],
    ],
  ),
  service(
    "025",
    "211",
    "Parapharmacy and Health Products",
    concept("18", "Housing/Homelessness", "Housing/Homelessness"),
    [
      ["prov", "Pharmacy"],
      ["disp", "Dispensary"],
    ],
  ),
  service(
    "026",
    "102",
    "Greenleaf Walk-in Clinic",
    concept("18", "Housing/Homelessness", "Housing/Homelessness"),
    [
      ["prov", "Pharmacy"],
      ["disp", "Dispensary"],
    ],
  ),
  service(
    "027",
    "103",
    "Parapharmacy and wellness products",
    concept("18", "Housing/Homelessness", "Housing/Homelessness"),
    [
      ["prov", "Pharmacy"],
      ["disp", "Dispensary"],
    ],
  ),
  service(
    "028",
    "112",
    "Well-being & Nutrition",
    concept("18", "Housing/Homelessness", "Housing/Homelessness"),
    [
      ["prov", "Pharmacy"],
      ["disp", "Dispensary"],
    ],
  ),
  service("029", "133", "Optometrist", concept("395", "Optometrist", "Optometrist"), [
    ["395", "Optometrist"],
    ["hosp", "Hospital"],
  ]),
  service("030", "124", "Beauty & Care", concept("589", "Home Medicine Review", "Home Medicine Review"), [
    ["hosp", "Hospital"],
  ]),
  service(
    "031",
    "131",
    "Refractive Surgery and Myopia Surgery",
    concept("422191005", "Ophthalmic surgery", "Housing/Homelessness"),
    [["422191005", "Ophthalmic surgery"]],
  ),
  service(
    "032",
    "141",
    "Pediatric & Adult Strabismus Treatment Surgery",
    concept("422191005", "Ophthalmic surgery", "Ophthalmic surgery"),
    [["422191005", "Ophthalmic surgery"]],
  ),
  service(
    "033",
    "143",
    "Retinopathy of Prematurity (ROP)",
    concept("422191005", "Ophthalmic surgery", "Ophthalmic surgery"),
    [["422191005", "Ophthalmic surgery"]],
  ),
  service("034", "151", "Lenses", concept("62", "Optometry", "Vision Equipment"), [
    ["422191005", "Ophthalmic surgery"],
  ]),
  service(
    "035",
    "152",
    "Designer Glasses",
    concept("62", "Optometry", "Vision Equipment"),
    [["629", "Vision Equipment"]],
    { days: ["mon", "sun", "wed"] },
  ),
  service("036", "154", "LVCL", concept("62", "Optometry", "Optometry"), [["62", "Optometry"]], {
    days: ["mon", "sun", "wed"],
  }),
  service(
    "037",
    "162",
    "Low Vision Corner",
    concept("62", "Optometry", "Optometry"),
    [["422191005", "Ophthalmic surgery"]],
    { days: ["tue", "fri", "wed"] },
  ),
  service(
    "038",
    "171",
    "Ophtalmic Glasses",
    concept("62", "Optometry", "Optometry"),
    [["629", "Vision Equipment"]],
    { days: ["mon", "sun", "wed"] },
  ),
  service(
    "039",
    "002",
    "Administration service",
    concept("30", "Specialist Radiology/Imaging", "Radiology"),
    [
      ["209", "Diag. Radiology /Xray /CT /Fluoroscopy"],
      ["121", "Financial Assistance"],
      ["122", "Financial Information/Advice"],
      ["123", "Material Aid"],
    ],
    { location: ["002", "002"], typeText: "Diag. Radiology /Xray /CT /Fluoroscopy" },
  ),
];

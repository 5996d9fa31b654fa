/*
 * Builds the demo directory of hospitals, laboratories, pharmacies, opticians and insurers as one
 * flat list of FHIR organizations. Facilities carry addresses, contact points and types, while
 * departments are separate entries tied to a facility by partOf alone; a facility does not list
 * its departments. Each department stands after its parent, which matters to a consumer that loads
 * the list in order and checks references. Ids are put together from the numbers given here, and
 * other seed data refers to them, so renumbering an entry breaks those references.
 */
import type { Address, CodeableConcept, ContactPoint, Organization } from "fhir/r4";
import { concept, reference } from "./elements";
import { INSURER_NAMES } from "./names";

/**
 * Leaves out the two fields that facility() fills in, so a record written in place cannot set them
 * by accident. Everything else stays as optional as in FHIR: some facilities give active and alias
 * and others do not, and no default is put in. A consumer has to cope with active being absent,
 * which is not the same as false.
 */
type Facility = Omit<Organization, "resourceType" | "id">;

/**
 * For hospitals, laboratories and the optician 022. Pharmacies and eye specialists use the same
 * code "prov" with another label, such as "Pharmacy" or "Optometrist". The code alone therefore
 * does not tell them apart, and putting this constant in their place would lose the distinction.
 */
const PROVIDER = concept("prov", "Healthcare Provider");
/**
 * A second type beside the "prov" entry, used by 022, 140, 150, 160 and 170. These facilities
 * share this one object, so treat it as read-only.
 */
const OPTICAL = concept("opti", "Optical Cabinet");
/**
 * Says the same thing twice: once with the HL7 organization-type system written out and the code
 * "ins", once through concept with the code "insu". A search by either code finds these insurers.
 * Organizations 027 and 028 share this very array, so pushing a type onto one would add it to the
 * other. The entry tenant-insurer does not use it and has a single type.
 */
const INSURER: CodeableConcept[] = [
  {
    coding: [
      {
        system: "http://terminology.hl7.org/CodeSystem/organization-type",
        code: "ins",
        display: "Insurance Company",
      },
    ],
  },
  concept("insu", "Insurer"),
];

/**
 * For organizations that stand on their own. The number is a string so that its leading zeros
 * survive: "006" gives organization-006, whereas a numeric 6 would give organization-6. The entry
 * tenant-insurer is written out in full because its id does not follow this pattern.
 */
function facility(number: string, details: Facility): Organization {
  // The details are spread last, so they would win over the generated id if they held one. The
  // Facility type rules that out for object literals, which is how the records below are passed.
  return { resourceType: "Organization", id: `organization-${number}`, ...details };
}

/**
 * Number and parent are both plain strings, so swapping them compiles and turns the relation
 * around. The parent cannot be guessed from the number: 306 and 406 belong to 001, and 133 belongs
 * to 120. Nothing checks that the parent exists; a wrong number simply gives a reference that
 * leads nowhere.
 */
function department(number: string, parent: string, name: string, ...kinds: string[]): Organization {
  // The result has no address or contact points; to find them, follow partOf to the facility. Each
  // kind becomes a type entry of its own with the code "dept": department 900, given "Hospital
  // Department" and "Optometry", gets two. With no kind at all, type would be an empty list, not a
  // missing key. The kinds are free text, so a new spelling makes a new label.
  return {
    resourceType: "Organization",
    id: `organization-${number}`,
    partOf: reference(`Organization/organization-${parent}`),
    name,
    type: kinds.map((kind) => concept("dept", kind)),
  };
}

/**
 * Sets the type but no use, so a search for addresses with use "work" passes over the facilities
 * that rely on this helper, such as 006 and 027. The default comes before the spread, so an
 * address with its own type would keep it.
 */
const physical = (address: Address): Address => ({ type: "physical", ...address });
/**
 * Like physical, but also marked as a work address. Neither helper alters the text it is given: a
 * leading blank in a line, as in 208, reaches the finished record. A facility may have more than
 * one; 100 and 140 have two each, listed without any mark of which is the main one.
 */
const workplace = (address: Address): Address => ({ type: "physical", use: "work", ...address });

/**
 * Fixes the system to "phone" and the use to "mobile", leaving the number and an optional rank. It
 * can call point, which is defined further down, because function declarations are hoisted.
 */
const mobile = (value: string, rank?: number): ContactPoint => point("phone", value, "mobile", rank);
/**
 * Also a "phone" entry; only the use differs from mobile. Code looking for telephone numbers
 * therefore finds both kinds by system and has to read the use to tell them apart.
 */
const office = (value: string, rank?: number): ContactPoint => point("phone", value, "work", rank);
/**
 * For the remaining channels, such as fax, email and url, so here the system comes first and the
 * value second. The system is limited to the FHIR codes, but the value is not checked against it.
 * It sets the use to "work" every time; the web addresses of 100 and 208 are written as plain
 * objects because they carry no use.
 */
const work = (system: ContactPoint["system"], value: string, rank?: number): ContactPoint =>
  point(system, value, "work", rank);

/**
 * The three helpers above all end here, which keeps the shape of a contact point in one place. In
 * FHIR a lower rank means a more preferred contact, and the position in the list says nothing
 * about preference: facility 110 has rank 1, then an unranked email, then rank 2.
 */
function point(
  system: ContactPoint["system"],
  value: string,
  use: ContactPoint["use"],
  rank?: number,
): ContactPoint {
  // Without a rank the key is left out altogether instead of being set to undefined, so listing
  // keys or comparing objects shows no trace of it. The test is for undefined and not for
  // truthiness, so any number that is passed gets kept; FHIR ranks start at 1.
  return rank === undefined ? { system, value, use } : { system, value, use, rank };
}

/**
 * Names with a stray blank at the end stand here on purpose: real directories are full of them, and
 * screens have to cope.
 */
export const ORGANIZATIONS: Organization[] = [
  {
    resourceType: "Organization",
    id: "tenant-insurer",
    name: "Quenora Insurance",
    type: [concept("ins", "Insurance Company")],
  },

  facility("001", {
    name: "TALVO Facility",
    address: [
      workplace({
        country: "USA",
        city: "New York",
        district: "Queens",
        state: "New York",
        postalCode: "11101",
        line: ["120 Harbour Light Avenue", "Building A"],
      }),
    ],
    telecom: [
      mobile("1 2125550110"),
      work("fax", "1 2125550111"),
      work("email", "contact@talvo-facility.example"),
    ],
    type: [PROVIDER, concept("hosp", "Hospital")],
  }),
  department("002", "001", "Administration", "Hospital Department"),
  department("003", "001", "General Medicine", "Hospital Department"),
  department("004", "001", "Psychiatry", "Hospital Department"),
  department("005", "001", "Gynecology-Obstetrics", "Hospital Department"),
  department("306", "001", "Surgery and specialized", "Hospital Department"),
  department("700", "001", "Medical Analysis Laboratory", "Hospital Department"),
  department("800", "001", "Medical imaging center", "Hospital Department"),
  department("900", "001", "Ophtalmology", "Hospital Department", "Optometry"),
  department("901", "001", "Optometry", "Hospital Department", "Optometry"),
  department("902", "001", "Pharmacy", "Hospital Department"),

  facility("006", {
    name: "Laboratoire du Wouri",
    address: [
      physical({
        country: "CM",
        city: "Douala",
        district: "Akwa",
        state: "Littoral",
        postalCode: "00237",
        line: ["18 Rue des Palétuviers"],
      }),
    ],
    telecom: [
      mobile("237 660000601"),
      work("fax", "237 660000602"),
      work("email", "accueil@labo-wouri.example"),
      work("url", "https://www.labo-wouri.example"),
    ],
    type: [PROVIDER, concept("labo", "Laboratory")],
    active: true,
    alias: ["Wouri Medical Laboratory"],
    implicitRules: "Blood tests, Genetic testing, Home sampling",
  }),
  department("007", "006", "Reception and Sampling", "Laboratory Department"),
  department("008", "006", "Clinical Analysis", "Laboratory Department"),
  department("009", "006", "Genetic Testing", "Laboratory Department"),
  department("010", "006", "Microbiology ", "Laboratory Department"),
  department("011", "006", "Home Sampling", "Laboratory Department"),

  facility("012", {
    name: "Laboratoire Mont Fébé",
    address: [
      physical({
        country: "CM",
        city: "Yaoundé",
        district: "Bastos",
        state: "Centre",
        postalCode: "00237",
        line: ["7 Montée des Eucalyptus"],
      }),
    ],
    telecom: [
      mobile("237 660001201"),
      work("fax", "237 660001201"),
      work("email", "info@labo-montfebe.example"),
      work("url", "https://www.labo-montfebe.example"),
    ],
    type: [PROVIDER, concept("labo", "Laboratory")],
    active: true,
    alias: ["Mont Febe Diagnostics"],
    implicitRules: "Administration, Genetics, Hematology and Immunology, Biochemistry",
  }),
  department("013", "012", "Administration", "Laboratory Department"),
  department("014", "012", "Genetics", "Laboratory Department"),
  department("015", "012", "Hematology and Immunology", "Laboratory Department"),
  department("016", "012", "Biochemistry", "Laboratory Department"),

  facility("017", {
    name: "Riverside Laboratory and Imaging",
    address: [
      physical({
        country: "US",
        city: "New York",
        district: "Manhattan",
        state: "New York",
        postalCode: "10027",
        line: ["45 Lantern Street"],
      }),
    ],
    telecom: [
      mobile("1 2125550117"),
      work("fax", "1 2125550118"),
      work("email", "hello@riverside-lab.example"),
      work("url", "https://www.riverside-lab.example"),
    ],
    type: [PROVIDER, concept("labo", "Laboratory"), concept("imag", "Imaging Center")],
    active: true,
    alias: ["Riverside Diagnostics"],
    implicitRules: "Drug and toxin screening, Clinical testing, Ultrasound, X-ray",
  }),
  department("018", "017", "Toxicology", "Laboratory Department"),
  department("019", "017", "Ultrasound and X-ray", "Laboratory Department"),
  department("020", "017", "Clinical Testing", "Laboratory Department"),
  department("021", "017", "Hematology ", "Laboratory Department"),

  facility("022", {
    name: "Clearsight Opticians",
    address: [
      physical({
        country: "NG",
        city: "Abuja",
        district: "Garki",
        state: "Federal Capital Territory",
        postalCode: "900001",
        line: ["12 Baobab Close"],
      }),
    ],
    telecom: [
      mobile("234 8000002201"),
      work("email", "care@clearsight.example"),
      work("url", "https://www.clearsight.example"),
    ],
    type: [PROVIDER, OPTICAL],
    active: true,
    alias: ["Clearsight Vision Care"],
    implicitRules: "Eye Examination, Ophthalmology Referral, Medical Lenses, Frames and Repairs",
  }),
  department("023", "022", "Eye Examination", "Ophthalmology Department"),
  department("024", "022", "Ophthalmology Referral", "Ophthalmology Department"),
  department("025", "022", "Medical Lenses", "Ophthalmology Department"),
  department("026", "022", "Frames and Repairs", "Ophthalmology Department"),

  facility("027", {
    name: INSURER_NAMES["organization-027"],
    address: [
      physical({
        country: "CM",
        city: "Douala",
        district: "Bonanjo",
        state: "Littoral",
        line: ["3 Avenue des Manguiers"],
      }),
    ],
    telecom: [
      mobile("237 660002701"),
      work("email", "assurance@sahaba.example"),
      work("url", "https://www.sahaba.example"),
    ],
    type: INSURER,
    active: true,
    alias: ["Insurance Advice"],
  }),
  facility("028", {
    name: INSURER_NAMES["organization-028"],
    address: [
      physical({
        country: "CM",
        city: "Yaoundé",
        district: "Mvog-Ada",
        state: "Centre",
        line: ["56 Rue du Marché Fleuri"],
      }),
    ],
    telecom: [
      mobile("237 660002801"),
      work("email", "contact@nkolsante.example"),
      work("url", "https://www.nkolsante.example"),
    ],
    type: INSURER,
    active: true,
    alias: ["Insurance Advice"],
  }),

  facility("200", {
    name: "Clinique des Sept Collines",
    address: [
      workplace({
        country: "Cameroon",
        city: "Yaounde",
        district: "Nlongkak",
        postalCode: "00237",
        line: ["24 Rue des Flamboyants", " Entrée des urgences"],
      }),
    ],
    telecom: [
      office("237 222000200"),
      work("fax", "237 222000200"),
      work("email", "accueil@septcollines.example"),
    ],
    type: [PROVIDER, concept("hosp", "Hospital")],
  }),
  department("201", "200", "Administration", "Hospital Department"),
  department("202", "200", "Emergency and Intensive Care", "Hospital Department"),
  department("406", "001", "Pediatric Medicine", "Hospital Department"),
  department("203", "200", "Cardiology", "Hospital Department"),
  department("204", "200", "Maternity", "Hospital Department"),
  department("205", "200", "Oncology", "Hospital Department"),
  department("206", "200", "General Surgery", "Hospital Department"),
  department("207", "200", "Physiotherapy ", "Hospital Department"),

  facility("208", {
    name: "Pharmacie du Rond-Point",
    address: [
      workplace({
        country: "Cameroon",
        city: "Douala",
        district: "Deido",
        postalCode: "00237",
        line: [" 9 Rond-Point des Pirogues"],
      }),
    ],
    telecom: [
      office("237 233000208"),
      work("fax", "237 233000208"),
      { system: "url", value: "www.pharmacie-rondpoint.example" },
    ],
    type: [concept("prov", "Pharmacy"), concept("disp", "Dispensary")],
  }),
  department("209", "208", "Administration", "Pharmacy Department"),
  department("210", "208", "Dispensing", "Pharmacy Department"),
  department("211", "208", "Health Products", "Pharmacy Department"),
  department("212", "208", "Baby Care", "Pharmacy Department"),
  department("213", "208", "Orders and Deliveries", "Pharmacy Department"),

  facility("100", {
    name: "Greenleaf Pharmacy",
    address: [
      workplace({
        country: "USA",
        city: "New York",
        district: "Brooklyn",
        state: "New York",
        postalCode: "11201",
        line: ["310 Juniper Row", "Ground floor"],
      }),
      workplace({
        country: "USA",
        city: "Newark",
        district: "Ironbound",
        state: "New Jersey",
        postalCode: "07105",
        line: ["88 Copper Street", "Suite 2"],
      }),
    ],
    telecom: [
      office("1 7185550100"),
      work("fax", "1 7185550101"),
      { system: "url", value: "www.greenleaf-pharmacy.example" },
    ],
    type: [concept("prov", "Pharmacy"), concept("disp", "Dispensary")],
  }),
  department("101", "100", "Prescriptions", "Pharmacy Department"),
  department("102", "100", "Greenleaf Walk-in Clinic", "Pharmacy Department"),
  department("103", "100", "Wellness Products", "Pharmacy Department"),
  department("104", "100", "Vaccination", "Pharmacy Department"),
  department("105", "100", "Home Delivery", "Pharmacy Department"),

  facility("110", {
    name: "Pharmacie de la Corniche",
    address: [
      workplace({
        country: "Cameroon",
        city: "Douala",
        district: "Bonapriso",
        postalCode: "237",
        line: ["41 Rue de la Corniche"],
      }),
    ],
    telecom: [
      mobile("237 660011001", 1),
      work("email", "pharmacie.corniche@example.com"),
      mobile("237 660011002", 2),
      work("pager", "www.pharmacie-corniche.example"),
    ],
    type: [concept("prov", "Pharmacy"), concept("disp", "Dispensary")],
  }),
  department("111", "110", "Prescriptions", "Pharmacy Department"),
  department("112", "110", "Well-being and Nutrition", "Pharmacy Department"),
  department("113", "110", "Orthopedics", "Pharmacy Department"),
  department("114", "110", "Natural Medicine ", "Pharmacy Department"),
  department("115", "110", "Mother and Child", "Pharmacy Department"),
  department("116", "110", "Night Service", "Pharmacy Department"),

  facility("120", {
    name: "Clinique de l'Œil du Mfoundi",
    address: [
      workplace({
        country: "Cameroon",
        city: "Yaounde",
        district: "Essos",
        postalCode: "00237",
        line: ["15 Rue des Tisserands", "Premier étage"],
      }),
    ],
    telecom: [
      work("sms", "237 660012001", 1),
      work("email", "oeil.mfoundi@example.com"),
      work("fax", "237 222000120"),
    ],
    type: [concept("prov", "Ophtalmologist"), concept("hosp", "Hospital")],
  }),
  department("121", "120", "Consultation", "Ophtalmologist Department"),
  department("122", "120", "Cataract Surgery", "Ophtalmologist Department"),
  department("133", "120", "Optometry", "Ophtalmologist Department"),
  department("124", "120", "Beauty and Care", "Ophtalmologist Department"),

  facility("130", {
    name: "Centre Ophtalmologique des Lilas",
    address: [
      workplace({
        country: "France",
        city: "Paris",
        district: "Belleville",
        postalCode: "75020",
        line: ["62 Passage des Lanternes", "Bâtiment B"],
      }),
    ],
    telecom: [
      office("33 199000130", 1),
      mobile("33 639980130", 2),
      work("email", "rendez-vous@oeil-lilas.example"),
      work("other", "https://rendez-vous.example/centre-des-lilas"),
    ],
    type: [concept("prov", "Ophtalmologist"), concept("hosp", "Hospital")],
  }),
  department("131", "130", "Refractive Surgery", "Ophtalmologist Department"),
  department("132", "130", "Glaucoma", "Ophtalmologist Department"),
  department("136", "130", "Retina", "Ophtalmologist Department"),
  department("134", "130", "Children's Eyes", "Ophtalmologist Department"),
  department("135", "130", "Eye Emergencies", "Ophtalmologist Department"),

  facility("140", {
    name: "Lone Pine Eye Associates",
    address: [
      workplace({
        country: "USA",
        city: "Houston",
        district: "Midtown",
        state: "Texas",
        postalCode: "77002",
        line: ["2100 Pecan Grove Road", " Suite 410"],
      }),
      workplace({
        country: "USA",
        city: "Dallas",
        district: "Uptown",
        state: "Texas",
        postalCode: "75201",
        line: ["77 Windmill Lane", "Floor 3"],
      }),
    ],
    telecom: [
      mobile("1 7135550140", 1),
      mobile("1 2145550140", 2),
      work("email", "office@lonepine-eye.example"),
      work("url", "https://www.lonepine-eye.example"),
    ],
    type: [concept("prov", "Ophtalmologist"), OPTICAL],
  }),
  department("141", "140", "Strabismus Surgery", "Ophtalmologist Service"),
  department("142", "140", "Cataract", "Ophtalmologist Service"),
  department("143", "140", "Retinopathy of Prematurity", "Ophtalmologist Service"),
  department("144", "140", "Cornea", "Ophtalmologist Service"),
  department("145", "140", "Glaucoma", "Ophtalmologist Service"),
  department("146", "140", "Contacts Lenses", "Ophtalmologist Service"),

  facility("150", {
    name: "Lakeview Optics",
    address: [
      workplace({
        country: "USA",
        city: "Chicago",
        district: "Lakeview",
        state: "Illinois",
        postalCode: "60613",
        line: ["905 Sandpiper Street", "Shop 4"],
      }),
    ],
    telecom: [
      office("1 3125550150", 1),
      office("1 3125550151", 2),
      work("url", "www.lakeview-optics.example"),
      work("other", ""),
    ],
    type: [concept("prov", "Optometrist"), OPTICAL],
  }),
  department("151", "150", "Lenses", "Optometrist Service Department"),
  department("152", "150", "Designer Glasses", "Optometrist Service Department"),
  department("153", "150", "Sunglasses", "Optometrist Service Department"),
  department("154", "150", "Contacts Lenses", "Optometrist Service Departement"),

  facility("160", {
    name: "Optique du Canal",
    address: [
      workplace({
        country: "France",
        city: "Paris",
        district: "La Villette",
        postalCode: "75019",
        line: ["8 Quai des Bateliers", "Rez-de-chaussée"],
      }),
    ],
    telecom: [
      office("33 199000160", 1),
      work("url", "https://www.optique-du-canal.example"),
      work("other", ""),
    ],
    type: [concept("prov", "Optometrist"), OPTICAL],
  }),
  department("161", "160", "Sight Tests", "Optometrist Service Department"),
  department("162", "160", "Low Vision Advice", "Optometrist Service Department"),
  department("163", "160", "Children's Glasses", "Optometrist Service Department"),
  department("164", "160", "Progressive Lenses", "Optometrist Service Departement"),
  department("165", "160", "Contacts Lenses", "Optometrist Service Departement"),
  department("166", "160", "Sports Glasses ", "Optometrist Service Departement"),
  department("167", "160", "Workshop", "Optometrist Service Departement"),

  facility("170", {
    name: "Beacon Hill Eyewear",
    address: [
      workplace({
        country: "USA",
        city: "Boston",
        state: "Massachusetts",
        postalCode: "02108",
        line: ["19 Lamplighter Court", "Corner shop"],
      }),
    ],
    telecom: [
      mobile("1 6175550170", 1),
      work("fax", "1 6175550171"),
      work("url", "https://www.beacon-eyewear.example"),
      work("email", "shop@beacon-eyewear.example"),
    ],
    type: [concept("prov", "Optometrist"), OPTICAL],
  }),
  department("171", "170", "Ophtalmic Glasses", "Optometrist Service Department"),
  department("172", "170", "Contacts Lenses", "Optometrist Service Department"),
  department("173", "170", "Repairs ", "Optometrist Service Department"),
  department("174", "170", "Eye Health", "Optometrist Service Departement"),
];

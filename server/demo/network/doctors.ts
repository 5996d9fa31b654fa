/*
 * Turns a fixed table of people into the staff of the demo network: a Practitioner for each
 * person, followed by a PractitionerRole for each department the person works in. Ids built from
 * the table's numbers tie the resources together, so the department numbers must match those in
 * facilities.ts. The accounts in people.ts and the reviews in reviews.ts name the same
 * practitioners by id. A specialty is what makes someone a doctor here, and it decides which parts
 * of the resources are filled in. The result is a plain list that the caller stores.
 */
import type { Practitioner } from "fhir/r4";
import type { ResourceOf, StoredResource } from "../../storage";
import { concept, reference, snomed } from "../coded";

/**
 * The keys are sent as SNOMED codes and the values as their labels. Person.specialty is typed by
 * these keys, so a new specialty has to be added here before anyone can have it.
 */
const SPECIALTIES = {
  "394802001": "Médecine générale",
  "394579002": "Cardiologie",
  "394587001": "Psychiatrie",
  "394585009": "Gynécologie-obstétrique",
  "394537008": "Pédiatrie",
  "394594003": "Ophtalmologie",
  "394812008": "Odontologie",
  "394914008": "Radiologie",
  "394609007": "Chirurgie générale",
};

/**
 * The keys go out as language codes under urn:ietf:bcp:47, with the English name as label.
 * Person.languages accepts no other codes.
 */
const LANGUAGES = { fr: "French", en: "English", ewo: "Ewondo", dua: "Duala", fub: "Fulfulde" };

/**
 * Specialty and post are both optional to the compiler, but a person needs one of them: with
 * neither, the role would still be coded as doctor while the title and the order number were
 * missing.
 */
interface Person {
  /**
   * Text, because the leading zeros are part of the ids: "004" gives practitioner-004. It also
   * ends the work phone number. Role numbers are counted separately: person 007 holds role 100,
   * and person 100 holds role 024.
   */
  number: string;
  /**
   * Several given names are separated by one space, which is where practitioner() splits them.
   */
  given: string;
  family: string;
  gender: "female" | "male";
  /** Number of the role → department. */
  roles: Record<string, string>;
  /**
   * Its absence leaves out the title, the order number and the specialty of both the person and
   * the role.
   */
  specialty?: keyof typeof SPECIALTIES;
  /** Of those who aren't doctors. */
  post?: [code: string, name: string];
  diploma: string;
  school: string;
  /**
   * Years alone are enough, as FHIR dates may stop at the year.
   */
  years: [from: string, to: string];
  languages: (keyof typeof LANGUAGES)[];
  biography: string;
}

const YAOUNDE = "Université de Yaoundé, faculté de médecine";
const DOUALA = "Université de Douala, faculté de médecine";

/**
 * Person 019 is the one with two roles, 015 in department 003 and 016 in department 203, and so
 * yields three resources where the others yield two.
 */
const PEOPLE: Person[] = [
  {
    number: "004",
    given: "Solange Marie",
    family: "MBALLA",
    gender: "female",
    roles: { "004": "003" },
    specialty: "394802001",
    diploma: "Doctorat en médecine",
    school: YAOUNDE,
    years: ["2004", "2011"],
    languages: ["fr", "en", "ewo"],
    biography:
      "Médecin de famille au Centre médical TALVO depuis son ouverture, la Dr Mballa suit surtout des patients qui vivent avec une hypertension, un diabète ou un asthme. Elle explique chaque ordonnance avec des mots simples et prescrit des génériques quand ils existent.",
  },
  {
    number: "005",
    given: "Estelle",
    family: "KAMGA",
    gender: "female",
    roles: { "005": "004" },
    specialty: "394587001",
    diploma: "Spécialisation en psychiatrie",
    school: YAOUNDE,
    years: ["2009", "2013"],
    languages: ["fr", "en"],
    biography:
      "La Dr Kamga reçoit des adultes et des adolescents pour une dépression, de l’anxiété ou des troubles du sommeil. Elle anime chaque semaine un groupe de parole pour les jeunes mères.",
  },
  {
    number: "006",
    given: "Brigitte",
    family: "ENOW",
    gender: "female",
    roles: { "006": "005" },
    specialty: "394585009",
    diploma: "Spécialisation en gynécologie-obstétrique",
    school: DOUALA,
    years: ["2006", "2011"],
    languages: ["en", "fr"],
    biography:
      "La Dr Enow accompagne les grossesses de la première visite à l’accouchement, y compris les grossesses à risque. Elle propose aussi la planification familiale et le dépistage du cancer du col de l’utérus.",
  },
  {
    number: "007",
    given: "Roland",
    family: "TCHINDA",
    gender: "male",
    roles: { "100": "900" },
    specialty: "394594003",
    diploma: "Spécialisation en ophtalmologie",
    school: YAOUNDE,
    years: ["2007", "2012"],
    languages: ["fr", "en"],
    biography:
      "Ophtalmologue, le Dr Tchinda examine la vue des enfants et des adultes, prescrit des lunettes et opère de la cataracte.",
  },
  {
    number: "008",
    given: "Achille",
    family: "NGUEMO",
    gender: "male",
    roles: { "008": "800" },
    specialty: "394914008",
    diploma: "Spécialisation en radiologie",
    school: DOUALA,
    years: ["2008", "2013"],
    languages: ["fr"],
    biography:
      "Le Dr Nguemo dirige l’imagerie médicale. Il lit les radiographies le jour même et reçoit les patients qui souhaitent comprendre leurs images.",
  },
  {
    number: "017",
    given: "Vanessa",
    family: "TABI",
    gender: "female",
    roles: { "101": "406" },
    specialty: "394537008",
    diploma: "Spécialisation en pédiatrie",
    school: YAOUNDE,
    years: ["2010", "2015"],
    languages: ["fr", "en"],
    biography:
      "Pédiatre, la Dr Tabi suit les enfants de la naissance à seize ans : croissance, vaccins, fièvres et petits bobos. Les nourrissons sont reçus le matin.",
  },
  {
    number: "018",
    given: "Gilbert",
    family: "NANA",
    gender: "male",
    roles: { "019": "407" },
    specialty: "394812008",
    diploma: "Doctorat en chirurgie dentaire",
    school: YAOUNDE,
    years: ["2011", "2017"],
    languages: ["fr", "ewo"],
    biography:
      "Chirurgien-dentiste, le Dr Nana soigne les caries et les gencives, et garde chaque jour une heure pour les douleurs urgentes.",
  },
  {
    number: "019",
    given: "Laure",
    family: "MANGA",
    gender: "female",
    roles: { "015": "003", "016": "203" },
    specialty: "394579002",
    diploma: "Spécialisation en cardiologie",
    school: DOUALA,
    years: ["2009", "2014"],
    languages: ["fr", "en", "dua"],
    biography:
      "Cardiologue, la Dr Manga consulte au Centre médical TALVO et à la Clinique des Sept Collines. Elle suit l’hypertension, l’insuffisance cardiaque et les troubles du rythme.",
  },
  {
    number: "100",
    given: "Florence",
    family: "EBONGUE",
    gender: "female",
    roles: { "024": "306" },
    specialty: "394609007",
    diploma: "Spécialisation en chirurgie générale",
    school: DOUALA,
    years: ["2005", "2010"],
    languages: ["fr", "dua"],
    biography:
      "La Dr Ebongue opère les hernies, les appendicites et les affections de la peau, le plus souvent sans nuit à l’hôpital.",
  },
  {
    number: "030",
    given: "Sandrine",
    family: "NGASSA",
    gender: "female",
    roles: { "030": "003" },
    post: ["nurse", "Infirmière"],
    diploma: "Diplôme d’État d’infirmière",
    school: "École des infirmiers de Yaoundé",
    years: ["2013", "2016"],
    languages: ["fr", "fub"],
    biography: "Infirmière, Sandrine Ngassa prend les constantes, fait les pansements et les vaccins.",
  },
  {
    number: "001",
    given: "Emmanuelle",
    family: "ATANGANA",
    gender: "female",
    roles: { "001": "002" },
    post: ["admin", "Administratrice"],
    diploma: "Master en gestion hospitalière",
    school: "Université de Yaoundé",
    years: ["2001", "2006"],
    languages: ["fr", "en"],
    biography: "Emmanuelle Atangana dirige l’administration du Centre médical TALVO.",
  },
];

/**
 * Describes the person without any workplace. That is left to rolesOf(), which refers back to the
 * id made here, so both must build it the same way.
 */
function practitioner(person: Person): ResourceOf<"Practitioner"> {
  const { number, given, family, gender, specialty, diploma, school, years, languages, biography } = person;
  // Without a specialty only the biography remains. The order number is 4000 plus the person's
  // number: "004" becomes ONMC-4004 and "100" becomes ONMC-4100.
  const extension: Practitioner["extension"] = [
    ...(specialty
      ? [{ url: "specialty", valueCodeableConcept: snomed(specialty, SPECIALTIES[specialty]) }]
      : []),
    { url: "biography", valueString: biography },
    ...(specialty ? [{ url: "order-number", valueString: `ONMC-${4000 + Number(number)}` }] : []),
  ];
  // Spreading an undefined specialty adds nothing, so the name of someone who isn't a doctor has
  // no prefix field, rather than an empty one.
  return {
    resourceType: "Practitioner",
    id: `practitioner-${number}`,
    active: true,
    name: [{ family, given: given.split(" "), ...(specialty && { prefix: ["Dr"] }) }],
    gender,
    extension,
    qualification: [
      {
        code: { coding: [{ display: diploma }], text: diploma },
        issuer: { display: school },
        period: { start: years[0], end: years[1] },
      },
    ],
    telecom: [{ system: "phone", value: `+237222000${number}`, use: "work" }],
    communication: languages.map((code) => concept(code, LANGUAGES[code], "urn:ietf:bcp:47")),
  };
}

/**
 * The key of a roles entry makes the id of the role, the value that of the department. The default
 * post reaches the people with a specialty, since the others name a post of their own. Role ids
 * are used elsewhere: staffAccounts() names 004 and 001, and openSchedules() derives the ids of
 * schedules and slots from them, so renumbering a role means changing the accounts too.
 */
const rolesOf = ({ number, roles, specialty, post = ["doctor", "Médecin"] }: Person) =>
  Object.entries(roles).map(
    ([role, department]): ResourceOf<"PractitionerRole"> => ({
      resourceType: "PractitionerRole",
      id: `practitionerrole-${role}`,
      active: true,
      practitioner: reference(`Practitioner/practitioner-${number}`),
      organization: reference(`Organization/organization-${department}`),
      code: [concept(...post)],
      ...(specialty && { specialty: [snomed(specialty, SPECIALTIES[specialty])] }),
    }),
  );

/**
 * Each person comes right before the roles that refer to them. The resources are built anew on
 * every call.
 */
export const doctors = (): StoredResource[] =>
  PEOPLE.flatMap((person) => [practitioner(person), ...rolesOf(person)]);

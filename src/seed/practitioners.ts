/*
 * Turns compact staff profiles into Practitioner resources and exports them as one array. Each
 * profile passes through a single builder, which obtains the name and email address from the id,
 * wraps specialty and biography as extensions, and expands qualifications and language codes into
 * coded concepts. The last entry, practitioner-713, is written out directly, because it has none
 * of the details a profile requires. Everything is built while the module loads, so the language
 * table has to be initialised before the array that depends on it.
 */
import type { Practitioner } from "fhir/r4";
import { concept } from "./elements";
import { emailAddress, humanName, type PersonId } from "./names";

/**
 * This table is both data and type: its keys are the language codes a profile may use, and its
 * values supply the display and the text of the resulting concept. Adding a language here is
 * enough to make its code valid in profiles, while removing one that is still used, such as ru,
 * becomes a compile error at the profiles that list it. It must stay above PRACTITIONERS, since
 * the builder reads it during module loading and a const cannot be read before its declaration has
 * run.
 */
const LANGUAGES = { en: "English", fr: "French", ru: "Russian", zh: "Chinese" };

/**
 * The input form of a practitioner, kept flatter than the FHIR resource so that the entries stay
 * short. Only phone is optional; leaving out another field is a compile error, which is why a
 * person with just a name and a gender cannot be described this way and is written as a plain
 * resource instead. The type exists at compile time only, so nothing checks a profile's values
 * when the program runs.
 */
type Profile = {
  /**
   * The id does three jobs: it becomes the resource id, and it is the argument from which both the
   * name and the email address are obtained. Its type comes from the names module, so a new
   * practitioner has to be known there before a profile can use the id. The same string is what
   * the role seed data rebuilds from a number, so 004 there must correspond to practitioner-004
   * here.
   */
  id: PersonId;
  /**
   * Narrower than FHIR's own gender codes, which also include other and unknown. Widening this
   * union needs no change in the builder, which copies the value unchanged.
   */
  gender: "female" | "male";
  /** The post of administrative staff as text, the specialties of clinical staff as [code, display] pairs. */
  specialty: string | [code: string, display: string][];
  /**
   * Each entry becomes one qualification, in the order given, and an empty list would give an
   * empty qualification array. Entries are independent of one another and their periods may
   * overlap: for practitioner-004 the residency starts on 2012-09-01, before the first
   * qualification's period ends on 2012-12-31. Code that reads them should therefore not assume
   * that one period follows the other.
   */
  qualifications: {
    /**
     * Passed to concept together with display and text, so these three fields end up in one coded
     * concept. No code system is given at this point, and the value is not checked against any
     * list.
     */
    code: string;
    /**
     * The label that goes with the code, while text below is the wording for the person's actual
     * title. Both are required even when they are the same.
     */
    display: string;
    /**
     * May be more specific than display: practitioner-002 has the display Accounting but the text
     * Certified Public Accountant (CPA). Changing one does not update the other.
     */
    text: string;
    /**
     * Stored as the display of a FHIR reference, with no link to an Organization resource. The
     * issuer can therefore be shown as a name but not followed to a record, and no matching
     * organization has to be seeded for it.
     */
    issuer: string;
    /**
     * Start and end are copied as strings into the qualification's period, without parsing and
     * without a check that start comes first. The entries use the full year-month-day form, for
     * example 1990-06-01, which FHIR accepts as a date and which also sorts correctly as plain
     * text.
     */
    start: string;
    /**
     * Required here although FHIR allows a period without an end. To describe a qualification that
     * is still open, this field would have to become optional.
     */
    end: string;
  }[];
  /**
   * Restricted to the keys of LANGUAGES, so a code without a label does not compile and the lookup
   * in the builder cannot come back empty for a checked profile. The order is kept: en, fr, ru for
   * practitioner-002 becomes English, French, Russian in the communication list. Duplicates are
   * not removed, so a repeated code would appear twice.
   */
  languages: (keyof typeof LANGUAGES)[];
  /**
   * When it is missing or an empty string, no phone entry is created at all, so the resource never
   * carries a phone contact without a value. In the present data only practitioners 001 to 003
   * have one, and code reading the result has to allow for its absence.
   */
  phone?: string;
  /**
   * One string, even for a long text, because it is stored in a single valueString. Several
   * paragraphs are joined with a blank line between them before the profile is passed in: the five
   * paragraphs of practitioner-004 become one string with four such breaks. The builder does not
   * trim or split the text.
   */
  biography: string;
};

/**
 * Maps one profile to one resource without changing the profile. Specialty takes one of two
 * shapes, told apart by a typeof test: text becomes a valueString, and a list of pairs becomes a
 * valueCodeableConcept whose coding has one entry per pair. The two specialties of
 * practitioner-007 thus give one extension with two codings, not two extensions. A single
 * specialty still needs the outer list, because the map destructures each element as a code and
 * display pair.
 */
function practitioner(profile: Profile): Practitioner {
  // Pulling specialty into its own constant also lets the typeof test narrow it, so that map is
  // allowed only where it is a list.
  const { id, gender, specialty, qualifications, languages, phone, biography } = profile;
  // The specialty extension comes first and the biography second, but readers do better to match
  // on the url strings, which have to stay exactly as written here. Telecom starts with the email,
  // and the phone follows through a spread of either one entry or none, so no undefined element
  // gets into the array. The const assertion on phone keeps it a literal type, as the contact
  // system accepts only a fixed set of words. A language code such as fr gives the concept fr with
  // French as both display and text.
  return {
    resourceType: "Practitioner",
    id,
    name: [humanName(id)],
    gender,
    extension: [
      typeof specialty === "string"
        ? { url: "specialty", valueString: specialty }
        : {
            url: "specialty",
            valueCodeableConcept: { coding: specialty.map(([code, display]) => ({ code, display })) },
          },
      { url: "biography", valueString: biography },
    ],
    qualification: qualifications.map(({ code, display, text, issuer, start, end }) => ({
      code: concept(code, display, text),
      issuer: { display: issuer },
      period: { start, end },
    })),
    telecom: [
      { system: "email", value: emailAddress(id) },
      ...(phone ? [{ system: "phone" as const, value: phone }] : []),
    ],
    communication: languages.map((code) => concept(code, LANGUAGES[code], LANGUAGES[code])),
  };
}

/**
 * The order is not numeric: 001 to 008 come first, then 100 to 102, 013 to 020, 030 to 033 and
 * finally 713. Practitioner-100 therefore sits at index 8, and a lookup should go by id. The role
 * seed data refers to these ids through numbers typed by hand, which the compiler does not compare
 * with this list, so removing or renaming an entry leaves its roles pointing at nothing. The last
 * entry bypasses the builder and has no extension, qualification, telecom or communication, so
 * code that reads this array must treat all four as optional.
 */
export const PRACTITIONERS: Practitioner[] = [
  practitioner({
    id: "practitioner-001",
    gender: "male",
    specialty: "Administration: Director of Medical Affairs and Quality of Care",
    qualifications: [
      {
        code: "207RC0000X",
        display: "Cardiothoracic Surgery",
        text: "Cardiothoracic Surgery",
        issuer: "Cameroon Board of Medical Specialties",
        start: "1990-06-01",
        end: "2000-11-29",
      },
    ],
    languages: ["en", "fr"],
    phone: "237 660000101",
    biography:
      "Emmanuel ATANGANA directs medical affairs and the quality of care at TALVO Facility. He trained as a cardiothoracic surgeon and operated for fifteen years in Yaoundé before moving into hospital management. He leads the infection control committee, reviews every serious incident with the teams concerned, and meets patients' representatives each quarter to hear what could be done better.",
  }),
  practitioner({
    id: "practitioner-002",
    gender: "male",
    specialty: "Administration the accounting branch",
    qualifications: [
      {
        code: "1111A0000X",
        display: "Accounting",
        text: "Certified Public Accountant (CPA)",
        issuer: "Central African Institute of Chartered Accountants",
        start: "1990-09-01",
        end: "1998-12-30",
      },
    ],
    languages: ["en", "fr", "ru"],
    phone: "237 660000102",
    biography:
      "Serge FOTSO heads the accounting branch of TALVO Facility. A certified public accountant, he spent the first years of his career auditing clinics and mutual health funds in Douala. His team prepares invoices, follows insurers' payments and helps families who need to spread the cost of a stay over several months or more.",
  }),
  practitioner({
    id: "practitioner-003",
    gender: "male",
    specialty: "Administration",
    qualifications: [
      {
        code: "208D00000X",
        display: "General Medicine",
        text: "General Medicine",
        issuer: "Mfoundi University, Faculty of Medicine",
        start: "2010-09-01",
        end: "2015-12-30",
      },
    ],
    languages: ["en", "ru"],
    phone: "237 660000103",
    biography:
      "Hervé NJOYA looks after the front desk and patient records at TALVO Facility. He studied general medicine before choosing hospital administration, and he still uses that training when he directs people to the right department. He introduced the morning phone line for appointments and trains every new receptionist himself, with patience as the first rule.",
  }),
  practitioner({
    id: "practitioner-004",
    gender: "female",
    specialty: [["394802001", "General medicine"]],
    qualifications: [
      {
        code: "208M00000X",
        display: "General Medicine",
        text: "Doctor of Medicine (MD)",
        issuer: "Mfoundi University, Faculty of Medicine",
        start: "2008-01-01",
        end: "2012-12-31",
      },
      {
        code: "207R00000X",
        display: "Residency in Internal Medicine",
        text: "Residency in Internal Medicine",
        issuer: "Mfoundi Teaching Hospital",
        start: "2012-09-01",
        end: "2016-06-30",
      },
    ],
    languages: ["en", "fr"],
    biography: [
      "Dr Solange Marie MBALLA is a general practitioner and specialist in internal medicine. She has led the general medicine department of TALVO Facility since it opened, and she is the family doctor of several hundred households in the neighbourhood, many of whom she has known for more than ten years.",
      "She studied medicine in Yaoundé and completed her residency in internal medicine at a teaching hospital, where she learned to care for people who live with several illnesses at once. Her first post was in a district hospital in the East Region. As one of two doctors for a whole district, she treated malaria, delivered babies and repaired fractures, often in the same night. She returned to Yaoundé to be close to her elderly parents and, as she likes to say, to the patients who taught her most.",
      "Today most of her patients come for high blood pressure, diabetes, asthma or infections. She believes that a good consultation begins with listening, and that a treatment only works when the patient understands it and can afford it. She therefore explains every prescription in plain words, chooses generic medicines where they are available, and plans the next visit before the patient leaves.",
      "Prevention matters to her as much as treatment. She started the hospital's vaccination mornings, a walking group for people with diabetes and a free blood pressure check on the first Saturday of each month. With the community health workers she visits older patients who can no longer travel to the hospital.",
      "Dr MBALLA teaches young doctors and nurses, and takes part in national working groups on the care of chronic diseases. She consults in English and French, from Monday to Friday, and keeps two hours each day for urgent cases. Outside the hospital she sings in a choir and grows vegetables, which she likes to share with her colleagues.",
    ].join("\n\n"),
  }),
  practitioner({
    id: "practitioner-005",
    gender: "female",
    specialty: [["394587001", "Psychiatry"]],
    qualifications: [
      {
        code: "2084P0800X",
        display: "Psychiatry",
        text: "Psychiatry",
        issuer: "Cameroon Board of Medical Specialties",
        start: "2005-01-01",
        end: "2020-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Estelle KAMGA is a psychiatrist. She treats depression, anxiety and psychotic disorders in adults and adolescents, and works closely with families, whom she sees as part of the treatment. She set up a weekly support group for young mothers and regularly visits schools to speak about mental health. Her consultations are in English and French, by appointment or on referral.",
  }),
  practitioner({
    id: "practitioner-006",
    gender: "female",
    specialty: [["394585009", "Obstetrics and gynecology"]],
    qualifications: [
      {
        code: "207VG0400X",
        display: "Obstetrics & Gynecology",
        text: "Obstetrics & Gynecology",
        issuer: "Cameroon Board of Medical Specialties",
        start: "2008-06-01",
        end: "2018-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Brigitte ENOW is an obstetrician and gynaecologist. She follows pregnancies from the first visit to birth, including those at higher risk because of high blood pressure, diabetes or sickle cell disease. She also offers family planning and cervical cancer screening, and runs antenatal classes in which fathers are welcome. Before joining the hospital she worked for ten years in Limbe and Buea.",
  }),
  practitioner({
    id: "practitioner-007",
    gender: "male",
    specialty: [
      ["394594003", "Ophthalmology"],
      ["419983000", "Pediatric ophthalmology"],
    ],
    qualifications: [
      {
        code: "207W00000X",
        display: "Ophthalmology",
        text: "Ophthalmology",
        issuer: "Cameroon Board of Medical Specialties",
        start: "2007-06-01",
        end: "2017-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Roland TCHINDA is an ophthalmologist with a special interest in children's eyes. He treats squint, cataract and glaucoma, and screens premature babies for retinal disease. Twice a year he leads a mobile clinic in the West Region, where patients are examined and given glasses in their own village. He teaches the optometry students who train in the department.",
  }),
  practitioner({
    id: "practitioner-008",
    gender: "male",
    specialty: [
      ["394580004", "Clinical genetics / Radiology"],
      ["394803006", "Clinical hematology"],
      ["408480009", "Clinical immunology"],
      ["408454008", "Clinical microbiology"],
      ["394914008", "Radiology"],
    ],
    qualifications: [
      {
        code: "174400000X",
        display: "Biology",
        text: "Biology",
        issuer: "Wouri University, Faculty of Sciences",
        start: "2005-06-01",
        end: "2015-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Achille NGUEMO is a medical biologist who works across several laboratories of the network. His fields are haematology, immunology and microbiology, and he reports on imaging examinations together with the radiology team. He put in place the quality programme under which samples from remote health centres reach the laboratory within a day, and he is always glad to explain a result to the doctor who asked for it.",
  }),
  practitioner({
    id: "practitioner-100",
    gender: "female",
    specialty: [
      ["408471009", "Surgery-Cardiothoracic transplantation"],
      ["408459003", "Pediatric cardiology"],
    ],
    qualifications: [
      {
        code: "207RC0000X",
        display: "Cardiothoracic Surgery",
        text: "Cardiothoracic Surgery",
        issuer: "Cameroon Board of Medical Specialties",
        start: "2008-06-01",
        end: "2020-12-31",
      },
    ],
    languages: ["en", "zh"],
    biography:
      "Dr Florence EBONGUE is a cardiothoracic surgeon. She repairs heart valves and congenital heart defects in children and adults, and follows her patients for years after their operation. She completed part of her training in Shanghai and brought back techniques that shorten the stay in intensive care. With the paediatric team she runs a monthly clinic for children with rheumatic heart disease.",
  }),
  practitioner({
    id: "practitioner-101",
    gender: "female",
    specialty: [["394609007", "Surgery-general"]],
    qualifications: [
      {
        code: "208600000X",
        display: "General Surgery",
        text: "General Surgery",
        issuer: "Cameroon Board of Medical Specialties",
        start: "2007-06-01",
        end: "2017-12-31",
      },
    ],
    languages: ["en", "zh"],
    biography:
      "Dr Nadège SIMO is a general surgeon. She operates on hernias, gallstones, appendicitis and thyroid disease, by keyhole surgery whenever it is safe. She takes time before each operation to draw what will be done, so that patients and their families can ask their questions. She also coordinates the emergency surgery rota and trains the theatre nurses.",
  }),
  practitioner({
    id: "practitioner-102",
    gender: "female",
    specialty: [["394611003", "Surgery-Plastic surgery"]],
    qualifications: [
      {
        code: "208600000X",
        display: "Plastic and Reconstructive Surgery",
        text: "Plastic and Reconstructive Surgery",
        issuer: "Cameroon Board of Medical Specialties",
        start: "2009-06-01",
        end: "2018-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Patience AYUK is a plastic and reconstructive surgeon. Most of her patients come after burns, road accidents or cancer surgery, and she works with physiotherapists so that they regain movement as well as appearance. Every year she takes part in a campaign that offers free cleft lip and palate surgery to children from all ten regions of the country.",
  }),
  practitioner({
    id: "practitioner-013",
    gender: "male",
    specialty: [["394600006", "Clinical pharmacology"]],
    qualifications: [
      {
        code: "333600000X",
        display: "Pharmacy",
        text: "Pharmacy",
        issuer: "Sanaga School of Pharmacy",
        start: "2009-06-01",
        end: "2015-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Didier OWONA is a clinical pharmacist. He checks prescriptions for interactions, prepares treatments for children whose dose depends on their weight, and advises doctors on the choice of antibiotics. He keeps the hospital's list of essential medicines up to date and makes sure that antimalarials and insulin never run out, even in the rainy season when deliveries are slow.",
  }),
  practitioner({
    id: "practitioner-014",
    gender: "female",
    specialty: [["394600006", "Clinical pharmacology"]],
    qualifications: [
      {
        code: "333600000X",
        display: "Pharmacy",
        text: "Pharmacy",
        issuer: "Sanaga School of Pharmacy",
        start: "2016-06-01",
        end: "2021-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Mireille FOKOU is a clinical pharmacist who divides her week between the dispensary and the laboratory. She explains to patients how and when to take each medicine, and she follows those on long-term treatment for high blood pressure, diabetes or HIV. She is preparing a study on the quality of medicines sold in the markets around the hospital.",
  }),
  practitioner({
    id: "practitioner-015",
    gender: "female",
    specialty: [
      ["394914008", "Radiology"],
      ["408455009", "Radiology-Interventional radiology"],
    ],
    qualifications: [
      {
        code: "315200000X",
        display: "Medical Laboratory",
        text: "Medical Laboratory",
        issuer: "Littoral School of Medical Laboratory Science",
        start: "2006-06-01",
        end: "2016-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Carine BELINGA manages the medical laboratory and performs image-guided procedures. She organised the laboratory so that blood counts and malaria tests are ready within the hour, and she watches over the safety of blood transfusion. She trained in Douala and Dakar, and she supervises the technicians who are preparing for their national examination.",
  }),
  practitioner({
    id: "practitioner-016",
    gender: "female",
    specialty: [
      ["394803006", "Clinical hematology"],
      ["408480009", "Clinical immunology"],
      ["408454008", "Clinical microbiology"],
    ],
    qualifications: [
      {
        code: "315200000X",
        display: "Medical Laboratory",
        text: "Laboratory Science",
        issuer: "Littoral School of Medical Laboratory Science",
        start: "2008-06-01",
        end: "2018-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Rosine NDONGO is a specialist in laboratory science. She studies blood diseases, above all sickle cell disease, and the infections that most often bring children to hospital. She set up the newborn screening programme with the maternity ward and meets the parents of every child found to be affected, so that care begins in the first weeks of life.",
  }),
  practitioner({
    id: "practitioner-017",
    gender: "female",
    specialty: [
      ["394914008", "Radiology"],
      ["408455009", "Radiology-Interventional radiology"],
    ],
    qualifications: [
      {
        code: "207RR0500X",
        display: "Radiology",
        text: "Radiology",
        issuer: "Society of Radiology of Central Africa",
        start: "2010-06-01",
        end: "2020-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Vanessa TABI is a radiologist. She reads chest X-rays, scans and ultrasound examinations, and carries out biopsies under imaging. She is known for calling the treating doctor at once when a finding cannot wait. In the optometry department she supervises imaging of the eye, and she is responsible for radiation protection in the whole hospital.",
  }),
  practitioner({
    id: "practitioner-018",
    gender: "male",
    specialty: [
      ["394914008", "Radiology"],
      ["408455009", "Radiology-Interventional radiology"],
    ],
    qualifications: [
      {
        code: "207RR0500X",
        display: "Radiology",
        text: "Radiology",
        issuer: "Wouri University, School of Medicine",
        start: "2006-06-01",
        end: "2016-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Gilbert NANA is a radiologist with long experience of interventional procedures. He drains abscesses, treats fibroids without open surgery and places the lines that patients need for chemotherapy or dialysis. He helped to install the hospital's first scanner and now reads examinations sent from smaller centres that have no radiologist of their own.",
  }),
  practitioner({
    id: "practitioner-019",
    gender: "female",
    specialty: [
      ["394813003", "Medical ophthalmology"],
      ["422191005", "Ophthalmic surgery"],
    ],
    qualifications: [
      {
        code: "333300000X",
        display: "Optometrist",
        text: "Optometry",
        issuer: "Bonanjo Optometry Centre",
        start: "2009-06-01",
        end: "2019-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Laure MANGA works in optometry and eye surgery. She examines sight, prescribes glasses and contact lenses, and follows patients before and after a cataract operation. She has a particular concern for people with diabetes, whom she invites to a yearly check of the retina. On Wednesdays she sees children whose teachers have noticed that they cannot read the blackboard.",
  }),
  practitioner({
    id: "practitioner-020",
    gender: "male",
    specialty: [
      ["394813003", "Medical ophthalmology"],
      ["422191005", "Ophthalmic surgery"],
      ["394594003", "Ophthalmology"],
    ],
    qualifications: [
      {
        code: "333300000X",
        display: "Optometry",
        text: "Optometry",
        issuer: "Western School of Optometry",
        start: "2018-06-01",
        end: "2033-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography:
      "Dr Cédric WAFFO is an optometrist. He measures sight, fits contact lenses and advises people with low vision on aids for reading and moving about safely. Before joining TALVO Facility he ran a small practice in Bafoussam. He is also continuing his training in eye surgery and takes part in the department's research on short sight in schoolchildren.",
  }),
  practitioner({
    id: "practitioner-030",
    gender: "female",
    specialty: [["394802001", "General medicine"]],
    qualifications: [
      {
        code: "208M00000X",
        display: "General Medicine",
        text: "Nurse in General Medicine (MD)",
        issuer: "Talvo Analytics Training Unit",
        start: "2016-01-01",
        end: "2022-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography: "Nurse in general medicine, assistant to Dr Solange Marie MBALLA.",
  }),
  practitioner({
    id: "practitioner-031",
    gender: "male",
    specialty: [["394585009", "Obstetrics and gynecology"]],
    qualifications: [
      {
        code: "207VG0400X",
        display: "Obstetrics & Gynecology",
        text: "Obstetrics & Gynecology",
        issuer: "Talvo Analytics Training Unit",
        start: "2018-06-01",
        end: "2023-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography: "Assistant to Dr Brigitte ENOW in the maternity clinic.",
  }),
  practitioner({
    id: "practitioner-032",
    gender: "female",
    specialty: [["394594003", "Ophthalmology"]],
    qualifications: [
      {
        code: "207W00000X",
        display: "Ophthalmology",
        text: "Ophthalmology",
        issuer: "Talvo Analytics Training Unit",
        start: "2015-06-01",
        end: "2022-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography: "Assistant to Dr Roland TCHINDA in the eye clinic.",
  }),
  practitioner({
    id: "practitioner-033",
    gender: "male",
    specialty: [
      ["408480009", "Clinical immunology"],
      ["408454008", "Clinical microbiology"],
      ["394914008", "Radiology"],
    ],
    qualifications: [
      {
        code: "174400000X",
        display: "Biology",
        text: "Biology",
        issuer: "Talvo Analytics Training Unit",
        start: "2012-06-01",
        end: "2016-12-31",
      },
    ],
    languages: ["en", "fr"],
    biography: "Laboratory assistant.",
  }),
  {
    resourceType: "Practitioner",
    id: "practitioner-713",
    name: [humanName("practitioner-713")],
    gender: "male",
  },
];

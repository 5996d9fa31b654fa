/*
 * Lists medical records in forms that other systems write, each with the words that must be found
 * once it is shown, and checks shown text against them. `missingIn` takes the text, a record's
 * `told` and the language, and returns the words it lacks: an empty list means that nothing is
 * lost. Any language but "fr" reads the English half of a pair. Only presence is checked, never
 * order or surplus text. Where a medicine or substance lies in `contained`, its id must equal the
 * reference after the "#", as "med" does for "#med".
 */
import type { Observation } from "fhir/r4";
import {
  allergyClinical,
  allergyVerification,
  category,
  clinical,
  coded,
  dose,
  type ForeignRecord,
  finding,
  HL7,
  LOINC,
  note,
  patient,
  prescription,
  request,
  SNOMED,
  subject,
  type Told,
  text,
  UCUM,
  ucum,
  verification,
  vitalSign,
} from "./foreignParts";
import { WARD_RECORDS } from "./wardRecords";

/** Valid R4 as clinics, laboratories, pharmacies and registers write it, with parts that this application never writes. */
export const FOREIGN_RECORDS: readonly ForeignRecord[] = [
  {
    about: "a food allergy by the hospital's own code",
    record: {
      resourceType: "AllergyIntolerance",
      id: "a",
      patient,
      clinicalStatus: allergyClinical("active"),
      verificationStatus: allergyVerification("confirmed"),
      type: "allergy",
      category: ["food"],
      criticality: "high",
      code: { coding: [{ system: "urn:oid:1.2.3.4", code: "ALG-17", display: "Peanut" }] },
      lastOccurrence: "2024-08-12",
      reaction: [
        {
          substance: text("Roasted peanuts"),
          manifestation: [text("Anaphylaxis"), text("Angioedema")],
          severity: "severe",
          exposureRoute: text("Skin contact"),
        },
      ],
      note: note("Carries an adrenaline pen"),
    },
    told: [
      "Peanut",
      ["High risk", "Risque élevé"],
      "Anaphylaxis",
      "Angioedema",
      "Roasted peanuts",
      "Skin contact",
      ["Severe", "Sévère"],
      "2024",
      "Carries an adrenaline pen",
    ],
  },
  {
    about: "an intolerance, which is no allergy",
    record: {
      resourceType: "AllergyIntolerance",
      id: "a",
      patient,
      type: "intolerance",
      code: text("Ibuprofen"),
      reaction: [{ manifestation: [text("Heartburn")], severity: "mild" }],
    },
    told: ["Ibuprofen", ["Intolerance", "Intolérance"], "Heartburn"],
  },
  {
    about: "that there are no known allergies",
    record: {
      resourceType: "AllergyIntolerance",
      id: "a",
      patient,
      clinicalStatus: allergyClinical("active"),
      code: coded(SNOMED, "409137002", "No known drug allergy"),
    },
    told: ["No known drug allergy"],
  },
  {
    about: "an allergy that was ruled out by a test",
    record: {
      resourceType: "AllergyIntolerance",
      id: "a",
      patient,
      verificationStatus: allergyVerification("refuted"),
      criticality: "high",
      code: text("Penicillin G"),
      onsetPeriod: { start: "2009", end: "2011" },
      note: note("Skin test negative in 2019"),
    },
    told: ["Penicillin G", ["Refuted", "Réfuté"], "2009", "Skin test negative in 2019"],
  },
  {
    about: "an allergy whose substance stands in its reactions alone",
    record: {
      resourceType: "AllergyIntolerance",
      id: "a",
      patient,
      category: ["medication"],
      reaction: [
        {
          substance: text("Co-trimoxazole"),
          manifestation: [text("Stevens-Johnson syndrome")],
          severity: "severe",
        },
        { substance: text("Sulfadiazine"), manifestation: [text("Rash")], onset: "2020-03" },
      ],
    },
    told: ["Co-trimoxazole", "Stevens-Johnson syndrome", "Sulfadiazine", "Rash"],
  },
  {
    about: "an illness that was suspected and ruled out",
    record: {
      resourceType: "Condition",
      id: "c",
      subject,
      verificationStatus: verification("refuted"),
      code: coded("http://hl7.org/fhir/sid/icd-10", "A15.0", "Pulmonary tuberculosis"),
      recordedDate: "2024-05-02",
      evidence: [{ code: [text("GeneXpert negative twice")] }],
    },
    told: [["Refuted", "Réfuté"], "GeneXpert negative twice"],
  },
  {
    about: "a cancer with its stage, side and what it rests on",
    record: {
      resourceType: "Condition",
      id: "c",
      subject,
      clinicalStatus: clinical("remission"),
      verificationStatus: verification("confirmed"),
      code: coded(SNOMED, "254837009", "Malignant neoplasm of breast", "Ductal carcinoma, HER2 positive"),
      bodySite: [text("Left breast, upper outer quadrant")],
      stage: [{ summary: text("Stage IIB"), type: text("pathological") }, { summary: text("T2N1M0") }],
      onsetDateTime: "2021-06",
      abatementString: "after surgery and trastuzumab",
      note: note("No blood pressure on the left arm"),
    },
    told: [
      "Ductal carcinoma, HER2 positive",
      "Left breast, upper outer quadrant",
      "Stage IIB",
      "T2N1M0",
      ["Remission", "Rémission"],
      "06/2021",
      "after surgery and trastuzumab",
      "No blood pressure on the left arm",
    ],
  },
  {
    about: "a provisional diagnosis in a doctor's words",
    record: {
      resourceType: "Condition",
      id: "c",
      subject,
      category: [coded(`${HL7}condition-category`, "encounter-diagnosis")],
      verificationStatus: verification("provisional"),
      severity: coded(SNOMED, "24484000", "Severe"),
      code: text("Severe pre-eclampsia at 34 weeks, twin pregnancy"),
      onsetRange: { low: ucum(34, "wk"), high: ucum(35, "wk") },
    },
    told: [
      "Severe pre-eclampsia at 34 weeks, twin pregnancy",
      ["Provisional", "Provisoire"],
      ["Severe", "Sévère"],
    ],
  },
  {
    about: "an illness that came back",
    record: {
      resourceType: "Condition",
      id: "c",
      subject,
      clinicalStatus: clinical("relapse"),
      code: text("Plasmodium vivax malaria"),
      onsetAge: ucum(9, "a", "years"),
      abatementPeriod: { start: "2019-02", end: "2019-04" },
    },
    told: ["Plasmodium vivax malaria", ["Relapse", "Rechute"], "9", "04/2019"],
  },
  {
    about: "an implanted device",
    record: {
      resourceType: "Procedure",
      id: "pr",
      status: "completed",
      subject,
      code: text("Insertion of pacemaker"),
      performedDateTime: "2022-11-08T10:00:00Z",
      reasonReference: [{ display: "Third-degree AV block" }],
      focalDevice: [{ manipulated: { display: "Pacemaker XK-2, not MRI-safe" } }],
      followUp: [text("Device check every 6 months")],
    },
    told: [
      "Insertion of pacemaker",
      "2022",
      "Third-degree AV block",
      "Pacemaker XK-2, not MRI-safe",
      "Device check every 6 months",
    ],
  },
  {
    about: "an operation that wasn't done, and why",
    record: {
      resourceType: "Procedure",
      id: "pr",
      status: "not-done",
      statusReason: text("Refused blood transfusion"),
      subject,
      code: text("Hip replacement"),
      bodySite: [text("Right hip")],
    },
    told: ["Hip replacement", "Right hip", ["Not done", "Non "], "Refused blood transfusion"],
  },
  {
    about: "an operation with a complication",
    record: {
      resourceType: "Procedure",
      id: "pr",
      status: "completed",
      subject,
      code: text("Caesarean section"),
      performedPeriod: { start: "2020-01-05", end: "2020-01-05" },
      reasonCode: [text("Foetal distress")],
      outcome: text("Healthy girl, 3,100 g"),
      complication: [text("Postpartum haemorrhage"), text("Difficult intubation")],
      note: note("Classical incision: no vaginal birth"),
    },
    told: [
      "Caesarean section",
      "2020",
      "Foetal distress",
      "Healthy girl, 3,100 g",
      "Postpartum haemorrhage",
      "Difficult intubation",
      "Classical incision: no vaginal birth",
    ],
  },
  {
    about: "a vaccine that was followed by a reaction",
    record: {
      resourceType: "Immunization",
      id: "i",
      status: "completed",
      patient,
      vaccineCode: coded("http://hl7.org/fhir/sid/cvx", "20", "DTaP"),
      occurrenceDateTime: "2023-03-04",
      lotNumber: "AB12",
      site: text("Left thigh"),
      doseQuantity: ucum(0.5, "mL"),
      reaction: [{ date: "2023-03-04", detail: { display: "Febrile convulsion" }, reported: true }],
      protocolApplied: [{ doseNumberPositiveInt: 1, seriesDosesPositiveInt: 3 }],
    },
    told: ["2023", "AB12", "Febrile convulsion", "1 / 3", "Left thigh"],
  },
  {
    about: "a vaccine that doesn't count",
    record: {
      resourceType: "Immunization",
      id: "i",
      status: "completed",
      patient,
      vaccineCode: text("Measles and rubella"),
      occurrenceDateTime: "2022-09-10",
      isSubpotent: true,
      subpotentReason: [text("Cold chain break")],
    },
    told: ["Measles and rubella", ["Not fully effective", "Efficacité insuffisante"], "Cold chain break"],
  },
  {
    about: "a vaccine that was refused",
    record: {
      resourceType: "Immunization",
      id: "i",
      status: "not-done",
      statusReason: coded(`${HL7}v3-ActReason`, "PATOBJ", "patient objection"),
      patient,
      vaccineCode: text("Human papillomavirus"),
      occurrenceString: "at school in 2021",
    },
    told: ["Human papillomavirus", ["Not done", "Non "], "patient objection", "at school in 2021"],
  },
  {
    about: "a relative who died of the illness",
    record: {
      resourceType: "FamilyMemberHistory",
      id: "f",
      status: "completed",
      patient,
      relationship: coded(`${HL7}v3-RoleCode`, "NFTH", "natural father"),
      name: "Paul",
      deceasedAge: ucum(44, "a", "years"),
      condition: [
        {
          code: text("Sudden cardiac death"),
          onsetRange: { low: ucum(40, "a"), high: ucum(44, "a") },
          contributedToDeath: true,
          outcome: text("Died in his sleep"),
        },
        { code: text("Long QT syndrome"), note: note("KCNH2 variant") },
      ],
      note: note("Two brothers not yet tested"),
    },
    told: [
      "Sudden cardiac death",
      "44",
      "Died in his sleep",
      "Long QT syndrome",
      "KCNH2 variant",
      "Two brothers not yet tested",
    ],
  },
  {
    about: "a relative of whom nothing is known",
    record: {
      resourceType: "FamilyMemberHistory",
      id: "f",
      status: "health-unknown",
      dataAbsentReason: coded(`${HL7}history-absent-reason`, "subject-unknown", "Subject Unknown", "Adopted"),
      patient,
      relationship: text("Mother"),
    },
    told: ["Mother", "Adopted"],
  },
  {
    about: "a culture with its specimen, method and side",
    record: finding({
      code: text("Wound culture"),
      specimen: { display: "Pus, right foot" },
      bodySite: text("Right heel"),
      method: text("Anaerobic culture"),
      valueCodeableConcept: text("Methicillin-resistant Staphylococcus aureus"),
      interpretation: [coded(`${HL7}v3-ObservationInterpretation`, "AA")],
      note: note("Isolate the patient"),
    }),
    told: [
      "Wound culture",
      "Pus, right foot",
      "Right heel",
      "Anaerobic culture",
      "Methicillin-resistant Staphylococcus aureus",
      ["Critical abnormal", "Anormal (critique)"],
      "Isolate the patient",
    ],
  },
  {
    about: "a potassium below what can be lived with",
    record: finding({
      code: coded(LOINC, "2823-3", "Potassium [Moles/volume] in Serum or Plasma"),
      valueQuantity: ucum(2.1, "mmol/L"),
      interpretation: [coded(`${HL7}v3-ObservationInterpretation`, "LL")],
      referenceRange: [{ low: ucum(3.5, "mmol/L"), high: ucum(5.1, "mmol/L") }],
    }),
    told: [
      ["2.1 mmol/L", "2,1 mmol/L"],
      ["Critical low", "Très bas (critique)"],
      ["3.5 - 5.1", "3,5 - 5,1"],
    ],
  },
  {
    about: "a panel whose results are other records",
    record: finding({
      code: text("Liver panel"),
      hasMember: [
        { reference: "Observation/alt", display: "ALT 480 U/L" },
        { reference: "Observation/ast", display: "AST 390 U/L" },
      ],
    }),
    told: ["Liver panel", "ALT 480 U/L", "AST 390 U/L"],
  },
  {
    about: "an organism with what it resists",
    record: finding({
      code: text("Urine culture"),
      valueCodeableConcept: text("Escherichia coli"),
      hasMember: [
        {
          reference: "Observation/ampicillin",
          resource: finding({
            code: text("Ampicillin"),
            valueQuantity: ucum(32, "mg/L"),
            interpretation: [coded(`${HL7}v3-ObservationInterpretation`, "R")],
          }),
        },
        {
          reference: "Observation/ceftriaxone",
          resource: finding({ status: "entered-in-error", code: text("Ceftriaxone"), valueString: "S" }),
        },
        { reference: "Observation/imipenem", display: "Imipenem: susceptible" },
      ] as Observation["hasMember"],
    }),
    told: [
      "Escherichia coli",
      "Ampicillin",
      "32 mg/L",
      ["Resistant", "Résistant"],
      ["Entered in error: S", "Saisi par erreur: S"],
      "Imipenem: susceptible",
    ],
  },
  {
    about: "a score with its parts",
    record: finding({
      category: category("exam"),
      code: coded(LOINC, "9269-2", "Glasgow coma score total"),
      valueQuantity: ucum(8, "{score}"),
      component: [
        { code: text("Eyes"), valueInteger: 2 },
        { code: text("Verbal"), dataAbsentReason: text("Intubated") },
        { code: text("Motor"), valueInteger: 5 },
      ],
    }),
    told: ["8", "Eyes", "Verbal", "Intubated", "Motor"],
  },
  {
    about: "the date of a last period",
    record: finding({
      category: category("social-history"),
      code: coded(LOINC, "8665-2", "Last menstrual period start date"),
      valueDateTime: "2025-01-14",
    }),
    told: ["14/01/2025"],
  },
  {
    about: "a corrected result",
    record: finding({
      status: "corrected",
      code: text("HIV antibodies"),
      valueCodeableConcept: coded(SNOMED, "260385009", "Negative"),
      note: note("Replaces the positive result of 3 February"),
    }),
    told: [
      "HIV antibodies",
      ["Negative", "Négatif"],
      ["Corrected result", "Résultat corrigé"],
      "Replaces the positive result of 3 February",
    ],
  },
  {
    about: "a test whose specimen was lost",
    record: finding({
      status: "cancelled",
      code: text("Bilirubin"),
      dataAbsentReason: text("Specimen haemolysed"),
    }),
    told: ["Bilirubin", ["Cancelled", "Annulé"], "Specimen haemolysed"],
  },
  {
    about: "an oxygen saturation measured on oxygen",
    record: vitalSign({
      code: coded(LOINC, "59408-5", "Oxygen saturation in Arterial blood by Pulse oximetry"),
      valueQuantity: ucum(91, "%"),
      component: [{ code: text("Inhaled oxygen flow rate"), valueQuantity: ucum(6, "L/min") }],
    }),
    told: ["91 %", "Inhaled oxygen flow rate", "6 L/min"],
  },
  {
    about: "a temperature in Fahrenheit from the armpit",
    record: vitalSign({
      code: coded(LOINC, "8310-5", "Body temperature"),
      valueQuantity: ucum(102.2, "[degF]", "degF"),
      method: text("Axillary"),
    }),
    told: [["102.2 °F", "102,2 °F"], "Axillary"],
  },
  {
    about: "a blood pressure from the leg of somebody lying down",
    record: vitalSign({
      code: coded(LOINC, "85354-9", "Blood pressure panel"),
      bodySite: text("Right ankle"),
      component: [
        { code: coded(LOINC, "8480-6"), valueQuantity: ucum(182, "mm[Hg]", "mmHg") },
        { code: coded(LOINC, "8462-4"), valueQuantity: ucum(110, "mm[Hg]", "mmHg") },
      ],
      interpretation: [coded(`${HL7}v3-ObservationInterpretation`, "HH")],
      note: note("Lying down"),
    }),
    told: ["182/110 mmHg", "Right ankle", ["Critical high", "Très élevé (critique)"], "Lying down"],
  },
  {
    about: "a weight in pounds that somebody told",
    record: vitalSign({
      code: coded(LOINC, "29463-7", "Body weight"),
      valueQuantity: ucum(154, "[lb_av]", "lbs"),
      method: text("Told by the patient"),
    }),
    told: ["154 lb", "Told by the patient"],
  },
  {
    about: "a syrup whose strength the medicine alone tells",
    record: prescription({
      contained: [
        {
          resourceType: "Medication",
          id: "med",
          code: text("Amoxicillin"),
          form: text("Oral suspension"),
          ingredient: [
            {
              itemCodeableConcept: text("Amoxicillin"),
              strength: { numerator: ucum(250, "mg"), denominator: ucum(5, "mL") },
            },
          ],
        },
      ],
      medicationReference: { reference: "#med" },
      dosageInstruction: [
        { ...dose(7.5, "mL"), timing: { repeat: { frequency: 3, period: 1, periodUnit: "d" } } },
      ],
    }),
    told: [
      "Amoxicillin",
      "250 mg",
      "5 mL",
      "Oral suspension",
      ["7.5 mL, 3 times a day", "7,5 ml, 3 fois par jour"],
    ],
  },
  {
    about: "a medicine for once a week, never every day",
    record: prescription({
      medicationCodeableConcept: coded(
        "http://www.nlm.nih.gov/research/umls/rxnorm",
        "105586",
        "Methotrexate 2.5 MG Oral Tablet",
      ),
      note: note("Liver tests before the next prescription"),
      dosageInstruction: [
        {
          ...dose(4, "{tbl}", "tablet"),
          timing: { repeat: { frequency: 1, period: 1, periodUnit: "wk", dayOfWeek: ["mon"] } },
          additionalInstruction: [text("Never daily"), text("Folic acid on Wednesdays")],
        },
      ],
    }),
    told: [
      "Methotrexate 2.5 MG Oral Tablet",
      ["4 tablets", "4 comprimés"],
      ["Monday", "lundi"],
      "Never daily",
      "Folic acid on Wednesdays",
      "Liver tests before the next prescription",
    ],
  },
  {
    about: "insulin by the measured sugar",
    record: prescription({
      medicationCodeableConcept: text("Insulin lispro 100 IU/mL"),
      dosageInstruction: [
        {
          text: "Below 4: none. 8 to 12: 4 IU. Above 12: 8 IU and call.",
          timing: { repeat: { when: ["AC"] } },
          route: coded(SNOMED, "34206005", "SC use"),
          maxDosePerPeriod: { numerator: ucum(40, "[iU]", "IU"), denominator: ucum(1, "d", "day") },
        },
      ],
    }),
    told: [
      "Insulin lispro 100 IU/mL",
      "Below 4: none. 8 to 12: 4 IU. Above 12: 8 IU and call.",
      ["before meals", "avant les repas"],
      "SC use",
      ["40 IU", "40 UI"],
    ],
  },
  {
    about: "a patch, and why no other brand may be given",
    record: prescription({
      medicationCodeableConcept: text("Fentanyl 25 µg/h patch"),
      reasonCode: [text("Cancer pain")],
      substitution: { allowedBoolean: false, reason: text("Other patches release faster") },
      dosageInstruction: [
        {
          ...dose(1, "{patch}", "patch"),
          site: text("Upper back"),
          timing: { repeat: { frequency: 1, period: 72, periodUnit: "h" } },
        },
      ],
    }),
    told: [
      "Fentanyl 25 µg/h patch",
      "Cancer pain",
      ["No substitute", "Ne pas substituer"],
      "Other patches release faster",
      "Upper back",
      ["1 patch, 1 time every 72 hours", "1 patch, 1 fois toutes les 72 heures"],
    ],
  },
  {
    about: "a medicine that was stopped for what it did",
    record: prescription({
      status: "stopped",
      statusReason: text("Angioedema after the second tablet"),
      medicationCodeableConcept: text("Enalapril 10 mg"),
    }),
    told: ["Enalapril 10 mg", ["Stopped", "Arrêté"], "Angioedema after the second tablet"],
  },
  {
    about: "a medicine that must not be given",
    record: prescription({
      doNotPerform: true,
      medicationCodeableConcept: text("Metoclopramide"),
      reasonReference: [{ display: "Parkinson's disease" }],
    }),
    told: [["Do not", "Ne pas"], "Metoclopramide", "Parkinson's disease"],
  },
  {
    about: "a course of falling doses",
    record: prescription({
      medicationCodeableConcept: text("Prednisolone 5 mg"),
      dosageInstruction: [
        { sequence: 1, ...dose(40, "mg"), timing: { repeat: { boundsDuration: ucum(5, "d") } } },
        { sequence: 2, ...dose(20, "mg"), timing: { repeat: { boundsDuration: ucum(5, "d") } } },
        { sequence: 3, ...dose(5, "mg"), patientInstruction: "until the next visit" },
      ],
    }),
    told: ["40 mg", "20 mg", "5 mg", ["Then", "Puis"]],
  },
  {
    about: "an urgent examination and its circumstances",
    record: request({
      priority: "stat",
      code: text("Troponin T"),
      reasonCode: [text("Chest pain for 2 hours")],
      occurrenceTiming: { repeat: { count: 3, period: 3, periodUnit: "h" } },
      note: note("Call the ward with the result"),
    }),
    told: [
      "Troponin T",
      ["Immediately", "Immédiatement"],
      "Chest pain for 2 hours",
      "Call the ward with the result",
    ],
  },
  {
    about: "an examination with a contrast agent",
    record: request({
      category: [coded(SNOMED, "363679005", "Imaging")],
      priority: "urgent",
      code: text("CT of the abdomen"),
      orderDetail: [text("With contrast agent")],
      bodySite: [text("Left kidney")],
      supportingInfo: [{ display: "eGFR 28 mL/min" }],
      patientInstruction: "Stop metformin two days before",
    }),
    told: [
      "CT of the abdomen",
      ["Urgent", "Urgent"],
      "With contrast agent",
      "Left kidney",
      "eGFR 28 mL/min",
      "Stop metformin two days before",
    ],
  },
  {
    about: "a forbidden procedure",
    record: request({
      doNotPerform: true,
      code: text("Blood transfusion"),
      reasonCode: [text("Advance decision")],
    }),
    told: [["Do not", "Ne pas"], "Blood transfusion", "Advance decision"],
  },
  {
    about: "glasses and contact lenses",
    record: {
      resourceType: "VisionPrescription",
      id: "v",
      status: "active",
      created: "2025-02-03",
      dateWritten: "2025-02-03",
      patient,
      prescriber: { display: "Dr. Eyenga" },
      lensSpecification: [
        {
          eye: "right",
          product: text("Progressive lens"),
          sphere: -2.25,
          cylinder: -0.75,
          axis: 85,
          add: 2,
          prism: [{ amount: 1.5, base: "in" }],
        },
        {
          eye: "left",
          product: text("Weekly contact lens"),
          power: -1.75,
          backCurve: 8.6,
          diameter: 14.2,
          note: note("Only for sport"),
        },
      ],
    },
    told: ["Progressive lens", "Weekly contact lens", "14.2", "Only for sport"],
  },
  {
    about: "a pulse under the hospital's own code first",
    record: vitalSign({
      category: [
        {
          coding: [
            { system: "urn:oid:1.2.3.5", code: "VS" },
            { system: `${HL7}observation-category`, code: "vital-signs" },
          ],
        },
      ],
      code: {
        coding: [
          { system: "urn:oid:1.2.3.4", code: "8", display: "Pulse" },
          { system: LOINC, code: "8867-4", display: "Heart rate" },
        ],
        text: "Pulse, at rest",
      },
      valueQuantity: { value: 44, unit: "beats/minute", system: UCUM, code: "/min" },
      interpretation: [text("Irregular")],
    }),
    told: ["Pulse, at rest", "44 /min", "Irregular"],
  },
  {
    about: "a blood pressure under the hospital's own code first",
    record: vitalSign({
      code: {
        coding: [
          { system: "urn:oid:1.2.3.4", code: "5" },
          { system: LOINC, code: "85354-9" },
        ],
        text: "BP standing",
      },
      component: [
        { code: coded(LOINC, "8480-6"), valueQuantity: ucum(88, "mm[Hg]") },
        { code: coded(LOINC, "8462-4"), valueQuantity: ucum(52, "mm[Hg]") },
      ],
    }),
    told: ["BP standing", "88/52 mmHg"],
  },
  {
    about: "an antibiogram",
    record: finding({
      code: text("Escherichia coli"),
      component: [
        {
          code: text("Ceftriaxone"),
          valueQuantity: { ...ucum(64, "ug/mL"), comparator: ">=" },
          interpretation: [coded(`${HL7}v3-ObservationInterpretation`, "R", "Resistant")],
        },
        {
          code: text("Amikacin"),
          valueQuantity: { ...ucum(2, "ug/mL"), comparator: "<=" },
          interpretation: [coded(`${HL7}v3-ObservationInterpretation`, "S", "Susceptible")],
        },
      ],
    }),
    told: [">= 64 µg/mL", ["Resistant", "Résistant"], "<= 2 µg/mL", ["Susceptible", "Sensible"]],
  },
  {
    about: "a dipstick in the laboratory's words",
    record: finding({
      code: text("Urine dipstick"),
      component: [
        { code: text("Protein"), valueString: "+++" },
        { code: text("Nitrite"), valueCodeableConcept: text("trace") },
        { code: text("pH"), valueRange: { low: { value: 6 }, high: { value: 6.5 } } },
      ],
    }),
    told: ["Protein", "+++", "Nitrite", "trace", ["6 - 6.5", "6 - 6,5"]],
  },
  {
    about: "an observation that nobody has filed",
    record: finding({
      category: undefined,
      code: text("Blood group"),
      valueCodeableConcept: text("O, RhD negative"),
    }),
    told: ["Blood group", "O, RhD negative"],
  },
  {
    about: "an injection that must not be given fast",
    record: prescription({
      medicationCodeableConcept: text("Potassium chloride 10 %"),
      dosageInstruction: [
        {
          doseAndRate: [
            {
              doseQuantity: ucum(20, "mmol"),
              rateRatio: { numerator: ucum(10, "mmol"), denominator: ucum(1, "h") },
            },
          ],
          route: coded(SNOMED, "47625008", "Intravenous route", "IV, diluted in 500 mL, never as a bolus"),
        },
      ],
    }),
    told: ["20 mmol", "10 mmol", "IV, diluted in 500 mL, never as a bolus"],
  },
  {
    about: "a dose by weight with its limit",
    record: prescription({
      medicationReference: { reference: "Medication/7", display: "Paracetamol 120 mg/5 mL" },
      dosageInstruction: [
        {
          text: "For fever above 38.5 °C",
          asNeededCodeableConcept: text("fever"),
          timing: { repeat: { frequency: 1, period: 6, periodUnit: "h" } },
          doseAndRate: [
            { type: coded(`${HL7}dose-rate-type`, "calculated"), doseQuantity: ucum(15, "mg/kg") },
            { type: coded(`${HL7}dose-rate-type`, "ordered"), doseQuantity: ucum(150, "mg") },
          ],
          maxDosePerPeriod: { numerator: ucum(600, "mg"), denominator: ucum(24, "h") },
        },
      ],
    }),
    told: [
      "Paracetamol 120 mg/5 mL",
      "For fever above 38.5 °C",
      "150 mg (15 mg/kg)",
      ["only if needed (fever)", "seulement si besoin (fever)"],
      "600 mg",
      ["24 hours", "24 heures"],
    ],
  },
  {
    about: "a combination by its ingredients alone",
    record: prescription({
      contained: [
        {
          resourceType: "Medication",
          id: "mix",
          ingredient: [
            { itemCodeableConcept: text("Tenofovir"), strength: { numerator: ucum(300, "mg") } },
            { itemCodeableConcept: text("Dolutegravir"), strength: { numerator: ucum(50, "mg") } },
          ],
        },
      ],
      medicationReference: { reference: "#mix" },
      dosageInstruction: [{ timing: { code: coded(`${HL7}v3-GTSAbbreviation`, "QD") }, ...dose(1, "{tbl}") }],
    }),
    told: [
      "Tenofovir + Dolutegravir",
      "300 mg",
      "50 mg",
      ["1 tablet, 1 time a day", "1 comprimé, 1 fois par jour"],
    ],
  },
  {
    about: "a plaster under a number alone, whose content lies in a record of its own",
    record: prescription({
      contained: [
        { resourceType: "Substance", id: "content", code: text("Fentanyl") },
        {
          resourceType: "Medication",
          id: "plaster",
          code: { coding: [{ system: "https://elsewhere.example", code: "P-4711" }] },
          ingredient: [
            {
              itemReference: { reference: "#content" },
              strength: { numerator: ucum(75, "ug"), denominator: { unit: "h" } },
            },
          ],
        },
      ],
      medicationReference: { reference: "#plaster" },
      dosageInstruction: [{ timing: { repeat: { frequency: 2, periodUnit: "wk" } } }],
    }),
    told: ["Fentanyl", "75 µg / h", ["2 times a week", "2 fois par semaine"]],
  },
  {
    about: "a medicine that is only proposed",
    record: prescription({
      intent: "proposal",
      medicationCodeableConcept: text("Warfarin 5 mg"),
      note: note("Ask the cardiologist first"),
    }),
    told: ["Warfarin 5 mg", ["Only proposed", "Seulement proposé"], "Ask the cardiologist first"],
  },
  {
    about: "eye drops for one eye, ending on a day",
    record: prescription({
      medicationCodeableConcept: text("Timolol 0.5 %"),
      dosageInstruction: [
        {
          ...dose(1, "[drp]", "drop"),
          site: text("Left eye only"),
          timing: {
            repeat: { when: ["MORN", "NIGHT"], boundsPeriod: { start: "2025-02-03", end: "2025-03-03" } },
          },
        },
      ],
    }),
    told: [["1 drop", "1 goutte"], "Left eye only", ["in the morning", "le matin"], "03/03/2025"],
  },
  {
    about: "a request that nobody has filed",
    record: request({
      category: undefined,
      code: text("Chest physiotherapy"),
      note: note("Rib fracture: no clapping"),
    }),
    told: ["Chest physiotherapy", "Rib fracture: no clapping"],
  },
  {
    about: "a withdrawn request",
    record: request({ status: "revoked", code: text("Lumbar puncture"), note: note("Platelets 12") }),
    told: ["Lumbar puncture", ["Revoked", "Révoqué"], "Platelets 12"],
  },
  {
    about: "a questionnaire with questions below an answer",
    record: {
      resourceType: "QuestionnaireResponse",
      id: "q",
      status: "completed",
      subject,
      item: [
        {
          linkId: "1",
          text: "Are you pregnant?",
          answer: [
            {
              valueBoolean: true,
              item: [{ linkId: "1.1", text: "Weeks", answer: [{ valueInteger: 9 }] }],
            },
          ],
        },
        {
          linkId: "2",
          text: "Medicines",
          answer: [{ valueString: "Isotretinoin" }, { valueCoding: { code: "B01", display: "Warfarin" } }],
        },
      ],
    },
    told: ["Are you pregnant?", ["Yes", "Oui"], "Weeks", "9", "Isotretinoin", "Warfarin"],
  },
  {
    about: "another medicine than the prescribed one that was handed out",
    record: {
      resourceType: "MedicationDispense",
      id: "d",
      status: "completed",
      subject,
      medicationCodeableConcept: text("Carvedilol 6.25 mg"),
      quantity: ucum(28, "{tbl}", "tablets"),
      substitution: { wasSubstituted: true, reason: [text("12.5 mg out of stock")] },
      dosageInstruction: [{ ...dose(2, "{tbl}", "tablet"), patientInstruction: "with food" }],
      note: note("Told to take two at a time"),
    },
    told: [
      "Carvedilol 6.25 mg",
      "28 tablets",
      ["in place of what was prescribed", "à la place de ce qui était prescrit"],
      "12.5 mg out of stock",
      ["2 tablets", "2 comprimés"],
      "with food",
      "Told to take two at a time",
    ],
  },
  {
    about: "a stay in hospital",
    record: {
      resourceType: "Encounter",
      id: "e",
      status: "finished",
      class: { system: `${HL7}v3-ActCode`, code: "IMP", display: "inpatient encounter" },
      subject,
      period: { start: "2024-07-01T08:00:00Z", end: "2024-07-09T12:00:00Z" },
      reasonCode: [text("Severe malaria")],
      serviceProvider: { display: "Hôpital de la Baie" },
      participant: [{ individual: { reference: "Practitioner/x", display: "Dr. Abena" } }],
      diagnosis: [{ condition: { display: "Cerebral malaria" } }],
      hospitalization: { dischargeDisposition: text("Left against advice") },
    },
    told: ["Severe malaria", "Hôpital de la Baie", "Dr. Abena", "Cerebral malaria", "Left against advice"],
  },
  {
    about: "a coverage that a person pays",
    record: {
      resourceType: "Coverage",
      id: "co",
      status: "active",
      identifier: [{ value: "POL-77" }],
      beneficiary: patient,
      payor: [{ display: "Her brother" }],
      period: { start: "2024-01-01", end: "2024-12-31" },
    },
    told: ["POL-77", "Her brother"],
  },
  {
    about: "a care plan",
    record: {
      resourceType: "CarePlan",
      id: "cp",
      status: "active",
      intent: "plan",
      subject,
      title: "Diabetic foot",
      description: "Daily dressing, no weight on the left foot",
    },
    told: ["Daily dressing, no weight on the left foot"],
  },
  ...WARD_RECORDS,
];

/**
 * Applied to the shown text and to the expected words alike, so that line breaks, non-breaking
 * spaces and capitals don't count: "2,1", a non-breaking space and "mmol/L" become "2,1 mmol/l".
 * Accents and punctuation do count. Nothing is trimmed: "Non " becomes "non " and needs a space
 * after it, so "Non fait" matches but a text that ends in "Non" doesn't. The words are then sought
 * as a part of the text, so a short entry such as "9" is also found within "19"; longer entries
 * prove more.
 */
const plain = (words: string) => words.replace(/\s+/g, " ").toLowerCase();

/** What a reader of this language doesn't find in the shown words. */
export const missingIn = (shown: string, told: readonly Told[], language: string): string[] =>
  told
    .map((words) => (typeof words === "string" ? words : words[language === "fr" ? 1 : 0]))
    .filter((words) => !plain(shown).includes(plain(words)));

/*
 * Builds the demo Contract resources out of two shared agreements. contract() joins a resource
 * number and a status to an Agreement, so the same terms appear under several ids in different
 * states. Two numberings run side by side: the resource number makes the id, and the agreement's
 * own number makes the identifiers and the term id.
 */
import type { CodeableConcept, Contract, Extension } from "fhir/r4";
import { reference } from "./elements";

const legalState = (code: string, display: string): CodeableConcept => ({
  coding: [{ system: "http://hl7.org/fhir/contract-legalstate", code, display }],
});

const REIMBURSEMENT: CodeableConcept = {
  coding: [
    {
      system: "http://terminology.hl7.org/CodeSystem/contracttermtypecodes",
      code: "reimbursement",
      display: "Reimbursement",
    },
  ],
};

/**
 * The sentence goes into the markup unescaped, so it must already be valid XHTML content.
 */
const narrative = (sentence: string): Contract["text"] => ({
  status: "generated",
  div: `<div xmlns="http://www.w3.org/1999/xhtml">${sentence}</div>`,
});

/**
 * The picked FHIR fields stay optional as they are in Contract, while the three added below are
 * required.
 */
type Agreement = Pick<Contract, "legalState" | "issued" | "applies" | "text"> & {
  /**
   * Names the agreement, not the resource: contract-003 is built from MEDICAL and so carries the
   * identifier contract-001 and the term id term-001.
   */
  number: string;
  subscriber: string;
  covers: string;
};

const MEDICAL: Agreement = {
  number: "001",
  legalState: legalState("issued", "Issued"),
  issued: "2024-08-01T12:00:00Z",
  applies: { start: "2024-08-01T00:00:00Z", end: "2025-07-31T23:59:59Z" },
  subscriber: "Mr. Bertrand Olinga",
  covers: "Reimbursement for medical services provided.",
  text: narrative(
    "The insurer reimburses the medical services that the provider gives to Mr. Bertrand Olinga.",
  ),
};

const OUTPATIENT: Agreement = {
  number: "002",
  legalState: legalState("draft", "Draft"),
  issued: "2024-08-15T12:00:00Z",
  applies: { start: "2024-08-15T00:00:00Z", end: "2025-08-14T23:59:59Z" },
  subscriber: "TALVO Analytics",
  covers: "Reimbursement for outpatient services provided.",
  text: narrative("Draft contract for outpatient services given to Irène Bikoko and Samuel Tagne."),
};

/**
 * Without subjectExtension the spread adds nothing, so the subject has no extension key. An empty
 * array is truthy and would be written out as an empty extension.
 */
function contract(
  number: string,
  status: Contract["status"],
  agreement: Agreement,
  subjectExtension?: Extension[],
): Contract {
  // The contract and its term get the same issued and applies values, and the period is one shared
  // object until getFhirData() copies the tables.
  const { issued, applies, text } = agreement;
  return {
    resourceType: "Contract",
    id: `contract-${number}`,
    status,
    legalState: agreement.legalState,
    identifier: [{ system: "https://docs.talvo.example/contracts", value: `contract-${agreement.number}` }],
    issued,
    applies,
    subject: [
      {
        display: agreement.subscriber,
        identifier: { value: `subscriber-${agreement.number}` },
        ...(subjectExtension && { extension: subjectExtension }),
      },
    ],
    authority: [reference("Organization/organization-example")],
    term: [
      {
        id: `term-${agreement.number}`,
        issued,
        applies,
        offer: { type: REIMBURSEMENT },
        text: agreement.covers,
      },
    ],
    text,
  };
}

/** The first id stands here again at the end: a store keeps that row, the one with the subscriber's address. */
export const CONTRACTS: Contract[] = [
  contract("001", "amended", MEDICAL),
  contract("002", "appended", OUTPATIENT),
  contract("003", "cancelled", MEDICAL),
  contract("004", "disputed", OUTPATIENT),
  contract("005", "offered", MEDICAL),
  contract("006", "offered", OUTPATIENT),
  contract("001", "amended", MEDICAL, [
    { url: "address", valueString: "27 Rue des Bougainvilliers, Douala" },
    { url: "active", valueBoolean: true },
  ]),
];

/*
 * Names the URIs of five code systems, two of them taken from `FHIR_SYSTEM`.
 */
import { FHIR_SYSTEM } from "#/fhir/constants";

export const { SNOMED_CT, LOINC } = FHIR_SYSTEM;
export const ICD_10 = "http://hl7.org/fhir/sid/icd-10";
export const ATC = "http://www.whocc.no/atc";
export const RXNORM = "http://www.nlm.nih.gov/research/umls/rxnorm";

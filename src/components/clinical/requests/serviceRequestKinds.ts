/*
 * Describes laboratory, imaging and hospitalization orders as three constant objects of one shape,
 * so that code working with orders can read the differences as data and needs no branch for each
 * kind. The hook useRequestCodes takes three members from such an object: it loads the procedure
 * codes named by `procedures`, keeps those that `isOffered` accepts, and passes on the means of
 * adding codes only where `isExtendable` is true. Laboratory and imaging share one filter, which
 * turns hospital admissions away, while hospitalization looks for them by code or by label.
 */
import { isHospitalAdmissionCode } from "#/fhir/catalogueLookup";
import { SERVICE_REQUEST } from "#/fhir/constants";

/** Text keys. */
interface FieldTexts {
  label: string;
  placeholder: string;
}

/** What tells the three kinds of orders apart. Texts are given by key. */
export interface ServiceRequestKind {
  /** Root of the element ids. */
  stem: string;
  title: string;
  add: string;
  /**
   * The code is one of the SERVICE_REQUEST constants; isImagingTest compares the category of a
   * test with the same constants.
   */
  category: { code: string; label: string };
  /** Which procedures can be ordered. */
  procedures: string;
  /**
   * An entry of the code list stays only where this gives true. The filtered list is cached by the
   * options object alone, so the answer must depend on nothing but the two arguments.
   */
  isOffered: (code: string, label: string) => boolean;
  /** The user may order what the list lacks. */
  isExtendable: boolean;
  /**
   * Has an id of its own because the kinds differ in it: "code" for laboratory and imaging, "type"
   * for hospitalization.
   */
  code: FieldTexts & { id: string };
  /** Without it nothing is asked of a part of the body or of a certain department. */
  bodySite?: FieldTexts;
  instructions: FieldTexts;
  diagnoses: FieldTexts;
  failures: { add: string; update: string; delete: string };
}

/**
 * Goes by the label alone and ignores case: "Hospital Admission, urgent" matches, "Blood count"
 * doesn't. A label without this English wording gives false, whatever its code.
 */
const isAdmission = (_code: string, label: string) => label.toLowerCase().includes("hospital admission");
/**
 * The exact opposite of isAdmission, so a label that it matches is left out of both the laboratory
 * and the imaging list.
 */
const isExamination = (code: string, label: string) => !isAdmission(code, label);

export const LAB_REQUEST: ServiceRequestKind = {
  stem: "ui-labrequestblock",
  title: "ui.lab_request_block.title",
  add: "ui.lab_request_block.temp",
  category: { code: SERVICE_REQUEST.LAB_ANALYSIS, label: "lab_request" },
  procedures: "lab",
  isOffered: isExamination,
  isExtendable: true,
  code: {
    id: "code",
    label: "ui.lab_request_block.code.label",
    placeholder: "ui.lab_request_block.code.placeholder",
  },
  bodySite: {
    label: "ui.lab_request_block.body_site.label",
    placeholder: "ui.lab_request_block.body_site.placeholder",
  },
  instructions: {
    label: "ui.lab_request_block.additional_instructions.label",
    placeholder: "ui.lab_request_block.additional_instructions.placeholder",
  },
  diagnoses: {
    label: "ui.lab_request_block.related_diagnostics.label",
    placeholder: "ui.lab_request_block.related_diagnostics.placeholder",
  },
  failures: {
    add: "lab_request_creation_failed",
    update: "lab_request_update_failed",
    delete: "lab_request_delete_failed",
  },
};

export const IMAGING_REQUEST: ServiceRequestKind = {
  stem: "ui-imagingrequestblock",
  title: "ui.imaging_request_block.title",
  add: "ui.imaging_request_block.temp",
  category: { code: SERVICE_REQUEST.IMAGING_STUDY, label: "imaging_request" },
  procedures: "imaging",
  isOffered: isExamination,
  isExtendable: true,
  code: {
    id: "code",
    label: "ui.imaging_request_block.code.label",
    placeholder: "ui.imaging_request_block.code.placeholder",
  },
  bodySite: {
    label: "ui.imaging_request_block.body_site.label",
    placeholder: "ui.imaging_request_block.body_site.placeholder",
  },
  instructions: {
    label: "ui.imaging_request_block.additional_instructions.label",
    placeholder: "ui.imaging_request_block.additional_instructions.placeholder",
  },
  diagnoses: {
    label: "ui.imaging_request_block.related_diagnostics.label",
    placeholder: "ui.imaging_request_block.related_diagnostics.placeholder",
  },
  failures: {
    add: "imaging_request_creation_failed",
    update: "imaging_request_update_failed",
    delete: "imaging_request_delete_failed",
  },
};

/**
 * Has no `bodySite`, and isn't extendable, so useRequestCodes returns neither `groups` nor `onAdd`
 * for it.
 */
export const HOSPITALIZATION_REQUEST: ServiceRequestKind = {
  stem: "ui-hospitalizationrequestblock",
  title: "ui.hospitalization_request_block.title",
  add: "ui.hospitalization_request_block.temp",
  category: { code: SERVICE_REQUEST.HOSPITALIZATION, label: "hospitalization_request" },
  procedures: "hospitalisation",
  // Either sign is enough: a known admission code is offered even if its label lacks the phrase,
  // and a label with the phrase is offered even if the code isn't known.
  isOffered: (code, label) => isHospitalAdmissionCode(code) || isAdmission(code, label),
  isExtendable: false,
  code: {
    id: "type",
    label: "ui.hospitalization_request_block.type.label",
    placeholder: "ui.hospitalization_request_block.temp",
  },
  instructions: {
    label: "ui.hospitalization_request_block.additional_instructions.label",
    placeholder: "ui.hospitalization_request_block.additional_instructions.placeholder",
  },
  diagnoses: {
    label: "ui.hospitalization_request_block.related_diagnostics.label",
    placeholder: "ui.hospitalization_request_block.related_diagnostics.placeholder",
  },
  failures: {
    add: "hospitalization_request_creation_failed",
    update: "hospitalization_request_update_failed",
    delete: "hospitalization_request_delete_failed",
  },
};

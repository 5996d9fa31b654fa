const FACILITY_ERRORS = new Map([
  ["facility_required", "feature_record.dependent_add.guardianship.facility.error"],
  ["unknown_facility", "feature_record.dependent_add.guardianship.facility.error_unknown"],
  ["facility_not_related", "feature_record.dependent_add.guardianship.facility.error_not_related"],
]);

/** The text key for the server's refusal of a guardianship request. */
export const guardianshipErrorKey = (serverError?: string): string =>
  FACILITY_ERRORS.get(serverError ?? "") ?? "unexpected_error";

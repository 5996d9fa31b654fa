/** The patient API for outside callers; inside the application import the file that defines a thing. */
export { isAdultBirthDate } from "#/fhir/adulthood";
export { accountService } from "./accountService";
export { appointmentsService } from "./appointmentsService";
export { dashboardService } from "./dashboardService";
export { directoryService, facilityDoctorOptions } from "./directoryService";
export { fetch } from "./fetch";
export { guardianshipErrorKey } from "./guardianship";
export { invoicesService } from "./invoicesService";
export { notificationsService } from "./notificationsService";
export { patientEndpoints } from "./patientEndpoints";
export { recordsService } from "./recordsService";
export { reimbursementsService } from "./reimbursementsService";
export { reviewsService } from "./reviewsService";
export { applyConsentSwitch, revokeInput, sharingService, visibleSharingFacilities } from "./sharingService";
export { treatmentsService } from "./treatmentsService";

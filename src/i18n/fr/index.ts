import dosage from "./dosage.json";
import uiTexts from "./ui.json";

export { default as app_patient } from "./app_patient.json";
export { default as app_update } from "./app_update.json";
export { default as auth } from "./auth.json";
export { default as claim_types } from "./claim_types.json";
export { default as compliance } from "./compliance.json";
export { default as feature_appointment } from "./feature_appointment.json";
export { default as feature_claim } from "./feature_claim.json";
export { default as feature_consultation } from "./feature_consultation.json";
export { default as feature_dashboard } from "./feature_dashboard.json";
export { default as feature_invoice } from "./feature_invoice.json";
export { default as feature_organization } from "./feature_organization.json";
export { default as feature_patient } from "./feature_patient.json";
export { default as feature_policy } from "./feature_policy.json";
export { default as feature_questionnaire } from "./feature_questionnaire.json";
export { default as feature_record } from "./feature_record.json";
export { default as feature_user } from "./feature_user.json";
export { default as feature_vision } from "./feature_vision.json";
export { default as flat } from "./flat.json";
export { default as icons } from "./icons.json";
export { default as offer_types } from "./offer_types.json";
export { default as organization } from "./organization.json";
export { default as record_sharing } from "./record_sharing.json";
export { default as refused_writes } from "./refused_writes.json";
export { default as resource_types } from "./resource_types.json";
export { default as task_statuses } from "./task_statuses.json";
export { default as user_roles } from "./user_roles.json";

/** What medicines need is a file of its own, as it is also read without the interface and its language. */
export const ui = { ...uiTexts, dosage };

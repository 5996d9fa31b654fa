export { default as app_patient } from "./app_patient.json";
export { default as app_update } from "./app_update.json";
export { default as auth } from "./auth.json";
export { default as compliance } from "./compliance.json";
export { default as feature_user } from "./feature_user.json";
export { default as flat } from "./flat.json";
export { default as record_sharing } from "./record_sharing.json";
export { default as ui } from "./ui.json";

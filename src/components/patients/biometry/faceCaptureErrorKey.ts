import { ownEntry } from "#/fhir/ownEntry";

/** What went wrong, by the browser's names of camera failures and the device's codes. */
const ERRORS: Record<string, string> = {
  NotAllowedError: "ui.biometry_face_enroll.errors.permission",
  PermissionDeniedError: "ui.biometry_face_enroll.errors.permission",
  SecurityError: "ui.biometry_face_enroll.errors.permission",
  "generic/permissions_denied": "ui.biometry_face_enroll.errors.permission",
  NotFoundError: "ui.biometry_face_enroll.errors.no_camera",
  DevicesNotFoundError: "ui.biometry_face_enroll.errors.no_camera",
  OverconstrainedError: "ui.biometry_face_enroll.errors.no_camera",
  NotReadableError: "ui.biometry_face_enroll.errors.camera_busy",
  TrackStartError: "ui.biometry_face_enroll.errors.camera_busy",
  "generic/operation_canceled": "ui.biometry_face_enroll.errors.not_captured",
};

function codeOf(error: unknown): string {
  if (typeof error === "string") return error;
  return typeof error === "object" && error && "name" in error ? String(error.name) : "";
}

/** The text that tells why there is no picture of a face. */
export const faceCaptureErrorKey = (error?: unknown): string =>
  ownEntry(ERRORS, codeOf(error)) ?? "ui.biometry_face_enroll.errors.failed";

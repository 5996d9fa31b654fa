import type { Attachment, Patient } from "fhir/r4";
import type { FaceEnrolment } from "./biometry/BiometryFaceEnroll";

/** The two entries of a patient's pictures that hold their face. */
const TITLES = ["template", "cropped"];

/** Nothing where the user went on without a picture. */
export function biometricPhotoEntries({ template, cropped }: FaceEnrolment): Attachment[] {
  const picture = cropped.replace(/^data:image\/[^;,]+;base64,/, "");
  return [
    ...(template ? [{ title: "template", data: template }] : []),
    ...(picture ? [{ title: "cropped", contentType: "image/png", data: picture }] : []),
  ];
}

/** The patient with this enrolment in place of an earlier one. */
export const withBiometricPhoto = (patient: Patient, enrolment: FaceEnrolment): Patient => ({
  ...patient,
  photo: [
    ...(patient.photo ?? []).filter(({ title = "" }) => !TITLES.includes(title)),
    ...biometricPhotoEntries(enrolment),
  ],
});

/** What the service knows the patient's face by; empty when there is no enrolment. */
export const faceTemplate = ({ photo }: Patient) =>
  photo?.find(({ title }) => title === "template")?.data ?? "";

import type { TFunction } from "i18next";
import { z } from "zod";

/** Where the facility lists services, a consultation is for one at least. */
export const consultationSchema = (t: TFunction, hasServices: boolean) =>
  z.object({
    patient: z.string().min(1, t("feature_consultation.consultation_form.patient.error")),
    doctor: z.string(),
    coverage: z.string(),
    reason: z.string().min(1, t("feature_consultation.consultation_form.reason.error")),
    priority: z.string().min(1, t("feature_consultation.consultation_form.priority.error")),
    healthcareServices: z
      .array(z.string())
      .min(hasServices ? 1 : 0, t("feature_consultation.consultation_form.healthcare_services.error")),
    chiefComplaint: z
      .string()
      .trim()
      .min(1, t("feature_consultation.consultation_form.chief_complaint.error")),
  });

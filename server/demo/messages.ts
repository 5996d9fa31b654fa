/*
 * Builds the notifications of one demo patient as Communication resources, which the caller
 * stores. A fixed table supplies the texts; each entry is addressed to the owner and linked,
 * through the owner, to the resource it speaks of.
 */
import type { StoredResource } from "../storage";
import type { Owner } from "./family/owner";

const HOURS_APART = 5;

/** One about each kind of thing that can be opened from a notification. */
const MESSAGES: [text: string, about: string, name: string][] = [
  ["appointment_confirmed", "Appointment", "upcoming-1"],
  ["laboratory_results_ready", "ServiceRequest", "servicerequest-001"],
  ["medication_prescription_accepted", "MedicationRequest", "medicationrequest-003"],
  ["invoice_issued", "Invoice", "invoice-001"],
  ["claim_in_review", "Claim", "claim-002"],
  ["sharing_access_requested", "Consent", "request-1"],
  ["consultation_finished", "Encounter", "encounter-001"],
  ["answer_vision_prescription", "VisionPrescription", "visionprescription-001"],
];

/**
 * The whole batch is either read or unread: a read message has received equal to sent, an unread
 * one has no received at all.
 */
export const messages = (owner: Owner, now: number, isRead: boolean): StoredResource[] =>
  MESSAGES.map(([contentString, type, name], index) => {
    // The first entry is the newest: index 0 is sent 5 hours before now, index 7 is sent 8 × 5 =
    // 40 hours before.
    const sent = new Date(now - (index + 1) * HOURS_APART * 3_600_000).toISOString();
    return {
      resourceType: "Communication",
      id: owner.id(`notification-${index + 1}`),
      status: "completed",
      sent,
      ...(isRead && { received: sent }),
      recipient: [owner.subject],
      about: [owner.to(type, name)],
      payload: [{ contentString }],
    };
  });

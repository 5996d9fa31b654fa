import type { Claim, ClaimItem } from "fhir/r4";
import type { ThemeColorKey } from "#/core/tenant";
import { ownEntry } from "#/fhir/ownEntry";
import { codedKey } from "#/i18n/keys";
import type { DenialReason, Outcome } from "./adjudication";
import type { Opinion, ReviewState } from "./medicalReview";

/** In the order in which statuses are offered. */
export const EXCHANGE_STATUS_COLORS = {
  "off-network": "disabled",
  submitted: "primary",
  "in-review": "warning",
  accepted: "success",
  "partially-accepted": "secondary",
  rejected: "error",
  paid: "success",
  "partially-paid": "secondary",
  "awaiting-medical-review": "warning",
  "medically-reviewed": "secondary",
  "preauth-granted": "success",
  "preauth-refused": "error",
} as const satisfies Record<string, ThemeColorKey>;

export type ExchangeStatus = keyof typeof EXCHANGE_STATUS_COLORS;

/**
 * Where a claim stands with its insurer. The server keeps it with the claim; nothing here writes it.
 * Amounts are in the currency of the claim's total, percentages go from 0 to 100.
 */
export interface ClaimExchange {
  /** False when the insurer is outside the network: the claim stays the facility's own record. */
  routed?: boolean;
  kind?: "claim" | "preauthorization";
  /** Who is paid: the facility ("tiers-payant") or the patient ("reimbursement"). */
  circuit?: string;
  status?: ExchangeStatus;
  ageDays?: number;
  overdue?: boolean;
  costSharing?: {
    preAuthRef?: string;
    coveragePercent?: number;
    insurerShare?: number;
    patientShare?: number;
  };
  medicalReview?: {
    state?: ReviewState;
    request?: string;
    opinions?: { date?: string; opinion: Opinion; note?: string }[];
  };
  preauth?: {
    preAuthRef: string;
    coveragePercent: number;
    ceiling: number;
    validFrom: string;
    validUntil: string;
    expired: boolean;
  };
  response?: {
    outcome?: Outcome;
    reasonCode?: DenialReason;
    disposition?: string;
    totalBenefit?: number;
    /** What the insurer decided about, where it had corrected the claim's items. */
    correctedItems?: ClaimItem[];
  };
  payments?: { amount: number; date?: string }[];
}

export const exchangeOf = (claim?: Claim & { exchange?: ClaimExchange }): ClaimExchange | undefined =>
  claim?.exchange ?? undefined;

/** A claim whose status is missing counts as submitted. */
export function exchangeBadge(status?: string): { color: ThemeColorKey; labelKey: string } {
  return {
    color: ownEntry<ThemeColorKey>(EXCHANGE_STATUS_COLORS, status ?? "") ?? "disabled",
    labelKey: codedKey("feature_claim.clearing.status", status || "submitted"),
  };
}

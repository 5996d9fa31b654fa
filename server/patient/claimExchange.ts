/*
 * Describes how a reimbursement claim stands with the insurer and adds its age on reading. A claim
 * without an exchange passes through unchanged, and the stored claim is never altered.
 */
import { DAY } from "../dates";
import type { ResourceOf } from "../storage";

type ExchangeStatus =
  | "off-network"
  | "submitted"
  | "in-review"
  | "accepted"
  | "partially-accepted"
  | "rejected"
  | "paid"
  | "partially-paid";

/** Where a request stands with the insurer. */
export interface Exchange {
  routed: boolean;
  kind: "claim";
  circuit: "reimbursement";
  status: ExchangeStatus;
  costSharing?: { coveragePercent: number; insurerShare: number; patientShare: number };
  response?: {
    outcome: "complete" | "partial" | "error";
    reasonCode?: "not-covered" | "missing-documents" | "tariff-exceeded";
    disposition?: string;
    totalBenefit?: number;
  };
  payments?: { amount: number; date: string }[];
}

export type RoutedClaim = ResourceOf<"Claim"> & { exchange?: Exchange };

const OPEN: ReadonlySet<string> = new Set(["submitted", "in-review"]);
const DAYS_TO_ANSWER = 30;

/** The age is counted when it is asked for. */
export function withAge(claim: RoutedClaim, now: number) {
  const { exchange } = claim;
  if (!exchange) return claim;
  const ageDays = Math.floor((now - Date.parse(claim.created)) / DAY);
  // Whole days count, and only while an answer is awaited: a submitted claim 30 days and 20 hours
  // old has ageDays 30 and isn't overdue; at 31 days it is.
  const overdue = OPEN.has(exchange.status) && ageDays > DAYS_TO_ANSWER;
  return { ...claim, exchange: { ...exchange, ageDays, overdue } };
}

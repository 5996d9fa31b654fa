/*
 * Ties a form control to the draft its fields hold and to the entries that validation makes of it.
 */
import type { Control } from "react-hook-form";
import type { ReimbursementDraft, ReimbursementEntries } from "./reimbursementRequest";

export type RequestControl = Control<ReimbursementDraft, unknown, ReimbursementEntries>;

import type { Slot } from "fhir/r4";
import { fhirContext } from "./context";

const DEFAULT_MINUTES = 30;

/** Cuts a free slot into pieces of the tenant's slot duration; all keep the slot's id, the last may be shorter. */
export function splitSlot(slot: Slot): Slot[] {
  if (!slot.start || !slot.end) throw new Error("Le Slot doit avoir un start et un end");
  const end = Date.parse(slot.end);
  const minutes = fhirContext.slotDuration;
  const step = (minutes > 0 ? minutes : DEFAULT_MINUTES) * 60_000;
  const pieces: Slot[] = [];
  for (let start = Date.parse(slot.start); start < end; start += step) {
    pieces.push({
      ...slot,
      start: new Date(start).toISOString(),
      end: new Date(Math.min(start + step, end)).toISOString(),
    });
  }
  return pieces;
}

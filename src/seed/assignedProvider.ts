import type { Extension } from "fhir/r4";
import { reference } from "./elements";

/** The facility that an order was sent to and hasn't answered yet. */
export const assignedProvider = (organization: string): Extension => ({
  url: "assigned-provider",
  extension: [
    { url: "ref", valueReference: reference(`Organization/${organization}`) },
    { url: "accepted", valueBoolean: false },
  ],
});

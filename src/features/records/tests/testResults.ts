import type { ServiceRequest, Specimen } from "fhir/r4";
import { embedded } from "#/components/cards/resolved";
import { reportOf } from "#/components/clinical/results/testReport";
import { getExtension } from "#/fhir/extensions";
import { getTestStatus } from "#/fhir/orderWorkflow";

const isCarriedOut = (test: ServiceRequest) => ["in-progress", "on-hold"].includes(getTestStatus(test));

/** Results are entered while the test is carried out. */
export const canEnterResults = isCarriedOut;

/** Whether there are results, or there may be some before long. */
export const mayHaveResults = (test: ServiceRequest) =>
  isCarriedOut(test) ||
  getTestStatus(test) === "completed" ||
  getExtension(test, "results")?.valueReference !== undefined ||
  reportOf(test) !== undefined;

export const specimensOf = ({ specimen = [] }: ServiceRequest): Specimen[] =>
  specimen.flatMap((reference) => {
    const resource = embedded<Specimen>(reference);
    return resource?.resourceType === "Specimen" ? [resource] : [];
  });

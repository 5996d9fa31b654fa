/*
 * Fetches the records through `recordsService`, takes out those that the user's own profile marks
 * as closed, and returns the rest by id together with a way to retry the request.
 */
import type { Patient } from "fhir/r4";
import { retryOf } from "#/core/hooks/retryOf";
import { useDependents } from "#/core/hooks/useDependents";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { useQuery } from "#/core/hooks/useQuery";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import { closedDependentIds } from "#/fhir/profileExtensions";
import { recordsService } from "./recordsService";

/** The patients, by id, whose records the user may open and act for. */
export function useOpenRecords() {
  const closed = closedDependentIds(useValue(general$.userProfile)?.extension);
  // The dependents go in as a string: two arrays with the same content give equal strings, whereas
  // the arrays themselves would differ by identity.
  const records = useQuery(
    (service) => recordsService.getRecords(service)(),
    [JSON.stringify(useDependents())],
  );
  // The filter runs at each render and not within the query, so a change of the closed ids in the
  // profile takes effect without a new request. A record without an id is compared as an empty
  // string. Until there is data, `makeOptionsById` gets undefined.
  return {
    patients: makeOptionsById<Patient>(records.data?.filter(({ id = "" }) => !closed.includes(id))),
    retry: retryOf(records),
  };
}

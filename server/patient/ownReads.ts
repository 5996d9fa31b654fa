/*
 * Adds a list route and a single-entry route for one resource type, both limited by ownRecords to
 * what the caller may open. `includes` applies to both, so what the list leaves out answers 404 by
 * its id.
 */
import type { FastifyInstance } from "fastify";
import type { Backend } from "../backend";
import { newestFirst } from "../clinic/newestFirst";
import type { ResourceType } from "../fhir/resourceTypes";
import { notFound } from "../httpError";
import type { ResourceOf } from "../storage";
import { ownRecords } from "./ownRecords";

interface OwnReads<Type extends ResourceType> {
  type: Type;
  /** The newest comes first, */
  date: (resource: ResourceOf<Type>) => string | undefined;
  /** after those that lie ahead: of them the next. */
  isAhead?: (resource: ResourceOf<Type>) => boolean;
  includes?: (resource: ResourceOf<Type>) => boolean;
}

/** `<path>` answers the patient's own resources of one type, `<path>/<id>` one of them. */
export function addOwnReads<Type extends ResourceType>(
  api: FastifyInstance,
  backend: Backend,
  path: string,
  { type, date, isAhead = () => false, includes = () => true }: OwnReads<Type>,
) {
  api.get(path, (request) => {
    const { list, answer } = ownRecords(backend, request);
    const sorted = list(type).filter(includes).sort(newestFirst(date));
    // With entries of the 1st, 5th, 8th and 9th and today the 6th, sorting gives 9, 8, 5, 1. Those
    // ahead are turned round to 8, 9, and the rest follow as 5, 1.
    return answer([...sorted.filter(isAhead).reverse(), ...sorted.filter((resource) => !isAhead(resource))]);
  });

  api.get<{ Params: { id: string } }>(`${path}/:id`, (request) => {
    const { read, answer } = ownRecords(backend, request);
    const resource = read(type, request.params.id);
    if (!includes(resource)) throw notFound();
    return answer(resource);
  });
}

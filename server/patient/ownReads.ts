import type { FastifyInstance } from "fastify";
import type { Backend } from "../backend";
import { newestFirst } from "../clinic/newestFirst";
import type { ResourceType } from "../fhir/resourceTypes";
import { notFound } from "../httpError";
import type { ResourceOf } from "../storage";
import { ownRecords } from "./ownRecords";

interface OwnReads<Type extends ResourceType> {
  type: Type;
  /** The newest comes first. */
  date: (resource: ResourceOf<Type>) => string | undefined;
  includes?: (resource: ResourceOf<Type>) => boolean;
}

/** `<path>` answers the patient's own resources of one type, `<path>/<id>` one of them. */
export function addOwnReads<Type extends ResourceType>(
  api: FastifyInstance,
  backend: Backend,
  path: string,
  { type, date, includes = () => true }: OwnReads<Type>,
) {
  api.get(path, (request) => {
    const { list, answer } = ownRecords(backend, request);
    return answer(list(type).filter(includes).sort(newestFirst(date)));
  });

  api.get<{ Params: { id: string } }>(`${path}/:id`, (request) => {
    const { read, answer } = ownRecords(backend, request);
    const resource = read(type, request.params.id);
    if (!includes(resource)) throw notFound();
    return answer(resource);
  });
}

/*
 * Maps HTTP requests onto the FHIR operations of the signed-in caller. A handler first turns the
 * type in the path into a known resource type, where an unknown one ends in a 404, and then hands
 * over to a Resources object made for that request. Errors thrown there are left to pass through.
 */
import type { FastifyRequest } from "fastify";
import type { Backend, Routes } from "../backend";
import { executeBundle } from "./bundles";
import { Resources, resourceType } from "./resources";

/**
 * Made anew for each request because the access rules belong to its caller.
 */
const resourcesOf = ({ storage, sharing, notifications }: Backend, { caller }: FastifyRequest) =>
  new Resources(storage, caller, sharing, (notification) => notifications.announce(notification));

interface One {
  Params: { type: string; id: string };
}
/**
 * A key that is repeated in the query arrives as a list: status=a&status=b gives ["a", "b"].
 */
interface All {
  Params: { type: string };
  Querystring: Record<string, string | string[]>;
}

export const fhirRoutes: Routes = (api, backend) => {
  api.post("/", (request) => executeBundle(backend.storage, resourcesOf(backend, request), request.body));

  api.get<All>("/:type", (request) =>
    resourcesOf(backend, request).search(resourceType(request.params.type), request.query),
  );

  api.post<All>("/:type", (request, reply) => {
    reply.code(201);
    return resourcesOf(backend, request).create(resourceType(request.params.type), request.body);
  });

  api.get<One>("/:type/:id", (request) =>
    resourcesOf(backend, request).read(resourceType(request.params.type), request.params.id),
  );

  api.put<One>("/:type/:id", (request, reply) => {
    const { type, id } = request.params;
    // The status can be set only after the update, which finds out whether the id was new.
    const { resource, isNew } = resourcesOf(backend, request).update(resourceType(type), id, request.body);
    reply.code(isNew ? 201 : 200);
    return resource;
  });

  // An answer with a body: the application takes an empty one for a failed write.
  api.delete<One>("/:type/:id", (request) => {
    const { type, id } = request.params;
    resourcesOf(backend, request).delete(resourceType(type), id);
    return { resourceType: "OperationOutcome", issue: [{ severity: "information", code: "deleted" }] };
  });
};

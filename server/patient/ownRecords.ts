import type { FastifyRequest } from "fastify";
import type { FhirResource, Reference } from "fhir/r4";
import { additionName } from "#/fhir/additionName";
import type { Backend } from "../backend";
import { openPatientIds, type PatientAccount } from "../clinic/accounts";
import { accessOf, patientIdsOf } from "../fhir/access";
import { embed, type Test } from "../fhir/references";
import type { ResourceType } from "../fhir/resourceTypes";
import { badRequest, forbidden, notFound } from "../httpError";
import type { ResourceOf } from "../storage";

export function patientCaller({ caller }: FastifyRequest): PatientAccount {
  if (caller.type !== "patient") throw forbidden();
  return caller;
}

/** The resources of a patient's own record and the open dependents'; others count as not there. */
export function ownRecords({ storage, sharing }: Backend, request: FastifyRequest) {
  const account = patientCaller(request);
  if (Object.values(request.query as object).some(Array.isArray))
    throw badRequest("a parameter stands twice");
  const { mayOpen, mayRead } = accessOf(account, sharing);
  const isOwn = (resource: ResourceOf<ResourceType>) => patientIdsOf(resource).some(mayOpen);
  const list = <Type extends ResourceType>(type: Type) => storage.list(type).filter(isOwn);

  return {
    account,
    patientIds: openPatientIds(account),
    mayOpen,

    checkOpen(patientId: string) {
      if (!mayOpen(patientId)) throw notFound();
    },

    /** What is to be stored may concern its owner alone: further patients would find it in their records. */
    checkOwner(resource: FhirResource, owner: Reference | undefined) {
      const [patientId, ...others] = patientIdsOf(resource);
      if (!patientId || others.length || owner?.reference !== `Patient/${patientId}` || !mayOpen(patientId))
        throw notFound();
    },

    list,

    /** What an earlier attempt at this addition has left, whatever became of it since: its answer was lost. */
    findAdded<Type extends "Appointment" | "Claim" | "Coverage">(type: Type, sent: object) {
      const name = additionName(sent);
      return name === undefined ? undefined : list(type).find((other) => additionName(other) === name);
    },

    read<Type extends ResourceType>(type: Type, id: string): ResourceOf<Type> {
      const resource = storage.read(type, id);
      if (!resource || !isOwn(resource)) throw notFound();
      return resource;
    },

    /** As the screens expect it: with the resources it refers to. */
    answer: <Answer>(value: Answer, isUnread?: Test) => embed(value, storage, mayRead, isUnread),
  };
}

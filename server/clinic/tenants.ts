/*
 * Describes each tenant to the application as a list of FHIR extensions. The fixed settings of the
 * tenant are turned into entries first, then withBranding replaces those that administrators have
 * changed. The result is built anew for each request, so a change shows at the next one.
 */
import type { Extension } from "fhir/r4";
import { TENANT } from "#/core/tenant";
import type { Routes } from "../backend";
import { OPEN } from "../backend";
import { notFound } from "../httpError";
import type { Storage } from "../storage";
import { brandingsIn, withBranding } from "./branding";

const { patient, ehr } = TENANT;

/** The tenants that this backend serves; what they offer stands with the application. */
export const TENANTS = {
  [patient.id]: { ...patient, title: "TALVO", type: "patient" as const },
  [ehr.id]: { ...ehr, type: "ehr" as const },
};
type Tenant = (typeof TENANTS)[string];

export const PIN_LENGTH = patient.extraSettings.pinCodeLength ?? 6;

/**
 * Without values the entry stays, with an empty list of codes.
 */
const codes = (url: string, values: string[] = []): Extension => ({
  url,
  extension: values.map((valueCode) => ({ url: "code", valueCode })),
});

const environment = (tenant: Tenant): Extension[] => [
  { url: "client-id", valueString: tenant.id },
  { url: "type", valueCode: tenant.type },
  { url: "title", valueString: tenant.title },
  { url: "country", valueCode: tenant.country },
  { url: "default-currency", valueCode: tenant.defaultCurrency },
  { url: "default-language", valueCode: tenant.defaultLanguage },
  codes("languages", tenant.languages),
  codes("features", tenant.features),
  { url: "pin-code-length", valueInteger: PIN_LENGTH },
  { url: "countdown-timer-duration", valueInteger: tenant.extraSettings.countDownTimerDuration },
  { url: "cancellation-notice-hours", valueInteger: 24 },
  ...(tenant.organization ? [{ url: "organization", valueReference: tenant.organization }] : []),
];

/** As it stands now, with what its administrators have changed. */
export function environmentOf(storage: Storage, id: string): Extension[] {
  // Looks at own keys only, so an id such as "constructor" is refused as not found instead of
  // reaching an inherited property.
  if (!Object.hasOwn(TENANTS, id)) throw notFound();
  return withBranding(environment(TENANTS[id]), brandingsIn(storage).get(id));
}

export const tenantRoutes: Routes = (api, { storage }) => {
  // Tenants are found by id alone; a lookup by host is answered as not found whatever the host.
  api.get("/env/by-host/:host", OPEN, () => {
    throw notFound();
  });

  api.get<{ Params: { id: string } }>("/env/:id", OPEN, ({ params: { id } }) => environmentOf(storage, id));
};

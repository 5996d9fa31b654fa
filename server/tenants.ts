/*
 * Answers what a client asks about its tenant: a lookup by id finds an entry in a fixed table, and
 * that entry is flattened into a list of FHIR extensions, mixed with values that are the same for
 * both tenants. A lookup by host answers not found whatever the host.
 */
import type { Extension } from "fhir/r4";
import type { Routes } from "./backend";
import { OPEN } from "./backend";
import { notFound } from "./httpError";

export const PIN_LENGTH = 6;

interface Tenant {
  type: "patient" | "ehr";
  title: string;
  features: string[];
  organization?: string;
}

export const TENANTS: Record<string, Tenant> = {
  "tenant-patient": {
    type: "patient",
    title: "Patient Portal",
    features: ["records", "appointments", "providers", "invoices", "claims"],
  },
  "tenant-ehr": {
    type: "ehr",
    title: "TALVO Facility",
    features: ["patients", "appointments", "consultations", "billing", "staff", "administration"],
    organization: "Organization/organization-001",
  },
};

/**
 * A list becomes one extension whose children all repeat the url "code", so ["en", "fr"] gives two
 * children in that order.
 */
const codes = (url: string, values: string[]): Extension => ({
  url,
  extension: values.map((valueCode) => ({ url: "code", valueCode })),
});

function environment(id: string, tenant: Tenant): Extension[] {
  return [
    { url: "client-id", valueString: id },
    { url: "type", valueCode: tenant.type },
    { url: "title", valueString: tenant.title },
    { url: "country", valueCode: "CM" },
    { url: "default-currency", valueCode: "XAF" },
    { url: "default-language", valueCode: "fr" },
    codes("languages", ["en", "fr"]),
    codes("features", tenant.features),
    { url: "pin-code-length", valueInteger: PIN_LENGTH },
    { url: "countdown-timer-duration", valueInteger: 30 },
    { url: "cancellation-notice-hours", valueInteger: 24 },
    ...(tenant.organization
      ? [{ url: "organization", valueReference: { reference: tenant.organization } }]
      : []),
  ];
}

export const tenantRoutes: Routes = (api) => {
  api.get("/env/by-host/:host", OPEN, () => {
    throw notFound();
  });

  api.get<{ Params: { id: string } }>("/env/:id", OPEN, ({ params: { id } }) => {
    // Own keys only: an id such as "constructor" would otherwise reach an inherited member and
    // pass for a tenant.
    if (!Object.hasOwn(TENANTS, id)) throw notFound();
    return environment(id, TENANTS[id]);
  });
};

/*
 * Keeps a facility's settings and the look of its portal. The routes are built from two tables:
 * SETTINGS pairs a path segment with the check its body must pass, and BRANDING pairs one with a
 * function that checks the body and returns the part to merge. Settings are read by staff and
 * written by administrators under their own tenant's key, while branding takes the tenant from the
 * path and compares it with the administrator's.
 */
import type { FastifyRequest } from "fastify";
import type { Backend, Routes } from "../backend";
import type { StaffAccount } from "../clinic/accounts";
import { type Branding, brandingsIn } from "../clinic/branding";
import { environmentOf } from "../clinic/tenants";
import { badRequest, forbidden } from "../httpError";

const COLORS = ["primary", "secondary", "warning", "success", "error", "disabled"];
const LOGO_TYPES = ["image/png", "image/jpeg", "image/svg+xml"];

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/**
 * Besides refusing other callers, the check narrows the caller's type, so roles and tenantId can
 * be used without a cast.
 */
function staffCaller({ caller }: FastifyRequest): StaffAccount {
  if (caller.type !== "ehr") throw forbidden();
  return caller;
}

function administrator(request: FastifyRequest): StaffAccount {
  const caller = staffCaller(request);
  if (!caller.roles.includes("Admin")) throw forbidden();
  return caller;
}

/**
 * Expects three levels, with booleans at the bottom, as in { nurse: { patients: { view: true } }
 * }. The key names are free, and an empty object passes at each level.
 */
const isPermissionMatrix = (value: unknown) =>
  isRecord(value) &&
  Object.values(value).every(
    (groups) =>
      isRecord(groups) &&
      Object.values(groups).every(
        (features) =>
          isRecord(features) && Object.values(features).every((allowed) => typeof allowed === "boolean"),
      ),
  );

/**
 * Checks day and open alone. Other fields of a row, such as from and to, are stored as they came.
 */
const isWeek = (value: unknown) =>
  Array.isArray(value) &&
  value.every((row) => isRecord(row) && typeof row.day === "string" && typeof row.open === "boolean");

/** What a facility keeps whole and answers as it was saved. */
const SETTINGS: Record<string, (value: unknown) => boolean> = {
  permissions: isPermissionMatrix,
  "operating-hours": isWeek,
};

/**
 * Each function returns just its own part, which lets the route merge it without touching the
 * others.
 */
const BRANDING: Record<string, (body: Fields) => Branding> = {
  theme: (body) => {
    // A missing colour becomes the text "undefined" and fails the pattern. Six digits are needed,
    // in either case: #00AA00 passes and #0a0 doesn't.
    const isColor = (key: string) => /^#[0-9a-f]{6}$/i.test(String(body[key]));
    if (!COLORS.every(isColor)) throw badRequest("six colours expected");
    return { colors: Object.fromEntries(COLORS.map((key) => [key, String(body[key])])) };
  },
  title: ({ title }) => {
    if (typeof title !== "string" || !title.trim()) throw badRequest("title expected");
    return { title };
  },
  logo: ({ data, contentType }) => {
    if (typeof data !== "string" || !data || !LOGO_TYPES.includes(String(contentType)))
      throw badRequest("a picture expected");
    return { logo: { data, contentType: String(contentType) } };
  },
};

/** What administrators decide for their whole facility. */
export const administrationRoutes: Routes = (api, { storage }: Backend) => {
  const settings = storage.collection<unknown>("tenant-setting");

  for (const [name, isValid] of Object.entries(SETTINGS)) {
    const keyOf = ({ tenantId }: StaffAccount) => `${tenantId}/${name}`;

    // Written out, as an answer of nothing would have no body at all.
    api.get(`/ehr/admin/${name}`, (request, reply) =>
      reply.type("application/json").send(JSON.stringify(settings.get(keyOf(staffCaller(request))) ?? null)),
    );

    api.put(`/ehr/admin/${name}`, (request) => {
      // The role is checked before the body, so staff who aren't administrators get the same
      // refusal whatever they send.
      const key = keyOf(administrator(request));
      if (!isValid(request.body)) throw badRequest(`${name} expected`);
      settings.set(key, request.body);
      return request.body;
    });
  }

  for (const [part, read] of Object.entries(BRANDING)) {
    api.post<{ Params: { id: string } }>(`/env/:id/${part}`, (request) => {
      const { id } = request.params;
      if (administrator(request).tenantId !== id) throw forbidden();
      if (!isRecord(request.body)) throw badRequest("settings expected");
      const brandings = brandingsIn(storage);
      // The spread replaces whole parts: a new theme swaps the colours and leaves title and logo.
      // As read runs before set, a refused body writes nothing.
      brandings.set(id, { ...brandings.get(id), ...read(request.body) });
      return environmentOf(storage, id);
    });
  }
};

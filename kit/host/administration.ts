/*
 * Stands in for the server behind the administrators' pages, with everything held in memory.
 * Settings are kept and returned whole by their address, while changes to title, logo or theme are
 * laid over the tenant's description in the store.
 */
import type { Extension } from "fhir/r4";
import { general$ } from "#/core/stores";

/** What administrators have saved whole, until the page is reloaded. */
const settings = new Map<string, unknown>();

export const isSetting = (address: string) => address.startsWith("ehr/admin/");

/**
 * Gives null for an address under which nothing was saved.
 */
export const settingAt = (address: string) => settings.get(address) ?? null;

export function keepSetting(address: string, value: unknown) {
  settings.set(address, value);
  return value;
}

const codes = (url: string, values: readonly string[] = []): Extension => ({
  url,
  extension: values.map((valueCode) => ({ url: "code", valueCode })),
});

/** The signed-in user's tenant in the form in which a server describes it. */
function environment(): Extension[] {
  const tenant = general$.tenantSettings.get();
  if (!tenant) return [];
  const { id, type, title, country, defaultCurrency, features, languages, logo, organization, theme } =
    tenant;
  return [
    { url: "client-id", valueString: id },
    { url: "type", valueCode: type },
    { url: "title", valueString: title },
    { url: "country", valueCode: country },
    { url: "default-currency", valueCode: defaultCurrency },
    codes("features", features),
    codes("languages", languages),
    { url: "logo", valueAttachment: logo },
    ...(organization ? [{ url: "organization", valueReference: organization }] : []),
    themeOf(theme.lightColors),
  ];
}

const themeOf = (colors: object): Extension => ({
  url: "theme",
  extension: [
    { url: "light", extension: Object.entries(colors).map(([url, valueString]) => ({ url, valueString })) },
  ],
});

const CHANGES: Record<string, (body: Record<string, string>) => Extension> = {
  title: ({ title }) => ({ url: "title", valueString: title }),
  logo: (attachment) => ({ url: "logo", valueAttachment: attachment }),
  // A save may bring only some colours, and the others are filled in from the tenant's present
  // theme.
  theme: (colors) => themeOf({ ...general$.tenantSettings.get()?.theme.lightColors, ...colors }),
};

/** By tenant; the changes of one save arrive together. */
const changes = new Map<string, Extension[]>();

const BRANDING = /^env\/([^/]+)\/(theme|title|logo)$/;
export const isBranding = (address: string) => BRANDING.test(address);

/** The tenant after this change and those that came with it. */
export function branded(address: string, body: unknown): Extension[] {
  // Expects an address that `isBranding` accepts. For any other, `part` is undefined and the next
  // line throws. "env/a/title" gives tenant "a" and part "title".
  const [, tenant, part] = BRANDING.exec(address) ?? [];
  const change = CHANGES[part](body as Record<string, string>);
  // A later change replaces an earlier one of the same kind: title A, a logo, then title B leave
  // the logo and title B. In the result these take the place of the store's values.
  const latest = [...(changes.get(tenant) ?? []).filter(({ url }) => url !== change.url), change];
  changes.set(tenant, latest);
  return [...environment().filter(({ url }) => !latest.some((changed) => changed.url === url)), ...latest];
}

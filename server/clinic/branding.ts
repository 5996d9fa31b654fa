import type { Extension } from "fhir/r4";
import type { Storage } from "../storage";

/** The application's own green is meant for tenants that choose one; a bright one on every card tires the eye. */
const COLORS = { success: "#2E7D4F" };

const colorsOf = (mode: "light" | "dark", colors: Record<string, string>): Extension => ({
  url: mode,
  extension: Object.entries(colors).map(([url, valueString]) => ({ url, valueString })),
});

/** How a tenant's administrators have changed its look; what they left alone is absent. */
export interface Branding {
  title?: string;
  colors?: Record<string, string>;
  logo?: { data: string; contentType: string };
}

export const brandingsIn = (storage: Storage) => storage.collection<Branding>("branding");

export function withBranding(environment: Extension[], { title, colors, logo }: Branding = {}): Extension[] {
  const changed: Extension[] = [
    ...(title ? [{ url: "title", valueString: title }] : []),
    ...(logo ? [{ url: "logo", valueAttachment: logo }] : []),
    { url: "theme", extension: [colorsOf("light", { ...COLORS, ...colors }), colorsOf("dark", COLORS)] },
  ];
  const urls = new Set(changed.map(({ url }) => url));
  return [...environment.filter(({ url }) => !urls.has(url)), ...changed];
}

import type { Extension } from "fhir/r4";
import type { Storage } from "../storage";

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
    ...(colors
      ? [
          {
            url: "theme",
            extension: [
              {
                url: "light",
                extension: Object.entries(colors).map(([url, valueString]) => ({ url, valueString })),
              },
            ],
          },
        ]
      : []),
  ];
  const urls = new Set(changed.map(({ url }) => url));
  return [...environment.filter(({ url }) => !urls.has(url)), ...changed];
}

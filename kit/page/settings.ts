import { useGlobalSearchParams, useRouter } from "expo-router";
import type { TenantType } from "#/core/tenant";

/** What the page's switches offer; the first choice holds until another is made. */
export const CHOICES = {
  theme: ["light", "dark"],
  language: ["en", "fr"],
  tenant: ["patient", "ehr", "insurer", "admin"],
  server: ["quick", "slow", "failing"],
} as const satisfies { theme: string[]; language: string[]; tenant: TenantType[]; server: string[] };

export type Settings = { [K in keyof typeof CHOICES]: (typeof CHOICES)[K][number] };

/** The switches stand in the address, so that a view can be linked to and photographed. */
export function useSettings() {
  const router = useRouter();
  const params = useGlobalSearchParams();

  return {
    settings: {
      theme: choiceOf(CHOICES.theme, params.theme),
      language: choiceOf(CHOICES.language, params.language),
      tenant: choiceOf(CHOICES.tenant, params.tenant),
      server: choiceOf(CHOICES.server, params.server),
    } satisfies Settings,
    change: (changes: Partial<Settings>) => router.setParams(changes),
  };
}

const choiceOf = <T extends string>(choices: readonly T[], wanted: unknown): T =>
  choices.find((choice) => choice === wanted) ?? choices[0];

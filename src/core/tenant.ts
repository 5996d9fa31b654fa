/*
 * Describes what can differ from one tenant to another, such as colours, languages, features and
 * limits, and holds built-in values for four types of tenant. The constants are layered by object
 * spread: shared colours and settings first, then what a tenant has of its own, where the later
 * value wins. `builtInTenant` adds the last layer and turns such an entry into complete
 * `TenantSettings`.
 */
import type { Attachment, Reference } from "fhir/r4";

/**
 * The key type is derived from this list, so a new entry here makes the compiler ask for that
 * colour in every `ThemeColors` object.
 */
export const COLOR_KEYS = [
  "background",
  "black",
  "disabled",
  "divider",
  "error",
  "grey0",
  "grey1",
  "grey2",
  "grey3",
  "grey4",
  "grey5",
  "primary",
  "secondary",
  "success",
  "warning",
  "white",
] as const;

export type ThemeColorKey = (typeof COLOR_KEYS)[number];
export type ThemeColors = Record<ThemeColorKey, string>;
export type TenantType = "patient" | "ehr" | "insurer" | "admin";

/**
 * The fields without a question mark must come from somewhere even before a server answers;
 * `builtInTenant` supplies them. The slot duration may stay absent, as its reader in the stores
 * falls back to 30.
 */
export interface TenantExtraSettings {
  /** Seconds before a one-time code can be asked for again. */
  countDownTimerDuration?: number;
  paymentBeforeConsultation?: boolean;
  pinCodeLength: number;
  /** Vital-sign codes in the order in which the recording screens offer them. */
  vitalSigns: string[];
  /** Hours before an appointment up to which it can be cancelled. */
  cancellationNoticeHours: number;
  /** Minutes; not part of the environment that the server sends. */
  slotDuration?: number;
}

export interface TenantSettings {
  id: string;
  country: string;
  defaultCurrency?: string;
  defaultLanguage?: string;
  features?: string[];
  languages?: string[];
  logo: Attachment;
  logoRaster?: Attachment;
  theme: { lightColors: ThemeColors; darkColors: ThemeColors };
  title: string;
  type?: TenantType;
  extraSettings: TenantExtraSettings;
  /** May hold the Organization itself in `resource`. */
  organization?: Reference & { resource?: { name?: string } };
}

/**
 * The type is left out because the key in `TENANT` already tells it, and the extra settings may
 * have gaps that `builtInTenant` fills.
 */
export type BuiltInTenant = Omit<TenantSettings, "type" | "extraSettings"> & {
  extraSettings: Partial<TenantExtraSettings>;
};

/**
 * Not a full palette: `background`, `black`, `primary`, `secondary`, `success`, `warning` and
 * `white` are missing. It has no annotation for that reason; the palettes that spread it are
 * annotated, so a forgotten colour fails to compile there.
 */
const SHARED_COLORS = {
  disabled: "#ccc",
  divider: "#ccc",
  error: "#e00",
  grey0: "#FAFAF9",
  grey1: "#ddd",
  grey2: "#ccc",
  grey3: "#bbb",
  grey4: "#aaa",
  grey5: "#999",
};

const PATIENT_LIGHT: ThemeColors = {
  ...SHARED_COLORS,
  background: "#fff",
  black: "#111",
  primary: "#585572",
  secondary: "#006D5B",
  success: "#0e0",
  warning: "#D97808",
  white: "#fff",
};

const FACILITY: ThemeColors = { ...PATIENT_LIGHT, primary: "#442463", secondary: "#5C8833" };

const INSURER_LIGHT: ThemeColors = {
  ...SHARED_COLORS,
  background: "#ffffff",
  black: "#111111",
  primary: "#4E52A6",
  secondary: "#BF2C62",
  success: "#006D5B",
  warning: "#F59E0B",
  white: "#ffffff",
};

/**
 * Spreading is shallow. A tenant with its own `extraSettings` replaces the whole object, which is
 * why `ehr` spreads the shared ones in again; without that it would lose its countdown of 30.
 * Nested objects and arrays that aren't replaced are the same ones in several tenants, so they
 * must not be changed in place.
 */
const SHARED_SETTINGS = {
  country: "CM",
  defaultCurrency: "XAF",
  defaultLanguage: "fr",
  languages: ["en", "fr"],
  logo: { data: "/logo.svg" },
  extraSettings: { pinCodeLength: 6, countDownTimerDuration: 30 },
};

/** What the application knows of a tenant before any server has answered. */
export const TENANT: Record<TenantType, BuiltInTenant> = {
  patient: {
    ...SHARED_SETTINGS,
    id: "tenant-patient",
    title: "Patient Portal",
    features: ["records", "appointments", "providers", "invoices", "claims"],
    theme: {
      lightColors: PATIENT_LIGHT,
      darkColors: { ...PATIENT_LIGHT, background: "#000", white: "#111" },
    },
  },
  ehr: {
    ...SHARED_SETTINGS,
    id: "tenant-ehr",
    organization: { reference: "Organization/organization-001" },
    title: "TALVO Facility",
    features: [
      "patients",
      "appointments",
      "consultations",
      "pharmacy",
      "laboratory",
      "imaging",
      "optician",
      "billing",
      "claims",
      "reporting-analytics",
      "staff",
      "administration",
    ],
    theme: { lightColors: FACILITY, darkColors: FACILITY },
    extraSettings: { ...SHARED_SETTINGS.extraSettings, paymentBeforeConsultation: false },
  },
  insurer: {
    ...SHARED_SETTINGS,
    id: "tenant-insurer",
    organization: { reference: "Organization/tenant-insurer" },
    title: "Quenora Insurance",
    languages: ["en", "fr", "es", "pt"],
    features: [
      "policies",
      "claims",
      "agreements",
      "network",
      "reporting-analytics",
      "staff",
      "administration",
    ],
    theme: {
      lightColors: INSURER_LIGHT,
      darkColors: { ...INSURER_LIGHT, background: "#222", black: "#eee", white: "#222" },
    },
  },
  admin: {
    ...SHARED_SETTINGS,
    id: "tenant-admin",
    title: "TALVO Admin Portal",
    features: [
      "pricing",
      "customers",
      "tenants",
      "organizations",
      "prescribers",
      "terminology",
      "health_templates",
      "order_sets",
      "reviews",
      "reporting-analytics",
      "staff",
      "administration",
    ],
    theme: { lightColors: PATIENT_LIGHT, darkColors: PATIENT_LIGHT },
  },
};

/** Complete settings for the time in which no server has given any. */
export function builtInTenant(type: TenantType, id: string = TENANT[type].id): TenantSettings {
  // For "ehr" without an id this gives the id "tenant-ehr", a PIN length of 6, no vital signs, 24
  // hours' notice, a countdown of 30 and no payment beforehand. The defaults stand before the
  // tenant's own extra settings so that those win, while `id` comes after the spread so that a
  // given one replaces the built-in one.
  const tenant = TENANT[type];
  return {
    ...tenant,
    id,
    type,
    extraSettings: { pinCodeLength: 6, vitalSigns: [], cancellationNoticeHours: 24, ...tenant.extraSettings },
  };
}

/*
 * Adds a tenant to the FHIR client: it fetches the tenant's environment, a list of FHIR
 * extensions, turns it into plain settings and tells listeners about it. Fetched extensions go
 * through clientToTenant and end in adopt, which changes the client's own state before it emits
 * env. The tenantId is shared by these steps: it chooses the environment getEnv falls back to, and
 * it is the id of settings that name none.
 */
import type { Extension } from "fhir/r4";
import { getExtension } from "#/fhir/extensions";
import type { UserProfile } from "#/fhir/userProfile";
import { page } from "#/platform/page";
import { byDiallingCode, LANGUAGES, listCountries, namesByIso2 } from "./countries";
import { environmentPathOf, environmentPathOfHost } from "./environmentPath";
import { FhirClient, type FhirClientOptions } from "./FhirClient";
import type { AuthEvent } from "./session";
import { COLOR_KEYS, TENANT, type TenantSettings, type TenantType, type ThemeColors } from "./tenant";

export interface TenantEnvironment {
  tenant: TenantSettings;
}

export interface ClientEvents {
  env: TenantEnvironment;
  language: string;
  auth: AuthEvent;
  profile: UserProfile | undefined;
  error: unknown;
}

type Listener<E extends keyof ClientEvents> = (payload: ClientEvents[E]) => void;

export class Client extends FhirClient {
  tenantId: string;
  readonly type: TenantType;
  language?: string;
  private readonly listeners: { [E in keyof ClientEvents]: Listener<E>[] } = {
    env: [],
    language: [],
    auth: [],
    profile: [],
    error: [],
  };

  constructor({ tenantId, type, ...options }: FhirClientOptions & { tenantId: string; type: TenantType }) {
    super(options);
    this.tenantId = tenantId;
    this.type = type;
  }

  on<E extends keyof ClientEvents>(event: E, listener: Listener<E>): void {
    this.listeners[event].push(listener);
  }

  /**
   * Needs the same function that was passed to on, and takes out one registration: a listener
   * added twice needs two calls. An unknown listener is ignored.
   */
  off<E extends keyof ClientEvents>(event: E, listener: Listener<E>): void {
    const position = this.listeners[event].indexOf(listener);
    if (position >= 0) this.listeners[event].splice(position, 1);
  }

  /** Every listener has run when this returns. */
  emit<E extends keyof ClientEvents>(event: E, payload: ClientEvents[E]): void {
    // The loop runs over a copy because a listener may call off while it runs, and the splice
    // would make the loop skip the next one. A listener that throws keeps the later ones from
    // running.
    for (const listener of [...this.listeners[event]]) listener(payload);
  }

  /**
   * The host's own environment wins. The tenant's is requested only when that gave nothing, and a
   * failure of this second request reaches the caller with nothing adopted or emitted.
   */
  async getEnv(): Promise<TenantEnvironment> {
    const extensions = (await this.environmentOfHost()) || (await this.environmentOf(this.tenantId));
    return this.adopt(this.clientToTenant(extensions));
  }

  /** Whether the environment of another tenant was found and taken over. */
  async loadTenant(id: string): Promise<boolean> {
    if (!id || id === this.tenantId) return false;
    try {
      const extensions = await this.environmentOf(id);
      if (!extensions) return false;
      // The id that was asked for goes along, so it wins over a client-id among the extensions.
      this.setEnvFromExtension(extensions, id);
      return true;
    } catch {
      return false;
    }
  }

  setEnvFromExtension(extensions: Extension[], tenantId?: string): void {
    this.adopt(this.clientToTenant(extensions, tenantId));
  }

  clientToTenant(extensions: Extension[], id?: string): TenantSettings {
    const environment = { extension: extensions };
    const read = (url: string) => getExtension(environment, url);
    // Undefined when the extension is absent; entries without a valueCode drop out, as flatMap
    // flattens the empty array away.
    const codes = (url: string) => read(url)?.extension?.flatMap(({ valueCode }) => valueCode ?? []);
    const type = read("type")?.valueCode as TenantType | undefined;
    const organization = read("organization")?.valueReference as TenantSettings["organization"];
    const title = read("title")?.valueString;
    const organizationName = organization?.resource?.name;
    // The fallback colours follow the type this client was built with, not the type read from the
    // extensions.
    const defaults = TENANT[this.type ?? "ehr"].theme;
    const colors = (mode: "light" | "dark", known: ThemeColors) =>
      buildTenantColors(known, (key) => getExtension(environment, "theme", mode, key)?.valueString);

    // The choice between || and ?? matters for zero: a pin-code-length of 0 becomes 6, while
    // cancellation-notice-hours of 0 stays 0.
    return {
      id: id || read("client-id")?.valueString || this.tenantId || "",
      country: read("country")?.valueCode ?? "",
      defaultCurrency: read("default-currency")?.valueCode,
      defaultLanguage: read("default-language")?.valueCode,
      features: codes("features"),
      languages: codes("languages"),
      logo: read("logo")?.valueAttachment ?? { data: "/logo.svg" },
      logoRaster: read("logo-raster")?.valueAttachment,
      theme: {
        lightColors: colors("light", defaults.lightColors),
        darkColors: colors("dark", defaults.darkColors),
      },
      title: (type === "admin" ? title || organizationName : organizationName || title) ?? "",
      type,
      extraSettings: {
        countDownTimerDuration: read("countdown-timer-duration")?.valueInteger,
        paymentBeforeConsultation: read("payment-before-consultation")?.valueBoolean,
        pinCodeLength: read("pin-code-length")?.valueInteger || 6,
        vitalSigns: JSON.parse(read("vital-signs")?.valueString || "[]"),
        cancellationNoticeHours: read("cancellation-notice-hours")?.valueInteger ?? 24,
      },
      organization,
    };
  }

  setLanguage(code: string): void {
    this.language = code;
    this.emit("language", code);
  }

  get allLanguages() {
    return LANGUAGES.map((language) => ({ ...language }));
  }

  get countries() {
    return listCountries();
  }

  get countryPhoneCodesByNames() {
    return byDiallingCode("name");
  }

  get countryPhoneCodesByIso2() {
    return byDiallingCode("iso2");
  }

  get countryIso2ByNames() {
    return namesByIso2();
  }

  /**
   * A host without a path and a failed request both give undefined, so getEnv falls back in either
   * case.
   */
  private async environmentOfHost(): Promise<Extension[] | undefined> {
    const path = environmentPathOfHost(page.hostName());
    return path ? this.get<Extension[] | undefined>(path).catch(() => undefined) : undefined;
  }

  private environmentOf(tenantId: string): Promise<Extension[]> {
    return this.get<Extension[]>(environmentPathOf(tenantId, this.type));
  }

  /**
   * State changes come before the event, so an env listener that reads the client finds the new
   * tenant. The language changes here without a language event.
   */
  private adopt(tenant: TenantSettings): TenantEnvironment {
    if (tenant.id) this.tenantId = tenant.id;
    this.language = tenant.defaultLanguage;
    const environment = { tenant };
    this.emit("env", environment);
    return environment;
  }
}

/** The default colours, each replaced by the picked one where there is any. */
export function buildTenantColors(
  defaults: Partial<ThemeColors> | undefined,
  pick: (key: (typeof COLOR_KEYS)[number]) => string | undefined,
): ThemeColors {
  // Keys without a picked colour are left out entirely, since an undefined value in the spread
  // would overwrite the default.
  const picked = COLOR_KEYS.flatMap((key) => {
    const color = pick(key);
    return color ? [[key, color]] : [];
  });
  return { ...defaults, ...Object.fromEntries(picked) };
}

/*
 * Supplies the context that components expect: a client, a signed-in user, a tenant, a theme and a
 * language, most of them driven by the kit's settings. Effects carry these settings on to what
 * lives outside React, such as the stores, the translations and the pace of answers. Nothing is
 * drawn until fonts, texts and stored data are there.
 */
import { type PropsWithChildren, useEffect, useState } from "react";
import { loadCatalogues } from "#/catalogues/registry";
import { Client, type TenantEnvironment } from "#/core/Client";
import { ClientContext, useClient } from "#/core/ClientProvider";
import { loadDictations } from "#/core/dictationQueue";
import { fillValueSets } from "#/core/fillStores";
import { general$, loadStores } from "#/core/stores";
import { builtInTenant, type TenantSettings, type TenantType } from "#/core/tenant";
import { WriteSender } from "#/core/WriteSender";
import { i18n } from "#/i18n/i18n";
import { useFontsReady } from "#/platform/fonts";
import { clientOperations } from "../host/clientOperations";
import { setPace } from "../host/pace";
import { signedInUser } from "../host/signedInUser";
import { useSettings } from "./settings";

/**
 * Made once for the module, so that the listeners and the sender below keep working with the same
 * client.
 */
const client = new Client({ baseUrl: "/api/", tenantId: "tenant-patient", type: "patient" });

const tenants = new Map<TenantType, TenantSettings>();

/** As tenants choose it: the built-in one is brighter than any page of theirs. */
const SUCCESS = "#2E7D4F";

/**
 * Copies the theme with another `success` colour for both modes and leaves the built-in tenant as
 * it is.
 */
function calmTenant(type: TenantType): TenantSettings {
  const tenant = builtInTenant(type);
  const { lightColors, darkColors } = tenant.theme;
  return {
    ...tenant,
    theme: {
      lightColors: { ...lightColors, success: SUCCESS },
      darkColors: { ...darkColors, success: SUCCESS },
    },
  };
}

/** Each tenant keeps its identity, on which the components' style sheets depend. */
function tenantOf(type: TenantType): TenantSettings {
  // Only the first call for a type builds the tenant. A new object at every render would also run
  // the sign-in effect each time.
  const tenant = tenants.get(type) ?? calmTenant(type);
  tenants.set(type, tenant);
  return tenant;
}

function signIn(tenant: TenantSettings) {
  general$.tenantSettings.set(tenant);
  general$.userProfile.set(signedInUser(tenant.type ?? "patient"));
}

/** Gives the samples what the running application would, without a server or a session. */
export function KitProvider({ children }: PropsWithChildren) {
  const outside = useClient();
  const { settings, change } = useSettings();
  const { theme, language, tenant: tenantType, server } = settings;
  // Tenants that were changed through the client, by type. They win over the built-in ones and are
  // still there after a switch to another tenant and back.
  const [branded, setBranded] = useState<Partial<Record<TenantType, TenantSettings>>>({});
  const tenant = branded[tenantType] ?? tenantOf(tenantType);
  const areFontsReady = useFontsReady();
  const [hasTexts, setHasTexts] = useState(false);
  const [hasDrafts, setHasDrafts] = useState(false);

  useEffect(() => {
    // The flag stays true from the first language on, so a later switch does not blank the page.
    i18n.changeLanguage(language).then(() => setHasTexts(true));
  }, [language]);

  // Some components read the stored settings when they are drawn.
  useEffect(() => {
    Promise.all([loadStores(), loadDictations()]).then(() => {
      // The effect below signs in at mount too, before loading has ended; this second time sets
      // tenant and user on top of what was loaded.
      signIn(tenant);
      setHasDrafts(true);
    });
  }, []);
  useEffect(() => signIn(tenant), [tenant]);
  // Of all that is written here only voice notes are really sent.
  useEffect(() => {
    if (!hasDrafts) return;
    // Waits for the stored dictations. The user's id is read through a function, so that it is the
    // current one when the sender asks, even after a change of tenant.
    const sender = new WriteSender(client, () => general$.userProfile.id.get());
    sender.sendAll();
    return () => sender.destroy();
  }, [hasDrafts]);
  useEffect(() => setPace(server), [server]);
  useEffect(() => {
    const follow = ({ tenant: changed }: TenantEnvironment) =>
      setBranded((latest) => ({ ...latest, [changed.type ?? "patient"]: changed }));
    client.on("env", follow);
    return () => client.off("env", follow);
  }, []);
  useEffect(() => {
    // The page does not wait for these: samples may be drawn before they arrive, and a failure is
    // only logged.
    Promise.all([loadCatalogues(), fillValueSets()]).catch(console.warn);
  }, []);

  if (!areFontsReady || !hasTexts || !hasDrafts) return null;
  return (
    <ClientContext
      value={{
        ...outside,
        ...clientOperations,
        isAuthenticated: true,
        client,
        clientRef: { current: client },
        env: { tenant },
        theme,
        // Goes to the settings, so a theme chosen inside a sample also moves the switch in the
        // header.
        setTheme: (mode) => change({ theme: mode }),
        language,
        // The kit has two languages; every code but `fr` becomes `en`.
        setLanguage: (code) => change({ language: code === "fr" ? "fr" : "en" }),
      }}
    >
      {children}
    </ClientContext>
  );
}

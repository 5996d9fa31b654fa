/*
 * Looks up a screen by the feature and name in its route and draws it for the tenant that the
 * settings hold.
 */
import { Redirect, useLocalSearchParams } from "expo-router";
import { KitFrame } from "../../../page/KitFrame";
import { ScreenFrame } from "../../../page/ScreenFrame";
import { useSettings } from "../../../page/settings";
import { SCREENS, screenLink } from "../../../screens";

export default function ScreenPage() {
  const params = useLocalSearchParams<{ feature: string; name: string }>();
  const { settings } = useSettings();
  const screen = SCREENS.find(({ feature, name }) => feature === params.feature && name === params.name);
  if (!screen) return <KitFrame />;

  const { feature, name, title, tenants, Component } = screen;
  // A screen limited to "ehr", opened without a tenant in the address, gets "patient" from the
  // settings, finds no match and is redirected to its own link.
  const tenant = tenants.find((type) => type === settings.tenant);
  if (!tenant) return <Redirect href={screenLink(screen, settings)} />;

  // The tenant is part of the key, so switching it remounts the screen and drops its local state.
  return (
    <KitFrame>
      <ScreenFrame key={`${feature}/${name} ${tenant}`} address={`/${feature}`} title={title}>
        <Component />
      </ScreenFrame>
    </KitFrame>
  );
}

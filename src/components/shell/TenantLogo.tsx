import { Image } from "react-native";
import { useValue } from "#/core/hooks/useValue";
import { general$ } from "#/core/stores";
import type { TenantSettings } from "#/core/tenant";
import { Icon, type IconName } from "#/icons/Icon";
import { logoAspectRatio } from "./logoAspectRatio";

interface TenantLogoProps {
  /** The height; a logo of the tenant is as wide as its proportions ask. */
  size?: number;
  /** Of the emblem; a tenant's logo keeps its colours. */
  color?: string;
  /** Drawn for a tenant without a logo. */
  fallback?: IconName;
}

/** The tenant's own logo, or the application's emblem. */
export function TenantLogo({ size = 36, color, fallback = "favicon-white" }: TenantLogoProps) {
  const tenant = useValue(general$.tenantSettings);
  const logo = logoOf(tenant);
  if (!logo) return <Icon name={fallback} size={size} color={color} />;
  return (
    <Image
      source={{ uri: logo.uri }}
      resizeMode="contain"
      accessibilityLabel={tenant?.title ?? ""}
      style={{ width: size * logo.ratio, height: size }}
    />
  );
}

/** The tenant's title is written beside the emblem, but not beside a logo of its own. */
export const useHasTenantLogo = (): boolean => hasLogo(useValue(general$.tenantSettings));

export const hasTenantLogo = (): boolean => hasLogo(general$.tenantSettings.get());

const hasLogo = (tenant?: TenantSettings) =>
  tenant?.type !== "patient" && tenant?.type !== "admin" && Boolean(tenant?.logoRaster?.data);

function logoOf(tenant?: TenantSettings) {
  if (!hasLogo(tenant)) return undefined;
  const { logo, logoRaster } = tenant ?? {};
  return {
    uri: `data:${logoRaster?.contentType ?? "image/png"};base64,${logoRaster?.data}`,
    ratio: logo?.data ? logoAspectRatio(logo.data) : 1,
  };
}

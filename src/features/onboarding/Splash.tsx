/*
 * Draws the waiting screen in two stages. The tenant's logo, or the given image in its place,
 * appears at once, while everything written waits until loaded is true. It keeps no state and
 * starts no work, so the caller decides when it appears and goes.
 */
import { useTranslation } from "react-i18next";
import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { TenantLogo, useHasTenantLogo } from "#/components/shell/TenantLogo";
import { useConfig } from "#/core/hooks/useConfig";
import { useStartColors } from "./useStartColors";

/**
 * Drawn as it stands, below a translated line, so it needs no entry in the translations.
 */
const MAKER = "TALVO";

interface Props {
  /** Shown when the tenant has no logo of its own. */
  imgApp: ImageSourcePropType;
  /** Whether text can be drawn: its fonts and its translations are here. */
  loaded: boolean;
  subtitle?: string;
}

/** Fills the screen while the application prepares itself. */
export function Splash({ imgApp, loaded, subtitle = "" }: Props) {
  const { t } = useTranslation();
  const { title } = useConfig();
  const { ground, ink } = useStartColors();
  const hasLogo = useHasTenantLogo();
  const inkText = { color: ink };

  // Text drawn before loaded could appear in a wrong font or as a bare translation key. The title
  // stands in for a missing logo, so it is left out beside one. The image has an empty alt because
  // it is decoration, and aria-busy tells assistive technology that the screen is still changing.
  return (
    <View aria-busy style={[styles.screen, { backgroundColor: ground }]}>
      {hasLogo ? (
        <TenantLogo size={80} />
      ) : (
        <Image source={imgApp} resizeMode="contain" style={styles.icon} alt="" />
      )}
      {loaded && (
        <>
          {!hasLogo && title ? (
            <Typography family="SEMIBOLD" align="center" style={[styles.title, inkText]}>
              {title}
            </Typography>
          ) : null}
          {subtitle ? (
            <Typography size="lg" align="center" style={inkText}>
              {subtitle}
            </Typography>
          ) : null}
          <View style={styles.footer}>
            <Typography style={[styles.poweredBy, inkText]}>{t("powered_by")}</Typography>
            <Typography family="BOLD" style={[styles.maker, inkText]}>
              {MAKER}
            </Typography>
          </View>
        </>
      )}
    </View>
  );
}

/**
 * The footer is placed absolutely, so its lines don't push the centred logo upwards when they
 * appear.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: space.xl },
  icon: { width: 100, height: 100 },
  title: { fontSize: 40, marginTop: space.lg },
  footer: { position: "absolute", bottom: 20, alignItems: "center" },
  poweredBy: { fontSize: 12 },
  maker: { fontSize: 14 },
});

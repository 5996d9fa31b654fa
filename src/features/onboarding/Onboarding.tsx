/*
 * Turns a list of slides into page descriptions and gives them to the swiper, with its own footer,
 * skip button and back control around them. The slides come from the caller or are built from
 * AREAS with translated texts. Which page is current is the swiper's affair; this component
 * supplies looks and callbacks, and the footer reads the position from the swiper's context.
 */
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { OnboardingIcon } from "./OnboardingIcon";
import { OnboardingPagination } from "./OnboardingPagination";
import { RoundControl } from "./RoundControl";
import { Skipbtn } from "./Skipbtn";
import type { PageDescription } from "./swiper/OnboardingPage";
import { Onboarding as Swiper } from "./swiper/onboardingSwiper";
import { useStartColors } from "./useStartColors";

interface Slide {
  image: ReactNode;
  title: string;
  subtitle: string;
}

interface Props {
  slides?: Slide[];
  skipLabel?: string;
  nextLabel?: string;
  onPrevious?: () => void;
  onSkip?: () => void;
  onFinish?: () => void;
}

/**
 * Each title is a translation key, and the same key with _desc appended gives the subtitle:
 * track_bills goes with track_bills_desc. A new area needs both texts.
 */
const AREAS = [
  { icon: "folder-favorite", title: "access_health_record" },
  { icon: "calendar-tick", title: "manage_appointments" },
  { icon: "receipt-text", title: "track_bills" },
  { icon: "hospital-active", title: "find_available_providers" },
  { icon: "shield-security", title: "enjoy_insurance_fingertips" },
] as const;

/** On a lower window the texts are smaller, so that a slide needn't be scrolled. */
const LOW_WINDOW = 640;

/** Presents the portal's main areas, one a slide. */
export function Onboarding({
  slides,
  skipLabel,
  nextLabel,
  onPrevious = () => console.log("Continue"),
  onSkip = () => console.log("Skip"),
  onFinish = () => console.log("Finish"),
}: Props) {
  const { t } = useTranslation();
  const { width, height, isLarge } = useWindowSize();
  // A height of 639 counts as low, 640 doesn't.
  const isLow = height < LOW_WINDOW;
  const { ground, ink } = useStartColors();
  // An empty list from the caller is kept as it is; the areas step in just for null or undefined.
  const shown =
    slides ??
    AREAS.map(({ icon, title }) => ({
      image: <OnboardingIcon name={icon} />,
      title: t(title),
      subtitle: t(`${title}_desc`),
    }));

  // In each style list the later entry wins, so the low variants must follow the normal ones. On a
  // large window the container styles put image and texts side by side, in shares of 4 to 5;
  // otherwise the spread adds nothing.
  const pages = shown.map(
    (slide): PageDescription => ({
      ...slide,
      backgroundColor: ground,
      titleStyle: [styles.title, isLow && styles.lowTitle, { color: ink }],
      subtitleStyle: [styles.subtitle, isLow && styles.lowSubtitle],
      ...(isLarge && {
        containerStyle: styles.row,
        imageContainerStyle: styles.imageBeside,
        titleContainerStyle: styles.textsBeside,
      }),
    }),
  );

  // Finishing counts as leaving too, so both callbacks run, onFinish first. A host that passes the
  // same function for both, as FirstUse does, has it called twice, so it must bear repetition.
  function finish() {
    onFinish();
    onSkip();
  }

  // The back control is laid over the swiper and stays in place while the pages move beneath it.
  return (
    <View style={styles.screen}>
      <Swiper
        pages={pages}
        width={width}
        skipButtonPosition="top-right"
        showSkip
        showDone={false}
        showNext={false}
        skipLabel={<Skipbtn skipLabel={skipLabel ?? t("skip")} handleSkip={onSkip} />}
        nextLabel={nextLabel ?? t("next")}
        customFooter={() => <OnboardingPagination onFinish={finish} />}
        onSkip={onSkip}
      />
      <View style={styles.back}>
        <RoundControl icon="arrow-right" label={t("back")} color={ink} isTurned onPress={onPrevious} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  back: { position: "absolute", top: 12, left: 12, zIndex: 10 },
  title: { fontFamily: "SEMIBOLD", fontWeight: "normal", fontSize: 38, lineHeight: 46 },
  subtitle: { fontFamily: "REGULAR", fontSize: 24, lineHeight: 32, marginTop: space.md, color: "#ffffff8a" },
  lowTitle: { fontSize: 28, lineHeight: 34 },
  lowSubtitle: { fontSize: 18, lineHeight: 24 },
  row: { flexDirection: "row", alignItems: "center", width: "100%", maxWidth: 1100, alignSelf: "center" },
  imageBeside: { flex: 4, width: "auto", paddingBottom: 0 },
  textsBeside: { flex: 5 },
});

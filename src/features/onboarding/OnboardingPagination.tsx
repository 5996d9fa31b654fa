/*
 * Shows how far the reader has come and offers the way on. Position and page count come from the
 * swiper's context, so it must be rendered inside an OnboardingProvider. Up to the last slide the
 * button turns the page; there it gives way to the one that calls onFinish.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { BtnGetStarted } from "./BtnGetStarted";
import { RoundControl } from "./RoundControl";
import { useOnboarding } from "./swiper/OnboardingProvider";
import { useIsLastSlide } from "./useIsLastSlide";
import { useStartColors } from "./useStartColors";

/** The dots and the button that leads on. */
export function OnboardingPagination({ onFinish }: { onFinish: () => void }) {
  const { t } = useTranslation();
  const { numberOfScreens, currentPage, nextPage } = useOnboarding();
  const { ink, onInk } = useStartColors();

  // Pages count from 0 but are announced from 1: the first of five reads "1 / 5". useIsLastSlide
  // is a hook, and it may stand in this condition because the condition is evaluated at each
  // render. The arrow around nextPage keeps the press event from arriving as its animated
  // argument.
  return (
    <View style={styles.footer}>
      <View
        role="progressbar"
        aria-valuemin={1}
        aria-valuemax={numberOfScreens}
        aria-valuenow={currentPage + 1}
        aria-label={`${currentPage + 1} / ${numberOfScreens}`}
        style={styles.dots}
      >
        {Array.from({ length: numberOfScreens }, (_, page) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its page's position
            key={page}
            style={[styles.dot, page === currentPage && [styles.current, { backgroundColor: ink }]]}
          />
        ))}
      </View>
      {useIsLastSlide() ? (
        <BtnGetStarted title={t("get_started")} onPress={onFinish} />
      ) : (
        <RoundControl
          icon="arrow-right"
          label={t("next")}
          color={onInk}
          background={ink}
          onPress={() => nextPage()}
        />
      )}
    </View>
  );
}

/**
 * The current dot is three times as wide as the others, so the place doesn't show by colour alone.
 */
const styles = StyleSheet.create({
  footer: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    width: "100%",
    paddingHorizontal: space.xl,
    paddingVertical: space.xl,
  },
  dots: { flexDirection: "row", alignItems: "center", gap: space.md },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: "rgba(255, 255, 255, 0.3)" },
  current: { width: 24 },
});

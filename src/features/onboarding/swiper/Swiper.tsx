/*
 * Puts the swiper together from pages, controls and an optional skip button. Children, if there
 * are any, are drawn as the pages in place of the descriptions. The current page's background
 * colours the whole swiper, and the colours of texts and controls are derived from it, so both
 * change with each page turn.
 */
import { Children, type PropsWithChildren, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CustomPages } from "./CustomPages";
import type { PageDescription } from "./OnboardingPage";
import { OnboardingPages } from "./OnboardingPages";
import { useOnboarding } from "./OnboardingProvider";
import { controlColors } from "./pageColors";
import { SkipButton } from "./SkipButton";
import { type ControlProps, SwiperPagination } from "./SwiperPagination";

export interface SwiperProps extends ControlProps {
  pages?: PageDescription[];
  showPagination?: boolean;
  paginationPosition?: "top" | "bottom";
  /** Without a position the skip button stands among the controls. */
  skipButtonPosition?: "top-left" | "top-right";
  /** Drawn in place of the swiper's own controls. */
  customFooter?: (controls: { nextPage: (animated?: boolean) => void }) => ReactNode;
  /** Texts above the image. */
  swap?: boolean;
}

/**
 * Pages drawn by the caller have no description to take a colour from, so the controls use this
 * fixed pair and the swiper itself stays without a background.
 */
const CUSTOM_COLORS = { background: "#333", color: "#fff" };

export function Swiper({
  pages = [],
  showPagination = true,
  paginationPosition,
  skipButtonPosition,
  customFooter,
  swap,
  children,
  ...controls
}: PropsWithChildren<SwiperProps>) {
  const { currentPage, nextPage } = useOnboarding();
  const hasCustomPages = Children.count(children) > 0;
  const pageColor = hasCustomPages ? undefined : (pages[currentPage]?.backgroundColor ?? "");
  const colors = pageColor === undefined ? CUSTOM_COLORS : controlColors(pageColor);

  // A footer that returns null or undefined gets the swiper's own controls instead; to show none,
  // showPagination must be false. A skip button with a position is drawn above the pages, so it is
  // left out of the controls and doesn't appear twice.
  const pagination = showPagination
    ? (customFooter?.({ nextPage }) ?? (
        <SwiperPagination {...controls} {...colors} showSkip={controls.showSkip && !skipButtonPosition} />
      ))
    : null;

  // Without a paginationPosition the controls stand below the pages, as any value but "top" puts
  // them there.
  return (
    <View style={[styles.swiper, { backgroundColor: pageColor }]}>
      {skipButtonPosition && controls.showSkip && (
        <SkipButton
          position={skipButtonPosition}
          label={controls.skipLabel}
          labelStyle={controls.skipLabelStyle}
          containerStyle={controls.skipButtonContainerStyle}
          onPress={controls.onSkip}
        />
      )}
      {paginationPosition === "top" && pagination}
      {hasCustomPages ? (
        <CustomPages>{children}</CustomPages>
      ) : (
        <OnboardingPages pages={pages} color={colors.color} swap={swap} />
      )}
      {paginationPosition !== "top" && pagination}
    </View>
  );
}

const styles = StyleSheet.create({ swiper: { flex: 1 } });

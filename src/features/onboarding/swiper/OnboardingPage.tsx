/*
 * Lays out one page of the swiper, image and texts, from a PageDescription. The swiper's text
 * colour is the base, and the styles in the description are applied after it, so a page can change
 * any part of its look. The page scrolls by itself if its content is higher than the window.
 */
import type { ReactNode } from "react";
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useWindowSize } from "#/core/hooks/useWindowSize";

export interface PageDescription {
  /** Of the whole swiper while this page is the current one. */
  backgroundColor: string;
  image: ReactNode;
  title: string;
  subtitle: string;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  titleContainerStyle?: StyleProp<ViewStyle>;
  imageContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

interface Props extends PageDescription {
  /** Of title and subtitle. */
  color: string;
  /** Texts above the image. */
  swap?: boolean;
}

/**
 * backgroundColor arrives among the overrides but isn't drawn here, since Swiper paints it behind
 * the whole list.
 */
export function OnboardingPage({ image, title, subtitle, color, swap = false, ...overrides }: Props) {
  const { width, height } = useWindowSize();

  // A window higher than it is wide leaves 60 below the image, any other, a square one included,
  // 10. The containerStyle comes last, so a direction set there wins over swap.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.page, swap && styles.swapped, overrides.containerStyle]}
    >
      <View
        style={[styles.image, { paddingBottom: height > width ? 60 : 10 }, overrides.imageContainerStyle]}
      >
        {image}
      </View>
      <View style={[styles.texts, overrides.titleContainerStyle]}>
        <Typography
          role="heading"
          aria-level={1}
          // Large already: with large letters it would push the text below out of the window.
          maxFontSizeMultiplier={1.3}
          align="center"
          style={[styles.title, { color }, overrides.titleStyle]}
        >
          {title}
        </Typography>
        <Typography align="center" style={[{ color }, overrides.subtitleStyle]}>
          {subtitle}
        </Typography>
      </View>
    </ScrollView>
  );
}

/**
 * Growing to the full height is what lets a short page be centred; a longer one still scrolls.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  swapped: { flexDirection: "column-reverse" },
  image: { width: "100%", alignItems: "center" },
  texts: { paddingHorizontal: space.xl },
  title: { fontFamily: "BOLD", fontSize: 24 },
});

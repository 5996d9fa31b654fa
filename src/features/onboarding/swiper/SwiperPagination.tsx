/*
 * Draws the bar of the swiper: skip on the left, one dot per page in the middle, next or done on
 * the right. Position and progress come from useOnboarding, while texts, styles and the skip and
 * done handlers come in as props. Scrolling drives the dots through the animated scrollX, and
 * isDone decides which button may stand on the right. Pressing next calls the provider's nextPage;
 * skip and done are left to the caller.
 */
import type { ReactNode } from "react";
import { Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { space } from "#/components/foundation/spacing";
import { useOnboarding } from "./OnboardingProvider";
import { SwiperButton } from "./SwiperButton";

export interface ControlProps {
  /**
   * Next shows unless turned off, while skip and done have to be turned on. With the defaults the
   * right side is empty once isDone is true.
   */
  showNext?: boolean;
  showSkip?: boolean;
  showDone?: boolean;
  skipLabel?: ReactNode;
  nextLabel?: ReactNode;
  doneLabel?: ReactNode;
  onSkip?: () => void;
  onDone?: () => void;
  skipLabelStyle?: StyleProp<TextStyle>;
  nextLabelStyle?: StyleProp<TextStyle>;
  doneLabelStyle?: StyleProp<TextStyle>;
  skipButtonContainerStyle?: StyleProp<ViewStyle>;
  nextButtonContainerStyle?: StyleProp<ViewStyle>;
  doneButtonContainerStyle?: StyleProp<ViewStyle>;
  paginationContainerStyle?: StyleProp<ViewStyle>;
  buttonLeftContainerStyle?: StyleProp<ViewStyle>;
  buttonRightContainerStyle?: StyleProp<ViewStyle>;
  dotsContainerStyle?: StyleProp<ViewStyle>;
}

interface Props extends ControlProps {
  background: string;
  /**
   * Colours the dots. The button labels are white from SwiperButton unless their own label style
   * says otherwise.
   */
  color: string;
}

/** The swiper's own row of controls. */
export function SwiperPagination({
  background,
  color,
  showNext = true,
  showSkip = false,
  showDone = false,
  skipLabel = "Skip",
  nextLabel = "Next",
  doneLabel = "Done",
  onSkip,
  onDone,
  ...overrides
}: Props) {
  // A dot is fully opaque when scrollX stands at its page and fades to 0.3 one page away. With a
  // pageWidth of 400, dot 1 has the range 0, 400, 800, so at 200 dots 0 and 1 are both at 0.65.
  // Clamping holds dots further away at 0.3; without it the opacity would go on falling below
  // that.
  const { numberOfScreens, pageWidth, scrollX, isDone, nextPage } = useOnboarding();

  return (
    <View style={[styles.row, { backgroundColor: background }, overrides.paginationContainerStyle]}>
      <View style={[styles.left, overrides.buttonLeftContainerStyle]}>
        {showSkip && (
          <SwiperButton
            label={skipLabel}
            labelStyle={overrides.skipLabelStyle}
            containerStyle={overrides.skipButtonContainerStyle}
            onPress={onSkip}
          />
        )}
      </View>
      <View style={[styles.dots, overrides.dotsContainerStyle]}>
        {Array.from({ length: numberOfScreens }, (_, page) => (
          <Animated.View
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its page's position
            key={page}
            style={[
              styles.dot,
              {
                backgroundColor: color,
                opacity: scrollX.interpolate({
                  inputRange: [(page - 1) * pageWidth, page * pageWidth, (page + 1) * pageWidth],
                  outputRange: [0.3, 1, 0.3],
                  extrapolate: "clamp",
                }),
              },
            ]}
          />
        ))}
      </View>
      <View style={[styles.right, overrides.buttonRightContainerStyle]}>
        {!isDone && showNext && (
          <SwiperButton
            label={nextLabel}
            labelStyle={overrides.nextLabelStyle}
            containerStyle={overrides.nextButtonContainerStyle}
            onPress={() => nextPage()}
          />
        )}
        {isDone && showDone && (
          <SwiperButton
            label={doneLabel}
            labelStyle={overrides.doneLabelStyle}
            containerStyle={overrides.doneButtonContainerStyle}
            onPress={onDone}
          />
        )}
      </View>
    </View>
  );
}

/**
 * Both sides have the same minimum width and are drawn even without a button, which keeps the dots
 * centred when one side is empty.
 */
const styles = StyleSheet.create({
  row: { height: 60, flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  left: { minWidth: 200, paddingLeft: space.xxl, alignItems: "flex-start" },
  right: { minWidth: 200, paddingRight: space.xxl, alignItems: "flex-end" },
  dots: { flexDirection: "row" },
  dot: { width: 10, height: 10, borderRadius: 5, marginHorizontal: space.md },
});

/*
 * Lays out a card with a header, a close button and a body inside a ModalWindow, and holds back
 * closing while something is being saved. The hold is handed down through SavingContext, so that
 * content can report a save; its state comes back as a locked body, a late notice and filtered
 * close handlers. Close button and backdrop share one handler, and the system's back request has
 * another. Neither changes show, which belongs to the caller. A full-screen card scrolls inside
 * itself or not at all, while any other card scrolls as a whole with its page.
 */
import { type ReactNode, useContext, useEffect } from "react";
import { useTranslation } from "react-i18next";
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Button } from "#/components/foundation/Button";
import { IsSubmittedContext, SavingContext } from "#/components/foundation/saving";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { UnboundedScrollContext } from "#/components/foundation/UnboundedScrollContext";
import { useInsetsOrZero } from "#/components/foundation/useInsetsOrZero";
import { useKeyboardPadding } from "#/components/foundation/useKeyboardPadding";
import { useConfig } from "#/core/hooks/useConfig";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { Icon, type IconName } from "#/icons/Icon";
import { Backdrop } from "./Backdrop";
import { HeldLayoutContext } from "./heldLayout";
import { ModalWindow } from "./ModalWindow";
import { useHold } from "./useHold";

/**
 * The card takes the full width up to this limit, so sm is 400 wide in a window of 1000. Without a
 * limit, lg is as wide as the page's padding allows.
 */
const MAX_WIDTH = { sm: 400, md: 800, lg: undefined } as const;
const ALIGNMENT = { left: "flex-start", center: "center", right: "flex-end" } as const;

export interface DialogProps {
  show?: boolean;
  title?: string;
  subtitle?: string;
  icon?: IconName;
  size?: keyof typeof MAX_WIDTH;
  fullScreen?: boolean;
  /** With `fullScreen`: the body scrolls inside the card, which on a wide window is only as high as its content. */
  scrollEnabled?: boolean;
  /** The same height for a body that scrolls by itself and doesn't have to fill the card. */
  fitted?: boolean;
  bodyStyle?: StyleProp<ViewStyle>;
  direction?: keyof typeof ALIGNMENT;
  /** Something is being saved that no `CancelSaveDelete` in the dialog started: it can't be left meanwhile. */
  isSaving?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Apart from DialogProps because Modal passes those on from its own caller and works out both
 * handlers itself.
 */
interface CloseRequests {
  /** The close button or the backdrop was pressed. */
  onDismiss: () => void;
  /** The system asks to go back. */
  onBack: () => void;
}

/** The card over a dimmed page; whoever shows it decides what a wish to close means. */
export function Dialog({
  show = false,
  title,
  subtitle,
  icon,
  size = "md",
  fullScreen = false,
  fitted = false,
  scrollEnabled = true,
  bodyStyle,
  direction = "left",
  isSaving = false,
  style,
  children,
  onDismiss,
  onBack,
}: DialogProps & CloseRequests) {
  const { theme, getColor } = useConfig();
  const { isLarge } = useWindowSize();
  // Matters only with fullScreen, where it sizes both card and body. On a large window a scrolling
  // or fitted body is as high as its content and shrinks when room runs out; otherwise it takes
  // all the room. A large window with scrollEnabled and fitted both false therefore still gets a
  // filled card.
  const filling = isLarge && (scrollEnabled || fitted) ? styles.hugging : styles.fill;
  const insets = useInsetsOrZero();
  const { onLayout, paddingBottom } = useKeyboardPadding(show);
  const { t } = useTranslation();
  // Two sources can hold the dialog: content that calls hold through SavingContext, and the
  // caller's isSaving.
  const { hold, isSubmitted, isLate, unlessHeld } = useHold(show, isSaving);
  // Used for the close button and the backdrop alike, so that neither offers a way out that the
  // other refuses. The button is disabled when there is no handler.
  const dismiss = unlessHeld(onDismiss);
  const holdLayout = useContext(HeldLayoutContext);
  // What holdLayout returns becomes the effect's cleanup, so it runs when the dialog is hidden or
  // unmounted. Without a provider around the dialog nothing happens.
  useEffect(() => (show ? holdLayout?.() : undefined), [show, holdLayout]);
  // Takes presses from the body alone; the header stays outside, since its close button already
  // follows the hold.
  const sent = isSubmitted && styles.sent;

  // The insets are added here because the window reaches under the system's bars. The same spacing
  // goes on a plain view in full screen and on the scrolled content otherwise.
  const spacing = {
    paddingTop: space.xl + insets.top,
    paddingBottom: space.xl + insets.bottom,
  };
  // The order of styles counts: filling comes after the caller's style, so in full screen its flex
  // values win. UnboundedScrollContext is false only for a full-screen body with scrolling off,
  // the one case in which no scroll view of this dialog lies around the children.
  const card = (
    <View
      style={[
        styles.card,
        { maxWidth: MAX_WIDTH[size], backgroundColor: theme.background, shadowColor: theme.black },
        style,
        fullScreen && filling,
      ]}
    >
      <View style={[styles.header, { borderBottomColor: theme.divider }]}>
        <View
          style={[
            styles.heading,
            { alignItems: ALIGNMENT[direction] },
            direction === "center" && styles.balanced,
          ]}
        >
          <View style={styles.titleRow}>
            {icon && <Icon name={icon} color={theme.primary} />}
            {title ? (
              <Typography
                role="heading"
                size="lg"
                family="SEMIBOLD"
                color="primary"
                align={direction}
                style={styles.title}
              >
                {title}
              </Typography>
            ) : null}
          </View>
          {subtitle ? (
            <Typography size="sm" align={direction}>
              {subtitle}
            </Typography>
          ) : null}
        </View>
        <Button
          testID="closeButton"
          type="clear"
          disabled={!dismiss}
          onPress={dismiss}
          icon="close"
          containerStyle={styles.close}
          buttonStyle={styles.closeFrame}
        >
          <Icon name="close" color={getColor("black", "white")} />
        </Button>
      </View>
      <IsSubmittedContext value={isSubmitted}>
        <UnboundedScrollContext value={!fullScreen || scrollEnabled}>
          {fullScreen ? (
            <FullScreenBody scrollEnabled={scrollEnabled} filling={[filling, sent]} style={bodyStyle}>
              {children}
            </FullScreenBody>
          ) : (
            <View style={[bodyStyle, sent]}>{children}</View>
          )}
        </UnboundedScrollContext>
      </IsSubmittedContext>
      {isLate && (
        <Typography role="alert" size="sm" color="warning" style={styles.late}>
          {t("ui.modal.late")}
        </Typography>
      )}
    </View>
  );

  // SavingContext has to enclose the children for their saves to reach this dialog's hold. The
  // backdrop is drawn before the card, so the card lies over it and keeps its own presses. In the
  // scrolling case it sits inside the content and grows with a card that is higher than the
  // window.
  return (
    <SavingContext value={hold}>
      <ModalWindow show={show} label={title} onRequestClose={unlessHeld(onBack)}>
        {/* Around what scrolls, not in it: only a view that gets smaller brings the focused field into sight. */}
        <View testID="modalView" style={[styles.root, { paddingBottom }]} onLayout={onLayout}>
          {fullScreen ? (
            <View style={[styles.page, styles.fill, spacing]}>
              <Backdrop id="ui-modal-backdrop" onPress={dismiss} />
              {card}
            </View>
          ) : (
            <ScrollView
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={[styles.page, spacing]}
            >
              <Backdrop id="ui-modal-backdrop" onPress={dismiss} />
              {card}
            </ScrollView>
          )}
        </View>
      </ModalWindow>
    </SavingContext>
  );
}

/**
 * While scrolling, filling sizes the visible frame and style applies to the content that moves
 * within it.
 */
function FullScreenBody({
  scrollEnabled,
  filling,
  style,
  children,
}: {
  scrollEnabled: boolean;
  filling: StyleProp<ViewStyle>;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  if (!scrollEnabled) return <View style={filling}>{children}</View>;
  return (
    <ScrollView
      style={[filling, styles.scroller]}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.scrolled, style]}
    >
      {children}
    </ScrollView>
  );
}

/**
 * The page's flexGrow makes it at least as high as the window, which centres a small card and lets
 * the backdrop cover everything around it. The scroller's negative margin and the equal padding of
 * its content cancel out, so fields stay in line with the header.
 */
const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: "rgba(0, 0, 0, 0.75)" },
  page: { flexGrow: 1, justifyContent: "center", paddingHorizontal: space.xl },
  fill: { flex: 1, minHeight: 0 },
  hugging: { flexGrow: 0, flexShrink: 1, minHeight: 0 },
  card: {
    width: "100%",
    alignSelf: "center",
    borderRadius: 8,
    padding: space.lg,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.25,
    shadowRadius: 3.84,
    elevation: 5,
  },
  header: {
    flexDirection: "row",
    justifyContent: "space-between",
    gap: space.md,
    marginBottom: space.xl,
    borderBottomWidth: 0.5,
  },
  heading: { flex: 1, paddingBottom: space.md },
  /** As far from the left as the close button takes on the right. */
  balanced: { paddingLeft: 54 },
  titleRow: { flexDirection: "row", alignItems: "center", gap: space.sm },
  title: { flexShrink: 1 },
  close: { alignSelf: "flex-start" },
  sent: { pointerEvents: "none" },
  late: { marginTop: space.md },
  // The frame of the focus reaches out around a field.
  scroller: { marginHorizontal: -space.sm },
  scrolled: { paddingHorizontal: space.sm },
  closeFrame: { marginTop: -space.md, marginRight: -space.md },
});

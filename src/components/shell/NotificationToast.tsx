/*
 * Draws the first few waiting notifications from the header's shared state as cards beside the
 * sidebar. One effect compares the list with the ids already met and opens the stack when an
 * unfamiliar one arrives; another closes it after a minute. Pressing or closing a card hides the
 * whole stack, and closing also takes that one out of the shared list. A hold hides the cards
 * without forgetting that they were shown.
 */
import type { Communication } from "fhir/r4";
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Card } from "#/components/foundation/Card";
import { space } from "#/components/foundation/spacing";
import { Transition } from "#/components/foundation/Transition";
import { Typography } from "#/components/foundation/Typography";
import { textColor } from "#/components/foundation/textColor";
import { tint } from "#/components/foundation/tint";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";
import { useHeader } from "./headerContext";
import { useAppLayout } from "./layoutContext";
import { useSidebarInset } from "./useSidebarInset";

const SHOWN_AT_ONCE = 3;
const LIFE = 60_000;
/** Lists them all. */
const NOTIFICATIONS_PAGE = "/notifications";

/**
 * Cards in the corner for what the server announces, shown whenever a new one is among them. While the PIN is
 * asked for, or the user chooses in a menu, they wait.
 */
export function NotificationToast() {
  const { pathname, onNotification, isLocked, isMenuOpen, isSidebarOpen, isScreenLarge } = useAppLayout();
  // An open sidebar counts only on a small window, where it is a drawer over the page.
  const isHeld = isLocked || isMenuOpen || (isSidebarOpen && !isScreenLarge);
  const { toasts, setToasts } = useHeader();
  const sidebar = useSidebarInset();
  const [isShown, setIsShown] = useState(false);
  // One Set for the component's whole life, changed in place so that noting an id causes no
  // render. It starts with the ids present at mount, so those alone don't open the stack.
  const [known] = useState(() => new Set(toasts.map(({ id }) => id)));

  useEffect(() => {
    // Not by their number: one may arrive just as an opened one leaves.
    const hasNew = toasts.some(({ id }) => !known.has(id));
    // Runs after the comparison: noted earlier, no id would count as new. It also runs on the
    // notifications page, so what arrived there doesn't pop up once the user leaves it.
    for (const { id } of toasts) known.add(id);
    // Who signs in again is told again.
    if (toasts.length === 0) known.clear();
    if (pathname === NOTIFICATIONS_PAGE) setIsShown(false);
    else if (hasNew) setIsShown(true);
  }, [toasts, known, pathname]);

  useEffect(() => {
    // No time runs during a hold, and its end starts a full minute again. A changed count does the
    // same: a card arriving after 50 seconds keeps the stack up until 110.
    if (!isShown || isHeld) return;
    const end = setTimeout(() => setIsShown(false), LIFE);
    return () => clearTimeout(end);
  }, [isShown, isHeld, toasts.length]);

  // Stands below the hooks, since React needs the same ones called in every render.
  if (isHeld) return null;

  return (
    <Transition
      show={isShown && toasts.length > 0}
      mode="translate"
      style={[styles.stack, { left: sidebar + 20 }]}
    >
      {toasts.slice(0, SHOWN_AT_ONCE).map((notification, position) => (
        <NotificationCard
          key={notification.id}
          id={`toast-${notification.id}-${position}`}
          notification={notification}
          onPress={() => {
            setIsShown(false);
            onNotification?.(notification);
          }}
          onClose={() => {
            setIsShown(false);
            // The position fits the full list too, as the slice starts at its head. With A, B and
            // C waiting, closing B leaves A and C in the list, unseen until a new id opens the
            // stack.
            setToasts(toasts.filter((_, other) => other !== position));
          }}
        />
      ))}
    </Transition>
  );
}

interface NotificationCardProps {
  id: string;
  notification: Communication;
  onPress: () => void;
  onClose: () => void;
}

function NotificationCard({ id, notification, onPress, onClose }: NotificationCardProps) {
  const { t } = useTranslation();
  const { isDarkMode, theme, getColor } = useConfig();
  const success = textColor({ getColor }, "success");
  // A shadow can't be seen on a dark page.
  const edge = isDarkMode && { boxShadow: `0 0 0 1px ${theme.divider}` };
  // The edge comes last in the list, so that in dark mode its ring replaces the card's shadow;
  // otherwise it is false, which React Native skips.
  return (
    <Card id={id} onPress={onPress} style={[styles.card, { borderLeftColor: success }, edge]}>
      <View aria-live="polite" style={styles.row}>
        <View style={[styles.badge, { backgroundColor: tint(success, "22") }]}>
          <Icon name="calendar" size={24} color={success} />
        </View>
        <View style={styles.texts}>
          <Typography family="BOLD">{t(notification.payload?.[0]?.contentString ?? "")}</Typography>
          <Typography size="sm" color="secondary" style={styles.link}>
            {t("view_details")}
          </Typography>
        </View>
        <View style={styles.close}>
          <Icon name="close" size={20} color={textColor({ getColor }, "grey5")} onPress={onClose} />
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  stack: { position: "absolute", bottom: 20, maxWidth: "90%", gap: space.md, zIndex: 20 },
  card: {
    alignSelf: "flex-start",
    borderWidth: 0,
    borderLeftWidth: 4,
    elevation: 4,
    boxShadow: "0 2px 8px rgba(0, 0, 0, 0.2)",
  },
  row: { flexDirection: "row", alignItems: "center", gap: space.md },
  badge: { width: 36, height: 36, borderRadius: 18, alignItems: "center", justifyContent: "center" },
  texts: { flexShrink: 1, gap: space.sm },
  link: { textDecorationLine: "underline" },
  close: { width: 32, height: 32, marginLeft: space.md, alignItems: "center", justifyContent: "center" },
});

/*
 * Draws a previous arrow, the page buttons that pageWindow picks, and a next arrow. It holds no
 * page of its own: a press only reports an index through onChange, and the highlight moves once
 * the caller passes the new page back. Indexes count from 0 throughout, and 1 is added just for
 * the number shown and read out.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { SmallPressable } from "#/components/foundation/SmallPressable";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import { Icon } from "#/icons/Icon";
import { pageWindow } from "./pageWindow";

interface PaginationProps {
  id?: string;
  /** Counted from 0, as everywhere here. */
  page: number;
  pageCount: number;
  onChange: (page: number) => void;
  /**
   * Handed on to pageWindow as it is, also when undefined.
   */
  maxButtons?: number;
}

export function Pagination({ id = "ui-pagination", page, pageCount, onChange, maxButtons }: PaginationProps) {
  const { t } = useTranslation();
  const { theme, getColor } = useConfig();
  // Covers an empty list as well as a single page. It stands after the hooks, which React needs
  // called in the same order on every render.
  if (pageCount <= 1) return null;

  // Both arrows share one icon that points right; the previous one is turned by half a circle.
  const arrow = (name: "prev" | "next", label: string, target: number) => {
    // With 5 pages, previous on page 0 aims at -1 and next on page 4 aims at 5. Both are disabled,
    // so an arrow can't report a page outside the range.
    const isBlocked = target < 0 || target >= pageCount;
    return (
      <SmallPressable
        role="button"
        aria-label={label}
        {...elementId(`${id}-${name}`)}
        disabled={isBlocked}
        hitSlop={HIT_SLOP}
        onPress={() => onChange(target)}
        style={[styles.button, { borderColor: theme.divider }, isBlocked && styles.blocked]}
      >
        <Icon name="arrow-right" size={16} style={name === "prev" && styles.turned} />
      </SmallPressable>
    );
  };

  return (
    <View role="navigation" aria-label={t("ui.pagination.label")} {...elementId(id)} style={styles.row}>
      {arrow("prev", t("ui.pagination.previous"), page - 1)}
      {pageWindow(page, pageCount, maxButtons).map((index) => {
        // Decides the look and the accessibility state only. The current page can still be pressed
        // and then reports its own index again.
        const isCurrent = index === page;
        return (
          <SmallPressable
            key={index}
            role="button"
            aria-label={t("ui.pagination.page", { page: index + 1 })}
            {...(isCurrent && CURRENT)}
            {...elementId(`${id}-page-${index}`)}
            hitSlop={HIT_SLOP}
            onPress={() => onChange(index)}
            style={[
              styles.button,
              styles.page,
              { borderColor: isCurrent ? theme.primary : theme.divider },
              isCurrent && { backgroundColor: theme.primary },
            ]}
          >
            <Typography
              size="sm"
              family={isCurrent ? "SEMIBOLD" : "MEDIUM"}
              style={isCurrent && { color: getColor("white", "black") }}
            >
              {index + 1}
            </Typography>
          </SmallPressable>
        );
      })}
      {arrow("next", t("ui.pagination.next"), page + 1)}
    </View>
  );
}

/**
 * Adds 6 above and below a button at least 32 high, which makes 44 to touch, and 3 on each side,
 * which makes at least 38 across.
 */
const HIT_SLOP = { top: 6, bottom: 6, left: 3, right: 3 };
/**
 * Spread onto the current button alone, so the others carry neither attribute.
 */
const CURRENT = { accessibilityState: { selected: true }, "aria-current": "page" };

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.sm,
    paddingVertical: space.md,
  },
  button: {
    minWidth: 32,
    minHeight: 32,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 6,
    borderWidth: 0.5,
  },
  page: { width: undefined, minWidth: 32, paddingHorizontal: space.md },
  blocked: { opacity: 0.4 },
  turned: { transform: [{ rotate: "180deg" }] },
});

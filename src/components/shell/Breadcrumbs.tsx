/*
 * Turns a list of crumbs into a row of steps, choosing a text for each and leaving out those
 * without one. The last remaining step becomes the page's heading, and those before it become
 * links that go through the host's navigate.
 */
import { Fragment } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { Icon } from "#/icons/Icon";
import { linkProps } from "#/platform/linkProps";
import type { Breadcrumb } from "./crumbsOf";
import { useHeader } from "./headerContext";
import { useAppLayout } from "./layoutContext";

/** The way to the page on show, each step before the last a link. */
export function Breadcrumbs({ crumbs }: { crumbs: Breadcrumb[] }) {
  const { t } = useTranslation();
  const { title } = useHeader();
  const { pathname, navigate } = useAppLayout();

  function textOf({ label }: Breadcrumb, index: number) {
    if (pathname === "/dashboard") return t("ui.app_layout.dashboard");
    // The title set in the header replaces the label of the second crumb alone: labels "Records"
    // and "Details" with the title "Ama" read "Records", "Ama". An empty title falls back to the
    // label.
    return index === 1 ? title || label : label;
  }

  // A record's name is known only once it was read.
  const steps = crumbs
    .map((crumb, index) => ({ href: crumb.href, text: textOf(crumb, index) }))
    .filter(({ text }) => text);
  // Counted after the filter: while the second of two crumbs has no text, last is 0 and the first
  // is drawn as the heading, not as a link.
  const last = steps.length - 1;

  return (
    <View style={styles.row}>
      {steps.map(({ href, text }, index) => (
        <Fragment key={index === 0 ? "root" : "page"}>
          {index > 0 && <Icon name="arrow-right" size={16} />}
          {index === last ? (
            <Typography
              role="heading"
              aria-level={1}
              numberOfLines={1}
              size="lg"
              family="SEMIBOLD"
              style={styles.last}
            >
              {text}
            </Typography>
          ) : (
            <Pressable {...linkProps(href, () => navigate(href))} hitSlop={10}>
              <Typography numberOfLines={1} size="lg" family="SEMIBOLD">
                {text}
              </Typography>
            </Pressable>
          )}
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, minWidth: 0, flexDirection: "row", alignItems: "center", gap: space.sm },
  last: { flexShrink: 1 },
});

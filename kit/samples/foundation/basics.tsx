/*
 * Shows the basic parts of the interface: text, buttons, badges, dividers, alerts and icons. Small
 * helpers draw one row for a given prop, so that a state only names what differs, such as a size
 * or a type. The icons come in two sets: those in the registry, drawn by name, and the whole set
 * of drawings, where paintOf picks a ground and a colour for those that can't follow the theme.
 */
import { StyleSheet, View } from "react-native";
import { Alert } from "#/components/foundation/Alert";
import { Badge, type BadgeProps } from "#/components/foundation/Badge";
import { Button, type ButtonProps } from "#/components/foundation/Button";
import { Divider } from "#/components/foundation/Divider";
import { Typography } from "#/components/foundation/Typography";
import { useConfig } from "#/core/hooks/useConfig";
import type { ThemeColorKey } from "#/core/tenant";
import { Icon, type IconName } from "#/icons/Icon";
import { iconRegistry } from "#/icons/iconRegistry";
import * as svgIconSet from "#/icons/svgIconSet";
import type { Sample } from "../../sample";

/**
 * Lets the buttons be pressed without any effect.
 */
const ignore = () => undefined;

/**
 * One badge is drawn for each of these, with the key as its text.
 */
const COLORS: ThemeColorKey[] = ["primary", "secondary", "success", "warning", "error", "disabled"];

/**
 * The given props are spread after the defaults, so a size or a loading flag reaches all four
 * buttons. On the last one the title is cleared after the spread, which keeps it an icon alone
 * even if a title is passed.
 */
const Buttons = (props: ButtonProps) => (
  <View style={styles.row}>
    <Button title="Book" icon="calendar" onPress={ignore} {...props} />
    <Button title="Book" type="outline" color="secondary" onPress={ignore} {...props} />
    <Button title="Book" type="clear" onPress={ignore} {...props} />
    <Button icon="edit" type="clear" onPress={ignore} {...props} title={undefined} />
  </View>
);

const Badges = ({ type }: { type: BadgeProps["type"] }) => (
  <View style={styles.row}>
    {COLORS.map((status) => (
      <Badge key={status} type={type} status={status} value={status} />
    ))}
  </View>
);

/**
 * Draws whatever the registry holds, so a new icon appears without a change here. The cast is
 * needed because Object.keys returns plain strings.
 */
const Icons = () => (
  <View style={styles.row}>
    {(Object.keys(iconRegistry) as IconName[]).map((name) => (
      <View key={name} style={styles.icon}>
        <Icon name={name} size={32} />
        <Typography align="center" style={styles.iconName}>
          {name}
        </Typography>
      </View>
    ))}
  </View>
);

/**
 * Used both ways round: as the colour of drawings on a light ground and as the dark ground itself.
 */
const INK = "#292D32";

/** Drawings with fixed colours that need a light or a dark ground, whatever the theme. */
const MADE_FOR = {
  light: [
    "CheckEmail",
    "ChevronDown",
    "DocumentText",
    "EmptyAppointment",
    "Filter",
    "Information",
    "MessageRounded",
    "Settings",
    "Treatment",
    "VitalSign",
  ],
  dark: ["EmptyRecord", "Send"],
};

/**
 * Gives "Filter" a white ground with dark ink and "Send" a dark ground with white. A name in
 * neither list gets an empty object, which leaves both choices to the caller. The names must match
 * the exports of the icon set exactly; one that doesn't simply has no effect.
 */
function paintOf(drawing: string) {
  if (MADE_FOR.light.includes(drawing)) return { ground: "#fff", color: INK };
  if (MADE_FOR.dark.includes(drawing)) return { ground: INK, color: "#fff" };
  return {};
}

/**
 * Sorted once, when the module loads. Every export of the icon set is rendered as a component, so
 * a helper or a constant exported there would break the sheet.
 */
const DRAWINGS = Object.entries(svgIconSet).sort(([a], [b]) => a.localeCompare(b));

/**
 * A component of its own because it needs the hook for the theme's colours.
 */
const Drawings = () => {
  const { getColor } = useConfig();
  return (
    <View style={styles.row}>
      {DRAWINGS.map(([name, Drawing]) => {
        // The default applies only when paintOf gives no colour, so the theme decides for the
        // unlisted drawings. Their ground is undefined too, and the box then has no background.
        const { ground, color = getColor("black", "white") } = paintOf(name);
        return (
          <View key={name} style={styles.drawing}>
            <View style={[styles.ground, { backgroundColor: ground }]}>
              <Drawing width={64} height={64} color={color} />
            </View>
            <Typography align="center" style={styles.iconName}>
              {name}
            </Typography>
          </View>
        );
      })}
    </View>
  );
};

export const samples: Sample[] = [
  {
    name: "Typography",
    states: {
      // Returns an array rather than one element, which is why each line needs a key.
      sizes: () =>
        (["sm", "md", "lg", "xl", "2xl"] as const).map((size) => (
          <Typography key={size} size={size}>
            Monday's consultation
          </Typography>
        )),
      "with a run in another face": () => (
        <Typography>
          Your appointment is{" "}
          <Typography family="BOLD" color="secondary">
            tomorrow
          </Typography>
        </Typography>
      ),
    },
  },
  {
    name: "Button",
    states: {
      small: () => <Buttons size="sm" />,
      medium: () => <Buttons />,
      large: () => <Buttons size="lg" />,
      loading: () => <Buttons loading />,
      disabled: () => <Buttons disabled />,
    },
  },
  {
    name: "Badge",
    states: {
      solid: () => <Badges type="solid" />,
      outline: () => <Badges type="outline" />,
      bulk: () => <Badges type="bulk" />,
      clear: () => <Badges type="clear" />,
    },
  },
  {
    name: "Divider",
    states: {
      // Shown without the row, unlike the vertical one, which needs neighbours on either side to
      // divide.
      horizontal: () => <Divider />,
      vertical: () => (
        <View style={styles.row}>
          <Typography>Douala</Typography>
          <Divider vertical />
          <Typography>Littoral</Typography>
        </View>
      ),
    },
  },
  {
    name: "Alert",
    states: {
      default: () => <Alert text="The office is closed on Friday." />,
      error: () => <Alert color="error" text="This policy has ended." />,
    },
  },
  { name: "Icon", wide: true, states: { "by name": Icons, "whole set": Drawings } },
];

/**
 * Stands below its users, which works because they read it on rendering, after the whole module
 * has loaded.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  icon: { width: 96, alignItems: "center", gap: 4, paddingVertical: 8 },
  drawing: { width: 128, alignItems: "center", gap: 4, paddingVertical: 8 },
  ground: { padding: 8, borderRadius: 8 },
  iconName: { fontSize: 12 },
});

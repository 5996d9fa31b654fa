/*
 * Lets an administrator set, for each day of a week, whether the facility is open and from when to
 * when. useTenantSetting supplies the week and takes the edits; the rows keep no state of their
 * own. An edit goes through change and withDay, comes back in value and is drawn from there.
 * Cancelling and saving are passed straight from the hook to SettingActions.
 */
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Container } from "#/components/foundation/Container";
import { Form } from "#/components/foundation/Form";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { hintColor } from "#/components/foundation/textColor";
import { Switch } from "#/components/inputs/Switch";
import { TimeInput } from "#/components/inputs/TimeInput";
import { useConfig } from "#/core/hooks/useConfig";
import { codedKey } from "#/i18n/keys";
import { DEFAULT_WEEK, isWeek, withDay } from "./openingWeek";
import { SettingActions } from "./SettingActions";
import { useTenantSetting } from "./useTenantSetting";

/**
 * Prefix for the ids of the container, the form and the cancel and save actions.
 */
const ID = "featureorganization-operatinghours";

/** The week in which a facility is open. */
export function OperatingHours() {
  const { t } = useTranslation();
  const config = useConfig();
  // DEFAULT_WEEK is the fallback, and isWeek is the test by which an answer counts as a stored
  // week. Edits are given to change as functions of the week rather than as finished weeks, so an
  // edit need not rely on the week this render closed over.
  const { value, change, onCancel, onSave } = useTenantSetting({
    path: "ehr/admin/operating-hours",
    defaults: DEFAULT_WEEK,
    isStored: isWeek,
  });

  return (
    <Container detail id={ID}>
      <Form id={`${ID}-form`}>
        {value.map(({ day, open, from, to }) => {
          // Serves as the visible name and as the switch's accessible label, since the switch has
          // no text of its own.
          const name = t(codedKey("feature_organization.operating_hours", day));
          // A plain function that returns an element, not a component. A component declared here
          // would be a new type on each render, so React would remount the field and typing would
          // lose focus. The edge is both part of the id and the key that is changed: for "from",
          // withDay gets { from: text }.
          const time = (edge: "from" | "to", label: string, shown: string) => (
            <TimeInput
              bordered
              id={`operatinghours-${day}-${edge}`}
              label={label}
              value={shown}
              onChange={(text) => change((week) => withDay(week, day, { [edge]: text }))}
              style={styles.time}
            />
          );
          // The switch sends nothing but open, and the time fields exist only while the day is
          // open; a closed day shows a text in their place.
          return (
            <View
              key={day}
              style={[styles.day, open && styles.openDay, { borderBottomColor: config.theme.divider }]}
            >
              <View style={[styles.switch, open && styles.besideTimes]}>
                <Typography family="MEDIUM" style={styles.name}>
                  {name}
                </Typography>
                <Switch
                  id={`operatinghours-${day}-switch`}
                  aria-label={name}
                  checked={open}
                  onChange={(isOpen) => change((week) => withDay(week, day, { open: isOpen }))}
                />
              </View>
              {open ? (
                <View style={styles.times}>
                  {time("from", t("feature_organization.operating_hours.from"), from)}
                  {time("to", t("feature_organization.operating_hours.to"), to)}
                </View>
              ) : (
                <Typography style={{ color: hintColor(config) }}>
                  {t("feature_organization.operating_hours.closed")}
                </Typography>
              )}
            </View>
          );
        })}
        <SettingActions id={`${ID}-cancelsave`} onCancel={onCancel} onSave={onSave} />
      </Form>
    </Container>
  );
}

/**
 * The times start from a width of 240 and grow, so on a narrow window they wrap as a pair below
 * the name and switch. An open day aligns to the bottom, which brings the name and switch level
 * with the fields rather than with their labels.
 */
const styles = StyleSheet.create({
  day: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: space.md,
    paddingVertical: space.md,
    borderBottomWidth: 0.5,
  },
  openDay: { alignItems: "flex-end" },
  switch: { flexDirection: "row", alignItems: "center", gap: space.md },
  // As high as the fields, whose labels stand above it.
  besideTimes: { minHeight: 46 },
  name: { width: 115 },
  times: { flexDirection: "row", gap: space.md, flexGrow: 1, flexBasis: 240 },
  time: { flex: 1, minWidth: 0 },
});

/*
 * Shows the rights an assistant has in one area, with a switch for each action and, on large
 * windows, one for all of them. The codes held in the record are read through `rightsIn` and
 * turned into actions by `grantedBy`; a press goes the other way, from actions through `rightsTo`
 * to codes and into the record. The exported components differ only in the area they name.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { CollapseControl } from "#/components/foundation/CollapseControl";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { useRecordChoice } from "#/components/foundation/useRecordChoice";
import { useRecordSaves } from "#/components/foundation/useRecordSaves";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import type { UserRecord } from "../userRecord";
import { type Action, AREAS, type AreaName, grantedBy, rightsIn, rightsTo } from "./assistantRights";
import { EnableDisabled } from "./EnableDisabled";

export interface RightsProps {
  assistant: UserRecord;
  /** Stores the assistant with other rights. Without it the record itself is changed. */
  onUpdate?: (assistant: UserRecord) => unknown;
}

/**
 * Sets the order of the rows and the total in the counter, and stands for "everything" when the
 * main switch is turned on.
 */
const ROWS: readonly Action[] = ["add", "edit", "delete"];

const RightsSection = ({ name, assistant, onUpdate }: RightsProps & { name: AreaName }) => {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const [isCollapsed, setIsCollapsed] = useState(false);
  // The fallback copies the changed fields onto the very object that was passed in, so whoever
  // holds that assistant sees the new rights too.
  const save = useRecordSaves(assistant, onUpdate ?? ((changed) => Object.assign(assistant, changed)));
  const rights = useRecordChoice(assistant, save, rightsIn(name));
  const granted = grantedBy(rights.chosen, name);
  // Takes the complete set of actions for the area, not a single change: what isn't listed is
  // withdrawn. An action brings all of its codes, so one that was held in part becomes whole with
  // the next press in this area.
  const give = (actions: readonly Action[]) => rights.choose(rightsTo(name, actions));
  const { title, texts, allOn, allOff } = AREAS[name];
  // An action counts as granted by its first code, but `isAll` needs every code. With
  // `appointment:add`, `appointment:modify` and `appointment:cancel`, all three rows are on while
  // rescheduling is missing; the cap then shows 2/3, in line with the main switch being off.
  const count = granted.isAll ? ROWS.length : Math.min(granted.actions.length, ROWS.length - 1);

  // A row rebuilds the full list from `ROWS`, replacing only its own state: with add and delete
  // granted, turning edit on gives add, edit, delete.
  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <Typography family="MEDIUM" style={styles.text}>
          {t(title)}
        </Typography>
        <Typography>{`${count}/${ROWS.length}`}</Typography>
        {isLarge && (
          <EnableDisabled
            aria-label={t(title)}
            enabled={granted.isAll}
            setEnabled={(isOn) => give(isOn ? ROWS : [])}
            text={{ falseText: allOff, trueText: allOn }}
          />
        )}
        <CollapseControl
          collapsed={isCollapsed}
          title={t(title)}
          size={18}
          onPress={() => setIsCollapsed(!isCollapsed)}
        />
      </View>
      {!isCollapsed &&
        ROWS.map((action) => (
          <View key={action} style={styles.row}>
            <Typography size="sm" style={styles.text}>
              {t(texts[action])}
            </Typography>
            <EnableDisabled
              aria-label={t(texts[action])}
              enabled={granted.actions.includes(action)}
              setEnabled={(isOn) =>
                give(ROWS.filter((row) => (row === action ? isOn : granted.actions.includes(row))))
              }
            />
          </View>
        ))}
    </View>
  );
};

/**
 * `name` comes after the spread, so the props can't replace the area.
 */
export const MangementAvailability = (props: RightsProps) => <RightsSection {...props} name="availability" />;
export const MangementAppointment = (props: RightsProps) => <RightsSection {...props} name="appointment" />;
export const MangementConsultation = (props: RightsProps) => <RightsSection {...props} name="consultation" />;

const styles = StyleSheet.create({
  section: { gap: space.md },
  row: { flexDirection: "row", alignItems: "center", gap: space.md },
  text: { flex: 1 },
});

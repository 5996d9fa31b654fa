import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Divider } from "#/components/foundation/Divider";
import { useHeldDialog } from "#/components/foundation/saving";
import { useRunning } from "#/components/foundation/useRunning";

/** What the editor of a dispense offers on its header card. */
export interface DispenseActions<Dispense> {
  /** Absent while there is nothing to save, or something is missing. */
  onSave?: () => unknown;
  /** Leaves a new dispense. */
  onCancel: () => void;
  /** Removes a stored one. */
  onDelete: (dispense: Dispense) => unknown;
}

interface DispenseActionRowProps<Dispense> {
  /** Root of the buttons' ids. */
  id: string;
  item?: Dispense;
  actions: DispenseActions<Dispense>;
}

export function DispenseActionRow<Dispense>({ id, item, actions }: DispenseActionRowProps<Dispense>) {
  const { t } = useTranslation();
  const { isRunning, run } = useRunning();
  useHeldDialog(isRunning);
  const { onSave } = actions;

  return (
    <>
      <Divider />
      <View style={styles.row}>
        <Button
          id={`${id}-delete`}
          type="clear"
          color="warning"
          icon="delete"
          title={t(item ? "delete" : "cancel")}
          disabled={isRunning}
          onPress={() => (item ? run(() => actions.onDelete(item)) : actions.onCancel())}
          containerStyle={styles.share}
        />
        <Divider vertical />
        <Button
          id={`${id}-save`}
          type="clear"
          color="secondary"
          icon="save"
          title={t("save")}
          disabled={!onSave}
          loading={isRunning}
          onPress={onSave && (() => run(onSave))}
          containerStyle={styles.share}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  share: { flex: 1 },
});

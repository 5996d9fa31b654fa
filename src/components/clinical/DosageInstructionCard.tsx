/*
 * Shows a single dosage, either as an editor or as text. In reading mode the posology is formatted
 * into a sentence, with the route and the patient instruction below it when they are present.
 * Edits do not stay here: DosageEditor gets the setter of the parent, which owns the dosage.
 */
import { useTranslation } from "react-i18next";
import { View, type ViewProps } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { Text } from "#/components/foundation/Text";
import { Typography } from "#/components/foundation/Typography";
import { displayCodeableConcept } from "#/fhir/display";
import type { PrescriptionDosage } from "#/fhir/dosage";
import { formatDosageInstructionPosology } from "#/fhir/posology";
import { DosageEditor } from "./DosageEditor";
import { useDosageOptions } from "./useDosageOptions";

/**
 * Takes an updater and not a finished dosage, so a change can build on the dosage held at the time
 * it is applied. Whoever implements it has to call the function with the current dosage and keep
 * the result.
 */
export type SetDosage = (update: (dosage: PrescriptionDosage) => PrescriptionDosage) => void;

export type DosageInstructionCardProps = Omit<ViewProps, "id" | "children"> & {
  id?: string;
  item: PrescriptionDosage;
  editable?: boolean;
  /** Gets a function from the current dosage to the new one. */
  setDosageInstruction?: SetDosage;
};

/** How a prescribed medication is taken. */
export function DosageInstructionCard(props: DosageInstructionCardProps) {
  const { id, item, editable = false, setDosageInstruction, ...container } = props;
  const { t } = useTranslation();
  const { routes } = useDosageOptions();
  // Only the first coding counts. Without a code there the route line is left out; with one, its
  // display is looked up in the route options.
  const route = item.route?.coding?.[0]?.code;

  // The gap comes before container.style in the list, so a caller's style can override it.
  return (
    <View {...elementId(id)} {...container} style={[{ gap: 10 }, container.style]}>
      {editable ? (
        <DosageEditor dosage={item} setDosage={setDosageInstruction} />
      ) : (
        <>
          <Typography>{formatDosageInstructionPosology(item, t)}</Typography>
          {route && (
            <Text
              bordered
              id={`${id}-route`}
              label={t("ui.dosage.route")}
              value={displayCodeableConcept(route, routes)}
            />
          )}
          {item.patientInstruction ? (
            <Text
              bordered
              id={`${id}-additionalinstructions`}
              label={t("additional_instructions")}
              value={item.patientInstruction}
            />
          ) : null}
        </>
      )}
    </View>
  );
}

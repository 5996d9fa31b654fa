/*
 * Shows one dosage either as fields to edit or as text to read. When editable, it only wraps the
 * editor and passes the update function through, keeping no state itself. Otherwise it shows the
 * posology as a title, followed by the route and the patient instruction where there are any.
 */
import { useTranslation } from "react-i18next";
import { View, type ViewProps } from "react-native";
import { elementId } from "#/components/foundation/elementId";
import { Facts, WHOLE_LINE } from "#/components/foundation/Facts";
import { withUnits } from "#/components/foundation/lineBreaks";
import { space } from "#/components/foundation/spacing";
import { Typography } from "#/components/foundation/Typography";
import { READ } from "#/components/foundation/typeScale";
import { TextArea } from "#/components/inputs/TextArea";
import { useLocalized } from "#/core/hooks/useLocalized";
import type { PrescriptionDosage } from "#/fhir/dosage";
import { formatDosageInstructionPosology, routeText } from "#/fhir/posology";
import { DosageEditor, type SetDosage } from "./DosageEditor";
import { useDosageTexts } from "./useDosageTexts";

type DosageInstructionCardProps = Omit<ViewProps, "id" | "children"> & {
  /**
   * The ids of the route and the instruction are built from it; without it they have none either.
   */
  id?: string;
  item: PrescriptionDosage;
  editable?: boolean;
  /** As it was before it was edited; absent of a new one. */
  stored?: PrescriptionDosage;
  /** The place among cards of one screen. */
  index?: number;
  /** The place in its prescription. */
  place?: number;
  /** Gets a function from the current dosage to the new one. */
  setDosageInstruction?: SetDosage;
};

/** How a prescribed medication is taken. */
export function DosageInstructionCard(props: DosageInstructionCardProps) {
  const { id, index, place, item, editable = false, stored, setDosageInstruction, ...container } = props;
  const { t } = useTranslation();
  const say = useDosageTexts();
  const posologyText = useLocalized(formatDosageInstructionPosology);
  // Worked out before the branch below although only reading needs it, since hooks must run in the
  // same order on each render.
  const route = useLocalized(routeText)(item.route);

  if (editable) {
    // The caller's style comes last and can therefore override the gap.
    return (
      <View {...elementId(id)} {...container} style={[{ gap: space.md }, container.style]}>
        <DosageEditor
          index={index}
          place={place}
          dosage={item}
          stored={stored}
          setDosage={setDosageInstruction}
        />
      </View>
    );
  }
  // A dosage without route or instruction shows no empty field for it.
  return (
    <Facts id={id} {...container}>
      <Typography selectable style={[READ.title, WHOLE_LINE]}>
        {withUnits(posologyText(item))}
      </Typography>
      {route && <TextArea id={id && `${id}-route`} label={say("ui.dosage.route")} value={route} />}
      {item.patientInstruction ? (
        <TextArea
          id={id && `${id}-additionalinstructions`}
          label={t("additional_instructions")}
          value={item.patientInstruction}
        />
      ) : null}
    </Facts>
  );
}

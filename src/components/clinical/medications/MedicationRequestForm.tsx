import type { MedicationRequest } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Captioned } from "#/components/foundation/Captioned";
import { Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { NumberInput } from "#/components/inputs/NumberInput";
import { TextArea } from "#/components/inputs/TextArea";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useValue } from "#/core/hooks/useValue";
import { resource$ } from "#/core/stores";
import { compareObjects } from "#/fhir/compare";
import { relatedDiagnosisOptions } from "#/fhir/consultation";
import { editedDosage } from "#/fhir/editedDosage";
import { getExtension, withExtension } from "#/fhir/extensions";
import { wholeNumber } from "#/fhir/numbers";
import { codedConcept, conceptKey, listedConcept } from "#/fhir/pickedCodings";
import { isFullyStated } from "#/fhir/posology";
import { CodedField, withoutAdding } from "../block/CodedField";
import { codedExtension } from "../block/codedExtension";
import { RecordCard } from "../block/RecordCard";
import { ReferencesField } from "../block/ReferencesField";
import { type RecordCardProps, useRecordCard } from "../block/useRecordCard";
import { DosageInstructionCard } from "./DosageInstructionCard";
import { useMedicationCodes } from "./useMedicationCodes";

type MedicationRequestFormProps = Omit<RecordCardProps<MedicationRequest>, "item"> & {
  medicationRequest?: MedicationRequest;
  /** Leaves out the dosage, the refills and the diagnoses. */
  minimal?: boolean;
};

const NONE: MedicationRequest = {
  resourceType: "MedicationRequest",
  intent: "order",
  status: "unknown",
  subject: {},
};

/** One prescribed medication. */
export function MedicationRequestForm({
  medicationRequest = NONE,
  minimal = false,
  ...props
}: MedicationRequestFormProps) {
  const { index, editable = false, diagnosis = false, consultation } = props;
  const { t } = useTranslation();
  const medications = useValue(resource$.Medication.resource);
  const codes = useMedicationCodes(Object.values(medications ?? {}));
  const diagnoses = useLocalized(relatedDiagnosisOptions)(consultation);

  const card = useRecordCard(
    { ...props, item: medicationRequest },
    {
      stem: "ui-medicationrequestform",
      fields: [
        "medicationCodeableConcept",
        "extension",
        "dosageInstruction",
        "dispenseRequest",
        "reasonReference",
      ],
      finish: (draft) => ({
        ...draft,
        extension: withQuantity(draft),
        dosageInstruction: draft.dosageInstruction?.map((dosage, place) =>
          editedDosage(dosage, medicationRequest.dosageInstruction?.[place], t),
        ),
        dispenseRequest: {
          ...draft.dispenseRequest,
          numberOfRepeatsAllowed: draft.dispenseRequest?.numberOfRepeatsAllowed || 0,
        },
      }),
      isComplete: ({ medicationCodeableConcept, dosageInstruction }) =>
        conceptKey(medicationCodeableConcept) !== "" &&
        (!!dosageInstruction?.[0]?.route?.coding?.length ||
          compareObjects(dosageInstruction, medicationRequest.dosageInstruction)),
      failure: "medication_request_update_failed",
    },
  );
  const { item, draft, field, change } = card;
  const [dosage, ...furtherDosages] = draft.dosageInstruction ?? [];
  const refills = draft.dispenseRequest?.numberOfRepeatsAllowed;
  const quantity = getExtension(draft, "quantity")?.valuePositiveInt;

  return (
    <RecordCard card={card} actionsId="ui-medicationrequestform-canccelsave">
      <Ranked as="title">
        <CodedField
          {...field("medicationCodeableConcept")}
          codes={codes}
          make={codedConcept}
          id="ui-medicationrequestform-medication"
          name="medication"
          label={t("ui.medication_request_form.medication.label")}
          placeholder={t("ui.medication_request_form.medication.placeholder")}
        />
      </Ranked>
      <FieldRow shares={[2, 1]}>
        <CodedField
          {...codedExtension(card, "generic")}
          codes={withoutAdding(codes)}
          make={listedConcept}
          id="ui-medicationrequestform-generic"
          name="generic"
          label={t("ui.medication_request_form.generic.label")}
          placeholder={t("ui.medication_request_form.generic.placeholder")}
        />
        {editable ? (
          <NumberInput
            bordered
            controls={!minimal}
            min={0}
            id="ui-medicationrequestform-quantity"
            name="quantity"
            label={t("ui.medication_request_form.quantity.label")}
            placeholder={t("ui.medication_request_form.quantity.placeholder")}
            value={quantity}
            onChange={(typed) =>
              typed !== 0 &&
              change({
                extension: withExtension(draft.extension, {
                  url: "quantity",
                  valuePositiveInt: wholeNumber(typed),
                }),
              })
            }
          />
        ) : (
          <TextArea
            bordered
            id="ui-medicationrequestform-quantity"
            label={t("ui.medication_request_form.quantity.label")}
            value={quantity === undefined ? "" : String(quantity)}
          />
        )}
      </FieldRow>
      {!minimal && (editable || dosage) && (
        <Captioned
          label={t("ui.medication_request_form.dosage_instructions")}
          id="ui-medicationrequestform-dosageinstructions-section"
        >
          <DosageInstructionCard
            id="ui-medicationrequestform-dosageinstructions-card"
            index={index}
            editable={editable}
            leavesOpen={!!item.dosageInstruction?.[0] && !isFullyStated(item.dosageInstruction[0])}
            item={dosage ?? {}}
            setDosageInstruction={(update) =>
              change({ dosageInstruction: [update(dosage ?? {}), ...furtherDosages] })
            }
          />
        </Captioned>
      )}
      {!minimal &&
        (editable ? (
          <NumberInput
            bordered
            min={0}
            id="ui-medicationrequestform-refills"
            name="refills"
            label={t("ui.medication_request_form.refills.label")}
            placeholder="0"
            value={refills}
            onChange={(typed) =>
              change({
                dispenseRequest: { ...draft.dispenseRequest, numberOfRepeatsAllowed: wholeNumber(typed) },
              })
            }
            style={NARROW}
          />
        ) : (
          <TextArea
            bordered
            id="ui-medicationrequestform-refills"
            label={t("ui.medication_request_form.refills.label")}
            value={String(refills ?? 0)}
          />
        ))}
      {!minimal && diagnosis && (
        <ReferencesField
          {...field("reasonReference")}
          options={diagnoses}
          id="ui-medicationrequestform-relateddiagnostics"
          name="related_diagnotics"
          label={t("ui.medication_request_form.related_diagnostics.label")}
          placeholder={t("ui.medication_request_form.related_diagnostics.placeholder")}
        />
      )}
    </RecordCard>
  );
}

/** One package is prescribed unless the doctor, or the request in its standard field, says otherwise. */
function withQuantity(request: MedicationRequest) {
  const { extension, dispenseRequest } = request;
  if (getExtension(request, "quantity")?.valuePositiveInt || dispenseRequest?.quantity?.value)
    return extension;
  return withExtension(extension, { url: "quantity", valuePositiveInt: 1 });
}

const NARROW = { maxWidth: 240 };

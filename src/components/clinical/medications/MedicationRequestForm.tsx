/*
 * Shows one medication request as a card, for reading or for editing. Edits go into a draft held
 * by useRecordCard, while item remains the request to compare with and to go back to. Each field
 * passes its part of the request to change; the finish step then settles the quantity, the dosages
 * and the refills that editing left open. Dosages are matched with their stored counterparts by
 * their place in the array, so that order must not change while editing.
 */
import type { CodeableConcept, MedicationRequest } from "fhir/r4";
import { Fragment } from "react";
import { useTranslation } from "react-i18next";
import { Alert } from "#/components/foundation/Alert";
import { Captioned } from "#/components/foundation/Captioned";
import { Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Typography } from "#/components/foundation/Typography";
import { NumberInput } from "#/components/inputs/NumberInput";
import { TextArea } from "#/components/inputs/TextArea";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useValue } from "#/core/hooks/useValue";
import { resource$ } from "#/core/stores";
import {
  countsPackages,
  isDosageComplete,
  withMedicine,
  withPrescribedQuantity,
} from "#/fhir/changedPrescription";
import { relatedDiagnosisOptions } from "#/fhir/consultation";
import { inOrder, isNextStep } from "#/fhir/dosage";
import { editedDosage } from "#/fhir/editedDosage";
import { getExtension, withExtension } from "#/fhir/extensions";
import { genericOf, medicineOf, prescribedQuantity } from "#/fhir/medicines";
import { formatQuantity } from "#/fhir/numbers";
import { medicineName } from "#/fhir/orderNames";
import { isForbidden } from "#/fhir/orderWorkflow";
import { codedConcept, conceptKey, listedConcept } from "#/fhir/pickedCodings";
import { CodedField, withoutAdding } from "../block/CodedField";
import { codedExtension } from "../block/codedExtension";
import { RecordCard } from "../block/RecordCard";
import { ReferencesField } from "../block/ReferencesField";
import { type RecordCardProps, useRecordCard } from "../block/useRecordCard";
import { FurtherFacts } from "../FurtherFacts";
import { DosageInstructionCard } from "./DosageInstructionCard";
import { useDosageTexts } from "./useDosageTexts";
import { useMedicationCodes } from "./useMedicationCodes";

/**
 * The record comes as medicationRequest and may be absent, unlike the item of other cards.
 */
type MedicationRequestFormProps = Omit<RecordCardProps<MedicationRequest>, "item"> & {
  medicationRequest?: MedicationRequest;
  /** Leaves out the dosage, the refills and the diagnoses. */
  minimal?: boolean;
};

/**
 * Stands in for an absent request. Declared outside the component, it is the same object on each
 * render, so a default doesn't look like a new record.
 */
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
  // Only read here, not taken out: useRecordCard gets the same props again below.
  const { index, editable = false, diagnosis = false, consultation } = props;
  const { t } = useTranslation();
  const say = useDosageTexts();
  // An empty list of codes is built from until the store holds medications.
  const medications = useValue(resource$.Medication.resource);
  const codes = useMedicationCodes(Object.values(medications ?? {}));
  const diagnoses = useLocalized(relatedDiagnosisOptions)(consultation);

  const card = useRecordCard(
    { ...props, item: medicationRequest },
    {
      stem: "ui-medicationrequestform",
      fields: [
        "medicationCodeableConcept",
        "medicationReference",
        "extension",
        "dosageInstruction",
        "dispenseRequest",
        "reasonReference",
      ],
      // Works on the whole draft, because each of these parts needs the stored request or its
      // neighbouring fields to be settled. A dosage without a stored counterpart gets undefined to
      // compare with.
      finish: (draft) => ({
        ...draft,
        extension: withQuantity(draft, medicationRequest),
        dosageInstruction: draft.dosageInstruction?.map((dosage, place) =>
          editedDosage(dosage, medicationRequest.dosageInstruction?.[place]),
        ),
        dispenseRequest: withRefills(draft.dispenseRequest),
      }),
      // A medicine is needed, either as a concept with a key or as a reference. Each dosage must
      // be complete as well, measured against its stored counterpart; a request without dosages
      // passes this part, since every is true for an empty list.
      isComplete: (draft) =>
        (conceptKey(medicineOf(draft)) !== "" || draft.medicationReference !== undefined) &&
        (draft.dosageInstruction ?? []).every((dosage, place) =>
          isDosageComplete(dosage, medicationRequest.dosageInstruction?.[place]),
        ),
      failure: "medication_request_update_failed",
    },
  );
  const { item, draft, field, change } = card;
  const nameOf = useLocalized(medicineName);
  // An editable request without a dosage shows an empty one to fill in. It isn't part of the draft
  // until its first edit, when the whole shown list is stored.
  const shownDosages = draft.dosageInstruction?.length ? draft.dosageInstruction : editable ? [{}] : [];
  const refills = draft.dispenseRequest?.numberOfRepeatsAllowed;
  // Tells refills that were emptied from refills never stated. An emptied field leaves the key
  // with the value undefined and shows "0", which is also what withRefills makes of it; without
  // the key, nothing is promised.
  const saysRefills = "numberOfRepeatsAllowed" in (draft.dispenseRequest ?? {});
  const quantity = prescribedQuantity(draft);
  // For reading, the count of packages goes before the quantity in dispenseRequest.
  const packages = getExtension(draft, "quantity")?.valuePositiveInt;
  const quantityText = useLocalized(formatQuantity);

  // Picking another medicine lets withMedicine adapt the draft. Picking the stored one again
  // brings back its stored dosage too: after going from A to B and back to A, what was prescribed
  // for A stands again.
  function setMedicine(medicine: CodeableConcept) {
    const { medicationCodeableConcept, medicationReference, dosageInstruction } = item;
    // Compared by key and not by object, as a picked concept is newly made.
    const isStored = conceptKey(medicine) === conceptKey(medicineOf(item));
    const changed = withMedicine(draft, medicine, say("ui.dosage.routes.26643006"));
    const quantity = item.dispenseRequest?.quantity;
    // The order matters: the stored values must come after those of withMedicine to win over them.
    // Of dispenseRequest only the quantity is restored, so refills edited meanwhile are kept.
    change({
      ...changed,
      ...(isStored && { medicationCodeableConcept, medicationReference, dosageInstruction }),
      ...(isStored && quantity && { dispenseRequest: { ...changed.dispenseRequest, quantity } }),
    });
  }

  // The warning depends on the stored request and so doesn't come or go with the draft.
  return (
    <RecordCard card={card} actionsId="ui-medicationrequestform-canccelsave">
      {isForbidden(item) && <Alert color="error" text={nameOf(item)} />}
      <Ranked as="title">
        <CodedField
          editable={editable}
          stored={medicineOf(item)}
          value={medicineOf(draft) ?? (editable ? undefined : { text: nameOf(item) })}
          onChange={setMedicine}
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
          value={genericOf(draft)}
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
            positive
            whole={countsPackages(draft)}
            id="ui-medicationrequestform-quantity"
            name="quantity"
            label={t("ui.medication_request_form.quantity.label")}
            placeholder={t("ui.medication_request_form.quantity.placeholder")}
            value={quantity}
            onChange={(typed) => change(withPrescribedQuantity(draft, typed))}
          />
        ) : (
          <TextArea
            bordered
            id="ui-medicationrequestform-quantity"
            label={t("ui.medication_request_form.quantity.label")}
            value={packages ? String(packages) : quantityText(draft.dispenseRequest?.quantity)}
          />
        )}
      </FieldRow>
      {!minimal && shownDosages.length > 0 && (
        <Captioned
          label={t("ui.medication_request_form.dosage_instructions")}
          id="ui-medicationrequestform-dosageinstructions-section"
        >
          {inOrder(shownDosages).map((dosage, position, steps) => {
            // Steps are shown in the order they are taken, which may differ from the array. If the
            // second entry is taken first, its position is 0 but its place is 1, and it is by
            // place that its key and stored dosage are found. The search is by identity, so
            // inOrder has to return the same objects.
            const place = shownDosages.indexOf(dosage);
            // The "next" line compares a step with the one shown before it; the first has none. An
            // edit replaces just the dosage that is this very object, so the others keep their
            // places.
            return (
              <Fragment key={place}>
                {isNextStep(dosage, steps[position - 1]) && <Typography>{say("ui.dosage.next")}</Typography>}
                <DosageInstructionCard
                  id={`ui-medicationrequestform-dosageinstructions-card${place ? `-${place}` : ""}`}
                  index={index}
                  place={place}
                  editable={editable}
                  item={dosage}
                  stored={item.dosageInstruction?.[place]}
                  setDosageInstruction={(update) =>
                    change({
                      dosageInstruction: shownDosages.map((other) =>
                        other === dosage ? update(dosage) : other,
                      ),
                    })
                  }
                />
              </Fragment>
            );
          })}
        </Captioned>
      )}
      {!minimal &&
        (editable ? (
          <NumberInput
            bordered
            whole
            min={0}
            id="ui-medicationrequestform-refills"
            name="refills"
            label={t("ui.medication_request_form.refills.label")}
            placeholder={saysRefills ? "0" : undefined}
            value={refills}
            onChange={(numberOfRepeatsAllowed) =>
              change({ dispenseRequest: { ...draft.dispenseRequest, numberOfRepeatsAllowed } })
            }
            style={NARROW}
          />
        ) : (
          <TextArea
            bordered
            id="ui-medicationrequestform-refills"
            label={t("ui.medication_request_form.refills.label")}
            value={refills === undefined ? undefined : String(refills)}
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
      <FurtherFacts record={item} isReasonShown={diagnosis && !minimal} />
    </RecordCard>
  );
}

/** Where a quantity was taken out, one package is prescribed. A request that never limited it goes on so. */
function withQuantity(request: MedicationRequest, stored: MedicationRequest) {
  const { extension } = request;
  // Only a quantity that was there and was removed is replaced: stored 2 and now empty gives 1.
  // With a quantity in the draft, or none in the stored request, the extension stays untouched.
  if (prescribedQuantity(request) || !prescribedQuantity(stored)) return extension;
  // The other extensions, such as the generic, have to survive this, so the quantity is set within
  // the draft's list.
  return withExtension(extension, { url: "quantity", valuePositiveInt: 1 });
}

/** Refills that were taken out are none. */
const withRefills = (dispense: MedicationRequest["dispenseRequest"]) =>
  dispense && "numberOfRepeatsAllowed" in dispense
    ? { ...dispense, numberOfRepeatsAllowed: dispense.numberOfRepeatsAllowed || 0 }
    : dispense;

/**
 * Caps the width of the refills field, which has no second field beside it to share the row.
 */
const NARROW = { maxWidth: 240 };

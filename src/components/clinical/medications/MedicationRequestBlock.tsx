/*
 * Describes to the generic clinical block how medication requests are created, grouped and drawn,
 * and renders that block with the destination service ahead of the field for adding. A picked
 * medicine goes through create, which builds a request from the code and the block's surroundings
 * and takes the destination over from the requests already listed. The block's own props are also
 * put into a context, from which components inside it can read them.
 */
import type { Medication, MedicationRequest } from "fhir/r4";
import { createContext, type PropsWithChildren, useContext } from "react";
import { useConfig } from "#/core/hooks/useConfig";
import { useQuery } from "#/core/hooks/useQuery";
import { PRESCRIPTION_ID } from "#/fhir/constants";
import { fhirContext } from "#/fhir/context";
import { defaultDosage } from "#/fhir/dosage";
import { isTabletOnly, medicineOf } from "#/fhir/medicines";
import { medicineName } from "#/fhir/orderNames";
import { getTreatmentStatus, isFinalStatus, isForbidden } from "#/fhir/orderWorkflow";
import { codedConcept } from "#/fhir/pickedCodings";
import { dosageTexts } from "#/i18n/dosageTexts";
import { ClinicalBlock, type ClinicalBlockProps } from "../block/ClinicalBlock";
import type { ClinicalKind } from "../block/ClinicalKind";
import type { ListSetter } from "../block/useClinicalList";
import type { RecordCardProps } from "../block/useRecordCard";
import { DestinationService, destinationOf } from "./DestinationService";
import { MedicationRequestForm } from "./MedicationRequestForm";
import { useMedicationCodes } from "./useMedicationCodes";

/**
 * Handed from the block through ClinicalBlock: the card reads minimal, and create reads
 * prescription.
 */
interface Options {
  minimal?: boolean;
  prescription?: string;
}

const MedicationRequestCard = ({ item, ...card }: RecordCardProps<MedicationRequest, Options>) => (
  <MedicationRequestForm {...card} medicationRequest={item} minimal={card.options?.minimal} />
);

/**
 * A function and not a constant, so that the language is read when a request is created and not
 * once at import.
 */
const oralRouteLabel = () => dosageTexts(fhirContext.language)("ui.dosage.routes.26643006");

/** Whether the patient is to take it, or not to. */
const isInForce = (request: MedicationRequest) => {
  // Final, draft and on-hold are ruled out; whatever other status getTreatmentStatus gives counts
  // as in force.
  const status = getTreatmentStatus(request);
  return !isFinalStatus(status) && status !== "draft" && status !== "on-hold";
};

const MEDICATION_REQUESTS: ClinicalKind<MedicationRequest, Options> = {
  stem: "ui-medicationrequestblock",
  title: "ui.medication_request_block.title",
  Card: MedicationRequestCard,
  adding: {
    id: () => "ui-medicationrequestform-medication",
    placeholder: "ui.medication_request_form.medication.placeholder",
  },
  // The request starts on hold, with one package, no refills and a default dosage, which gets the
  // oral route's label only for a medicine that isTabletOnly accepts. The group identifier has a
  // value only if a prescription was given. Taking the performer from the list keeps one
  // destination for all: if the others are asked of a service, so is the new one.
  create: ({ code, label, codes, now, subject, encounter, doctors, list, options }) => {
    const medicine = codedConcept(codes.contains, code, label);
    return {
      resourceType: "MedicationRequest",
      authoredOn: now,
      extension: [
        { url: "quantity", valuePositiveInt: 1 },
        { url: "generic", valueCodeableConcept: { coding: [{ code }] } },
      ],
      medicationCodeableConcept: medicine,
      intent: "order",
      status: "on-hold",
      groupIdentifier: {
        system: PRESCRIPTION_ID,
        ...(options?.prescription && { value: options.prescription }),
      },
      dosageInstruction: [defaultDosage(isTabletOnly(medicine) ? oralRouteLabel() : undefined)],
      dispenseRequest: { numberOfRepeatsAllowed: 0 },
      subject,
      performer: destinationOf(list),
      encounter,
      requester: doctors?.[0],
    };
  },
  hostGivesId: true,
  grouping: {
    // A warning isn't filed under the medicine that others take.
    conceptsOf: (request) => [
      (!isForbidden(request) && medicineOf(request)) || { text: medicineName(request) },
    ],
    // The date and the relative time in the subtitle both come from authoredOn, which create sets
    // to the current time.
    dateOf: ({ authoredOn }) => authoredOn,
    subtitle: ({ latest }, { timeFromNow }) => timeFromNow(latest.authoredOn),
    // One request in force is enough to show the size of the whole group: of three with one in
    // force, the badge says 3. With none in force it names the status of the latest.
    badge: ({ items, latest }, { t }) =>
      items.some(isInForce) ? items.length : t(getTreatmentStatus(latest)),
    icon: "medication-request",
    filter: {
      label: "ui.medication_request_block.filter.label",
      placeholder: "ui.medication_request_block.filter.placeholder",
    },
  },
  failures: { delete: "medication_request_delete_failed" },
};

type MedicationRequestBlockProps = ClinicalBlockProps<MedicationRequest> & {
  medicationRequests?: MedicationRequest[];
  /**
   * Kept by the caller together with the list; the block holds no copy of its own.
   */
  setMedicationRequests?: ListSetter<MedicationRequest>;
  /** Short cards under a quieter title. */
  minimal?: boolean;
  /** Identifies the prescription that the requests belong to. */
  prescription?: string;
};

/**
 * The default serves components outside a provider: they see an empty list and no setter, in place
 * of an error.
 */
const BlockContext = createContext<MedicationRequestBlockProps>({ medicationRequests: [] });

/** The props of the block around a component. */
export const useMedicationRequestBlock = () => useContext(BlockContext);

export const MedicationRequestBlockProvider = ({
  children,
  ...block
}: PropsWithChildren<MedicationRequestBlockProps>) => <BlockContext value={block}>{children}</BlockContext>;

/** The medications of a prescription, and the service that they are asked of. */
export function MedicationRequestBlock(props: MedicationRequestBlockProps) {
  // What is taken out here has another name or place in ClinicalBlock; the provider below still
  // gets the props whole.
  const { medicationRequests, setMedicationRequests, minimal = false, prescription, ...block } = props;
  // Read from block without being removed, so ClinicalBlock receives both as well.
  const { editable = false, unaddable = false } = block;
  const { theme } = useConfig();
  // Undefined until the query has answered, so useMedicationCodes has to accept that.
  const { data: medications } = useQuery((fhirSync) => fhirSync.searchResources<Medication>("Medication"));
  const codes = useMedicationCodes(medications);

  // Props in block come after titleProps and can replace it, but kind, codes, options and the list
  // come last and can't be replaced. The destination can be changed only where requests can also
  // be added; otherwise it is shown as text.
  return (
    <MedicationRequestBlockProvider {...props}>
      <ClinicalBlock
        titleProps={minimal ? { textStyle: { color: theme.primary, fontFamily: "MEDIUM" } } : undefined}
        {...block}
        kind={MEDICATION_REQUESTS}
        codes={codes}
        options={{ minimal, prescription }}
        items={medicationRequests}
        setItems={setMedicationRequests}
        beforeAdding={({ list, save }) => (
          <DestinationService list={list} save={save} editable={editable && !unaddable} />
        )}
      />
    </MedicationRequestBlockProvider>
  );
}

// Lets the form of a single request be reached through the block.
MedicationRequestBlock.Item = MedicationRequestForm;

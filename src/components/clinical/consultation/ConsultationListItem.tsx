/*
 * Draws one consultation of a list as a card that folds its services and chief complaint away, and
 * offers to cancel it or move it to its next status. The buttons come only with onUpdate and while
 * the consultation hasn't ended. Each change is a function from one consultation to the next and
 * goes through send, which applies it to the stored consultation rather than to the rendered item.
 * Moving on from planned leads through PatientArrival, and finishing first asks about unsaved
 * entries. The patient comes from the consultation's subject or is read through the client.
 */
import type { FhirResource, Patient } from "fhir/r4";
import { useLayoutEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { type GestureResponderEvent, StyleSheet, View } from "react-native";
import Toast from "react-native-toast-message";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { embedded } from "#/components/cards/resolved";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import { CollapseControl } from "#/components/foundation/CollapseControl";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { Transition } from "#/components/foundation/Transition";
import { Typography } from "#/components/foundation/Typography";
import { useLatest } from "#/components/foundation/useLatest";
import { useRunning } from "#/components/foundation/useRunning";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { useClient } from "#/core/ClientProvider";
import { useConfig } from "#/core/hooks/useConfig";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useQuery } from "#/core/hooks/useQuery";
import { showFailed } from "#/core/showOutcome";
import type { ThemeColorKey } from "#/core/tenant";
import {
  type ConsultationEncounter,
  consultationChiefComplaint,
  consultationDoctors,
} from "#/fhir/consultation";
import { isConsultationEnded } from "#/fhir/consultationStatus";
import { nextStep, withCancellation } from "#/fhir/consultationWorkflow";
import { codeableConceptCode, codeableConceptDisplay } from "#/fhir/display";
import { ConsultationCancelDialog } from "./ConsultationCancelDialog";
import { finishing$, writesOf } from "./consultationWrites";
import { PatientArrival } from "./PatientArrival";
import { UnsavedQuestion } from "./UnsavedQuestion";
import { dropEntries, entryName, unsavedEntries, withoutDeleted } from "./unsavedEntries";
import { visitText } from "./visitText";

/**
 * onSavePatient goes to the arrival dialog alone, which belongs to the actions, so it has no
 * effect without onUpdate.
 */
export type ConsultationListItemProps = ResourceCardProps<ConsultationEncounter> & {
  /** Stores the changed consultation; without it the card is only read. */
  onUpdate?: (consultation: ConsultationEncounter) => unknown;
  /** Stores the patient's new photos. */
  onSavePatient?: (patient: Patient) => unknown;
};

/**
 * Statuses left out here, such as arrived, fall back to "warning" at the badge; finished is
 * handled there before this table is looked up.
 */
const STATUS_COLORS: { [Status in ConsultationEncounter["status"]]?: ThemeColorKey } = {
  cancelled: "error",
  "entered-in-error": "error",
  "in-progress": "secondary",
  planned: "primary",
};

/** A consultation in a facility's list, with what comes next. */
export function ConsultationListItem({ item, ...props }: ConsultationListItemProps) {
  // The hooks live in Consultation, which needs an item, so an empty item ends here without
  // running any of them.
  return item ? <Consultation {...props} item={item} /> : null;
}

type Props = ConsultationListItemProps & { item: ConsultationEncounter };

/**
 * value is taken out so that it doesn't reach ItemCard with the rest of the card's props.
 */
function Consultation({ item, onUpdate, onSavePatient, value: _value, ...card }: Props) {
  const { t } = useTranslation();
  const { isDarkMode } = useConfig();
  const labelOf = useLocalized(codeableConceptDisplay);
  const complaintOf = useLocalized(consultationChiefComplaint);
  const visitTextOf = useLocalized(visitText);
  const { patient, isMissing } = useConsultationPatient(item);
  const [isFolded, setIsFolded] = useState(true);
  // A card without an id gives its parts none either, instead of ids such as "undefined-status".
  const part = (name: string) => card.id && `${card.id}-${name}`;
  // Only the badge of a finished consultation uses this: "primary" in dark mode, "black"
  // otherwise.
  const ended = isDarkMode ? "primary" : "black";

  return (
    <ItemCard
      {...card}
      prepend={
        <View style={styles.badges}>
          <Badge type="outline" id={part("type")} value={visitTextOf(item.reasonCode?.[0])} />
          {codeableConceptCode(item.priority) === "urgent" && (
            <Badge type="outline" status="error" id={part("priority")} value={visitTextOf(item.priority)} />
          )}
        </View>
      }
      addon={
        <Badge
          type="bulk"
          id={part("status")}
          status={item.status === "finished" ? ended : (STATUS_COLORS[item.status] ?? "warning")}
          value={t(item.status)}
        />
      }
    >
      <View style={styles.patient}>
        <View style={styles.identity}>
          <PatientIdentity
            borderless
            id={part("patient")}
            item={patient}
            missing={isMissing}
            isPressable={false}
          />
        </View>
        <CollapseControl
          collapsed={isFolded}
          title={t("ui.consultation_list_item.healthcare_services")}
          size={20}
          onPress={() => setIsFolded(!isFolded)}
        />
      </View>
      <Transition show={!isFolded} style={styles.details}>
        <Section
          size="xs"
          borderless
          id={part("healthcareservices")}
          titleText={t("ui.consultation_list_item.healthcare_services")}
        >
          {item.type?.map((service, index) => (
            <Typography
              // The same service may stand there twice.
              key={`${codeableConceptCode(service)}-${String(index)}`}
              id={part(`healthcareservices-${index}`)}
              numberOfLines={2}
            >
              {labelOf(service)}
            </Typography>
          ))}
        </Section>
        <Section
          size="xs"
          borderless
          id={part("chiefcomplaint")}
          titleText={t("ui.consultation_list_item.chief_complaint")}
        >
          <Typography numberOfLines={3}>{complaintOf(item)}</Typography>
        </Section>
      </Transition>
      {onUpdate && !isConsultationEnded(item) && (
        <Actions
          {...{ item, patient, onUpdate, onSavePatient }}
          id={card.id}
          onOpen={() => card.onPress?.({} as GestureResponderEvent)}
        />
      )}
    </ItemCard>
  );
}

/** Comes with the consultation, or is read once. */
function useConsultationPatient({ subject }: ConsultationEncounter) {
  const { resolveReference } = useClient();
  const known = embedded<Patient>(subject);
  // An embedded patient, or a consultation without a subject, makes the query answer undefined
  // without a request. Whether the patient is known is part of the key, so the reference is read
  // should the item later come without its patient.
  const { data, isLoaded } = useQuery(
    async () => (known || !subject ? undefined : resolveReference({ ...subject })),
    [subject?.reference, !known],
  );
  const patient = known ?? embedded<Patient>(data);
  // Until the query has loaded, isMissing stays false, so a patient still being read isn't
  // reported as missing.
  return { patient, isMissing: isLoaded && !patient };
}

type ActionsProps = Required<Pick<Props, "item" | "onUpdate">> &
  Pick<Props, "id" | "onSavePatient"> & {
    /**
     * Undefined while it is being read and when it can't be found; the actions are offered all the
     * same.
     */
    patient?: Patient;
    /** Shows the consultation itself. */
    onOpen: () => void;
  };

/**
 * A function rather than a ready consultation, because the stored one may have moved on by the
 * time the change is applied.
 */
type Change = (consultation: ConsultationEncounter) => ConsultationEncounter;
/**
 * Judges by the stored consultation whether the step should still be taken; false calls it off.
 */
type IsWanted = (stored: ConsultationEncounter) => boolean;

function Actions({ id, item, patient, onUpdate, onSavePatient, onOpen }: ActionsProps) {
  const { t } = useTranslation();
  const { isRunning, run } = useRunning();
  const [isCancelling, setIsCancelling] = useState(false);
  const [isArriving, setIsArriving] = useState(false);
  // Closing the question changes only isAsking, so these entries stay until isWhole runs again.
  const [unsaved, setUnsaved] = useState<FhirResource[]>([]);
  const [isAsking, setIsAsking] = useState(false);
  // A step may store after later renders, so send reads onUpdate from here at that moment instead
  // of keeping the one it was created with.
  const latest = useLatest({ item, onUpdate });
  // label and icon dress the second button, and next is the status it leads to; all three follow
  // from the rendered item.
  const { label, icon, next } = nextStep(item);
  const writes = writesOf(item.id);
  // A layout effect runs before the screen is painted, so the writes hear of a new item before the
  // user can press a button that shows it.
  useLayoutEffect(() => writes.show(item), [writes, item]);

  /** Made to the consultation as it stands once all that is still being stored for it has arrived. */
  const send = (change: Change, isWanted: IsWanted = () => true) =>
    writes.step(
      (stored) => change(withoutDeleted(stored)),
      (changed) => latest.current.onUpdate(changed),
      (stored, wereStored) => {
        if (!wereStored) showFailed(t("ui.consultation_list_item.not_stored"));
        // isWanted isn't asked after a failed store, so the user gets the failure message without
        // the question about unsaved entries on top.
        return wereStored && isWanted(stored);
      },
    );

  // PatientArrival is given send instead of this, as it tracks its own running state; the changes
  // made from this card's buttons and dialogs keep isRunning here.
  const store = (change: Change, isWanted?: IsWanted) => run(() => succeeds(() => send(change, isWanted)));

  /** Asks first about what was typed and not saved, which is known once all saves have been answered. */
  function isWhole(stored: ConsultationEncounter) {
    // Only finishing looks for unsaved entries. With two of them both are kept for the question,
    // isAsking turns true and the answer is false, so nothing is stored yet; with none, or before
    // any other status, the answer is true and the step goes on.
    const entries = next === "finished" ? unsavedEntries(stored) : [];
    setUnsaved(entries);
    setIsAsking(entries.length > 0);
    return entries.length === 0;
  }

  // The status comes from the rendered item, everything else from the consultation that send
  // passes in, so fields saved in the meantime aren't overwritten.
  const advanced: Change = (consultation) => ({ ...consultation, status: next });

  async function finish(isWanted?: IsWanted) {
    const isFinishing$ = finishing$[item.id ?? ""];
    // Marks this consultation as being finished for whoever observes finishing$; the mark is taken
    // away again whether or not the store succeeded.
    isFinishing$.set(true);
    const isStored = await succeeds(() => send(advanced, isWanted));
    // Typed entries are dropped only after the finished consultation is stored; dropping them
    // earlier would lose them when the store fails.
    if (isStored) dropEntries(item);
    isFinishing$.delete();
    return isStored;
  }

  // Without isWanted nothing is asked, which is how finishWithout gets past the question that goOn
  // raises through isWhole.
  const advance = (isWanted?: IsWanted) =>
    next === "finished" ? run(() => finish(isWanted)) : store(advanced, isWanted);

  async function finishWithout() {
    // A failed store returns false and leaves isAsking true, so the question stays open for
    // another try.
    if (!(await advance())) return false;
    setIsAsking(false);
  }

  async function goOn() {
    // Nothing is stored here: the dialog sends the status "arrived" itself once the patient is
    // confirmed.
    if (item.status === "planned") return setIsArriving(true);
    // An arrived patient can't move on before a doctor is assigned; both a missing and an empty
    // list of doctors stop here with a message.
    if (item.status === "arrived" && !consultationDoctors(item)?.length) {
      Toast.show({ type: "error", text1: t("ui.consultation_list_item.no_doctor_triage") });
      return;
    }
    return advance(isWhole);
  }

  return (
    <View style={styles.actions}>
      <Button
        id={id && `${id}-cancel`}
        type="clear"
        color="warning"
        icon="delete"
        removes={false}
        title={t("ui.consultation_list_item.cancel")}
        disabled={isRunning}
        onPress={() => setIsCancelling(true)}
      />
      <Button
        id={id && `${id}-other`}
        type="clear"
        color="secondary"
        icon={icon}
        title={t(label)}
        loading={isRunning}
        onPress={goOn}
      />
      <ConsultationCancelDialog
        show={isCancelling}
        setShow={setIsCancelling}
        onConfirm={({ option, reason }) =>
          store((consultation) => withCancellation(consultation, option, reason))
        }
      />
      <PatientArrival
        id={id}
        show={isArriving}
        setShow={setIsArriving}
        patient={patient}
        onSavePatient={onSavePatient}
        onArrive={() => send((consultation) => ({ ...consultation, status: "arrived" }))}
      />
      <UnsavedQuestion
        show={isAsking}
        onClose={() => setIsAsking(false)}
        names={[...new Set(unsaved.map((entry) => entryName(entry, item, t)))]}
        onGoBack={onOpen}
        onFinish={finishWithout}
      />
    </View>
  );
}

/**
 * identity takes the room that the collapse control leaves, and minWidth 0 lets it become narrower
 * than its content.
 */
const styles = StyleSheet.create({
  badges: { flexDirection: "row", gap: space.sm },
  patient: { flexDirection: "row", alignItems: "center", gap: space.md },
  identity: { flex: 1, minWidth: 0 },
  details: { marginTop: space.md, gap: space.sm },
  actions: { flexDirection: "row", justifyContent: "space-between", gap: space.md },
});

/*
 * Runs a facility's agenda with its dialogs. The actions only choose what is opened; the dialog
 * then calls back to save, move or cancel. What is saved or cancelled goes into the store first
 * and then, through `show`, into the agenda on screen, which is also read anew whenever the list
 * of records changes. The page has to render `dialogs`, or the actions have no visible effect.
 */
import type { Appointment, Bundle, Patient, PractitionerRole, Slot } from "fhir/r4";
import { useState, useSyncExternalStore } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import type { AgendaActions } from "#/components/appointments/AgendaEntry";
import { AppointmentBooking } from "#/components/appointments/AppointmentBooking";
import { AppointmentCancel } from "#/components/appointments/AppointmentCancel";
import { AppointmentDetail } from "#/components/appointments/AppointmentDetail";
import { AppointmentReschedule } from "#/components/appointments/AppointmentReschedule";
import { type CalendarEntry, isSlot, type SlotBooking } from "#/components/appointments/calendarEntry";
import { embedded } from "#/components/cards/resolved";
import { useLatest } from "#/components/foundation/useLatest";
import { Modal } from "#/components/overlays/Modal";
import { makeOptionsById } from "#/core/hooks/useOptionsById";
import { useQuery } from "#/core/hooks/useQuery";
import { generalActions } from "#/core/stores";
import { AppointmentScheduleForm } from "#/features/appointments/schedules/AppointmentScheduleForm";
import { AppointmentSlotForm } from "#/features/appointments/schedules/AppointmentSlotForm";
import { createReference } from "#/fhir/references";
import { splitSlot } from "#/fhir/slots";
import { type EhrAppointmentsData, getEhrAppointmentsData } from "#/services/facility/agenda";
import { fetch } from "#/services/fetch";
import { allRecords, dropRecord, keepRecord, recordOf, subscribeRecords } from "./memory";
import { answerLater } from "./pace";
import { resolvedAppointment } from "./resolved";
import { useHost } from "./useHost";

/**
 * The kind decides which dialog is rendered and which data it can count on. A booking may start
 * without a chosen time.
 */
type Opened =
  | { kind: "booking"; booking?: SlotBooking }
  | { kind: "detail" | "move"; appointment: Appointment }
  | { kind: "cancel"; item: CalendarEntry }
  | { kind: "schedule" | "slot" };

/** A slot is offered in pieces; the others stay free. */
function takeOut(piece: CalendarEntry) {
  // The piece carries the id of the stored slot but its own start. If that slot is gone,
  // `recordOf` throws before anything is changed.
  const slot = recordOf("Slot", piece.id ?? "");
  dropRecord(slot);
  // The whole slot is replaced by the pieces that are left. If it splits into 9:00, 9:30 and 10:00
  // and the piece is 9:30, those of 9:00 and 10:00 are stored, each with its start in the id so
  // that they don't replace one another.
  splitSlot(slot)
    .filter(({ start }) => start !== piece.start)
    .map((rest) => keepRecord({ ...rest, id: `${slot.id}-${Date.parse(rest.start)}` }));
}

/** A facility's agenda, read anew after every change, and the page that does what its screens ask for. */
export function useAgendaHost() {
  const { t } = useTranslation();
  const records = useSyncExternalStore(subscribeRecords, allRecords);
  const agenda = useQuery(getEhrAppointmentsData, [records]);
  // `show` runs after a wait, when the agenda of the render that began the save may be out of
  // date.
  const latestAgenda = useLatest(agenda);
  const { onSave } = useHost("Appointment");
  const patients = useHost("Patient");
  const tasks = useHost("Task");
  const [opened, setOpened] = useState<Opened>();
  // Kept apart from `opened`, so that a dialog which closes still has its content.
  const [isOpen, setIsOpen] = useState(false);

  function open(next: Opened) {
    setOpened(next);
    setIsOpen(true);
  }

  /** Shows what was stored while the agenda is being read anew, or it would offer once more what has been done. */
  function show(change: (data: EhrAppointmentsData) => EhrAppointmentsData) {
    // Before the first answer there is nothing to change, so it is only read again.
    const { data, setData, refetch } = latestAgenda.current;
    if (data) setData(change(data));
    refetch();
  }

  // Gives false when nothing was stored, on which `update` relies to leave the open page alone.
  async function save(appointment: Appointment) {
    const answer = await onSave(appointment);
    if (!answer) return false;
    const saved = resolvedAppointment(answer);
    // Taking out the same id first lets one path serve new and changed appointments without
    // showing one twice.
    show((data) => ({
      ...data,
      appointments: [...data.appointments.filter(({ id }) => id !== saved.id), saved],
    }));
    return saved;
  }

  async function update(appointment: Appointment) {
    const saved = await save(appointment);
    // During the wait the user may have opened something else, so the page is compared as it is
    // now and changes only if it still shows this appointment.
    if (saved) setOpened((shown) => (isPageOf(saved, shown) ? { ...shown, appointment: saved } : shown));
    return saved;
  }

  async function cancel(item: CalendarEntry) {
    // An appointment is stored as the dialog hands it over; only free times are taken out of the
    // store.
    if (!isSlot(item)) return save(item);
    await answerLater(() => takeOut(item));
    // Pieces of one slot share its id, so the start has to match as well. By id alone, the times
    // that stay free would vanish too.
    show((data) => ({
      ...data,
      slots: data.slots.filter(({ id, start }) => id !== item.id || start !== item.start),
    }));
  }

  // Confirming goes through `update` and not `save`, so that an open detail page shows the new
  // state.
  const actions = {
    onAdd: (booking?: SlotBooking) => open({ kind: "booking", booking }),
    onDetail: (appointment) => open({ kind: "detail", appointment }),
    onStartConsultation: () => Toast.show({ type: "info", text1: "The consultation starts" }),
    onCancelCalendarItem: (item) => open({ kind: "cancel", item }),
    onRescheduleAppointment: (appointment) => open({ kind: "move", appointment }),
    onConfirmAppointment: update,
  } satisfies AgendaActions;

  const schedules = useHost("Schedule");

  // Entries without a resource are skipped, and the others are stored one by one after a single
  // wait.
  const saveBundle = (bundle: Bundle) =>
    fetch(() => answerLater(() => bundle.entry?.map(({ resource }) => resource && keepRecord(resource))));

  /** Times without a schedule go into a new one of the user's own. */
  async function saveSlots(slots: Slot[]) {
    const reference = generalActions.getUserRole()?.reference;
    // The schedule comes first because each slot has to refer to it. If it isn't stored, no slot
    // is either.
    const schedule = await schedules.onSave({ resourceType: "Schedule", actor: [{ reference }] });
    if (!schedule) return false;
    slots.map((slot) => keepRecord({ ...slot, schedule: createReference(schedule) }));
  }

  // All dialogs share one switch, so opening another one takes the place of the one shown.
  const dialog = { show: isOpen, setShow: setIsOpen };
  const { roles = NO_ROLES, slots = [] } = agenda.data ?? {};
  // Nothing is rendered until something is first opened. From the detail page, cancelling or
  // moving changes the kind and so replaces the page by that dialog.
  const dialogs = opened && (
    <>
      {opened.kind === "booking" && (
        <AppointmentBooking
          {...dialog}
          date={opened.booking?.date}
          slot={opened.booking?.slot}
          role={opened.booking?.roleId}
          roles={roles}
          patients={agenda.data?.patients}
          onSearchPatient={(number) => answerLater(() => patientWith(number, patients.data))}
          onAddPatient={patients.onSave}
          onSave={save}
          onDetail={actions.onDetail}
        />
      )}
      {opened.kind === "detail" && (
        <Modal {...dialog} fullScreen title={t("appointment")}>
          <AppointmentDetail
            appointment={opened.appointment}
            onConfirmAppointment={update}
            onCancelAppointment={actions.onCancelCalendarItem}
            onReschedule={actions.onRescheduleAppointment}
            onStartConsultation={actions.onStartConsultation}
            onNoShow={update}
            onCloseTask={tasks.onUpdate}
          />
        </Modal>
      )}
      {opened.kind === "move" && (
        <AppointmentReschedule {...dialog} appointment={opened.appointment} slots={slots} onSave={save} />
      )}
      {opened.kind === "schedule" && (
        <AppointmentScheduleForm
          {...dialog}
          onSave={schedules.onSave}
          onSaveBundle={saveBundle}
          practitioner={embedded(generalActions.getUserPractitioner())}
          doctorOptions={makeOptionsById(roles)}
        />
      )}
      {opened.kind === "slot" && <AppointmentSlotForm {...dialog} onSave={saveSlots} />}
      {opened.kind === "cancel" && <AppointmentCancel {...dialog} item={opened.item} onSave={cancel} />}
    </>
  );
  return {
    agenda,
    actions,
    dialogs,
    addSchedule: () => open({ kind: "schedule" }),
    addSlots: () => open({ kind: "slot" }),
  };
}

/**
 * A "move" dialog holds an appointment too but doesn't count, so `update` leaves it as it was
 * opened.
 */
const isPageOf = ({ id }: Appointment, shown?: Opened): shown is Extract<Opened, { appointment: object }> =>
  shown?.kind === "detail" && "appointment" in shown && shown.appointment.id === id;

/**
 * One array for all renders, so that the roles don't look changed each time while the agenda has
 * no data.
 */
const NO_ROLES: PractitionerRole[] = [];

/**
 * The number has to match an id or an identifier in full; without a match the booking dialog gets
 * undefined.
 */
const patientWith = (number: string, patients: Patient[]) =>
  patients.find(({ id, identifier }) => id === number || identifier?.some(({ value }) => value === number));

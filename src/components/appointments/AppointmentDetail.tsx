/*
 * Shows one appointment to staff, with its facts and what can be done about it. Confirming and
 * reporting an absence go through useEntryChange, which gives the host the changed appointment,
 * while cancelling and rescheduling pass the appointment on for the host to deal with. The tasks
 * about the appointment are searched alongside and handed to consultationStarter together with the
 * start callbacks. Which actions appear depends on the callbacks given, the status and the time.
 */
import dayjs from "dayjs";
import type { Appointment, Task } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Captioned } from "#/components/foundation/Captioned";
import { Container, WITHOUT_INSETS } from "#/components/foundation/Container";
import { elementId } from "#/components/foundation/elementId";
import { Facts } from "#/components/foundation/Facts";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Text } from "#/components/foundation/Text";
import { useRunning } from "#/components/foundation/useRunning";
import { TextArea } from "#/components/inputs/TextArea";
import { useOwnScroll } from "#/components/lists/RowList";
import { PatientIdentity } from "#/components/patients/PatientIdentity";
import { useClient } from "#/core/ClientProvider";
import { useLocalized } from "#/core/hooks/useLocalized";
import { usePermissions } from "#/core/hooks/usePermissions";
import { useQuery } from "#/core/hooks/useQuery";
import { appointmentTypeText } from "#/fhir/appointments";
import { formatDate } from "#/fhir/dates";
import { codeableConceptDisplay } from "#/fhir/display";
import { booked } from "./appointmentChanges";
import { CalendarItem } from "./CalendarItem";
import { type CalendarEntry, isSlot, patientOf } from "./calendarEntry";
import { type ConsultationStart, consultationStarter } from "./consultationStart";
import { useEntryChange } from "./useEntryChange";

export interface AppointmentDetailProps extends ConsultationStart {
  appointment: Appointment;
  disabledAction?: boolean;
  /** These get the appointment as it is to be stored. */
  onConfirmAppointment?: (appointment: Appointment) => unknown;
  onCancelAppointment?: (appointment: Appointment) => unknown;
  onReschedule?: (appointment: Appointment) => unknown;
  /**
   * Without this callback the button for an absent patient isn't drawn.
   */
  onNoShow?: (appointment: Appointment) => unknown;
  onBackList?: () => void;
}

/**
 * The start needs its own check, because dayjs takes undefined for the present moment. A booked
 * appointment of 09:30 has begun at 09:31; a pending one doesn't count, however late it is.
 */
const hasBegun = ({ status, start }: Appointment) =>
  status === "booked" && Boolean(start) && dayjs(start).isBefore(dayjs());

/** One appointment as facility staff see it. */
export function AppointmentDetail({
  appointment,
  disabledAction = false,
  onConfirmAppointment,
  onCancelAppointment,
  onReschedule,
  onNoShow,
  onBackList,
  ...start
}: AppointmentDetailProps) {
  const { t } = useTranslation();
  const { id, status, priority, comment } = appointment;
  // Doctors don't get the separate part that shows the patient.
  const isDoctor = usePermissions().hasRole("Doctor");
  const typeText = useLocalized(appointmentTypeText);
  const labelOf = useLocalized(codeableConceptDisplay);
  const dateText = useLocalized(formatDate);
  const confirm = useEntryChange(appointment, (changed: Appointment) => onConfirmAppointment?.(changed));
  // An appointment without an id has no reference to search by, so it gets no tasks.
  const tasks = useTasksAbout(id && `Appointment/${id}`, status);

  // CalendarItem serves free times as well, so its callback may be typed with a slot. The check
  // narrows the entry to the appointment that the host expects.
  const cancel = (item: CalendarEntry) => {
    if (!isSlot(item)) onCancelAppointment?.(item);
  };

  // A missing priority reads as not urgent, just like 0; the booking form stores 1 for urgent. Of
  // several reasons only the first is shown.
  return (
    <Container scrollEnabled={useOwnScroll()} style={WITHOUT_INSETS}>
      <View {...elementId("ui-appointmentdetail")} style={PARTS}>
        <CalendarItem
          item={appointment}
          seeAllType
          noAction={disabledAction}
          onCancel={cancel}
          onReschedule={() => onReschedule?.(appointment)}
          onConfirm={() => confirm(booked)}
          onStart={consultationStarter(tasks, start)}
          onHide={onBackList}
        />
        {onNoShow && hasBegun(appointment) && <NoShow appointment={appointment} onNoShow={onNoShow} />}
        {!isDoctor && (
          <Captioned label={t("patient")}>
            <PatientIdentity item={patientOf(appointment)} isPressable={false} />
          </Captioned>
        )}
        <Section {...PART} titleText={t("classification")}>
          <Facts>
            <Text label={t("type")} value={typeText(appointment.appointmentType, t)} />
            <Text
              label={t("priority")}
              value={
                priority
                  ? t("ui.appointment_booking.priority.urgent")
                  : t("ui.appointment_booking.priority.not_urgent")
              }
            />
          </Facts>
        </Section>
        <Section {...PART} titleText={t("date")}>
          <Text label={t("start_date")} value={dateText(appointment.start, "LL")} />
        </Section>
        <Section {...PART} titleText={t("reason")}>
          <Facts>
            <TextArea label={t("reason")} value={labelOf(appointment.reasonCode?.[0])} />
            <TextArea label={t("additional_information")} value={comment} />
          </Facts>
        </Section>
      </View>
    </Container>
  );
}

interface NoShowProps {
  appointment: Appointment;
  onNoShow: (appointment: Appointment) => unknown;
}

/**
 * A component of its own, so that its hooks exist only while the button is drawn and its running
 * state doesn't touch the other actions.
 */
function NoShow({ appointment, onNoShow }: NoShowProps) {
  const { t } = useTranslation();
  const { isRunning, run } = useRunning();
  const change = useEntryChange(appointment, onNoShow);
  // Spreading the latest appointment keeps its other fields as they are and replaces the status
  // alone. The button shows that it is loading for as long as run reports the change as under way.
  return (
    <Button
      id="ui-appointmentdetail-noshow"
      type="outline"
      color="warning"
      icon="user-circle"
      title={t("ui.appointment_detail.no_show")}
      loading={isRunning}
      onPress={() => run(() => change((latest) => ({ ...latest, status: "noshow" })))}
    />
  );
}

const PARTS = { gap: space.md };
const PART = { size: "sm", borderless: true } as const;
/**
 * One shared list, so that having no tasks gives the same array at each render.
 */
const NONE: Task[] = [];

/** What is to be done about an appointment, read anew when that changes. */
function useTasksAbout(focus: string | undefined, status: string) {
  const { searchResources } = useClient();
  // The focus is stored beside the tasks, so that an answer can be matched with the appointment it
  // was asked for.
  const found = useQuery(
    async () => ({ focus, tasks: focus ? await searchResources<Task>("Task", { focus }) : NONE }),
    [focus, status],
  );
  // While a new search runs, the data may still be that of the former appointment. If
  // Appointment/a gives way to Appointment/b, the tasks of a are held back until those of b
  // arrive; otherwise starting b could close a task of a.
  return found.data?.focus === focus ? (found.data?.tasks ?? NONE) : NONE;
}

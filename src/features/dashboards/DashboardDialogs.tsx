/*
 * Shows the detail of one dashboard record in a modal, chosen by its `resourceType`. The parent
 * owns both the record and whether the modal is open. A saved change comes back through `adopt`,
 * which replaces the record on display and tells the dashboard that its data is out of date.
 */
import type { Appointment, Organization, ServiceRequest } from "fhir/r4";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { BusyLayer } from "#/components/foundation/BusyLayer";
import { useRunning } from "#/components/foundation/useRunning";
import { Modal } from "#/components/overlays/Modal";
import { BesideHeader } from "#/components/shell/BesideHeader";
import { useClient } from "#/core/ClientProvider";
import { decideOn } from "#/features/appointments/decideOn";
import { PatientAppointmentDetail } from "#/features/appointments/PatientAppointmentDetail";
import { RecordTestDetail } from "#/features/records/tests/RecordTestDetail";
import { FollowedTreatment } from "#/features/records/treatments/FollowedTreatment";
import type { TreatmentOrder } from "#/fhir/orderWorkflow";
import { appointmentsService } from "#/services/appointmentsService";
import { fetch } from "#/services/fetch";
import { recordsService } from "#/services/recordsService";

/**
 * The `resourceType` tells these apart; a type added here ends up in the treatment dialog unless
 * it gets a case of its own.
 */
export type DashboardRecord = Appointment | ServiceRequest | TreatmentOrder;

interface DashboardDialogsProps {
  /** It stays while the dialog fades out. */
  record: DashboardRecord;
  /**
   * Takes the saved version, so that the open dialog shows it without waiting for the dashboard to
   * reload.
   */
  setRecord: (record: DashboardRecord) => void;
  show: boolean;
  setShow: (show: boolean) => void;
  providers?: readonly Organization[];
  /** The dashboard no longer shows what is stored. */
  onSaved: () => void;
}

/** On a large window a card of the dashboard opens here, with everything that its own page offers. */
export function DashboardDialogs({
  record,
  setRecord,
  show,
  setShow,
  providers,
  onSaved,
}: DashboardDialogsProps) {
  const { t } = useTranslation();
  const client = useClient();
  const { isRunning, run } = useRunning();

  // Both steps are needed: `onSaved` alone would leave the dialog on the old record, as the parent
  // keeps that apart from the dashboard's data.
  function adopt(saved: DashboardRecord) {
    setRecord(saved);
    onSaved();
  }
  // Takes a function, not a promise, so that the request starts inside `run` and `isRunning`
  // covers it. Appointments go through `decideOn` instead.
  const saveOrder = <T extends ServiceRequest | TreatmentOrder>(send: () => Promise<T>) =>
    run(() => fetch(send, adopt));

  // A plain function that returns elements. As a component declared in here it would be a new type
  // on each render, and React would remount the content and lose its state.
  const dialog = (title: string, content: ReactNode) => (
    <Modal show={show} setShow={setShow} isSaving={isRunning} title={title}>
      <BesideHeader>
        <BusyLayer isBusy={isRunning} dimming={0.25}>
          {content}
        </BusyLayer>
      </BesideHeader>
    </Modal>
  );

  switch (record.resourceType) {
    case "Appointment":
      return dialog(
        t("app_patient.dashboard.appointment_detail"),
        <PatientAppointmentDetail
          appointment={record}
          onUpdate={(decided) => decideOn(client, record, decided, adopt)}
          loadOptions={() => fetch(() => appointmentsService.getAppointmentSlots(client)(record.id ?? ""))}
        />,
      );
    case "ServiceRequest":
      return dialog(
        t("app_patient.dashboard.test_detail"),
        <RecordTestDetail
          item={record}
          providers={providers}
          setItem={(test) => saveOrder(() => recordsService.updateTest(client)(test))}
        />,
      );
    // Takes the remaining treatment orders, such as a VisionPrescription.
    default:
      return dialog(
        t("app_patient.dashboard.treatment_detail"),
        <FollowedTreatment
          treatment={record}
          providers={providers}
          setTreatment={(treatment) => saveOrder(() => recordsService.updateTreatment(client)(treatment))}
        />,
      );
  }
}

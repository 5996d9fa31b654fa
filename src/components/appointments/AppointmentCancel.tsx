/*
 * Asks for a reason and cancels one entry of an agenda. The typed reason is held here, and on
 * saving it goes through useEntryChange into the changed entry that onSave receives. The dialog
 * closes unless the answer is false. Each way out that the dialog offers runs through close, so
 * the next opening starts with an empty reason.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { DictationScope } from "#/components/dictation/DictationScope";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Form } from "#/components/foundation/Form";
import { TextAreaInput } from "#/components/foundation/TextAreaInput";
import { Typography } from "#/components/foundation/Typography";
import { Modal } from "#/components/overlays/Modal";
import { useConfig } from "#/core/hooks/useConfig";
import { showDone } from "#/core/showOutcome";
import { getReferenceString } from "#/fhir/references";
import { cancelled, isLateCancellation } from "./appointmentChanges";
import { CalendarItem } from "./CalendarItem";
import { type CalendarEntry, isSlot } from "./calendarEntry";
import { useEntryChange } from "./useEntryChange";

interface AppointmentCancelProps {
  show: boolean;
  setShow: (show: boolean) => void;
  item: CalendarEntry;
  /** Fails after it has shown why. */
  onSave: (item: CalendarEntry) => unknown;
}

const USUAL_NOTICE = 24;

/** Cancels an appointment or a free time of an agenda, with a reason. */
export function AppointmentCancel({ show, setShow, item, onSave }: AppointmentCancelProps) {
  const { t } = useTranslation();
  const { type, extraSettings } = useConfig();
  const [reason, setReason] = useState("");
  const change = useEntryChange(item, onSave);
  // A configured notice of 0 hours is respected, since only a missing setting falls back to 24.
  const hours = extraSettings?.cancellationNoticeHours ?? USUAL_NOTICE;
  // The same flag shows the warning and goes into the cancelled entry, so what is stored agrees
  // with what staff were told.
  const isLate = isLateCancellation(item, hours);

  // Takes no argument: whatever the dialog passes to setShow, the host is told false.
  function close() {
    setReason("");
    setShow(false);
  }

  async function save() {
    // The change is applied to the entry that the hook supplies, which may be newer than the item
    // on display.
    const answer = await change((latest) => cancelled(latest, reason, isLate));
    // The dialog stays open with the reason still in its field, ready for another try.
    if (answer === false) return false;
    close();
    showDone(answer, t("ui.cancel.success"));
  }

  return (
    <Modal
      show={show}
      setShow={close}
      size="sm"
      title={t("ui.appointment_list_item.cancel_confirmation.title")}
    >
      <Form>
        <Typography family="SEMIBOLD" size="lg">
          {t("ui.appointment_list_item.cancel_confirmation.subtitle")}
        </Typography>
        <CalendarItem item={item} seeAllType={!isSlot(item)} noAction />
        {isLate && (
          <Typography role="alert" size="sm" color="warning">
            {t("ui.appointment_list_item.cancel_confirmation.late", { hours })}
          </Typography>
        )}
        <DictationScope of={getReferenceString(item)}>
          <TextAreaInput
            id="ui-appointmentcancel-reason"
            label={t("ui.appointment_list_item.cancel_confirmation.reason.label")}
            placeholder={t("ui.appointment_list_item.cancel_confirmation.reason.placeholder")}
            value={reason}
            onChange={setReason}
            transcript={type === "ehr"}
          />
        </DictationScope>
        <CancelSaveDelete id="ui-appointmentcancel" onCancel={close} onSave={save} />
      </Form>
    </Modal>
  );
}

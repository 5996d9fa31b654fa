/*
 * Puts a question between the cancel button and the loss of what was entered, for both schedule
 * forms. Pressing cancel only sets `isAsking`; the host's `onCancel` runs when the question is
 * confirmed. Saving goes straight to `onSave`.
 */
import { useState } from "react";
import type { Control, FieldValues } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { Typography } from "#/components/foundation/Typography";
import { FormButtons } from "#/components/inputs/FormButtons";
import { CancelConfirmation } from "#/components/overlays/CancelConfirmation";

interface CancelButtonsProps<Values extends FieldValues> {
  id: string;
  /**
   * Input and output have the same type here, so a form whose schema turns entries into another
   * shape does not fit.
   */
  control: Control<Values, unknown, Values>;
  onCancel: () => void;
  onSave: () => Promise<void>;
}

/** Saves what is valid and changed; asks before it throws entries away. */
export function CancelButtons<Values extends FieldValues>({
  id,
  control,
  onCancel,
  onSave,
}: CancelButtonsProps<Values>) {
  const { t } = useTranslation();
  // Kept here and not in the form, so asking leaves the entries untouched.
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <FormButtons id={id} control={control} onCancel={() => setIsAsking(true)} onSave={onSave} />
      <CancelConfirmation
        show={isAsking}
        setShow={setIsAsking}
        title={t("cancel_appointment")}
        closeTitle={t("back")}
        onConfirm={onCancel}
      >
        <Typography>{t("Are you sure you want to cancel ?")}</Typography>
      </CancelConfirmation>
    </>
  );
}

import { useState } from "react";
import { type Control, type FieldValues, useFormState } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { Typography } from "#/components/foundation/Typography";
import { CancelConfirmation } from "#/components/overlays/CancelConfirmation";

interface CancelButtonsProps<Values extends FieldValues> {
  id: string;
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
  const { isValid, isDirty } = useFormState({ control });
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <CancelSaveDelete
        id={id}
        onCancel={() => setIsAsking(true)}
        onSave={isValid && isDirty ? onSave : undefined}
      />
      <CancelConfirmation
        show={isAsking}
        setShow={setIsAsking}
        title={t("cancel_appointment")}
        onConfirm={onCancel}
      >
        <Typography>{t("Are you sure you want to cancel ?")}</Typography>
      </CancelConfirmation>
    </>
  );
}

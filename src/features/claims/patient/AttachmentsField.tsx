/*
 * Connects the attachments of a reimbursement form to the block in which files are added and
 * removed. The form holds the list: the block shows its value and hands changes back to it, and an
 * empty list brings up a message below.
 */
import { type Control, useController, useFormState } from "react-hook-form";
import { useTranslation } from "react-i18next";
import { useInputStyles } from "#/components/foundation/inputStyles";
import { Typography } from "#/components/foundation/Typography";
import { AttachmentBlock } from "#/components/inputs/AttachmentBlock";
import type { ReimbursementDraft, ReimbursementEntries } from "./reimbursementRequest";

interface AttachmentsFieldProps {
  control: Control<ReimbursementDraft, unknown, ReimbursementEntries>;
  id: string;
}

/** The invoice and the proof of payment. That one is missing is said once something else was entered. */
export function AttachmentsField({ control, id }: AttachmentsFieldProps) {
  const { t } = useTranslation();
  const { field } = useController({ control, name: "attachments" });
  const styles = useInputStyles();
  // This is about the whole form, not only the attachments. An untouched form therefore shows no
  // error, but typing into another field while the list is empty brings the message up.
  const { isDirty } = useFormState({ control });
  return (
    <>
      <AttachmentBlock
        editable
        borderless
        id={id}
        size="xs"
        titleProps={{ textStyle: styles.label }}
        titleText={
          <>
            {t("ui.attachment_block.title")}
            <Typography style={styles.labelRequire}>*</Typography>
          </>
        }
        attachments={field.value}
        setAttachments={field.onChange}
      />
      {isDirty && field.value.length === 0 && (
        <Typography id={`${id}-error`} size="sm" family="ITALIC" color="error">
          {t("feature_claim.patient_reimbursement_request_add.attachments.required")}
        </Typography>
      )}
    </>
  );
}

/*
 * Keeps a working copy of a claim's documents that the user can open, extend, swap, thin out and
 * mark as validated. `given` holds the documents of the first render and never changes, while
 * `list` starts from it and takes the edits. Pickers and the viewer run asynchronously, so edits
 * are applied to the latest list, and opening goes back to `given` to find which original is
 * meant.
 */
import type { Attachment } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { AttachmentCard } from "#/components/inputs/AttachmentCard";
import { openAttachment, pickAttachments } from "#/components/inputs/attachmentFiles";
import { showUnexpectedError } from "#/core/showUnexpectedError";
import { SectionToValidate } from "./SectionToValidate";

interface SupportingInfoProps {
  /**
   * Only the starting value of `isValidated`; the validate button sets that state from then on.
   */
  validated: boolean;
  /** Those that the claim came with. */
  documents?: readonly Attachment[];
  /** Brings the content of one of them. */
  onResolveDocument?: (position: number) => Promise<Attachment | undefined>;
  editable?: boolean;
}

const ID = "featureclaim-claiminvoicedetail-supportinginfo";
const PDF = { types: ["application/pdf"] };

/** The documents behind a claim. Changes last as long as the screen. */
export function SupportingInfo({
  validated,
  documents = [],
  onResolveDocument,
  editable = true,
}: SupportingInfoProps) {
  const { t } = useTranslation();
  // A claim that is read again brings new copies of the same documents.
  const [given] = useState(documents);
  const [list, setList] = useState(given);
  const [isValidated, setIsValidated] = useState(validated);
  // Once validated, cards lose their replace and delete handlers but can still be opened.
  const canChange = editable && !isValidated;

  // The updater form matters: the list may change while the picker is open, and the new files must
  // join the current one.
  async function add() {
    const picked = await pickAttachments({ ...PDF, multiple: true });
    setList((latest) => [...latest, ...picked]);
  }

  // Takes the first file picked; when none comes back the list stays as it was.
  async function replace(position: number) {
    const [picked] = await pickAttachments(PDF);
    if (picked) setList((latest) => latest.map((other, index) => (index === position ? picked : other)));
  }

  async function open(document: Attachment) {
    // Matched by identity in `given`, not by place in `list`: with A and B given and A deleted, B
    // is card 0 but is still resolved as 1. A file picked here isn't in `given`, yields -1 and is
    // opened directly.
    const position = given.indexOf(document);
    const isWhole = document.data || document.url || position < 0;
    const found = isWhole ? document : await onResolveDocument?.(position);
    if (found) await openAttachment(found);
  }

  return (
    <SectionToValidate
      borderless
      id={ID}
      titleText={t("feature_claim.claim_invoice_detail.supporting_info.title")}
      subtitleText={t("feature_claim.claim_invoice_detail.supporting_info.subtitle")}
      placeholder={{
        icons: ["folder-2"],
        text: "feature_claim.claim_invoice_detail.supporting_info.no_file",
      }}
      isValidated={isValidated}
      validateTitle={t("feature_claim.claim_invoice_detail.supporting_info.validate")}
      validatedTitle={t("feature_claim.claim_invoice_detail.supporting_info.validated")}
      {...(editable && {
        onAdd: () => add().catch(showUnexpectedError),
        onValidate: () => setIsValidated(true),
      })}
    >
      {list.map((document, position) => {
        const id = `${ID}-${position}`;
        return (
          <AttachmentCard
            key={id}
            id={id}
            attachment={document}
            position={position}
            onOpen={() => open(document)}
            {...(canChange && {
              onReplace: () => replace(position).catch(showUnexpectedError),
              onDelete: () => setList((latest) => latest.filter((_, index) => index !== position)),
            })}
          />
        );
      })}
    </SectionToValidate>
  );
}

/*
 * Sums up an imaging study in a small card with its date and number of images, putting a dash
 * where either is unknown.
 */
import type { ImagingStudy } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { momentText } from "#/components/cards/recordTexts";
import { Card } from "#/components/foundation/Card";
import { FactColumns } from "#/components/foundation/FactColumns";
import { useLocalized } from "#/core/hooks/useLocalized";

/** The images that were taken. */
export function ImagingDispense({ id, item }: { id?: string; item: ImagingStudy }) {
  const { t } = useTranslation();
  const dateText = useLocalized(momentText);
  const { description, modality, started, numberOfInstances } = item;
  // Only a missing description gives way to the first modality's name. A count of 0 is shown as 0,
  // while an empty date text becomes a dash.
  return (
    <Card id={id} size="sm" title={description ?? modality?.[0]?.display}>
      <FactColumns
        facts={[
          { label: t("date"), value: dateText(started) || "—" },
          { label: t("images"), value: numberOfInstances ?? "—" },
        ]}
      />
    </Card>
  );
}

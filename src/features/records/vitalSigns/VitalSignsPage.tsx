/*
 * Shows the vital signs out of the record data that `OwnRecordPage` hands to its child function,
 * under a translated title.
 */
import { useTranslation } from "react-i18next";
import { OwnRecordPage } from "../OwnRecordPage";
import { RecordVitalSignList } from "./RecordVitalSignList";

export function VitalSignsPage() {
  const { t } = useTranslation();
  return (
    <OwnRecordPage title={t("vital_signs")}>
      {({ data }) => <RecordVitalSignList data={data.vitalSigns} />}
    </OwnRecordPage>
  );
}

/*
 * Shows the data that OwnRecordPage passes to its child function as a summary.
 */
import { useTranslation } from "react-i18next";
import { OwnRecordPage } from "../OwnRecordPage";
import { Summary } from "./Summary";

export function SummaryPage() {
  const { t } = useTranslation();
  return <OwnRecordPage title={t("summary")}>{({ data }) => <Summary data={data} />}</OwnRecordPage>;
}

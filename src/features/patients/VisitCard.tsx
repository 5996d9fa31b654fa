/*
 * Draws an encounter as a card with its start date, a status badge, the doctor and two facts, the
 * reason and the priority. The doctor comes from visitParties, as in the appointment table, which
 * also shares the status colour defined here.
 */
import type { Encounter } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Doctor } from "#/components/cards/Doctor";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { StatusBadge } from "#/components/cards/StatusBadge";
import { visitText } from "#/components/clinical/consultation/visitText";
import { FactColumns } from "#/components/foundation/FactColumns";
import { ItemCard } from "#/components/foundation/ItemCard";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { visitParties } from "./visitParties";

/** One visit of a patient: when, to whom, for what and how urgent. */
export function VisitCard({ item, value: _value, ...card }: ResourceCardProps<Encounter>) {
  // The hooks run before the return for a missing item, since their order must not depend on the
  // props.
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const labelOf = useLocalized(visitText);
  if (!item) return null;
  // `value` was taken out of `card` above, so the spread doesn't pass it to ItemCard. A reason or
  // priority without a text shows as "-".
  return (
    <ItemCard
      {...card}
      date={dateText(item.period?.start, "LL")}
      addon={<StatusBadge recordId={item.id} code={item.status} status={visitStatusColor(item)} />}
    >
      <Doctor
        missing
        borderless
        index={0}
        isPressable={false}
        id={`${item.id}-doctor`}
        item={visitParties(item).practitioner}
      />
      <FactColumns
        facts={[
          {
            label: t("feature_patient.ehr_patient_appointments.type"),
            value: labelOf(item.reasonCode?.[0]) || "-",
          },
          {
            label: t("feature_patient.ehr_patient_appointments.priority"),
            value: labelOf(item.priority) || "-",
          },
        ]}
      />
    </ItemCard>
  );
}

/**
 * Colours by status alone: "finished" gives "disabled", and any other status gives "primary".
 */
export const visitStatusColor = ({ status }: Encounter) => (status === "finished" ? "disabled" : "primary");

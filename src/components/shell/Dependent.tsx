/*
 * Draws the card of one person whose records the user follows, with name, age and state of access.
 * The access status decides where the patient data comes from: the Patient resource when access is
 * open, the user's list of records when it is pending or refused. The same status picks the badge,
 * and a closed record never gets the check mark, even if it is active.
 */
import type { Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Badge } from "#/components/foundation/Badge";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { textColor } from "#/components/foundation/textColor";
import { useConfig } from "#/core/hooks/useConfig";
import { useQuery } from "#/core/hooks/useQuery";
import { pathTo } from "#/core/pathTo";
import { calculateAge } from "#/fhir/dates";
import { FhirHumanName } from "#/fhir/humanName";
import type { PatientDependent } from "#/fhir/profileExtensions";
import { Icon } from "#/icons/Icon";
import { recordsService } from "#/services/recordsService";

type DependentProps = Omit<ItemCardProps, "children"> & { item: PatientDependent };

/**
 * Statuses that close a record. Whatever isn't a key here, including the empty default for a
 * missing status, counts as open.
 */
const CLOSED = new Map([
  ["pending", { status: "warning", text: "ui.dependent.access_pending" } as const],
  ["refused", { status: "error", text: "ui.dependent.access_refused" } as const],
]);

export function Dependent({
  item: { patientId, accessStatus = "", active },
  style,
  ...card
}: DependentProps) {
  const { t } = useTranslation();
  const config = useConfig();
  const closed = CLOSED.get(accessStatus);
  const isClosed = closed !== undefined;
  // isClosed is among the dependencies, so a grant of access runs the query again and reads the
  // full resource.
  const { data: patient } = useQuery(
    async (fhirSync) => {
      if (!isClosed) return fhirSync.get<Patient>(pathTo`Patient/${patientId}`);
      // Of a closed record the server tells in the list alone whose it is.
      const records = await recordsService.getRecords(fhirSync)();
      // Without a match the patient stays undefined, and the card falls back to the generic label
      // and shows no subtitle.
      return records?.find(({ id }) => id === patientId);
    },
    [patientId, isClosed],
  );
  const age = calculateAge(patient?.birthDate);

  return (
    <ItemCard
      {...card}
      id={patientId}
      icon="user-circle"
      title={FhirHumanName.fullName(patient?.name) || t("ui.patient_select.dependent.label")}
      subtitle={patient?.birthDate && `${age} ${t("ui.dependent.years", { count: age })}`}
      addon={
        !closed && active && <Icon name="check-circle" size={20} color={textColor(config, "secondary")} />
      }
      style={[{ marginTop: 0 }, style]}
    >
      {closed && (
        <Badge
          id={`ui-dependent-access-${patientId}`}
          type="bulk"
          status={closed.status}
          value={t(closed.text)}
          // Beside the name there is no room for it on a phone.
          containerStyle={{ alignSelf: "flex-end" }}
        />
      )}
    </ItemCard>
  );
}

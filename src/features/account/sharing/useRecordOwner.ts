/*
 * Finds the words for a record's owner: none for the user's own record, the full name for another
 * person's. Records are read only in the second case.
 */
import { useTranslation } from "react-i18next";
import { useDependents } from "#/core/hooks/useDependents";
import { useQuery } from "#/core/hooks/useQuery";
import { FhirHumanName } from "#/fhir/humanName";
import { recordsService } from "#/services/recordsService";

/** For the page's texts, which name the person unless the record is the user's own. */
export type Whose = { context?: "of"; patient?: string };

export function useRecordOwner(patientId: string | undefined): { isLoaded: boolean; whose: Whose } {
  const { t } = useTranslation();
  const dependents = useDependents();
  // A missing `patientId` means the user's own record, and so does the id of the dependents'
  // `self` entry.
  const isOwn = !patientId || dependents.some((entry) => entry.self && entry.patientId === patientId);
  const { data, isLoaded } = useQuery(
    async (fhirSync) => {
      if (isOwn) return undefined;
      // A failed reading only costs the name: `data` stays undefined and the general label for a
      // dependent is used.
      const records = await recordsService
        .getRecords(fhirSync)()
        .catch(() => undefined);
      return records?.find(({ id }) => id === patientId);
    },
    [patientId, isOwn],
  );
  if (isOwn) return { isLoaded: true, whose: {} };
  const patient = FhirHumanName.fullName(data?.name) || t("ui.patient_select.dependent.label");
  return { isLoaded, whose: { context: "of", patient } };
}

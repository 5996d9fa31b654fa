/*
 * Lists consultations that are to be billed and reports the chosen one through `onBill`. The
 * consultations are first narrowed by the app's search and then handed to ListWrapper, which gets
 * a card component and a mapping to table rows. Both ways of drawing name the patient through the
 * same function; rows receive the lookup of patients directly, cards through a context. An empty
 * input leads to a placeholder instead of a list.
 */
import type { Encounter, Patient } from "fhir/r4";
import { createContext, useContext } from "react";
import { useTranslation } from "react-i18next";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import type { Resolved } from "#/components/cards/resolved";
import { Badge } from "#/components/foundation/Badge";
import { Button } from "#/components/foundation/Button";
import { ItemCard } from "#/components/foundation/ItemCard";
import { Placeholder } from "#/components/foundation/Placeholder";
import { filterList } from "#/components/lists/filterList";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { useAppSearch } from "#/components/shell/useAppSearch";
import { useLocalized } from "#/core/hooks/useLocalized";
import { formatDate } from "#/fhir/dates";
import { FhirHumanName } from "#/fhir/humanName";
import { parseReference } from "#/fhir/references";

/**
 * Looked up with the second part of a parsed reference, so the keys must be bare patient ids: "12"
 * for "Patient/12", not the whole reference.
 */
type PatientsById = Readonly<Record<string, Patient>>;

export interface ToBillListProps {
  data: readonly Encounter[];
  /** For consultations that came without their patient. */
  patientOptions?: PatientsById;
  /**
   * Called by the list as its `onDetail` and by the button in a table row, so opening a
   * consultation and billing it are the same action here.
   */
  onBill: (encounter: Encounter) => void;
  /** Off where the page around the list has the search field. */
  searchable?: boolean;
}

/**
 * The patient embedded in the subject wins over the one in `patients`. The default `{}` lets
 * callers pass undefined when they have no lookup.
 */
function patientName({ subject }: Encounter, patients: PatientsById = {}): string {
  const patient =
    (subject as Resolved<Patient> | undefined)?.resource ?? patients[parseReference(subject)[1]];
  // The reference's display text is used just when neither source has a patient, and a
  // consultation without a subject ends up with an empty name.
  return patient ? FhirHumanName.fullName(patient.name) : (subject?.display ?? "");
}

/**
 * Carries the lookup to the cards, which ListWrapper creates without knowing of it. Outside the
 * provider the value is undefined, and names then come from the consultation alone.
 */
const PatientsContext = createContext<PatientsById | undefined>(undefined);

/** Consultations that no invoice bills yet. */
export function ToBillList({ data, patientOptions, onBill, searchable = true }: ToBillListProps) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const { search } = useAppSearch();
  // Placed after the hooks so that they run in the same order whether or not there is data. It
  // looks at the unfiltered input: a search without matches doesn't show this placeholder but
  // passes an empty list on.
  if (data.length === 0) {
    return (
      <Placeholder
        id="featureinvoice-tobilllist-placeholder"
        bordered={false}
        size="lg"
        icons={["billing"]}
        text="nothing_to_bill"
      />
    );
  }

  // The same name and date format that the table shows, so users can search for what they read
  // there.
  const searchedTexts = (encounter: Encounter) => [
    patientName(encounter, patientOptions),
    dateText(encounter.period?.start, "LLL"),
  ];
  // Runs whatever the `searchable` prop says, so a search field elsewhere on the page still
  // narrows the list. That prop just controls the wrapper: false is passed on as it is, while true
  // becomes undefined and leaves the choice to ListWrapper.
  const found = filterList(data, { search, searchable: true, searchedTexts });
  return (
    <PatientsContext value={patientOptions}>
      <ListWrapper
        id="featureinvoice-tobilllist"
        searchable={searchable ? undefined : false}
        searchedTexts={searchedTexts}
        data={found}
        itemLabel={t("consultations")}
        onDetail={onBill}
        CardComponent={EncounterToBill}
        tableMapFn={(encounter) => ({
          date: dateText(encounter.period?.start, "LLL"),
          patient: patientName(encounter, patientOptions),
          status: (
            <Badge id={`${encounter.id}-status`} type="bulk" status="warning" value={t(encounter.status)} />
          ),
          action: (
            <Button
              id={`featureinvoice-tobilllist-bill-${encounter.id}`}
              size="sm"
              color="secondary"
              icon="billing"
              title={t("bill_it")}
              onPress={() => onBill(encounter)}
            />
          ),
        })}
        fields={[
          { key: "date", label: t("date"), width: 245 },
          { key: "patient", label: t("patient") },
          { key: "status", label: t("status"), width: 140 },
          { key: "action", label: "", width: 140 },
        ]}
      />
    </PatientsContext>
  );
}

/**
 * `value` is taken out so that it isn't spread into ItemCard with the other props. The props set
 * after the spread replace any of the same name from the list, and a missing item leaves the title
 * undefined.
 */
function EncounterToBill({ item, value: _value, ...card }: ResourceCardProps<Encounter>) {
  const { t } = useTranslation();
  const dateText = useLocalized(formatDate);
  const patients = useContext(PatientsContext);
  return (
    <ItemCard
      {...card}
      id={`featureinvoice-tobilllist-card-${item?.id}`}
      icon="folder-favorite"
      date={dateText(item?.period?.start, "LLL")}
      title={item && patientName(item, patients)}
      addon={
        <Badge
          id={`featureinvoice-tobilllist-badge-${item?.id}`}
          type="bulk"
          status="warning"
          value={t("to_bill")}
        />
      }
    />
  );
}

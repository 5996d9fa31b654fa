import type { MedicationRequest, Reference } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { TextArea } from "#/components/inputs/TextArea";
import { Select } from "#/components/pickers/Select";
import { useValue } from "#/core/hooks/useValue";
import { displayCodeableConcept } from "#/fhir/display";
import { useFacilityDepartments } from "#/services/facility/useFacilityDepartments";
import { recordKey, useUnsavedWork } from "../block/unsavedWork";

interface Props {
  list: readonly MedicationRequest[];
  save: (item: MedicationRequest, fields: Partial<MedicationRequest>) => unknown;
  editable: boolean;
}

/** The service that the first request with one is asked of; there is one for all. */
export function destinationOf(list: readonly MedicationRequest[]): Reference | undefined {
  const reference = list.find(({ performer }) => performer?.reference)?.performer?.reference;
  return reference ? { reference } : undefined;
}

/** The department that shall provide what is prescribed. */
export function DestinationService({ list, save, editable }: Props) {
  const { t } = useTranslation();
  const { options } = useFacilityDepartments();
  const work = useUnsavedWork();
  const [first] = list;
  const unsaved = useValue(work.entries[first ? recordKey(work, first) : ""].typed.performer);
  const performer = list.find((request) => request.performer?.reference)?.performer;
  // A choice that couldn't be stored is what the cards' own save would store.
  const destination = ((editable && unsaved) as Reference | undefined)?.reference ?? performer?.reference;
  const look = { id: "ui-medicationrequestblock-performer", label: t("destination_service") };

  // A choice would be kept nowhere.
  if (list.length === 0) return null;

  function change(reference: string) {
    for (const request of list) save(request, { performer: { reference } });
  }

  if (editable) {
    return (
      <Select
        bordered
        {...look}
        name="performer"
        placeholder={t("destination_service_placeholder")}
        value={destination ?? ""}
        options={options}
        onChange={change}
      />
    );
  }
  const name = displayCodeableConcept(destination ?? "", options) || performer?.display;
  return name ? <TextArea {...look} value={name} /> : null;
}

/*
 * Draws healthcare services as a searchable table with a name and a type column. The type labels
 * are localized once and used both for the cells and for the filter's choices, so a chosen filter
 * text is one that occurs in a row. Given onDelete, a row also gets a delete button in a narrow
 * third column; without it the list can only be read and, with onAdd, added to.
 */
import type { HealthcareService } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Service } from "#/components/cards/catalogueCards";
import { ActionButton } from "#/components/foundation/ActionButton";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { useLocalized } from "#/core/hooks/useLocalized";
import { labelsOf } from "#/fhir/display";
import { columnChoices } from "./columnChoices";

interface ServiceListProps {
  data: HealthcareService[];
  onAdd?: () => void;
  /** Removes a service at once. */
  onDelete?: (service: HealthcareService) => unknown;
}

const shownTexts = ({ name, type }: HealthcareService) => [name, labelsOf(type)];

/** What a facility or a department offers. */
export function ServiceList({ data, onAdd, onDelete }: ServiceListProps) {
  const { t } = useTranslation();
  const labels = useLocalized(labelsOf);
  // A service that isn't stored yet has no id, so its button's id ends in "undefined" and may
  // occur more than once; the press still reaches the right record, as it passes on the service
  // itself.
  const row = (service: HealthcareService) => ({
    type: labels(service.type),
    action: onDelete && (
      <ActionButton
        id={`featureorganization-servicelist-${service.id}`}
        type="clear"
        icon="delete"
        color="warning"
        aria-label={`${t("delete")} ${service.name}`}
        onPress={() => onDelete(service)}
      />
    ),
  });

  return (
    <ListWrapper
      contextualSearch
      id="featureorganization-servicelist"
      data={data}
      CardComponent={Service}
      searchedTexts={useLocalized(shownTexts)}
      onAdd={onAdd}
      tableMapFn={row}
      fields={[
        {
          key: "name",
          label: t("feature_organization.service_list.name"),
          numberOfLines: 3,
          orderBy: "name",
        },
        {
          key: "type",
          label: t("feature_organization.service_list.type"),
          orderBy: "type",
          filter: columnChoices(data.map(({ type }) => labels(type))),
        },
        onDelete && { key: "action", label: "", width: 40 },
      ]}
    />
  );
}

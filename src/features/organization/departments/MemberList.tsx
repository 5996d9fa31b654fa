/*
 * Lists a department's members as cards or as table rows, with search, sorting and a filter by
 * specialty. memberTexts, localized by a hook, supplies the texts for both forms and for the
 * search, so they agree with one another. Opening a member calls onDetail with the whole record.
 */
import type { PractitionerRole } from "fhir/r4";
import { useTranslation } from "react-i18next";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Button } from "#/components/foundation/Button";
import { ItemCard } from "#/components/foundation/ItemCard";
import { ListWrapper } from "#/components/lists/ListWrapper";
import { useLocalized } from "#/core/hooks/useLocalized";
import { columnChoices } from "./columnChoices";
import { memberTexts } from "./member";

interface MemberListProps {
  departmentId?: string;
  data: PractitionerRole[];
  onAdd: () => void;
  onDetail: (member: PractitionerRole) => void;
}

/**
 * Searches all texts of a member, so a card can match by a text that it doesn't show.
 */
const shownTexts = (member: PractitionerRole) => Object.values(memberTexts(member));

/** Who works in a department. */
export function MemberList({ departmentId, data, onAdd, onDetail }: MemberListProps) {
  const { t } = useTranslation();
  const textsOf = useLocalized(memberTexts);
  // Builds the cells of a table row. Their keys must match those in `fields` below, which also use
  // them for sorting. The button has an icon alone, so the member's name serves as its accessible
  // label.
  const row = (member: PractitionerRole) => ({
    ...textsOf(member),
    action: (
      <Button
        id={`${departmentId}-${member.id}`}
        type="clear"
        icon="export-square"
        color="secondary"
        aria-label={textsOf(member).name}
        onPress={() => onDetail(member)}
      />
    ),
  });

  // The specialty filter takes its choices from the members in `data`, in the same localized form
  // as the cells.
  return (
    <ListWrapper
      contextualSearch
      id="featureorganization-departmentdetail-members"
      data={data}
      CardComponent={MemberCard}
      searchedTexts={useLocalized(shownTexts)}
      onAdd={onAdd}
      onDetail={onDetail}
      tableMapFn={row}
      fields={[
        { key: "name", label: t("feature_organization.department_detail.name"), orderBy: "name" },
        {
          key: "specialty",
          label: t("feature_organization.department_detail.specialty"),
          numberOfLines: 3,
          orderBy: "specialty",
          filter: columnChoices(data.map((member) => textsOf(member).specialty)),
        },
        {
          key: "order_number",
          label: t("feature_organization.department_detail.order_number"),
          orderBy: "order_number",
        },
        { key: "action", label: "", width: 40 },
      ]}
    />
  );
}

/**
 * Takes `value` out so that it isn't passed on to ItemCard. Without an item, title and subtitle
 * stay undefined.
 */
function MemberCard({ item, value: _value, ...card }: ResourceCardProps<PractitionerRole>) {
  const textsOf = useLocalized(memberTexts);
  const { name, specialty } = item ? textsOf(item) : {};
  return <ItemCard {...card} icon="staff" title={name} subtitle={specialty} />;
}

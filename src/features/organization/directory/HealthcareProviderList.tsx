/*
 * Lists facilities with a search and shows the selected one beside the list. The wrapper gives a
 * detail component nothing but its item, so the actions travel by context from the list to
 * SelectedFacility, which hands them on as props.
 */
import type * as Fhir from "fhir/r4";
import { useContext } from "react";
import { Organization } from "#/components/cards/catalogueCards";
import { MasterDetailWrapper } from "#/components/lists/MasterDetailWrapper";
import { facilityTexts } from "#/components/organization/facilityTexts";
import { useLocalized } from "#/core/hooks/useLocalized";
import { type DirectoryActions, DirectoryActionsContext } from "./directoryActions";
import { HealthcareProviderDetail } from "./HealthcareProviderDetail";

type HealthcareProviderListProps = DirectoryActions & {
  data: Fhir.Organization[];
  /** A facility was pressed where there is no room for its detail. */
  onDetail: (facility: Fhir.Organization) => void;
};

export function HealthcareProviderList({ data, onDetail, ...actions }: HealthcareProviderListProps) {
  return (
    <DirectoryActionsContext value={actions}>
      <MasterDetailWrapper
        data={data}
        CardComponent={Organization}
        DetailComponent={SelectedFacility}
        searchedTexts={useLocalized(facilityTexts)}
        onDetail={onDetail}
      />
    </DirectoryActionsContext>
  );
}

/**
 * Stands outside the list so that it stays the same component from render to render; one defined
 * inside would be new each time, and React would mount the detail again.
 */
function SelectedFacility({ item }: { item: Fhir.Organization }) {
  return <HealthcareProviderDetail organization={item} {...useContext(DirectoryActionsContext)} />;
}

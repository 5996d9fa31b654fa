import type { ServiceRequest, Specimen } from "fhir/r4";
import { useState } from "react";
import { Container } from "#/components/foundation/Container";
import { List } from "#/components/lists/List";
import { Test } from "#/components/orders/Test";
import { RecordTestDetail } from "#/features/records/tests/RecordTestDetail";
import { FHIR_SYSTEM, SERVICE_REQUEST } from "#/fhir/constants";
import { codeableConceptCode } from "#/fhir/display";
import { SPECIMEN_TYPES, type SpecimenPayload } from "#/fhir/specimens";
import { resolvedRecord } from "../../host/resolved";
import { useHost } from "../../host/useHost";
import { BackButton } from "../../page/BackButton";
import type { Screen } from "../../screen";

const TESTS: string[] = [SERVICE_REQUEST.LAB_ANALYSIS, SERVICE_REQUEST.IMAGING_STUDY];

const isTest = ({ category }: ServiceRequest) =>
  category?.some((concept) => TESTS.includes(codeableConceptCode(concept)));

const specimenOf = ({ type, bodySite, quantity, ...specimen }: SpecimenPayload): Specimen => ({
  resourceType: "Specimen",
  type: type in SPECIMEN_TYPES ? { coding: [{ system: FHIR_SYSTEM.SNOMED_CT, code: type }] } : { text: type },
  collection: {
    collectedDateTime: specimen.collectedDateTime,
    ...(bodySite && { bodySite: { coding: [bodySite] } }),
    ...(quantity && { quantity: { ...quantity, unit: quantity.code } }),
  },
});

/** The tests that were asked for: each is accepted, carried out and reported on. */
function Tests() {
  const { data, onSave } = useHost("ServiceRequest");
  const specimens = useHost("Specimen");
  const [openedId, setOpenedId] = useState<string>();
  const tests = data.filter(isTest).map(resolvedRecord);
  const opened = tests.find(({ id }) => id === openedId);

  async function collect(test: ServiceRequest, payload: SpecimenPayload) {
    const specimen = await specimens.onAdd(specimenOf(payload));
    if (!specimen) return false;
    return onSave({
      ...test,
      specimen: [...(test.specimen ?? []), { reference: `Specimen/${specimen.id}` }],
    });
  }

  return (
    <Container scrollEnabled>
      {opened ? (
        <>
          <BackButton list="tests" onPress={() => setOpenedId(undefined)} />
          <RecordTestDetail
            item={opened}
            setItem={onSave}
            onCollectSpecimen={(payload) => collect(opened, payload)}
          />
        </>
      ) : (
        <List data={tests} CardComponent={Test} onDetail={({ id }) => setOpenedId(id)} />
      )}
    </Container>
  );
}

export const screen: Screen = { title: "Tests", tenants: ["ehr", "insurer"], Component: Tests };

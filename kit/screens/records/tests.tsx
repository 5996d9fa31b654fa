/*
 * Lists the service requests that are tests and opens one to work on. Ordinary edits go through
 * the host's onSave. A collected specimen takes another path, which writes two records to the
 * host's memory: the specimen, and the test that refers to it.
 */
import type { ServiceRequest, Specimen } from "fhir/r4";
import { useState } from "react";
import { Container } from "#/components/foundation/Container";
import { List } from "#/components/lists/List";
import { Test } from "#/components/orders/Test";
import { RecordTestDetail } from "#/features/records/tests/RecordTestDetail";
import { isTest } from "#/fhir/categories";
import { FHIR_SYSTEM } from "#/fhir/constants";
import { examinationName } from "#/fhir/orderNames";
import { getReferenceString } from "#/fhir/references";
import { SPECIMEN_TYPES, type SpecimenPayload } from "#/fhir/specimens";
import { fetch } from "#/services/fetch";
import { changeRecord, keepRecord } from "../../host/memory";
import { answerLater } from "../../host/pace";
import { resolvedRecord } from "../../host/resolved";
import { useHost } from "../../host/useHost";
import { BackButton } from "../../page/BackButton";
import type { Screen } from "../../screen";

/**
 * A type found among the keys of SPECIMEN_TYPES becomes a SNOMED CT coding, and another one is
 * kept as text. Body site and quantity are left out when not given. The quantity's code doubles as
 * its unit: a code "mL" also gives the unit "mL".
 */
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
  const [openedId, setOpenedId] = useState<string>();
  const tests = data.filter(isTest).map(resolvedRecord);
  const opened = tests.find(({ id }) => id === openedId);

  const collect = ({ id = "" }: ServiceRequest, payload: SpecimenPayload) =>
    fetch(() =>
      answerLater(() => {
        // The specimen has to be stored first, since the payload carries no id and the reference
        // is made from the stored record.
        const reference = getReferenceString(keepRecord(specimenOf(payload)));
        // Starts from the test that changeRecord hands over, not from the opened one, which went
        // through resolvedRecord. Earlier specimens are kept: a test with one ends up with two.
        return changeRecord("ServiceRequest", id, (test) => ({
          ...test,
          specimen: [...(test.specimen ?? []), { reference }],
        }));
      }),
    );

  return (
    <Container scrollEnabled detail={Boolean(opened)}>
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
        <List
          data={tests}
          searchedTexts={(test) => [examinationName(test)]}
          CardComponent={Test}
          onDetail={({ id }) => setOpenedId(id)}
        />
      )}
    </Container>
  );
}

export const screen: Screen = { title: "Tests", tenants: ["ehr", "insurer"], Component: Tests };

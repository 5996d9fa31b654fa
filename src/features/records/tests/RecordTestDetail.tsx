/*
 * Shows one test order in two parts, what was requested and what was found, under a banner with
 * the actions open to the user. The kind of tenant and the state of the test decide what may be
 * edited. Saves from the banner, the specimens and the results all run through the single save
 * made here, and unsaved results are made known to the banner's actions.
 */
import type { Organization as OrganizationRecord, ServiceRequest } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ImagingRequestBlock, LabRequestBlock } from "#/components/clinical/requests/ServiceRequestBlock";
import { TestDispenseList } from "#/components/clinical/results/TestDispenseList";
import { isImagingTest } from "#/components/clinical/results/testReport";
import { useUnsavedResults } from "#/components/clinical/results/useUnsavedResults";
import type { HostAnswer } from "#/components/foundation/succeeds";
import { useRecordSaves } from "#/components/foundation/useRecordSaves";
import { SpecimenCollection } from "#/components/orders/SpecimenCollection";
import { Test } from "#/components/orders/Test";
import { useConfig } from "#/core/hooks/useConfig";
import type { SpecimenPayload } from "#/fhir/specimens";
import { DetailSection } from "../DetailSection";
import { OrderDetail } from "../orders/OrderDetail";
import { OrderParties } from "../orders/OrderParties";
import { orderActions, type SaveOrder } from "../orders/orderActions";
import { canEnterResults, mayHaveResults, specimensOf } from "./testResults";

interface RecordTestDetailProps {
  item?: ServiceRequest;
  /** Among whom the patient may choose. */
  providers?: readonly OrganizationRecord[];
  /**
   * Without it the results get no onSave, and a save from elsewhere has nothing to call.
   */
  setItem?: SaveOrder<ServiceRequest>;
  /** Records the specimen with the test, and answers with the test as it then is. */
  onCollectSpecimen?: (specimen: SpecimenPayload) => HostAnswer<ServiceRequest>;
}

/** One test: what it is for, and what it has found. */
export const RecordTestDetail = ({ item, ...host }: RecordTestDetailProps) =>
  item ? <TestDetail {...host} item={item} /> : null;

/**
 * Split from RecordTestDetail so that its hooks run only with a test at hand.
 */
function TestDetail({
  item,
  providers = [],
  setItem,
  onCollectSpecimen,
}: RecordTestDetailProps & { item: ServiceRequest }) {
  const { t } = useTranslation();
  const { type: tenantType } = useConfig();
  // One shared save for the whole page, bound to the test as it now stands.
  const save = useRecordSaves(item, (test: ServiceRequest) => setItem?.(test));

  // Both must hold: the tenant is an "ehr", and the test itself is at a stage that takes results.
  const isEditable = tenantType === "ehr" && canEnterResults(item);
  // The hook stands before the && on purpose: the other way round it would be skipped for a test
  // that can't be edited, and hooks must run in the same order on each render. What is left typed
  // counts only while it could still be saved.
  const hasUnsaved = useUnsavedResults(item) && isEditable;
  // The outcome is false for a test that can't have results yet. Specimens need an "ehr" tenant
  // and a handler; collecting one passes the test on unchanged and lets onCollectSpecimen do the
  // storing through "by", so its answer takes the usual way of a save.
  return (
    <OrderDetail
      banner={<Test item={item} actions={orderActions(item, { tenantType, providers, save, hasUnsaved })} />}
      detailsLabel="feature_record.record_test_detail.details"
      details={
        <>
          <OrderParties order={item} />
          <DetailSection title={t("feature_record.record_test_detail.exam")}>
            {isImagingTest(item) ? (
              <ImagingRequestBlock.Item imagingRequest={item} />
            ) : (
              <LabRequestBlock.Item labRequest={item} />
            )}
          </DetailSection>
        </>
      }
      outcomeLabel="feature_record.record_test_detail.results"
      outcome={
        mayHaveResults(item) && (
          <>
            {tenantType === "ehr" && onCollectSpecimen && (
              <SpecimenCollection
                specimens={specimensOf(item)}
                editable={isEditable}
                onCollect={(specimen) => save((test) => test, { by: () => onCollectSpecimen(specimen) })}
              />
            )}
            <TestDispenseList item={item} editable={isEditable} onSave={setItem && save} />
          </>
        )
      }
    />
  );
}

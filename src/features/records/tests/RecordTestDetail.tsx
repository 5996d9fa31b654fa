import type { Organization as OrganizationRecord, ServiceRequest } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ImagingRequestBlock, LabRequestBlock } from "#/components/clinical/requests/ServiceRequestBlock";
import { TestDispenseList } from "#/components/clinical/results/TestDispenseList";
import { isImagingTest } from "#/components/clinical/results/testReport";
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
  setItem?: SaveOrder<ServiceRequest>;
  /** A truthy result means that the specimen was recorded. */
  onCollectSpecimen?: (specimen: SpecimenPayload) => Promise<unknown>;
}

/** One test: what it is for, and what it has found. */
export function RecordTestDetail({ item, providers = [], ...host }: RecordTestDetailProps) {
  const { t } = useTranslation();
  const { type: tenantType } = useConfig();
  if (!item) return null;

  const isEditable = tenantType === "ehr" && canEnterResults(item);
  return (
    <OrderDetail
      banner={
        <Test item={item} actions={orderActions(item, { tenantType, providers, save: host.setItem })} />
      }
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
            {tenantType === "ehr" && host.onCollectSpecimen && (
              <SpecimenCollection
                specimens={specimensOf(item)}
                editable={isEditable}
                onCollect={host.onCollectSpecimen}
              />
            )}
            <TestDispenseList item={item} editable={isEditable} onSave={host.setItem} />
          </>
        )
      }
    />
  );
}

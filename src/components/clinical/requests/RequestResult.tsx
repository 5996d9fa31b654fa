/*
 * Adds a button to a request that opens its results in a full-screen modal, and renders nothing
 * while the request contains none. The results are read from the request's contained resources:
 * the first imaging study gets its own card, and TestDispenseList receives the whole request.
 */
import type { FhirResource, ImagingStudy, ServiceRequest } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Button } from "#/components/foundation/Button";
import { Modal } from "#/components/overlays/Modal";
import { TestDispenseList } from "../results/TestDispenseList";
import { isImagingTest } from "../results/testReport";
import { ImagingDispense } from "./ImagingDispense";

interface Props {
  request: ServiceRequest;
  idOf: (part: string) => string;
}

const isResult = ({ resourceType }: FhirResource) =>
  resourceType === "DiagnosticReport" || resourceType === "ImagingStudy";

/** Opens what the requested examination has found, once the request holds it. */
export function RequestResult({ request, idOf }: Props) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const results = request.contained?.filter(isResult) ?? [];
  // This return must stay below the hooks, since React needs them called in the same order on each
  // render.
  if (results.length === 0) return null;

  // The wording and the button's id follow the kind of request, not the results, so an imaging
  // request with only a report still says imaging.
  const isImaging = isImagingTest(request);
  const title = isImaging ? t("ui.imaging_request_block.result") : t("ui.lab_request_block.result");
  const study = results.find((result): result is ImagingStudy => result.resourceType === "ImagingStudy");
  return (
    <>
      <Button
        type="clear"
        size="sm"
        color="secondary"
        icon="export-square"
        id={idOf(isImaging ? "imagingstudy" : "labresult")}
        title={title}
        onPress={() => setIsOpen(true)}
        buttonStyle={IN_LINE}
      />
      <Modal fullScreen show={isOpen} setShow={setIsOpen} title={title}>
        {study && <ImagingDispense id={idOf("imagingdispense")} item={study} />}
        <TestDispenseList item={request} />
      </Modal>
    </>
  );
}

/** With the facts above it. */
const IN_LINE = { paddingHorizontal: 0 };

/*
 * Draws and edits one service request, with the kind deciding its labels, its codes and whether it
 * has a body site and a destination. useRecordCard holds the editing state, and its field and part
 * give each input its value, handlers and id. Results hang on the card as an addon, and a
 * forbidden request is announced above the fields by its name.
 */
import type { ServiceRequest } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { Alert } from "#/components/foundation/Alert";
import { Ranked } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { useLocalized } from "#/core/hooks/useLocalized";
import { relatedDiagnosisOptions } from "#/fhir/consultation";
import { examinationName } from "#/fhir/orderNames";
import { isForbidden } from "#/fhir/orderWorkflow";
import { conceptKey } from "#/fhir/pickedCodings";
import { CodedField } from "../block/CodedField";
import { CodedListField } from "../block/CodedListField";
import { EntryField } from "../block/EntryField";
import { RecordCard } from "../block/RecordCard";
import { ReferencesField } from "../block/ReferencesField";
import { type RecordCardProps, useRecordCard } from "../block/useRecordCard";
import { FurtherFacts } from "../FurtherFacts";
import { Destination } from "./Destination";
import { RequestResult } from "./RequestResult";
import type { ServiceRequestKind } from "./serviceRequestKinds";
import { useRequestCodes } from "./useRequestCodes";

interface Props extends RecordCardProps<ServiceRequest> {
  kind: ServiceRequestKind;
}

/** One ordered examination or admission. */
export function ServiceRequestCard({ kind, ...props }: Props) {
  const { diagnosis, consultation } = props;
  const { t } = useTranslation();
  const codes = useRequestCodes(kind);
  const nameOf = useLocalized(examinationName);
  const bodySites = useCodeSystem("body-site");
  const diagnoses = useLocalized(relatedDiagnosisOptions)(consultation);
  const card = useRecordCard(props, {
    stem: kind.stem,
    fields: ["code", "performer", "bodySite", "patientInstruction", "reasonReference"],
    // Answers the reason for refusing the draft, or undefined when it may be stored; a request
    // without a code is refused.
    refusal: ({ code }) => (conceptKey(code) ? undefined : "no_service_selected"),
    failure: kind.failures.update,
  });
  const { item, field, part } = card;
  // Translates the label and placeholder keys of a kind's field, so that both can be spread into
  // an input.
  const texts = ({ label, placeholder }: ServiceRequestKind["code" | "instructions"]) => ({
    label: t(label),
    placeholder: t(placeholder),
  });
  const destination = field("performer");
  // Only kinds with a body site have a destination. When editable it is offered even if empty;
  // otherwise it needs a reference. Destination leaves an empty reference after clearing, and the
  // double negation turns that into false, as the empty string itself would otherwise end up among
  // the rendered children.
  const hasDestination = kind.bodySite && (destination.editable || !!destination.value?.[0]?.reference);

  // In the inputs the field's props are spread first, so the texts, codes and ids that follow take
  // precedence. The diagnoses appear only where diagnosis is set, and FurtherFacts is told so
  // through isReasonShown.
  return (
    <RecordCard card={card} addon={<RequestResult request={item} idOf={part} />}>
      {isForbidden(item) && <Alert color="error" text={nameOf(item)} />}
      <FieldRow>
        <Ranked as="title">
          <CodedField
            {...field("code")}
            {...texts(kind.code)}
            codes={codes}
            id={part(kind.code.id)}
            name="code"
          />
        </Ranked>
        {hasDestination && <Destination {...destination} id={part("performer")} />}
      </FieldRow>
      {kind.bodySite && (
        <CodedListField
          {...field("bodySite")}
          {...texts(kind.bodySite)}
          codes={bodySites}
          id={part("bodysite")}
          name="body_site"
        />
      )}
      <EntryField
        {...field("patientInstruction")}
        {...texts(kind.instructions)}
        transcript
        lines={4}
        id={part("additionalinstructions")}
        name="additional_instructions"
      />
      {diagnosis && (
        <ReferencesField
          {...field("reasonReference")}
          {...texts(kind.diagnoses)}
          options={diagnoses}
          id={part("relateddiagnostics")}
          name="related_diagnostics"
        />
      )}
      <FurtherFacts record={item} isReasonShown={diagnosis} />
    </RecordCard>
  );
}

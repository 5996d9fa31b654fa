/*
 * Turns three kinds of service request into blocks for a consultation: laboratory, imaging and
 * hospitalization. Each kind is paired once with a card component and wrapped by requestKind into
 * the description that ClinicalBlock works from. The exported blocks only rename their list of
 * requests to items and pass on the matching pair; ServiceRequestBlock then adds the codes and the
 * category system. The laboratory and imaging blocks also carry an Item, which draws a single
 * request without the block.
 */
import type { ServiceRequest } from "fhir/r4";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { ClinicalBlock, type ClinicalBlockProps } from "../block/ClinicalBlock";
import type { ClinicalKind } from "../block/ClinicalKind";
import type { RecordCardProps } from "../block/useRecordCard";
import { newRequest, type RequestOptions } from "./newRequest";
import { ServiceRequestCard } from "./ServiceRequestCard";
import {
  HOSPITALIZATION_REQUEST,
  IMAGING_REQUEST,
  LAB_REQUEST,
  type ServiceRequestKind,
} from "./serviceRequestKinds";
import { useRequestCodes } from "./useRequestCodes";

type BlockProps = Omit<ClinicalBlockProps<ServiceRequest>, "compact" | "unaddable" | "subject">;
/**
 * The record is left out because each Item takes it under a name of its own.
 */
type CardProps = Omit<RecordCardProps<ServiceRequest>, "item">;

type RequestKind = ClinicalKind<ServiceRequest, RequestOptions>;

/**
 * Everything that differs between the kinds comes from kind, apart from the card, which has to be
 * a component that already knows its kind.
 */
const requestKind = (kind: ServiceRequestKind, Card: RequestKind["Card"]): RequestKind => ({
  stem: kind.stem,
  title: kind.title,
  Card,
  adding: { id: () => `${kind.stem}-temp`, placeholder: kind.add },
  // The picked concept becomes the request's code, which ServiceRequestCard requires.
  create: (added) => newRequest(added, kind.category, added.concept),
  failures: kind.failures,
});

/**
 * The cards are defined at module level because React would remount a component created anew
 * during rendering, and its state would be lost.
 */
const LabRequestCard = (card: RecordCardProps<ServiceRequest>) => (
  <ServiceRequestCard {...card} kind={LAB_REQUEST} />
);
const ImagingRequestCard = (card: RecordCardProps<ServiceRequest>) => (
  <ServiceRequestCard {...card} kind={IMAGING_REQUEST} />
);
const HospitalizationRequestCard = (card: RecordCardProps<ServiceRequest>) => (
  <ServiceRequestCard {...card} kind={HOSPITALIZATION_REQUEST} />
);

/**
 * These have to follow the cards, which are constants and can't be read before they are
 * initialised.
 */
const LAB_REQUESTS = requestKind(LAB_REQUEST, LabRequestCard);
const IMAGING_REQUESTS = requestKind(IMAGING_REQUEST, ImagingRequestCard);
const HOSPITALIZATION_REQUESTS = requestKind(HOSPITALIZATION_REQUEST, HospitalizationRequestCard);

/**
 * The two must belong together: kind decides which codes are offered, block which card and texts
 * are used.
 */
interface Props extends BlockProps {
  kind: ServiceRequestKind;
  block: RequestKind;
  items?: ServiceRequest[];
}

function ServiceRequestBlock({ kind, block, ...props }: Props) {
  const codes = useRequestCodes(kind);
  // The system reaches newRequest through options and ends up in the category of a new request.
  const { url: categorySystem } = useCodeSystem("servicerequest-category");
  return <ClinicalBlock {...props} kind={block} codes={codes} options={{ categorySystem }} />;
}

type LabRequestBlockProps = BlockProps & { labRequests?: ServiceRequest[] };

/** The laboratory examinations that a consultation orders. */
export const LabRequestBlock = ({ labRequests, ...block }: LabRequestBlockProps) => (
  <ServiceRequestBlock {...block} kind={LAB_REQUEST} block={LAB_REQUESTS} items={labRequests} />
);

// Renders the same card as the block does, so a request looks alike in both places.
LabRequestBlock.Item = ({ labRequest, ...card }: CardProps & { labRequest: ServiceRequest }) => (
  <LabRequestCard {...card} item={labRequest} />
);

type ImagingRequestBlockProps = BlockProps & { imagingRequests?: ServiceRequest[] };

/** The imaging examinations that a consultation orders. */
export const ImagingRequestBlock = ({ imagingRequests, ...block }: ImagingRequestBlockProps) => (
  <ServiceRequestBlock {...block} kind={IMAGING_REQUEST} block={IMAGING_REQUESTS} items={imagingRequests} />
);

ImagingRequestBlock.Item = ({ imagingRequest, ...card }: CardProps & { imagingRequest: ServiceRequest }) => (
  <ImagingRequestCard {...card} item={imagingRequest} />
);

type HospitalizationRequestBlockProps = BlockProps & { hospitalizationRequests?: ServiceRequest[] };

/** The hospital admissions that a consultation asks for. */
export const HospitalizationRequestBlock = ({
  hospitalizationRequests,
  ...block
}: HospitalizationRequestBlockProps) => (
  <ServiceRequestBlock
    {...block}
    kind={HOSPITALIZATION_REQUEST}
    block={HOSPITALIZATION_REQUESTS}
    items={hospitalizationRequests}
  />
);

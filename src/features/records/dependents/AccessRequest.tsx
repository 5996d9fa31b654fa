import { useQuery } from "#/core/hooks/useQuery";
import type { GuardianshipRequest } from "#/services/recordsService";
import { sharingService } from "#/services/sharingService";
import { GuardianshipRequestModal } from "./GuardianshipRequestModal";
import { relatedFacilities } from "./guardianshipRequest";
import { useDependentRecords } from "./useDependentRecords";

interface AccessRequestProps {
  /** The dependent's, where it is known. */
  phoneNumber?: string;
  /** Gives the id of the record, which may be created only now; nothing after a failure. */
  findRecord: () => Promise<string | undefined>;
  onClose: () => void;
}

/** Asks for access to an adult's record. */
export function AccessRequest({ phoneNumber, findRecord, onClose }: AccessRequestProps) {
  const { requestAccess } = useDependentRecords();
  const sharing = useQuery((service) => sharingService.read(service)());

  async function request(guardianship: GuardianshipRequest) {
    const id = await findRecord();
    // The user has been told why, and can try again with what was entered.
    return !!id && requestAccess(id, guardianship);
  }

  return (
    <GuardianshipRequestModal
      show
      setShow={onClose}
      phoneNumber={phoneNumber}
      facilities={relatedFacilities(sharing.data?.facilities)}
      facilitiesLoading={sharing.loading}
      onSubmit={request}
    />
  );
}

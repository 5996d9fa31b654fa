import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { useAppLayout } from "#/components/shell/layoutContext";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { guardianshipErrorKey } from "#/services/guardianship";
import { type GuardianshipRequest, recordsService } from "#/services/recordsService";
import { sharingService } from "#/services/sharingService";
import { GuardianshipRequestModal } from "./GuardianshipRequestModal";
import { relatedFacilities } from "./guardianshipRequest";

interface AccessRequestProps {
  /** The dependent's, where it is known. */
  phoneNumber?: string;
  /** Gives the id of the record, which may be created only now; nothing after a failure. */
  findRecord: () => Promise<string | undefined>;
  onRequested?: () => unknown;
  onClose: () => void;
}

/** Asks for access to an adult's record, and goes on to the code if one was sent. */
export function AccessRequest({ phoneNumber, findRecord, onRequested, onClose }: AccessRequestProps) {
  const { t } = useTranslation();
  const client = useClient();
  const { onDependentUnlock } = useAppLayout();
  const sharing = useQuery((service) => sharingService.read(service)());

  async function request(guardianship: GuardianshipRequest) {
    const id = await findRecord();
    // The user has been told why, and can try again with what was entered.
    if (!id) throw new Error("Record not created");
    try {
      await recordsService.requestGuardianship(client)(id, guardianship);
    } catch (error) {
      const reason = error instanceof Error ? error.message : undefined;
      Toast.show({ type: "error", text1: t(guardianshipErrorKey(reason)) });
      throw error;
    }
    await onRequested?.();
    if ("phoneNumber" in guardianship) onDependentUnlock?.(id);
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

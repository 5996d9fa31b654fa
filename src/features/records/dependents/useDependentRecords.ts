import type { Patient } from "fhir/r4";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { useAppLayout } from "#/components/shell/layoutContext";
import { useClient } from "#/core/ClientProvider";
import { fetch } from "#/services/fetch";
import { guardianshipErrorKey } from "#/services/guardianship";
import { type GuardianshipRequest, type RecordWriteReply, recordsService } from "#/services/recordsService";

/** Adds and removes records of the account, whose profile lists them. What fails is told to the user here. */
export function useDependentRecords() {
  const { t } = useTranslation();
  const context = useClient();
  const { onDependentUnlock } = useAppLayout();

  const listed = (reply: RecordWriteReply) => fetch(async () => context.updateProfile(reply.user));

  /** Gives the new record's id, or nothing after a failure. */
  async function create(patient: Patient): Promise<string | undefined> {
    const reply = await fetch(() => recordsService.create(context)(patient));
    if (!reply) return undefined;
    const id = reply.record?.id;
    if (id) await listed(reply);
    return id;
  }

  /**
   * Asks for access to an adult's record, goes on to the code if one was sent, and tells whether the request
   * arrived. After a failure the record stays, and its page offers to ask again.
   */
  async function requestAccess(recordId: string, request: GuardianshipRequest): Promise<boolean> {
    try {
      await recordsService.requestGuardianship(context)(recordId, request);
    } catch (error) {
      const reason = error instanceof Error ? error.message : undefined;
      Toast.show({ type: "error", text1: t(guardianshipErrorKey(reason)) });
      return false;
    }
    if ("phoneNumber" in request) onDependentUnlock?.(recordId);
    else Toast.show({ type: "success", text1: t("feature_record.dependent_add.guardianship.declared") });
    return true;
  }

  async function remove({ id }: Patient): Promise<boolean> {
    if (!id) return false;
    const reply = await fetch(() => recordsService.remove(context)(id));
    if (reply) await listed(reply);
    return reply !== false;
  }

  return { create, requestAccess, remove };
}

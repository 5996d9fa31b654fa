import { userName } from "#/components/organization/staffRecord";
import type { UserRecord } from "#/features/users/userRecord";
import { fetch } from "#/services/fetch";
import { kept, useKept } from "../../host/kept";
import { answerLater } from "../../host/pace";
import { usersOf } from "../../host/users";

const usersByTenant = kept({
  "tenant-ehr": usersOf("tenant-ehr"),
  "tenant-insurer": usersOf("tenant-insurer"),
});

/** The users of a tenant, and what a page does to them. Each operation tells whether it went well. */
export function useUserHost(tenant: "tenant-ehr" | "tenant-insurer") {
  const users = useKept(usersByTenant)[tenant];
  const change = async (edit: (users: UserRecord[]) => UserRecord[]) =>
    Boolean(
      await fetch(() =>
        answerLater(() => {
          usersByTenant.change((all) => ({ ...all, [tenant]: edit(all[tenant]) }));
          return true;
        }),
      ),
    );
  return {
    users: users.toSorted((a, b) => userName(a).localeCompare(userName(b))),
    add: (user: Omit<UserRecord, "id">) =>
      change((others) => [...others, { ...user, id: `user-${Date.now()}` }]),
    update: (user: UserRecord) => change((all) => all.map((other) => (other.id === user.id ? user : other))),
    remove: ({ id }: UserRecord) => change((all) => all.filter((other) => other.id !== id)),
    /** For what the demo data don't hold. */
    accept: () => change((all) => all),
  };
}

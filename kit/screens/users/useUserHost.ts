import { useState } from "react";
import { userName } from "#/components/organization/staffRecord";
import type { UserRecord } from "#/features/users/userRecord";
import type { DemoUser } from "#/seed/users";
import { fetch } from "#/services/fetch";
import { answerLater } from "../../host/pace";
import { usersOf } from "../../host/users";

/** The users of a tenant, and what a page does to them. Each operation tells whether it went well. */
export function useUserHost(tenant: DemoUser["tenantId"]) {
  const [users, setUsers] = useState(() => usersOf(tenant));
  const change = async (edit: (users: UserRecord[]) => UserRecord[]) =>
    Boolean(
      await fetch(() =>
        answerLater(() => {
          setUsers(edit);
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

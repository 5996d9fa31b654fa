/*
 * Shows the user's header and below it two contact entries, a work e-mail and a mobile phone,
 * built from the record on each render. A missing e-mail is passed as an empty text. The ids
 * contain the user's id, so details of different users don't share them.
 */
import { Container } from "#/components/foundation/Container";
import { space } from "#/components/foundation/spacing";
import { Telecom } from "#/components/organization/Telecom";
import { getUserPhoneNumber } from "#/fhir/profileExtensions";
import { UserDetailHeader } from "../UserDetailHeader";
import type { UserRecord } from "../userRecord";

/** How to reach a member of staff. */
export function StaffDetail({ user }: { user: UserRecord }) {
  return (
    <Container detail id={`user-staffdetail-${user.id}-container`} style={{ gap: space.xl }}>
      <UserDetailHeader user={user} />
      <Telecom
        borderless
        id={`user-staffdetail-${user.id}-telecom`}
        telecom={[
          { system: "email", use: "work", value: user.email ?? "" },
          { system: "phone", use: "mobile", value: getUserPhoneNumber(user) },
        ]}
      />
    </Container>
  );
}

import { type PropsWithChildren, useState } from "react";
import { general$ } from "#/core/stores";
import { USERS } from "#/seed/users";
import { Segments } from "../page/Segments";
import { userRecordOf } from "./users";

const COLLEAGUES = { Doctor: "user-004", Receptionist: "user-003" };
const NAMES = Object.keys(COLLEAGUES) as (keyof typeof COLLEAGUES)[];

/** Shows a facility's screen to a doctor or at the reception. */
export function Colleague({ children }: PropsWithChildren) {
  const [name, setName] = useState(NAMES[0]);
  return (
    <>
      <Segments
        label="User"
        choices={NAMES}
        value={name}
        onChange={(choice) => {
          general$.userProfile.set(userRecordOf(USERS[COLLEAGUES[choice]]));
          setName(choice);
        }}
      />
      <Screen key={name}>{children}</Screen>
    </>
  );
}

const Screen = ({ children }: PropsWithChildren) => children;

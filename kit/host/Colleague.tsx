/*
 * Lets the reader of a sample switch between two members of staff: a choice replaces the signed-in
 * user in the store and mounts the sample anew.
 */
import { type PropsWithChildren, useState } from "react";
import { StyleSheet, View } from "react-native";
import { space } from "#/components/foundation/spacing";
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
      <View style={styles.choice}>
        <Segments
          label="User"
          choices={NAMES}
          value={name}
          onChange={(choice) => {
            // The store is set before the new name is rendered, so the fresh screen already reads
            // the new user.
            general$.userProfile.set(userRecordOf(USERS[COLLEAGUES[choice]]));
            setName(choice);
          }}
        />
      </View>
      <Screen key={name}>{children}</Screen>
    </>
  );
}

const styles = StyleSheet.create({ choice: { flexShrink: 0, marginBottom: space.md } });

/**
 * Only carries the `key`: a changed key discards the state of all children.
 */
const Screen = ({ children }: PropsWithChildren) => children;

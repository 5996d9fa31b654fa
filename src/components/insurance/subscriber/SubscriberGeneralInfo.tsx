/*
 * Puts the editors for a party's general information, contact points and addresses side by side
 * and sends their changes through one shared save function. Each change reaches the caller as a
 * whole record, built on the changes saved before it. The state belongs to one record and starts
 * afresh when another is shown.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { AddressInput } from "#/components/address/AddressInput";
import { useAddressDraft } from "#/components/address/useAddressDraft";
import type { Party } from "#/components/cards/recordTexts";
import { Columns } from "#/components/foundation/Columns";
import { space } from "#/components/foundation/spacing";
import { succeeds } from "#/components/foundation/succeeds";
import { fieldList, useRecordList } from "#/components/foundation/useRecordList";
import { useRecordSaves } from "#/components/foundation/useRecordSaves";
import { ContactPerson, type ContactPersonRecord } from "#/components/organization/ContactPerson";
import { TelecomInput } from "#/components/organization/TelecomInput";
import { telecomDraft } from "#/components/organization/telecomEntries";
import { GeneralInfo } from "./GeneralInfo";

export interface SubscriberGeneralInfoProps {
  subscriber: Party;
  /** A member of the network through which policies are run and sold. */
  network?: boolean;
  /** Gets the whole record with each change. */
  onSave?: (subscriber: Party) => unknown;
}

/** Edits who a subscriber or a network member is, and how to reach them. */
export function SubscriberGeneralInfo(props: SubscriberGeneralInfoProps) {
  // The key remounts the editor when the id changes, so drafts and lists of one record can't end
  // up in another. New content under the same id keeps the editor's state.
  return <Editor key={props.subscriber.id} {...props} />;
}

function Editor({ subscriber, network, onSave }: SubscriberGeneralInfoProps) {
  // Without `onSave` this gives false, so a save counts as failed and the editors keep their
  // drafts.
  const save = useRecordSaves(subscriber, async (edited) => !!onSave && succeeds(() => onSave(edited)));
  // This list, the addresses and the general information must share the same `save`. With one
  // each, a later save could start from an old record and bring back a contact point that was just
  // deleted.
  const telecom = useRecordList(subscriber, save, fieldList("telecom", telecomDraft));
  const address = useRecordList(subscriber, save, fieldList("address", useAddressDraft()));
  const [contacts, setContacts] = useState<ContactPersonRecord[]>([]);

  // Contact persons are offered for organizations alone; for a person that part of the second
  // column is left out.
  return (
    <Columns>
      <View style={styles.column}>
        <GeneralInfo subscriber={subscriber} network={network} onSave={save} />
        <TelecomInput
          borderless
          id="ui-subscribergeneralinfo-telecominput"
          telecom={telecom.list}
          setTelecom={telecom.save}
        />
      </View>
      <View style={styles.column}>
        <AddressInput
          borderless
          id="ui-subscribergeneralinfo-addressinput"
          address={address.list}
          setAddress={address.save}
        />
        {subscriber.resourceType === "Organization" && (
          <ContactPerson
            borderless
            id="ui-subscribergeneralinfo-contactperson"
            contacts={contacts}
            setContacts={setContacts}
            organizations={NO_ORGANIZATIONS}
          />
        )}
      </View>
    </Columns>
  );
}

/**
 * Kept outside the component so that each render passes the same object instead of a new one.
 */
const NO_ORGANIZATIONS = {};

const styles = StyleSheet.create({ column: { gap: space.xl } });

/*
 * Puts the banner on top and, below it, contact details beside opening hours. The two halves
 * become editable independently: onSave swaps the read-only Telecom and Address for ContactInputs,
 * while onSaveOperatingHours is handed on to OperatingHours. In ContactInputs both lists are
 * fields of the same organization, so they share one save function, and each change leaves as a
 * whole organization.
 */
import type { Organization } from "fhir/r4";
import { StyleSheet, View } from "react-native";
import { Address } from "#/components/address/Address";
import { AddressInput } from "#/components/address/AddressInput";
import { useAddressDraft } from "#/components/address/useAddressDraft";
import { Columns } from "#/components/foundation/Columns";
import { space } from "#/components/foundation/spacing";
import { fieldList, useRecordList } from "#/components/foundation/useRecordList";
import { useRecordSaves } from "#/components/foundation/useRecordSaves";
import { OperatingHours } from "./OperatingHours";
import { OrganizationBanner } from "./OrganizationBanner";
import type { OperatingHoursEntry } from "./openingDays";
import { Telecom } from "./Telecom";
import { TelecomInput } from "./TelecomInput";
import { telecomDraft } from "./telecomEntries";

interface OrganizationProfileProps {
  organization: Organization;
  /**
   * When this is missing or empty the section is left out, unless the hours can be edited: then it
   * has to show so that the first ones can be entered.
   */
  operatingHours?: OperatingHoursEntry[];
  /** Makes contact points and addresses editable; gets the organization with each change. */
  onSave?: (organization: Organization) => unknown;
  /** Makes the opening hours editable. */
  onSaveOperatingHours?: (operatingHours: OperatingHoursEntry[]) => unknown;
}

/** All that an organization tells about itself: who it is, how to reach it and when it is open. */
export function OrganizationProfile({
  organization,
  operatingHours,
  onSave,
  onSaveOperatingHours,
}: OrganizationProfileProps) {
  // Somebody whose hours aren't known isn't closed all week.
  const hasHours = Boolean(onSaveOperatingHours || operatingHours?.length);

  // The key makes ContactInputs start afresh when another organization is shown, so that nothing
  // half edited moves from one to the next. Without onSave the same place holds the read-only
  // lists.
  return (
    <View style={styles.groups}>
      <OrganizationBanner id="organizationbanner" organization={organization} />
      <Columns>
        <View style={styles.group}>
          {onSave ? (
            <ContactInputs key={organization.id} organization={organization} onSave={onSave} />
          ) : (
            <>
              <Telecom
                borderless
                id="organization-organizationprofile-telecom"
                telecom={organization.telecom}
              />
              <Address
                borderless
                withMaps
                id="organization-organizationprofile-address"
                address={organization.address}
              />
            </>
          )}
        </View>
        {hasHours && (
          <OperatingHours
            borderless
            id="organization-organizationprofile-operatinghours"
            operatingHours={operatingHours}
            onSave={onSaveOperatingHours}
          />
        )}
      </Columns>
    </View>
  );
}

/**
 * Required, because onSave is optional in the profile but certain here: the component is rendered
 * only when it was given.
 */
type ContactInputsProps = Required<Pick<OrganizationProfileProps, "organization" | "onSave">>;

/**
 * A component of its own so that its hooks run only while editing; React doesn't allow them to be
 * called under a condition inside OrganizationProfile.
 */
function ContactInputs({ organization, onSave }: ContactInputsProps) {
  // Telecom and address each change one field, but onSave takes the organization as a whole, so
  // both lists go through this one function instead of having one each.
  const save = useRecordSaves(organization, (changed: Organization) => onSave(changed));
  const telecom = useRecordList(organization, save, fieldList("telecom", telecomDraft));
  // The address draft comes out of a hook, which therefore has to be called on each render,
  // whereas telecomDraft is a plain function.
  const address = useRecordList(organization, save, fieldList("address", useAddressDraft()));

  return (
    <>
      <TelecomInput
        borderless
        id="organization-organizationprofile-telecominput"
        telecom={telecom.list}
        setTelecom={telecom.save}
      />
      <AddressInput
        borderless
        id="organization-organizationprofile-addressinput"
        address={address.list}
        setAddress={address.save}
      />
    </>
  );
}

const styles = StyleSheet.create({
  groups: { gap: space.xl },
  group: { gap: space.md },
});

/*
 * Shows specialty and year of birth, and stores each by itself as soon as it is changed. The
 * values on display are a local copy, taken from the user's stored profile; save sends a change to
 * onUpdate and alters the copy only after a success. Without onUpdate the same values appear as
 * plain texts.
 */
import type { Coding } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import Toast from "react-native-toast-message";
import { FieldRow } from "#/components/foundation/FieldRow";
import { succeeds } from "#/components/foundation/succeeds";
import { Text } from "#/components/foundation/Text";
import { TextInput } from "#/components/foundation/TextInput";
import { staffRole } from "#/components/organization/staffRecord";
import { Select } from "#/components/pickers/Select";
import { useCodeSystem } from "#/core/hooks/useCodeSystem";
import { getExtension } from "#/fhir/extensions";
import { ownEntry } from "#/fhir/ownEntry";
import { YEAR_KEYBOARD } from "./choices";
import { parseBirthYear, specialtyCoding } from "./practitionerFields";
import { storedProfile, type UserRecord } from "./userRecord";

/** Null clears the value. */
export type PractitionerChange = { specialty: Coding | null } | { birthYear: number | null };

interface ProfessionProps {
  user: UserRecord;
  /** Without it the values can only be read. */
  onUpdate?: (change: PractitionerChange) => unknown;
}

/** What a member of staff has in the practitioner's records, not in the user's own. */
export function Profession({ user, onUpdate }: ProfessionProps) {
  const { t } = useTranslation();
  const { options, values } = useCodeSystem("c80-practice-codes");
  // Read from the user once, when the component mounts; afterwards only save changes it. A cleared
  // value is undefined in the copy and becomes an empty string here.
  const [{ specialty = "", birthYear = "" }, setProfile] = useState(() => storedProfile(user));

  // Takes the change twice: as it is to be stored and as it is to be shown. Merging into the
  // latest profile keeps the other field, even if both are being saved at once.
  async function save(change: PractitionerChange, shown: ReturnType<typeof storedProfile>) {
    if (await succeeds(() => onUpdate?.(change))) setProfile((profile) => ({ ...profile, ...shown }));
  }

  function saveYear(text: string) {
    const year = parseBirthYear(text);
    // Example: a parsed 1980 is sent as a number and shown as "1980". An undefined year is no
    // error: it is sent as null, which clears the stored value.
    if (year !== "invalid") return save({ birthYear: year ?? null }, { birthYear: year?.toString() });
    Toast.show({ type: "error", text1: t("feature_user.practitioner_profile.birth_year.error") });
  }

  // Shared by the read-only text and the input, so both carry the same id, label and value.
  const yearField = {
    id: "featureuser-facilityuserdetail-birthyear",
    label: t("feature_user.practitioner_profile.birth_year.label"),
    value: birthYear,
  };
  if (!onUpdate) {
    // Needed for a specialty that the code system doesn't resolve: the text kept with the
    // practitioner is shown instead.
    const practitioner = staffRole(user)?.practitioner?.resource;
    return (
      <FieldRow>
        <Text
          bordered
          id="featureuser-facilityuserdetail-specialties"
          label={t("feature_user.facility_user_detail.user_profile.specialties.label")}
          value={ownEntry(values, specialty) || getExtension(practitioner, "specialty")?.valueString}
        />
        <Text bordered {...yearField} />
      </FieldRow>
    );
  }
  // The select hands over a code, but a full coding is stored. If none comes back for the code,
  // null is sent and clears the specialty.
  return (
    <FieldRow>
      <Select
        bordered
        id="featureuser-facilityuserdetail-specialties"
        label={t("feature_user.practitioner_profile.specialty.label")}
        placeholder={t("feature_user.practitioner_profile.specialty.placeholder")}
        options={options}
        value={specialty}
        onChange={(code) => save({ specialty: specialtyCoding(code, values) ?? null }, { specialty: code })}
      />
      <TextInput
        bordered
        cancelSave
        {...yearField}
        placeholder={t("feature_user.practitioner_profile.birth_year.placeholder")}
        inputProps={YEAR_KEYBOARD}
        onChange={saveYear}
      />
    </FieldRow>
  );
}

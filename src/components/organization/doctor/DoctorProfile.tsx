/*
 * Puts a practitioner's profile together: the doctor's card, then tabs with the editable or
 * readable sections and the reviews. For patients the tabs are placed inside the availability
 * calendar, which decides when they appear. The sections share one save function, through which
 * their changes reach onSave.
 */
import type { Practitioner, PractitionerRole } from "fhir/r4";
import { StyleSheet, View } from "react-native";
import type { BookingChoice } from "#/components/appointments/slotSelection";
import { Doctor } from "#/components/cards/Doctor";
import { DictationScope } from "#/components/dictation/DictationScope";
import { space } from "#/components/foundation/spacing";
import { Tabs } from "#/components/tabs/Tabs";
import { useConfig } from "#/core/hooks/useConfig";
import { getReferenceString } from "#/fhir/references";
import { AddQualificationForm } from "./AddQualificationForm";
import { Biography } from "./Biography";
import { Communication } from "./Communication";
import { ContactInfo } from "./ContactInfo";
import { DoctorAvailability } from "./DoctorAvailability";
import { DoctorReviews } from "./DoctorReviews";
import { type SaveDoctor, useProfileSave } from "./useProfileSave";

interface DoctorProfileProps {
  doctor: Practitioner;
  /** Read by the profile itself if they aren't given. */
  roles?: PractitionerRole[];
  /** A patient has picked a free time. */
  onBook?: (choice: BookingChoice) => void;
  /** Gets the changed practitioner and answers with the stored one. Patients change nothing. */
  onSave?: SaveDoctor;
}

/** A practitioner, with free times for patients and as an editor for everyone else. */
export function DoctorProfile(props: DoctorProfileProps) {
  // The key starts a fresh profile for another practitioner, so that state and drafts of the
  // previous one aren't carried along.
  return <Profile key={props.doctor.id} {...props} />;
}

function Profile({ doctor, roles, onBook, onSave }: DoctorProfileProps) {
  const { type } = useConfig();
  // Called once here and not in each section, so that biography, qualifications, contacts and
  // languages save through the same function and build on each other's changes.
  const section = { doctor, save: useProfileSave(doctor, onSave) };
  // A practitioner that isn't stored yet may have no id. The empty text then skips the
  // availability below, which needs an id to load free times.
  const { id = "" } = doctor;
  // Built ahead of the return because both branches below show the same tabs, once wrapped in the
  // availability and once on their own.
  const tabs = (
    <Tabs
      keepsPages
      id="ui-profile-tabs"
      items={{
        profile: (
          <DictationScope of={getReferenceString(doctor)}>
            <View style={styles.parts}>
              <Biography {...section} />
              <AddQualificationForm {...section} />
              <ContactInfo {...section} />
              <Communication {...section} />
            </View>
          </DictationScope>
        ),
        review: <DoctorReviews doctorId={id} />,
      }}
    />
  );

  // Tenants other than patients get the tabs at once, without waiting for free times or roles.
  return (
    <View style={styles.parts}>
      <Doctor id="ui-doctorprofile-doctor" item={doctor} />
      {type === "patient" && id ? (
        <DoctorAvailability doctorId={id} roles={roles} onBook={onBook}>
          {tabs}
        </DoctorAvailability>
      ) : (
        tabs
      )}
    </View>
  );
}

const styles = StyleSheet.create({ parts: { gap: space.xl } });

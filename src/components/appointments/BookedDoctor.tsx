/*
 * Shows the doctor of a booking as a card, either fixed or as a searchable form field. Both forms
 * share one set of props, and `doctors.isDoctor` decides between them.
 */
import type { PractitionerRole } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { AS_HIGH } from "#/components/foundation/FieldRow";
import { CardSelect } from "#/components/inputs/CardSelect";
import { FormField } from "#/components/inputs/FormField";
import { useFormValue } from "#/components/inputs/formValues";
import { DoctorOfRole } from "#/components/organization/doctor/DoctorOfRole";
import type { useDoctorChoice } from "#/components/organization/doctor/useDoctorChoice";
import type { BookingControl } from "./staffBooking";

interface BookedDoctorProps {
  control: BookingControl;
  doctors: ReturnType<typeof useDoctorChoice>;
  /**
   * Called only from the searchable field; the fixed card has nothing to change.
   */
  onChange: () => void;
}

/** With whom the appointment is. Doctors book with themselves. */
export function BookedDoctor({ control, doctors, onChange }: BookedDoctorProps) {
  const { t } = useTranslation();
  const role = useFormValue(control, "role");
  const look = {
    CardComponent: DoctorOfRole,
    style: AS_HIGH,
    id: "ui-appointmentbooking-doctor",
    options: doctors.options,
    label: t("feature_consultation.consultation_form.doctor.label"),
    placeholder: t("feature_consultation.consultation_form.doctor.placeholder"),
  };
  // The fixed card isn't bound to the form: it only displays a value and writes none.  `||` is
  // used rather than `??` because `role` can be an empty string, and the doctor's own id should
  // then show as well.
  if (doctors.isDoctor) {
    return (
      <CardSelect<PractitionerRole>
        {...look}
        editable={false}
        loading={doctors.isLoading}
        value={role || doctors.ownId}
        onChange={() => {}}
      />
    );
  }
  return (
    <FormField
      {...look}
      control={control}
      name="role"
      input={CardSelect<PractitionerRole>}
      searchable
      onChange={onChange}
    />
  );
}

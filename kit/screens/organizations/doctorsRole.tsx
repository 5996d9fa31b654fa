/*
 * Shows a doctor together with one of their roles, both fixed when the module loads. The working
 * hours given here replace any that the stored role has.
 */
import type { PractitionerRole } from "fhir/r4";
import { HealthcareProviderDoctorDetail } from "#/features/organization/directory/HealthcareProviderDoctorDetail";
import { parseReference } from "#/fhir/references";
import { recordOf } from "../../host/memory";
import type { Screen } from "../../screen";

const ROLE: PractitionerRole = {
  ...recordOf("PractitionerRole", "practitionerrole-004"),
  availableTime: [
    { daysOfWeek: ["mon", "wed", "fri"], availableStartTime: "08:00:00", availableEndTime: "16:30:00" },
  ],
};
/**
 * The second part of a parsed reference is the id, so the doctor follows from the role.
 */
const DOCTOR = recordOf("Practitioner", parseReference(ROLE.practitioner)[1]);

export const screen: Screen = {
  title: "Doctor in a role",
  tenants: ["patient"],
  Component: () => <HealthcareProviderDoctorDetail doctor={DOCTOR} doctorRole={ROLE} />,
};

/*
 * Shows DoctorBanner with and without its provider, both from one stored role.
 */
import { DoctorBanner } from "#/components/organization/doctor/DoctorBanner";
import { recordOf } from "../../host/memory";
import type { Sample } from "../../sample";

/**
 * The specialties replace the record's own, so that the banner has two to show.
 */
const ROLE = {
  ...recordOf("PractitionerRole", "practitionerrole-004"),
  specialty: [{ text: "General practice" }, { text: "Diabetes" }],
};

export const samples: Sample[] = [
  {
    name: "DoctorBanner",
    states: {
      "with provider": () => <DoctorBanner id="banner" role={ROLE} />,
      "doctor alone": () => <DoctorBanner id="banner" role={ROLE} hideProvider />,
    },
  },
];

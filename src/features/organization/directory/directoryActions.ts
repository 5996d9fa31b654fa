import type { Practitioner } from "fhir/r4";
import { createContext } from "react";
import type { BookingChoice } from "#/components/appointments/slotSelection";

export interface DirectoryActions {
  /** A doctor was pressed where there is no room for the profile. */
  onDoctorProfile: (doctor: Practitioner) => void;
  onBook?: (choice: BookingChoice) => void;
}

/** For the details that stand beside a list, which gives them nothing but their record. */
export const DirectoryActionsContext = createContext<DirectoryActions>({ onDoctorProfile: () => undefined });

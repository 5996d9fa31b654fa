/*
 * Derives from the roles which specialties can be picked and who practises them. Both exports go
 * through roleSpecialty, so each code that specialtyOptions offers is one that specialistsOf
 * compares with.
 */
import type { PractitionerRole } from "fhir/r4";
import { type RoleOptions, roleParties } from "#/components/organization/doctor/doctorOptions";
import { codeableConceptCode, codeableConceptDisplay, type OptionsMap } from "#/fhir/display";
import { extensionAbout } from "#/fhir/extensions";

interface Specialty {
  code: string;
  label: string;
}

/** By the first qualification, else by what the practitioner's profile says. */
function roleSpecialty(role: PractitionerRole): Specialty | undefined {
  const { practitioner } = roleParties(role);
  const qualification = practitioner?.qualification?.[0]?.code;
  const code = codeableConceptCode(qualification);
  // A first qualification without a code is passed over, and later ones aren't tried.
  if (code) return { code, label: codeableConceptDisplay(qualification) };

  const stated = extensionAbout(practitioner, "specialty");
  // Stated text serves as both code and label: Surgery becomes the key Surgery.
  const text = stated?.valueString || codeableConceptDisplay(stated?.valueCodeableConcept);
  return text ? { code: text, label: text } : undefined;
}

/** What a patient can be referred to. */
export const specialtyOptions = (roles: RoleOptions): OptionsMap =>
  Object.fromEntries(
    Object.values(roles).flatMap((role) => {
      const specialty = roleSpecialty(role);
      return specialty ? [[specialty.code, specialty.label]] : [];
    }),
  );

/**
 * The result is keyed by the role's own id, so a role without one is left out.
 */
export const specialistsOf = (roles: RoleOptions, specialty: string): RoleOptions =>
  Object.fromEntries(
    Object.values(roles).flatMap((role) =>
      role.id && specialty && roleSpecialty(role)?.code === specialty ? [[role.id, role]] : [],
    ),
  );

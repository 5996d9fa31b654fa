import type { Practitioner } from "fhir/r4";
import { useTranslation } from "react-i18next";
import { ItemCard, type ItemCardProps } from "#/components/foundation/ItemCard";
import { CardSkeleton } from "#/components/foundation/Skeleton";
import { useLocalized } from "#/core/hooks/useLocalized";
import { codeableConceptDisplay } from "#/fhir/display";
import { extensionAbout } from "#/fhir/extensions";
import { FhirHumanName } from "#/fhir/humanName";
import type { ResourceCardProps } from "./ResourceCardProps";

type DoctorProps = ItemCardProps &
  Pick<ResourceCardProps<Practitioner>, "item" | "value"> & {
    department?: string;
    /** There is no such practitioner; without it an absent one is still on the way. */
    missing?: boolean;
  };

export function specialtyOf(doctor: Practitioner) {
  const specialty = extensionAbout(doctor, "specialty");
  return (
    specialty?.valueString ||
    codeableConceptDisplay(specialty?.valueCodeableConcept) ||
    codeableConceptDisplay(doctor.qualification?.[0]?.code)
  );
}

/** What is read on the card of a doctor. */
export const doctorTexts = (doctor: Practitioner) => [
  FhirHumanName.fullName(doctor.name),
  specialtyOf(doctor),
];

export function Doctor({ item, value: _value, department, missing = false, ...card }: DoctorProps) {
  const { t } = useTranslation();
  const specialtyText = useLocalized(specialtyOf);
  if (!item)
    return missing ? (
      <ItemCard icon="staff" title={t("unknown")} {...card} />
    ) : (
      <CardSkeleton style={card.style} />
    );
  const specialty = specialtyText(item);
  // A department often bears its specialty's name, or the beginning of it, in the language of the facility.
  const recorded =
    extensionAbout(item, "specialty")?.valueCodeableConcept?.coding?.map(({ display }) => display) ?? [];
  const repeats = department && [specialty, ...recorded].some((name) => name?.startsWith(department));
  return (
    <ItemCard
      icon="staff"
      title={FhirHumanName.fullName(item.name)}
      subtitle={[specialty, ...(repeats ? [] : [department])].filter(Boolean).join(" • ")}
      {...card}
    />
  );
}

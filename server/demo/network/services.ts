/*
 * Lists what the departments offer, as HealthcareService resources that are open on weekdays from
 * 08:00 to 17:00. The keys of the table are the department numbers of facilities.ts, and each
 * service points to its department through them.
 */
import type { ResourceOf } from "../../storage";
import { concept, reference } from "../coded";

/** Department → the kind and the names of its services. */
const SERVICES: Record<string, [kind: string, ...names: string[]]> = {
  "003": ["Médecine générale", "Consultation de médecine générale", "Suivi du diabète et de l’hypertension"],
  "004": ["Psychiatrie", "Consultation de psychiatrie"],
  "005": ["Gynécologie-obstétrique", "Consultation prénatale", "Planification familiale"],
  "306": ["Chirurgie", "Petite chirurgie"],
  "406": ["Pédiatrie", "Consultation de pédiatrie", "Vaccination de l’enfant"],
  "407": ["Odontologie", "Soins dentaires", "Détartrage"],
  "700": ["Laboratoire", "Prélèvements et analyses"],
  "800": ["Imagerie médicale", "Radiographie", "Échographie"],
  "900": ["Ophtalmologie", "Examen de la vue"],
  "201": ["Médecine générale", "Consultation de médecine générale"],
  "203": ["Cardiologie", "Consultation de cardiologie"],
  "204": ["Maternité", "Accouchement et suites de couches"],
};

/**
 * The first text of an entry is the kind, shared by the names after it. Ids count the names from
 * 1, so department 003 gives healthcareservice-003-1 and healthcareservice-003-2. Inserting a name
 * before others shifts their ids; adding it at the end doesn't.
 */
export const services = () =>
  Object.entries(SERVICES).flatMap(([department, [kind, ...names]]) =>
    names.map(
      (name, index): ResourceOf<"HealthcareService"> => ({
        resourceType: "HealthcareService",
        id: `healthcareservice-${department}-${index + 1}`,
        active: true,
        name,
        type: [concept(`${department}-${index + 1}`, kind)],
        providedBy: reference(`Organization/organization-${department}`),
        availableTime: [
          {
            daysOfWeek: ["mon", "tue", "wed", "thu", "fri"],
            availableStartTime: "08:00:00",
            availableEndTime: "17:00:00",
          },
        ],
      }),
    ),
  );

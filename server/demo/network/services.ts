import type { ResourceOf } from "../../storage";
import { concept, reference } from "../coded";

/** Department → its services. */
const SERVICES: Record<string, string[]> = {
  "003": ["Consultation de médecine générale", "Suivi du diabète et de l’hypertension"],
  "004": ["Consultation de psychiatrie"],
  "005": ["Consultation prénatale", "Planification familiale"],
  "306": ["Petite chirurgie"],
  "406": ["Consultation de pédiatrie", "Vaccination de l’enfant"],
  "407": ["Soins dentaires", "Détartrage"],
  "700": ["Prélèvements et analyses"],
  "800": ["Radiographie", "Échographie"],
  "900": ["Examen de la vue"],
  "201": ["Consultation de médecine générale"],
  "203": ["Consultation de cardiologie"],
  "204": ["Accouchement et suites de couches"],
};

export const services = () =>
  Object.entries(SERVICES).flatMap(([department, names]) =>
    names.map(
      (name, index): ResourceOf<"HealthcareService"> => ({
        resourceType: "HealthcareService",
        id: `healthcareservice-${department}-${index + 1}`,
        active: true,
        name,
        type: [concept(`${department}-${index + 1}`, name)],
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

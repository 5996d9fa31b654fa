import type { Reference } from "fhir/r4";
import { StyleSheet, View } from "react-native";
import { Badge } from "#/components/foundation/Badge";
import { Staff } from "#/components/organization/Staff";
import { User } from "#/components/organization/User";
import { PatientBanner } from "#/components/patients/PatientBanner";
import type { UserProfile } from "#/fhir/userProfile";
import { recordOf } from "../../host/memory";
import { Cards } from "../../page/Cards";
import type { Sample } from "../../sample";

const PATIENT = recordOf("Patient", "patient-001");

const roles = (...codes: string[]) => codes.map((valueCode) => ({ url: "roles", valueCode }));
const role = {
  url: "role",
  valueReference: {
    reference: "PractitionerRole/1",
    resource: {
      organization: { resource: { name: "General Medicine" } },
      practitioner: {
        resource: {
          extension: [
            { url: "practice-code", valueCodeableConcept: { text: "Cardiology" } },
            { url: "order-number", valueString: "ONMC-4471" },
          ],
        },
      },
    },
  } as Reference,
};
const DOCTOR: UserProfile = {
  id: "user-1",
  firstName: "Emmanuelle",
  lastName: "Ngo Bassong",
  extension: [{ url: "active", valueBoolean: true }, ...roles("Doctor", "DeptAdmin"), role],
};
const NURSE: UserProfile = { id: "user-2", firstName: "", lastName: "biyong", extension: roles("Nurse") };

export const samples: Sample[] = [
  {
    name: "People",
    states: {
      User: () => <Cards card={User} items={[DOCTOR, NURSE]} />,
      PatientBanner: () => (
        <PatientBanner
          id="banner"
          patient={{
            ...PATIENT,
            communication: [
              {
                ...PATIENT.communication?.[0],
                language: { coding: [{ system: "urn:ietf:bcp:47", code: "fr", display: "French" }] },
                preferred: true,
              },
            ],
          }}
          detail="20250101-001"
          addon={<Badge value="Active" status="success" />}
        />
      ),
      Staff: () => (
        <View style={styles.tiles}>
          {[DOCTOR, NURSE, undefined].map((user, index) => (
            <View key={user?.id ?? "none"} style={styles.tile}>
              <Staff id={`staff-${index}`} item={user} onDetail={() => undefined} />
            </View>
          ))}
        </View>
      ),
    },
  },
];

const styles = StyleSheet.create({
  tiles: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  tile: { width: 160 },
});

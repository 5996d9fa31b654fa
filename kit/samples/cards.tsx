/*
 * Offers sample states for the cards of clinical records, requests, organizations, insurance and
 * people. Records come from the seed through `all` and `byId`, and are extended here with whatever
 * else a card is to be shown with. Most states pass them to `Cards`, which draws up to two and
 * keeps track of the pressed one. Cards that need other props are rendered directly. The records
 * made at module level are shared between states, so variants are built by spreading and not by
 * changing them.
 */
import type { FhirResource, Reference } from "fhir/r4";
import { type ComponentType, useState } from "react";
import { StyleSheet, View } from "react-native";
import {
  CodeSystem,
  GeographicalArea,
  HealthTemplate,
  Organization,
  Service,
  Tenant,
} from "#/components/cards/catalogueCards";
import { Notification } from "#/components/cards/Notification";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import type { ResolvedCoverage } from "#/components/cards/resolved";
import {
  CarePlan,
  Condition,
  Consultation,
  FamilyMemberHistory,
  HospitalizationRequest,
  ImagingRequest,
  Immunization,
  LabRequest,
  Medication,
  Observation,
  Procedure,
  Review,
  SpecialistReferral,
  Task,
  VitalSign,
} from "#/components/clinical/clinicalCards";
import { MedicationRequest } from "#/components/clinical/MedicationRequest";
import { Badge } from "#/components/foundation/Badge";
import { Beneficiary } from "#/components/organization/Beneficiary";
import { Department } from "#/components/organization/Department";
import { Network } from "#/components/organization/Network";
import { Policy } from "#/components/organization/Policy";
import { PolicyCoverage } from "#/components/organization/PolicyCoverage";
import { PolicySubscriber } from "#/components/organization/PolicySubscriber";
import { Provider } from "#/components/organization/Provider";
import { Staff } from "#/components/organization/Staff";
import { Subscriber } from "#/components/organization/Subscriber";
import { User } from "#/components/organization/User";
import { PatientBanner } from "#/components/patients/PatientBanner";
import { builtInTenant } from "#/core/tenant";
import type { UserProfile } from "#/fhir/userProfile";
import { getFhirData } from "#/seed";
import type { Sample } from "../sample";

const DATA = getFhirData();

type Kind = FhirResource["resourceType"];
/**
 * Picks the one member of the FHIR union with that `resourceType`, so that `RecordOf<"Patient">`
 * is the patient type.
 */
type RecordOf<Type extends Kind> = Extract<FhirResource, { resourceType: Type }>;

/**
 * Keeps the seed's order and gives an empty list when there is no record of the type. The type
 * guard lets callers use the fields of that resource without a cast.
 */
const all = <Type extends Kind>(type: Type) =>
  DATA.filter((record): record is RecordOf<Type> => record.resourceType === type);

/**
 * Throws instead of returning undefined. For the calls at module level this means that a missing
 * record stops the whole module from loading; for those inside a state it fails when the state
 * renders.
 */
const byId = <Type extends Kind>(type: Type, id: string) => {
  const found = all(type).find((record) => record.id === id);
  if (!found) throw new Error(`No ${type} ${id}`);
  return found;
};

/**
 * Reused for the coverage's beneficiary, for `PERSON` and for the banner, so a change of this id
 * shows in all of them.
 */
const PATIENT = byId("Patient", "patient-001");
const FACILITY = byId("Organization", "organization-006");

/** A few records as a list shows them, the first one pressed. */
function Cards<Item extends object>({
  card: Card,
  items,
}: {
  /**
   * `Item` is inferred from the card alone, because `NoInfer` keeps the items out of it. The items
   * are then checked against what the card expects, and `Partial` lets a sample leave fields out.
   */
  card: ComponentType<ResourceCardProps<Item>>;
  items: readonly NoInfer<Partial<Item>>[];
}) {
  // Holds a position, not a record. It starts at 0 and a press can move it but not clear it, so
  // one card stays selected as long as there are two.
  const [selected, setSelected] = useState(0);
  // Longer lists are cut to their first two records, so a sample may pass everything that `all`
  // finds.
  return (
    <View>
      {items.slice(0, 2).map((item, index) => (
        <Card
          // biome-ignore lint/suspicious/noArrayIndexKey: the samples never move
          key={index}
          id={`card-${index}`}
          index={index}
          item={item as Item}
          selected={index === selected}
          onPress={() => setSelected(index)}
        />
      ))}
    </View>
  );
}

/**
 * `about` serves both as the id and as the reference. Without `received` the message counts as the
 * unread sample; the one sent `3e6` ms before rendering is 50 minutes old each time it is drawn.
 */
const news = (about: string, text: string, sent: string, received?: string) => ({
  resourceType: "Communication" as const,
  id: about,
  status: "completed" as const,
  about: [{ reference: about }],
  payload: [{ contentString: text }],
  sent,
  received,
});

/**
 * The fields after the spread replace the seeded ones. The beneficiary carries the patient itself
 * beside the reference, so no lookup is needed to reach the name.
 */
const COVERAGE: ResolvedCoverage = {
  ...byId("Coverage", "coverage-002"),
  relationship: { coding: [{ code: "self", display: "Self" }] },
  beneficiary: {
    reference: "Patient/patient-001",
    resource: PATIENT,
    extension: [{ url: "position", valueString: "Comptable" }],
  },
  payor: [{ display: "Sahaba Assurances" }],
};

/**
 * Replaces the seeded extensions as a whole instead of adding to them.
 */
const POLICY = {
  ...byId("Contract", "contract-001"),
  extension: [{ url: "active", valueBoolean: true }],
};

/**
 * `concept("type", "Spouse")` gives an extension with the url "type" and a concept that has only
 * the text "Spouse", without a code.
 */
const concept = (url: string, display: string) => ({ url, valueCodeableConcept: { text: display } });

/**
 * An organization with both a member type and a subscriber type, so that one record can serve the
 * `Network` and the `PolicySubscriber` card.
 */
const BROKER = {
  ...FACILITY,
  identifier: [{ value: "NET-0042" }],
  extension: [concept("network-member-type", "Broker"), concept("subscriber-type", "Company")],
};
/**
 * The counterpart of `BROKER` for an individual: a patient record whose "type" extension holds the
 * relationship. `Beneficiary` uses it too.
 */
const PERSON = {
  ...PATIENT,
  extension: [concept("type", "Spouse"), concept("subscriber-type", "Individual")],
};

/**
 * Gives one extension per code, all under the same url: `roles("Doctor", "DeptAdmin")` makes two
 * entries named "roles". Readers have to collect them all, not stop at the first.
 */
const roles = (...codes: string[]) => codes.map((valueCode) => ({ url: "roles", valueCode }));
/**
 * Unlike the codes under "roles", this single "role" points to a practitioner role with its
 * resources nested inside: the department's name, the practice and the order number. The cast is
 * needed because `Reference` has no `resource`.
 */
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
/**
 * The full profile, with an active flag, two role codes and the nested role.
 */
const DOCTOR: UserProfile = {
  id: "user-1",
  firstName: "Emmanuelle",
  lastName: "Ngo Bassong",
  extension: [{ url: "active", valueBoolean: true }, ...roles("Doctor", "DeptAdmin"), role],
};
/**
 * The sparse profile: an empty first name, a last name in lower case, one role code, and neither
 * an active flag nor a nested role.
 */
const NURSE: UserProfile = { id: "user-2", firstName: "", lastName: "biyong", extension: roles("Nurse") };

export const samples: Sample[] = [
  {
    name: "Clinical records",
    about: "One card for each kind of record, all drawn alike.",
    states: {
      Condition: () => <Cards card={Condition} items={all("Condition")} />,
      Consultation: () => <Cards card={Consultation} items={all("Encounter")} />,
      Observation: () => <Cards card={Observation} items={all("Observation")} />,
      // Skips three observations before `Cards` takes two, so it shows the fourth and fifth, while
      // the state above shows the first and second.
      VitalSign: () => <Cards card={VitalSign} items={all("Observation").slice(3)} />,
      Procedure: () => <Cards card={Procedure} items={all("Procedure")} />,
      Immunization: () => <Cards card={Immunization} items={all("Immunization")} />,
      FamilyMemberHistory: () => <Cards card={FamilyMemberHistory} items={all("FamilyMemberHistory")} />,
      // Written by hand with just three fields, which the `Partial` in `Cards` allows.
      CarePlan: () => (
        <Cards
          card={CarePlan}
          items={[{ description: "Lose weight", category: [{ text: "Nutrition" }], created: "2026-02-01" }]}
        />
      ),
      Review: () => (
        <Cards
          card={Review}
          items={[
            { source: { reference: "Patient/patient-001" }, questionnaire: "review", authored: "2026-02-01" },
          ]}
        />
      ),
      "while loading": () => <Consultation id="loading" />,
    },
  },
  {
    name: "Prescriptions and requests",
    states: {
      MedicationRequest: () => <Cards card={MedicationRequest} items={all("MedicationRequest")} />,
      Medication: () => (
        <Cards
          card={Medication}
          items={[
            {
              code: { text: "Paracetamol 500 mg" },
              form: { text: "Tablet" },
              batch: { expirationDate: "2027-01-31" },
            },
          ]}
        />
      ),
      // This card and the three after it get the same service requests without any filter, so all
      // four show the same two records, each in its own way.
      LabRequest: () => <Cards card={LabRequest} items={all("ServiceRequest")} />,
      ImagingRequest: () => <Cards card={ImagingRequest} items={all("ServiceRequest")} />,
      HospitalizationRequest: () => <Cards card={HospitalizationRequest} items={all("ServiceRequest")} />,
      SpecialistReferral: () => <Cards card={SpecialistReferral} items={all("ServiceRequest")} />,
      Task: () => <Cards card={Task} items={all("Task")} />,
    },
  },
  {
    name: "Notification",
    states: {
      "unread and read": () => (
        <View>
          <Notification
            item={news("Invoice/1", "invoices", new Date(Date.now() - 3e6).toISOString())}
            onPress={() => undefined}
          />
          <Notification
            index={1}
            item={news("Appointment/1", "appointments", "2026-01-05T10:00:00Z", "2026-01-05T11:00:00Z")}
            onPress={() => undefined}
          />
        </View>
      ),
    },
  },
  {
    name: "Organizations",
    states: {
      Organization: () => (
        <Cards card={Organization} items={[FACILITY, byId("Organization", "organization-200")]} />
      ),
      // The seeded department's extensions are replaced by a code and four counts, each told apart
      // by its url.
      Department: () => (
        <Cards
          card={Department}
          items={[
            {
              ...byId("Organization", "organization-203"),
              extension: [
                { url: "code", valueString: "CARD" },
                { url: "users", valueInteger: 12 },
                { url: "services", valueInteger: 4 },
                { url: "policies", valueInteger: 3 },
                { url: "geographicalAreas", valueInteger: 2 },
              ],
            },
          ]}
        />
      ),
      Service: () => <Cards card={Service} items={all("HealthcareService")} />,
      Provider: () => <Cards card={Provider} items={[FACILITY]} />,
      GeographicalArea: () => (
        <Cards
          card={GeographicalArea}
          items={[{ id: "littoral", title: "Littoral", description: "Douala" }]}
        />
      ),
      Tenant: () => <Cards card={Tenant} items={[builtInTenant("ehr")]} />,
      CodeSystem: () => (
        <Cards
          card={CodeSystem}
          items={[{ name: "Drugs", description: "Essential medicines", date: "2026-01-05" }]}
        />
      ),
      HealthTemplate: () => <Cards card={HealthTemplate} items={all("Questionnaire")} />,
    },
  },
  {
    name: "Insurance",
    states: {
      PolicyCoverage: () => <Cards card={PolicyCoverage} items={[COVERAGE]} />,
      // Rendered without `Cards`, which has no way to pass on `withSubscriber` or
      // `showSubscriber`. Both policy states share one record but need ids of their own.
      Policy: () => <Policy id="policy" item={POLICY} withSubscriber />,
      "compact Policy": () => <Policy id="compact" item={POLICY} showSubscriber={false} />,
      Subscriber: () => <Cards card={Subscriber} items={[POLICY]} />,
      // Pairs an organization with a patient, so the card is seen with both kinds of subscriber.
      PolicySubscriber: () => <Cards card={PolicySubscriber} items={[BROKER, PERSON]} />,
      Beneficiary: () => <Beneficiary id="beneficiary" item={PERSON} forPolicy />,
      Network: () => <Cards card={Network} items={[BROKER, PERSON]} />,
    },
  },
  {
    name: "People",
    states: {
      User: () => <Cards card={User} items={[DOCTOR, NURSE]} />,
      // The list of languages is replaced by a single preferred one, French. It keeps other fields
      // of the first seeded entry; if there is none, the spread adds nothing.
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
      // The third entry is undefined on purpose: it shows the tile without a user, and its key
      // falls back to "none".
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

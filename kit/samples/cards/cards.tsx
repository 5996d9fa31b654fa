/*
 * Offers sample states for notifications and for the cards of organizations and catalogue entries.
 * Seeded records are fetched with `recordOf` and `recordsOf`, and entries without one are written
 * inline. Most go through the shared `Cards`, while the notifications are rendered directly
 * because each needs its own message and index.
 */
import { View } from "react-native";
import {
  CodeSystem,
  GeographicalArea,
  HealthTemplate,
  Organization,
  Service,
  Tenant,
} from "#/components/cards/catalogueCards";
import { Notification } from "#/components/cards/Notification";
import { Department } from "#/components/organization/Department";
import { Provider } from "#/components/organization/Provider";
import { builtInTenant } from "#/core/tenant";
import { recordOf, recordsOf } from "../../host/memory";
import { Cards } from "../../page/Cards";
import type { Sample } from "../../sample";

/**
 * Fetched once when the module loads and shared by the `Organization` and `Provider` states.
 */
const FACILITY = recordOf("Organization", "organization-006");

/**
 * Builds a message whose id and reference are both `about`, so two messages about the same record
 * would share an id. Leaving out `received` makes the unread sample.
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
 * The unread message is dated at render time, `3e6` ms or 50 minutes back, so its age stays the
 * same; the read one has fixed dates, received an hour after it was sent.
 */
export const samples: Sample[] = [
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
        <Cards card={Organization} items={[FACILITY, recordOf("Organization", "organization-200")]} />
      ),
      // The extensions after the spread take the place of whatever the seeded record had, so the
      // card gets exactly this code and these four counts.
      Department: () => (
        <Cards
          card={Department}
          items={[
            {
              ...recordOf("Organization", "organization-203"),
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
      Service: () => <Cards card={Service} items={recordsOf("HealthcareService")} />,
      Provider: () => <Cards card={Provider} items={[FACILITY]} />,
      // Has only an id, a title and a description, enough to draw the card without a seeded
      // record.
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
      HealthTemplate: () => <Cards card={HealthTemplate} items={recordsOf("Questionnaire")} />,
    },
  },
];

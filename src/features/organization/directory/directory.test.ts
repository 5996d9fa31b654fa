/*
 * Checks who counts as a facility's doctor and where its opening hours come from, on small records
 * without any requests.
 */
import type { HealthcareService, Practitioner, PractitionerRole } from "fhir/r4";
import { facilityDoctors } from "./facilityDoctors";
import { facilityOpeningHours } from "./facilityOpeningHours";

const person = (id: string, prefix?: string): Practitioner => ({
  resourceType: "Practitioner",
  id,
  name: [{ family: id, ...(prefix && { prefix: [prefix] }) }],
});
/**
 * A nurse unless told otherwise, so that a title alone can decide; without an id the role refers
 * to nobody.
 */
const role = (practitioner?: string, code = "nurse"): PractitionerRole => ({
  resourceType: "PractitionerRole",
  code: [{ coding: [{ code }] }],
  ...(practitioner && { practitioner: { reference: `Practitioner/${practitioner}` } }),
});

test("doctors are those with a doctor's role or title, each once", () => {
  const people = [person("a"), person("b", "dr."), person("c", "Prof"), person("d")];
  // a is a doctor by one of three roles and appears once, b by the title "dr." although a nurse by
  // role. "Prof" isn't enough for c, d has no role, and the last role names no one.
  const roles = [role("a"), role("a", "doctor"), role("a", "doctor"), role("b"), role("c"), role()];
  expect(facilityDoctors(roles, people).map(({ id }) => id)).toEqual(["a", "b"]);
  expect(facilityDoctors(undefined, people)).toEqual([]);
});

test("a place without hours of its own is open when its services are", () => {
  const services: HealthcareService[] = [
    {
      resourceType: "HealthcareService",
      availableTime: [
        {
          daysOfWeek: ["mon", "tue"],
          allDay: false,
          availableStartTime: "08:00:00",
          availableEndTime: "12:00:00",
        },
      ],
    },
    { resourceType: "HealthcareService" },
  ];
  const hours = { openingTime: "08:00:00", closingTime: "12:00:00" };
  // An empty list of hours must count as none, or the services would never be asked.
  const location = { resourceType: "Location" as const, hoursOfOperation: [] };
  expect(facilityOpeningHours(location, services)).toEqual([
    { daysOfWeek: ["mon"], ...hours },
    { daysOfWeek: ["tue"], ...hours },
  ]);
  // The place's own hours win and are returned as the very same array, hence toBe.
  const own = [{ daysOfWeek: ["sat" as const], allDay: true }];
  expect(facilityOpeningHours({ ...location, hoursOfOperation: own }, services)).toBe(own);
});

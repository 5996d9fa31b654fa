import type { ContactPoint, Contract, Organization } from "fhir/r4";
import { useState } from "react";
import { ContractGeneralInfo } from "#/components/insurance/ContractGeneralInfo";
import { CoverageBanner } from "#/components/insurance/CoverageBanner";
import { CoverageDetail } from "#/components/insurance/CoverageDetail";
import { ContactPerson, type ContactPersonRecord } from "#/components/organization/ContactPerson";
import { OrganizationProfile } from "#/components/organization/OrganizationProfile";
import type { OperatingHoursEntry } from "#/components/organization/openingDays";
import { Telecom } from "#/components/organization/Telecom";
import { TelecomInput } from "#/components/organization/TelecomInput";
import { CONTRACTS } from "#/seed/contracts";
import { COVERAGES } from "#/seed/coverages";
import { ORGANIZATIONS } from "#/seed/organizations";
import { PATIENTS } from "#/seed/patients";
import type { Sample } from "../../sample";

const organization = (id: string) => ORGANIZATIONS.find((each) => each.id === id) as Organization;
const LABORATORY = organization("organization-006");
const INSURER = organization("organization-027");

const COVERAGE = {
  ...COVERAGES[1],
  subscriberId: "4471",
  beneficiary: { resource: PATIENTS[0] },
  subscriber: { resource: PATIENTS[0] },
  payor: [{ resource: INSURER }],
};

const HOURS: OperatingHoursEntry[] = [
  { daysOfWeek: ["mon"], openingTime: "08:00:00", closingTime: "12:00:00" },
  { daysOfWeek: ["fri"], openingTime: "08:00", closingTime: "16:30" },
  { daysOfWeek: ["mon"], openingTime: "14:00", closingTime: "18:00" },
  { daysOfWeek: ["wed"], allDay: true },
];

function EditedProfile() {
  const [shown, setShown] = useState(LABORATORY);
  const [hours, setHours] = useState(HOURS);
  return (
    <OrganizationProfile
      organization={shown}
      onSave={setShown}
      operatingHours={hours}
      onSaveOperatingHours={setHours}
    />
  );
}

function EditedTelecom() {
  const [telecom, setTelecom] = useState<ContactPoint[]>(LABORATORY.telecom ?? []);
  return <TelecomInput id="telecom" telecom={telecom} setTelecom={setTelecom} />;
}

function EditedContacts() {
  const [contacts, setContacts] = useState<ContactPersonRecord[]>([{ id: "1", name: "Irène Bikoko" }]);
  return (
    <ContactPerson
      id="contacts"
      contacts={contacts}
      setContacts={setContacts}
      organizations={{ "Organization/6": "Laboratoire du Wouri", "Organization/27": "Sahaba Assurances" }}
    />
  );
}

export const samples: Sample[] = [
  {
    name: "OrganizationProfile",
    about: "Who an organization is, how to reach it and when it is open.",
    wide: true,
    states: {
      "to read": () => <OrganizationProfile organization={LABORATORY} operatingHours={HOURS} />,
      "to edit": () => <EditedProfile />,
    },
  },
  {
    name: "Contact points",
    states: {
      Telecom: () => <Telecom id="contact" telecom={LABORATORY.telecom} />,
      none: () => <Telecom id="none" />,
      TelecomInput: () => <EditedTelecom />,
    },
  },
  {
    name: "CoverageDetail",
    wide: true,
    states: {
      "with its insurer": () => <CoverageDetail coverage={COVERAGE} />,
      "without a known insurer": () => <CoverageDetail coverage={{ ...COVERAGE, payor: [] }} />,
      banner: () => <CoverageBanner id="coverage-banner" coverage={COVERAGE} />,
    },
  },
  { name: "ContactPerson", states: { "to edit": () => <EditedContacts /> } },
  {
    name: "ContractGeneralInfo",
    wide: true,
    states: {
      policy: () => <ContractGeneralInfo contract={CONTRACTS[0] as Contract} />,
      agreement: () => <ContractGeneralInfo agreement contract={CONTRACTS[0] as Contract} />,
    },
  },
];

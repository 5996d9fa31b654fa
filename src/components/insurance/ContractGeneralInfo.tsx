/*
 * Edits the general data of one contract: its number, period and parties, with a list of contact
 * persons beside them. The contract is flattened once into a plain record of texts and references,
 * and from then on the inputs read and write that record in local state. One helper derives the
 * props of each input from the record and a table of texts. Whether the contract is an agreement
 * decides which parties can be chosen.
 */
import type { Contract, Organization } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { Party } from "#/components/cards/recordTexts";
import { Columns } from "#/components/foundation/Columns";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { Section } from "#/components/foundation/Section";
import { TextInput } from "#/components/foundation/TextInput";
import { CardSelect } from "#/components/inputs/CardSelect";
import { ContactPerson, type ContactPersonRecord } from "#/components/organization/ContactPerson";
import { Provider } from "#/components/organization/Provider";
import { DateInput } from "#/components/pickers/DateInput";
import { useConfig } from "#/core/hooks/useConfig";
import type { OptionsMap } from "#/fhir/display";
import { getExtension } from "#/fhir/extensions";
import { resourceIdentifier } from "#/fhir/identifiers";
import { getReferenceId } from "#/fhir/references";
import { Network } from "./Network";
import { Subscriber } from "./Subscriber";

/** The records among which a contract's parties are chosen. */
export interface ContractParties {
  /** By reference. */
  providers?: Readonly<Record<string, Organization>>;
  /** By reference; each subscriber is shown by a policy. */
  subscribers?: Readonly<Record<string, Contract>>;
  /** By id. */
  networkMembers?: Readonly<Record<string, Party>>;
  /** Whose staff can be contact persons: from the reference to the name. */
  organizations?: OptionsMap;
}

/**
 * The record maps may be left out; the component then uses empty ones, and the selects have
 * nothing to offer.
 */
interface ContractGeneralInfoProps extends ContractParties {
  contract: Contract;
  /** An agreement with a healthcare provider; otherwise a subscriber's policy. */
  agreement?: boolean;
}

/**
 * Finds the first authority that carries an extension named after the role, and gives its id
 * rather than its reference, because the network members are keyed by id. If none carries it,
 * `getReferenceId` gets undefined.
 */
const authorityId = (contract: Contract, role: "administrator" | "intermediary") =>
  getReferenceId(contract.authority?.find((member) => getExtension(member, role)));

/**
 * The counterpart is the first subject that isn't the user's own organization. With
 * "Organization/1" as the own reference and the subjects "Organization/1" and "Organization/9" it
 * is "Organization/9". Without an own reference, the first subject that has a reference is taken.
 * It stays a whole reference, since providers and subscribers are keyed by it.
 */
const generalInfo = (contract: Contract, ownReference?: string) => ({
  code: resourceIdentifier(contract),
  effectDate: contract.applies?.start,
  expiryDate: contract.applies?.end,
  counterpart: contract.subject?.find(({ reference }) => reference !== ownReference)?.reference,
  administrator: authorityId(contract, "administrator"),
  intermediary: authorityId(contract, "intermediary"),
});

/** The ends of the fields' ids and the keys of their texts. */
const FIELDS = {
  code: {
    id: "code",
    label: "ui.contract_general_info.code.label",
    placeholder: "ui.contract_general_info.code.placeholder",
  },
  provider: {
    id: "provider",
    label: "ui.contract_general_info.provider.label",
    placeholder: "ui.contract_general_info.provider.placeholder",
  },
  effectDate: {
    id: "effectdate",
    label: "ui.contract_general_info.effect_date.label",
    placeholder: "ui.contract_general_info.effect_date.placeholder",
  },
  expiryDate: {
    id: "expirydate",
    label: "ui.contract_general_info.expiry_date.label",
    placeholder: "ui.contract_general_info.expiry_date.placeholder",
  },
  subscriber: {
    id: "subscriber",
    label: "ui.contract_general_info.subscriber.label",
    placeholder: "ui.contract_general_info.subscriber.placeholder",
  },
  administrator: {
    id: "administrator",
    label: "ui.contract_general_info.administrator.label",
    placeholder: "ui.contract_general_info.administrator.placeholder",
  },
  intermediary: {
    id: "intermediary",
    label: "ui.contract_general_info.intermediary.label",
    placeholder: "ui.contract_general_info.intermediary.placeholder",
  },
};
/**
 * One entry of the table. Its members are plain strings, so a text key that doesn't exist is not
 * caught by this type.
 */
type FieldTexts = (typeof FIELDS)[keyof typeof FIELDS];

/** What holds for a whole contract, and whom to turn to about it. */
export function ContractGeneralInfo({
  contract,
  agreement = false,
  providers = {},
  subscribers = {},
  networkMembers = {},
  organizations = {},
}: ContractGeneralInfoProps) {
  const { t } = useTranslation();
  const { organization } = useConfig();
  // The initializer runs for the first render alone: a contract or configuration that changes
  // later doesn't overwrite what has been entered.
  const [info, setInfo] = useState(() => generalInfo(contract, organization?.reference));
  const [contacts, setContacts] = useState<ContactPersonRecord[]>([]);

  // The key of the value and the texts are passed separately because they don't always match:
  // `counterpart` is labelled as the provider in an agreement and as the subscriber in a policy.
  const field = (name: keyof typeof info, { id, label, placeholder }: FieldTexts) => ({
    id: `ui-contractgeneralinfo-${id}`,
    label: t(label),
    placeholder: t(placeholder),
    value: info[name],
    // It builds on the current state instead of the rendered `info`, so two fields that change
    // before the next render don't undo each other.
    onChange: (value: string) => setInfo((current) => ({ ...current, [name]: value })),
  });

  // Number, dates and contact persons show in both cases. An agreement adds the provider, a policy
  // the subscriber, administrator and intermediary. Both of the latter choose from the same
  // network members.
  return (
    <Columns>
      <Section collapsable size="sm" id="reasons-section" titleText={t("ui.contract_general_info.title")}>
        <Form id="ui-contractgeneralinfo-form">
          <TextInput {...field("code", FIELDS.code)} name="code" />
          {agreement && (
            <CardSelect
              {...field("counterpart", FIELDS.provider)}
              options={providers}
              CardComponent={Provider}
            />
          )}
          <FieldRow>
            <DateInput {...field("effectDate", FIELDS.effectDate)} name="effect_date" />
            <DateInput {...field("expiryDate", FIELDS.expiryDate)} name="expiry_date" />
          </FieldRow>
          {!agreement && (
            <>
              <CardSelect
                {...field("counterpart", FIELDS.subscriber)}
                options={subscribers}
                CardComponent={Subscriber}
              />
              <CardSelect
                {...field("administrator", FIELDS.administrator)}
                options={networkMembers}
                CardComponent={Network}
              />
              <CardSelect
                {...field("intermediary", FIELDS.intermediary)}
                options={networkMembers}
                CardComponent={Network}
              />
            </>
          )}
        </Form>
      </Section>
      <ContactPerson
        id="ui-contractgeneralinfo-contactperson"
        contacts={contacts}
        setContacts={setContacts}
        organizations={organizations}
      />
    </Columns>
  );
}

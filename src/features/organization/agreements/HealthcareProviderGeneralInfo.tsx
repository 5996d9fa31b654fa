/*
 * Shows a provider's contract as a form of text and date inputs, beside cards for the
 * organization's contacts. The form's values live in the component's state, one string per field,
 * and each input gets its props from the same helper, which ties it to its entry. The contacts are
 * read straight from the organization passed in and can't be edited here. Both halves derive their
 * element ids from one prefix.
 */
import type { Contract, Organization, OrganizationContact } from "fhir/r4";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Card } from "#/components/foundation/Card";
import { Columns } from "#/components/foundation/Columns";
import { elementId } from "#/components/foundation/elementId";
import { Facts } from "#/components/foundation/Facts";
import { FieldRow } from "#/components/foundation/FieldRow";
import { Form } from "#/components/foundation/Form";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Text } from "#/components/foundation/Text";
import { TextInput } from "#/components/foundation/TextInput";
import { Telecom } from "#/components/organization/Telecom";
import { DateInput } from "#/components/pickers/DateInput";
import { useLocalized } from "#/core/hooks/useLocalized";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { codeableConceptDisplay } from "#/fhir/display";
import { resourceIdentifier } from "#/fhir/identifiers";

/**
 * Prefix of the ids in both components here; changing it renames the form, its inputs and the
 * contact cards together.
 */
const ID = "organization-healthcareprovidergeneralinfo";

/** Stands in until a host hands the provider's contract. */
const SAMPLE: Contract = {
  resourceType: "Contract",
  id: "C-123",
  identifier: [{ system: "http://contracts.example/id", value: "12347" }],
  title: "The terms of the consent in friendly consumer speak.",
  applies: { start: "2015-11-18", end: "2017-06-01" },
};

/**
 * Keyed by the name under which a field's entry is held and from which its id is made. Labels and
 * placeholders are translation keys, resolved on render.
 */
const TEXTS = {
  codecontract: {
    name: "codeContract",
    label: "organization.healthcare_provider_general_info.code_contract.label",
    placeholder: "organization.healthcare_provider_general_info.code_contract.placeholder",
  },
  titlecontract: {
    name: "titleContract",
    label: "organization.healthcare_provider_general_info.title_contract.label",
    placeholder: "organization.healthcare_provider_general_info.title_contract.placeholder",
  },
  effectdate: {
    name: "effectDate",
    label: "organization.healthcare_provider_general_info.effect_date.label",
    placeholder: "organization.healthcare_provider_general_info.effect_date.placeholder",
  },
  sigingdate: {
    name: "expiryDate",
    label: "organization.healthcare_provider_general_info.sigining_date.label",
    placeholder: "organization.healthcare_provider_general_info.siging_date.placeholder",
  },
  startdate: {
    name: "effectDate",
    label: "organization.healthcare_provider_general_info.stard_date.label",
    placeholder: "organization.healthcare_provider_general_info.stard_date.placeholder",
  },
  expirydate: {
    name: "expiryDate",
    label: "organization.healthcare_provider_general_info.expiry_date.label",
    placeholder: "organization.healthcare_provider_general_info.expiry_date.placeholder",
  },
} as const;
/**
 * Derived from the table above, so a new field there doesn't compile until sampleEntries fills it.
 * Its input still has to be added to the form by hand.
 */
type Field = keyof typeof TEXTS;

/**
 * What is absent from the contract becomes an empty string, so that each input starts with a
 * string value and none with undefined.
 */
const sampleEntries = (): Record<Field, string> => {
  const { start = "", end = "" } = SAMPLE.applies ?? {};
  return {
    codecontract: resourceIdentifier(SAMPLE),
    titlecontract: SAMPLE.title ?? "",
    effectdate: start,
    sigingdate: end,
    startdate: start,
    expirydate: end,
  };
};

/** A provider's contract, and whom to turn to there. */
export function HealthcareProviderGeneralInfo({ organization }: { organization: Organization }) {
  const { t } = useTranslation();
  // Passed as a function, not called: React runs it for the first render only, and later renders
  // keep what was typed.
  const [entries, setEntries] = useState(sampleEntries);

  // Gives an input all its props from one key, so that its id, texts, value and handler can't
  // drift apart. With "titlecontract" the id ends in -titlecontract and changes go to
  // entries.titlecontract.
  const field = (name: Field) => ({
    id: `${ID}-${name}`,
    name: TEXTS[name].name,
    label: t(TEXTS[name].label),
    placeholder: t(TEXTS[name].placeholder),
    value: entries[name],
    // Builds on the latest entries instead of those of this render, so two fields changed in one
    // batch both keep their new values.
    onChange: (value: string) => setEntries((current) => ({ ...current, [name]: value })),
  });

  // An organization without a contact list leaves the second section without cards, as the
  // optional call then yields undefined, which React draws as nothing.
  return (
    <View {...elementId(`${ID}-container`)}>
      <Columns>
        <Section
          collapsable
          size="sm"
          id={`${ID}-generalinfo-section`}
          titleText={t("organization.healthcare_provider_general_info.general_info.title")}
        >
          <Form id={`${ID}-generalinfo-form`}>
            <TextInput {...field("codecontract")} />
            <TextInput {...field("titlecontract")} />
            <FieldRow>
              <DateInput {...field("effectdate")} />
              <DateInput {...field("sigingdate")} />
            </FieldRow>
            <FieldRow>
              <DateInput {...field("startdate")} />
              <DateInput {...field("expirydate")} />
            </FieldRow>
          </Form>
        </Section>
        <Section
          collapsable
          size="sm"
          id={`${ID}-contactperson-section`}
          titleText={t("organization.healthcare_provider_general_info.contact_person.title")}
          bodyStyle={styles.cards}
        >
          {organization.contact?.map((contact, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the contacts are only read
            <Contact key={index} contact={contact} index={index} />
          ))}
        </Section>
      </Columns>
    </View>
  );
}

/**
 * One contact as a card. The index counts from 0 in the card's id and from 1 in its title: the
 * first card's id ends in -0 and its title is #1.
 */
function Contact({ contact, index }: { contact: OrganizationContact; index: number }) {
  const { t } = useTranslation();
  const { isLarge } = useWindowSize();
  const labelOf = useLocalized(codeableConceptDisplay);
  // All three are optional in FHIR, hence the optional access to the name below. Given names are a
  // list and are joined by a bare comma: "Anne" and "Marie" show as "Anne,Marie".
  const { name, purpose, telecom } = contact;
  return (
    <Card
      id={`${ID}-contactperson-card-${index}`}
      size={isLarge ? undefined : "sm"}
      title={`#${index + 1}`}
      bodyStyle={styles.cards}
    >
      <Facts inLines id={`${ID}-contactperson-form`}>
        <Text
          id={`${ID}-firstname`}
          label={t("organization.healthcare_provider_general_info.first_name.label")}
          value={name?.given?.join(",")}
        />
        <Text
          id={`${ID}-lastname`}
          label={t("organization.healthcare_provider_general_info.last_name.label")}
          value={name?.family}
        />
        <Text
          id={`${ID}-qualification`}
          label={t("organization.healthcare_provider_general_info.qualification.label")}
          value={labelOf(purpose)}
        />
      </Facts>
      <Telecom borderless id={`${ID}-telecom`} telecom={telecom} />
    </Card>
  );
}

/**
 * Spaces both the cards in their section and the parts within a card, so a change here moves both.
 */
const styles = StyleSheet.create({
  cards: { gap: space.md },
});

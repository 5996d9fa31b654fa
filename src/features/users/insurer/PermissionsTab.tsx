/*
 * Draws four sections that behave alike, one for each entry of SCOPES. Each Scope holds its own
 * list of chosen codes: AddPicker appends to it, the delete button of a row removes from it, and
 * the table is drawn from it and hidden while it is empty. The lists don't affect one another and
 * live in component state, so they are gone once the tab unmounts.
 */
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Section } from "#/components/foundation/Section";
import { space } from "#/components/foundation/spacing";
import { Table } from "#/components/lists/Table";
import { AddPicker } from "#/components/pickers/AddPicker";
import type { OptionsMap } from "#/fhir/display";

/**
 * The name goes into the React key and the section's id, entry into the ids of the delete buttons,
 * and title and add are translation keys. With as const they keep their literal types, so that t
 * receives exact keys and not just any string.
 */
const SCOPES = [
  {
    name: "subscribers",
    entry: "subscriber",
    title: "feature_user.insurer_facility_user_detail.permissions.subscribers.title",
    add: "feature_user.insurer_facility_user_detail.permissions.subscribers.add",
  },
  {
    name: "policies",
    entry: "policy",
    title: "feature_user.insurer_facility_user_detail.permissions.policies.title",
    add: "feature_user.insurer_facility_user_detail.permissions.policies.add",
  },
  {
    name: "providers",
    entry: "provider",
    title: "feature_user.insurer_facility_user_detail.permissions.providers.title",
    add: "feature_user.insurer_facility_user_detail.permissions.providers.add",
  },
  {
    name: "geographical_areas",
    entry: "geographicalArea",
    title: "feature_user.insurer_facility_user_detail.permissions.geographical_areas.title",
    add: "feature_user.insurer_facility_user_detail.permissions.geographical_areas.add",
  },
] as const;

/** For whom and where a user works. */
export const PermissionsTab = () => (
  <View style={styles.scopes}>
    {SCOPES.map((scope) => (
      <Scope key={scope.name} scope={scope} />
    ))}
  </View>
);

/** Nothing gives the choices yet. */
const NO_OPTIONS: OptionsMap = {};

/**
 * A row is identified by its position and not by its code, so that a code listed twice loses only
 * the row that was pressed. With a, b, a, deleting position 2 leaves a, b, whereas filtering by
 * value would leave b alone.
 */
function Scope({ scope: { name, entry, title, add } }: { scope: (typeof SCOPES)[number] }) {
  const { t } = useTranslation();
  // Each change sets a new array, since React would not notice one altered in place; the readonly
  // type guards this.
  const [codes, setCodes] = useState<readonly string[]>([]);
  return (
    <Section
      size="sm"
      id={`featureuser-insurerfacilityuserdetail-permissions-${name}`}
      titleText={t(title)}
      bodyStyle={styles.body}
    >
      {codes.length > 0 && (
        <Table
          scrollEnabled={false}
          data={codes.map((code, position) => ({
            name: NO_OPTIONS[code],
            action: (
              <Button
                id={`${entry}-${position}`}
                type="clear"
                icon="delete"
                color="warning"
                onPress={() => setCodes(codes.filter((_, index) => index !== position))}
              />
            ),
          }))}
          fields={[
            { key: "name", label: t("feature_user.insurer_facility_user_detail.permissions.permission") },
            { key: "action", label: "", width: 40 },
          ]}
        />
      )}
      <AddPicker
        id="featureuser-insurerfacilityuserdetail-permissions-add"
        placeholder={t(add)}
        options={NO_OPTIONS}
        onChange={(code) => setCodes([...codes, code])}
      />
    </Section>
  );
}

const styles = StyleSheet.create({ scopes: { gap: space.xl }, body: { gap: space.md } });

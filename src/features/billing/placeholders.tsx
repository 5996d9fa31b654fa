/*
 * Draws static screens from fixed content. They take no props, hold no state and load nothing, so
 * what they show is the same on each render.
 */
import { StyleSheet, View } from "react-native";
import { Button } from "#/components/foundation/Button";
import { Card } from "#/components/foundation/Card";
import { PageTitle } from "#/components/foundation/PageTitle";
import { Section } from "#/components/foundation/Section";
import { Typography } from "#/components/foundation/Typography";
import { Table } from "#/components/lists/Table";
import { Tabs } from "#/components/tabs/Tabs";
import { Icon } from "#/icons/Icon";
import { inertProps } from "#/platform/inertProps";

/** Screens that hold the names and places of ones to come. No page shows them. */
export const PharmacyRequestAdd = () => (
  <View>
    <Typography>PharmacyRequestAdd</Typography>
  </View>
);

/**
 * The inert props sit on the outermost view and so cover the title, card, tabs and button
 * together. Texts and ids are empty, and the tabs have no items.
 */
export const ProviderInvoiceDetail = () => (
  <View {...inertProps(true)} style={styles.page}>
    <PageTitle id="" title="" />
    <Card id="">
      <Tabs id="" items={{}} />
      <Section id="" />
      <Button id="" />
    </Card>
  </View>
);

/**
 * Sample rows shared by both tables below. They live at module level, so the tables get the same
 * array on each render.
 */
const ROWS = [
  {
    id: "1",
    Description: "Schedule next appointment",
    Patient: "Clarisse ESSOMBA",
    Priority: "Routine",
    Status: "Accepted",
    action: "Action",
  },
  {
    id: "2",
    Description: "Radiology results available",
    Patient: "Clarisse ESSOMBA",
    Priority: "Urgent",
    Status: "Requested",
    action: "Action",
  },
];

/**
 * Here just the tables stand inside the inert view; the card above them is outside it. Both tables
 * get an empty `fields`, so no columns are defined for the rows.
 */
export const ProviderInvoiceList = () => (
  <View style={styles.page}>
    <Card title="Physician" bodyStyle={styles.row}>
      <Icon name="billing" />
      <Typography>Provider Name</Typography>
    </Card>
    <View {...inertProps(true)}>
      <Table data={ROWS} fields={[]} />
      <Table data={ROWS} fields={[]} />
    </View>
  </View>
);

/**
 * `page` fills the available height, and `row` puts the card's icon and name side by side, since
 * React Native stacks children in a column by default.
 */
const styles = StyleSheet.create({ page: { flex: 1 }, row: { flexDirection: "row" } });

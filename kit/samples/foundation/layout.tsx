/*
 * Shows SectionCard, PageTitle and Grid in fixed states with hard-coded text. Every state is a
 * function returning an element, so importing the module draws nothing.
 */
import { View } from "react-native";
import { Card } from "#/components/foundation/Card";
import { Grid } from "#/components/foundation/Grid";
import { PageTitle } from "#/components/foundation/PageTitle";
import { SectionCard } from "#/components/foundation/SectionCard";
import { Typography } from "#/components/foundation/Typography";
import type { Sample } from "../../sample";

/**
 * Filler for the grid items and the section body, so that a sample shows the layout around it and
 * not its content.
 */
const cell = (text: string) => (
  <Card size="sm">
    <Typography size="sm">{text}</Typography>
  </Card>
);

/**
 * In the three-column Grid the spans add up to 2 + 1 + 1 = 4, one more than a row holds. The
 * one-column state passes no `cols` and so depends on Grid's default.
 */
export const samples: Sample[] = [
  {
    name: "SectionCard",
    states: {
      empty: () => (
        <View style={{ height: 300 }}>
          <SectionCard
            title="Appointments"
            iconTitle="calendar"
            iconEmpty="calendar"
            LabelTextEmpty="No appointments"
          />
        </View>
      ),
      filled: () => (
        <View style={{ height: 300 }}>
          <SectionCard title="Appointments" iconTitle="calendar">
            {cell("Dr Ngo Bassong, 9:30")}
          </SectionCard>
        </View>
      ),
    },
  },
  { name: "PageTitle", states: { title: () => <PageTitle title="Billing" /> } },
  {
    name: "Grid",
    states: {
      "three columns": () => (
        <Grid
          cols={3}
          items={[
            { element: cell("Two thirds"), span: 2 },
            { element: cell("One") },
            { element: cell("One") },
          ]}
        />
      ),
      "one column": () => <Grid items={[{ element: cell("First") }, { element: cell("Second") }]} />,
    },
  },
];

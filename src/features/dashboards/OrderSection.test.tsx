/*
 * Checks that the section draws five of eight orders at first, in the order given, and all eight
 * after a press on its button, which then disappears.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import type { MedicationRequest } from "fhir/r4";
import { Text } from "react-native";
import { draw } from "#/testing/draw";
import { OrderSection } from "./OrderSection";

/**
 * The id doubles as the drawn text, and leaving out authoredOn makes an undated order.
 */
const order = (id: string, authoredOn?: string): MedicationRequest => ({
  resourceType: "MedicationRequest",
  id,
  authoredOn,
  status: "active",
  intent: "order",
  subject: {},
});

it("shows the newest few in their order, and the others when asked", () => {
  // Out of order on purpose: 2020, 2021 and the undated one are the three oldest of eight, so they
  // drop out.
  const orders = ["2020", "2026", "2021", "2025", "2024", "2023", "2022"].map((year) => order(year, year));
  draw(
    <OrderSection
      title="Treatments"
      placeholder={{ text: "no_treatment", icons: [] }}
      orders={[order("undated"), ...orders]}
      renderOrder={({ id }) => <Text>{`order ${id}`}</Text>}
    />,
  );
  const shown = () => screen.getAllByText(/^order/).map(({ props }) => props.children);
  expect(shown()).toEqual(["order 2026", "order 2025", "order 2024", "order 2023", "order 2022"]);
  fireEvent.press(screen.getByRole("button", { name: "See all: Treatments" }));
  expect(shown()).toHaveLength(8);
  expect(screen.queryByText(/^See all/)).toBeNull();
});

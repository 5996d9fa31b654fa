/*
 * Draws read-only values inside `Facts` and inside a `Form`, and checks how the surroundings
 * decide whether label and frame are seen. The same `Text` is used in both, as it takes its look
 * from the contexts around it and not from its own props alone.
 */
import { screen } from "@testing-library/react-native";
import { draw } from "#/testing/draw";
import { Facts, Ranked } from "./Facts";
import { FieldRow } from "./FieldRow";
import { Form } from "./Form";
import { Text } from "./Text";

test("a value whose label isn't shown still says it to a screen reader", () => {
  draw(
    <Facts>
      <Ranked as="title">
        <Text label="Medication" value="Amlodipine" />
      </Ranked>
      <Ranked as="number">
        <Text label="Quantity" />
      </Ranked>
    </Facts>,
  );
  // `queryByText` gives null where `getByText` would throw, so only it can show that something is
  // absent.
  expect(screen.queryByText("Medication")).toBeNull();
  expect(screen.getByLabelText("Medication: Amlodipine")).toHaveTextContent("Amlodipine");
  // "N/A" alone wouldn't tell what is missing.
  expect(screen.getByText("Quantity")).toBeOnTheScreen();
});

test("a value to read has a frame among inputs alone, and labels are always seen there", () => {
  const record = (
    <FieldRow>
      <Ranked as="title">
        <Text bordered label="Role" value="Nurse" />
      </Ranked>
    </FieldRow>
  );
  const { rerender } = draw(<Form>{record}</Form>);
  // Label and value are joined without a space, as the text content of the wrapper runs through
  // both.
  expect(screen.getByTestId("FormInputWrapper")).toHaveTextContent("RoleNurse");
  rerender(<Facts>{record}</Facts>);
  expect(screen.queryByTestId("FormInputWrapper")).toBeNull();
});

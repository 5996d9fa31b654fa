/*
 * Draws a small form with three fields and checks two promises of FormField: editing one field
 * leaves the others undrawn, and submitting hands over the values of all three. City stands in for
 * a field that nobody touches and reports each of its draws to a mock.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { useForm } from "react-hook-form";
import { Button } from "#/components/foundation/Button";
import { TextInput } from "#/components/foundation/TextInput";
import { draw } from "#/testing/draw";
import { FormField } from "./FormField";
import { Switch } from "./Switch";

/**
 * Counts the draws of City; the test looks only at those after the first ones.
 */
const drawCity = jest.fn();
const save = jest.fn();

function City({ value }: { value?: string }) {
  drawCity(value);
  return null;
}

function Facility() {
  const { control, handleSubmit } = useForm({
    defaultValues: { name: "", city: "Douala", isOpen: false },
    mode: "onChange",
  });
  return (
    <>
      <FormField control={control} name="name" input={TextInput} label="Name" />
      <FormField control={control} name="city" input={City} />
      <FormField control={control} name="isOpen" input={Switch} id="open" />
      <Button id="save" title="Save" onPress={handleSubmit((values) => save(values))} />
    </>
  );
}

/**
 * The form validates and submits asynchronously, so pending promises have to run inside act before
 * anything is expected.
 */
const settle = () => act(async () => undefined);

test("a key in one field redraws no other, and the form gets what was entered", async () => {
  draw(<Facility />);
  await settle();
  // Mounting draws City too, so those calls are dropped before the edits begin.
  drawCity.mockClear();

  fireEvent.changeText(screen.getByLabelText("Name"), "Bellerive");
  await settle();
  fireEvent.press(screen.getByTestId("open"));
  await settle();
  expect(drawCity).not.toHaveBeenCalled();

  fireEvent.press(screen.getByTestId("save"));
  await settle();
  expect(save).toHaveBeenCalledWith({ name: "Bellerive", city: "Douala", isOpen: true });
});

import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useForm } from "react-hook-form";
import { TextInput } from "#/components/foundation/TextInput";
import { testConfig } from "#/components/foundation/testConfig";
import { useConfig } from "#/core/hooks/useConfig";
import { FormField } from "./FormField";
import { Switch } from "./Switch";

jest.mock("#/core/hooks/useConfig", () => ({ useConfig: jest.fn() }));
beforeEach(() => jest.mocked(useConfig).mockReturnValue(testConfig()));

const settle = () => act(async () => undefined);

test("a key in one field redraws no other, and the form gets what was entered", async () => {
  const drawn = jest.fn();
  const City = ({ value }: { value?: string }) => {
    drawn(value);
    return null;
  };
  const save = jest.fn();
  let submit = () => Promise.resolve();
  function Example() {
    const { control, handleSubmit } = useForm({
      defaultValues: { name: "", city: "Douala", isOpen: false },
      mode: "onChange",
    });
    submit = handleSubmit((values) => save(values));
    return (
      <>
        <FormField control={control} name="name" input={TextInput} label="Name" />
        <FormField control={control} name="city" input={City} />
        <FormField control={control} name="isOpen" input={Switch} id="open" />
      </>
    );
  }
  render(<Example />);
  await settle();
  drawn.mockClear();

  fireEvent.changeText(screen.getByLabelText("Name"), "Laquintinie");
  await settle();
  fireEvent.press(screen.getByTestId("open"));
  await settle();
  expect(drawn).not.toHaveBeenCalled();

  await act(submit);
  expect(save).toHaveBeenCalledWith({ name: "Laquintinie", city: "Douala", isOpen: true });
});

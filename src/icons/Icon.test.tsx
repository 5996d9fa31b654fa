/*
 * Checks that names without an icon render nothing, that an explicit width and height win over the
 * square, and that a press handler turns the icon into a button.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { draw } from "#/testing/draw";
import { Icon, type IconName } from "./Icon";

// Plain objects inherit "constructor", so this name fails a lookup that looks beyond own keys.
it.each(["flag-de", "", "constructor", undefined])(
  "draws nothing, not even a gap, for the name %p",
  (name) => {
    draw(<Icon name={name as IconName} />);
    expect(screen.toJSON()).toBeNull();
  },
);

it("gives a drawing that isn't square the size asked for", () => {
  draw(<Icon id="logo" name="logo" size={200} height={40} />);
  expect(screen.getByTestId("logo").props).toMatchObject({ bbWidth: 200, bbHeight: 40 });
});

it("can be pressed like a button", () => {
  const onPress = jest.fn();
  draw(<Icon name="close" aria-label="Close" onPress={onPress} />);
  fireEvent.press(screen.getByRole("button", { name: "Close" }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

import { act, fireEvent, screen } from "@testing-library/react-native";
import { useContext, useState } from "react";
import { Text } from "react-native";
import Toast from "react-native-toast-message";
import { AppErrorBoundary } from "#/components/foundation/AppErrorBoundary";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { UnboundedScrollContext } from "#/components/foundation/UnboundedScrollContext";
import { draw } from "#/testing/draw";
import { Modal, type ModalProps } from "./Modal";

const QUESTION = "Are you sure you want to close this form ?";

function Opened(props: Partial<ModalProps>) {
  const [show, setShow] = useState(true);
  return (
    <Modal title="Contact" {...props} show={show} setShow={setShow}>
      <Text>Content</Text>
      {props.children}
    </Modal>
  );
}

const press = (id: string) => act(async () => fireEvent.press(screen.getByTestId(id)));
const isOpen = () => screen.queryByText("Content") !== null;

const Probe = () => <Text>{useContext(UnboundedScrollContext) ? "flat" : "scrolls"}</Text>;

function Page({ failure }: { failure?: unknown }) {
  if (failure) throw failure;
  return <Text>Page</Text>;
}

describe("a dialog", () => {
  it.each(["closeButton", "ui-modal-backdrop"])("closes by %s, but not by its content", async (id) => {
    draw(<Opened />);
    fireEvent.press(screen.getByText("Content"));
    expect(isOpen()).toBe(true);
    await press(id);
    expect(isOpen()).toBe(false);
  });

  it("asks before it drops a form", async () => {
    draw(<Opened cancelConfirmation />);
    await press("closeButton");
    expect(screen.getByText(QUESTION)).toBeTruthy();
    await press("ui-cancelconfirmation-cancelsavedelete-cancel");
    expect(screen.queryByText(QUESTION)).toBeNull();
    expect(isOpen()).toBe(true);

    await press("ui-modal-backdrop");
    await press("ui-cancelconfirmation-cancelsavedelete-save");
    expect(isOpen()).toBe(false);
  });

  it("tells its content not to scroll by itself", () => {
    draw(
      <Opened>
        <Probe />
      </Opened>,
    );
    expect(screen.getByText("flat")).toBeTruthy();
  });
});

it.each([true, false])(
  "says of actions that can't be done that they are disabled (as icons: %p)",
  (icons) => {
    draw(<CancelSaveDelete id="form" icons={icons} />);
    expect(screen.getByTestId("form-cancel")).toBeDisabled();
    expect(screen.getByTestId("form-save")).toBeDisabled();
  },
);

describe("the save button", () => {
  it.each([
    [undefined, "Changes saved successfully"],
    [false, undefined],
  ])("after a result of %p shows %p", async (result, message) => {
    const show = jest.spyOn(Toast, "show").mockReturnValue();
    draw(<CancelSaveDelete id="form" feedback onSave={async () => result} />);
    await press("form-save");
    expect(show.mock.calls.map(([toast]) => toast.text1)).toEqual(message ? [message] : []);
    show.mockRestore();
  });
});

it("replaces a page that can't be drawn until the user reloads it or moves on", () => {
  const log = jest.spyOn(console, "error").mockImplementation(() => undefined);
  const at = (path: string, failure?: unknown) => (
    <AppErrorBoundary resetKey={path}>
      <Page failure={failure} />
    </AppErrorBoundary>
  );
  const { rerender } = draw(at("/a", new Error("No such record")));
  expect(screen.getByText("No such record")).toBeTruthy();

  rerender(at("/a", "not an error"));
  fireEvent.press(screen.getByTestId("app-error-boundary-reload"));
  expect(screen.getByText("Something went wrong. Please try again.")).toBeTruthy();

  rerender(at("/a"));
  expect(screen.queryByText("Page")).toBeNull();
  rerender(at("/b"));
  expect(screen.getByText("Page")).toBeTruthy();
  log.mockRestore();
});

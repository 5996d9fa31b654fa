/*
 * Checks how dialogs are left, and what happens when a save or a drawing in them fails. Most
 * dialog tests draw `Opened`, which holds the open state itself, then press by test ID and look
 * whether "Content" is still there. Saves are given promises that the test settles by hand, so
 * that the time before the answer can be observed. The last tests leave dialogs aside and check
 * the save button's messages and the error boundaries around pages and rows.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { useContext, useState } from "react";
import { Modal as NativeModal, Text } from "react-native";
import Toast from "react-native-toast-message";
import { AppErrorBoundary } from "#/components/foundation/AppErrorBoundary";
import { CancelSaveDelete } from "#/components/foundation/CancelSaveDelete";
import { succeeds } from "#/components/foundation/succeeds";
import { TextInput } from "#/components/foundation/TextInput";
import { UnboundedScrollContext } from "#/components/foundation/UnboundedScrollContext";
import { RowList } from "#/components/lists/RowList";
import { draw } from "#/testing/draw";
import { CancelConfirmation } from "./CancelConfirmation";
import { Modal, type ModalProps } from "./Modal";

/**
 * Matched as a whole string, so the space before the question mark counts.
 */
const QUESTION = "Are you sure you want to close this form ?";

/**
 * `show` and `setShow` come after the spread, so no test can replace the state that really closes
 * the dialog.
 */
function Opened(props: Partial<ModalProps>) {
  const [show, setShow] = useState(true);
  return (
    <Modal title="Contact" {...props} show={show} setShow={setShow}>
      <Text>Content</Text>
      {props.children}
    </Modal>
  );
}

/**
 * The asynchronous `act` also lets promises started by the press go on before the next
 * expectation; `void` drops what `fireEvent` returns.
 */
const press = (id: string) => act(async () => void fireEvent.press(screen.getByTestId(id)));
const isOpen = () => screen.queryByText("Content") !== null;

/**
 * Makes the context's value readable as text, since a boolean can't be queried on the screen.
 */
const Probe = () => <Text>{useContext(UnboundedScrollContext) ? "flat" : "scrolls"}</Text>;

/**
 * Throws while it is drawn, which is what an error boundary catches; an error in an event handler
 * would not reach one.
 */
function Page({ failure }: { failure?: unknown }) {
  if (failure) throw failure;
  return <Text>Page</Text>;
}

describe("a dialog", () => {
  it.each(["closeButton", "ui-modal-backdrop"])("closes by %s, but not by its content", async (id) => {
    draw(<Opened />);
    // The event climbs from the text to the nearest press handler, so a backdrop wrapped around
    // the content would close the dialog here.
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

    // Asked a second time after the first question was declined: declining must leave the form
    // open and closable, and only confirming drops it.
    await press("ui-modal-backdrop");
    await press("ui-cancelconfirmation-cancelsavedelete-save");
    expect(isOpen()).toBe(false);
  });

  it("stays while its content is saved, and after a minute can be left without waiting for the answer", async () => {
    jest.useFakeTimers();
    const show = jest.spyOn(Toast, "show").mockReturnValue();
    // Replaced by the promise's `resolve` once the save starts, so the test decides when the
    // answer comes.
    let answer = (_: boolean) => {};
    const stored = jest.fn();
    const save = async () => {
      if (await succeeds(() => new Promise<boolean>((resolve) => (answer = resolve)))) stored();
    };
    draw(
      <Opened>
        <CancelSaveDelete id="form" onSave={save} />
      </Opened>,
    );
    // Tries the backdrop, the close button and the request that Android's back button sends. The
    // last is called with `?.` because a held dialog may offer no handler.
    const tryToLeave = async () => {
      await press("ui-modal-backdrop");
      await press("closeButton");
      await act(async () => screen.UNSAFE_getByType(NativeModal).props.onRequestClose?.());
    };
    await press("form-save");
    await tryToLeave();
    expect(isOpen()).toBe(true);
    expect(screen.queryByRole("alert")).toBeNull();

    // Exactly the `PATIENCE` of `useHold`: its timer started with the save, so 60,000 ms later the
    // alert appears and the close button works.
    await act(async () => jest.advanceTimersByTime(60_000));
    expect(screen.getByRole("alert")).toHaveTextContent(/may have been stored/);
    await press("closeButton");
    expect(isOpen()).toBe(false);
    // The answer comes after the user has left: though it is `true`, `stored` must not run. The
    // pending timers have to run as well, since `useHold` shows its "info" toast from a
    // `setTimeout`.
    await act(async () => {
      answer(true);
      jest.runOnlyPendingTimers();
    });
    expect(stored).not.toHaveBeenCalled();
    expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ type: "info" }));
    show.mockRestore();
    jest.useRealTimers();
  });

  it.each([
    ["as a whole: what it closes with is what was sent", false],
    ["by one card: the others can be filled in meanwhile", true],
  ])("is stored %s", async (_, icons) => {
    let answer = (_: boolean) => {};
    draw(
      <Opened>
        <TextInput id="price" label="Price" value="100" />
        <CancelSaveDelete
          id="form"
          icons={icons}
          onSave={() => new Promise((resolve) => (answer = resolve))}
        />
      </Opened>,
    );
    const price = screen.getByLabelText("Price");
    await press("form-save");
    // An unset `editable` counts as editable, hence `!== false`. Without icons the field is locked
    // during the save, with icons it stays open; after the answer both are editable.
    expect(price.props.editable !== false).toBe(icons);
    await act(async () => answer(false));
    expect(price.props.editable !== false).toBe(true);
  });

  it.each([
    ["false", async () => false],
    ["a rejection", async () => Promise.reject(new Error("refused"))],
  ])("keeps its question open after %s", async (_, onConfirm) => {
    // Keeps the warning about the refused save out of the test's output.
    jest.spyOn(console, "warn").mockImplementation();
    const setShow = jest.fn();
    draw(<CancelConfirmation show setShow={setShow} title="Delete?" onConfirm={onConfirm} />);
    await press("ui-cancelconfirmation-cancelsavedelete-save");
    expect(setShow).not.toHaveBeenCalled();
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
    // Neither `onCancel` nor `onSave` is given, and that alone has to disable both buttons.
    draw(<CancelSaveDelete id="form" icons={icons} />);
    expect(screen.getByTestId("form-cancel")).toBeDisabled();
    expect(screen.getByTestId("form-save")).toBeDisabled();
  },
);

describe("the save button", () => {
  // A save that returns nothing counts as done; only `false` must keep the success message away.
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
  expect(screen.queryByText("No such record")).toBeNull();
  fireEvent.press(screen.getByTestId("app-error-boundary-reload"));
  expect(screen.getByText("Something went wrong. Please try again.")).toBeTruthy();

  // The failure is gone, but the key is still "/a", so the replacement stays; only the change to
  // "/b" lets the page be drawn again.
  rerender(at("/a"));
  expect(screen.queryByText("Page")).toBeNull();
  rerender(at("/b"));
  expect(screen.getByText("Page")).toBeTruthy();
  log.mockRestore();
});

it("leaves out a record that can't be drawn, and no other", () => {
  const log = jest.spyOn(console, "error").mockImplementation(() => undefined);
  // The rows are themselves the failures: `undefined` draws a page and the error throws, so two of
  // three remain beside one notice.
  const renderRow = (failure: unknown) => <Page failure={failure} />;
  draw(<RowList rows={[undefined, new Error("odd"), undefined]} renderRow={renderRow} />);
  expect(screen.getAllByText("Page")).toHaveLength(2);
  expect(screen.getByText("This record cannot be shown")).toBeTruthy();
  log.mockRestore();
});

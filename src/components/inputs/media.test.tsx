/*
 * Tests the inputs for a picture, a review and a scanned code, with the file picker and the camera
 * replaced by mocks. The picker resolves to a made-up file, and the camera leaves its callback in
 * a shared object, through which a test hands in codes. Much of the work runs in promises or after
 * a delay, so events are wrapped in asynchronous acts that let it finish before anything is
 * checked.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { AppState } from "react-native";
import { KeptPage } from "#/core/hooks/useKeptEntries";
import { general$ } from "#/core/stores";
import { type PickedFile, pickFiles } from "#/platform/pickFiles";
import { draw } from "#/testing/draw";
import { PictureInput } from "./PictureInput";
import { MAX_PICTURE_BYTES } from "./pictureFile";
import { ReviewInput } from "./ReviewInput";
import { Scan } from "./Scan";
import type { ScanCameraProps } from "./ScanCamera";

/**
 * Filled whenever the mocked camera is drawn. Before that, a code handed in goes nowhere.
 */
const camera: { see?: ScanCameraProps["onScan"] } = {};

jest.mock("#/platform/pickFiles", () => ({ pickFiles: jest.fn() }));
jest.mock("./ScanCamera", () => ({
  ScanCamera: ({ onScan }: ScanCameraProps) => {
    camera.see = onScan;
    return null;
  },
}));

/**
 * Waits for the promises that a press sets off, such as the sending of a review.
 */
const press = (id: string) => act(async () => fireEvent.press(screen.getByTestId(id)));

describe("a picture", () => {
  const WRONG_TYPE = "Choose a PNG, JPEG or SVG image.";

  // The type may come from the file or from its name, whatever the case of the ending: "logo.PNG"
  // has no type, and "logo.svg" has one that is no image type. A file of exactly the maximum size
  // passes, and one byte more is refused.
  it.each<[Partial<PickedFile>, string]>([
    [{ name: "logo.PNG" }, "data:image/png;base64,QQ=="],
    [{ name: "logo.svg", type: "text/xml" }, "data:image/svg+xml;base64,QQ=="],
    [{ type: "image/jpeg", size: MAX_PICTURE_BYTES }, "data:image/jpeg;base64,QQ=="],
    [{ type: "image/jpeg", size: MAX_PICTURE_BYTES + 1 }, "Image too large (200 KB max)."],
    [{ name: "logo.gif", type: "image/gif" }, WRONG_TYPE],
    [{ name: "logo" }, WRONG_TYPE],
  ])("from %j gives %s", async (file, outcome) => {
    // The row is spread last, so it can replace the plain name and add a type or size.
    jest.mocked(pickFiles).mockResolvedValue([{ name: "logo", readBase64: async () => "QQ==", ...file }]);
    const report = jest.fn();
    draw(<PictureInput placeholder="Logo" onChange={report} />);
    await act(async () => fireEvent.press(screen.getByLabelText("Logo")));

    const isPicture = outcome.startsWith("data:");
    // A refused file must cause no report at all, not even an empty one.
    expect(report.mock.calls).toEqual(isPicture ? [[outcome]] : []);
    if (!isPicture) expect(screen.getByText(outcome)).toBeTruthy();
  });
});

describe("a review", () => {
  it("needs a star, and stays as entered until it is sent", async () => {
    const setShow = jest.fn();
    const submit = jest.fn().mockResolvedValue(undefined);
    draw(<ReviewInput show setShow={setShow} onSubmit={submit} />);
    await press("ui-reviewinput-submit");
    expect(submit).not.toHaveBeenCalled();

    await press("ui-reviewinput-star-5");
    // The later press replaces the earlier one, so three stars are filled and not five.
    await press("ui-reviewinput-star-3");
    expect(screen.getAllByText("★")).toHaveLength(3);
    await press("ui-reviewinput-submit");
    expect(submit.mock.calls).toEqual([[{ rating: 3, comment: "" }]]);
    expect(setShow).toHaveBeenCalledWith(false);
    // The caller's setShow does nothing here, so the form is still drawn. The stars are gone
    // because the entry was cleared, not because the form was closed.
    expect(screen.queryByText("★")).toBeNull();
  });

  it("is there again after its session has ended, for what it was written about alone", async () => {
    const review = (about: string) => (
      <KeptPage value="/records/1">
        <ReviewInput show about={about} setShow={jest.fn()} onSubmit={jest.fn()} />
      </KeptPage>
    );
    const first = draw(review("a"));
    await press("ui-reviewinput-star-3");
    // The order matters: the session has to count as expired at the moment the form is unmounted.
    // The flag is reset afterwards, because the store outlives the test.
    act(() => general$.hasExpired.set(true));
    first.unmount();
    act(() => general$.hasExpired.set(false));

    // A review of something else on the same page is opened and closed in between, and must not
    // use up what was kept for "a".
    draw(review("b")).unmount();
    draw(review("a"));
    expect(screen.getAllByText("★")).toHaveLength(3);
  });
});

describe("a scan", () => {
  const onScan = jest.fn();
  const setShow = jest.fn();
  const scanner = (show: boolean) => <Scan show={show} setShow={setShow} onScan={onScan} />;
  // Hands in all texts without a pause, as a camera that sees several codes would, then waits just
  // over half a second of real time so that delayed work runs within the act.
  const see = (...texts: string[]) =>
    act(async () => {
      for (const text of texts) camera.see?.(text);
      await new Promise((resolve) => setTimeout(resolve, 510));
    });

  it("delivers the first code once, until it is opened again or the user comes back", async () => {
    // Set before drawing, so that the listener the scanner registers is caught.
    const watch = jest.spyOn(AppState, "addEventListener");
    draw(scanner(true));
    await act(async () => undefined);

    // The empty text is skipped, "PAT-1" is delivered, and "PAT-2" comes too late, as does "PAT-3"
    // after the wait.
    await see("", "PAT-1", "PAT-2");
    await see("PAT-3");
    expect(onScan.mock.calls).toEqual([["PAT-1"]]);
    expect(setShow.mock.calls).toEqual([[false]]);

    // Closing and opening again makes the scanner ready for one more code.
    screen.rerender(scanner(false));
    screen.rerender(scanner(true));
    await see("PAT-4");
    // The first argument of the call is the name of the event, the second the listener, which the
    // test calls in place of the system.
    const [, changeState] = watch.mock.calls[0];
    changeState("background");
    await see("PAT-5");
    // Coming back to the foreground readies the scanner too, so "PAT-6" arrives while "PAT-5" did
    // not.
    changeState("active");
    await see("PAT-6");
    expect(onScan.mock.calls).toEqual([["PAT-1"], ["PAT-4"], ["PAT-6"]]);
    watch.mockRestore();
  });
});

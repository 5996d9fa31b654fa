/*
 * Renders AttachmentBlock with its file access mocked and checks what a press leads to. The
 * editing cases press the add, photograph, edit and delete buttons and look at the whole list
 * handed to the setter, or at the screen when there is no setter. The opening cases press the
 * download buttons and look at whether content went to openFile, an address to Linking, or an
 * error to the toast. The mocks are shared by the cases, so their recorded calls are cleared
 * before each one.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import type { Attachment } from "fhir/r4";
import { Linking } from "react-native";
import Toast from "react-native-toast-message";
import { openFile } from "#/platform/openFile";
import { type PickedFile, pickFiles } from "#/platform/pickFiles";
import { takePhotograph } from "#/platform/takePhotograph";
import { draw } from "#/testing/draw";
import { AttachmentBlock } from "./AttachmentBlock";

// Jest hoists these calls above the imports, so the block and the helpers beneath it get the mocks
// instead of the platform code.
jest.mock("#/platform/openFile", () => ({ openFile: jest.fn() }));
jest.mock("#/platform/takePhotograph", () => ({ takePhotograph: jest.fn() }));
jest.mock("#/platform/pickFiles", () => ({ pickFiles: jest.fn() }));

beforeEach(() => {
  // Clears recorded calls but keeps implementations, so a case that depends on what pickFiles
  // resolves to sets it itself.
  jest.clearAllMocks();
});

/**
 * The awaited async act lets the promises started by the press settle before the next expectation
 * runs.
 */
const press = (id: string) => act(async () => fireEvent.press(screen.getByTestId(id)));

/**
 * Passing another readBase64 makes a file whose content fails to load; name, type and size stay
 * valid.
 */
const picked = (name: string, readBase64 = async () => `content of ${name}`): PickedFile => ({
  name,
  type: "application/pdf",
  size: 3,
  readBase64,
});

/**
 * Mirrors picked field by field: name becomes title, type becomes contentType, and the text from
 * readBase64 arrives unchanged as data.
 */
const attached = (name: string) => ({
  contentType: "application/pdf",
  title: name,
  size: 3,
  data: `content of ${name}`,
});

/**
 * Two entries share a title but differ in data, so a lookup by title would open the wrong one. The
 * second has no contentType and the third has an address in place of data, which covers the
 * fallback type and the link path. None has an id, so the edit and delete buttons are found by
 * position, as in "1-edit".
 */
const LISTED: Attachment[] = [
  { title: "Scan", data: "QQ==", contentType: "image/png" },
  { title: "Scan", data: "Qg==" },
  { title: "Report", url: "https://example.org/report" },
];

describe("editing", () => {
  const report = jest.fn();
  const edit = () => draw(<AttachmentBlock editable attachments={LISTED} setAttachments={report} />);

  it("adds files after the others, and tells of one that can't be read", async () => {
    const log = jest.spyOn(console, "error").mockImplementation();
    const toast = jest.spyOn(Toast, "show").mockImplementation();
    const unreadable = picked("c.pdf", () => Promise.reject(new Error("gone")));
    // The failing file is picked together with two good ones, to show that one rejection doesn't
    // lose the rest.
    jest.mocked(pickFiles).mockResolvedValue([picked("a.pdf"), picked("b.pdf"), unreadable]);
    edit();
    await press("ui-attachmentblock-add");

    // Order matters here: the listed entries come first, then the picked ones in the order they
    // were chosen.
    expect(report).toHaveBeenCalledWith([...LISTED, attached("a.pdf"), attached("b.pdf")]);
    expect(toast).toHaveBeenCalledWith({
      type: "error",
      text1: "c.pdf could not be read and was not attached.",
    });
    expect(log).toHaveBeenCalledWith("Error converting file to base64:", new Error("gone"));
    // Clearing mocks doesn't undo a spy, so the real functions are put back by hand.
    log.mockRestore();
    toast.mockRestore();
  });

  it("adds a photograph that is taken now", async () => {
    jest.mocked(takePhotograph as jest.Mock).mockResolvedValue(picked("photo.jpg"));
    edit();
    await press("ui-attachmentblock-photograph");
    expect(report).toHaveBeenCalledWith([...LISTED, attached("photo.jpg")]);
  });

  it("replaces and deletes in place, and a cancelled choice changes nothing", async () => {
    edit();
    // An empty array stands for a choice the user cancelled.
    jest.mocked(pickFiles).mockResolvedValue([]);
    await press("1-edit");
    expect(report).not.toHaveBeenCalled();

    jest.mocked(pickFiles).mockResolvedValue([picked("a.pdf")]);
    await press("1-edit");
    expect(report).toHaveBeenLastCalledWith([LISTED[0], attached("a.pdf"), LISTED[2]]);
    await press("1-delete");
    // The replaced entry isn't missing by accident: report doesn't feed the attachments prop, so
    // the block still shows LISTED and deletes from that.
    expect(report).toHaveBeenLastCalledWith([LISTED[0], LISTED[2]]);
  });

  it("keeps the changes itself until other attachments arrive", async () => {
    draw(<AttachmentBlock editable attachments={LISTED} />);
    await press("2-delete");
    expect(screen.queryByText("Report")).toBeNull();
    // The copy holds the same entries in a new array, and that is enough to drop the local
    // deletion.
    screen.rerender(<AttachmentBlock editable attachments={[...LISTED]} />);
    expect(screen.getByText("Report")).toBeTruthy();
  });
});

describe("opening", () => {
  it("gives each attachment's own content, whatever its title", async () => {
    const openURL = jest.spyOn(Linking, "openURL").mockResolvedValue(true);
    draw(<AttachmentBlock attachments={LISTED} />);
    await press("ui-attachmentblock-download-0");
    await press("ui-attachmentblock-download-1");
    await press("ui-attachmentblock-download-2");
    // Comparing all calls at once also proves the count and the order, and that the entry with an
    // address didn't reach openFile.
    expect(jest.mocked(openFile).mock.calls).toEqual([
      [{ title: "Scan", data: "QQ==", type: "image/png" }],
      [{ title: "Scan", data: "Qg==", type: "application/octet-stream" }],
    ]);
    expect(openURL.mock.calls).toEqual([["https://example.org/report"]]);
    openURL.mockRestore();
  });

  it("never follows an address that would run as a script", async () => {
    const openURL = jest.spyOn(Linking, "openURL");
    draw(<AttachmentBlock attachments={[{ title: "Scan", url: "javascript:alert(1)" }]} />);
    await press("ui-attachmentblock-download-0");
    expect(openURL).not.toHaveBeenCalled();
    openURL.mockRestore();
  });

  it("asks for content that isn't in the list, and tells when it doesn't come", async () => {
    const toast = jest.spyOn(Toast, "show");
    // Answers a single time. The content isn't kept in the list, so the second press below has to
    // ask again and meets the rejection.
    const resolve = jest.fn().mockResolvedValueOnce({ title: "Scan", data: "QQ==" });
    draw(<AttachmentBlock attachments={[{ title: "Scan" }]} onResolveAttachment={resolve} />);
    await press("ui-attachmentblock-download-0");
    expect(resolve).toHaveBeenCalledWith(0);
    expect(openFile).toHaveBeenCalledTimes(1);
    expect(toast).not.toHaveBeenCalled();

    resolve.mockRejectedValueOnce(new Error("offline"));
    await press("ui-attachmentblock-download-0");
    expect(toast).toHaveBeenCalledWith(expect.objectContaining({ type: "error" }));
    toast.mockRestore();
  });
});

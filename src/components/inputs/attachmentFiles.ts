import type { Attachment } from "fhir/r4";
import { Linking } from "react-native";
import Toast from "react-native-toast-message";
import { i18n } from "#/i18n/i18n";
import { openFile } from "#/platform/openFile";
import { type PickedFile, type PickOptions, pickFiles } from "#/platform/pickFiles";
import { takePhotograph } from "#/platform/takePhotograph";

const TYPES = ["application/pdf", "image/*"];

/** What a request can carry: a file grows by a third on its way, and servers refuse far longer ones. */
const MAX_MEGABYTES = 40;

/** Addresses come from other people's records, and some kinds would run as a script. */
const OPENABLE_ADDRESS = /^(https?|content|file):/i;

/** Files of the device, by default documents and images, each with its content; none after a cancellation. */
export async function pickAttachments(options?: Partial<PickOptions>): Promise<Attachment[]> {
  const files = await pickFiles({ types: TYPES, ...options });
  const sendable = files.filter(({ size = 0 }) => size <= MAX_MEGABYTES * 1024 * 1024);
  if (sendable.length < files.length) {
    Toast.show({ type: "error", text1: i18n.t("ui.attachment_block.too_large", { max: MAX_MEGABYTES }) });
  }
  return (await Promise.all(sendable.map(toAttachments))).flat();
}

/** A photograph that is taken now, where choosing a file doesn't offer that anyway. */
export const photographAttachment =
  takePhotograph &&
  (async (): Promise<Attachment[]> => {
    const photograph = await takePhotograph?.();
    return photograph ? toAttachments(photograph) : [];
  });

/** None where the file can't be read: without its content it would count as the document that it isn't. */
async function toAttachments(file: PickedFile): Promise<Attachment[]> {
  const { name: title, type: contentType, size } = file;
  try {
    const data = await file.readBase64();
    if (data) return [{ contentType, title, size, data }];
  } catch (error) {
    console.error("Error converting file to base64:", error);
  }
  Toast.show({ type: "error", text1: i18n.t("ui.attachment_block.unreadable", { name: title }) });
  return [];
}

export async function openAttachment({ data, url, title, contentType }: Attachment): Promise<void> {
  if (data) await openFile({ data, title, type: contentType || "application/octet-stream" });
  else if (url && OPENABLE_ADDRESS.test(url)) await Linking.openURL(url);
}

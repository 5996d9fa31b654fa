import { getDocumentAsync } from "expo-document-picker";
import { File } from "expo-file-system";
import { onErrand } from "./errands";

export interface PickedFile {
  name: string;
  /** The MIME type, where the device knows it. */
  type?: string;
  size?: number;
  readBase64: () => Promise<string>;
}

export interface PickOptions {
  /** MIME types. */
  types: string[];
  multiple?: boolean;
}

/** Lets the user choose files of the device; none after a cancellation. */
export async function pickFiles({ types, multiple = false }: PickOptions): Promise<PickedFile[]> {
  const { assets } = await onErrand(() =>
    getDocumentAsync({ type: types, multiple, copyToCacheDirectory: true }),
  );
  return (assets ?? []).map(({ name, mimeType, size, uri }) => ({
    name,
    type: mimeType,
    size,
    readBase64: () => new File(uri).base64(),
  }));
}

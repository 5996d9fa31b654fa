import { File, FileMode } from "expo-file-system";
import { shareAsync } from "expo-sharing";
import { openedFolder } from "./openedFolder";
import { BEGINNING, refuseWebPage } from "./webPage";
import { SENDING_PATIENCE, withinTime } from "./withinTime";

export interface Download {
  address: string;
  headers: Record<string, string>;
  /** Of the file; an earlier one of the same name is replaced. */
  name: string;
  type: string;
}

/** Fetches a file and hands it to the user. Resolves once the share sheet is closed, rejects when either fails. */
export async function shareDownload({ address, headers, name, type }: Download): Promise<void> {
  const folder = openedFolder();
  folder.create({ intermediates: true, idempotent: true });
  const place = new File(folder, name);
  const file = await withinTime(SENDING_PATIENCE, (signal) =>
    File.downloadFileAsync(address, place, { headers, signal, idempotent: true }),
  );
  const handle = file.open(FileMode.ReadOnly);
  const beginning = handle.readBytes(BEGINNING);
  handle.close();
  refuseWebPage(beginning);
  await shareAsync(file.uri, { mimeType: type });
}

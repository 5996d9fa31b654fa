/*
 * Opens the browser's file dialog through an input that never joins the page, and resolves with
 * descriptions of the chosen files once fresh photographs are made smaller. Base64 is made only
 * when `readBase64` is called.
 */
import { toBase64 } from "./base64";
import { onErrand } from "./errands";
import { lightPhotograph } from "./lightPhotograph";
import type { PickedFile, PickOptions } from "./pickFiles";

export const pickFiles = (options: PickOptions) => onErrand(() => chosenFiles(options));

function chosenFiles({ types, multiple = false }: PickOptions): Promise<PickedFile[]> {
  return new Promise((resolve) => {
    const input = document.createElement("input");
    input.type = "file";
    input.accept = types.join(",");
    input.multiple = multiple;
    input.addEventListener("change", () => {
      const files = Array.from(input.files ?? [], lightPhotograph);
      // A photograph that can't be redrawn comes back as it was, so it doesn't cost the user the
      // other files.
      resolve(Promise.all(files).then((light) => light.map(describe)));
    });
    // Without this, a cancelled dialog would leave the promise pending forever.
    input.addEventListener("cancel", () => resolve([]));
    input.click();
  });
}

const describe = (file: File): PickedFile => ({
  name: file.name,
  type: file.type || undefined,
  size: file.size,
  readBase64: async () => toBase64(new Uint8Array(await file.arrayBuffer())),
});

/** The same faces in the packed form that only browsers read. */
const FILES = new Map<string | undefined, string>([
  ["REGULAR", require("../../assets/fonts/Inter-Regular.woff2")],
  ["MEDIUM", require("../../assets/fonts/Inter-Medium.woff2")],
  ["SEMIBOLD", require("../../assets/fonts/Inter-SemiBold.woff2")],
  ["BOLD", require("../../assets/fonts/Inter-Bold.woff2")],
  ["ITALIC", require("../../assets/fonts/Inter-Italic.woff2")],
]);

const RETRY_PAUSE = 30_000;

/** The page names fonts of the device for the meantime. */
export const useFontsReady = () => true;

/** Fetches a face once text is drawn in it: most pages do with some of them. */
export function wantFont(name: string | undefined): void {
  const file = FILES.get(name);
  if (!name || !file) return;
  FILES.delete(name);
  new FontFace(name, `url("${file}")`).load().then(
    (face) => document.fonts.add(face),
    () => setTimeout(() => FILES.set(name, file), RETRY_PAUSE),
  );
}

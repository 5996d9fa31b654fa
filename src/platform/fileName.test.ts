/*
 * Checks how titles become file names, from paths to missing ones.
 */
import { fileName } from "./fileName";

// The last 100 characters stay, so the long title keeps 96 letters and its ending of four.
test.each([
  ["Scanner du 3 mai.pdf", "Scanner du 3 mai.pdf"],
  ["../../databases/records.db", "records.db"],
  ["C:\\scans\\knee.png", "knee.png"],
  ["..%2F..%2Frecords.db", ".._2F.._2Frecords.db"],
  ["a\u0000b\n.pdf", "a_b_.pdf"],
  ["scan[1].pdf", "scan_1_.pdf"],
  ["..", "document"],
  ["reports/", "document"],
  [undefined, "document"],
  [`${"é".repeat(300)}.pdf`, `${"é".repeat(96)}.pdf`],
])("%j is stored as %j", (title, name) => expect(fileName(title)).toBe(name));

/**
 * Lays out text as a small PDF written by hand. The text is wrapped and cut into pages, the pages
 * become numbered objects, and these are joined while the offset of each is noted for the table at
 * the end. Each character has to become one byte, because string lengths serve as byte counts.
 */
const LINES_PER_PAGE = 50;
const LINE_WIDTH = 95;

/** Where the built-in fonts keep letters that their encoding shares with no other, or what stands for them. */
const PLACES: Record<string, string> = {
  "’": "'",
  "‘": "'",
  œ: "\x9c",
  Œ: "\x8c",
  "–": "\x96",
  "—": "\x97",
  "…": "\x85",
  "€": "\x80",
  // French writes it between the thousands.
  "\u202f": "\xa0",
  μ: "µ",
  "−": "-",
  "→": "->",
  "≤": "<=",
  "≥": ">=",
  "⁶": "^6",
  "⁹": "^9",
};

/** The built-in fonts know the letters of western Europe. */
const escaped = (line: string) =>
  line.replace(/[^\x20-\x7e\xa0-\xff]/g, (letter) => PLACES[letter] ?? "?").replace(/[\\()]/g, "\\$&");

/**
 * An empty line matches nothing and falls back to one empty string, so it stays as a blank line. A
 * word of 200 letters is cut into 95, 95 and 10.
 */
const wrapped = (line: string) =>
  line.match(new RegExp(`.{1,${LINE_WIDTH}}(?:\\s|$)|.{${LINE_WIDTH}}`, "g")) ?? [""];

/** A plain document of text lines. */
export function textPdf(text: string[]): Buffer {
  const lines = text.flatMap(wrapped);
  const pages = Array.from({ length: Math.ceil(lines.length / LINES_PER_PAGE) }, (_, page) =>
    lines.slice(page * LINES_PER_PAGE, (page + 1) * LINES_PER_PAGE),
  );
  // Catalog, page tree and font take the numbers 1 to 3, so page 0 is object 4 with its content in
  // 5, and page 1 is 6 with 7.
  const pageNumber = (index: number) => 4 + 2 * index;
  const objects = [
    "<< /Type /Catalog /Pages 2 0 R >>",
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, index) => `${pageNumber(index)} 0 R`).join(" ")}] >>`,
    "<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>",
    ...pages.flatMap((page, index) => {
      // The first baseline is at 790 and each line moves 14 down, so the 50th stands at 104, still
      // on the page.
      const content = `BT /F1 10 Tf 14 TL 50 790 Td ${page.map((line) => `(${escaped(line)}) Tj T*`).join("\n")} ET`;
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << /Font << /F1 3 0 R >> >> /Contents ${pageNumber(index) + 1} 0 R >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ];
    }),
  ];
  let file = "%PDF-1.4\n";
  const offsets = objects.map((object, index) => {
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    // An entry of this table must be exactly 20 bytes long, hence the ten digits and the space
    // before the line break.
    return `${String(offset).padStart(10, "0")} 00000 n \n`;
  });
  const size = objects.length + 1;
  const start = file.length;
  file += `xref\n0 ${size}\n0000000000 65535 f \n${offsets.join("")}`;
  file += `trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF\n`;
  return Buffer.from(file, "latin1");
}

/** Enough for the opening tag of a drawing; divisible by four, as base64 is read in fours. */
const READ_CHARACTERS = 600;

const VIEW_BOX = /viewBox=["']\s*[\d.-]+[\s,]+[\d.-]+[\s,]+([\d.]+)[\s,]+([\d.]+)/;
const WIDTH = /\bwidth=["']([\d.]+)/;
const HEIGHT = /\bheight=["']([\d.]+)/;

/** Width by height of a vector drawing in base64, within what a title bar can show; 1 where it isn't known. */
export function logoAspectRatio(base64: string): number {
  try {
    const start = atob(base64.slice(0, READ_CHARACTERS));
    const [width, height] = VIEW_BOX.exec(start)?.slice(1) ?? [
      WIDTH.exec(start)?.[1],
      HEIGHT.exec(start)?.[1],
    ];
    const ratio = Number(width) / Number(height);
    return Number.isFinite(ratio) && ratio > 0 ? Math.min(Math.max(ratio, 0.5), 4) : 1;
  } catch {
    return 1;
  }
}

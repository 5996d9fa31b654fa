import type { PickedFile } from "#/platform/pickFiles";

export const MAX_PICTURE_BYTES = 204_800;

export const PICTURE_TYPES = ["image/png", "image/jpeg", "image/svg+xml"];

const TYPES_BY_ENDING: Record<string, string> = {
  svg: "image/svg+xml",
  png: "image/png",
  jpg: "image/jpeg",
  jpeg: "image/jpeg",
};

/** Some devices don't tell the type of a file, or only a general one. */
export function pictureType({ name, type = "" }: Pick<PickedFile, "name" | "type">): string {
  if (PICTURE_TYPES.includes(type)) return type;
  const ending = /\.(svg|png|jpe?g)$/i.exec(name)?.[1].toLowerCase();
  return ending ? TYPES_BY_ENDING[ending] : type;
}

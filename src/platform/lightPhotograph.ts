import { LONGEST_EDGE, QUALITY } from "./photographSize";

const MINUTE = 60_000;

/**
 * A photograph that was taken to be sent, in a fraction of the megabytes that a camera writes: a slow connection
 * carries those for minutes. Any other file stays as it is.
 */
export async function lightPhotograph(file: File): Promise<File> {
  if (file.type !== "image/jpeg" || Date.now() - file.lastModified > MINUTE) return file;
  try {
    const blob = await redrawn(file);
    return blob && blob.size < file.size ? new File([blob], file.name, { type: file.type }) : file;
  } catch (error) {
    console.warn("Photograph sent as it is:", error);
    return file;
  }
}

async function redrawn(file: File): Promise<Blob | null> {
  const image = await createImageBitmap(file);
  const scale = Math.min(1, LONGEST_EDGE / Math.max(image.width, image.height));
  const canvas = document.createElement("canvas");
  canvas.width = Math.round(image.width * scale);
  canvas.height = Math.round(image.height * scale);
  const pen = canvas.getContext("2d");
  if (!pen) return null;
  pen.drawImage(image, 0, 0, canvas.width, canvas.height);
  image.close();
  return new Promise((resolve) => canvas.toBlob(resolve, file.type, QUALITY));
}

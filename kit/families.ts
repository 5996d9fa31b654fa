import type { Sample } from "./sample";

const files = require.context("./samples", false, /\.tsx$/);

export interface Family {
  /** The file's name, which is also the page's address. */
  name: string;
  title: string;
  samples: Sample[];
}

/** A family of components for each file of samples/. */
export const FAMILIES: Family[] = files.keys().map((file) => {
  const name = file.replace(/^\.\/|\.tsx$/g, "");
  const words = name.replace(/([a-z])([A-Z])/g, "$1 $2").toLowerCase();
  return {
    name,
    title: words.charAt(0).toUpperCase() + words.slice(1),
    samples: (files(file) as { samples: Sample[] }).samples,
  };
});

import type { Sample } from "./sample";

const files = require.context("./samples", true, /\.tsx$/);

interface Family {
  /** The folder's name, which is also the page's address. */
  name: string;
  title: string;
  samples: Sample[];
}

const folderOf = (file: string) => file.split("/")[1];

/** A family of components for each folder of samples/. */
export const FAMILIES: Family[] = [...new Set(files.keys().map(folderOf))].map((name) => ({
  name,
  title: name.charAt(0).toUpperCase() + name.slice(1),
  samples: files
    .keys()
    .filter((file) => folderOf(file) === name)
    .flatMap((file) => (files(file) as { samples: Sample[] }).samples),
}));

import { Directory, Paths } from "expo-file-system";

/** Where files lie that other applications are to open. */
export const openedFolder = () => new Directory(Paths.cache, "opened");

import { createContext } from "react";

/**
 * Where a value stands that can only be read: by itself on a page, among facts that stand below or beside each
 * other, or among inputs, whose look it then has.
 */
export const ReadingContext = createContext<"page" | "lines" | "grid" | "inputs">("page");

/**
 * What a value is to its record. `title` is what the record is about, `number` its result; `plain` needs no label
 * either, such as a unit or a time. `aside` stands in a running line, as do all values that weren't recorded.
 */
export type FactRank = "title" | "number" | "plain" | "aside";

export const FactRankContext = createContext<FactRank | undefined>(undefined);

/** Cards in it are part of what is read, not places to go to. */
export const FramelessCards = createContext(false);

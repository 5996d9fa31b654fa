import type { ListSortOption } from "#/components/lists/filterRecords";

/** What a patient wrote about one of a facility's practitioners. */
export interface ReviewRecord {
  id: string;
  patientName: string;
  practitionerName: string;
  date?: string;
  /** 1 to 5. */
  rating: number;
  body: string;
  tags: readonly string[];
  /** The facility's answer. */
  reply?: string;
  flagged: boolean;
}

export const RATINGS = [1, 2, 3, 4, 5];

export const reviewSortOptions = (): ListSortOption<ReviewRecord>[] => [
  { key: "date", label: "date", compare: (a, b) => (a.date ?? "").localeCompare(b.date ?? "") },
  { key: "rating", label: "rating", compare: (a, b) => a.rating - b.rating },
];

/** Of the first two words of a name. */
export const initialsOf = (name: string) =>
  name
    .split(" ")
    .slice(0, 2)
    .map((word) => word.charAt(0))
    .join("")
    .toUpperCase();

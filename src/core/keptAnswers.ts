import { getCache$ } from "./stores";

interface StoredRecord {
  resourceType: string;
  id: string;
}

const isRecord = (value: unknown): value is StoredRecord => {
  const { resourceType, id } = (value ?? {}) as Partial<StoredRecord>;
  return typeof resourceType === "string" && typeof id === "string";
};

/** The record itself, a list of records, or an answer of several lists. */
function withRecord(answer: unknown, record: StoredRecord, depth = 2): unknown {
  if (isRecord(answer)) {
    const isSame = answer.id === record.id && answer.resourceType === record.resourceType;
    return isSame ? { ...answer, ...record } : answer;
  }
  if (typeof answer !== "object" || !answer || depth === 0) return answer;
  const renewed = (part: unknown) => withRecord(part, record, depth - 1);
  if (Array.isArray(answer)) {
    const list = answer.map(renewed);
    return list.some((part, index) => part !== answer[index]) ? list : answer;
  }
  const changes = Object.entries(answer).flatMap(([name, part]) => {
    const other = renewed(part);
    return other === part ? [] : [[name, other]];
  });
  return changes.length > 0 ? { ...answer, ...Object.fromEntries(changes) } : answer;
}

/** Pages that are opened before a changed record could be sent show it as changed. */
export function showInKeptAnswers(record: unknown): void {
  if (!isRecord(record)) return;
  for (const [path, kept] of Object.entries(getCache$.get())) {
    if (!kept) continue;
    const data = withRecord(kept.data, record);
    if (data !== kept.data) getCache$[path].set({ ...kept, data });
  }
}

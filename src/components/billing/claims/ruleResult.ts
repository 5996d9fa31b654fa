/** What a form may send, or the translation key of why it may not. */
export type RuleResult<Body> = { body: Body; error?: never } | { body?: never; error: string };

/** A comment as it is sent: without outer blanks, and not at all when nothing is left. */
export function written<Field extends string>(field: Field, text?: string): { [F in Field]?: string } {
  const content = text?.trim();
  return (content ? { [field]: content } : {}) as { [F in Field]?: string };
}

export const isAboveZero = (amount?: number): amount is number => amount !== undefined && amount > 0;

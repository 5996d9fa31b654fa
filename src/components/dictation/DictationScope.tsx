import { createContext, type PropsWithChildren, useContext } from "react";

const ScopeContext = createContext<string | undefined>(undefined);

export const useDictationScope = () => useContext(ScopeContext);

interface DictationScopeProps extends PropsWithChildren {
  /** Reference of the record or patient that the fields below are about; none while that isn't known. */
  of: string | undefined;
}

/**
 * Leads a dictation that is transcribed later back to the record that it was spoken for: the fields of another
 * patient's record bear the same names. A field that stands in no scope keeps no note for later.
 */
export function DictationScope({ of: record, children }: DictationScopeProps) {
  const outer = useDictationScope();
  // Records that lie in another one may have ids that are theirs only there.
  const scope = record && [outer, record].filter(Boolean).join("/");
  return <ScopeContext value={scope}>{children}</ScopeContext>;
}

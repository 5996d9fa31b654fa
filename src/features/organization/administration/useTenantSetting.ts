import { useState } from "react";
import { useClient } from "#/core/ClientProvider";
import { useQuery } from "#/core/hooks/useQuery";
import { fetch } from "#/services/fetch";

interface TenantSetting<Value> {
  /** Where the server keeps the setting whole. */
  path: string;
  /** Holds while the tenant has none. */
  defaults: Value;
  isStored: (answer: unknown) => answer is Value;
}

type Edit<Value> = (value: Value) => Value;

/**
 * A setting that administrators edit and save whole. What they changed is kept apart from what it was changed in, so
 * that it lies on top of whatever the server turns out to hold.
 */
export function useTenantSetting<Value>({ path, defaults, isStored }: TenantSetting<Value>) {
  const { get, mutate } = useClient();
  const query = useQuery((fhirSync) => fhirSync.get<unknown>(path), [path]);
  const [edits, setEdits] = useState<readonly Edit<Value>[]>([]);
  const edited = (answer: unknown) =>
    edits.reduce((value, edit) => edit(value), isStored(answer) ? answer : defaults);

  const saved = isStored(query.data) ? query.data : defaults;
  const value = edited(query.data);
  const isChanged = JSON.stringify(value) !== JSON.stringify(saved);

  const save = () =>
    fetch(async () => {
      // Defaults in place of what couldn't be read must not replace it.
      const sent = query.isLoaded ? value : edited(await get(path));
      const answer = await mutate(path, "PUT", sent);
      query.setData(sent);
      setEdits((latest) => latest.slice(edits.length));
      return answer;
    });

  return {
    value,
    /** The first answer is still to come. */
    isAwaited: !query.isLoaded && !query.error,
    change: (edit: Edit<Value>) => setEdits((earlier) => [...earlier, edit]),
    onCancel: isChanged ? () => setEdits([]) : undefined,
    onSave: isChanged ? save : undefined,
  };
}

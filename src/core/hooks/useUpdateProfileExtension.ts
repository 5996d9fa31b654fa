import type { Extension } from "fhir/r4";
import { useEffect, useRef, useState } from "react";
import { useClient } from "#/core/ClientProvider";
import { getExtension, withExtension } from "#/fhir/extensions";
import type { UserProfile } from "#/fhir/userProfile";
import { showDone } from "../showOutcome";
import { general$ } from "../stores";

type ValueField = "valueString" | "valueBoolean" | "valueDate" | "valueCode";
type Setter<F extends ValueField> = (value: Extension[F]) => Promise<UserProfile | undefined>;

/** Binds a control to one field of the signed-in user's profile; setting it saves it on the server. */
export function useUpdateProfileExtension<F extends ValueField>(
  url: string,
  field: F,
  { successMessage }: { successMessage?: string } = {},
): [Extension[F], Setter<F>] {
  const { updateProfile } = useClient();
  const storedValue = () => getExtension(general$.userProfile.get(), url)?.[field];
  const [value, setValue] = useState(storedValue);
  const unsaved = useRef(0);

  useEffect(() => {
    addMissingExtension(url);
    // While a choice is on its way, the answers to earlier ones must not undo it on the screen.
    const follow = () => {
      if (unsaved.current === 0) setValue(storedValue());
    };
    follow();
    return general$.userProfile.onChange(follow);
  }, []);

  const save: Setter<F> = async (newValue) => {
    // A field that is typed in keeps its own draft until this has taken it over.
    if (typeof newValue === "boolean") setValue(newValue);
    unsaved.current++;
    const saving = updateProfile((profile) => ({
      extension: withExtension(profile.extension, { url, [field]: newValue }),
    }));
    const saved = await saving.finally(() => {
      unsaved.current--;
      // A refused choice must not look as if it held.
      if (unsaved.current === 0) setValue(storedValue());
    });
    if (saved && successMessage) showDone(saved, successMessage);
    return saved;
  };

  return [value, save];
}

function addMissingExtension(url: string) {
  const profile = general$.userProfile.get();
  if (!profile || getExtension(profile, url)) return;
  general$.userProfile.set({ ...profile, extension: [...(profile.extension ?? []), { url }] });
}

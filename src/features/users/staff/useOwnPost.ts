import type { Practitioner, PractitionerRole, Reference } from "fhir/r4";
import { useEffect, useState } from "react";
import { embedded } from "#/components/cards/resolved";
import { useClient } from "#/core/ClientProvider";
import { general$, generalActions } from "#/core/stores";
import { withExtension } from "#/fhir/extensions";

/** After that the page is shown with what is there. */
const PATIENCE = 5_000;

interface Post {
  practitioner?: Practitioner;
  role?: PractitionerRole;
}

/** The records behind the signed-in user's post; what didn't come with the profile is read once. */
export function useOwnPost(isWanted: boolean) {
  const { resolveReference } = useClient();
  const [post, setPost] = useState<Post>(() => ({
    practitioner: embedded(generalActions.getUserPractitioner()),
    role: embedded(generalActions.getUserRole()),
  }));
  const [isLoading, setIsLoading] = useState(isWanted && !(post.practitioner && post.role));

  useEffect(() => {
    if (!isLoading) return;
    let isClosed = false;
    const patience = setTimeout(() => setIsLoading(false), PATIENCE);
    const read = async <T>(reference?: Reference) =>
      reference && embedded<T>(await resolveReference(reference).catch(() => undefined));

    async function load() {
      const [practitioner, role] = await Promise.all([
        post.practitioner ?? read<Practitioner>(generalActions.getUserPractitioner()),
        post.role ?? read<PractitionerRole>(generalActions.getUserRole()),
      ]);
      if (isClosed) return;
      clearTimeout(patience);
      setPost({ practitioner, role });
      setIsLoading(false);
    }
    load();
    return () => {
      isClosed = true;
      clearTimeout(patience);
    };
  }, []);

  /** Shows what was saved, also when the page is opened again: the profile brings the record along. */
  function keep(practitioner: Practitioner) {
    setPost((latest) => ({ ...latest, practitioner }));
    const reference = generalActions.getUserPractitioner();
    if (!embedded(reference)) return;
    const valueReference = { ...reference, resource: practitioner } as Reference;
    general$.userProfile.extension.set((extension) =>
      withExtension(extension, { url: "practitioner", valueReference }),
    );
  }

  return { ...post, isLoading, keep };
}

import { useDeferredValue, useLayoutEffect, useRef, useState } from "react";
import { applyToolbar } from "./applyToolbar";
import { type HeaderDescriptor, type ListHeader, useHeader } from "./headerContext";

type PageDescriptor<Row extends object> = ListHeader<Row> | Exclude<HeaderDescriptor, ListHeader>;

interface Registration {
  descriptor: HeaderDescriptor;
  deps: readonly unknown[];
}

/**
 * Describes the page on show to the header and gives the rows that its filters and search leave; nothing for
 * a page that isn't a list. The description is renewed when its rows, its filters' settings or one of `deps`
 * change.
 */
export function useToolbar<Row extends object = object>(
  descriptor: PageDescriptor<Row>,
  deps: readonly unknown[] = [],
): Row[] | undefined {
  const { header, setHeader, search } = useHeader();
  const latest = useRef<Registration>(undefined);
  const [registered, setRegistered] = useState<HeaderDescriptor>();
  // The field shows a key at once, the rows follow when there is time.
  const followedSearch = useDeferredValue(search);

  // Before the first paint, so that a page doesn't show an empty list for a moment.
  useLayoutEffect(() => {
    const next: Registration = { descriptor: descriptor as HeaderDescriptor, deps };
    if (latest.current && isSame(latest.current, next)) return;
    latest.current = next;
    setRegistered(next.descriptor);
    setHeader(next.descriptor);
  });

  useLayoutEffect(
    () => () => {
      latest.current = undefined;
      setHeader(undefined);
    },
    [setHeader],
  );

  // For one draw after a navigation the header may still hold the page before.
  return header && header === registered
    ? (applyToolbar(header, followedSearch) as Row[] | undefined)
    : undefined;
}

const SETTINGS = ["data", "filters", "more"] as const;

function isSame(previous: Registration, next: Registration): boolean {
  return (
    next.deps.length === previous.deps.length &&
    next.deps.every((value, index) => Object.is(value, previous.deps[index])) &&
    SETTINGS.every((name) => hasSameText(setting(previous.descriptor, name), setting(next.descriptor, name)))
  );
}

const setting = (descriptor: HeaderDescriptor, name: (typeof SETTINGS)[number]): unknown =>
  (descriptor as unknown as Record<string, unknown>)[name];

/** Functions are new at every draw and have no part in the text. */
const hasSameText = (a: unknown, b: unknown) => a === b || JSON.stringify(a) === JSON.stringify(b);

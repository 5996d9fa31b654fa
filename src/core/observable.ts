import { createStore } from "zustand/vanilla";

type Leaf =
  string | number | boolean | bigint | symbol | readonly unknown[] | ((...args: never[]) => unknown);

interface NodeActions<T> {
  get: () => T;
  /** Missing records on the way are created. */
  set: (value: T | ((previous: T) => T)) => void;
  delete: () => void;
  /** Calls back after each change of this node's value; gives the function that ends the watch. */
  onChange: (listener: (change: { value: T }) => void) => () => void;
}

/** One place in a store, with the places below it as its properties. */
export type Observable<T> = NodeActions<T> &
  (NonNullable<T> extends Leaf
    ? unknown
    : {
        readonly [K in keyof NonNullable<T>]-?: Observable<
          NonNullable<T>[K] | (undefined extends T ? undefined : never)
        >;
      });

/** A map whose keys are data, so that any of them may be missing. */
export type Table<T> = { [key: string]: T | undefined };

type Path = readonly string[];
type Write = (state: unknown) => unknown;

interface Root {
  read: () => unknown;
  write: (write: Write) => void;
  subscribe: (listener: () => void) => () => void;
}

const roots = new WeakMap<object, Root>();

/**
 * A store whose values are never changed in place: what a reader holds stays as it was, and a watcher
 * can tell a change by identity.
 */
export function observable<T extends object>(initial: T): Observable<T> {
  const store = createStore<unknown>(() => initial);
  const root: Root = {
    read: store.getState,
    write: (write) => store.setState(write, true),
    subscribe: store.subscribe,
  };
  const node = createNode(root, []);
  roots.set(node, root);
  return node as Observable<T>;
}

/**
 * Lets a store receive its stored content later: writes made until then are kept and made again on top
 * of that content, so neither side is lost.
 */
export function awaitContent<T extends object>(store$: Observable<T>): (content: T) => void {
  const root = roots.get(store$);
  if (!root) throw new Error("Only a whole store can await its content");
  const { write } = root;
  const early: Write[] = [];
  root.write = (change) => {
    early.push(change);
    write(change);
  };
  return (content) => {
    root.write = write;
    write(() => early.reduce<unknown>((state, change) => change(state), content));
  };
}

function createNode(root: Root, path: Path): object {
  const children = new Map<string, object>();
  const get = () => read(root.read(), path);
  const actions: NodeActions<unknown> = {
    get,
    set: (value) => {
      const change = typeof value === "function" ? (value as Write) : () => value;
      root.write((state) => replace(state, path, change));
    },
    delete: () => root.write((state) => remove(state, path)),
    onChange: (listener) => {
      // Compared with what this listener last saw: a listener that writes makes the store notify within a notification.
      let seen = get();
      return root.subscribe(() => {
        const value = get();
        if (Object.is(value, seen)) return;
        seen = value;
        listener({ value });
      });
    },
  };
  return new Proxy(actions, {
    get(target, key) {
      if (typeof key === "symbol" || Object.hasOwn(target, key)) return Reflect.get(target, key);
      let child = children.get(key);
      if (!child) {
        child = createNode(root, [...path, key]);
        children.set(key, child);
      }
      return child;
    },
  });
}

function read(state: unknown, path: Path): unknown {
  return path.reduce(field, state);
}

function field(record: unknown, key: string): unknown {
  return isRecord(record) && Object.hasOwn(record, key) ? record[key] : undefined;
}

function replace(state: unknown, [key, ...rest]: Path, change: Write): unknown {
  if (key === undefined) return change(state);
  const previous = field(state, key);
  const next = replace(previous, rest, change);
  if (Object.is(previous, next)) return state;
  return withField(state, key, next);
}

function remove(state: unknown, [key, ...rest]: Path): unknown {
  if (key === undefined) return {};
  if (!isRecord(state) || !Object.hasOwn(state, key)) return state;
  if (rest.length > 0) {
    const next = remove(state[key], rest);
    return Object.is(next, state[key]) ? state : withField(state, key, next);
  }
  const { [key]: _removed, ...others } = state;
  return others;
}

function withField(state: unknown, key: string, value: unknown): unknown {
  if (Array.isArray(state)) return state.map((item, index) => (String(index) === key ? value : item));
  return { ...(isRecord(state) ? state : {}), [key]: value };
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === "object" && value !== null;
}

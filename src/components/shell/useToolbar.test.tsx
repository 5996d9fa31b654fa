/*
 * Checks how a page's description travels through the header context and back as rows. The first
 * tests run `useToolbar` and `useHeader` in one hook under a real `HeaderProvider`, so a search
 * set on the header changes the rows that the same hook returns. The last one draws a whole page
 * beside a watcher and follows what remains in the header as the page is concealed and then
 * removed.
 */
import { act, render, renderHook } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { ArePagesConcealed } from "#/components/overlays/concealment";
import { HeaderProvider } from "./HeaderProvider";
import { type HeaderDescriptor, type ListHeader, useHeader } from "./headerContext";
import { useAppTitle } from "./useAppTitle";
import { useToolbar } from "./useToolbar";

interface Row {
  name: string;
  status?: string;
  extension?: object[];
}

const rows: Row[] = [
  { name: "Ama", status: "reçu" },
  { name: "Bih", extension: [{ valueString: "secret" }] },
];

const list = (settings: Partial<ListHeader<Row>> = {}): ListHeader<Row> => ({
  type: "list",
  label: "patients",
  data: rows,
  // Only name and status are searched, so the text in Bih's `extension` must stay out of reach.
  searchedTexts: ({ name, status }) => [name, status],
  ...settings,
});

function renderPage(descriptor: ListHeader<Row> | HeaderDescriptor) {
  return renderHook(
    ({ page }: { page: ListHeader<Row> | HeaderDescriptor }) => ({
      rows: useToolbar(page as ListHeader<Row>),
      header: useHeader(),
    }),
    { initialProps: { page: descriptor }, wrapper: HeaderProvider },
  );
}

// Case and accents don't count: "RECU" finds "reçu". "status" finds nothing because it is a
// property's name and not a value, and "secret" because it stands only in the extension.
test.each([
  ["", ["Ama", "Bih"]],
  ["aMA", ["Ama"]],
  ["status", []],
  ["RECU", ["Ama"]],
  ["secret", []],
])("the header's search for %j leaves %j", (search, names) => {
  const { result } = renderPage(list());
  act(() => result.current.header.setSearch(search));
  expect(result.current.rows?.map(({ name }) => name)).toEqual(names);
});

test("a new choice in a filter gives other rows, a new label alone doesn't describe the page again", () => {
  const withChoice = (value: string[]) =>
    list({
      label: value.join(),
      filters: [
        {
          label: "Name",
          options: { Ama: "Ama", Bih: "Bih" },
          value,
          onChange: jest.fn(),
          // This function and `onChange` are new at each call, but JSON leaves functions out, so
          // they alone never make two descriptions differ. The change of `value` does.
          fn: (row) => value.includes(row.name),
        },
      ],
    });
  const { result, rerender } = renderPage(withChoice(["Ama"]));
  expect(result.current.rows).toEqual([rows[0]]);

  // The filters' text goes from "Ama" to "Bih", so the page is registered again and the new `fn`
  // takes effect.
  rerender({ page: withChoice(["Bih"]) });
  expect(result.current.rows).toEqual([rows[1]]);

  // `toBe` compares identity: the label isn't among the compared settings, so the header must
  // still hold the very object registered before.
  const held = result.current.header.header;
  rerender({ page: { ...withChoice(["Bih"]), label: "other" } });
  expect(result.current.header.header).toBe(held);
});

test("only lists have rows", () => {
  const { result } = renderPage({ type: "detail", more: [] });
  expect(result.current.header.header?.type).toBe("detail");
  expect(result.current.rows).toBeUndefined();
});

/**
 * Written by `Watch` at each draw, so it has to be read after a render has finished.
 */
let shownHeader: ReturnType<typeof useHeader>;

function Watch() {
  shownHeader = useHeader();
  return null;
}

function Page({ title }: { title?: string }) {
  useToolbar(list());
  useAppTitle(title);
  return null;
}

/**
 * The watcher stands beside the page under the same provider, so it outlives the page and still
 * sees the header once that is gone.
 */
const Shell = ({ children }: PropsWithChildren) => (
  <HeaderProvider>
    <Watch />
    {children}
  </HeaderProvider>
);

test("a page that goes away takes its description and title with it, one behind the PIN its title", () => {
  const { rerender } = render(<Page />, { wrapper: Shell });
  expect(shownHeader.title).toBeUndefined();
  rerender(<Page title="Ama" />);
  expect(shownHeader).toMatchObject({ title: "Ama", header: { label: "patients" } });
  rerender(
    <ArePagesConcealed value>
      <Page title="Ama" />
    </ArePagesConcealed>,
  );
  // The wrapper puts another component type in the page's place, so React mounts the page anew:
  // the old one's cleanup clears the title, and the concealed one sets none.
  expect(shownHeader.title).toBeUndefined();
  rerender(<Watch />);
  expect(shownHeader).toMatchObject({ title: undefined, header: undefined });
});

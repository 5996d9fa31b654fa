/*
 * Draws the list components and uses them as a user would: by pressing, typing, turning the device
 * and bringing newer data. The tests run on fake timers and start in a window 1400 wide; openAt
 * changes its size, and pass lets time go by, so delays can be checked to the millisecond. Small
 * card and detail components print the record that they were given, and those with state of their
 * own reveal whether a change has mounted them afresh.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { useState } from "react";
import { Text, TextInput } from "react-native";
import type { ResourceCardProps } from "#/components/cards/ResourceCardProps";
import { Modal } from "#/components/overlays/Modal";
import { draw, openAt } from "#/testing/draw";
import { List } from "./List";
import { type ListBodyProps, ListWrapper } from "./ListWrapper";
import { MasterDetailWrapper } from "./MasterDetailWrapper";
import { SelectableList } from "./SelectableList";
import { SelectableListMultiple } from "./SelectableListMultiple";
import { Table } from "./Table";

beforeEach(() => {
  jest.useFakeTimers();
  openAt(1400);
});
afterEach(() => jest.useRealTimers());

/**
 * The async act also lets settled promises reach the screen, so pass(0) is enough to wait for a
 * read that needs no time.
 */
const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));

interface Row {
  id?: string;
  name: string;
  note?: string;
}
/**
 * These rows have no id, so nothing but their content tells them apart. Names count from 0:
 * numbered(25) ends with "row 24.".
 */
const numbered = (count: number): Row[] =>
  Array.from({ length: count }, (_, index) => ({ name: `row ${index}.` }));

const Card = ({ item, onPress, id, selected }: ResourceCardProps<Row>) => (
  <Text testID={id} onPress={onPress ?? undefined} accessibilityState={{ selected }}>
    {item?.name}
  </Text>
);
const Detail = ({ item }: { item: Row }) => (
  <Text testID="detail">{`${item.name} ${item.note ?? "listed"}`}</Text>
);
/**
 * The text is fixed when the component mounts and ignores later items. A note that names the wrong
 * row therefore shows that an instance was reused for another record.
 */
function Note({ item }: { item?: Row }) {
  const [note] = useState(`note on ${item?.name}`);
  return <Text testID="detail">{note}</Text>;
}
/**
 * The open state lives in the card itself, so the dialog is lost if the card is mounted anew.
 */
function Visit({ item, id }: ResourceCardProps<Row>) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Text testID={id} onPress={() => setIsOpen(true)}>
        {item?.name}
      </Text>
      <Modal show={isOpen} setShow={setIsOpen}>
        <TextInput placeholder="Reason" />
      </Modal>
    </>
  );
}
const texts = ({ name }: Row) => [name];
/**
 * The names on the screen in their drawn order, whether they stand in cards or in table cells.
 */
const shownRows = () => screen.queryAllByText(/^row /).map((text) => text.children.join(""));

const search = (text: string) => fireEvent.changeText(screen.getByTestId("FormInput-TextInput"), text);

describe("ListWrapper", () => {
  const list = (props: Partial<ListBodyProps<Row>> & { searchable?: boolean }) => (
    <ListWrapper
      id="rows"
      CardComponent={Card}
      searchedTexts={texts}
      fields={[{ key: "name", label: "Name" }]}
      contextualSearch
      searchable
      {...props}
    />
  );

  // Pages are counted from 0 and hold ten rows at first, so page 2 begins at row 20 and has the
  // last five. With 50 to a page all 25 fit, and the page buttons go away.
  it.each([1400, 390])("shows the same page of the same rows at %i", (width) => {
    openAt(width);
    draw(list({ data: numbered(25) }));
    fireEvent.press(screen.getByTestId("rows-pagination-page-2"));
    expect(shownRows()).toEqual(["row 20.", "row 21.", "row 22.", "row 23.", "row 24."]);
    fireEvent.press(screen.getByTestId("rows-rowsperpage-50"));
    expect(shownRows()).toHaveLength(25);
    expect(screen.queryByTestId("rows-pagination")).not.toBeOnTheScreen();
  });

  // The window stays 1400 wide and just the list's own room changes. For these labels tableWidth
  // gives 310: three columns of 90, for ten letters of 9 each, and four gaps of 10. The widths 500
  // and 250 lie on either side of that.
  it("shows cards in a part of a wide window that has no room for the columns", () => {
    const fields = ["Name", "Department", "Speciality"].map((label) => ({ key: label, label }));
    draw(list({ data: numbered(2), fields, testID: "list" }));
    const give = (width: number) =>
      fireEvent(screen.getByTestId("list"), "layout", { nativeEvent: { layout: { width } } });
    give(500);
    expect(screen.queryByTestId("rows-0")).toBeNull();
    give(250);
    expect(screen.getByTestId("rows-0")).toBeOnTheScreen();
  });

  // The search keeps "row 1." and "row 10." to "row 19.", which are 11 rows on two pages, so the
  // third page that was open no longer exists. The count must be 11 and not the ten on the page.
  it("goes back to the first page when a search leaves too few rows, and counts those of all pages", () => {
    draw(list({ data: numbered(25), itemLabel: "rows" }));
    fireEvent.press(screen.getByTestId("rows-pagination-page-2"));
    search("row 1");
    expect(shownRows()[0]).toBe("row 1.");
    expect(screen.getByText("11 rows")).toBeOnTheScreen();
  });

  // The undefined overrides the searchable that the helper sets, which leaves contextualSearch
  // alone to turn the search on.
  it("heeds a search of its own without being told to", () => {
    draw(list({ data: numbered(25), searchable: undefined }));
    search("row 24");
    expect(shownRows()).toEqual(["row 24."]);
  });

  it("says when a search finds nothing", () => {
    draw(list({ data: numbered(2) }));
    search("nowhere");
    expect(screen.getByText("No result")).toBeOnTheScreen();
  });

  // The table shows the mapped name with its "!", but the handler must get the record from data,
  // whose name has none.
  it("opens the record of a pressed table row", () => {
    const onDetail = jest.fn();
    const data = numbered(2);
    draw(list({ data, onDetail, rowPress: true, tableMapFn: ({ name }) => ({ name: `${name}!` }) }));
    fireEvent.press(screen.getByText("row 1.!"));
    expect(onDetail).toHaveBeenCalledWith(data[1]);
  });

  it("offers to add where there is nothing to show or to filter", () => {
    const onAdd = jest.fn();
    draw(list({ data: [], onAdd }));
    fireEvent.press(screen.getByTestId("ui-listwrapper-placeholder-add"));
    expect(onAdd).toHaveBeenCalled();
  });

  describe("with a server that searches", () => {
    const onQuery = jest.fn();
    const answer = numbered(35);
    // Both tests refuse every row, so a list that applied them here would be empty. The second
    // filter has no key and must be left out of what is sent to the server.
    const filter = (value: string[]) => ({
      filters: [
        { key: "status", label: "", options: {}, value, onChange: jest.fn(), fn: () => false },
        { label: "", options: {}, value: [], onChange: jest.fn(), fn: () => false },
      ],
    });
    const serverList = (value = ["a"]) => list({ data: answer, serverMode: true, onQuery, ...filter(value) });
    // The mock is shared by the tests of this group, so the calls of one would otherwise count in
    // the next.
    beforeEach(() => onQuery.mockReset());

    it("shows its answer untouched and asks 300 ms after the last key, from two letters on", async () => {
      draw(serverList());
      expect(shownRows()).toHaveLength(10);
      // Neither the first drawing nor a single letter, once its spaces are trimmed, may cause a
      // query.
      await pass(1000);
      search(" a ");
      await pass(1000);
      expect(onQuery).not.toHaveBeenCalled();

      search("ab");
      await pass(200);
      // The second key comes 200 ms after the first and starts the wait again. Nothing is asked
      // 299 ms later, and one millisecond more brings a single query with the last text.
      search("abc");
      await pass(299);
      expect(onQuery).not.toHaveBeenCalled();
      await pass(1);
      expect(onQuery.mock.calls).toEqual([
        [{ search: "abc", filters: [{ key: "status", value: ["a"] }], more: [] }],
      ]);
    });

    it("asks for a changed filter even if one letter is typed right after", async () => {
      draw(serverList());
      // One letter alone asks nothing, but here a filter change is already waiting. The letter
      // must not cancel it: a single query goes out, with the new filter value and the "x"
      // together.
      screen.rerender(serverList(["b"]));
      await pass(100);
      search("x");
      await pass(300);
      expect(onQuery).toHaveBeenCalledTimes(1);
      expect(onQuery.mock.calls[0][0]).toMatchObject({ search: "x", filters: [{ value: ["b"] }] });
    });
  });
});

it.each([1400, 390])("leaves what a row holds to its record when newer data come, at %i", (width) => {
  openAt(width);
  const list = (...ids: string[]) => (
    <ListWrapper
      id="rows"
      data={ids.map((id): Row => ({ id, name: `row ${id}.` }))}
      CardComponent={Note}
      searchedTexts={texts}
      fields={[{ key: "note", label: "Note" }]}
      tableMapFn={(item) => ({ id: "shown", note: <Note item={item} /> })}
    />
  );
  draw(list("b", "c"));
  // Row a pushes the others down one place. If instances were kept by position, the first would
  // still say "note on row b.".
  screen.rerender(list("a", "b", "c"));
  expect(screen.getAllByTestId("detail").map(({ props }) => props.children)).toEqual([
    "note on row a.",
    "note on row b.",
    "note on row c.",
  ]);
});

it("opens the pressed card of a searched list in a dialog", async () => {
  draw(
    <List id="l" data={numbered(30)} CardComponent={Card} searchedTexts={texts} DetailComponent={Detail} />,
  );
  search("row 2");
  // The old rows stay until 250 ms after the last key. Then "row 2." and "row 20." to "row 29."
  // are left, so the card at place 1 has become row 20 and the press must open that one.
  expect(screen.getByTestId("l-1")).toHaveTextContent("row 1.");
  await pass(250);
  fireEvent.press(screen.getByTestId("l-1"));
  expect(screen.getByTestId("detail")).toHaveTextContent("row 20. listed");
});

it("keeps the dialog of a card when the device is turned, until it is closed", () => {
  draw(<MasterDetailWrapper data={numbered(1)} CardComponent={Visit} searchedTexts={texts} />);
  fireEvent.press(screen.getByText("row 0."));
  const field = screen.getByPlaceholderText("Reason");
  fireEvent.changeText(field, "Fever");
  openAt(700);
  // The same field instance proves that the card was not mounted again, which would have lost the
  // typed text. Once the dialog is closed, the list must be there in the layout for the new width.
  expect(screen.getByPlaceholderText("Reason")).toBe(field);
  fireEvent.press(screen.getByTestId("closeButton"));
  expect(screen.getByTestId("ui-masterdetailwrapper-list-0")).toHaveTextContent("row 0.");
});

describe("SelectableList", () => {
  const data = numbered(3);
  // A row without an id is named by its whole JSON text, followed by its place in the list. A
  // search can change that place, so found rows are looked up by their text instead.
  const card = (index: number) => screen.getByTestId(`${JSON.stringify(data[index])}-${index}`);
  const detail = () => screen.getByTestId("detail");

  it("reads each record once and shows it as listed when that fails", async () => {
    const onRead = jest.fn(async (row: Row) => {
      // The comparison is by reference, so the list has to hand over the very object that it was
      // given.
      if (row === data[1]) throw new Error("offline");
      return { ...row, note: "in full" };
    });
    draw(
      <SelectableList
        data={data}
        CardComponent={Card}
        searchedTexts={texts}
        DetailComponent={Detail}
        onRead={onRead}
      />,
    );
    await pass(0);
    expect(detail()).toHaveTextContent("row 0. in full");

    fireEvent.press(card(1));
    // The listed record shows at once while the read is under way, and it stays when the read
    // fails.
    expect(detail()).toHaveTextContent("row 1. listed");
    await pass(0);
    expect(detail()).toHaveTextContent("row 1. listed");

    fireEvent.press(card(0));
    await pass(0);
    expect(detail()).toHaveTextContent("row 0. in full");
    // One read for row 0, which is open from the start, and one for row 1. Going back to row 0
    // uses what was read before.
    expect(onRead).toHaveBeenCalledTimes(2);
  });

  it("starts each record's detail afresh", async () => {
    draw(<SelectableList data={data} CardComponent={Card} searchedTexts={texts} DetailComponent={Note} />);
    await pass(0);
    fireEvent.press(card(1));
    await pass(0);
    expect(detail()).toHaveTextContent("note on row 1.");
  });

  it.each([true, false])("follows its record through newer data, with an id: %s", async (hasId) => {
    // Each call makes new objects, so the selection cannot be followed by reference. It has to go
    // by the id or, without one, by the content.
    const rowsOf = (names: string) =>
      [...names].map((name): Row => ({ name: `row ${name}.`, ...(hasId && { id: name }) }));
    const list = (names: string) => (
      <SelectableList
        data={rowsOf(names)}
        CardComponent={Card}
        searchedTexts={texts}
        DetailComponent={Note}
      />
    );
    const bring = async (names: string) => {
      screen.rerender(list(names));
      await pass(0);
    };
    draw(list("bc"));
    await pass(0);
    await bring("abc");
    expect(detail()).toHaveTextContent("note on row b.");
    fireEvent.press(screen.getByText("row c."));
    // Row c moves from place 2 to place 0 and stays selected. In the next data it is gone, and d
    // stands at place 0.
    await bring("cdab");
    expect(detail()).toHaveTextContent("note on row c.");
    expect(screen.getByText("row c.")).toBeSelected();
    // Gone, it leaves its place to the next.
    await bring("dab");
    expect(detail()).toHaveTextContent("note on row d.");
  });

  it("opens what a search has found, and keeps the selection", async () => {
    draw(<SelectableList data={data} CardComponent={Card} searchedTexts={texts} DetailComponent={Detail} />);
    await pass(0);
    fireEvent.press(card(2));
    search("row 1");
    await pass(250);
    // The selected row 2 is not among the results, so no detail shows, and row 1 is not opened in
    // its stead. The selection itself outlives the search and is back when the text is cleared.
    expect(screen.queryByTestId("detail")).not.toBeOnTheScreen();
    search("");
    await pass(250);
    expect(detail()).toHaveTextContent("row 2. listed");
    expect(card(2)).toBeSelected();

    search("row 1");
    await pass(250);
    fireEvent.press(screen.getByText("row 1."));
    expect(detail()).toHaveTextContent("row 1. listed");
  });
});

it("sorts a table up, down and up again, and filters it by a column", () => {
  const fields = [
    { key: "name", label: "Name", orderBy: "name", filter: [{ value: "row 1.", label: "One" }] },
    undefined,
  ];
  draw(<Table data={numbered(3).reverse()} fields={fields} />);
  // The data begin with row 2, so a third press that merely dropped the sorting would give "row
  // 2." and not "row 0.".
  const orders = [1, 2, 3].map(() => {
    fireEvent.press(screen.getByText("Name"));
    return shownRows()[0];
  });
  expect(orders).toEqual(["row 0.", "row 2.", "row 0."]);

  fireEvent.press(screen.getByLabelText("Filter: Name"));
  fireEvent.press(screen.getByText("One"));
  expect(shownRows()).toEqual(["row 1."]);
  // A second press on a chosen value takes the choice back, and all rows return.
  fireEvent.press(screen.getByText("One"));
  expect(shownRows()).toHaveLength(3);
});

it("ticks all items, hidden ones included, and forgets one that left", async () => {
  const onChange = jest.fn();
  const items = ["Ann", "Ben"].map((title) => ({ id: title, title }));
  const list = (data: typeof items) => (
    <SelectableListMultiple id="m" data={data} onChange={onChange} searchable />
  );
  draw(list(items));
  search(" BEN ");
  expect(screen.queryByText("Ann")).not.toBeOnTheScreen();
  // Ann is hidden by the search, yet she is ticked along with Ben.
  fireEvent.press(screen.getByTestId("m-select-all"));
  expect(onChange).toHaveBeenLastCalledWith(items);

  // Ann leaves and comes back, and must return without her tick. Ben alone is still ticked, so
  // pressing him leaves an empty choice.
  screen.rerender(list(items.slice(1)));
  screen.rerender(list(items));
  await waitFor(() => expect(screen.getByTestId("m-select-all")).not.toBeChecked());
  fireEvent.press(screen.getByTestId("SelectableListMultiple-item-Ben-1"));
  expect(onChange).toHaveBeenLastCalledWith([]);
});

/*
 * Runs useEntryList against a server held in memory, to check that an entry survives both what
 * others store and a failed write. openPage can show a list that lags behind the server's, and
 * show hands the page the current one. Changes and saves go in separate act calls, because each
 * needs the entry as last drawn.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useEntryList } from "./useEntryList";

interface Payment {
  id?: string;
  amount: number;
}

/** A page whose server holds these payments, and numbers those that it gets. */
function openPage(held: Payment[], shown: Payment[] = held) {
  const server = { held, isFailing: false };
  const page = renderHook(
    ({ stored }: { stored: Payment[] }) =>
      useEntryList({
        stored,
        fieldsOf: ({ amount }) => ({ amount }),
        withFields: (payment, fields) => ({ ...payment, ...fields }),
        write: (update) => {
          const list = update(server.held);
          // The hook takes exactly false for a failed write; the list is made by then but not
          // kept.
          if (server.isFailing) return false;
          // The payment is spread last, so an id that it already has wins over its place.
          server.held = list.map((payment, place) => ({ id: `${place}`, ...payment }));
        },
      }),
    { initialProps: { stored: shown } },
  );
  const amounts = () => page.result.current.entries.map(({ fields }) => fields.amount);
  const entry = (place: number) => page.result.current.entries[place];
  return { server, page, amounts, entry, show: () => page.rerender({ stored: server.held }) };
}

test("an entry is written beside one that another page has added since", async () => {
  const { server, page, amounts, entry, show } = openPage([{ id: "0", amount: 1000 }], []);
  act(() => page.result.current.add({ amount: 500 }));
  act(() => entry(0).change({ amount: 2000 }));
  await act(async () => entry(0).actions.onSave?.());
  expect(server.held.map(({ amount }) => amount)).toEqual([1000, 2000]);
  show();
  expect(amounts()).toEqual([1000, 2000]);
  expect(entry(1).actions.onSave).toBeUndefined();
});

test("an entry that wasn't written outlasts what others store", async () => {
  const { server, page, amounts, entry, show } = openPage([]);
  act(() => page.result.current.add({ amount: 500 }));
  act(() => entry(0).change({ amount: 2000 }));
  server.isFailing = true;
  await act(async () => entry(0).actions.onSave?.());
  server.held = [{ id: "0", amount: 1000 }];
  show();
  // The unwritten entry moves behind the stored one, so it is saved below as entry 1.
  expect(amounts()).toEqual([1000, 2000]);
  server.isFailing = false;
  await act(async () => entry(1).actions.onSave?.());
  show();
  expect(amounts()).toEqual([1000, 2000]);
  expect(server.held).toHaveLength(2);
});

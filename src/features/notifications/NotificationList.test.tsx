import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { Communication } from "fhir/r4";
import { testConfig } from "#/components/foundation/testConfig";
import { HeaderProvider } from "#/components/shell/HeaderProvider";
import { useHeader } from "#/components/shell/headerContext";
import { useConfig } from "#/core/hooks/useConfig";
import { i18n } from "#/i18n/i18n";
import { NotificationList } from "./NotificationList";

jest.mock("#/core/hooks/useConfig", () => ({ useConfig: jest.fn() }));

const notification = (id: string, about: string, text: string, received?: string): Communication => ({
  resourceType: "Communication",
  status: "completed",
  id,
  about: [{ reference: about }],
  payload: [{ contentString: text }],
  received,
});
const data = [
  notification("n1", "Invoice/i1", "invoice_issued"),
  notification("n2", "Appointment/a1", "appointment_confirmed", "2026-01-01T10:00:00Z"),
];

let header: ReturnType<typeof useHeader>;

function Watch() {
  header = useHeader();
  return null;
}

function renderList(notifications: Communication[], onDetail = jest.fn()) {
  render(
    <HeaderProvider>
      <Watch />
      <NotificationList data={notifications} onDetail={onDetail} />
    </HeaderProvider>,
  );
  return onDetail;
}

beforeEach(async () => {
  jest.mocked(useConfig).mockReturnValue(testConfig());
  await i18n.changeLanguage("en");
});

test("the header's search finds what the cards say, and a press hands over the record as it came", () => {
  const onDetail = renderList(data);
  expect(screen.getByTestId("n2")).toBeTruthy();

  act(() => header.setSearch("an invoice"));
  expect(screen.queryByTestId("n2")).toBeNull();
  act(() => header.setSearch("nothing like it"));
  expect(screen.getByText("No result")).toBeVisible();
  act(() => header.setSearch("an invoice"));
  fireEvent.press(screen.getByTestId("n1"));
  expect(onDetail).toHaveBeenCalledWith(data[0]);
});

test("without notifications the list says so and offers no filters", () => {
  renderList([]);
  expect(screen.getByText("No data")).toBeTruthy();
  expect(screen.queryByText("Unread")).toBeNull();
});

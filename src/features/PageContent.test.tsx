import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { type PropsWithChildren, useContext } from "react";
import Toast from "react-native-toast-message";
import { Typography } from "#/components/foundation/Typography";
import { testConfig } from "#/components/foundation/testConfig";
import { ClientContext } from "#/core/ClientProvider";
import type { FhirStateSync } from "#/core/FhirStateSync";
import { useConfig } from "#/core/hooks/useConfig";
import { useQuery } from "#/core/hooks/useQuery";
import { i18n } from "#/i18n/i18n";
import { PageContent } from "./PageContent";

jest.mock("#/core/hooks/useConfig", () => ({ useConfig: jest.fn() }));
jest.mock("react-native-toast-message");

const fhirSync = {} as FhirStateSync;

function Provider({ children }: PropsWithChildren) {
  return <ClientContext value={{ ...useContext(ClientContext), fhirSync }}>{children}</ClientContext>;
}

const read = jest.fn<Promise<string | undefined>, []>();
let refetch: () => unknown;

function Page() {
  const query = useQuery(read);
  refetch = query.refetch;
  return (
    <PageContent query={query} skeleton={<Typography>Loading</Typography>}>
      {(data) => <Typography>{data}</Typography>}
    </PageContent>
  );
}

beforeAll(() => i18n.changeLanguage("en"));
beforeEach(() => {
  jest.resetAllMocks();
  jest.mocked(useConfig).mockReturnValue(testConfig());
});

const settle = () => act(async () => undefined);

test("a page that can't be read says so until a retry succeeds, and keeps its data through later failures", async () => {
  read.mockRejectedValueOnce(new Error("offline")).mockResolvedValueOnce("Malaria test");
  render(<Page />, { wrapper: Provider });
  expect(screen.getByText("Loading")).toBeVisible();
  await settle();
  expect(screen.getByRole("alert")).toBeVisible();
  expect(Toast.show).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText("Retry"));
  await settle();
  expect(screen.getByText("Malaria test")).toBeVisible();

  read.mockRejectedValueOnce(new Error("offline"));
  await act(async () => void (await refetch()));
  expect(screen.getByText("Malaria test")).toBeVisible();
  expect(Toast.show).toHaveBeenCalledTimes(1);
});

test("an answer without data says that there are none", async () => {
  read.mockResolvedValueOnce(undefined);
  render(<Page />, { wrapper: Provider });
  await settle();
  expect(screen.getByText("No data")).toBeVisible();
});

/*
 * Loads the patient's dashboard and decides where its records open. `opener` turns the path of a
 * record's page into a press handler: a large window shows the record in a dialog loaded on
 * demand, and otherwise the router goes to the page. Saving in the dialog refetches the dashboard,
 * while `record` holds the saved version for the dialog itself.
 */
import { useRouter } from "expo-router";
import { lazy, Suspense, useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import Toast from "react-native-toast-message";
import { Container } from "#/components/foundation/Container";
import { SkeletonDashboard } from "#/components/foundation/Skeleton";
import { useAppTitle } from "#/components/shell/useAppTitle";
import { useQuery } from "#/core/hooks/useQuery";
import { useWindowSize } from "#/core/hooks/useWindowSize";
import { PageContent } from "#/features/PageContent";
import { withinTime } from "#/platform/withinTime";
import { dashboardService } from "#/services/dashboardService";
import type { DashboardRecord } from "./DashboardDialogs";
import { PatientDashboard } from "./PatientDashboard";

// Phones never show them, and they hold as much as all the rest of this page.
const loadDialogs = () => import("./DashboardDialogs");
/**
 * `lazy` expects a default export, so the named one is wrapped. It is first rendered after
 * `opener` has loaded the module, so a failed import leads to the page instead of an error thrown
 * here.
 */
const DashboardDialogs = lazy(() => loadDialogs().then((module) => ({ default: module.DashboardDialogs })));
/** A record whose dialog takes longer to arrive opens on its own page, which can say that it is on its way. */
const PATIENCE = 2_000;

export function DashboardPage() {
  const { t } = useTranslation();
  useAppTitle(t("app_patient.dashboard.title"));
  const { push } = useRouter();
  const { isLarge } = useWindowSize();
  const dashboard = useQuery((service) => dashboardService.getDashboard(service)(), [], {
    readsOnFocus: true,
  });
  // Undefined until a dialog first opens, which keeps the lazy component unmounted. Closing
  // doesn't reset it, since the dialog still needs the record while it fades out.
  const [record, setRecord] = useState<DashboardRecord>();
  const [isShown, setIsShown] = useState(false);

  const isDegraded = dashboard.data?.degraded;
  // Depends on the flag alone: a refetch that is still degraded doesn't repeat the toast. It shows
  // again if the flag goes away and returns.
  useEffect(() => {
    if (isDegraded) Toast.show({ type: "info", text1: t("app_patient.dashboard.degraded") });
  }, [isDegraded]);

  /** On a small window a record has a page of its own. */
  const opener =
    <T extends DashboardRecord>(page: (record: T) => string) =>
    async (opened: T) => {
      // A small window stops at `isLarge` and never starts the import. A timeout and a failed
      // import both end as false; otherwise the value is the module, which counts as true.
      const hasDialog = isLarge && (await withinTime(PATIENCE, loadDialogs).catch(() => false));
      // For a test with the id "test-1" this goes to "/records/tests/test-1". The dialog's state
      // stays untouched.
      if (!hasDialog) return push(page(opened));
      setRecord(opened);
      setIsShown(true);
    };

  return (
    <PageContent query={dashboard} skeleton={<SkeletonDashboard />}>
      {(data) => (
        <Container id="apppatient-dashboard" style={styles.scrolledThrough}>
          <PatientDashboard
            {...data}
            onAppointmentBooking={() => push("/providers")}
            onAppointmentList={() => push("/appointments")}
            onTreatmentList={() => push("/records")}
            onTestList={() => push("/records")}
            onAppointmentDetail={opener(({ id }) => `/appointments/${id}`)}
            onTreatmentDetail={opener(
              ({ id, resourceType }) => `/records/treatments/${id}?type=${resourceType}`,
            )}
            onTestDetail={opener(({ id }) => `/records/tests/${id}`)}
            onProviderDetail={({ id }) => push(`/providers/facilities/${id}`)}
          />
          {record && (
            <Suspense fallback={null}>
              <DashboardDialogs
                record={record}
                setRecord={setRecord}
                show={isShown}
                setShow={setIsShown}
                providers={data.providers}
                onSaved={dashboard.refetch}
              />
            </Suspense>
          )}
        </Container>
      )}
    </PageContent>
  );
}

/** The dashboard scrolls in it, with a distance of its own at the end. */
const styles = StyleSheet.create({ scrolledThrough: { paddingBottom: 0 } });

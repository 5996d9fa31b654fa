/*
 * Shows a facility's staff dashboard on the tasks, appointments and slots of the agenda hook. The
 * query goes to PageContent, whose render function builds the dashboard once there is data. The
 * hook's dialogs stand beside PageContent rather than inside it, so they stay mounted whatever the
 * page content shows.
 */
import Toast from "react-native-toast-message";
import { Container } from "#/components/foundation/Container";
import { SkeletonDashboard } from "#/components/foundation/Skeleton";
import { EHRDashboard } from "#/features/dashboards/staff/EHRDashboard";
import { PageContent } from "#/features/PageContent";
import { Colleague } from "../../host/Colleague";
import { useAgendaHost } from "../../host/useAgendaHost";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

function Dashboard() {
  const { agenda, actions, addSchedule, dialogs } = useAgendaHost();
  // The dashboard takes these two under appointment names, so they are picked out here; the other
  // actions pass through the spread unchanged.
  const { onAdd, onDetail, ...others } = actions;
  const { onUpdate } = useHost("Task");
  return (
    <>
      <PageContent query={agenda} skeleton={<SkeletonDashboard />}>
        {(data) =>
          data && (
            <EHRDashboard
              {...others}
              tasks={data.tasks}
              appointments={data.appointments}
              availability={data.slots}
              onDetailTaskResource={(reference) => Toast.show({ type: "info", text1: reference })}
              onDetailAppointment={onDetail}
              onAddAppointment={onAdd}
              onAddSchedule={addSchedule}
              onCloseTask={onUpdate}
            />
          )
        }
      </PageContent>
      {dialogs}
    </>
  );
}

export const screen: Screen = {
  title: "Facility",
  tenants: ["ehr"],
  Component: () => (
    <Container>
      <Colleague>
        <Dashboard />
      </Colleague>
    </Container>
  ),
};

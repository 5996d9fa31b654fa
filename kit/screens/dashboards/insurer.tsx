/*
 * Shows the insurer's dashboard on the host's tasks. Opening a task only shows a toast with its
 * reference: a task with id "7" reads "Task/7".
 */
import Toast from "react-native-toast-message";
import { Container } from "#/components/foundation/Container";
import { InsurerDashboard } from "#/features/dashboards/staff/InsurerDashboard";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

function Dashboard() {
  const { data } = useHost("Task");
  return (
    <Container>
      <InsurerDashboard
        data={data}
        onDetail={({ id }) => Toast.show({ type: "info", text1: `Task/${id}` })}
      />
    </Container>
  );
}

export const screen: Screen = { title: "Insurer", tenants: ["insurer"], Component: Dashboard };

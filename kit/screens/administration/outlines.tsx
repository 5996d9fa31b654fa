import { type ComponentType, type ReactNode, useState } from "react";
import { ScrollView, View } from "react-native";
import Toast from "react-native-toast-message";
import type { GeographicalAreaRecord } from "#/components/cards/catalogueCards";
import { Button } from "#/components/foundation/Button";
import { space } from "#/components/foundation/spacing";
import { Select } from "#/components/pickers/Select";
import * as organization from "#/features/organization";
import { useHost } from "../../host/useHost";
import type { Screen } from "../../screen";

const AREAS: GeographicalAreaRecord[] = [
  { id: "littoral", title: "Littoral", description: "Douala, Edéa, Nkongsamba" },
  { id: "centre", title: "Centre", description: "Yaoundé, Mbalmayo" },
];

type Dialog = ComponentType<{ show: boolean; setShow: (show: boolean) => void }>;

const tellPress = (what: string) => () => Toast.show({ type: "info", text1: what });
const actions = { onAdd: tellPress("Add"), onDetail: tellPress("Detail") };

function useOutlines(): Record<string, ReactNode> {
  const organizations = useHost("Organization").data;
  const doctors = useHost("Practitioner").data;
  const services = useHost("HealthcareService").data;
  const departments = organizations.filter(({ partOf }) => partOf);
  const [facility] = organizations;
  const [doctor] = doctors;
  return {
    AdminBrokerList: <organization.AdminBrokerList {...actions} data={organizations} />,
    AdminGeographicalArea: <organization.AdminGeographicalArea {...actions} data={AREAS} />,
    AdminHealthcareProviderList: (
      <organization.AdminHealthcareProviderList {...actions} data={organizations} />
    ),
    AdminHealthcareProviderDepartmentList: (
      <organization.AdminHealthcareProviderDepartmentList onDetail={actions.onDetail} data={departments} />
    ),
    AdminHealthcareProviderDoctorList: (
      <organization.AdminHealthcareProviderDoctorList {...actions} data={doctors} />
    ),
    AdminHealthcareProviderDepartmentDoctorList: (
      <organization.AdminHealthcareProviderDepartmentDoctorList {...actions} data={doctors} />
    ),
    AdminHealthcareProviderDepartmentServiceList: (
      <organization.AdminHealthcareProviderDepartmentServiceList {...actions} data={services} />
    ),
    AdminInsurerList: <organization.AdminInsurerList {...actions} data={organizations} />,
    AdminInsurerDepartmentList: <organization.AdminInsurerDepartmentList {...actions} data={departments} />,
    AdminSubscriberList: <organization.AdminSubscriberList {...actions} data={organizations} />,
    SubscriberHealthcareProviderList: (
      <organization.SubscriberHealthcareProviderList {...actions} data={[]} />
    ),
    AdminBrokerDetail: <organization.AdminBrokerDetail organization={facility} />,
    AdminHealthcareProviderDetail: <organization.AdminHealthcareProviderDetail provider={facility} />,
    AdminInsurerDetail: <organization.AdminInsurerDetail insurer={facility} />,
    AdminInsurerDepartmentDetail: <organization.AdminInsurerDepartmentDetail department={facility} />,
    AdminHealthcareProviderDepartmentDoctorDetail: (
      <organization.AdminHealthcareProviderDepartmentDoctorDetail doctor={doctor} />
    ),
    AdminHealthcareProviderDoctorDetail: <organization.AdminHealthcareProviderDoctorDetail doctor={doctor} />,
    AdminHealthcareProviderDepartmentServiceDetail: (
      <organization.AdminHealthcareProviderDepartmentServiceDetail
        service={services[0]}
        onServiceList={tellPress("Services")}
      />
    ),
  };
}

const DIALOGS: Record<string, Dialog> = {
  AdminHealthcareProviderAdd: organization.AdminHealthcareProviderAdd,
  AdminHealthcareProviderDepartmentAdd: organization.AdminHealthcareProviderDepartmentAdd,
  AdminHealthcareProviderDepartmentDoctorAdd: organization.AdminHealthcareProviderDepartmentDoctorAdd,
  AdminHealthcareProviderDepartmentServiceAdd: organization.AdminHealthcareProviderDepartmentServiceAdd,
  AdminHealthcareProviderDoctorAdd: organization.AdminHealthcareProviderDoctorAdd,
  AdminInsurerAdd: organization.AdminInsurerAdd,
  AdminInsurerDepartmentAdd: organization.AdminInsurerDepartmentAdd,
  GeographicalAreaAdd: organization.GeographicalAreaAdd,
  SubscriberAdd: organization.SubscriberAdd,
  SubscriberHealthcareProviderAdd: organization.SubscriberHealthcareProviderAdd,
};

const named = (names: readonly string[]) => Object.fromEntries(names.map((name) => [name, name]));

/** The screens and dialogs that stand in outline only, one at a time. */
function Outlines() {
  const outlines = useOutlines();
  const [shown, setShown] = useState("AdminBrokerList");
  const [opened, setOpened] = useState<string>();

  return (
    <View style={{ flex: 1, minHeight: 0, gap: space.md }}>
      <View style={{ paddingHorizontal: space.md, paddingTop: space.md, gap: space.md }}>
        <Select
          bordered
          label="Screen"
          placeholder="Screen"
          options={named(Object.keys(outlines))}
          value={shown}
          onChange={setShown}
        />
        <ScrollView horizontal contentContainerStyle={{ gap: space.sm }}>
          {Object.keys(DIALOGS).map((name) => (
            <Button key={name} type="outline" size="sm" title={name} onPress={() => setOpened(name)} />
          ))}
        </ScrollView>
      </View>
      <View key={shown} style={{ flex: 1, minHeight: 0 }}>
        {outlines[shown]}
      </View>
      {Object.entries(DIALOGS).map(([name, Dialog]) => (
        <Dialog key={name} show={opened === name} setShow={(show) => setOpened(show ? name : undefined)} />
      ))}
    </View>
  );
}

export const screen: Screen = { title: "Outlines", tenants: ["admin", "insurer"], Component: Outlines };

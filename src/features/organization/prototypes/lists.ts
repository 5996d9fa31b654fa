import type { Practitioner } from "fhir/r4";
import { GeographicalArea, Organization, Service } from "#/components/cards/catalogueCards";
import { Doctor } from "#/components/cards/Doctor";
import { Department } from "#/components/organization/Department";
import { listScreen } from "./listScreen";

export const AdminBrokerList = listScreen({
  id: "organization-adminbrokerlist",
  CardComponent: Organization,
  bare: true,
});

export const AdminGeographicalArea = listScreen({
  id: "organization-admingeographicalarea",
  CardComponent: GeographicalArea,
});

export const AdminHealthcareProviderList = listScreen({
  id: "organization-adminhealthcareproviderlist",
  CardComponent: Organization,
  bare: true,
});

export const AdminHealthcareProviderDepartmentList = listScreen({
  id: "organization-adminhealthcareproviderdepartmentlist",
  CardComponent: Department,
});

export const AdminHealthcareProviderDoctorList = listScreen<Practitioner>({
  id: "organization-adminhealthcareproviderdoctorlist",
  CardComponent: Doctor,
});

export const AdminHealthcareProviderDepartmentDoctorList = listScreen<Practitioner>({
  id: "doctor-adminhealthcareproviderdepartmentdoctorlist",
  CardComponent: Doctor,
});

export const AdminHealthcareProviderDepartmentServiceList = listScreen({
  id: "organization-adminhealthcareproviderdepartmentservicelist",
  CardComponent: Service,
});

export const AdminInsurerList = listScreen({
  id: "organization-admininsurerlist",
  CardComponent: Organization,
  bare: true,
});

export const AdminInsurerDepartmentList = listScreen({
  id: "organization-admininsurerdepartmentlist",
  CardComponent: Department,
});

export const AdminSubscriberList = listScreen({
  id: "organization-adminsubscriberlist",
  CardComponent: Organization,
});

export const SubscriberHealthcareProviderList = listScreen({
  id: "organization-subscriberhealthcareproviderlist",
  CardComponent: Organization,
});

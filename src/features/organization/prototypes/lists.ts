/*
 * Defines the list pages by pairing a card component with the texts searched on it. listScreen
 * turns each pair into a component that takes its records and handlers from its page. Card and
 * texts must be for the same kind of record, as one item type covers both.
 */
import type { Practitioner } from "fhir/r4";
import { GeographicalArea, Organization, Service } from "#/components/cards/catalogueCards";
import { Doctor, doctorTexts } from "#/components/cards/Doctor";
import { Department } from "#/components/organization/Department";
import { listScreen } from "./listScreen";

/**
 * Being bare, this list sits in a padded ScrollView and not in a Container.
 */
export const AdminBrokerList = listScreen({
  id: "organization-adminbrokerlist",
  CardComponent: Organization,
  texts: Organization.texts,
  bare: true,
});

export const AdminGeographicalArea = listScreen({
  id: "organization-admingeographicalarea",
  CardComponent: GeographicalArea,
  texts: GeographicalArea.texts,
});

export const AdminHealthcareProviderList = listScreen({
  id: "organization-adminhealthcareproviderlist",
  CardComponent: Organization,
  texts: Organization.texts,
  bare: true,
});

export const AdminHealthcareProviderDepartmentList = listScreen({
  id: "organization-adminhealthcareproviderdepartmentlist",
  CardComponent: Department,
  texts: Department.texts,
});

/**
 * The type argument fixes the records as Practitioner, so data and onDetail are checked against
 * it. The searched texts come from a separate export, not from the card itself.
 */
export const AdminHealthcareProviderDoctorList = listScreen<Practitioner>({
  id: "organization-adminhealthcareproviderdoctorlist",
  CardComponent: Doctor,
  texts: doctorTexts,
});

/**
 * Same card and texts as the list above; the id starts with doctor- here.
 */
export const AdminHealthcareProviderDepartmentDoctorList = listScreen<Practitioner>({
  id: "doctor-adminhealthcareproviderdepartmentdoctorlist",
  CardComponent: Doctor,
  texts: doctorTexts,
});

export const AdminHealthcareProviderDepartmentServiceList = listScreen({
  id: "organization-adminhealthcareproviderdepartmentservicelist",
  CardComponent: Service,
  texts: Service.texts,
});

export const AdminInsurerList = listScreen({
  id: "organization-admininsurerlist",
  CardComponent: Organization,
  texts: Organization.texts,
  bare: true,
});

export const AdminInsurerDepartmentList = listScreen({
  id: "organization-admininsurerdepartmentlist",
  CardComponent: Department,
  texts: Department.texts,
});

/**
 * Uses the organization card without bare, so its Container gets the id
 * organization-adminsubscriberlist-container.
 */
export const AdminSubscriberList = listScreen({
  id: "organization-adminsubscriberlist",
  CardComponent: Organization,
  texts: Organization.texts,
});

export const SubscriberHealthcareProviderList = listScreen({
  id: "organization-subscriberhealthcareproviderlist",
  CardComponent: Organization,
  texts: Organization.texts,
});

/** The kit for outside callers; inside the application import the defining file. */
export { Icon } from "../icons/Icon";
export { Beneficiary } from "./cards/Beneficiary";
export { Communication } from "./cards/Communication";
export {
  CodeSystem,
  ConceptMap,
  GeographicalArea,
  HealthTemplate,
  NamingSystem,
  Organization,
  Service,
  Tenant,
} from "./cards/catalogueCards";
export {
  CarePlan,
  Condition,
  Consultation,
  FamilyMemberHistory,
  HospitalizationRequest,
  ImagingRequest,
  Immunization,
  LabRequest,
  Medication,
  Observation,
  Procedure,
  Review,
  SpecialistReferral,
  Symptom,
  Task,
  VitalSign,
} from "./cards/clinicalCards";
export { Department } from "./cards/Department";
export { MedicationRequest } from "./cards/MedicationRequest";
export { Network } from "./cards/Network";
export { Notification } from "./cards/Notification";
export { PatientBanner } from "./cards/PatientBanner";
export { Policy } from "./cards/Policy";
export { PolicyCoverage } from "./cards/PolicyCoverage";
export { PolicySubscriber } from "./cards/PolicySubscriber";
export { Staff } from "./cards/Staff";
export { Subscriber } from "./cards/Subscriber";
export { User } from "./cards/User";
export { ActivityIndicator } from "./foundation/ActivityIndicator";
export { Address } from "./foundation/Address";
export { AddressInput } from "./foundation/AddressInput";
export { Agreement } from "./foundation/Agreement";
export { Alert } from "./foundation/Alert";
export { AliasInput } from "./foundation/AliasInput";
export { AnalyticsDashboardCard } from "./foundation/AnalyticsDashboardCard";
export { AppErrorBoundary } from "./foundation/AppErrorBoundary";
export { Badge } from "./foundation/Badge";
export { Button } from "./foundation/Button";
export { CancelConfirmation } from "./foundation/CancelConfirmation";
export { CancelSaveDelete } from "./foundation/CancelSaveDelete";
export { Card } from "./foundation/Card";
export { Carousel } from "./foundation/Carousel";
export { Container } from "./foundation/Container";
export { CAMEROON_REGIONS, cameroonRegionOptions, isCameroon } from "./foundation/cameroonRegions";
export { DateInput } from "./foundation/DateInput";
export { DictationScope } from "./foundation/DictationScope";
export { Divider } from "./foundation/Divider";
export { dateInputSchema } from "./foundation/dateInputSchema";
export { FilterButton } from "./foundation/FilterButton";
export { Form } from "./foundation/Form";
export { FormInputWrapper } from "./foundation/FormInputWrapper";
export { ItemCard } from "./foundation/ItemCard";
export { LanguageInput } from "./foundation/LanguageInput";
export { Modal } from "./foundation/Modal";
export { Placeholder } from "./foundation/Placeholder";
export { SearchBar } from "./foundation/SearchBar";
export { Section } from "./foundation/Section";
export { Select } from "./foundation/Select";
export { SelectMultiple } from "./foundation/SelectMultiple";
export { SelectWrapper } from "./foundation/SelectWrapper";
export {
  CardSkeleton,
  Skeleton,
  SkeletonDashboard,
  SkeletonDetail,
  SkeletonList,
  SkeletonListItem,
  SkeletonPatientList,
  SkeletonPatientRow,
} from "./foundation/Skeleton";
export { StatusBarBackdrop } from "./foundation/StatusBarBackdrop";
export { Text } from "./foundation/Text";
export { TextAreaInput } from "./foundation/TextAreaInput";
export { TextInput } from "./foundation/TextInput";
export { Transcript } from "./foundation/Transcript";
export { Transition } from "./foundation/Transition";
export { Typography, type TypographyProps } from "./foundation/Typography";
export { useInsetsOrZero } from "./foundation/useInsetsOrZero";
export { useKeyboardPadding } from "./foundation/useKeyboardPadding";
export { ContactPerson } from "./organization/ContactPerson";
export { ContractGeneralInfo } from "./organization/ContractGeneralInfo";
export { CoverageBanner } from "./organization/CoverageBanner";
export { CoverageDetail } from "./organization/CoverageDetail";
export { DetailBanner } from "./organization/DetailBanner";
export { OperatingHours } from "./organization/OperatingHours";
export { OrganizationBanner } from "./organization/OrganizationBanner";
export { OrganizationProfile } from "./organization/OrganizationProfile";
export { key, Telecom } from "./organization/Telecom";
export { TelecomInput } from "./organization/TelecomInput";
export { AppLayout } from "./shell/AppLayout";
export { AppToast } from "./shell/AppToast";
export { useHeader } from "./shell/headerContext";
export { useAppLayout } from "./shell/layoutContext";
export { useAppSearch } from "./shell/useAppSearch";
export { useAppTitle } from "./shell/useAppTitle";
export { useToolbar } from "./shell/useToolbar";

/** The kit for outside callers; inside the application import the defining file. */
export { Icon } from "../icons/Icon";
export { Beneficiary } from "./cards/Beneficiary";
export { Claim } from "./cards/Claim";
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
export { InsurerClaim } from "./cards/InsurerClaim";
export { InsurerPayment } from "./cards/InsurerPayment";
export { InsurerTask } from "./cards/InsurerTask";
export { MedicationRequest } from "./cards/MedicationRequest";
export { Network } from "./cards/Network";
export { Notification } from "./cards/Notification";
export { PatientBanner } from "./cards/PatientBanner";
export { Payment } from "./cards/Payment";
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
export { CountryList } from "./foundation/CountryList";
export { CAMEROON_REGIONS, cameroonRegionOptions, isCameroon } from "./foundation/cameroonRegions";
export { DateInput } from "./foundation/DateInput";
export { DictationScope } from "./foundation/DictationScope";
export { Divider } from "./foundation/Divider";
export { dateInputSchema } from "./foundation/dateInputSchema";
export { FilterButton } from "./foundation/FilterButton";
export { Form } from "./foundation/Form";
export { FormInputWrapper } from "./foundation/FormInputWrapper";
export { Grid } from "./foundation/Grid";
export { ItemCard } from "./foundation/ItemCard";
export { LanguageInput } from "./foundation/LanguageInput";
export { LanguageList } from "./foundation/LanguageList";
export { Modal } from "./foundation/Modal";
export { PageTitle } from "./foundation/PageTitle";
export { Placeholder } from "./foundation/Placeholder";
export { SearchBar } from "./foundation/SearchBar";
export { Section } from "./foundation/Section";
export { SectionCard } from "./foundation/SectionCard";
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
export { Tooltip } from "./foundation/Tooltip";
export { Transcript } from "./foundation/Transcript";
export { Transition } from "./foundation/Transition";
export { Typography, type TypographyProps } from "./foundation/Typography";
export { useInsetsOrZero } from "./foundation/useInsetsOrZero";
export { useKeyboardPadding } from "./foundation/useKeyboardPadding";
export { AttachmentBlock } from "./inputs/AttachmentBlock";
export { CardSelect } from "./inputs/CardSelect";
export { ColorInput } from "./inputs/ColorInput";
export { CountryInput } from "./inputs/CountryInput";
export { DateTimeInput } from "./inputs/DateTimeInput";
export { EmailInput, emailInputSchema } from "./inputs/EmailInput";
export { MoneyInput } from "./inputs/MoneyInput";
export { NameInput } from "./inputs/NameInput";
export { NumberInput } from "./inputs/NumberInput";
export { PasswordInput } from "./inputs/PasswordInput";
export { PhoneNumberInput } from "./inputs/PhoneNumberInput";
export { Picture } from "./inputs/Picture";
export { PictureInput } from "./inputs/PictureInput";
export { PinCodeInput } from "./inputs/PinCodeInput";
export { passwordInputSchema } from "./inputs/passwordInputSchema";
export { phoneNumberInputSchema } from "./inputs/phoneNumberInputSchema";
export { MAX_PICTURE_BYTES } from "./inputs/pictureFile";
export { QuantityInput } from "./inputs/QuantityInput";
export { RadioButton } from "./inputs/RadioButton";
export { RadioButtonCustom } from "./inputs/RadioButtonCustom";
export { ReviewInput } from "./inputs/ReviewInput";
export { Scan } from "./inputs/Scan";
export { Switch } from "./inputs/Switch";
export { Tabs } from "./inputs/Tabs";
export { TagInput } from "./inputs/TagInput";
export { TextArea } from "./inputs/TextArea";
export { TimeInput } from "./inputs/TimeInput";
export { useCountDownTimer } from "./inputs/useCountDownTimer";
export { filterList } from "./lists/filterList";
export {
  makeListFilterResourceOptions,
  makeListFilterResourceOptionsSync,
  makeListFilterStringOptions,
} from "./lists/filterOptions";
export { List } from "./lists/List";
export { ListFilter } from "./lists/ListFilter";
export { ListWrapper } from "./lists/ListWrapper";
export { MasterDetailWrapper } from "./lists/MasterDetailWrapper";
export { Pagination } from "./lists/Pagination";
export { pageWindow } from "./lists/pageWindow";
export { SelectableList } from "./lists/SelectableList";
export { SelectableListMultiple } from "./lists/SelectableListMultiple";
export { Table } from "./lists/Table";
export { sortList, useListSort } from "./lists/useListSort";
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
export { Dependent } from "./shell/Dependent";
export { useHeader } from "./shell/headerContext";
export { useAppLayout } from "./shell/layoutContext";
export { logoAspectRatio } from "./shell/logoAspectRatio";
export { hasTenantLogo, TenantLogo, useHasTenantLogo } from "./shell/TenantLogo";
export { useAppSearch } from "./shell/useAppSearch";
export { useAppTitle } from "./shell/useAppTitle";
export { useToolbar } from "./shell/useToolbar";
export { ThemeProvider } from "./ThemeProvider";

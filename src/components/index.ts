/** The kit for outside callers; inside the application import the defining file. */

export { appointmentTypeOptions } from "#/fhir/appointments";
export { Icon } from "../icons/Icon";
export { Address } from "./address/Address";
export { AddressInput } from "./address/AddressInput";
export { CAMEROON_REGIONS, cameroonRegionOptions, isCameroon } from "./address/cameroonRegions";
export { Appointment } from "./appointments/Appointment";
export { AppointmentBooking } from "./appointments/AppointmentBooking";
export { AppointmentCalendar } from "./appointments/AppointmentCalendar";
export { AppointmentCancel } from "./appointments/AppointmentCancel";
export { AppointmentDetail } from "./appointments/AppointmentDetail";
export { AppointmentReschedule } from "./appointments/AppointmentReschedule";
export { AppointmentTimeInput } from "./appointments/AppointmentTimeInput";
export { AppointmentTimePicker } from "./appointments/AppointmentTimePicker";
export { AppointmentTimeSlotSection, RenderTimeSlot } from "./appointments/AppointmentTimeSlotSection";
export { Calendar } from "./appointments/Calendar";
export { CalendarItem } from "./appointments/CalendarItem";
export type { SlotBooking } from "./appointments/calendarEntry";
export { PractitionerAvailability } from "./appointments/PractitionerAvailability";
export { loadPractitionerDirectory } from "./appointments/practitionerDirectory";
export type { BookingChoice, FreeSlot, SlotSelection } from "./appointments/slotSelection";
export { TimeSlotInput } from "./appointments/TimeSlotInput";
export { type TimeSlot, timeslotInputSchema } from "./appointments/timeSlot";
export {
  type AdjudicationBody,
  availableActions,
  buildAdjudication,
  DENIAL_REASONS,
  denialReasonKey,
} from "./billing/adjudication";
export { Claim } from "./billing/Claim";
export { claimedItems } from "./billing/claimAmounts";
export {
  type ClaimExchange,
  EXCHANGE_STATUS_COLORS,
  exchangeBadge,
  exchangeOf,
} from "./billing/claimExchange";
export { claimStatusColor, taskStatusColor } from "./billing/claimStatusColors";
export { MedicationDispense } from "./billing/dispense/MedicationDispense";
export { MedicationDispenseAdd } from "./billing/dispense/MedicationDispenseAdd";
export { VisionDispense } from "./billing/dispense/VisionDispense";
export { VisionDispenseAdd } from "./billing/dispense/VisionDispenseAdd";
export {
  type EligibilityQuery,
  type EligibilityResult,
  eligibilityReasonKey,
  eligibilityStatusKey,
} from "./billing/eligibility";
export { InsurerClaim } from "./billing/InsurerClaim";
export { InsurerPayment } from "./billing/InsurerPayment";
export { InsurerTask } from "./billing/InsurerTask";
export { Invoice } from "./billing/Invoice";
export { paidTotal, remainingToPay, validatePayment } from "./billing/insurerPayments";
export {
  invoiceBadgeStatus,
  invoicePaidLabel,
  invoiceSortOptions,
  invoiceTaxes,
  invoiceTotal,
  isFullyPaid,
} from "./billing/invoiceAmounts";
export {
  invoiceLineItem,
  invoiceLineItemPriceComponentSchema,
} from "./billing/invoiceLineSchemas";
export { invoiceLineTypes } from "./billing/invoiceLineTypes";
export { getPayments, getPerceived } from "./billing/invoicePayments";
export type { BillableReference } from "./billing/invoiceReferences";
export {
  buildOpinion,
  buildReviewPolicy,
  OPINIONS,
  type OpinionBody,
  opinionKey,
  REVIEW_CLOSED_STATUSES,
  REVIEW_MODES,
  type ReviewPolicyBody,
  reviewActions,
  reviewStateKey,
} from "./billing/medicalReview";
export { Payment } from "./billing/Payment";
export { exceedsTotal, type InvoicePayment, paidOf, remainingDue } from "./billing/paymentEntries";
export { buildPreauth, type PreauthDecisionBody, preauthRefValid } from "./billing/preauthorization";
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
export { Doctor } from "./cards/Doctor";
export { Notification } from "./cards/Notification";
export { AllergyBlock } from "./clinical/AllergyBlock";
export { UnsavedWorkContext } from "./clinical/block/unsavedWork";
export { ConditionBlock } from "./clinical/ConditionBlock";
export { ConsultationAppointment } from "./clinical/ConsultationAppointment";
export { ConsultationBody } from "./clinical/ConsultationBody";
export { ConsultationForm } from "./clinical/ConsultationForm";
export { ConsultationListItem } from "./clinical/ConsultationListItem";
export {
  Allergy,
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
} from "./clinical/clinicalCards";
export { ConsultationCancelDialog } from "./clinical/consultation/ConsultationCancelDialog";
export { ConsultationDetailClassification } from "./clinical/consultation/ConsultationDetailClassification";
export {
  ConsultationDetailChiefComplaint,
  ConsultationDetailReasons,
} from "./clinical/consultation/ConsultationDetailReasons";
export { ConsultationHealthTemplate, ConsultationOrderSet } from "./clinical/consultation/SlotButtons";
export {
  consultationServiceOptions,
  useConsultationServiceOptions,
} from "./clinical/consultation/serviceOptions";
export { DosageInstructionCard } from "./clinical/DosageInstructionCard";
export { FamilyMemberHistoryBlock } from "./clinical/FamilyMemberHistoryBlock";
export { HealthcareServiceBlock } from "./clinical/HealthcareServiceBlock";
export { HealthTemplateForm } from "./clinical/HealthTemplateForm";
export { ImmunizationBlock } from "./clinical/ImmunizationBlock";
export { MedicationRequest } from "./clinical/MedicationRequest";
export {
  MedicationRequestBlock,
  MedicationRequestBlockProvider,
  useMedicationRequestBlock,
} from "./clinical/MedicationRequestBlock";
export { MedicationRequestForm } from "./clinical/MedicationRequestForm";
export { ObservationBlock } from "./clinical/ObservationBlock";
export { ObservationValueFields } from "./clinical/ObservationValueFields";
export { OrderSetForm } from "./clinical/OrderSetForm";
export { PlanDefinitionForm } from "./clinical/PlanDefinitionForm";
export { ProcedureBlock } from "./clinical/ProcedureBlock";
export { QuestionnaireForm } from "./clinical/questionnaire/QuestionnaireForm";
export { QuestionnaireResponseForm } from "./clinical/questionnaire/QuestionnaireResponseForm";
export { SpecialistReferralBlock } from "./clinical/referrals/SpecialistReferralBlock";
export {
  HospitalizationRequestBlock,
  ImagingRequestBlock,
  LabRequestBlock,
} from "./clinical/requests/ServiceRequestBlock";
export { TestDispenseList } from "./clinical/results/TestDispenseList";
export { TestResultBlock } from "./clinical/results/TestResultBlock";
export { VisionPrescriptionBlock } from "./clinical/VisionPrescriptionBlock";
export { VitalSignBlock } from "./clinical/VitalSignBlock";
export { DictationScope } from "./dictation/DictationScope";
export { Transcript } from "./dictation/Transcript";
export { ActivityIndicator } from "./foundation/ActivityIndicator";
export { AddButton } from "./foundation/AddButton";
export { Agreement } from "./foundation/Agreement";
export { Alert } from "./foundation/Alert";
export { AliasInput } from "./foundation/AliasInput";
export { AnalyticsDashboardCard } from "./foundation/AnalyticsDashboardCard";
export { AppErrorBoundary } from "./foundation/AppErrorBoundary";
export { Badge } from "./foundation/Badge";
export { Button } from "./foundation/Button";
export { CancelSaveDelete } from "./foundation/CancelSaveDelete";
export { Card } from "./foundation/Card";
export { Carousel } from "./foundation/Carousel";
export { Container } from "./foundation/Container";
export { Divider } from "./foundation/Divider";
export { Form } from "./foundation/Form";
export { FormInputWrapper } from "./foundation/FormInputWrapper";
export { Grid } from "./foundation/Grid";
export { ItemCard } from "./foundation/ItemCard";
export { PageTitle } from "./foundation/PageTitle";
export { Placeholder } from "./foundation/Placeholder";
export { SearchBar } from "./foundation/SearchBar";
export { Section } from "./foundation/Section";
export { SectionCard } from "./foundation/SectionCard";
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
export { FileInput } from "./inputs/FileInput";
export { FormButtons } from "./inputs/FormButtons";
export { FormField } from "./inputs/FormField";
export { useFormValue } from "./inputs/formValues";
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
export { SubmitButton } from "./inputs/SubmitButton";
export { Switch } from "./inputs/Switch";
export { Tabs } from "./inputs/Tabs";
export { TagInput } from "./inputs/TagInput";
export { TextArea } from "./inputs/TextArea";
export { TimeInput } from "./inputs/TimeInput";
export { useCountDownTimer } from "./inputs/useCountDownTimer";
export { useSubmission } from "./inputs/useSubmission";
export { filterList } from "./lists/filterList";
export {
  makeListFilterResourceOptions,
  makeListFilterResourceOptionsSync,
  makeListFilterStringOptions,
} from "./lists/filterOptions";
export type { ListTagFilter as HeaderTag } from "./lists/filterRecords";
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
export { AssignProvider } from "./orders/AssignProvider";
export { SpecimenCollection } from "./orders/SpecimenCollection";
export { SpecimenForm } from "./orders/SpecimenForm";
export { Test } from "./orders/Test";
export { Treatment } from "./orders/Treatment";
export { VisionPrescription } from "./orders/VisionPrescription";
export { Beneficiary } from "./organization/Beneficiary";
export { ContactPerson } from "./organization/ContactPerson";
export { ContractGeneralInfo } from "./organization/ContractGeneralInfo";
export { Coverage } from "./organization/Coverage";
export { CoverageBanner } from "./organization/CoverageBanner";
export { CoverageDetail } from "./organization/CoverageDetail";
export { Department } from "./organization/Department";
export { DetailBanner } from "./organization/DetailBanner";
export { DoctorBanner } from "./organization/doctor/DoctorBanner";
export { DoctorProfile } from "./organization/doctor/DoctorProfile";
export { doctorRoleOptions } from "./organization/doctor/useDoctorChoice";
export { Network } from "./organization/Network";
export { OperatingHours } from "./organization/OperatingHours";
export { OrganizationBanner } from "./organization/OrganizationBanner";
export { OrganizationProfile } from "./organization/OrganizationProfile";
export { Policy } from "./organization/Policy";
export { PolicyCoverage } from "./organization/PolicyCoverage";
export { PolicySubscriber } from "./organization/PolicySubscriber";
export { Staff } from "./organization/Staff";
export { Subscriber } from "./organization/Subscriber";
export { SubscriberGeneralInfo } from "./organization/subscriber/SubscriberGeneralInfo";
export { key, Telecom } from "./organization/Telecom";
export { TelecomInput } from "./organization/TelecomInput";
export { User } from "./organization/User";
export { CancelConfirmation } from "./overlays/CancelConfirmation";
export { Modal } from "./overlays/Modal";
export { Tooltip } from "./overlays/Tooltip";
export { withBiometricPhoto } from "./patients/biometricPhoto";
export { BiometryErrorBoundary } from "./patients/biometry/BiometryErrorBoundary";
export { BiometryFaceEnroll } from "./patients/biometry/BiometryFaceEnroll";
export { BiometryFaceVerify } from "./patients/biometry/BiometryFaceVerify";
export {
  BiometryFingerprintEnroll,
  BiometryFingerprintVerify,
} from "./patients/biometry/BiometryFingerprint";
export { CommunicationInput } from "./patients/CommunicationInput";
export { Demographics } from "./patients/Demographics";
export {
  addressSchema,
  checkPatient,
  codeableConceptSchema,
  nameSchema,
  periodSchema,
  telecomSchema,
} from "./patients/demographicSchemas";
export { EmergencyContacts } from "./patients/EmergencyContacts";
export { OfficialDocuments } from "./patients/OfficialDocuments";
export { type OfficialDocumentExtension, officialDocumentTypes } from "./patients/officialDocument";
export { Patient } from "./patients/Patient";
export { PatientAdd } from "./patients/PatientAdd";
export type { PatientSaveResult } from "./patients/PatientAddNew";
export { PatientBanner } from "./patients/PatientBanner";
export { PatientSelect } from "./patients/PatientSelect";
export { AddPicker } from "./pickers/AddPicker";
export { CountryList } from "./pickers/CountryList";
export { DateInput } from "./pickers/DateInput";
export { dateInputSchema } from "./pickers/dateInputSchema";
export { FilterButton } from "./pickers/FilterButton";
export { LanguageInput } from "./pickers/LanguageInput";
export { LanguageList } from "./pickers/LanguageList";
export { Select } from "./pickers/Select";
export { SelectMultiple } from "./pickers/SelectMultiple";
export { SelectWrapper } from "./pickers/SelectWrapper";
export { AppLayout } from "./shell/AppLayout";
export { AppToast } from "./shell/AppToast";
export { AppUpdateNotice } from "./shell/AppUpdateNotice";
export { Dependent } from "./shell/Dependent";
export { useHeader } from "./shell/headerContext";
export { useAppLayout } from "./shell/layoutContext";
export { logoAspectRatio } from "./shell/logoAspectRatio";
export { matchesSearch } from "./shell/matchesSearch";
export { hasTenantLogo, TenantLogo, useHasTenantLogo } from "./shell/TenantLogo";
export { useAppSearch } from "./shell/useAppSearch";
export { useAppTitle } from "./shell/useAppTitle";
export { useToolbar } from "./shell/useToolbar";
export { ThemeProvider } from "./ThemeProvider";

/** The kit for outside callers; inside the application import the defining file. */

export { appointmentTypeOptions } from "#/fhir/appointments";
export { consultationChiefComplaint } from "#/fhir/consultation";
export { generateDText } from "#/fhir/lensText";
export { getTestStatus, getTreatmentStatus, isTreatmentEditable } from "#/fhir/orderWorkflow";
export { formatDosageInstructionInstructions, formatDosageInstructionPosology } from "#/fhir/posology";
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
} from "./billing/claims/adjudication";
export { Claim } from "./billing/claims/Claim";
export { claimedItems } from "./billing/claims/claimAmounts";
export {
  type ClaimExchange,
  EXCHANGE_STATUS_COLORS,
  exchangeBadge,
  exchangeOf,
} from "./billing/claims/claimExchange";
export { claimStatusColor, taskStatusColor } from "./billing/claims/claimStatusColors";
export {
  type EligibilityQuery,
  type EligibilityResult,
  eligibilityReasonKey,
  eligibilityStatusKey,
} from "./billing/claims/eligibility";
export { InsurerClaim } from "./billing/claims/InsurerClaim";
export { InsurerPayment } from "./billing/claims/InsurerPayment";
export { InsurerTask } from "./billing/claims/InsurerTask";
export { paidTotal, remainingToPay, validatePayment } from "./billing/claims/insurerPayments";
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
} from "./billing/claims/medicalReview";
export { buildPreauth, type PreauthDecisionBody, preauthRefValid } from "./billing/claims/preauthorization";
export { MedicationDispense } from "./billing/dispense/MedicationDispense";
export { MedicationDispenseAdd } from "./billing/dispense/MedicationDispenseAdd";
export { VisionDispense } from "./billing/dispense/VisionDispense";
export { VisionDispenseAdd } from "./billing/dispense/VisionDispenseAdd";
export { Invoice } from "./billing/Invoice";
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
export { Payment } from "./billing/Payment";
export { exceedsTotal, type InvoicePayment, paidOf, remainingDue } from "./billing/paymentEntries";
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
export { DetailBanner } from "./cards/DetailBanner";
export { Doctor } from "./cards/Doctor";
export { Notification } from "./cards/Notification";
export { AllergyBlock } from "./clinical/AllergyBlock";
export { UnsavedWorkContext } from "./clinical/block/unsavedWork";
export { ConditionBlock } from "./clinical/ConditionBlock";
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
export { ConsultationAppointment } from "./clinical/consultation/ConsultationAppointment";
export { ConsultationBody } from "./clinical/consultation/ConsultationBody";
export { ConsultationCancelDialog } from "./clinical/consultation/ConsultationCancelDialog";
export { ConsultationDetailClassification } from "./clinical/consultation/ConsultationDetailClassification";
export {
  ConsultationDetailChiefComplaint,
  ConsultationDetailReasons,
} from "./clinical/consultation/ConsultationDetailReasons";
export { ConsultationForm } from "./clinical/consultation/ConsultationForm";
export { ConsultationListItem } from "./clinical/consultation/ConsultationListItem";
export { ConsultationHealthTemplate, ConsultationOrderSet } from "./clinical/consultation/SlotButtons";
export {
  consultationServiceOptions,
  useConsultationServiceOptions,
} from "./clinical/consultation/serviceOptions";
export { FamilyMemberHistoryBlock } from "./clinical/FamilyMemberHistoryBlock";
export { HealthcareServiceBlock } from "./clinical/HealthcareServiceBlock";
export { ImmunizationBlock } from "./clinical/ImmunizationBlock";
export { DosageInstructionCard } from "./clinical/medications/DosageInstructionCard";
export { MedicationRequest } from "./clinical/medications/MedicationRequest";
export {
  MedicationRequestBlock,
  MedicationRequestBlockProvider,
  useMedicationRequestBlock,
} from "./clinical/medications/MedicationRequestBlock";
export { MedicationRequestForm } from "./clinical/medications/MedicationRequestForm";
export { ObservationBlock } from "./clinical/ObservationBlock";
export { ObservationValueFields } from "./clinical/ObservationValueFields";
export { ProcedureBlock } from "./clinical/ProcedureBlock";
export { QuestionnaireForm } from "./clinical/questionnaire/QuestionnaireForm";
export { QuestionnaireResponseForm } from "./clinical/questionnaire/QuestionnaireResponseForm";
export { SpecialistReferralBlock } from "./clinical/referrals/SpecialistReferralBlock";
export { ImagingDispense } from "./clinical/requests/ImagingDispense";
export {
  HospitalizationRequestBlock,
  ImagingRequestBlock,
  LabRequestBlock,
} from "./clinical/requests/ServiceRequestBlock";
export { TestDispenseList } from "./clinical/results/TestDispenseList";
export { TestResultBlock } from "./clinical/results/TestResultBlock";
export { HealthTemplateForm } from "./clinical/templates/HealthTemplateForm";
export { OrderSetForm } from "./clinical/templates/OrderSetForm";
export { PlanDefinitionForm } from "./clinical/templates/PlanDefinitionForm";
export { VitalSignBlock } from "./clinical/VitalSignBlock";
export { VitalSignForm } from "./clinical/VitalSignForm";
export { VisionPrescriptionBlock } from "./clinical/vision/VisionPrescriptionBlock";
export { DictationScope, NewRecordScope } from "./dictation/DictationScope";
export { Transcript } from "./dictation/Transcript";
export { ActionButton } from "./foundation/ActionButton";
export { ActionRow } from "./foundation/ActionRow";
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
export { Captioned, Parties } from "./foundation/Captioned";
export { Card } from "./foundation/Card";
export { Carousel } from "./foundation/Carousel";
export { Container } from "./foundation/Container";
export { Divider } from "./foundation/Divider";
export { Facts, Ranked } from "./foundation/Facts";
export { Form } from "./foundation/Form";
export { FormInputWrapper } from "./foundation/FormInputWrapper";
export { Grid } from "./foundation/Grid";
export { ItemCard } from "./foundation/ItemCard";
export { PageTitle } from "./foundation/PageTitle";
export { Placeholder } from "./foundation/Placeholder";
export { ReadRecord } from "./foundation/ReadRecord";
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
export { TagInput } from "./inputs/TagInput";
export { TextArea } from "./inputs/TextArea";
export { TimeInput } from "./inputs/TimeInput";
export { useCountDownTimer } from "./inputs/useCountDownTimer";
export { useSubmission } from "./inputs/useSubmission";
export { Beneficiary } from "./insurance/Beneficiary";
export { ContractGeneralInfo } from "./insurance/ContractGeneralInfo";
export { Coverage } from "./insurance/Coverage";
export { CoverageBanner } from "./insurance/CoverageBanner";
export { CoverageDetail } from "./insurance/CoverageDetail";
export { Network } from "./insurance/Network";
export { Policy } from "./insurance/Policy";
export { PolicyCoverage } from "./insurance/PolicyCoverage";
export { PolicySubscriber } from "./insurance/PolicySubscriber";
export { Subscriber } from "./insurance/Subscriber";
export { SubscriberGeneralInfo } from "./insurance/subscriber/SubscriberGeneralInfo";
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
export { matchesSearch } from "./lists/matchesSearch";
export { OpenButton } from "./lists/OpenButton";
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
export { ContactPerson } from "./organization/ContactPerson";
export { Department } from "./organization/Department";
export { DoctorBanner } from "./organization/doctor/DoctorBanner";
export { DoctorProfile } from "./organization/doctor/DoctorProfile";
export { doctorRoleOptions } from "./organization/doctor/useDoctorChoice";
export { OperatingHours } from "./organization/OperatingHours";
export { OrganizationBanner } from "./organization/OrganizationBanner";
export { OrganizationProfile } from "./organization/OrganizationProfile";
export { Staff } from "./organization/Staff";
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
export { hasTenantLogo, TenantLogo, useHasTenantLogo } from "./shell/TenantLogo";
export { useAppSearch } from "./shell/useAppSearch";
export { useAppTitle } from "./shell/useAppTitle";
export { useToolbar } from "./shell/useToolbar";
export { ThemeProvider } from "./ThemeProvider";
export { Tabs } from "./tabs/Tabs";

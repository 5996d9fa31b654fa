/*
 * Holds the exported set of drawings to a written list and checks that they draw something. The
 * first test compares the module's export names with the list, so adding, renaming or dropping a
 * drawing means changing the list too. The second renders each export at one size and colour and
 * searches the rendered tree for drawn content.
 */
import { render, screen } from "@testing-library/react-native";
import * as svgIconSet from "./svgIconSet";

const NAMES = `
  AddCircle AddMedCircle Address AddressActive AfricaDoctor AlertCircle Allergy AppSearch Appointment
  AppointmentActive AppointmentSent ArrowCircleLeft ArrowCircleRight ArrowRight ArrowRightLong
  AvatarService Billing BillingActive Calendar CalendarLinear CalendarMini CalendarNotif CalendarTick
  Camera Cancel CheckCircle CheckEmail ChevronDown ClinicRounded ClipboardText Clock ClockMini
  CloseSquare ConsultationRequest ContactDetail CoveredIcon Dark Dashboard DashboardActive Delete
  Department Diagnostics DocumentFile DocumentText Download DrawerClose DrawerExpand Edit
  EmptyAppointment EmptyInsurance EmptyRecord Examines Export ExportSquare Eye Eye2 Favicon
  FaviconWhite Filter FlagEn FlagEs FlagFr FlagPt Folder2 FolderFavorite Glasses Global Hamberger
  HealthActs HealthRecords Heart HomeImg Hospital HospitalActive HospitalMini Hospitalization
  ImageFile ImmunizationRecommendation InfoIcon Information Key LabAnalysis Light Logo LogoWhite
  Logout MedicalRecord MedicalRecordActive MedicationRequest MessageDoc MessageNotif MessageRounded
  Messages Messages3 MessagesActive Mobile Money More NoAppointment NoChat NoProvider Note
  Notification NutritionOrder OrdoMedical Organization Password People Play Procedure ProfileCircle
  ProfileDropdown ProfileUser Radiology Reason Reasons ReceiptText Record RecordSlash Redclose Refresh
  RequestCare Right Save ScanMedical Search Send ServiceRequest Setting2 Settings ShieldSecurity Sms
  Sort SpecialistReferral Staff StatusUp TaskSquare TickCircle Trash Treatment Treatments Triage
  UserEdit UserEditActive Users Vector Verify VisionPrescription VitalSign VitalSignPc
`;

it("offers each of the 150 drawings by its name", () => {
  // Sorting both sides leaves the order of the list free. A name listed twice would fail, since an
  // object has each key once.
  expect(Object.keys(svgIconSet).sort()).toEqual(NAMES.trim().split(/\s+/).sort());
});

it("shows something for every drawing but the logo's empty shell", () => {
  const blank = Object.entries(svgIconSet).filter(([, Drawing]) => {
    // Each render points `screen` at the newest tree, so the search below sees this drawing alone.
    render(<Drawing width={24} height={24} color="#000" />);
    // These are the native elements behind `Path` and `Image`; a drawing made only of other
    // shapes, such as circles, would count as blank.
    return !/RNSVG(Path|Image)/.test(JSON.stringify(screen.toJSON()));
  });
  // Comparing names and not a count makes a failure tell which drawing came out blank.
  expect(blank.map(([name]) => name)).toEqual(["LogoWhite"]);
});

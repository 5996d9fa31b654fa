/*
 * Shows the patient list on a large set of records. They are made once, outside the component, so
 * a new render passes the same array.
 */
import { PatientManagementList } from "#/features/patients/PatientManagementList";
import { many } from "../../host/many";
import { recordsOf } from "../../host/memory";
import type { Screen } from "../../screen";

const patients = many(recordsOf("Patient"));

const ManyPatients = () => <PatientManagementList data={patients} onDetail={() => undefined} />;

export const screen: Screen = { title: "5,000 patients", tenants: ["ehr"], Component: ManyPatients };

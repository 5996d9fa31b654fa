/** The value sets of a few codes, by id. */
export const SHORT_LISTS = {
  "administrative-gender": `
male Male
female Female
other Other
unknown Unknown
`,
  "allergy-intolerance-criticality": `
low Low Risk
high High Risk
unable-to-assess Unable to Assess Risk
`,
  "allergyintolerance-clinical": `
active Active
inactive Inactive
resolved Resolved
`,
  "allergyintolerance-code": `
159002 Ferrocyanide salt
261000 Codeine phosphate
`,
  "allergyintolerance-verification": `
unconfirmed Unconfirmed
confirmed Confirmed
refuted Refuted
entered-in-error Entered in Error
`,
  "condition-category": `
problem-list-item Problem List Item
encounter-diagnosis Encounter Diagnosis
`,
  "condition-clinical": `
active Active
recurrence Recurrence
relapse Relapse
inactive Inactive
remission Remission
resolved Resolved
`,
  "condition-severity": `
24484000 Severe
6736007 Moderate
255604002 Mild
`,
  "condition-ver-status": `
unconfirmed Unconfirmed
provisional Provisional
differential Differential
confirmed Confirmed
refuted Refuted
entered-in-error Entered in Error
`,
  "diagnosis-role": `
AD Admission diagnosis
DD Discharge diagnosis
CC Chief complaint
CM Comorbidity diagnosis
pre-op Pre-op diagnosis
post-op Post-op diagnosis
billing Billing
`,
  "event-status": `
preparation Preparation
in-progress In Progress
not-done Not Done
on-hold On Hold
stopped Stopped
completed Completed
entered-in-error Entered in Error
unknown Unknown
`,
  "history-status": `
partial Partial
completed Completed
entered-in-error Entered in Error
health-unknown Health Unknown
`,
  "marital-status": `
A Annulled
D Divorced
I Interlocutory
L Legally Separated
M Married
P Polygamous
S Never Married
T Domestic partner
U Unmarried
W Widowed
`,
  "medication-codes": `
261000 Codeine phosphate
519005 Free protein S
873008 Urethan
925002 Sodium iodipamide
1018001 Nornicotine
1025008 ^93^Molybdenum
1091008 Coagulation factor inhibitor
1336006 Deoxycortone
1450002 Methylpentynol
1668008 Ceforanide
2215009 Azuresin
`,
  "medicationrequest-status": `
active Active
on-hold On Hold
cancelled Cancelled
completed Completed
entered-in-error Entered in Error
stopped Stopped
draft Draft
unknown Unknown
`,
  "network-member-type": `
hosp Hospital
labo Laboratory
imag Imaging Center
opti Optical Cabinet
disp Dispensary
`,
  "observation-category": `
social-history Social History
vital-signs Vital Signs
imaging Imaging
laboratory Laboratory
procedure Procedure
survey Survey
exam Exam
therapy Therapy
activity Activity
`,
  "observation-vitalsignresult": `
85354-9 Blood pressure panel with all children optional
8480-6 Systolic blood pressure
8462-4 Diastolic blood pressure
8867-4 Heart rate
9279-1 Respiratory rate
8310-5 Body temperature
2708-6 Oxygen saturation in Arterial blood
29463-7 Body weight
8302-2 Body height
39156-5 Body mass index (BMI) [Ratio]
9843-4 Head Occipital-frontal circumference
`,
  "request-intent": `
proposal Proposal
plan Plan
directive Directive
order Order
option Option
`,
  "request-status": `
draft Draft
active Active
on-hold On Hold
revoked Revoked
completed Completed
entered-in-error Entered in Error
unknown Unknown
`,
  "servicerequest-category": `
108252007 Laboratory procedure
363679005 Imaging
409063005 Counselling
409073007 Education
387713003 Surgical procedure
388713003 Ophtalmology
`,
  "subscriber-type": `
individual Individual
family Family
company Company
association Association
`,
  "v2-0063": `
SEL Self
SPO Spouse
DOM Life partner
CHD Child
GCH Grandchild
NCH Natural child
SCH Stepchild
FCH Foster child
DEP Handicapped dependent
WRD Ward of court
PAR Parent
MTH Mother
FTH Father
CGV Care giver
GRD Guardian
GRP Grandparent
EXF Extended family
SIB Sibling
BRO Brother
SIS Sister
FND Friend
OAD Other adult
EME Employee
EMR Employer
ASC Associate
EMC Emergency contact
OWN Owner
TRA Trainer
MGR Manager
NON None
UNK Unknown
OTH Other
`,
  "vision-product": `
lens Lens
contact Contact Lens
`,
};

/**
 * Holds a table of coded clinical findings as plain text, one row per line, and derives a second
 * table from it with one extra row. In each row the code ends at the first space, and the label
 * after it may itself contain spaces and commas. The derived table finds the row starting with
 * 299007, puts it back through $& and adds 272741003 beneath it, so the new row falls between
 * 299007 and 303002, outside the ascending order. If the 299007 row is removed or recoded, replace
 * matches nothing and returns the text unchanged, without an error, and the extra finding
 * disappears.
 */
export const CLINICAL_FINDINGS = `
109006 Anxiety disorder of childhood OR adolescence
122003 Choroidal hemorrhage
127009 Spontaneous abortion with laceration of cervix
129007 Homoiothermia
134006 Decreased hair growth
140004 Chronic pharyngitis
144008 Normal peripheral vision
147001 Superficial foreign body of scrotum without major open wound but with infection
150003 Abnormal bladder continence
151004 Meningitis due to gonococcus
162004 Severe manic bipolar I disorder without psychotic features
165002 Accident-prone
168000 Typhlolithiasis
171008 Injury of ascending right colon without open wound into abdominal cavity
172001 Endometritis following molar AND/OR ectopic pregnancy
175004 Supraorbital neuralgia
177007 Poisoning by sawfly larvae
179005 Apraxia of dressing
181007 Hemorrhagic bronchopneumonia
183005 Autoimmune pancytopenia
184004 Withdrawal arrhythmia
188001 Intercostal artery injury
192008 Congenital syphilitic hepatomegaly
193003 Benign hypertensive renal disease
195005 Illegal abortion with endometritis
198007 Disease due to Filoviridae
199004 Decreased lactation
208008 Neurocutaneous melanosis sequence
216004 Delusion of persecution
219006 Alcohol user
222008 Acute epiglottitis with obstruction
223003 Tumor of body of uterus affecting pregnancy
228007 Lucio phenomenon
241006 Motor simple partial status
242004 Noninfectious jejunitis
253005 Sycosis
257006 Acne rosacea, erythematous telangiectatic type
258001 Pseudoknuckle pad
264008 Blind hypertensive eye
276008 Oxytocin poisoning
279001 Senile myocarditis
281004 Alcoholic dementia
282006 Acute myocardial infarction of basal-lateral wall
290006 Melnick-Fraser syndrome
292003 EEG finding
297009 Acute myringitis
299007 Paraffinoma of skin
303002 Apoplectic pancreatitis
308006 Pearly penile papules
310008 Penile boil
313005 Déjà vu
317006 Reactive hypoglycemia
320003 Cervical dilatation, 1cm
324007 Plaster ulcer
330007 Occipital headache
335002 Pylorospasm
341009 ABO incompatibility reaction
349006 Absent tendon reflex
355001 Hemorrhagic shock
357009 Closed fracture trapezoid
358004 Smallpox vaccine poisoning
359007 Kernicterus due to isoimmunization
360002 Acute radiation disease
364006 Acute left-sided heart failure
366008 Hidromeiosis
368009 Heart valve disorder
369001 Normal jugular venous pressure
378007 Morquio syndrome
382009 Legal history finding relating to child
383004 Finding of passive range of hip extension
385006 Secondary peripheral neuropathy
387003 Melanuria
398002 Left axis deviation greater than -90 degrees by EKG
407000 Congenital hepatomegaly
408005 Tooth chattering
409002 Food allergy diet
426008 Superficial injury of ankle without infection
431005 Hypertrophy of scrotum
437009 Abnormal composition of urine
440009 Persistent hyperphenylalaninemia
442001 Secondary hypopituitarism
443006 Cystocele affecting pregnancy
447007 Coach in sports activity accident
450005 Ulcerative stomatitis
452002 Blister of groin without infection
460001 Squamous metaplasia of prostate gland
467003 Old laceration of pelvic floor muscle
470004 Vitreous touch syndrome
479003 Graves' disease with pretibial myxedema AND with thyrotoxic crisis
486006 Acute vascular insufficiency
488007 Fibroid myocarditis
490008 Upper respiratory tract hypersensitivity reaction
496002 Closed traumatic dislocation of third cervical vertebra
504009 Androgen-dependent hirsutism
517007 Foreign body in hypopharynx
518002 Multiple aggregation
520004 Congenital bent nose
527001 Spontaneous fetal evolution, Roederer's method
`;

/** The findings, with one of chest radiography among them. */
export const CONDITION_OUTCOMES = CLINICAL_FINDINGS.replace(
  /^299007 .*$/m,
  "$&\n272741003 Chest radiographic findings",
);

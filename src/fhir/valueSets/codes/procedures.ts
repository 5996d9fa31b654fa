/**
 * Holds a short table of medical procedures as plain text, one code and description per line, to
 * be split at the first space. Codes differ in length, six digits in "104001 Excision of lesion of
 * patella" and seven in "4563007 Hospital admission, transfer from other hospital or health care
 * facility", so cutting at a fixed column would break some rows. Descriptions may contain commas
 * and digits, as in "493005 Urobilinogen measurement, 48-hour, feces". Four hospital admission
 * rows come first and the rest ascend from 104001, so the list as a whole is not in numeric order
 * and a binary search on it would miss entries.
 */
export const PROCEDURES = `
1505002 Hospital admission for isolation
2252009 Hospital admission, urgent, 48 hours
2876009 Hospital admission, type unclassified, explain by report
4563007 Hospital admission, transfer from other hospital or health care facility
104001 Excision of lesion of patella
115006 Fit removable orthodontic appliance
119000 Thoracoscopic partial lobectomy of lung
121005 Retrobulbar injection of therapeutic agent
128004 Hand microscope examination of skin
133000 Percutaneous implantation of neurostimulator electrodes into neuromuscular component
135007 Arthrotomy of wrist joint with exploration and biopsy
142007 Excision of tumor from shoulder area, deep, intramuscular
146005 Repair of nonunion of metatarsal with bone graft
153001 Cystourethroscopy with resection of ureterocele
160007 Removal of foreign body of tendon and/or tendon sheath
166001 Behavioral therapy
170009 Special potency disk identification, vancomycin test
174000 Harrison-Richardson operation on vagina
176003 Anastomosis of rectum
189009 Excision of lesion of artery
197002 Mold to yeast conversion test
230009 Miller operation, urethrovesical suspension
243009 Replacement of cerebral ventricular tube
245002 Division of nerve ganglion
262007 Percutaneous aspiration of renal pelvis
267001 Anal fistulectomy, multiple
285008 Incision and drainage of vulva
294002 Excisional biopsy of joint structure of spine
295001 Nonexcisional destruction of cyst of ciliary body
306005 US kidneys
316002 Partial dacryocystectomy
334003 Panorex examination of mandible
342002 Amobarbital interview
346004 Periodontal scaling and root planing, per quadrant
348003 Radionuclide dynamic function study
351005 Urinary undiversion of ureteral anastomosis
352003 Reagent RBC, preparation antibody sensitized pool
353008 IV/irrigation monitoring
374009 Costosternoplasty for pectus excavatum repair
388008 Blepharorrhaphy
389000 Tobramycin level
401004 Distal subtotal pancreatectomy
406009 Fulguration of stomach lesion
417005 Hospital re-admission
435001 Pulmonary inhalation study
445004 Repair of malunion of tibia
456004 Total abdominal colectomy with ileostomy
459006 Closed condylotomy of mandible
463004 Closed reduction of coxofemoral joint dislocation with splint
468008 Glutathione measurement
474008 Esophagoenteric anastomosis, intrathoracic
489004 Ferritin level
493005 Urobilinogen measurement, 48-hour, feces
`;

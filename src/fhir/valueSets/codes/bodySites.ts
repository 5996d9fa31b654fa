/** SNOMED CT, with a few codes of other kinds that stored records carry as a body site. */
export const BODY_SITES = `
106004 Posterior carpal region
107008 Fetal part of placenta
25556001 Whole body
62413002 Bone structure of radius
72216-2 US Uterus
26643006 Oral route
26439001 Body structure 26439001
277132007 Therapeutic procedure
49556009 Body structure 49556009
429740001 Plasmodium falciparum malaria
368225007 Left upper arm
108003 Condylar emissary vein
110001 Visceral layer of Bowman's capsule
111002 Parathyroid gland
116007 Subcutaneous tissue of medial surface of index finger
124002 Coronoid process of mandible
149003 Central pair of microtubules, cilium or flagellum, not bacterial
155008 Deep circumflex artery of ilium
167005 Supraclavicular part of brachial plexus
202009 Anterior division of renal artery
205006 Left commissure of aortic valve
206007 Gluteus maximus muscle
221001 Articular surface, phalanges, of fourth metacarpal bone
227002 Canal of Hering
233006 Hepatocolic ligament
235004 Superior labial artery
246001 Lateral vestibular nucleus
247005 Mesotympanum
251007 Pectoral region
256002 Kupffer cell
263002 Thoracic nerve
266005 Right lower lobe of lung
272005 Superior articular process of lumbar vertebra
273000 Lateral myocardium
283001 Central axillary lymph node
284007 Flexor tendon and tendon sheath of fourth toe
289002 Metacarpophalangeal joint of index finger
301000 Fifth metatarsal bone
311007 Plantar surface of great toe
315003 Skin of umbilicus
318001 Cardiac impression of liver
344001 Ankle
345000 Penetrating atrioventricular bundle
356000 Reticular corium
393006 Wall of urinary bladder
402006 Dental branches of inferior alveolar artery
405008 Posterior temporal diploic vein
414003 Gastric fundus
420002 Anastomosis, heterocladic
422005 Inferior surface of tongue
446003 Trochanteric bursa
457008 Collateral ligament
461002 Lateral corticospinal tract
464005 Basophilic normoblast
465006 Ascending frontal gyrus
471000 Flexor hallucis longus in leg
480000 Cardiopulmonary circulatory system
485005 TC - Transverse colon
528006 Costal surface of lung
552004 Vagus nerve parasympathetic fibers to cardiac plexus
565008 Intervertebral disc space of fifth lumbar vertebra
582005 Head of phalanx of great toe
587004 Capsule of proximal interphalangeal joint of third toe
589001 Interventricular septum
595000 Palpebral fissure
608002 Subcutaneous tissue of philtrum
621009 Multivesicular body, internal vesicles
635006 Tuberosity of distal phalanx of little toe
650002 Superior articular process of seventh thoracic vertebra
660006 Tracheal mucous membrane
661005 Jaw region
667009 Embryological structure
688000 Fetal hyaloid artery
691000 Small intestine submucosa
692007 Body of ischium
723004 Dense intermediate filament bundles
774007 Head and neck
790007 Visceral surface of liver
798000 Deep temporal veins
808000 Posterior intercostal artery
809008 Fetal chondrocranium
823005 Posterior cervical spinal cord nerve root
830004 Spinous process of fifth thoracic vertebra
836005 Oral region of face
885000 Lamina muscularis of colonic mucous membrane
895007 Anterior cruciate ligament of knee joint
917004 Superior laryngeal aperture
921006 Thyrohyoid branch of ansa cervicalis
947002 Crus of diaphragm
955009 Bronchus
976004 Ovarian vein
996007 Meningeal branch of occipital artery
1005009 Entire diaphragmatic lymph node
1012000 Structure of fibrous portion of pericardium
1015003 Structure of peritonsillar tissue
1028005 Sebaceous gland structure
1030007 Structure of vesicular bursa of sternohyoid muscle
1063000 Frontozygomatic suture of skull
1075005 Promonocyte
1076006 Subcutaneous prepatellar bursa
1086007 Female
1087003 Sternothyroid muscle
1092001 Superior occipital gyrus
1099005 Thymic cortex
1101003 Cranial cavity
1106008 Major calyx
1110006 Tarsal gland
1122009 Inferior longitudinal muscle of tongue
1136004 Aortopulmonary septum
1159005 Frenulum linguae
1172006 Odontoid process of axis
1173001 Mandibular nerve
1174007 Chromosomes, group E
1193009 Teres major muscle
1216008 Synostosis
1231004 Central nervous system meninges
1236009 Duodenal serosa
1243003 Inferior articular process of sixth cervical vertebra
1246006 Dorsal digital nerves of radial nerve
1263005 Distinctive arrangement of microtubules
1277008 Vertebral nerve
1307006 Glottis
1311000 Telogen hair
1350001 Deep flexor tendon of index finger
1353004 Gastric serosa
1403006 Vastus lateralis muscle
1425000 Posterior limb of stapes
1439000 Paravesicular lymph node
1441004 Laryngeal saccule
1456008 Yellow fibrocartilage
1467009 Parietal branch of superficial temporal artery
1484003 Structure of metatarsal region of foot
1490004 Soft tissues of trunk
1502004 Anterior cecal artery
1511004 Ejaculatory duct
1516009 Frontomental diameter of head
1527006 Lamina of fourth thoracic vertebra
1537001 Intervertebral disc of eleventh thoracic vertebra
1541002 Coccygeal plexus
1562001 Nucleus pulposus of intervertebral disc of third lumbar vertebra
1569005 Nail of third toe
1580005 Nucleus ventralis lateralis
1581009 Ileal artery
1584001 Symphysis
1600003 Splenius capitis muscle
1605008 Histioblast
1610007 Otoconia
1611006 Paramammary lymph node
1617005 Intrinsic larynx
1620002 Metaphase nucleus
1626008 Third thoracic vertebra
1627004 Medial collateral ligament of knee joint
1630006 Supraorbital vein
1631005 Foregut
1650005 Hilum of left lung
1655000 Transverse peduncular tract nucleus
1659006 Nucleus medialis dorsalis
1684009 Ligamentum teres of liver
1706004 Thymic lobule
1707008 Ventral nuclear group of thalamus
1711002 Periorbital region
1716007 Cupula ampullaris
1721005 Right tonsil
1729007 Central tegmental tract
1732005 TD - Thoracic duct
1765002 Structure of lymphatic vessel of thorax
1780008 Premelanosome
1781007 Sacroiliac region
1797002 Naris
1818002 Greater circulus arteriosus of iris
1825009 Root of nose
1832000 Scleral conjunctiva
1840006 Arrector pili muscle
1849007 Pharyngeal recess
1853009 Structure of suprahyoid muscle
1874005 Promontory lymph node
1893007 Joint of upper extremity
1895000 Musculophrenic vein
1902009 Skin of external ear
1910005 Ear
1918003 Suprarenal aorta
1927002 Left elbow
1992003 Porus acusticus internus
1997009 Cingulum dentis
2010005 Clavicular facet of scapula
2020000 Superior thoracic artery
2031008 Structure of anterior median fissure of spinal cord
2033006 Right fallopian tube
2044003 Vaginal nerves
2048000 Lingual tonsil
2049008 Chorionic villi
2059009 Skin of ear lobule
2071003 Reticular formation of spinal cord
2076008 Head of phalanx of hand
2083001 Nucleus ambiguus
2095001 Accessory sinus
2123001 Mammilloinfundibular nucleus
2150006 Urinary tract transitional epithelial cell
2156000 Glial cell
2160002 Ligamentum arteriosum
2175005 Pharyngeal cavity
2182009 Endometrial zona basalis
2192001 Clavicular part of pectoralis major muscle
2205003 Lamina of fifth thoracic vertebra
2209009 Cerebral basal surface
2236006 Lesser osseous pelvis
2246008 Type I hair cell
2255006 Subserosa
2285001 Structure of torcular Herophili
2292006 Structure of nasopharyngeal gland
2302002 Vein of the knee
2305000 Structure of spinous process of cervical vertebra
2306004 Structure of base of third metacarpal bone
2327009 Salivary seromucous gland
2330002 Structure of segmental bronchial branches
2332005 Metencephalon of foetus
2334006 Renal calyx
2349003 Structure of nasal suture of skull
2372001 Structure of medial surface of toe
2383005 Structure of papillary muscles of right ventricle
2389009 Structure of superior margin of adrenal gland
2395005 Structure of transverse facial artery
2397002 Structure of first metatarsal facet of medial cuneiform bone
2400006 Universal designation 21
2402003 Structure of dorsum of foot
2421006 Structure of submaxillary ganglion
2433001 Structure of digital tendon and tendon sheath of foot
2436009 Tunica intima of vein
2453002 Subcutaneous tissue structure of posterior surface of forearm
2454008 Structure of articular surface, third metacarpal, of second metacarpal bone
2484000 Skin structure of frenulum of clitoris
2489005 Structure of medial check ligament of eye
2499000 Entire cisterna pontis
2502001 Membrane of lysosome
2504000 Structure of pancreatic plexus
2510000 Femoral triangle structure
2539000 Structure of superior rectal artery
2543001 Structure of cuboid articular facet of fourth metatarsal bone
2550002 Bone structure of phalanx of thumb
2577006 Structure of gracilis muscle
2579009 Plasmablast
2592007 All extremities
2600000 Structure of flexor pollicis longus muscle tendon
2620004 Intervertebral disc structure of third thoracic vertebra
2639009 Neuroendocrine tissue
2653009 Structure of posterior thalamic radiation of internal capsule
2666009 Structure of semispinalis capitis muscle
2672009 Structure of anterior cutaneous branch of lumbosacral plexus
2675006 Structure of anterior ethmoidal artery
2681003 Structure of dorsal nerve of penis
2682005 Bladder mucosa
2686008 Structure of medial olfactory gyrus
2687004 Structure of Bowman space
2695000 Left maxillary sinus structure
2703009 Entire calcarine artery
2712006 Structure of capsule of ankle joint
2718005 Structure of apical foramen of tooth
2726002 Structure of fold for stapes
2730004 Entire vitelline vein of placenta
2739003 Endometrial structure
2741002 Structure of medial occipitotemporal gyrus
2746007 Circular layer of gastric muscularis
2748008 Spinal cord structure
2759004 Eccrine gland structure
2771005 Lamina propria of ureter
2789006 Apocrine gland structure
2792005 Structure of pars tensa of tympanic membrane
2803000 Structure of tendon sheath of popliteus muscle
2810006 Structure of cremasteric fascia
2812003 Structure of head of femur
2824005 Structure of spinous process of fourth thoracic vertebra
2826007 Structure of lamina of fourth lumbar vertebra
2830005 Structure of dorsal digital nerves of lateral hallux and medial second toe
2839006 Structure of perivesicular tissues of seminal vesicles
2841007 Renal artery structure
2845003 Structure of respiratory epithelium
2848001 Structure of superficial epigastric artery
2855004 Structure of accessory cephalic vein
2861001 Entire gland (organ)
2894003 Structure of posterior epiglottis
2905008 Structure of anterior ligament of uterus
2909002 Structure of posterior portion of diaphragmatic aspect of liver
2920002 Structure of facial nerve motor branch
2922005 Structure of posterior papillary muscle of left ventricle
2923000 Subcutaneous tissue structure of supraorbital area
2954001 Supernumerary deciduous tooth
2969000 Anatomical space structure
2979003 Bone structure of medial cuneiform
2986006 Structure of talar facet of navicular bone of foot
2998001 Entire right margin of uterus
3003007 Internal capsule anterior limb structure
3008003 White fibrocartilage
3028004 Transitional epithelial cell
3039001 Subcutaneous tissue structure of thigh
3042007 Structure of glomerular urinary pole
3054007 Structure of articular surface, metacarpal, of phalanx of thumb
3055008 Structure of bone marrow of vertebral body
3056009 Structure of anteroventral nucleus of thalamus
3057000 Nerve structure
3058005 PNS - Peripheral nervous system
3062004 Spinal arachnoid
3068000 Structure of seminal vesicle lumen
3081007 Mitochondrion in division
3093003 Structure of tendinous arch of pelvic fascia
3100007 Clinical crown of tooth
3113001 Structure of suprachoroidal space
3117000 Structure of dorsal surface of index finger
3118005 Structure of trabecula carnea of left ventricle
3120008 Pleural membrane structure
3134008 Structure of head of fourth metatarsal bone
3138006 Bone tissue
3153003 Structure of tractus olivocochlearis
3156006 Structure of obturator artery
3159004 Structure of costocervical trunk
3169005 Spinal nerve structure
3178004 Structure of raphe of soft palate
3194006 Endocardium of right atrium
3198009 Monostomatic sublingual gland
3215002 Subcutaneous tissue structure of nuchal region
3222005 All large arteries
3227004 Left coronary artery main stem
3236000 Structure of posterior segment of right upper lobe of lung
3243006 Structure of parametrial lymph node
3255000 Papillary area
3262009 Structure of root canal of tooth
3279003 Structure of pedicle of third cervical vertebra
3295003 Structure of ventral anterior nucleus of thalamus
3301002 Tectopontine fibers
3302009 Splenic branch of splenic artery
3315000 Structure of vestibulospinal tract
3332001 Occipitofrontal diameter of head
3336003 Haversian canal
3341006 Right lung structure
3350008 Entire right commissure of pulmonic valve
3362007 Intertragal incisure structure
3366005 Structure of anterior papillary muscle of left ventricle
3370002 Structure of supporting tissue of rectum
3374006 Secondary spermatocyte
3377004 Structure of agger nasi
3382006 Structure of rima oris
3383001 Nonsegmented basophil
3394002 Suboccipitobregmatic diameter of head
3395001 Structure of superior palpebral arch
3396000 Structure of mesogastrium
3400000 Cell of bone
3409004 Structure of lateral margin of forearm
3417007 Structure of rotator muscle
3438001 Deep lymphatic of upper extremity
3444002 Thalamostriate vein
3447009 Penetrated oocyte
3460003 Structure of anterodorsal nucleus of thalamus
3462006 Structure of commissure of tricuspid valve
3471002 Posterior midline of trunk
3478008 Structure of vastus medialis muscle
3481003 Structure of embryonic testis
3488009 Annulate lamella, cisternal lumen
3490005 Subcutaneous tissue structure of suboccipital region
3524005 Structure of lateral wall of mastoid antrum
3538003 Structure of capsule of proximal tibiofibular joint
3541007 Structure of dorsal metatarsal artery
3553006 Structure of thyroid capsule
3556003 Structure of dorsal nucleus of trapezoid body
3563003 Muscularis of ureter
3572006 Vertebral body
3578005 Structure of body of gallbladder
3582007 Structure of gastrophrenic ligament
3584008 T10 dorsal arch
3594003 Structure of straight part of longus colli muscle
3608004 Ischiococcygeus muscle
3609007 Structure of occipital branch of posterior auricular artery
3646006 Lamellipodium
3663005 Structure of tympanic ostium of Eustachian tube
3665003 Pelvic wall structure
3670005 Entire subpyloric lymph node
3711007 Great vessel
3743007 Structure of lateral thoracic artery
3761003 Structure of nucleus pulposus of intervertebral disc of first thoracic vertebra
3766008 Subcutaneous tissue structure of lower extremity
3785006 Entire dorsal metacarpal ligament
3788008 Structure of apical segment of right lower lobe of lung
3789000 Enteroendocrine cell
3810000 Septal cartilage structure
3838008 Structure of apex of coccyx
3860006 Structure of transplanted liver
3865001 Structure of interscapular region of back
3867009 Structure of dorsal surface of great toe
3876002 Subcutaneous tissue structure of femoral region
3877006 Structure of common carotid plexus
3910004 Subcutaneous tissue structure of lateral surface of fourth toe
3916005 Structure of occipital lymph node
3924000 Structure of pericardiophrenic artery
3931001 OW - Oval window
3935005 Head of tenth rib structure
3937002 Structure of entorhinal cortex
3954005 Lacrimal sac structure
3956007 Structure of fifth metatarsal articular facet of fourth metatarsal bone
3959000 Structure of rectus capitis muscle
3960005 Olfactory tract structure
3964001 Structure of gyrus of brain
3966004 Entire parietal branch of anterior cerebral artery
3977005 Subcutaneous tissue structure of concha
3984002 Deep vein of clitoris
3989007 Structure of medial globus pallidus
4015004 Chromosomes, group A
4019005 Posterior commissure of labium majorum
4029003 Eosinophilic progranulocyte
4061004 Lateral orbital wall
4066009 Structure of capsule of proximal interphalangeal joint of index finger
4072009 Structure of fourth coccygeal vertebra
4081003 Entire dorsal lingual vein
4093007 Structure of vagus nerve bronchial branch
4111006 Macula of the saccule
4117005 Lumbosacral spinal cord central canal structure
4121003 Structure of superior frontal sulcus
4146003 Structure of artery of extremity
4148002 Structure of palmar surface of little finger
4150005 Celiac nervous plexus structure
4158003 Abdominal aortic plexus structure
4159006 Hyparterial bronchus
4180000 Both lower extremities
4193005 Entire extensor tendon and tendon sheath of fifth toe
4205002 Türk cell
4212006 Epithelial cells
4215008 Head of second rib structure
4247003 Bone structure of first metacarpal
4258007 Posterior tibial vein
4268002 Lateral spinorubral tract
4276000 Structure of inferior articular process of seventh cervical vertebra
4281009 Structure of middle portion of ileum
4295007 Structure of paracortical area of lymph node
4303006 Cartilage canal
4312008 Anterior midline of abdomen
4317002 Structure of spinalis muscle
4328003 Protoplasmic astrocyte
4335006 Upper jaw region
4352005 Structure of subchorionic space
4358009 Structure of lateral surface of little finger
4360006 Stratum spinosum structure
4369007 Small intestine mucous membrane structure
4371007 Structure of fourth metatarsal facet of lateral cuneiform bone
4375003 Structure of incisure of cartilaginous portion of auditory canal
4377006 Structure of parafascicular nucleus of thalamus
4394008 Scala vestibuli structure
4402002 Structure of anterior articular surface for talus
4419000 Tracheal submucosa
4421005 Cellular structures
4430002 Structure of clivus ossis sphenoidalis
4432005 Structure of ductus arteriosus
4442007 Dental arch structure
4486002 Structure of accessory sinus gland
4524000 Structure of subclavian plexus
4527007 Joint structure of lower extremity
4537002 Structure of internal medullary lamina of thalamus
4548009 Lamellated granule, as in surfactant-secreting cell
4549001 Entire vagus nerve parasympathetic fibers to liver, gallbladder, bile ducts and pancreas
4566004 Structure of tentorium cerebelli
4573009 Desmosome
4578000 Skin structure of posterior surface of thigh
4583008 Structure of splenius muscle of trunk
4588004 Structure of middle trunk of brachial plexus
4596009 Larynx structure
4603002 Structure of base of phalanx of foot
4606005 Tubercle of eighth rib structure
4621004 Structure of lesser tuberosity of humerus
4624007 Structure of lymphatic cord
4647008 Lipid droplet, homogeneous
4651005 Structure of tunica albuginea of corpus spongiosum
4658004 Skin structure of nuchal region
4677002 Basal lamina, inclusion in subepithelial location
4703008 Cardinal vein structure
4717004 Neutrophilic myelocyte
4718009 Entire venous plexus of the foramen ovale basis cranii
4743003 Structure of ventral sacrococcygeal ligament
4755009 Structure of medial surface of great toe
4759003 Structure of gemellus muscle
4766002 Structure of supracardinal vein
4768001 Structure of perineal nerve
4774001 Structure of phrenic nerve pericardial branch
4775000 Structure of ventral posterior inferior nucleus
4799000 Deiter cell
4810005 Structure of uterine venous plexus
4812002 Anterior tibial compartment structure
4828007 Femoral canal structure
4840007 Subcutaneous tissue structure of ring finger
4843009 Ampulla of semicircular duct
4861000 Structure of tuberculum impar
4866005 Constrictor muscle of pharynx structure
4870002 Structure of dorsal tegmental nuclei of midbrain
4871003 Lamina of modiolus of cochlea
4881004 Entire sublingual vein
4888005 Entire interlobular vein of kidney
4897009 Cell membrane, prokaryotic
4905007 Structure of uterovaginal plexus
4906008 Mastoid antrum structure
4924005 Cerebellar gracile lobule
4942000 Lower limb lymph node structure
4954000 Structure of radial notch of ulna
4956003 Subcutaneous tissue structure of back
4958002 Amygdaloid structure
5001007 Structure of superior temporal sulcus
5023006 Structure of yellow bone marrow
5026003 Structure of posterior surface of prostate
5046008 Structure of superficial dorsal veins of clitoris
5068003 Structure of obturator internus muscle ischial bursa
5069006 Structure of rugal column
5076001 Structure of infrasternal angle
5115006 Structure of posterior auricular vein
5122003 Entire angle of first rib
5128004 Lens zonules
5140004 Permanent upper right 6 tooth
5192008 Structure of intervertebral foramen of twelfth thoracic vertebra
5194009 Structure of epithelium of lens
5195005 Structure of right external carotid artery
5204005 Superior ileocecal recess
5213007 Frontal vein
5225005 Structure of uterine ostium of fallopian tube
5228007 Right cerebral hemisphere structure
5229004 Structure of mucosa of gallbladder
5261000 Structure of thoracic intervertebral disc
5272005 Skin structure of lateral portion of neck
5279001 Structure of foramen singulare
5296000 Structure of anterior mediastinal lymph node
5324007 Structure of superior pole of kidney
5329002 Bone structure of C4
5336001 Structure of inferior frontal gyrus
5347008 Synaptic specialization, cytoplasmic
5362005 Structure of median arcuate ligament of diaphragm
5366008 Hippocampal structure
5379004 Small intestine muscularis propria
5382009 Superior fascia of perineum
5394000 Uterine paracervical lymph node
5398002 Normal fat pad
5403001 Articular process of third lumbar vertebra
5421003 Sex chromosome Y
5427004 Apocrine intraepidermal duct
5458003 Deep artery of clitoris
5459006 Cardiac incisure of stomach
5491007 Lacrimal part of orbicularis oculi muscle
5493005 Metacarpophalangeal joint of little finger
5498001 Superior aberrant ductule of epididymis
5501001 Hyaloid artery
5520004 Subcutaneous tissue of chin
5538001 Tegmental portion of pons
5542003 Crista marginalis of tooth
5544002 Longitudinal layer of duodenal muscularis propria
5560003 Alveolar ridge mucous membrane
5564007 Singlet
5574005 Seventh costal cartilage
5580002 Tendon of supraspinatus muscle
5597008 Retina of right eye
5611001 Anulus fibrosus of intervertebral disc of fifth cervical vertebra
5625000 Navicular facet of intermediate cuneiform bone
5627008 Right visceral pleura
5633004 Muscular portion of interventricular septum
5643001 Canal of stomach
5644007 Fractured membrane P face
5653000 Inner surface of seventh rib
5665001 Retina
5668004 Lower digestive tract
5677006 Lenticular fasciculus
5682004 Subcutaneous tissue of upper extremity
5696005 Articular part of tubercle of ninth rib
5697001 Skin of lateral surface of finger
5709001 Multifidus muscles
5713008 Submandibular triangle
5717009 Temporal fossa
5718004 Tendon and tendon sheath of leg and ankle
5727003 Anterior cervical lymph node
5742000 Skin of forearm
5751008 Subcutaneous tissue of anterior portion of neck
5769004 Endocervical epithelium
5780004 Paradidymis
5798000 Diaphragm
5802004 Medium sized neuron
5814007 Angle of seventh rib
5815008 Superior rectus muscle
5816009 Duodenal fold
5825003 Substantia propria of sclera
5828001 Posterior cord of brachial plexus
5847003 Superior articular process of seventh cervical vertebra
5854009 Orbital plate of ethmoid bone
5868002 Serosa of urinary bladder
5872003 Subcutaneous tissue of lateral border of sole of foot
5881009 Tuberosity of distal phalanx of hand
5882002 Endothelial sieve plate
5889006 Articular surface, third metacarpal, of fourth metacarpal bone
5890002 Posterior cells of ethmoid sinus
5893000 Superior recess of tympanic membrane
5898009 Myotome
5923009 Articular process of twelfth thoracic vertebra
5926001 Bronchial lumen
5928000 Great cardiac vein
5942008 Tensor tympani muscle
5943003 Vestibular vein
5944009 Posterior palatine arch
5948007 Capsule of distal interphalangeal joint of third toe
5951000 Left wrist
5953002 Eighth rib
5976004 Subcutaneous tissue of eyelid
5979006 Episcleral artery
5996007 Chromosomes, group D
6001004 Quadratus lumborum muscle
6004007 Intervertebral disc of second thoracic vertebra
6006009 Circular layer of duodenal muscularis propria
6009002 Mesentery of ascending colon
6013009 Reticuloendothelial system
6014003 Penicilliary arteries
6023000 Heterolysosome
6032003 Columnar epithelial cell
6046003 Outer surface of third rib
6050005 Lacrimal vein
6059006 Metacarpophalangeal joint of middle finger
6062009 Deciduous mandibular right canine tooth
6073002 Ligament of left superior vena cava
6074008 Capsule of temporomandibular joint
6076005 Gastrointestinal subserosa
6104005 Subclavian nerve
6105006 Body of fifth thoracic vertebra
6110005 Facial nerve parasympathetic fibers
6194002 Nail of fourth toe
6216007 Postcapillary venule
6217003 Piriform recess
6229007 Os lacrimale
6253001 Sulcus terminalis cordis
6268000 Accessory phrenic nerves
6269008 Subcutaneous tissue of scalp
6279005 Skin of dorsal surface of finger
6317000 Posterior basal branch of left pulmonary artery
6325003 Aryepiglottic muscle
6326002 Fetal atloid articulation
6335009 Lymphoid follicle of stomach
6359004 Hair medulla
6371005 Lymphatics of thyroid gland
6375001 Cavernous portion of urethra
6392005 Coccygeal nerve
6404004 Ligamentum nuchae
6413002 Presymphysial lymph node
6417001 Medial malleolus
6423006 Supraspinatus muscle
6424000 Structure of radiating portion of cortical lobule of kidney
6445007 Mast cell
6448009 Posterior vagal trunk
6450001 Cytotrophoblast
6472004 Medial aspect of ovary
6504002 Glans clitoridis
6511003 Distal portion of circumflex branch of left coronary artery
6530003 Cardiac valve leaflet
6533001 Colonic haustra
6538005 Thyrocervical trunk
6541001 Anterior commissure of mitral valve
6544009 Gastrohepatic ligament
6550004 Angular incisure of stomach
6551000 Pollicis artery
6553002 Inferior nasal turbinate
6564004 Medial border of sole
6566002 Cerebellar hemisphere
6572002 Base of phalanx of middle finger
6598008 Lingual nerve
6606008 Structure of dorsal intercuneiform ligaments
6608009 Sphenoparietal sinus
6620001 Cuticle of nail
6623004 Sternal muscle
6633007 Right posterior cerebral artery
6643005 Right anterior cerebral artery
6646002 Anterior fossa of cranial cavity
6649009 Uterine subserosa
6651008 Central lobule of cerebellum
6684008 Articular facet of head of fibula
6685009 Right ankle
6711001 Arch of second lumbar vertebra
6720005 Femoral nerve lateral muscular branches
6731002 Pleural recess
6739000 Chorda tympani
6742006 Callosomarginal branch of anterior cerebral artery
6750002 Mitochondrial inclusion
6757004 Right knee
6787005 Tendon and tendon sheath of hand
6789008 Spermatozoa
6799003 Macula of utricle
6805009 Interstitial tissue of spleen
6820003 Obturator nerve anterior branch
6828005 Ligament of lumbosacral joint
6829002 Pars ciliaris of retina
6834003 Axial skeleton
6841009 Corticomedullary junction of kidney
6844001 Spore crystal
6850006 Secondary foot process
6864006 Leaf of epiglottis
6866008 Habenular commissure
6871001 Visceral pericardium
6894000 Medial surface of arm
6902008 Popliteal region
6905005 Subcutaneous tissue of medial surface of third toe
6912001 Lower alveolar ridge mucosa
6914000 Perivascular space
6921000 Right upper extremity
6930008 Jugular arch
6944002 Anterior labial veins
6969002 Lymphocytic tissue
6975006 Anterior myocardium
6981003 Posterior hypothalamic nucleus
6987004 Collateral sulcus
6989001 Thoracolumbar region of back
6991009 Subcutaneous tissue of jaw
7035006 Bile duct mucous membrane
7050002 Subcutaneous tissue of external genitalia
7067009 Right colic artery
7076002 Interstitial tissue of myocardium
7083009 Middle phalanx of index finger
7090004 Supraaortic branches
7091000 Ventral posterolateral nucleus of thalamus
7099003 Attachment plaque of desmosome or hemidesmosome
7117004 Fetal implantation site
7121006 Maxillary right second molar tooth
7148007 Anulus fibrosus of intervertebral disc of thoracic vertebra
7149004 False rib
7154008 Trigeminal ganglion sensory root
7160008 Base of metacarpal bone
7167006 Paraduodenal recess
7173007 Cauda equina
7188002 Gustatory pore
7192009 Isthmus tympani posticus
7227003 Hypoglossal nerve intrinsic tongue muscle branch
7234001 Inferior choroid vein
7242000 Appendiceal muscularis propria
7275008 Lymphatics of appendix and large intestine
7295002 Muscle of perineum
7296001 Deep inguinal ring
7311008 Anterior surface of arm
7344002 Lingual gyrus
7345001 Ciliary processes
7347009 Infratendinous olecranon bursa
7362006 Lymphatic of head
7376007 Left margin of uterus
7378008 Paraventricular nucleus of thalamus
7384006 Plantar calcaneocuboidal ligament
7404008 Anterior semicircular duct
7435002 Ovarian ligament
7471001 Lateral surface of sublingual gland
7477002 Lipid, crystalline
7480001 Iliotibial tract
7494000 Cerebellar lenticular nucleus
7498002 Plantar tarsal ligaments
7507003 Anterior ligament of head of fibula
7524009 Vasa vasorum
7532001 Vagus nerve parasympathetic fibers
7554004 Deep head of flexor pollicis brevis muscle
7566005 Mitotic cell in anaphase
7569003 Finger
7591005 Intervertebral disc space of eleventh thoracic vertebra
7597009 Subcutaneous tissue of vertex
7605000 Connexon
7610001 Tenth thoracic vertebra
7629007 Thalamoolivary tract
7651004 Intervenous tubercle of right atrium
7652006 Frenulum labii
7657000 Femoral artery
7658005 Subtendinous bursa of triceps brachii muscle
7697002 Pontine portion of medial longitudinal fasciculus
7712004 Subdural space of spinal region
7726008 Skin of medial surface of fifth toe
7736000 Posterior choroidal artery
7742001 Palatine duct
7748002 Skin appendage
7755000 Mesovarian margin of ovary
7756004 Lamina of third thoracic vertebra
7764005 Striate artery
7769000 Right foot
7783003 Sympathetic trunk spinal nerve branch
7820009 Lateral posterior nucleus of thalamus
7829005 Anterior surface of manubrium
7832008 Abdominal aorta
7835005 Posterior margin of nasal septum
7840002 Subcutaneous tissue of submental area
7841003 Macrocytic normochromic erythrocyte
7844006 Sternoclavicular joint
7851002 Intracranial subdural space
7854005 Mandibular canal
7872004 Myocardium of ventricle
7874003 Scapular region of back
7880006 Rhopheocytotic vesicle
7884002 Corneal corpuscle
7885001 Rotator cuff including muscles and tendons
7892006 Submucosa of anal canal
7896009 Occipital angle of parietal bone
7911004 Olivocerebellar fibers
7925003 Proximal phalanx of third toe
7936005 Ligament of diaphragm
7944005 Helper cell
7954009 Lamina propria of ethmoid sinus
7967007 First left aortic arch
7986004 Abdominopelvic portion of sympathetic nervous system
7991003 Skin of glans penis
7999001 Articulations of auditory ossicles
8001006 Mucous membrane of tongue
8012006 Anterior communicating artery
8017000 Inflow tract of right ventricle
8024004 Limitans nucleus
8039003 Subcutaneous acromial bursa
8040001 Superficial flexor tendon of little finger
8045006 Membrane-coating granule, amorphous
8057002 Lateral nuclei of globus pallidus
8059004 Pancreatic veins
8067007 Superficial circumflex iliac vein
8068002 Stratum lemnisci of corpora quadrigemina
8079007 Radial nerve
8091003 Intervertebral disc space of twelfth thoracic vertebra
8100009 Infundibulum of Fallopian tube
8111001 Intranuclear crystal
8112008 Hindgut
8119004 Delphian lymph node
8128003 Supraaortic valve area
8133004 Superior anastomotic vein
8157004 Vein of head
8158009 Interlobar duct of pancreas
8159001 Superior colliculus of corpora quadrigemina
8160006 Lateral striate arteries
8161005 Infraorbital nerve
8165001 Superior articular process of fifth thoracic vertebra
8205005 Wrist
8225009 Accessory atrioventricular bundle
8242003 Apical branch of right pulmonary artery
8251006 Osseous portion of Eustachian tube
8264007 Tunica interna of eyeball
8265008 Articular surface, metacarpal, of phalanx of hand
8266009 Small intestine serosa
8279000 Pelvic viscus
8289001 Below knee region
8292002 Interlobular arteries of liver
8314003 Mastoid fontanel of skull
8334002 Lumbar lymph node
8356004 Colic lymph node
8361002 Tunica intima
8369000 Sphincter pupillae muscle
8373002 Jugum of sphenoid bone
8387002 Lamina of eighth thoracic vertebra
8389004 Birth canal
8412003 Iliac fossa
8415001 Renal surface of adrenal gland
8454000 Joint of lumbar vertebra
8464009 Ligament of sacroiliac joint and pubic symphysis
8482007 Sinoatrial node branch of right coronary artery
8483002 Mesial surface of tooth
8496001 Obliquus capitis muscle
8523001 Inferior articular process of twelfth thoracic vertebra
8546004 Posterior intercavernous sinus
8556000 Lipid droplet
8559007 Juxtaintestinal lymph node
8560002 Interclavicular ligament
8568009 Abdominal lymph nodes
8580001 Both feet
8595004 Meissner's plexus
8598002 Acoustic nerve
8600008 Cricoid cartilage
8603005 Adductor hallucis muscle
8604004 Medulla oblongata fasciculus cuneatus
8608001 Right margin of heart
8617001 Zygomatic region of face
8623006 Transplanted ureter
8629005 Superior right pulmonary vein
8640002 Choroidal branches of posterior spinal artery
8668003 Glycogen vacuole
8671006 All toes
8677005 Body of right atrium
8688004 Lateral olfactory gyrus
8695008 Intervertebral foramen of second lumbar vertebra
8710005 Minor sublingual ducts
8711009 Periodontal tissues
8714001 Subcutaneous tissue of interdigital space of hand
8752000 Cavernous portion of internal carotid artery
8770002 Nail of second toe
8775007 Tendinous arch
8784007 Intranuclear body, granular with filamentous capsule
8810002 Corticomedullary junction of adrenal gland
8814006 Iliac tuberosity
8815007 Thenar and hypothenar spaces
8820007 Pedicle of eleventh thoracic vertebra
8821006 Peroneal artery
8827005 Shaft of phalanx of middle finger
8839002 Agranular endoplasmic reticulum, connection with other organelle
8845005 Subtendinous prepatellar bursa
8850004 Proper fasciculus
8854008 Crista galli
8862000 Palmar surface of middle finger
8873007 Mandibular right second premolar tooth
8887007 Brachiocephalic vein
8892009 Diaphragmatic surface of lung
8894005 Gastric cardiac gland
8897003 Lateral glossoepiglottic fold
8907008 Left ulnar artery
8910001 Inferior transverse scapular ligament
8911002 Endocardium of right ventricle
8928004 Inguinal lymph node
8931003 Coracoid process of scapula
8935007 Cerebral meninges
8942007 Trapezoid ligament
8965002 Stratum zonale of corpora quadrigemina
8966001 Left eye
8983005 Joint structure of vertebral column
8988001 Marginal part of orbicularis oris muscle
8993003 Hepatic vein
9000002 Cerebellar peduncle
9003000 Left parietal lobe
9018004 Middle colic vein
9040008 Ascending colon
9055004 Both forearms
9073001 White matter of insula
9081000 Splenic sinusoids
9086005 Superior laryngeal vein
9089003 Arch of foot
9108007 Vein of the scala tympani
9127001 Transverse folds of palate
9156001 Embryo stage 1
9181003 Accessory carpal bone
9185007 Capsule of metatarsophalangeal joint of fifth toe
9186008 Filaments of contractile apparatus
9188009 Intervertebral disc of eighth thoracic vertebra
9208002 Centriole
9212008 Shaft of fifth metatarsal bone
9229006 Rotatores lumborum muscles
9231002 External pudendal veins
9240003 Niemann-Pick cell
9242006 Posterior segment of right lobe of liver
9258009 Gravid uterus
9261005 Tendon and tendon sheath of second toe
9262003 Fascia of pelvis
9284003 Corpus cavernosum of penis
9290004 Posterior intraoccipital synchondrosis
9305001 Labial veins
9317004 Merkel's tactile disc
9320007 Subtendinous iliac bursa
9321006 Tail of epididymis
9325002 Interdental papilla of gingiva
9332006 Lateral ligament of temporomandibular joint
9348007 Skin of medial surface of middle finger
9379006 Permanent teeth
9380009 Pecten ani
9384000 Lumbar vein
9390001 Lymphatics of stomach
9432007 Plantar surface of fourth toe
9438006 Structure of deep cervical lymphatic vessel
9454009 Subclavian vein
9455005 Medial cartilaginous lamina of Eustachian tube
9475001 Amacrine cells of retina
9481009 Afferent glomerular arteriole
9490002 Pulmonary ligament
9498009 Head of metacarpal bone
9502002 Coronal depression of tooth
9512009 Calcaneocuboidal ligament
9535007 Pyramid of medulla oblongata
9558005 Facet for fifth costal cartilage of sternum
9566001 Duodenal lumen
9568000 Subcutaneous tissue of areola
9596006 Deep branch of ulnar nerve
9609000 Posterior process of nasal septal cartilage
9625005 Lanugo hair
9642004 Left superior vena cava
9646001 Superior transverse scapular ligament
9654004 Gastric mucous gland
9659009 Infraclavicular lymph nodes
9662007 Subcutaneous tissue of lower margin of nasal septum
9668006 Ciliary muscle
9677004 Head of second metatarsal bone
9683001 Melanocyte
9684007 Posterior scrotal branches of internal pudendal artery
9708001 Iliac fascia
9732008 Medial supraclavicular nerves
9736006 Right wrist
9743000 Tendon of index finger
9758008 Submucosa of tonsil
9770007 Genital tubercle
9775002 Left carotid sinus
9779008 Distinctive shape of mitochondrial cristae
9783008 Superficial lymphatics of thorax
9791004 Deep venous system of lower extremity
9796009 Skeletal muscle fiber, type IIb
9813009 Fascia of upper extremity
9825007 Proximal phalanx of little toe
9837009 Perforating branches of internal thoracic artery
9840009 Biparietal diameter of head
9841008 Interspinalis thoracis muscles
9846003 Right kidney
9847007 Hilum of adrenal gland
9849005 Fornix of lacrimal sac
9870004 Carunculae hymenales
9875009 Thymus
9878006 Appendicular vein
9880000 Thyroid tubercle
9881001 Peripheral nerve myelinated nerve fiber
9891007 Transverse arytenoid muscle
9898001 Paracentral lobule
9951005 Posterior ethmoidal nerve
9968009 Primary foot process
9970000 Ileocecal ostium
9976006 Rhomboideus cervicis muscle
9994000 Superior articular process of sixth thoracic vertebra
9999005 Duodenal ampulla
10013000 Lateral meniscus of knee joint
10024003 Base of lung
10025002 Base of phalanx of index finger
10026001 Ventral spinocerebellar tract of pons
10036009 Nucleus pulposus of intervertebral disc of eighth thoracic vertebra
10042008 Intervertebral foramen of fifth thoracic vertebra
10047002 Transplanted lung
10052007 Male
10056005 Ophthalmic nerve
10062000 Levator labii superioris muscle
10119003 Deep volar arch of radial artery
10124000 Deep dorsal sacrococcygeal ligament
`;

/*
 * Holds the English, Hindi and Marathi wording for finding people of 70 or more, comparing their
 * details and enrolling them with their family, and builds a set of declaration options per
 * language. The two exports are nested in opposite ways: `seniors` leads from a text's key to its
 * translations, told apart by position alone, while `declarationOptions` leads from a language to
 * its options. Names in braces, such as {gap} and {reset} in `memberNotAdded`, stand in all three
 * translations; the type counts strings and doesn't compare these names. Where Hindi and Marathi
 * agree, as in `aadhaar`, the word is repeated to keep the positions.
 */
import { existingSchemes } from './everyLanguage';
import type { Texts } from './texts';

/** Texts for the search, the cards and the enrolment of people aged 70 and over. */
export const seniors = {
  YexaDashboardNote: [
    'You can search using Aadhar or aadhar and family ID (if family ID exists)',
    'आप आधार से खोज सकते हैं। परिवार आईडी हो तो आधार के साथ वह भी दे सकते हैं।',
    'तुम्ही आधारने शोधू शकता. कुटुंब आयडी असल्यास आधारसोबत तोही देऊ शकता.',
  ],
  YexaSate: ['State enrol in REVOZ', 'REVOZ में नामांकन का राज्य', 'REVOZ नोंदणीचे राज्य'],
  searchByNumberAlone: [
    'To enrol somebody new, empty “{field}” and search by the Aadhaar number alone.',
    'किसी नए व्यक्ति के नामांकन के लिए “{field}” खाली करें और केवल आधार संख्या से खोजें।',
    'नवीन व्यक्तीच्या नोंदणीसाठी “{field}” रिकामा करा आणि फक्त आधार क्रमांकाने शोधा.',
  ],
  enrolAllTheSame: [
    'Enrol as new all the same?',
    'फिर भी नए व्यक्ति के रूप में नामांकन करें?',
    'तरीही नवीन व्यक्ती म्हणून नोंदणी करायची?',
  ],
  enrolmentStatus: ['Enrolment Status', 'नामांकन की स्थिति', 'नोंदणीची स्थिती'],
  enrolled: ['Enrolled', 'नामांकन हो गया', 'नोंदणी झाली'],
  notEnrolled: ['Not Enrolled', 'नामांकन नहीं हुआ', 'नोंदणी झाली नाही'],

  enrollmentforRevozSenvoria: [
    'Enrollment for Beneficiary of the age of 70 years or more',
    '70 साल या ज्यादा उम्र के लाभार्थी का नामांकन',
    '70 वर्षे किंवा जास्त वयाच्या लाभार्थ्याची नोंदणी',
  ],
  declarationNote2: [
    'I wish to forego the benefit of my existing scheme and enroll for this scheme of REVOZ for 70 plus',
    'मैं अपनी मौजूदा योजना का लाभ छोड़कर REVOZ की इस 70 प्लस योजना में नामांकन कराना चाहता/चाहती हूं',
    'मला माझ्या सध्याच्या योजनेचा लाभ सोडून REVOZ च्या या 70 प्लस योजनेत नोंदणी करायची आहे',
  ],

  eligibilityUnknown: [
    'It could not be checked whether the scheme is for this person.',
    'यह नहीं जांचा जा सका कि योजना इस व्यक्ति के लिए है या नहीं।',
    'ही योजना या व्यक्तीसाठी आहे का, हे तपासता आले नाही.',
  ],

  dob: ['Date of Birth', 'जन्म की तारीख', 'जन्मतारीख'],
  age: ['Age', 'उम्र', 'वय'],
  fatherName: ['Father/Spouse Name', 'पिता/पति/पत्नी का नाम', 'वडिलांचे/पतीचे/पत्नीचे नाव'],
  fatherGuardianName: ['Father/Guardian Name', 'पिता/अभिभावक का नाम', 'वडिलांचे/पालकांचे नाव'],
  aadhaar: ['Aadhaar', 'आधार', 'आधार'],
  benMobileNumber: [
    "Beneficiary's Mobile Number",
    'लाभार्थी का मोबाइल नंबर',
    'लाभार्थ्याचा मोबाईल क्रमांक',
  ],
  category: ['Category', 'श्रेणी', 'वर्ग'],
  pleaseaddCategory: ['Please add Category.', 'कृपया श्रेणी चुनें।', 'कृपया वर्ग निवडा.'],

  ekycPhoto: ['e-KYC Photo', 'ई-केवाईसी फोटो', 'ई-केवायसी फोटो'],
  ekycDetails: ['e-KYC Details', 'ई-केवाईसी की जानकारी', 'ई-केवायसीची माहिती'],
  sourceDetails: ['Source Details', 'स्रोत की जानकारी', 'स्रोताची माहिती'],
  fields: ['Fields', 'विवरण', 'तपशील'],
  difference: ['Difference', 'अंतर', 'फरक'],
  demoAuth: ['Demo Auth Status', 'जानकारी के मिलान की स्थिति', 'माहिती जुळणीची स्थिती'],

  member: ['Members', 'सदस्य', 'सदस्य'],
  MemberDetails: ['Member Details', 'सदस्य की जानकारी', 'सदस्याची माहिती'],
  add: ['Add Another Family Member', 'परिवार का एक और सदस्य जोड़ें', 'कुटुंबातील आणखी एक सदस्य जोडा'],
  familyMemNote1: [
    'Please enter the details of all the family members.',
    'कृपया परिवार के सभी सदस्यों की जानकारी भरें।',
    'कृपया कुटुंबातील सर्व सदस्यांची माहिती भरा.',
  ],
  familyMemNote2: [
    'Members will be eligible only when their age is 70 years or more.',
    'सदस्य तभी पात्र होंगे जब उनकी उम्र 70 साल या ज्यादा होगी।',
    'वय 70 वर्षे किंवा जास्त असेल तरच सदस्य पात्र ठरतील.',
  ],
  declareFamilyNote: [
    'I do not have any other family member.',
    'मेरे परिवार में कोई और सदस्य नहीं है।',
    'माझ्या कुटुंबात आणखी कोणीही सदस्य नाही.',
  ],
  tickFamilyNote: [
    'Add your family members, then tick “{note}”',
    'परिवार के सदस्य जोड़ें, फिर “{note}” पर निशान लगाएं',
    'कुटुंबातील सदस्य जोडा, मग “{note}” वर खूण करा',
  ],
  memberNotAdded: [
    'Somebody stands in the form who is not added yet: {gap}. “{reset}” empties it.',
    'फॉर्म में एक सदस्य है जो अभी जुड़ा नहीं है: {gap}। “{reset}” से फॉर्म खाली होता है।',
    'फॉर्ममध्ये एक सदस्य आहे जो अजून जोडलेला नाही: {gap}. “{reset}” ने फॉर्म रिकामा होतो.',
  ],

  // No screen shows the next texts at present.
  searchSenvoriaBen: [
    'Search Senvoria Beneficiary',
    'Senvoria लाभार्थी खोजें',
    'Senvoria लाभार्थी शोधा',
  ],
  beneficiaryList: ['Beneficiary List', 'लाभार्थियों की सूची', 'लाभार्थ्यांची यादी'],
  SenvoriaEnrolButton: [
    'Enrollment of 70 years or more',
    '70 साल या ज्यादा उम्र वालों का नामांकन',
    '70 वर्षे किंवा जास्त वयाची नोंदणी',
  ],
  clickHere: ['Click here', 'यहां दबाएं', 'येथे दाबा'],
  downloadYexaCard: ['Download YEXA Card', 'YEXA कार्ड डाउनलोड करें', 'YEXA कार्ड डाउनलोड करा'],
  continueYexaFamilyEnrolment: [
    'Continue YEXA Family Enrolment',
    'YEXA परिवार का नामांकन जारी रखें',
    'YEXA कुटुंबाची नोंदणी पुढे सुरू ठेवा',
  ],
} satisfies Texts;

/**
 * The arguments look alike but differ: ENG and MARATHI pass a hyphen, HND passes an en dash.
 * Retyping the Hindi one as a plain hyphen would change what `existingSchemes` receives. The three
 * calls run once, while this module loads, so every reader gets the same three results.
 * `existingSchemes` must therefore be ready by then; an import from './everyLanguage' back to this
 * file could leave it undefined at that moment. No `satisfies Texts` follows here, so a removed
 * language shows up as a type error only where code reads its key.
 */
export const declarationOptions = {
  ENG: existingSchemes('-'),
  HND: existingSchemes('–'),
  MARATHI: existingSchemes('-'),
};

/*
 * Holds only data: each key leads to one row with the English, Hindi and Marathi text, in that
 * order. Field labels come first, then messages about conflicting details, the outcome of a
 * request and leaving midway, and last the prompts for what is still missing. A prompt uses the
 * same word as the label of its field, such as “तालुका” for the sub-district in Marathi, so change
 * both together. One prompt, `pleaseselecttown`, speaks for both city and town, which have
 * separate labels. The mark `{button}` must stay spelt alike in all three texts, though its place
 * in the sentence differs.
 */
import type { Texts } from './texts';

/**
 * One row stands under two keys of `enrolment`, `village` and `Village`, which differ only in the
 * case of a letter but are separate properties. Both hold this same array, so
 * `enrolment.village[2]` and `enrolment.Village[2]` are both 'गाव', and a change here reaches
 * both. `as const` is needed because the row is declared outside the object, where `satisfies
 * Texts` can't guide its type: without it TypeScript would infer `string[]` and forget that there
 * are exactly three entries. The prompt `pleaseselectvillage` has its own wording and doesn't
 * follow a change made here.
 */
const village = ['Village', 'गांव', 'गाव'] as const;

/** Texts of the forms for e-KYC, for linking Aadhaar, and for new members and their addresses. */
export const enrolment = {
  familyMember: ['Family members', 'परिवार के सदस्य', 'कुटुंबातील सदस्य'],
  newMemberDetails: ['New Member Details', 'नए सदस्य की जानकारी', 'नवीन सदस्याची माहिती'],
  memberName: ['Member Name', 'सदस्य का नाम', 'सदस्याचे नाव'],
  relationWith: ['Relation with family head', 'परिवार के मुखिया से संबंध', 'कुटुंबप्रमुखाशी नाते'],
  benPhoto: ['Beneficiary Photograph', 'लाभार्थी की फोटो', 'लाभार्थ्याचा फोटो'],
  matchDetials: ['Match Details', 'मिलान की जानकारी', 'जुळणीची माहिती'],
  matchLevel: ['Match Level', 'मिलान का स्तर', 'जुळणीचे प्रमाण'],
  matchScoreFailed: [
    'The match score could not be had. The request would be sent for approval.',
    'मिलान का स्कोर नहीं मिल सका। अनुरोध मंजूरी के लिए भेजा जाएगा।',
    'जुळणीचा स्कोअर मिळू शकला नाही. विनंती मंजुरीसाठी पाठवली जाईल.',
  ],
  timeSpentByTheUser: ['Time spent by the user', 'लगा हुआ समय', 'लागलेला वेळ'],
  additionalInfo: ['Additional Information', 'अन्य जानकारी', 'इतर माहिती'],
  haveMobile: [
    'Do you have Mobile number?',
    'क्या आपके पास मोबाइल नंबर है?',
    'तुमच्याकडे मोबाईल क्रमांक आहे का?',
  ],

  correctDetails: [
    "Correct the name, gender, date of birth or Aadhaar number: they don't belong together",
    'नाम, लिंग, जन्म की तारीख या आधार संख्या ठीक करें: ये आपस में मेल नहीं खाते',
    'नाव, लिंग, जन्मतारीख किंवा आधार क्रमांक दुरुस्त करा: ते एकमेकांशी जुळत नाहीत',
  ],
  numberInFamily: [
    'This Aadhaar number is in this family already',
    'यह आधार संख्या इस परिवार में पहले से है',
    'हा आधार क्रमांक या कुटुंबात आधीच आहे',
  ],
  memberHasCard: [
    'This member has an insurance card already.',
    'इस सदस्य का बीमा कार्ड पहले से बना है।',
    'या सदस्याचे विमा कार्ड आधीच बनले आहे.',
  ],
  buttonTakesOut: [
    '“{button}” on their form takes them out.',
    'फॉर्म के “{button}” से यह सदस्य हट जाएगा।',
    'फॉर्मवरील “{button}” दाबल्यास हा सदस्य निघेल.',
  ],

  selectIDType: ['Select ID Type', 'पहचान पत्र चुनें', 'ओळखपत्र निवडा'],
  enterIDnumber: ['Enter ID number', 'पहचान पत्र का नंबर दर्ज करें', 'ओळखपत्राचा क्रमांक टाका'],
  uploadSupportDocuments: [
    'Upload Support Documents',
    'सबूत के दस्तावेज अपलोड करें',
    'पुराव्याची कागदपत्रे अपलोड करा',
  ],

  ruralorUrban: ['Rural or Urban', 'ग्रामीण या शहरी', 'ग्रामीण किंवा शहरी'],
  subdistrict: ['Sub-District', 'तहसील', 'तालुका'],
  village,
  city: ['City', 'शहर', 'शहर'],
  town: ['Town', 'कस्बा', 'नगर'],
  ward: ['Ward', 'वार्ड', 'वॉर्ड'],
  schemeNotActiveThere: [
    "The scheme is not active in this member's state, so the address can't be completed here.",
    'इस सदस्य के राज्य में योजना चालू नहीं है, इसलिए पता यहां पूरा नहीं हो सकता।',
    'या सदस्याच्या राज्यात योजना सुरू नाही, म्हणून पत्ता येथे पूर्ण करता येत नाही.',
  ],

  requestApproved: ['The request has been approved.', 'अनुरोध मंजूर हो गया है।', 'विनंती मंजूर झाली आहे.'],
  requestSent: [
    'The request has been sent for approval.',
    'अनुरोध मंजूरी के लिए भेज दिया गया है।',
    'विनंती मंजुरीसाठी पाठवली आहे.',
  ],
  requestNotAccepted: [
    'The request was not accepted. Please check the details and try again.',
    'अनुरोध स्वीकार नहीं हुआ। कृपया जानकारी जांचकर फिर से कोशिश करें।',
    'विनंती स्वीकारली गेली नाही. कृपया माहिती तपासून पुन्हा प्रयत्न करा.',
  ],

  leaveEnrolment: ['Leave this enrolment?', 'यह नामांकन छोड़ें?', 'ही नोंदणी सोडायची?'],
  enrolmentLost: [
    'The e-KYC and all that was filled in will be lost.',
    'ई-केवाईसी और भरी गई सारी जानकारी मिट जाएगी।',
    'ई-केवायसी आणि भरलेली सर्व माहिती नाहीशी होईल.',
  ],

  pleaseFillBelowMandatoryInformation: [
    'Please fill/added below mandatory information:',
    'कृपया नीचे दी गई जरूरी जानकारी भरें:',
    'कृपया खालील आवश्यक माहिती भरा:',
  ],
  pleaseverifyyourMobilenumber: [
    'Please verify your Mobile number.',
    'कृपया अपना मोबाइल नंबर सत्यापित करें।',
    'कृपया तुमच्या मोबाईल क्रमांकाची पडताळणी करा.',
  ],
  pleaseselectRelation: ['Please select Relation.', 'कृपया संबंध चुनें।', 'कृपया नाते निवडा.'],
  pleaseselectyourYearofBirth: [
    'Please select your Year of Birth.',
    'कृपया अपने जन्म का साल चुनें।',
    'कृपया तुमचे जन्म वर्ष निवडा.',
  ],
  pleaseaddPincode: ['Please add Pincode.', 'कृपया पिन कोड भरें।', 'कृपया पिन कोड भरा.'],
  pleaseselectstate: ['Please select state.', 'कृपया राज्य चुनें।', 'कृपया राज्य निवडा.'],
  pleaseselectdistrict: ['Please select district.', 'कृपया जिला चुनें।', 'कृपया जिल्हा निवडा.'],
  pleaseselectRuralorUrbantype: [
    'Please select Rural or Urban type.',
    'कृपया ग्रामीण या शहरी चुनें।',
    'कृपया ग्रामीण किंवा शहरी निवडा.',
  ],
  pleaseselectsubdistrict: ['Please select subdistrict.', 'कृपया तहसील चुनें।', 'कृपया तालुका निवडा.'],
  pleaseselecttown: ['Please select City/town.', 'कृपया शहर/कस्बा चुनें।', 'कृपया शहर/नगर निवडा.'],
  pleaseselectvillage: ['Please select village.', 'कृपया गांव चुनें।', 'कृपया गाव निवडा.'],
  pleaseselectWard: ['Please select ward.', 'कृपया वार्ड चुनें।', 'कृपया वॉर्ड निवडा.'],
  pleasecaptureyourphoto: [
    'Please capture your photo',
    'कृपया अपनी फोटो खींचें',
    'कृपया तुमचा फोटो काढा',
  ],

  // No screen shows the next texts at present.
  motherName: ["Mother's Name", 'मां का नाम', 'आईचे नाव'],
  Village: village,
  imgNotMatched: ['Photo does not match', 'फोटो मेल नहीं खाती', 'फोटो जुळत नाही'],
  imgMatchScore: ['Photo Match Score', 'फोटो मिलान का स्कोर', 'फोटो जुळणीचा स्कोअर'],
  Pleasecaptureagain: ['Please capture again', 'कृपया फिर से फोटो खींचें', 'कृपया पुन्हा फोटो काढा'],
} satisfies Texts;

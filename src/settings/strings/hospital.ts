import type { Texts } from './texts';

/** The texts of the hospital's screens that are translated. All other texts there are only in English. */
export const hospital = {
  payersQuestion: ['Question of the payer', 'पेयर का सवाल', 'पेयरचा प्रश्न'],
  refusalReason: ['Reason of the refusal', 'अस्वीकृति का कारण', 'नाकारण्याचे कारण'],
  payersWordNotLoaded: [
    'What the payer has written could not be loaded.',
    'पेयर ने जो लिखा है, वह नहीं आ सका।',
    'पेयरने जे लिहिले आहे, ते येऊ शकले नाही.',
  ],
  dateEmptied: [
    '“{field}” was emptied: it lay before {day}.',
    '“{field}” हटा दी गई: वह {day} से पहले की थी।',
    '“{field}” काढून टाकली: ती {day} च्या आधीची होती.',
  ],
  noCarePlan: [
    'No care plan on record: registration is not possible',
    'रिकॉर्ड में कोई केयर प्लान नहीं है: पंजीकरण नहीं हो सकता',
    'नोंदीत केअर प्लॅन नाही: नोंदणी होऊ शकत नाही',
  ],
  superintendentMayPass: [
    'A medical superintendent can go on without this number.',
    'चिकित्सा अधीक्षक इस संख्या के बिना आगे बढ़ सकते हैं।',
    'वैद्यकीय अधीक्षक या क्रमांकाशिवाय पुढे जाऊ शकतात.',
  ],
  leaveRegistration: ['Leave this registration?', 'यह पंजीकरण छोड़ें?', 'ही नोंदणी सोडायची?'],
  registrationLost: [
    'The proof of identity and all that was filled in will be lost.',
    'पहचान का सत्यापन और भरी गई सारी जानकारी मिट जाएगी।',
    'ओळखीची पडताळणी आणि भरलेली सर्व माहिती नाहीशी होईल.',
  ],
  noneOnPage: [
    'None of the cases on this page matches.',
    'इस पेज का कोई केस मेल नहीं खाता।',
    'या पानावरील एकही केस जुळत नाही.',
  ],
  draftMayBeReplaced: [
    'What was filled in before may still be saved. If you start with empty lists, your first change replaces it.',
    'पहले भरी गई जानकारी अब भी सेव हो सकती है। खाली सूचियों से शुरू करने पर आपका पहला बदलाव उसकी जगह ले लेगा।',
    'आधी भरलेली माहिती अजूनही सेव्ह असू शकते. रिकाम्या याद्यांनी सुरू केल्यास तुमचा पहिला बदल तिची जागा घेईल.',
  ],
  startEmpty: ['Start with empty lists', 'खाली सूचियों से शुरू करें', 'रिकाम्या याद्यांनी सुरू करा'],
  claimNotLoaded: [
    'There is no claim for this case yet, or it could not be loaded.',
    'इस केस का क्लेम अभी नहीं है, या वह नहीं आ सका।',
    'या केसचा क्लेम अजून नाही, किंवा तो येऊ शकला नाही.',
  ],
  hospitalNotLoaded: [
    'The details of the hospital could not be loaded.',
    'अस्पताल का विवरण नहीं आ सका।',
    'रुग्णालयाचा तपशील येऊ शकला नाही.',
  ],
  gstNotLoaded: [
    'The GST rate could not be loaded.',
    'जीएसटी की दर नहीं आ सकी।',
    'जीएसटीचा दर येऊ शकला नाही.',
  ],
  amountNotLoaded: [
    'The amount could not be calculated.',
    'राशि की गणना नहीं हो सकी।',
    'रकमेची गणना होऊ शकली नाही.',
  ],
  treatmentNotOffered: [
    'This treatment is not offered any more: no further days can be requested.',
    'यह उपचार अब उपलब्ध नहीं है: और दिनों का अनुरोध नहीं किया जा सकता।',
    'हा उपचार आता उपलब्ध नाही: आणखी दिवसांची विनंती करता येणार नाही.',
  ],
  typedOverruled: [
    'Somebody else has changed this since you left the case. Their entries stand, not yours:',
    'आपके केस से जाने के बाद किसी और ने यह बदला है। उनका भरा हुआ रहेगा, आपका नहीं:',
    'तुम्ही केसमधून गेल्यानंतर दुसऱ्या कोणी हे बदलले आहे. त्यांनी भरलेले राहील, तुमचे नाही:',
  ],
  goOn: ['Do you want to go on?', 'क्या आप आगे बढ़ना चाहते हैं?', 'तुम्हाला पुढे जायचे आहे का?'],
} satisfies Texts;

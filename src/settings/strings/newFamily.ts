import type { Texts } from './texts';

/** Texts for enrolling a family that is in no list yet. */
export const newFamily = {
  newEnrollmentLink: ['New Enrollment', 'नया नामांकन', 'नवीन नोंदणी'],
  stateUT: ['State/UT', 'राज्य/केंद्र शासित प्रदेश', 'राज्य/केंद्रशासित प्रदेश'],
  stateNotServed: [
    'The scheme is not active in your state, so no family can be enrolled here.',
    'आपके राज्य में योजना चालू नहीं है, इसलिए यहां किसी परिवार का नामांकन नहीं हो सकता।',
    'तुमच्या राज्यात योजना सुरू नाही, म्हणून येथे कोणत्याही कुटुंबाची नोंदणी करता येत नाही.',
  ],
  captchaNotLoaded: ['The captcha could not be loaded.', 'कैप्चा नहीं आ सका।', 'कॅप्चा येऊ शकला नाही.'],
  notEligible: [
    '{name} is not eligible to be enrolled with a new family. Please check what was entered.',
    '{name} नए परिवार के साथ नामांकन के लिए पात्र नहीं हैं। कृपया भरी गई जानकारी जांचें।',
    '{name} नवीन कुटुंबासोबत नोंदणीसाठी पात्र नाहीत. कृपया भरलेली माहिती तपासा.',
  ],
  notTheHead: [
    "This is not the Aadhaar number of the head who was authenticated. Other members follow under 'Add More +'",
    "यह उस मुखिया की आधार संख्या नहीं है जिनका प्रमाणीकरण हुआ है। बाकी सदस्य 'Add More +' से जोड़ें",
    "हा प्रमाणीकरण झालेल्या कुटुंबप्रमुखाचा आधार क्रमांक नाही. इतर सदस्य 'Add More +' मधून जोडा",
  ],

  // No screen shows the next texts at present.
  rationCard: ['Ration Card', 'राशन कार्ड', 'रेशन कार्ड'],
  noRationCard: ['No Ration Card', 'राशन कार्ड नहीं है', 'रेशन कार्ड नाही'],
  declarationPrimaryMemNote: [
    'I voluntarily share my identity information and my Aadhaar number or virtual ID issued by UIDAI with the agency, to create my scheme ID and to link it with my health ID.',
    'मैं अपनी इच्छा से अपनी पहचान की जानकारी और UIDAI से मिली अपनी आधार संख्या या वर्चुअल आईडी एजेंसी को देता/देती हूं, ताकि मेरी योजना आईडी बने और वह मेरी हेल्थ आईडी से जुड़े।',
    'मी माझ्या इच्छेने माझ्या ओळखीची माहिती आणि UIDAI ने दिलेला माझा आधार क्रमांक किंवा व्हर्च्युअल आयडी एजन्सीला देतो/देते, म्हणजे माझा योजना आयडी बनेल आणि तो माझ्या हेल्थ आयडीशी जोडला जाईल.',
  ],
} satisfies Texts;

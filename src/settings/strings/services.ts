import type { Texts } from './texts';

/** Texts of the screens that a beneficiary finds under "Services": profile, wallet, doctors and feedback. */
export const services = {
  feedback: ['Feedback', 'आपकी राय', 'तुमचे मत'],
  feedbackQuestion: [
    'How satisfied are you with your overall experience?',
    'कुल मिलाकर आपका अनुभव कैसा रहा?',
    'एकूणच तुमचा अनुभव कसा होता?',
  ],
  feedbackQuestion2: [
    'Please tell us the reason for this rating',
    'कृपया बताएं कि आपने यह रेटिंग क्यों दी',
    'कृपया सांगा, तुम्ही हे रेटिंग का दिले',
  ],
  terrible: ['Terrible', 'बहुत खराब', 'खूप वाईट'],
  bad: ['Bad', 'खराब', 'वाईट'],
  good: ['Good', 'अच्छा', 'चांगले'],
  amazing: ['Amazing', 'बहुत बढ़िया', 'खूप छान'],

  benProfile: ['Beneficiary Profile', 'लाभार्थी का प्रोफाइल', 'लाभार्थ्याचा परिचय'],
  height: ['Height(in cm)', 'लंबाई (सेमी में)', 'उंची (सेमीमध्ये)'],
  weight: ['Weight(in kg)', 'वजन (किलो में)', 'वजन (किलोमध्ये)'],
  bloodGroup: ['Blood Group', 'ब्लड ग्रुप', 'रक्तगट'],
  profileNotLoaded: [
    'Height, weight, blood group and e-mail could not be loaded.',
    'लंबाई, वजन, ब्लड ग्रुप और ई-मेल नहीं आ सके।',
    'उंची, वजन, रक्तगट आणि ई-मेल येऊ शकले नाहीत.',
  ],
  profileMayBeReplaced: [
    'The server may have a saved profile. If you start with an empty one, what you save replaces it.',
    'हो सकता है कि सर्वर पर प्रोफाइल पहले से सेव हो। खाली प्रोफाइल से शुरू करने पर नई जानकारी उसकी जगह ले लेगी।',
    'सर्व्हरवर प्रोफाइल आधीच सेव्ह असू शकते. माहिती नव्याने भरल्यास ती जुन्या माहितीची जागा घेईल.',
  ],
  startEmptyProfile: ['Start with an empty profile', 'खाली प्रोफाइल से शुरू करें', 'माहिती नव्याने भरा'],
  edit: ['Edit', 'बदलें', 'बदला'],

  wallet: ['Wallet', 'वॉलेट', 'वॉलेट'],
  walletBal: ['Wallet Balance', 'वॉलेट में बची रकम', 'वॉलेटमधील शिल्लक'],
  walletNotLoaded: [
    'The details of the wallet could not be loaded.',
    'वॉलेट का विवरण नहीं आ सका।',
    'वॉलेटचा तपशील येऊ शकला नाही.',
  ],
  consumedAmount: ['Consumed Amount', 'खर्च हुई रकम', 'खर्च झालेली रक्कम'],
  totalWalletAmount: ['Total Wallet Amount', 'वॉलेट की कुल रकम', 'वॉलेटमधील एकूण रक्कम'],
  carePlan: ['Care Plan', 'केयर प्लान', 'केअर प्लॅन'],
  revozID: ['REVOZ ID', 'REVOZ आईडी', 'REVOZ आयडी'],

  cameraNotStarted: [
    'The camera could not be started. Close other apps that may be using it, then try again.',
    'कैमरा चालू नहीं हो सका। जो दूसरे ऐप कैमरे का इस्तेमाल कर रहे हों, उन्हें बंद करें और फिर से कोशिश करें।',
    'कॅमेरा सुरू होऊ शकला नाही. कॅमेरा वापरत असलेली इतर अ‍ॅप बंद करा आणि पुन्हा प्रयत्न करा.',
  ],
  notPortalCode: [
    'This is not a code of the web portal.',
    'यह वेब पोर्टल का कोड नहीं है।',
    'हा वेब पोर्टलचा कोड नाही.',
  ],

  noHospitalNumber: [
    'No hospital with a telephone number was found near you',
    'आपके आस-पास टेलीफोन नंबर वाला कोई अस्पताल नहीं मिला',
    'तुमच्या जवळ टेलिफोन क्रमांक असलेले एकही रुग्णालय सापडले नाही',
  ],
  Searchdoctor: ['Search for a doctor...', 'डॉक्टर खोजें...', 'डॉक्टर शोधा...'],
  Nodoctorsfound: ['No doctors found.', 'कोई डॉक्टर नहीं मिला।', 'एकही डॉक्टर सापडला नाही.'],
  NofoundinRequestedarea: [
    'No data found in the Requested area',
    'इस इलाके में कोई जानकारी नहीं मिली',
    'या भागात कोणतीही माहिती सापडली नाही',
  ],
  currentlocation: ['Current Location', 'मौजूदा जगह', 'सध्याचे ठिकाण'],
  Experience: ['Experience', 'अनुभव', 'अनुभव'],
  // These two titles are in English for readers of Marathi too.
  HighestQualification: ['Highest Qualification', 'सबसे बड़ी डिग्री', 'Highest Qualification'],
  Specialization: ['Specialization', 'विशेषज्ञता', 'Specialization'],
  Rating: ['Rating', 'रेटिंग', 'रेटिंग'],

  // No screen shows this text at present.
  beneficiaryhospital: ['Beneficiary Hospital', 'लाभार्थी का अस्पताल', 'लाभार्थ्याचे रुग्णालय'],
} satisfies Texts;

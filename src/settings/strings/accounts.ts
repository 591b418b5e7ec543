import type { Texts } from './texts';

/** Texts for logging in, signing up and new passwords. Most of them say what to do next. */
export const accounts = {
  loginAsOperator: ['Operator', 'संचालक', 'ऑपरेटर\u202F(यंत्रचालक)'],

  getNewPicture: ['Get a new picture', 'नया चित्र मंगाएं', 'नवीन चित्र मागवा'],
  typeCaptcha: ['Type the 6 letters of the picture', 'चित्र के 6 अक्षर लिखें', 'चित्रातील 6 अक्षरे लिहा'],
  typeMobileNumber: ['Type your mobile number', 'अपना मोबाइल नंबर लिखें', 'तुमचा मोबाईल क्रमांक लिहा'],
  typeLoginId: [
    'Type your mobile number or user ID',
    'अपना मोबाइल नंबर या यूजर आईडी लिखें',
    'तुमचा मोबाईल क्रमांक किंवा यूजर आयडी लिहा',
  ],
  pressVerify: ['Press “Verify”', '“सत्यापित करें” दबाएं', '“पडताळणी करा” दाबा'],
  chooseAuthMode: ['Choose the auth mode', 'प्रमाणीकरण मोड चुनें', 'प्रमाणीकरण मोड निवडा'],
  typePassword: ['Type your password', 'अपना पासवर्ड लिखें', 'तुमचा पासवर्ड लिहा'],
  typeOTP: ['Type the 6 digits of the OTP', 'ओटीपी के 6 अंक लिखें', 'ओटीपीचे 6 अंक लिहा'],
  waitForCapture: ['Wait for the capture', 'कैप्चर पूरा होने दें', 'कॅप्चर पूर्ण होऊ द्या'],
  chooseAuthModeAgain: [
    'To capture once more, choose the auth mode again',
    'फिर से कैप्चर के लिए मोड दोबारा चुनें',
    'पुन्हा कॅप्चर करण्यासाठी मोड पुन्हा निवडा',
  ],

  typeAadhaarNumber: [
    'Type the 12 digits of your Aadhaar number',
    'अपने आधार नंबर के 12 अंक लिखें',
    'तुमच्या आधार क्रमांकाचे 12 अंक लिहा',
  ],
  // The labels of the buttons that are named here are English in every language.
  pressValidate: ['Press “VALIDATE”', '“VALIDATE” दबाएं', '“VALIDATE” दाबा'],
  chooseEkycMode: [
    'Choose the E-KYC mode, to get a code on your phone',
    'फोन पर कोड पाने के लिए ई-केवाईसी मोड चुनें',
    'फोनवर कोड मिळवण्यासाठी ई-केवायसी मोड निवडा',
  ],
  typeEmail: ['Type your e-mail address', 'अपना ई-मेल पता लिखें', 'तुमचा ई-मेल पत्ता लिहा'],
  verifyEmail: [
    'Press “VERIFY” beside the e-mail address',
    'ई-मेल पते के पास “VERIFY” दबाएं',
    'ई-मेल पत्त्याजवळ “VERIFY” दाबा',
  ],
  verifyMobileNumber: [
    'Press “VERIFY” beside the mobile number',
    'मोबाइल नंबर के पास “VERIFY” दबाएं',
    'मोबाईल क्रमांकाजवळ “VERIFY” दाबा',
  ],
  chooseAnotherPhoto: [
    'Choose another photo, or remove the new one',
    'दूसरी फोटो चुनें या नई फोटो हटाएं',
    'दुसरा फोटो निवडा किंवा नवीन फोटो काढून टाका',
  ],
  chooseUserName: [
    'Choose a user name of 8 letters or more',
    '8 या अधिक अक्षरों का यूजर नेम चुनें',
    '8 किंवा अधिक अक्षरांचे यूजर नेम निवडा',
  ],
  typeNewPassword: ['Type a new password', 'नया पासवर्ड लिखें', 'नवीन पासवर्ड लिहा'],
  retypeNewPassword: [
    'Type the new password once more',
    'नया पासवर्ड एक बार फिर लिखें',
    'नवीन पासवर्ड पुन्हा एकदा लिहा',
  ],

  mailSent: [
    'We have sent you a mail. Open the link in it before you submit.',
    'हमने आपको एक मेल भेजा है। सबमिट करने से पहले उसका लिंक खोलें।',
    'आम्ही तुम्हाला एक मेल पाठवला आहे. सबमिट करण्यापूर्वी त्यातील लिंक उघडा.',
  ],
  photoOfSomebodyElse: [
    'The new photo does not look like the Aadhaar photo',
    'नई फोटो आधार की फोटो से नहीं मिलती',
    'नवीन फोटो आधारच्या फोटोशी जुळत नाही',
  ],
} satisfies Texts;

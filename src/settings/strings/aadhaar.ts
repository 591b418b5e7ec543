import type { Texts } from './texts';

/** Texts for proving with Aadhaar who a member is, and for captchas. */
export const aadhaar = {
  consent: ['Consent', 'सहमति दें', 'संमती'],
  allow: ['ALLOW', 'अनुमति दें', 'परवानगी द्या'],
  deny: ['DENY', 'इनकार करें', 'नकार द्या'],
  authentication: ['Authentication', 'प्रमाणीकरण', 'प्रमाणीकरण'],

  aadhaarOtp: ['Aadhaar OTP', 'आधार का ओटिपी', 'आधार ओटीपी'],
  fingerPrint: ['Finger Print', 'फिंगर प्रिंट', 'हाताच्या बोटांचे ठसे'],
  IRISScan: ['IRIS Scan', 'आईआरआईएस स्कैन', 'आयरीस व्दारे स्कॅन करा'],
  faceAuth: ['Face Auth', 'चेहरा प्रमाणीकरण', 'चेहरा प्रमाणीकरण'],

  noAadhaarOnRecord: [
    'There is no Aadhaar number on record',
    'रिकॉर्ड में आधार संख्या नहीं है',
    'नोंदीत आधार क्रमांक नाही',
  ],
  aadhaarUnreadable: [
    'The Aadhaar number on record could not be read',
    'रिकॉर्ड में दर्ज आधार संख्या पढ़ी नहीं जा सकी',
    'नोंदीतील आधार क्रमांक वाचता आला नाही',
  ],

  enterBenAadhaarOTP: [
    "Beneficiary's Aadhaar OTP",
    'लाभार्थी का आधार ओ. टी. पी.',
    'लाभार्थ्याचा आधार ओटीपी',
  ],
  enterOperAadhaarOTP: [
    "Operator's Aadhaar OTP",
    'संचालक आधार ओ. टी. पी. दर्ज करें',
    'ऑपरेटर आधार ओटीपी प्रविष्ट करा',
  ],
  enterMemAadhaarOTP: ["Member's Aadhaar OTP", 'सदस्य का आधार ओ. टी. पी.', 'सदस्याचा आधार ओटीपी'],
  enterMobileOTP: ['Enter Mobile OTP', 'मोबाइल ओ. टी. पी. दर्ज करें', 'मोबाईल ओटीपी टाका'],
  enterBenMobileOTP: [
    "Beneficiary's Mobile OTP",
    'लाभार्थी का मोबाइल ओ. टी. पी.',
    'लाभार्थ्याचा मोबाईल ओटीपी',
  ],
  enterOperMobileOTP: [
    "Operator's Mobile OTP",
    'संचालक मोबाइल ओ. टी. पी. दर्ज करें',
    'ऑपरेटर मोबाईल ओटीपी प्रविष्ट करा',
  ],
  enterUsersOTP: ["User's Mobile OTP", 'यूजर का मोबाइल ओ. टी. पी.', 'यूजरचा मोबाईल ओटीपी'],
  didnotReceiveCode: ['Didn’t receive code?', 'कोड नहीं मिला?', 'कोड मिळाला नाही ?'],
  resendOTP: ['Resend OTP', 'पुनः ओ. टी. पी. भेजें', 'ओटीपी पुन्हा पाठवा'],

  sucessfullyAuthenticated: [
    'You have sucessfully authenticated as family member. Proceed to create cards.',
    'परिवार के सदस्य के रूप में आपका प्रमाणीकरण हो गया है। कार्ड बनाने के लिए आगे बढ़ें।',
    'कुटुंबातील सदस्य म्हणून तुमचे प्रमाणीकरण झाले आहे. कार्ड बनवण्यासाठी पुढे जा.',
  ],
  sucessfullyAuthenticatedBen: [
    'You have sucessfully authenticated.',
    'आपका प्रमाणीकरण हो गया है।',
    'तुमचे प्रमाणीकरण झाले आहे.',
  ],

  captcha: ['Captcha', 'कैप्चा', 'कॅप्चा'],
  enterTheTextAbove: ['Enter the text above', 'उपर्युक्त टेक्स्ट दर्ज करें', 'वरील मजकूर प्रविष्ट करा'],
  copyExactly: [
    'Type the text exactly as it is shown. Capital and small letters count.',
    'टेक्स्ट ठीक वैसा ही लिखें जैसा दिखाया गया है। अंग्रेजी के बड़े और छोटे अक्षर अलग माने जाते हैं।',
    'मजकूर जसा दिसतो अगदी तसाच लिहा. इंग्रजीतील मोठी आणि लहान अक्षरे वेगळी मानली जातात.',
  ],
  enterCaptcha: ['Please enter Captcha', 'कृपया कैप्चा दर्ज करें', 'कृपया कॅप्चा टाका'],

  // No screen shows this text at present.
  authenticate: ['Authenticate', 'प्रमाणित करें', 'प्रमाणित करा'],
} satisfies Texts;

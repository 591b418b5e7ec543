import type { Texts } from './texts';

/** Texts of the start, the landing page, the login and the side menu. */
export const access = {
  updateAvailable: ['Update Available', 'नया अपडेट उपलब्ध है', 'नवीन अपडेट उपलब्ध आहे'],
  appWasClosed: ['The app was closed', 'ऐप बंद हो गया था', 'अ‍ॅप बंद झाले होते'],
  closedBehindOther: [
    'This happened while the camera or another app was open. What you had not yet saved or sent is lost, please enter it again. If this happens again, first close your other apps.',
    'जब कैमरा या कोई दूसरा ऐप खुला था, तब यह ऐप बंद हो गया। जो जानकारी सेव नहीं हुई थी या भेजी नहीं गई थी, वह मिट गई है। कृपया उसे फिर से भरें। अगर ऐसा दोबारा हो, तो पहले बाकी ऐप बंद करें।',
    'कॅमेरा किंवा दुसरे अ‍ॅप उघडे असताना हे अ‍ॅप बंद झाले. जी माहिती सेव्ह केली नव्हती किंवा पाठवली नव्हती, ती पुसली गेली आहे. कृपया ती पुन्हा भरा. असे पुन्हा झाल्यास, आधी इतर अ‍ॅप बंद करा.',
  ],
  selectLanguage: ['Select Language', 'भाषा चुनें', 'भाषा निवडा'],
  login: ['LOGIN', 'लॉगिन करें', 'लॉगिन करा'],

  // The flyer is for beneficiaries. The app first starts in English, so the English column has the Hindi text too.
  dashboardFlyerHeading: [
    'अब ‘Miravel कार्ड’ बनाना हुआ और भी आसान',
    'अब ‘Miravel कार्ड’ बनाना हुआ और भी आसान',
    'आता ‘Miravel कार्ड’ बनवणे झाले आणखी सोपे',
  ],
  dashboardFlyerSubHeading: [
    'अब  लाभार्थी  अपने Miravel कार्ड को Miravel ऐप की सहायता से स्वयं बना सकते हैं।',
    'अब  लाभार्थी  अपने Miravel कार्ड को Miravel ऐप की सहायता से स्वयं बना सकते हैं।',
    'आता लाभार्थी Miravel ॲपच्या मदतीने आपले Miravel कार्ड स्वतः बनवू शकतात.',
  ],
  dashboardFlyerStr: ['5 लाख तक मुफ्त इलाज़', '5 लाख तक मुफ्त इलाज़', '5 लाखांपर्यंत मोफत उपचार'],

  eligibleHeading: ['Am I Eligible ?', 'क्या मैं पात्र हूँ?', 'मी पात्र आहे का?'],
  eligibleText: [
    'To checkout if you are a beneficiary, you can login here using your mobile number.If you are already a beneficiary, please login using member id to get self service portal',
    'क्या आप एक लाभार्थी हैं? जानने के लिए कि क्या आप एक लाभार्थी हैं, आप अपने मोबाइल नंबर का उपयोग करके यहां लॉग इन कर सकते हैं। यदि आप पहले से ही लाभार्थी हैं, तो कृपया स्वयं सेवा पोर्टल प्राप्त करने के लिए सदस्य आईडी का उपयोग करके लॉग इन करें।',
    'तुम्ही लाभार्थी आहात का? तुम्ही लाभार्थी आहात का ते तपासण्यासाठी तुम्ही तुमचा मोबाईल नंबर वापरून येथे लॉग इन करू शकता. जर तुम्ही आधीच लाभार्थी असाल तर कृपया सेल्फ सर्व्हिस पोर्टल मिळवण्यासाठी सदस्य आयडी वापरून लॉग इन करा',
  ],
  operatorHeading: ['Are you an Operator?', 'क्या आप एक संचालक हैं?', 'तुम्ही ऑपरेटर आहात का?'],
  operatorText: [
    'Log in using registered mobile number/user id',
    'पंजीकृत मोबाइल नंबर/उपयोगकर्ता आईडी का उपयोग करके लॉग इन करें',
    'नोंदणीकृत मोबाइल क्रमांक/वापरकर्ता आयडी वापरून लॉग इन करा',
  ],

  loginas: ['Login as', 'आप कौन हैं?', 'तुम्ही कोण आहात?'],
  ben: ['Beneficiary', 'लाभार्थी', 'लाभार्थी'],
  userIdFieldTitle: ['Mobile number', 'मोबाइल नंबर', 'मोबाईल क्रमांक'],
  userIdFieldTitleOperator: [
    'Registered Mobile Number/User ID',
    'पंजीकृत मोबाइल नंबर/यूजर आईडी',
    'नोंदणीकृत मोबाईल क्रमांक/यूजर आयडी',
  ],
  AuthModeStr: ['Auth Mode', 'प्रमाणीकरण मोड', 'प्रमाणीकरण मोड'],
  password: ['Password', 'पासवर्ड', 'पासवर्ड'],
  enterOTP: ['Enter Aadhaar OTP', 'आधार ओ. टी. पी. दर्ज करें', 'आधार ओटीपी टाका'],

  ekycNeeded: [
    'Prove your own identity once. After that you can serve beneficiaries.',
    'एक बार अपनी पहचान साबित करें। उसके बाद आप लाभार्थियों की सेवा कर सकते हैं।',
    'एकदा स्वतःची ओळख सिद्ध करा. त्यानंतर तुम्ही लाभार्थ्यांची सेवा करू शकता.',
  ],
  ekycNotRecorded: [
    'Your identity is proven, but not recorded yet.',
    'आपकी पहचान साबित हो गई है, पर अभी दर्ज नहीं हुई है।',
    'तुमची ओळख सिद्ध झाली आहे, पण अजून नोंदली गेलेली नाही.',
  ],

  home: ['HOME', 'घर', 'घर'],
  profile: ['Profile', 'प्रोफाइल', 'परिचय'],
  menu: ['Menu', 'मेन्यू', 'मेनू'],
  myprofile: ['MY Profile', 'मेरा प्रोफाइल', 'माझा परिचय'],
  role: ['Role', 'भूमिका', 'भूमिका'],
  switchRole: ['Switch Role', 'भूमिका बदलें', 'भूमिका बदला'],
  aboutRevoz: ['About REVOZ', 'REVOZ के बारे में', 'REVOZ बद्दल'],
  contactUs: ['Contact Us', 'संपर्क करें', 'संपर्क करा'],
  FAQs: ['FAQs', 'आम सवाल', 'नेहमीचे प्रश्न'],
  notification: ['Notifications', 'अधिसूचना', 'सूचना'],
  activeSince: ['Active Since', 'तब से सक्रिय', 'पासून सक्रिय'],
  lastLogin: ['Last Login', 'अंतिम लॉगिन', 'शेवटचे लॉगिन'],
  privacyPolicy: ['Privacy Policy', 'गोपनीयता नीति', 'गोपनीयता धोरण'],
  logout: ['Logout', 'लॉगआउट करें', 'बाहेर पडणे'],
  scanQRCode: ['Scan QR code to connect', 'जुड़ने के लिए QR कोड स्कैन करें', 'जोडण्यासाठी QR कोड स्कॅन करा'],

  // No screen shows the next texts at present.
  operator: ['Operator', 'संचालक', 'ऑपरेटर'],
  userType: ['User Type', 'यूजर का प्रकार', 'यूजरचा प्रकार'],
  landingHeading: [
    'Getting your ‘Miravel Card’ is now even easier',
    'अब ‘Miravel कार्ड’ बनवाना और भी आसान',
    'आता ‘Miravel कार्ड’ मिळवणे आणखी सोपे',
  ],
  landingSubHeading: [
    'You can also get your Miravel card made at a service centre.',
    'आप अपना Miravel कार्ड सेवा केंद्र पर भी बनवा सकते हैं।',
    'तुम्ही तुमचे Miravel कार्ड सेवा केंद्रातही बनवून घेऊ शकता.',
  ],
  landinglabel: ['Free treatment up to 5 lakhs', '5 लाख तक मुफ्त इलाज', '5 लाखांपर्यंत मोफत उपचार'],
  loginScreenHeading: ['Login to your account', 'अपने खाते में लॉगिन करें', 'तुमच्या खात्यात लॉगिन करा'],
} satisfies Texts;

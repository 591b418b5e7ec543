import type { Texts } from './texts';

/** Texts for filing a grievance, adding information to it and withdrawing it. */
export const grievanceForm = {
  raiseGrievance: ['Raise Grievance', 'शिकायत दर्ज करें', 'तक्रार नोंदवा'],
  noUgnNumber: [
    'The server sent no UGN number. You need not raise it again.',
    'सर्वर से शिकायत नंबर (UGN) नहीं आया। इसे फिर से दर्ज करने की जरूरत नहीं है।',
    'सर्व्हरकडून तक्रार क्रमांक (UGN) आला नाही. ती पुन्हा नोंदवण्याची गरज नाही.',
  ],
  resetQuestion: ['Empty the whole form?', 'पूरा फॉर्म खाली करें?', 'संपूर्ण फॉर्म रिकामा करायचा?'],
  preview: ['Preview', 'एक बार जांच लें', 'एकदा तपासून पहा'],
  grievanceDetails: ['Grievance Details', 'शिकायत की जानकारी', 'तक्रारीची माहिती'],
  caseType: ['Case Type', 'मामले का प्रकार', 'प्रकरणाचा प्रकार'],

  grievanceBy: ['Grievance By', 'शिकायत किसकी ओर से', 'तक्रार कोणाकडून'],
  petitioner: ['Petitioner', 'शिकायतकर्ता', 'तक्रारदार'],
  self: ['Self', 'स्वयं', 'स्वतः'],
  other: ['Other', 'अन्य', 'इतर'],
  petitionerType: ['Petitioner Type', 'शिकायतकर्ता का प्रकार', 'तक्रारदाराचा प्रकार'],
  schemeID: ['Scheme ID', 'योजना आईडी', 'योजना आयडी'],
  noCardHolder: [
    'Nobody was found for this ID. Check it, or fill in the details yourself.',
    'इस आईडी से कोई नहीं मिला। आईडी जांचें, या जानकारी खुद भरें।',
    'या आयडीवर कोणीही सापडले नाही. आयडी तपासा, किंवा माहिती स्वतः भरा.',
  ],
  retrieve: ['Retrieve', 'जानकारी लाएं', 'माहिती मिळवा'],
  email: ['E-mail', 'ई-मेल', 'ई-मेल'],
  contactNum: ['Contact Number', 'संपर्क नंबर', 'संपर्क क्रमांक'],
  categoryofEnquiry: ['Category of Enquiry', 'पूछताछ का प्रकार', 'चौकशीचा प्रकार'],
  petitionBy: ['Petition By', 'शिकायत दर्ज करने वाला व्यक्ति', 'तक्रार नोंदवणारी व्यक्ती'],

  isCaseHysterectomy: [
    'Is this case related to Hysterectomy?',
    'क्या यह मामला बच्चेदानी निकालने के ऑपरेशन से जुड़ा है?',
    'हे प्रकरण गर्भपिशवी काढण्याच्या ऑपरेशनशी संबंधित आहे का?',
  ],
  hysterectomyDetails: [
    'Hysterectomy Details',
    'बच्चेदानी निकालने के ऑपरेशन की जानकारी',
    'गर्भपिशवी काढण्याच्या ऑपरेशनची माहिती',
  ],
  numberOfLivingChildren: ['Number of living children', 'जीवित बच्चों की संख्या', 'हयात मुलांची संख्या'],
  enterNumberOfLivingChildren: [
    'Enter number of living children',
    'जीवित बच्चों की संख्या दर्ज करें',
    'हयात मुलांची संख्या टाका',
  ],
  socioEconomicStatus: [
    'Socio economic status',
    'सामाजिक और आर्थिक स्थिति',
    'सामाजिक आणि आर्थिक स्थिती',
  ],
  education: ['Education', 'पढ़ाई', 'शिक्षण'],
  distanceFromHospital: ['Distance from hospital', 'अस्पताल से दूरी', 'रुग्णालयापासूनचे अंतर'],
  occupation: ['Occupation', 'काम-धंधा', 'व्यवसाय'],

  natureofGrievance: ['Nature of Grievance', 'शिकायत किस बारे में है', 'तक्रार कशाबद्दल आहे'],
  grievanceType: ['Grievance Type', 'शिकायत का प्रकार', 'तक्रारीचा प्रकार'],
  grievanceSubType: ['Grievance Sub Type', 'शिकायत का उप-प्रकार', 'तक्रारीचा उपप्रकार'],
  grievanceAgainst: ['Grievance Against', 'शिकायत किसके खिलाफ है', 'तक्रार कोणाविरुद्ध आहे'],
  grievanceDescription: [
    'Grievance/Application Description',
    'शिकायत/आवेदन का विवरण',
    'तक्रार/अर्जाचा तपशील',
  ],
  uploadSupportDocument: [
    'Upload Support Document',
    'सबूत का दस्तावेज अपलोड करें',
    'पुराव्याचे कागदपत्र अपलोड करा',
  ],
  uploadAudioOrVideo: ['Upload Audio/Video', 'ऑडियो/वीडियो अपलोड करें', 'ऑडिओ/व्हिडिओ अपलोड करा'],

  isHospitalDetailsCorrect: [
    'Is hospital details correct?',
    'क्या अस्पताल की जानकारी सही है?',
    'रुग्णालयाची माहिती बरोबर आहे का?',
  ],
  entityType: ['Entity Type', 'संस्था का प्रकार', 'संस्थेचा प्रकार'],
  EntityState: ['Entity State', 'संस्था का राज्य', 'संस्थेचे राज्य'],
  EntityDistrict: ['Entity District', 'संस्था का जिला', 'संस्थेचा जिल्हा'],
  cscID: ['CSC ID', 'CSC आईडी', 'CSC आयडी'],
  dateOfVisit: ['Date of Visit', 'अस्पताल जाने की तारीख', 'रुग्णालयात गेल्याची तारीख'],
  isPatientInHospital: [
    'Is patient still in hospital?',
    'क्या मरीज अभी भी अस्पताल में है?',
    'रुग्ण अजूनही रुग्णालयात आहे का?',
  ],
  dateOfCall: ['Date of Call', 'कॉल की तारीख', 'कॉलची तारीख'],
  timeOfCall: ['Time of Call', 'कॉल का समय', 'कॉलची वेळ'],
  dateOfRegistration: ['Date of Registration', 'पंजीकरण की तारीख', 'नोंदणीची तारीख'],
  RegistrationNum: ['Registration No.', 'पंजीकरण नंबर', 'नोंदणी क्रमांक'],
  enterUGN: ['Enter UGN', 'शिकायत नंबर (UGN) दर्ज करें', 'तक्रार क्रमांक (UGN) टाका'],
  dateOfEKYC: ['Date of e-KYC', 'ई-केवाईसी की तारीख', 'ई-केवायसीची तारीख'],
  eKYCRequestNum: ['e-KYC request No.', 'ई-केवाईसी अनुरोध नंबर', 'ई-केवायसी विनंती क्रमांक'],
  referenceID: ['Reference ID', 'रेफरेंस आईडी', 'रेफरन्स आयडी'],
  miravelCardID: ['Miravel Card ID', 'Miravel कार्ड आईडी', 'Miravel कार्ड आयडी'],
  iTServicesTicketNo: ['IT Services Ticket No.', 'आईटी सेवा का टिकट नंबर', 'आयटी सेवेचा तिकीट क्रमांक'],
  // These are the day and the hour at which the ticket for the IT services was issued.
  dateOfIssue: ['Date of Issue', 'टिकट मिलने की तारीख', 'तिकीट मिळाल्याची तारीख'],
  timeOfIssue: ['Time of Issue', 'टिकट मिलने का समय', 'तिकीट मिळाल्याची वेळ'],
  claimID: ['Claim ID', 'क्लेम आईडी', 'क्लेम आयडी'],
  dateofClaimSubmission: [
    'Date of Claim Submission',
    'क्लेम जमा करने की तारीख',
    'क्लेम जमा केल्याची तारीख',
  ],
  reimbursementNo: ['Reimbursement No.', 'खर्च वापसी नंबर', 'खर्च परतावा क्रमांक'],
  dateofReimbursementIssued: [
    'Date of Reimbursement Issued',
    'खर्च वापस मिलने की तारीख',
    'खर्च परत मिळाल्याची तारीख',
  ],
  admissionDate: ['Admission Date', 'भर्ती की तारीख', 'दाखल झाल्याची तारीख'],
  dischargeDate: ['Discharge Date', 'डिस्चार्ज की तारीख', 'डिस्चार्जची तारीख'],
  transactionID: ['Transaction ID', 'ट्रांजैक्शन आईडी', 'ट्रान्झॅक्शन आयडी'],
  RiruCaseStatus: ['RIRU Case Status', 'RIRU मामले की स्थिति', 'RIRU प्रकरणाची स्थिती'],

  RequiredDocument: ['Required Document', 'जरूरी दस्तावेज', 'आवश्यक कागदपत्र'],
  UploadRequirement: [
    'Please Upload the below required document.',
    'कृपया नीचे बताया गया जरूरी दस्तावेज अपलोड करें।',
    'कृपया खाली सांगितलेले आवश्यक कागदपत्र अपलोड करा.',
  ],
  Reason: ['Reason', 'कारण', 'कारण'],
  TextInputError: [
    'Please enter minimum 30 characters',
    'कृपया कम से कम 30 अक्षर लिखें',
    'कृपया किमान 30 अक्षरे लिहा',
  ],

  WithdrawRemarks: ['Withdraw Remarks', 'शिकायत वापस लेने का कारण', 'तक्रार मागे घेण्याचे कारण'],
  WithdrawnSuccessfully: ['Withdrawn Successfully', 'शिकायत वापस ले ली गई', 'तक्रार मागे घेतली'],
} satisfies Texts;

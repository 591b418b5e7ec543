import type { Texts } from './texts';

/** Texts of the operator's search, of its list of families and of the family card. */
export const familySearch = {
  searchForBeneficiary: ['Search For Beneficiary', 'लाभार्थी खोजें', 'लाभार्थी शोधा'],
  searchBy: ['Search By', 'किससे खोजें', 'कशावरून शोधायचे'],
  stateID: ['State ID', 'राज्य आईडी', 'राज्य आयडी'],
  IdNum: ['ID Number', 'आईडी नंबर', 'आयडी क्रमांक'],
  benID: ['Ben ID', 'लाभार्थी आईडी', 'लाभार्थी आयडी'],
  subScheme: ['Sub-Scheme', 'उप-योजना', 'उपयोजना'],
  force: ['Force', 'सुरक्षा बल', 'सुरक्षा दल'],
  forceId: ['Force ID', 'सुरक्षा बल आईडी', 'सुरक्षा दल आयडी'],
  // These two texts form one sentence, of which the first part is bold. The second text begins with the space between
  // them.
  searchDashboardNote1: ['Name, Rural, Urban', 'नाम, ग्रामीण, शहरी', 'नाव, ग्रामीण, शहरी'],
  searchDashboardNote2: [
    ' options are disabled to search beneficiary.',
    ' विकल्पों से लाभार्थी नहीं खोज सकते।',
    ' या पर्यायांनी लाभार्थी शोधता येत नाही.',
  ],
  nextField: ['Next: {field}', 'अब भरें: {field}', 'आता भरा: {field}'],
  somethingWrong: ['Something wrong?', 'कुछ गड़बड़ है?', 'काही चुकले का?'],
  resetToDefault: ['Reset to default', 'फिर से शुरू करें', 'पुन्हा सुरू करा'],

  // These texts are joined, as in "1 Family found" or "11 Families found".
  family: ['Family', 'परिवार', 'कुटुंब'],
  families: ['Families', 'परिवार', 'कुटुंबे'],
  found: ['found', 'मिला', 'सापडले'],
  founds: ['found', 'मिले', 'सापडली'],
  collapse: ['Collapse All', 'सब समेटें', 'सर्व लपवा'],
  expand: ['Expand All', 'सब खोलें', 'सर्व दाखवा'],
  spreadsheet: ['Spreadsheet', 'स्प्रेडशीट', 'स्प्रेडशीट'],
  asSpreadsheet: ['Download as spreadsheet', 'स्प्रेडशीट डाउनलोड करें', 'स्प्रेडशीट डाउनलोड करा'],
  asPdf: ['Download as PDF', 'PDF डाउनलोड करें', 'PDF डाउनलोड करा'],

  previousMember: ['Previous member', 'पिछला सदस्य', 'मागील सदस्य'],
  nextMember: ['Next member', 'अगला सदस्य', 'पुढील सदस्य'],
  source: ['Source', 'स्रोत', 'स्रोत'],
  relation: ['Relation', 'संबंध', 'नाते'],
  cardStatus: ['Card Status', 'कार्ड की स्थिति', 'कार्डची स्थिती'],
  doEkyc: ['Do e-KYC', 'ई-केवाईसी करें', 'ई-केवायसी करा'],
  pending: ['Pending', 'लंबित', 'प्रलंबित'],
  rejected: ['Rejected', 'नामंजूर', 'नामंजूर'],
  disabled: ['Disabled', 'बंद', 'बंद'],
  expired: ['Expired', 'अवधि समाप्त', 'मुदत संपली'],
  suspicious: ['Suspicious', 'संदिग्ध', 'संशयास्पद'],
  moreServices: ['Services', 'सेवाएं', 'सेवा'],

  SenvoriaEnrolButtonDashboard: [
    'Click here for Enrollment of 70 years or more',
    '70 साल या ज्यादा उम्र वालों के नामांकन के लिए यहां दबाएं',
    '70 वर्षे किंवा जास्त वयाच्या नोंदणीसाठी येथे दाबा',
  ],
  declarationTitle: ['Declaration', 'घोषणा', 'घोषणापत्र'],
  declarationNote: [
    'I declare that I am not be availing cashless healthcare services under any other scheme partially or fully funded by Government of India and/or State Government.',
    'मैं घोषणा करता/करती हूं कि मैं भारत सरकार और/या राज्य सरकार के पूरे या आंशिक खर्च से चलने वाली किसी और योजना से कैशलेस इलाज नहीं ले रहा/रही हूं।',
    'मी जाहीर करतो/करते की भारत सरकार आणि/किंवा राज्य सरकारच्या पूर्ण किंवा काही खर्चाने चालणाऱ्या इतर कोणत्याही योजनेतून मी कॅशलेस उपचार घेत नाही.',
  ],
} satisfies Texts;

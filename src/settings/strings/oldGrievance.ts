import { grievanceForm } from './grievanceForm';
import { grievanceStatus } from './grievanceStatus';
import type { Texts } from './texts';

/** Texts about the people who took part in a grievance. Only grievances with a number of the old form show them. */
export const oldGrievance = {
  ContactNumber: grievanceForm.contactNum,
  SOSCase: ['SOS Case', 'इमरजेंसी मामला', 'तातडीचे प्रकरण'],
  StillPatientInHospital: [
    'Still Patient In Hospital ?',
    'क्या मरीज अभी भी अस्पताल में है?',
    'रुग्ण अजूनही रुग्णालयात आहे का?',
  ],

  hospitalDetails: ['hospitalDetails', 'अस्पताल की जानकारी', 'रुग्णालयाची माहिती'],
  HospitalContactNo: ['Hospital Contact No', 'अस्पताल का संपर्क नंबर', 'रुग्णालयाचा संपर्क क्रमांक'],
  HospitalEmailId: ['Hospital Email Id', 'अस्पताल की ई-मेल आईडी', 'रुग्णालयाचा ई-मेल आयडी'],
  HospitalStateCode: ['Hospital State Code', 'अस्पताल का राज्य कोड', 'रुग्णालयाचा राज्य कोड'],
  HospitalDistrictCode: ['Hospital District Code', 'अस्पताल का जिला कोड', 'रुग्णालयाचा जिल्हा कोड'],
  HospitalTalvoid: ['Hospital Revoz id', 'अस्पताल की REVOZ आईडी', 'रुग्णालयाचा REVOZ आयडी'],

  IsaDetails: ['ISA Details', 'ISA की जानकारी', 'ISA ची माहिती'],
  IsaStateCode: ['ISA State Code', 'ISA का राज्य कोड', 'ISA चा राज्य कोड'],
  IsaDistrictCode: ['ISA District Code', 'ISA का जिला कोड', 'ISA चा जिल्हा कोड'],
  IsaName: ['ISA Name', 'ISA का नाम', 'ISA चे नाव'],
  IsaContactNo: ['ISA Contact No', 'ISA का संपर्क नंबर', 'ISA चा संपर्क क्रमांक'],
  IsaEmailId: ['ISA Email Id', 'ISA की ई-मेल आईडी', 'ISA चा ई-मेल आयडी'],

  IcDetails: ['IC Details', 'IC की जानकारी', 'IC ची माहिती'],
  IcAgainst: ['IC Against', 'IC के खिलाफ', 'IC विरुद्ध'],
  IcName: ['IC Name', 'IC का नाम', 'IC चे नाव'],
  IcEmailId: ['IC Email Id', 'IC की ई-मेल आईडी', 'IC चा ई-मेल आयडी'],
  IcStateCode: ['IC State Code', 'IC का राज्य कोड', 'IC चा राज्य कोड'],
  IcDistrictCode: ['IC District Code', 'IC का जिला कोड', 'IC चा जिल्हा कोड'],
  IcContactNo: ['IC Contact No', 'IC का संपर्क नंबर', 'IC चा संपर्क क्रमांक'],

  CscDetails: ['CSC Details', 'CSC की जानकारी', 'CSC ची माहिती'],
  CscName: ['CSC Name', 'CSC का नाम', 'CSC चे नाव'],
  CscEmailId: ['CSC Email Id', 'CSC की ई-मेल आईडी', 'CSC चा ई-मेल आयडी'],
  CscStateCode: ['CSC State Code', 'CSC का राज्य कोड', 'CSC चा राज्य कोड'],
  CscDistrictCode: ['CSC District Code', 'CSC का जिला कोड', 'CSC चा जिल्हा कोड'],
  CscContactNo: ['CSC Contact No', 'CSC का संपर्क नंबर', 'CSC चा संपर्क क्रमांक'],

  OthersDetails: ['Others Details', 'अन्य व्यक्ति की जानकारी', 'इतर व्यक्तीची माहिती'],
  OtherName: ['Other Name', 'अन्य व्यक्ति का नाम', 'इतर व्यक्तीचे नाव'],
  OtherEmailId: ['Other Email Id', 'अन्य व्यक्ति की ई-मेल आईडी', 'इतर व्यक्तीचा ई-मेल आयडी'],
  otherStateCode: ['Other State Code', 'अन्य व्यक्ति का राज्य कोड', 'इतर व्यक्तीचा राज्य कोड'],
  otherDistrictCode: ['Other District Code', 'अन्य व्यक्ति का जिला कोड', 'इतर व्यक्तीचा जिल्हा कोड'],
  otherContactNo: ['Other Contact No', 'अन्य व्यक्ति का संपर्क नंबर', 'इतर व्यक्तीचा संपर्क क्रमांक'],
  otherAddress: ['Other Address', 'अन्य व्यक्ति का पता', 'इतर व्यक्तीचा पत्ता'],

  wexlaDetails: ['WEXLA Details', 'WEXLA की जानकारी', 'WEXLA ची माहिती'],
  wexlaName: ['WEXLA Name', 'WEXLA का नाम', 'WEXLA चे नाव'],
  wexlaAddress: ['WEXLA Address', 'WEXLA का पता', 'WEXLA चा पत्ता'],
  wexlaContactNo: ['WEXLA Contact No', 'WEXLA का संपर्क नंबर', 'WEXLA चा संपर्क क्रमांक'],
  wexlaStateCode: ['WEXLA State Code', 'WEXLA का राज्य कोड', 'WEXLA चा राज्य कोड'],
  wexlaDistrictCode: ['WEXLA District Code', 'WEXLA का जिला कोड', 'WEXLA चा जिल्हा कोड'],
  wexlaEmailId: ['WEXLA Email Id', 'WEXLA की ई-मेल आईडी', 'WEXLA चा ई-मेल आयडी'],
  wexlaHospital: ['WEXLA Hospital', 'WEXLA का अस्पताल', 'WEXLA चे रुग्णालय'],

  CreatedBy: ['Created By', 'किसने दर्ज की', 'कोणी नोंदवली'],
  relatedtohysterectomy: grievanceStatus.IsrelatedtoHysterectomy,
  cisCaseHysterectomy: [
    'Is this a confirmed case of Hysterectomy?',
    'क्या बच्चेदानी निकालने का ऑपरेशन होने की पुष्टि हुई है?',
    'गर्भपिशवी काढण्याचे ऑपरेशन झाल्याची खात्री झाली आहे का?',
  ],
  DateofAdmission: ['Date of Admission', 'भर्ती की तारीख', 'दाखल झाल्याची तारीख'],
  DateofDischarge: ['Date of Discharge', 'डिस्चार्ज की तारीख', 'डिस्चार्जची तारीख'],
  LastUpdatedUser: ['Last Updated User', 'आखिरी बदलाव किसने किया', 'शेवटचा बदल कोणी केला'],
  Dateoflastaction: ['Date Of Last Action', 'आखिरी कार्रवाई की तारीख', 'शेवटच्या कार्यवाहीची तारीख'],
} satisfies Texts;

import type { Texts } from './texts';

/** The tabs of the action view. Screens also use the English text of a tab as its name. */
export const actionTabs = {
  ekyc: ['e-KYC', 'ई-केवाईसी', 'ई-केवायसी'],
  redoEkyc: ['Redo e-KYC', 'फिर से ई-केवाईसी', 'पुन्हा ई-केवायसी'],
  linkAadhaar: ['Link Aadhaar', 'आधार लिंक करें', 'आधार लिंक करा'],
  addFamilyMember: ['Add Family Member', 'परिवार का सदस्य जोड़ें', 'कुटुंबातील सदस्य जोडा'],
  downloadCard: ['Download Card', 'कार्ड डाउनलोड', 'कार्ड डाउनलोड'],
  cardDelivery: ['Card Delivery', 'कार्ड वितरण', 'कार्ड वाटप'],
} satisfies Texts;

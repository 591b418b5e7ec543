/*
 * General labels for buttons and form fields, each written as a row of three texts: English, Hindi
 * and Marathi, in that order.
 */
import type { Texts } from './texts';

/**
 * The place in a row tells the language, so a new text needs its entries in the same order.
 * `satisfies` checks the rows against `Texts` but keeps the exact keys, so a misspelt key doesn't
 * compile.
 */
export const common = {
  okay: ['Okay', 'ठीक है', 'ठीक आहे'],
  cancel: ['Cancel', 'रद्द करें', 'रद्द करा'],
  proceed: ['Proceed', 'आगे बढ़ें', 'पुढे जा'],
  submit: ['Submit', 'सबमिट', 'जमा करा'],
  verify: ['Verify', 'सत्यापित करें', 'पडताळणी करा'],
  search: ['Search', 'खोजें', 'शोधा'],
  reset: ['Reset', 'रीसेट करें', 'रीसेट करा'],
  update: ['Update', 'अपडेट करें', 'अपडेट करा'],
  clearAll: ['Clear All', 'सब साफ करें', 'सर्व पुसा'],
  capturePhoto: ['Capture Photo', 'फोटो खींचें', 'फोटो कॅप्चर करा'],

  name: ['Name', 'नाम', 'नाव'],
  gender: ['Gender', 'लिंग', 'लिंग'],
  yob: ['Year of Birth', 'जन्म का साल', 'जन्म वर्ष'],
  state: ['State', 'राज्य', 'राज्य'],
  district: ['District', 'जिला', 'जिल्हा'],
  pin: ['Pincode', 'पिन कोड', 'पिन कोड'],
  address: ['Address', 'पता', 'पत्ता'],
  scheme: ['Scheme', 'योजना', 'योजना'],
  mobileNumber: ['Mobile Number', 'मोबाइल नंबर', 'मोबाईल क्रमांक'],
  familyID: ['Family ID', 'परिवार आईडी', 'कुटुंब आयडी'],
  aadhaarNumber: ['Aadhaar Number', 'आधार संख्या', 'आधार क्रमांक'],
  entityName: ['Entity Name', 'संस्था का नाम', 'संस्थेचे नाव'],
} satisfies Texts;

/*
 * Supplies the general wording of the app's controls in English, Hindi and Marathi: prompts for
 * fields, messages while a list loads, fails or stays empty, help with photos, storage and
 * location, and the labels for paging. It is plain data without logic; a reader picks a text by
 * its key and then a language by its position in the tuple, so the order English, Hindi, Marathi
 * must hold in each entry.
 */
import type { Texts } from './texts';

/**
 * `satisfies` checks the entries but keeps the exact keys in the type, so a misspelt
 * `widgets.lodaing` doesn't compile; with the annotation `: Texts` any string would pass as a key.
 * `page` is the one text here with a placeholder, and {page} has to keep its spelling in all three
 * translations: for page 3 the English one is meant to read "Page 3".
 */
export const widgets = {
  select: ['Select', 'चुनें', 'निवडा'],
  typeHere: ['Type here', 'यहां लिखें', 'येथे लिहा'],
  inEnglishLetters: ['In English letters', 'अंग्रेजी अक्षरों में लिखें', 'इंग्रजी अक्षरांत लिहा'],
  onlyEnglishLetters: [
    'Only English letters and digits (0-9) can be sent.',
    'केवल अंग्रेजी अक्षर और अंक (0-9) भेजे जा सकते हैं।',
    'फक्त इंग्रजी अक्षरे आणि अंक (0-9) पाठवता येतात.',
  ],
  processingYourRequest: [
    'Processing your request',
    'आपके अनुरोध पर कार्रवाई',
    'तुमच्या विनंतीवर प्रक्रिया करत आहे',
  ],
  noRecordsFound: ['No Record(s) found', 'कोई रिकॉर्ड नहीं मिला', 'एकही नोंद सापडली नाही'],
  loading: ['Loading…', 'आ रहा है…', 'येत आहे…'],
  listNotLoaded: ['This list could not be loaded.', 'यह सूची नहीं आ सकी।', 'ही यादी येऊ शकली नाही.'],
  formNotLoaded: ['This form could not be loaded.', 'यह फॉर्म नहीं आ सका।', 'हा फॉर्म येऊ शकला नाही.'],
  addPhoto: ['Add photo', 'फोटो जोड़ें', 'फोटो जोडा'],
  storageNeeded: ['Storage permission needed', 'स्टोरेज की अनुमति चाहिए', 'स्टोरेजची परवानगी हवी'],
  toAllowStorage: [
    'The camera needs this permission to save the photo. To allow it, open the phone’s Settings > Apps > this app > Permissions > Storage.',
    'कैमरे को फोटो सेव करने के लिए यह अनुमति चाहिए। अनुमति देने के लिए फोन की सेटिंग > ऐप > यह ऐप > अनुमतियां > स्टोरेज खोलें।',
    'कॅमेऱ्याला फोटो सेव्ह करण्यासाठी ही परवानगी लागते. परवानगी देण्यासाठी फोनच्या सेटिंग्ज > अ‍ॅप > हे अ‍ॅप > परवानग्या > स्टोरेज उघडा.',
  ],
  switchLocationOn: [
    'The phone’s location is switched off. Please switch it on',
    'फोन की लोकेशन बंद है। कृपया उसे चालू करें',
    'फोनचे लोकेशन बंद आहे. कृपया ते चालू करा',
  ],
  fileNotShown: [
    'This file cannot be shown. It may be damaged, locked or of a kind that the app does not open.',
    'यह फाइल नहीं दिखाई जा सकती। हो सकता है कि वह खराब हो, लॉक हो या ऐप में न खुलने वाली हो।',
    'ही फाइल दाखवता येत नाही. ती खराब, लॉक केलेली किंवा अ‍ॅपमध्ये न उघडणारी असू शकते.',
  ],
  steps: ['Steps', 'चरण', 'टप्पे'],
  allSteps: ['All steps', 'सभी चरण', 'सर्व टप्पे'],
  page: ['Page {page}', 'पेज {page}', 'पान {page}'],
  previousPage: ['Previous page', 'पिछला पेज', 'मागील पान'],
  nextPage: ['Next page', 'अगला पेज', 'पुढील पान'],
  familyPerPage: ['Family per page', 'एक पेज पर परिवार', 'एका पानावर कुटुंबे'],
  aadhaarNumberNVirtualID: ['Aadhaar / Virtual ID', 'आधार / वर्चुअल आईडी', 'आधार / व्हर्च्युअल आयडी'],
  memberID: ['Member ID', 'सदस्य आईडी', 'सदस्य आयडी'],
  sourceType: ['Source Type', 'स्रोत का प्रकार', 'स्रोताचा प्रकार'],
} satisfies Texts;

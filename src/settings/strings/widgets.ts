import type { Texts } from './texts';

export const widgets = {
  select: ['Select', 'चुनें', 'निवडा'],
  typeHere: ['Type here', 'यहां लिखें', 'येथे लिहा'],
  processingYourRequest: [
    'Processing your request',
    'आपके अनुरोध पर कार्रवाई',
    'तुमच्या विनंतीवर प्रक्रिया करत आहे',
  ],
  noRecordsFound: ['No Record(s) found', 'कोई रिकॉर्ड नहीं मिला', 'एकही नोंद सापडली नाही'],
  familyPerPage: ['Family per page', 'एक पेज पर परिवार', 'एका पानावर कुटुंबे'],
  aadhaarNumberNVirtualID: ['Aadhaar / Virtual ID', 'आधार / वर्चुअल आईडी', 'आधार / व्हर्च्युअल आयडी'],
  memberID: ['Member ID', 'सदस्य आईडी', 'सदस्य आयडी'],
  sourceType: ['Source Type', 'स्रोत का प्रकार', 'स्रोताचा प्रकार'],
} satisfies Texts;

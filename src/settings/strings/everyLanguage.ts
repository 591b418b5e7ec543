// These texts are the same, whatever language the app is in.

/**
 * The words beside the box that accepts a consent. They are in two languages, because whoever accepts must understand
 * them.
 */
export const acceptance = 'Yes, I accept/हां, मुझे स्वीकार है |';

/** `ownName` is the language's name in its own letters, for people who read no English. */
export const languages = [
  { code: 'ENG', name: 'English', ownName: '' },
  { code: 'HND', name: 'Hindi', ownName: 'हिन्दी' },
  { code: 'MARATHI', name: 'Marathi', ownName: 'मराठी' },
] as const;

/** The same explanation in English and in Hindi. The screen shows both. */
export const hysterectomyExplained = [
  "“A hysterectomy is a surgical procedure that removes uterus. After surgery, the female can't become pregnant and no longer menstruate. Reasons for this surgery include abnormal bleeding, uterine prolapse, fibroids and cancer”",
  '“हिस्टेरेक्टॉमी एक शल्य प्रक्रिया है जो गर्भाशय को हटा देती है। सर्जरी के बाद, महिला गर्भवती नहीं हो सकती है और मासिक धर्म नहीं रह सकता है। इस सर्जरी के कारणों में असामान्य रक्तस्राव, गर्भाशय आगे को बढ़ जाना, फाइब्रॉएड और कैंसर शामिल हैं।”',
] as const;

const option = (key: string, label: string) => ({ label, value: label, key });

/** The schemes that a senior citizen may already have. The servers accept these labels only with the long dash "–". */
export const existingSchemes = (dash: string, first = '-') => [
  option('CGHS', `CGHS ${first} Central Government Health Scheme`),
  option('CAPF', `Miravel CAPF ${dash} Central Armed Police force`),
  option('ECHS', `ECHS ${dash} Ex-Servicemen Contributory Health Scheme`),
  option(
    'Any',
    'Any cashless reimbursement-based health treatment scheme supported by your state, If Yes, please mention the name of the corresponding scheme',
  ),
  option('None', 'None of the above'),
];

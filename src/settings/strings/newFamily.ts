import type { Texts } from './texts';

/** Enrolling a family that no list holds yet. */
export const newFamily = {
  newEnrollmentLink: ['New Enrollment', 'नया नामांकन', 'नवीन नोंदणी'],
  stateUT: ['State/UT', 'राज्य/केंद्र शासित प्रदेश', 'राज्य/केंद्रशासित प्रदेश'],

  // Shown nowhere at present.
  rationCard: ['Ration Card', 'राशन कार्ड', 'रेशन कार्ड'],
  noRationCard: ['No Ration Card', 'राशन कार्ड नहीं है', 'रेशन कार्ड नाही'],
  declarationPrimaryMemNote: [
    'I voluntarily share my identity information and my Aadhaar number or virtual ID issued by UIDAI with the agency, to create my scheme ID and to link it with my health ID.',
    'मैं अपनी इच्छा से अपनी पहचान की जानकारी और UIDAI से मिली अपनी आधार संख्या या वर्चुअल आईडी एजेंसी को देता/देती हूं, ताकि मेरी योजना आईडी बने और वह मेरी हेल्थ आईडी से जुड़े।',
    'मी माझ्या इच्छेने माझ्या ओळखीची माहिती आणि UIDAI ने दिलेला माझा आधार क्रमांक किंवा व्हर्च्युअल आयडी एजन्सीला देतो/देते, म्हणजे माझा योजना आयडी बनेल आणि तो माझ्या हेल्थ आयडीशी जोडला जाईल.',
  ],
} satisfies Texts;

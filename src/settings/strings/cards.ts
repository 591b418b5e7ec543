import type { Texts } from './texts';

/** Texts for downloading and handing over cards. */
export const cards = {
  searchBeneficiary: ['Search Beneficiary', 'लाभार्थी खोजें', 'लाभार्थी शोधा'],
  authenticationBy: ['Authentication By', 'प्रमाणीकरण कौन करेगा', 'प्रमाणीकरण कोण करणार'],
  tapWhoAuthenticates: [
    'Tap the member who will authenticate.',
    'जिस सदस्य का प्रमाणीकरण होगा, उसे दबाएं।',
    'ज्या सदस्याचे प्रमाणीकरण होईल, त्याला दाबा.',
  ],
  tickCards: [
    'Tick the cards in the row of members above.',
    'ऊपर सदस्यों की कतार में कार्ड पर निशान लगाएं।',
    'वर सदस्यांच्या रांगेत कार्डांवर खूण करा.',
  ],
  allCardsDelivered: [
    'All cards of this family have been handed over.',
    'इस परिवार के सभी कार्ड दिए जा चुके हैं।',
    'या कुटुंबाची सर्व कार्डे दिली गेली आहेत.',
  ],
  cardView: ['Card View', 'कार्ड देखें', 'कार्ड पहा'],
  deliver: ['DELIVER', 'कार्ड दें', 'कार्ड द्या'],
  print: ['PRINT', 'प्रिंट', 'प्रिंट'],
  share: ['SHARE', 'शेयर', 'शेअर'],
  download: ['DOWNLOAD', 'डाउनलोड', 'डाउनलोड'],
  noCardFound: [
    'No Card(s) found to download',
    'डाउनलोड के लिए कोई कार्ड नहीं मिला',
    'डाउनलोडसाठी एकही कार्ड सापडले नाही',
  ],
  cardNotDownloaded: [
    'The card download has failed.',
    'कार्ड डाउनलोड नहीं हो सका।',
    'कार्ड डाउनलोड होऊ शकले नाही.',
  ],
  note: ['Notes:', 'ध्यान दें:', 'लक्षात ठेवा:'],
  note1: [
    'Photograph is mandatory in case of delivery using Aadhaar OTP or for receiving cards of family members.',
    'आधार ओ. टी. पी. से कार्ड देने पर, या परिवार के सदस्यों के कार्ड लेने पर, फोटो जरूरी है।',
    'आधार ओटीपी वापरून कार्ड दिल्यास किंवा कुटुंबातील सदस्यांची कार्डे घेतल्यास फोटो आवश्यक आहे.',
  ],
  note2: [
    'Photograph holding the cards of all the members of family have to be uploaded.',
    'परिवार के सभी सदस्यों के कार्ड हाथ में लेकर खींची गई फोटो अपलोड करनी होगी।',
    'कुटुंबातील सर्व सदस्यांची कार्डे हातात धरलेला फोटो अपलोड करावा लागेल.',
  ],
  note3: [
    'Photograph should clearly show recipient holding all the cards in his/her hand.',
    'फोटो में साफ दिखना चाहिए कि कार्ड लेने वाले के हाथ में सभी कार्ड हैं।',
    'कार्ड घेणाऱ्या व्यक्तीच्या हातात सर्व कार्डे आहेत, हे फोटोत स्पष्ट दिसले पाहिजे.',
  ],
} satisfies Texts;

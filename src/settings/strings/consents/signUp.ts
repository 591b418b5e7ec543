import type { Language } from '@/settings/AppString';

/** The consent that a person gives before they sign up. */
export const signUpConsent: Readonly<Record<Language, string>> = {
  ENG: 'I voluntarily share my Aadhaar number or virtual ID, issued by UIDAI, with Velidor, to register as a user and for each login to Velidor’s software applications. I authorise Velidor to authenticate me with UIDAI by Aadhaar and to store my e-KYC information under the Aadhaar Act, 2016. I understand that after a successful authentication UIDAI shares my name, address, age, date of birth, gender and photograph with Velidor. I can revoke this consent at any time.',
  HND: 'मैं UIDAI द्वारा जारी अपना आधार नंबर या वर्चुअल आईडी अपनी इच्छा से Velidor को देता/देती हूं, ताकि मैं यूजर के रूप में पंजीकरण कर सकूं और Velidor के सॉफ्टवेयर में हर बार लॉगिन कर सकूं। मैं Velidor को अनुमति देता/देती हूं कि वह UIDAI के साथ आधार से मेरा प्रमाणीकरण करे और मेरी ई-केवाईसी जानकारी आधार अधिनियम, 2016 के तहत रखे। मैं समझता/समझती हूं कि प्रमाणीकरण सफल होने पर UIDAI मेरा नाम, पता, उम्र, जन्म तिथि, लिंग और फोटो Velidor को देता है। मैं यह सहमति कभी भी वापस ले सकता/सकती हूं।',
  MARATHI:
    'मी UIDAI ने दिलेला माझा आधार क्रमांक किंवा व्हर्च्युअल आयडी स्वेच्छेने Velidor ला देत आहे, जेणेकरून मला वापरकर्ता म्हणून नोंदणी करता येईल आणि Velidor च्या सॉफ्टवेअरमध्ये प्रत्येक वेळी लॉगिन करता येईल. UIDAI कडे आधारद्वारे माझे प्रमाणीकरण करण्यास आणि माझी ई-केवायसी माहिती आधार अधिनियम, 2016 नुसार साठवण्यास मी Velidor ला परवानगी देतो/देते. प्रमाणीकरण यशस्वी झाल्यावर UIDAI माझे नाव, पत्ता, वय, जन्मतारीख, लिंग आणि फोटो Velidor ला देते, हे मला समजले आहे. मी ही संमती कधीही मागे घेऊ शकतो/शकते.',
};

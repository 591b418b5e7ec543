/**
 * The consent that a person gives before the app asks the identity authority about them. The screen shows both texts,
 * whatever language the app is in.
 */
export const aadhaarConsent = {
  ENG: `I voluntarily share my Aadhaar number or virtual ID with the agency, to create my scheme ID and to link it with my health ID.

I authorise Aadhaar-based authentication with the identity authority. My e-KYC data may be kept under the Aadhaar Act, 2016, for this purpose only.

I understand that the authority shares my name, address, age, date of birth, gender and photograph with the agency. My e-KYC data, without my Aadhaar number, virtual ID or token, will reach empanelled hospitals, insurers, insurance and state health agencies and the bodies of the national digital health ecosystem, after my consent and authentication.

I consent to the use of these data to enrol me in the scheme, with a health account and health records; for benefits at any empanelled hospital; for the agency’s data analytics; to enable health services across the ecosystem; and to check whether I am eligible under other government schemes.

I was told that I can have an ID without Aadhaar, and I declined it.

My number may be compared with the socio-economic census and with other databases that the scheme requires.

I can withdraw this consent from the agency at any time.`,

  HND: `मैं अपनी इच्छा से अपना आधार नंबर या वर्चुअल आईडी एजेंसी को देता/देती हूं, ताकि मेरी योजना आईडी बने और वह मेरी हेल्थ आईडी से जुड़े।

मैं पहचान प्राधिकरण के साथ आधार आधारित प्रमाणीकरण की अनुमति देता/देती हूं। मेरा ई-केवाईसी डेटा आधार अधिनियम, 2016 के तहत केवल इसी काम के लिए रखा जा सकता है।

मैं समझता/समझती हूं कि प्राधिकरण मेरा नाम, पता, उम्र, जन्म तिथि, लिंग और फोटो एजेंसी को देता है। मेरी सहमति और प्रमाणीकरण के बाद मेरा ई-केवाईसी डेटा, आधार नंबर, वर्चुअल आईडी या टोकन के बिना, सूचीबद्ध अस्पतालों, बीमा कंपनियों, बीमा और राज्य स्वास्थ्य एजेंसियों और राष्ट्रीय डिजिटल स्वास्थ्य तंत्र की संस्थाओं को मिलेगा।

मैं सहमति देता/देती हूं कि इस डेटा का उपयोग योजना में मेरे नामांकन, हेल्थ खाते और हेल्थ रिकॉर्ड के लिए; किसी भी सूचीबद्ध अस्पताल में लाभ के लिए; एजेंसी के डेटा विश्लेषण के लिए; पूरे तंत्र में स्वास्थ्य सेवाओं के लिए; और यह जांचने के लिए हो कि मैं दूसरी सरकारी योजनाओं के लिए पात्र हूं या नहीं।

मुझे बताया गया कि आईडी आधार के बिना भी बन सकती है, और मैंने यह विकल्प नहीं चुना।

मेरे नंबर का मिलान सामाजिक-आर्थिक जनगणना और योजना के लिए जरूरी दूसरे डेटाबेस से किया जा सकता है।

मैं यह सहमति एजेंसी से कभी भी वापस ले सकता/सकती हूं।`,
};

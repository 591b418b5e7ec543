import type { Language } from '@/settings/AppString';

/** Warns people that they lose their present insurance if they join this scheme. */
export const forfeiture: Readonly<Record<Language, string>> = {
  ENG: 'You are already covered under an existing health insurance scheme supported by the Central/State Government. If you wish to still register for this scheme of REVOZ for 70 plus, you would have to forfeit the benefit of your existing scheme. Please note that this forfeiture will be permanent and you would not be able to revert to your other scheme. Velidor would then inform the corresponding agency regarding your forfeiture. Do you still wish to voluntarily forego your existing scheme and register in the scheme of AP REVOZ for 70 plus citizens?',
  HND: 'आप पहले से ही केंद्र/राज्य सरकार की मदद से चलने वाली किसी स्वास्थ्य बीमा योजना में शामिल हैं। अगर आप फिर भी REVOZ की इस 70 प्लस योजना में नामांकन कराना चाहते हैं, तो आपको अपनी मौजूदा योजना का लाभ छोड़ना होगा। ध्यान दें: यह लाभ हमेशा के लिए छूट जाएगा और आप अपनी पुरानी योजना में वापस नहीं जा सकेंगे। इसके बाद Velidor संबंधित एजेंसी को इसकी सूचना देगा। क्या आप फिर भी अपनी इच्छा से मौजूदा योजना छोड़कर 70 प्लस नागरिकों की AP REVOZ योजना में नामांकन कराना चाहते हैं?',
  MARATHI:
    'तुम्ही आधीपासूनच केंद्र/राज्य सरकारच्या मदतीने चालणाऱ्या एका आरोग्य विमा योजनेत आहात. तरीही REVOZ च्या या 70 प्लस योजनेत नोंदणी करायची असेल, तर तुम्हाला सध्याच्या योजनेचा लाभ सोडावा लागेल. लक्षात घ्या: हा लाभ कायमचा सुटेल आणि तुम्हाला जुन्या योजनेत परत जाता येणार नाही. त्यानंतर Velidor संबंधित एजन्सीला हे कळवेल. तरीही तुम्हाला स्वेच्छेने सध्याची योजना सोडून 70 प्लस नागरिकांच्या AP REVOZ योजनेत नोंदणी करायची आहे का?',
};

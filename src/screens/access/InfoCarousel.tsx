import { type ReactElement, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { PageDots } from '@/components/PageDots';
import { useAppState } from '@/Store/store';
import { colors, space } from '@/settings/theme';

interface Slide {
  heading: string;
  text: string;
}

const slides: Readonly<Record<'ENG' | 'HND' | 'MARATHI', readonly Slide[]>> = {
  ENG: [
    {
      heading: 'Am I Eligible ?',
      text: 'To checkout if you are a beneficiary, you can login here using your mobile number.If you are already a beneficiary, please login using member id to get self service portal',
    },
    {
      heading: 'Are you an Operator?',
      text: 'Log in using registered mobile number/user id',
    },
  ],
  HND: [
    {
      heading: 'क्या मैं पात्र हूँ?',
      text: 'क्या आप एक लाभार्थी हैं? जानने के लिए कि क्या आप एक लाभार्थी हैं, आप अपने मोबाइल नंबर का उपयोग करके यहां लॉग इन कर सकते हैं। यदि आप पहले से ही लाभार्थी हैं, तो कृपया स्वयं सेवा पोर्टल प्राप्त करने के लिए सदस्य आईडी का उपयोग करके लॉग इन करें।',
    },
    {
      heading: 'क्या आप एक संचालक हैं?',
      text: 'पंजीकृत मोबाइल नंबर/उपयोगकर्ता आईडी का उपयोग करके लॉग इन करें',
    },
  ],
  MARATHI: [
    {
      heading: 'मी पात्र आहे का?',
      text: 'तुम्ही लाभार्थी आहात का? तुम्ही लाभार्थी आहात का ते तपासण्यासाठी तुम्ही तुमचा मोबाईल नंबर वापरून येथे लॉग इन करू शकता. जर तुम्ही आधीच लाभार्थी असाल तर कृपया सेल्फ सर्व्हिस पोर्टल मिळवण्यासाठी सदस्य आयडी वापरून लॉग इन करा',
    },
    {
      heading: 'तुम्ही ऑपरेटर आहात का?',
      text: 'नोंदणीकृत मोबाइल क्रमांक/वापरकर्ता आयडी वापरून लॉग इन करा',
    },
  ],
};

/** Who can log in, to leaf through. It lies on a dark ground. */
export function InfoCarousel(): ReactElement {
  const { width } = useWindowDimensions();
  const [current, setCurrent] = useState(0);
  const shown = slides[useAppState('localLang') || 'ENG'];
  return (
    <View style={styles.band}>
      <ScrollView
        horizontal
        onScroll={({ nativeEvent }) => setCurrent(Math.round(nativeEvent.contentOffset.x / width))}
        pagingEnabled
        scrollEventThrottle={100}
        showsHorizontalScrollIndicator={false}
      >
        {shown.map(({ heading, text }) => (
          <View key={heading} style={[styles.slide, { width }]}>
            <AppText align="center" kind="figure" strong>
              {heading}
            </AppText>
            <AppText align="center" kind="label">
              {text}
            </AppText>
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        <PageDots count={shown.length} current={current} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { backgroundColor: colors.bandOnDark },
  slide: {
    justifyContent: 'center',
    minHeight: 150,
    paddingBottom: 28,
    paddingHorizontal: space.large,
    paddingTop: space.small,
  },
  dots: { bottom: 10, left: 0, position: 'absolute', right: 0 },
});

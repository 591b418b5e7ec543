import { useMutation } from '@tanstack/react-query';
import { type ReactElement, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { FieldTitle } from '@/components/fields/FieldTitle';
import { ExchangePanel } from '@/features/aadhaarExchange/ExchangePanel';
import type { Identity } from '@/features/aadhaarExchange/machine';
import { useAadhaarExchange } from '@/features/aadhaarExchange/useAadhaarExchange';
import type { ScreenProps } from '../../app/routes';
import { AppText } from '../../components/AppText';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { TopContainerWithTitle } from '../../components/HeaderBand';
import { ResultSheet } from '../../components/ResultSheet';
import { resetAllData } from '../../Store/state';
import { store, useAppState } from '../../Store/store';
import { useStrings } from '../../Store/useStrings';
import { drux } from '../../services/drux';
import { once } from '../../services/queries';
import { plainUserId } from '../../services/tokens';
import { inLanguage, tryAgain } from '../../settings/inLanguage';
import { colors, space } from '../../settings/theme';

/** Tells the user-management platform that an operator has proven their identity; says whether it took note. */
async function recordEkyc({ reply }: Identity): Promise<boolean> {
  const state = store.getState();
  const { message } = await drux.updateUserDetails({
    userid: plainUserId(state),
    transactionid: reply.txn,
    stateCode: state.currentUserRole.stateCode,
    ekycFlag: 'Y',
    date: reply.txn_date ?? '',
  });
  return message === 'success';
}

/** An operator's own e-KYC, without which no login opens the dashboard. */
export function OperatorEKYCView({
  navigation,
  route,
}: ScreenProps<'OperatorEKYCView'>): ReactElement {
  const { res, transactionid } = route.params;
  const strings = useStrings();
  const language = useAppState('localLang');
  const { bottom } = useSafeAreaInsets();
  const [isTold, setIsTold] = useState(false);
  const { mutate, data: isRecorded } = useMutation({
    mutationFn: recordEkyc,
    onSuccess: () => setIsTold(true),
  });
  const exchange = useAadhaarExchange({
    subject: { userId: res.userid ?? '' },
    authType: 'EKYC',
    number: { entry: 'none' },
    passPhrase: transactionid,
    onAccepted: mutate,
  });
  const { identity } = exchange.state;

  // Whichever way leads back to the login, nothing of the half-open session may stay.
  useEffect(
    () => navigation.addListener('beforeRemove', () => store.dispatch(resetAllData())),
    [navigation],
  );

  return (
    <View style={styles.screen}>
      <TopContainerWithTitle title="Complete e-KYC" />
      <ScrollView
        contentContainerStyle={[styles.page, { paddingBottom: bottom + space.wide }]}
        keyboardShouldPersistTaps="handled"
      >
        <AppText>
          {inLanguage(language, [
            'Prove your own identity once. After that you can serve beneficiaries.',
            'एक बार अपनी पहचान साबित करें। उसके बाद आप लाभार्थियों की सेवा कर सकते हैं।',
            'एकदा स्वतःची ओळख सिद्ध करा. त्यानंतर तुम्ही लाभार्थ्यांची सेवा करू शकता.',
          ])}
        </AppText>
        <CustomTextInputWithTitle
          disableEditing
          mandatory
          text={`XXXXXXXX${res.aadharLastFourDig ?? ''}`}
          title={strings.aadhaarNumber}
        />
        {identity ? (
          !isRecorded && <Unrecorded onRetry={once(() => mutate(identity))} />
        ) : (
          <View>
            <FieldTitle mandatory title={strings.AuthModeStr} />
            <ExchangePanel
              exchange={exchange}
              titles={{ otp: strings.enterOperAadhaarOTP, code: strings.enterOperMobileOTP }}
            />
          </View>
        )}
        <Button kind="outline" onPress={() => navigation.goBack()} title={strings.cancel} />
      </ScrollView>
      <ResultSheet
        message={
          isRecorded
            ? 'Your e-KYC is completed successfully. Please login again'
            : 'Your e-KYC request failed.'
        }
        onClose={() => {
          setIsTold(false);
          if (isRecorded) {
            navigation.goBack();
          }
        }}
        open={isTold}
        outcome={isRecorded ? 'success' : 'failure'}
      />
    </View>
  );
}

/** The codes are spent by now, but what they proved can be sent again. */
function Unrecorded({ onRetry }: { onRetry: () => void }): ReactElement {
  const language = useAppState('localLang');
  return (
    <Card
      title={inLanguage(language, [
        'Your identity is proven, but not recorded yet.',
        'आपकी पहचान साबित हो गई है, पर अभी दर्ज नहीं हुई है।',
        'तुमची ओळख सिद्ध झाली आहे, पण अजून नोंदली गेलेली नाही.',
      ])}
    >
      <Button onPress={onRetry} title={inLanguage(language, tryAgain)} />
    </Card>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.large, padding: space.large },
});

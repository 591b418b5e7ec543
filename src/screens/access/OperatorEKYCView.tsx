/*
 * Leads an operator through their own e-KYC and has the result recorded by DRUX.
 * `useAadhaarExchange` proves the identity and hands it to `mutate`, which runs `recordEkyc`; the
 * reply then opens the result sheet. Proving and recording can fail separately, so a proven
 * identity stays in `exchange.state` and can be sent again without a new exchange. Leaving the
 * screen clears the session in either case, and the operator logs in anew.
 */
import { useMutation } from '@tanstack/react-query';
import { type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { FieldTitle } from '@/components/fields/FieldTitle';
import { TopContainerWithTitle } from '@/components/HeaderBand';
import { ScrollPage } from '@/components/NextStep';
import { ResultSheet } from '@/components/ResultSheet';
import { ExchangePanel } from '@/features/aadhaarExchange/ExchangePanel';
import type { Identity } from '@/features/aadhaarExchange/machine';
import { useAadhaarExchange } from '@/features/aadhaarExchange/useAadhaarExchange';
import { resetAllData } from '@/Store/state';
import { store } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { forgetKeys } from '@/services/ciphers';
import { drux } from '@/services/drux';
import { once } from '@/services/queries';
import { plainUserId } from '@/services/tokens';
import { colors, space } from '@/settings/theme';

/** Tells DRUX that an operator has proven their identity. Returns whether DRUX has recorded it. */
async function recordEkyc({ reply }: Identity): Promise<boolean> {
  // The store is read when the result is sent, so a retry uses the state of that moment. A reply
  // with a message other than exactly "success" counts as not recorded.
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

/** An operator's own e-KYC. Before it is done, a login doesn't open the dashboard. */
export function OperatorEKYCView({
  navigation,
  route,
}: ScreenProps<'OperatorEKYCView'>): ReactElement {
  // `res` is a copy made by the login, so the page keeps its text when the store is reset on the
  // way out.
  const { res, transactionid } = route.params;
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  const [isTold, setIsTold] = useState(false);
  const { mutate, data: isRecorded } = useMutation({
    mutationFn: recordEkyc,
    // Runs for a reply of `false` too: success here means only that DRUX answered. `isRecorded`
    // then decides which message the sheet shows.
    onSuccess: () => setIsTold(true),
  });
  // The `transactionid` comes from the opening of the login and serves as the pass phrase of this
  // exchange.
  const exchange = useAadhaarExchange({
    subject: { userId: res.userid ?? '' },
    authType: 'EKYC',
    number: { entry: 'none' },
    passPhrase: transactionid,
    onAccepted: mutate,
  });
  const { identity } = exchange.state;

  // When the operator goes back to the login, nothing of the unfinished session may stay on the phone.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        // "beforeRemove" fires for the cancel button, for the phone's back key and after a
        // successful e-KYC alike, so the clearing needs to stand only here. `addListener` returns
        // its own removal, which the effect passes on as its cleanup.
        forgetKeys();
        store.dispatch(resetAllData());
      }),
    [navigation],
  );

  // Until there is an identity, the panel for proving it is shown; afterwards, only the card for
  // sending it again, which goes once `isRecorded` is true. The number is display only: last
  // digits of 1234 give XXXXXXXX1234.
  return (
    <View style={styles.screen}>
      <TopContainerWithTitle title="Complete e-KYC" />
      <ScrollPage contentContainerStyle={[styles.page, { paddingBottom: bottom + space.wide }]}>
        <AppText>{strings.ekycNeeded}</AppText>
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
      </ScrollPage>
      <ResultSheet
        message={
          isRecorded
            ? 'Your e-KYC is completed successfully. Please login again'
            : 'Your e-KYC request failed.'
        }
        onClose={() => {
          // After a failure the operator stays on this screen, since going back would discard the
          // proven identity that the retry needs.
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

/**
 * Shown if an e-KYC succeeded but could not be recorded. Its codes can't be used again, but its result can be sent
 * again.
 */
function Unrecorded({ onRetry }: { onRetry: () => void }): ReactElement {
  const strings = useStrings();
  return (
    <Card title={strings.ekycNotRecorded}>
      <Button onPress={onRetry} title={strings.tryAgain} />
    </Card>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.large, padding: space.large },
});

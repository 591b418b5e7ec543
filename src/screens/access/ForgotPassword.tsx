/*
 * Leads through a password reset in three steps on one screen: ask for a code to the registered
 * number, enter it, then choose a new password. useAccountMobile holds the number and the state of
 * its code, and useNewPassword holds the password entries and sends them. The password fields
 * appear only when the number is proven. After a successful change, a result sheet sends the user
 * to the splash screen, replacing this one.
 */
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { CodeEntry } from '@/components/fields/CodeEntry';
import { SendButton, useMissing } from '@/components/fields/MissingInfo';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { ResultSheet } from '@/components/ResultSheet';
import { TextLink } from '@/components/TextLink';
import { useAppState } from '@/Store/store';
import { constantStrings } from '@/settings/buttonLabels';
import type { Identifier } from '@/settings/records';
import { border, colors, space } from '@/settings/theme';
import { Heading } from './accounts/Heading';
import { NewPasswordFields } from './accounts/NewPasswordFields';
import { passwordGaps } from './accounts/newPassword';
import { ProvenField } from './accounts/ProvenField';
import { codeTitles, mobile as mobileNumber } from './accounts/provenKinds';
import { mobileGaps, useAccountMobile } from './accounts/useAccountMobile';
import { useNewPassword } from './accounts/useNewPassword';

/**
 * One list for both halves of the screen, so that the button at the foot takes account of an
 * unproven number as well as of the password entries.
 */
const gaps = [...mobileGaps, ...passwordGaps];

/**
 * Sets a new password during a login. The user proves who they are by a code that is sent to their registered number.
 */
export function ForgotPassword({ navigation }: ScreenProps<'ForgotPassword'>): ReactElement {
  const { bottom } = useSafeAreaInsets();
  // The cast admits undefined, so both hooks below have to cope with a missing transaction.
  const transactionid = useAppState('initResponse').transactionid as Identifier | undefined;
  // The code and the new password are sent under the same transactionid. Giving the two hooks
  // different ones would separate the proof from the change that it is meant to allow.
  const mobile = useAccountMobile({ transactionid, isForgotten: true });
  const { entries, change, clear, send, isChanged } = useNewPassword(transactionid);
  // The gaps are checked against a single object, with the mobile state under its own key and the
  // password entries spread beside it. The keys must fit what mobileGaps and passwordGaps read.
  const missing = useMissing(gaps, { mobile, ...entries });
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title="Forgot Password" />
      <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
        <Heading line="Hello there, Forgotten Password!" title={constantStrings.forgot_pwd} />
        <ProvenField
          action={
            <TextLink
              disabled={mobile.number === ''}
              onPress={() => {
                // The number and the password entries live in two separate hooks, so emptying the
                // form takes both calls.
                mobile.change('');
                clear();
              }}
              title="CLEAR ALL"
            />
          }
          hideCharCount
          onVerify={mobile.code.ask}
          setText={mobile.change}
          state={mobile.code.sent && 'verified'}
          text={mobile.number}
          kind={mobileNumber}
          title="Registered Mobile No"
        />
        <CodeEntry code={mobile.code} {...codeTitles} />
        {mobile.isProven && <NewPasswordFields autoFocus change={change} entries={entries} />}
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + space.medium }]}>
        <SendButton missing={missing} onPress={send} title={constantStrings.reset_pwd} />
      </View>
      <ResultSheet
        button="OKAY"
        message="Your password has been updated successfully"
        onClose={() => navigation.replace('SplashScreen')}
        open={isChanged}
      />
    </View>
  );
}

/**
 * The foot stands outside the ScrollView and stays in sight while the form scrolls. It therefore
 * carries the bottom inset itself.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  form: { gap: space.large, padding: space.large },
  foot: {
    backgroundColor: colors.surface,
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    gap: space.small,
    paddingHorizontal: space.large,
    paddingTop: space.medium,
  },
});

/*
 * Leads a new user through the proof of identity step by step, with all state held in useIdentity.
 * An accepted number unlocks the list of modes, choosing the code mode opens the consent sheet,
 * and allowing it asks for the code. Once the code is verified, the hook calls onProven, and the
 * caller moves on to the account page.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { ConsentSheet } from '@/components/ConsentSheet';
import { CodeEntry } from '@/components/fields/CodeEntry';
import { Dropdown } from '@/components/fields/Dropdown';
import { NextGap, useMissing } from '@/components/fields/MissingInfo';
import { TextLink } from '@/components/TextLink';
import { useAppState } from '@/Store/store';
import { Heading } from '@/screens/access/accounts/Heading';
import { ProvenField } from '@/screens/access/accounts/ProvenField';
import { aadhaar, codeTitles } from '@/screens/access/accounts/provenKinds';
import { constantStrings } from '@/settings/buttonLabels';
import { signUpConsent } from '@/settings/strings/consents/signUp';
import { space } from '@/settings/theme';
import { ekycModes, identityGaps, type Newcomer, useIdentity } from './useIdentity';

interface Props {
  /**
   * Receives the transaction id from the reply that sent the code, together with the e-KYC record.
   * The account page can't work without the two.
   */
  onProven: (newcomer: Newcomer) => void;
  onLogin: () => void;
}

/** The page where a new user proves their identity, by Aadhaar. */
export function IdentityPage({ onProven, onLogin }: Props): ReactElement {
  // If this is empty, the consent text is taken in 'ENG'.
  const language = useAppState('localLang');
  const identity = useIdentity(onProven);
  // Denying the consent only sets isAsked to false through change. The accepted number and the
  // mode stay, and chooseMode can raise the sheet again.
  const { form, code, change } = identity;
  // The gaps get the whole identity, not just its form, because one of them looks at code.sent.
  // The last gap never closes, which is why the page shows the next gap and has no submit button.
  const missing = useMissing(identityGaps, identity);
  return (
    <>
      <Heading
        line="Hello there, please signup to create an account."
        title={constantStrings.signUp}
      />
      <ProvenField
        action={
          <TextLink
            disabled={!aadhaar.isValid(form.number)}
            onPress={identity.clear}
            title="CLEAR ALL"
          />
        }
        onVerify={identity.validate}
        setText={(number) => change({ number })}
        state={form.isAccepted ? 'verified' : undefined}
        text={form.number}
        kind={aadhaar}
        title="Aadhar Number"
      />
      <Dropdown
        disableEditing={!form.isAccepted}
        items={ekycModes}
        mandatory
        mode={form.mode}
        setMode={identity.chooseMode}
        title="E-KYC Mode"
      />
      <CodeEntry code={code} {...codeTitles} />
      <NextGap missing={missing} />
      <View style={styles.foot}>
        <AppText kind="label">Already have an account?</AppText>
        <TextLink onPress={onLogin} title={constantStrings.login} />
      </View>
      <ConsentSheet
        isChecked={form.hasConsent}
        onAllow={identity.allow}
        onDeny={() => change({ isAsked: false })}
        open={form.isAsked}
        setChecked={(hasConsent) => change({ hasConsent })}
        text={signUpConsent[language || 'ENG']}
      />
    </>
  );
}

const styles = StyleSheet.create({
  foot: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: space.small,
    justifyContent: 'center',
    marginTop: 'auto',
    paddingTop: space.large,
  },
});

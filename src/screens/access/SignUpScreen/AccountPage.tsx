/*
 * Draws the sign-up form that follows the proof of identity: fixed facts from the e-KYC, then the
 * e-mail address, mobile number, photos and credentials. useAccount owns the values and the calls,
 * and its result is spread into the sections, which send edits back through its functions. Until
 * the mobile number is proven, the code entry stands where the photos and credentials will be.
 * accountGaps tells what is still missing before the account can be created, and success opens a
 * sheet whose closing calls onCreated.
 */
import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { CodeEntry } from '@/components/fields/CodeEntry';
import { CustomImagePicker } from '@/components/fields/CustomFilePicker';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { FieldTitle } from '@/components/fields/FieldTitle';
import { SendButton, useMissing } from '@/components/fields/MissingInfo';
import { ResultSheet } from '@/components/ResultSheet';
import { useStrings } from '@/Store/useStrings';
import { Heading } from '@/screens/access/accounts/Heading';
import { NewPasswordFields } from '@/screens/access/accounts/NewPasswordFields';
import { ProvenField } from '@/screens/access/accounts/ProvenField';
import { codeTitles, email, mobile } from '@/screens/access/accounts/provenKinds';
import { ageOf } from '@/screens/access/userDetails';
import { showAttachment } from '@/services/attachments';
import type { EkycRecord } from '@/services/replies/accountReplies';
import { constantStrings } from '@/settings/buttonLabels';
import { radius, space } from '@/settings/theme';
import { accountGaps, isStranger } from './account';
import { useAccount } from './useAccount';
import type { Newcomer } from './useIdentity';
import { userNamesFor } from './userName';

/**
 * The sections take the hook's whole result as props, so this type follows useAccount and needs no
 * second declaration.
 */
type Account = ReturnType<typeof useAccount>;

/** The second page of the sign-up. It asks for the contact details, the user name and the password. */
export function AccountPage({
  onCreated,
  ...newcomer
}: Newcomer & { onCreated: () => void }): ReactElement {
  // newcomer is what remains of the props without onCreated. The hook needs both of its parts: the
  // transaction id for the mobile number and the profile, the e-KYC record for the photo
  // comparison and the profile.
  const account = useAccount(newcomer);
  const { ekyc } = newcomer;
  const { form } = account;
  // This form is wider than the typed values: useAccount adds mobile and userNameError to it,
  // because the gaps test those too. The gaps stand in the order of the fields on the page.
  const missing = useMissing(accountGaps, form);
  return (
    <>
      <Person ekyc={ekyc} />
      <Email {...account} />
      <ProvenField
        onVerify={form.mobile.code.ask}
        setText={form.mobile.change}
        state={form.mobile.isProven ? 'verified' : undefined}
        text={form.mobile.number}
        kind={mobile}
        title="Mobile No."
      />
      {form.mobile.isProven ? (
        <>
          <Photos ekyc={ekyc} {...account} />
          <Credentials ekyc={ekyc} {...account} />
        </>
      ) : (
        <CodeEntry code={form.mobile.code} {...codeTitles} />
      )}
      <SendButton missing={missing} onPress={account.create} title={constantStrings.submit} />
      <ResultSheet
        button="OKAY"
        message="Your profile has been created successfully. Please login to DRUX portal to add user role."
        onClose={onCreated}
        open={account.isCreated}
      />
    </>
  );
}

/**
 * These values come from the e-KYC record and can't be edited here. The age is not in the record:
 * ageOf works it out from the date of birth, which it takes under the key yearofbirth.
 */
function Person({ ekyc }: { ekyc: EkycRecord }): ReactElement {
  return (
    <>
      <Heading title="Personal Information" />
      <Fact text={ekyc.name} title="Name" />
      <View style={styles.row}>
        <Fact style={styles.half} text={ekyc.gender} title="Gender" />
        <Fact style={styles.half} text={ageOf({ yearofbirth: ekyc.dateofbirth })} title="Age" />
      </View>
      <Fact text={ekyc.state} title="State" />
    </>
  );
}

/**
 * The fixed props stand after the spread, so they win over whatever is passed in. The empty
 * placeholder leaves a missing value blank, where a prompt would invite typing into a locked
 * field.
 */
const Fact = (
  props: Pick<Parameters<typeof CustomTextInputWithTitle>[0], 'style' | 'text' | 'title'>,
): ReactElement => <CustomTextInputWithTitle {...props} disableEditing placeholder="" />;

/**
 * The address has no state at first, is 'pending' once the mail was sent, and becomes 'verified'
 * when emailStatus succeeds. That call is made only when the user submits, so 'pending' is what
 * they see while they fill in the rest.
 */
function Email({ form, change, sendMail }: Account): ReactElement {
  const strings = useStrings();
  // isMailSent stays true after the confirmation, so the code below tests isMailConfirmed first
  // and uses this value only when that is false.
  const sent = form.isMailSent ? 'pending' : undefined;
  return (
    <View style={styles.group}>
      <ProvenField
        onVerify={sendMail}
        setText={(text) => change({ email: text })}
        state={form.isMailConfirmed ? 'verified' : sent}
        text={form.email}
        kind={email}
        title="Email"
      />
      {sent && !form.isMailConfirmed && (
        <AppText kind="small" tone="quiet">
          {strings.mailSent}
        </AppText>
      )}
    </View>
  );
}

/**
 * Puts the e-KYC photo, or an avatar if the record has none, beside the one the user picks. The
 * warning depends on the likeness score: 0.49 shows it, 0.5 does not. A missing score counts as 1,
 * so there is no warning before the comparison has answered or when it gave no number.
 */
function Photos({ ekyc, form, setPhoto }: Account & { ekyc: EkycRecord }): ReactElement {
  const strings = useStrings();
  return (
    <View style={styles.group}>
      <View style={styles.row}>
        <View style={styles.half}>
          <FieldTitle title="Aadhar Card Image" />
          <Image
            accessible={false}
            source={ekyc.photo ? { uri: `data:image/png;base64,${ekyc.photo}` } : images.avatar}
            style={styles.photo}
          />
        </View>
        <View style={styles.half}>
          <FieldTitle title="Upload New Image" />
          <CustomImagePicker
            attachment={form.photo}
            fileName={form.photo?.attachmentname}
            setFile={setPhoto}
            showFile={showAttachment}
          />
        </View>
      </View>
      {isStranger(form) && (
        <AppText accessibilityLiveRegion="polite" kind="small" tone="error">
          {strings.photoOfSomebodyElse}
        </AppText>
      )}
    </View>
  );
}

/**
 * Suggestions are offered only while the name is empty: typing or tapping one removes them, and
 * clearing the field brings them back. The e-mail address counts only after a mail was sent to it.
 * Before that an empty string is passed, which userNamesFor filters out, so a half-typed address
 * never becomes a suggestion.
 */
function Credentials({ ekyc, form, change }: Account & { ekyc: EkycRecord }): ReactElement {
  // An untouched name is undefined, which keeps the error text away at the start. The field and
  // the suggestions treat it as empty.
  const { userName = '' } = form;
  return (
    <>
      <Heading title="User Credentials" />
      <View style={styles.group}>
        <CustomTextInputWithTitle
          autoCapitalize="none"
          generalError={form.userNameError}
          mandatory
          // DRUX removes blanks from user names, so a user could not log in with a name that has them.
          setText={(text) => change({ userName: text.replace(/\s/g, '') })}
          showGeneralError
          text={userName}
          title="User Name"
        />
        {userName === '' && (
          <View style={styles.suggestions}>
            {userNamesFor(ekyc, form.isMailSent ? form.email : '').map((suggestion) => (
              <Button
                key={suggestion}
                kind="outline"
                onPress={() => change({ userName: suggestion })}
                title={suggestion}
              />
            ))}
          </View>
        )}
      </View>
      <NewPasswordFields change={change} entries={form} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.medium },
  half: { flex: 1, gap: space.hair },
  group: { gap: space.small },
  photo: { borderRadius: radius.card, height: 98, width: 98 },
  suggestions: { flexDirection: 'row', flexWrap: 'wrap', gap: space.small },
});

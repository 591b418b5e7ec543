/*
 * Draws the login page from the one object that `useLogin` returns, and keeps no form state of its
 * own. The user picks their kind, enters a captcha and an id, has them verified and chooses a
 * mode. Only then do the fields for the proof and the second captcha appear. Edits go back through
 * the hook's functions, such as `change` and `clear`. `next` is the step still to be done: it
 * decides when the verify action and the login button can be pressed.
 */
import { type ReactElement, useRef } from 'react';
import { Pressable, type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import images from '@/Assets/Images';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { CaptchaField } from '@/components/fields/CaptchaField';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { Dropdown } from '@/components/fields/Dropdown';
import { FieldAction, VerifiedMark } from '@/components/fields/fieldActions';
import { NextGap } from '@/components/fields/MissingInfo';
import { OtpEntry } from '@/components/fields/OtpEntry';
import { HorizontalRadioButton } from '@/components/fields/RadioButton';
import { mobileText } from '@/components/fields/typedText';
import { Icon } from '@/components/Icon';
import { Marks } from '@/components/Marks';
import { NextStep, ScrollPage } from '@/components/NextStep';
import { PictureGround } from '@/components/PictureGround';
import { TextLink } from '@/components/TextLink';
import { CaptureStatus } from '@/features/capture/CaptureStatus';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { InfoCarousel } from '@/screens/access/InfoCarousel';
import { LoginButton } from '@/screens/access/LoginButton';
import { PasswordField } from '@/screens/access/PasswordField';
import { openExternal } from '@/services/openExternal';
import { deployment } from '@/settings/deployment';
import { colors, space, touch } from '@/settings/theme';
import { isByCode, type UserType } from './rules';
import { useLogin } from './useLogin';

/**
 * Taken from the hook, so the parts of the page can receive its whole result as props and each
 * picks what it needs.
 */
type Login = ReturnType<typeof useLogin>;

export function LoginView({ navigation }: ScreenProps<'LoginView'>): ReactElement {
  const login = useLogin(navigation);
  const { top, bottom } = useSafeAreaInsets();
  // Used to scroll to the end when the content changes its size. While no mode is chosen the page
  // stays where it is, so a captcha picture that arrives late doesn't move it.
  const page = useRef<ScrollView>(null);
  const { form, next, advice } = login;
  const strings = useStrings();
  // `advice` is a key of the translated texts. The same text is shown beside the button and given
  // to screen readers as its hint. Without advice, the list of gaps is empty and the button has no
  // hint.
  const hint = advice && strings[advice];
  return (
    <PictureGround source={images.backgoundImage3}>
      <ScrollPage
        contentContainerStyle={{ paddingBottom: bottom + space.large, paddingTop: top || 20 }}
        // On a small phone, the fields for the chosen mode are below the visible part of the page, so the page scrolls
        // to them.
        onContentSizeChange={() =>
          form.mode !== '' && page.current?.scrollToEnd({ animated: false })
        }
        ref={page}
      >
        <Marks emblem={images.Revoz_logo_center} height={42} style={styles.marks} />
        <InfoCarousel />
        <View style={styles.form}>
          <HelpVideos />
          <UserTypes {...login} />
          <Identity {...login} />
          {form.mode !== '' && <Proof {...login} />}
          <View style={styles.foot}>
            <View style={styles.grow}>
              <NextGap missing={hint ? [hint] : []} />
            </View>
            <LoginButton disabled={next !== undefined} hint={hint} onPress={login.logIn} />
          </View>
        </View>
      </ScrollPage>
    </PictureGround>
  );
}

/**
 * The whole row is one link, although only the last words are underlined. The no-break space keeps
 * those two words on one line.
 */
const HelpVideos = (): ReactElement => (
  <Pressable
    accessibilityRole="link"
    onPress={() => void openExternal(deployment.helpVideos)}
    style={styles.help}
  >
    <Icon color={colors.onDark} name="smart-display" />
    <AppText kind="label" style={styles.grow}>
      {'For Miravel card creation videos, please '}
      <AppText kind="label" strong style={styles.link}>
        {'click\u00a0here'}
      </AppText>
    </AppText>
  </Pressable>
);

function UserTypes({ form, clear }: Login): ReactElement {
  const strings = useStrings();
  // Built on each render because the labels follow the app's language.
  const types: { value: UserType; label: string }[] = [
    { value: 'ben', label: strings.ben },
    { value: 'user', label: strings.loginAsOperator },
  ];
  return (
    <View style={styles.types}>
      <AppText strong style={styles.question}>
        {strings.loginas}
      </AppText>
      <HorizontalRadioButton
        comparisionKey="value"
        optionList={types}
        selectedItem={form.userType}
        setSelectedItem={({ value, label }) => {
          // Only the beneficiary's label is saved, as the translated text and not as the value
          // `ben`. This happens even if that type was already selected.
          if (value === 'ben') {
            store.dispatch(actions.saveSelectedAppUserLoginType(label));
          }
          // Pressing the selected type again must not throw away what has been typed, so `clear`
          // runs only on a real change.
          if (value !== form.userType) {
            clear(value);
          }
        }}
      />
    </View>
  );
}

/** The fields for the user's id, and the list of modes by which they can log in. */
function Identity({
  form,
  resets,
  next,
  change,
  clear,
  refreshCaptcha,
  verify,
  chooseMode,
}: Login): ReactElement {
  const strings = useStrings();
  // A beneficiary logs in with a mobile number and gets the settings of a mobile field. An
  // operator's id may hold letters, so that field stays general.
  const isBeneficiary = form.userType === 'ben';
  // Placed in one of two ways below. When `isVerified` changes, the list moves into or out of
  // `NextStep` and React mounts it anew, so the chosen mode has to live in the form and not in the
  // list.
  const modes = (
    <Dropdown
      items={form.modes}
      mandatory
      mode={form.mode}
      setMode={chooseMode}
      title={strings.AuthModeStr}
    />
  );
  // The captcha field also appears when loading failed, because `noCaptcha` is an object and
  // counts as present. That leaves the user a way to ask for a new picture. After the check, the
  // id is locked, and "clear all" stays available to start over. A typed "meena " is stored as
  // "meena".
  return (
    <>
      {form.captcha && (
        <CaptchaField
          isDone={form.isVerified}
          picture={form.captcha.captcha}
          refresh={refreshCaptcha}
          setText={(captchaText) => change({ captchaText })}
          text={form.captchaText}
        />
      )}
      <CustomTextInputWithTitle
        AccessoryView={
          form.isVerified ? (
            <VerifiedMark />
          ) : (
            <FieldAction
              disabled={next !== 'pressVerify'}
              onPress={verify}
              title={strings.verify}
            />
          )
        }
        action={<TextLink onPress={() => clear(form.userType)} title={strings.clearAll} />}
        autoCapitalize="none"
        disableEditing={form.isVerified}
        hasAccessoryView
        mandatory
        resets={resets}
        // Keyboards that complete a word add a blank behind it.
        setText={(id) => change({ id: id.trim() })}
        text={form.id}
        title={isBeneficiary ? strings.userIdFieldTitle : strings.userIdFieldTitleOperator}
        {...(isBeneficiary && { ...mobileText, hideCharCount: true })}
      />
      {form.isVerified ? <NextStep>{modes}</NextStep> : modes}
    </>
  );
}

/** The fields for what the chosen mode asks for, and the second captcha. */
function Proof({ form, capture, secondsLeft, change, startAnew }: Login): ReactElement {
  // A mode such as `Aadhaar_Iris` shows neither a password nor a code field, only the state of the
  // capture. Sending the code again and refreshing the picture both call `startAnew`, because the
  // code and the picture belong to the same opened login: `open` returns a new picture together
  // with an empty code and an empty captcha text.
  const strings = useStrings();
  return (
    <>
      {form.mode === 'Password' && (
        <PasswordField
          setText={(password) => change({ password })}
          text={form.password}
          title={strings.password}
        />
      )}
      {isByCode(form.mode) && (
        <OtpEntry
          autoFocus
          message={form.init?.message}
          onResend={startAnew}
          secondsLeft={secondsLeft}
          setText={(code) => change({ code })}
          text={form.code}
          title={form.mode === 'Mobile_OTP' ? strings.enterMobileOTP : strings.enterOTP}
        />
      )}
      <CaptureStatus capture={capture} />
      <CaptchaField
        picture={form.loginPicture}
        refresh={startAnew}
        setText={(loginCaptchaText) => change({ loginCaptchaText })}
        text={form.loginCaptchaText}
      />
    </>
  );
}

/**
 * In the foot, `grow` takes the free width even when there is no hint, which keeps the login
 * button at the end of the row.
 */
const styles = StyleSheet.create({
  grow: { flex: 1 },
  marks: { paddingBottom: space.medium },
  form: { gap: space.large, padding: space.large },
  help: { alignItems: 'center', flexDirection: 'row', gap: space.small, minHeight: touch },
  link: { textDecorationLine: 'underline' },
  // The choices and the question bring space above and below themselves. The row takes some of it away again.
  types: {
    alignItems: 'center',
    columnGap: space.large,
    flexDirection: 'row',
    flexWrap: 'wrap',
    marginVertical: -space.small,
  },
  question: { paddingVertical: space.medium },
  foot: { alignItems: 'center', flexDirection: 'row', gap: space.large },
});

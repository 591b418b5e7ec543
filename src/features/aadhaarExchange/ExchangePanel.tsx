import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { ConsentSheet } from '@/components/ConsentSheet';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { VerifiedMark } from '@/components/fields/fieldActions';
import { OtpEntry } from '@/components/fields/OtpEntry';
import { RadioButton } from '@/components/fields/RadioButton';
import { TextToCopy } from '@/components/fields/TextToCopy';
import { aadhaarText } from '@/components/fields/typedText';
import { Icon } from '@/components/Icon';
import { NextStep } from '@/components/NextStep';
import { CaptureStatus } from '@/features/capture/CaptureStatus';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { colors, space } from '@/settings/theme';
import type { Exchange } from './machine';
import { modes } from './rules';
import type { AadhaarExchange } from './useAadhaarExchange';

interface Props {
  exchange: AadhaarExchange;
  /** Shown with a tick when the person is accepted. A screen that goes on by itself doesn't need it. */
  acceptedText?: string | undefined;
  /**
   * Other titles for the choice of a mode (`mode`), for the code on the phone of the Aadhaar holder (`otp`) and for the
   * code on the phone of the signed-in user (`code`).
   */
  titles?: { mode?: string; otp?: string; code?: string };
  /** Keeps the mode and the number on the screen after the person is accepted. They can't be changed then. */
  stays?: boolean;
  /**
   * Set if the person has to do something else on the page first. The page then doesn't move to the choice of a mode.
   */
  waits?: boolean;
}

/** Draws an Aadhaar authentication, from the choice of a mode to the accepted answer. */
export function ExchangePanel({
  exchange,
  acceptedText,
  titles = {},
  stays = false,
  waits = false,
}: Props): ReactElement {
  const strings = useStrings();
  const { state, send } = exchange;
  const isAccepted = state.step === 'accepted';
  const accepted = isAccepted && acceptedText && <Accepted text={acceptedText} />;
  if (isAccepted && !stays) {
    return <>{accepted}</>;
  }
  // No field is shown here that could name the problem, and the person must know it before they are asked to consent.
  if (exchange.problem && exchange.entry === 'none') {
    return (
      <AppText accessibilityLiveRegion="polite" tone="error">
        {strings[exchange.problem]}
      </AppText>
    );
  }
  const First = waits ? View : NextStep;
  return (
    <View style={styles.panel}>
      <First>
        <RadioButton
          comparisionKey="value"
          disableEditing={isAccepted}
          label={titles.mode}
          mandatory
          optionList={exchange.offered.map((value) => ({
            value,
            label: strings[modes[value].label],
          }))}
          selectedItem={state.mode}
          setSelectedItem={({ value }) => exchange.choose(value)}
        />
      </First>
      {state.mode && (
        <NextStep key={state.mode}>
          <AadhaarField exchange={exchange} />
        </NextStep>
      )}
      {!isAccepted && <CaptureStatus capture={exchange.capture} />}
      <Codes exchange={exchange} titles={titles} />
      <ConsentSheet
        isChecked={state.consent}
        onAllow={() => send({ type: 'allow' })}
        onDeny={() => send({ type: 'deny' })}
        open={state.step === 'consent'}
        setChecked={(consent) => send({ type: 'tick', consent })}
      />
      {accepted}
    </View>
  );
}

function Accepted({ text }: { text: string }): ReactElement {
  return (
    <View accessibilityLiveRegion="polite" style={styles.accepted}>
      <Icon color={colors.success} name="check-circle" size={64} />
      <AppText align="center" strong tone="success">
        {text}
      </AppText>
    </View>
  );
}

/** Whether an authentication has started and is not answered yet. During this time its codes are on the phones. */
const isStarted = ({ init, step }: Exchange): boolean =>
  init !== undefined && ['evidence', 'starting', 'validating'].includes(step);

function AadhaarField({ exchange }: { exchange: AadhaarExchange }): ReactElement | null {
  const strings = useStrings();
  const { aadhaar, entry, problem, state, send, canVerify, verify } = exchange;
  const open = state.step === 'open';
  if (entry === 'none') {
    // After a denied consent or a failed authentication, this button starts another try.
    return open ? <Button kind="outline" onPress={verify} title={strings.verify} /> : null;
  }
  return (
    <CustomTextInputWithTitle
      {...aadhaarText(aadhaar)}
      {...(problem && { generalError: strings[problem], showGeneralError: true })}
      AccessoryView={
        isStarted(state) || state.step === 'accepted' ? (
          <VerifiedMark />
        ) : (
          <Button
            disabled={!(open && canVerify)}
            kind="plain"
            onPress={verify}
            style={styles.verify}
            title={strings.verify}
          />
        )
      }
      disableEditing={!open}
      hasAccessoryView
      hideCharCount
      isMaskingEnabled={entry === 'masked'}
      mandatory
      maxCharaterAllowed={12}
      secureTextEntry={entry === 'hidden'}
      setText={(number) => send({ type: 'type', number })}
      text={aadhaar.slice(0, 12)}
      title={strings.aadhaarNumber}
    />
  );
}

/** The fields for the codes that were sent to the phones. In place of the second code there may be a text to copy. */
function Codes({
  exchange,
  titles,
}: Required<Pick<Props, 'exchange' | 'titles'>>): ReactElement | null {
  const strings = useStrings();
  const isBeneficiary = useAppState('isBenUser');
  const { state, send, secondsLeft } = exchange;
  const { init, mode, captcha } = state;
  if (!isStarted(state)) {
    return null;
  }
  const resend = { onResend: () => send({ type: 'resend' }), secondsLeft };
  const isOtp = mode === 'AADHAAR_OTP';
  const own = isBeneficiary ? strings.enterBenMobileOTP : strings.enterOperMobileOTP;
  return (
    <NextStep>
      {isOtp && (
        <OtpEntry
          {...resend}
          autoFocus
          message={`An OTP has been sent to your registered mobile number ${init?.mobileNo ?? ''}`}
          setText={(text) => send({ type: 'otp', text })}
          text={state.otp}
          title={titles.otp ?? strings.enterBenAadhaarOTP}
        />
      )}
      {captcha === undefined ? (
        <OtpEntry
          {...(isOtp ? {} : resend)}
          // The open keyboard may cover this field. It takes the focus when the first code is complete, and so comes
          // into view.
          autoFocus={isOtp && state.otp.length === 6}
          setText={(text) => send({ type: 'code', text })}
          text={state.code}
          title={titles.code ?? own}
        />
      ) : (
        <TextToCopy
          // This field takes the focus only when the one-time password is complete. Otherwise the password would be
          // typed into it.
          autoFocus={!isOtp || state.otp.length === 6}
          original={captcha}
          setText={(text) => send({ type: 'code', text })}
          text={state.code}
        />
      )}
    </NextStep>
  );
}

const styles = StyleSheet.create({
  panel: { gap: space.medium },
  accepted: { alignItems: 'center', gap: space.medium, paddingVertical: space.large },
  verify: { marginRight: -space.small, paddingHorizontal: space.small },
});

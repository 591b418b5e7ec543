import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { ConsentSheet } from '@/components/ConsentSheet';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { OtpEntry } from '@/components/fields/OtpEntry';
import { RadioButton } from '@/components/fields/RadioButton';
import { Icon } from '@/components/Icon';
import { CaptureStatus } from '@/features/capture/CaptureStatus';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { validateAadhar } from '@/settings/aadhaar';
import { inLanguage } from '@/settings/inLanguage';
import { colors, radius, space } from '@/settings/theme';
import { noNumberMessage } from './calls';
import type { Exchange } from './machine';
import { modes } from './rules';
import type { AadhaarExchange } from './useAadhaarExchange';

interface Props {
  exchange: AadhaarExchange;
  /** Said with a tick once the person is accepted; a screen that goes on by itself needs none. */
  acceptedText?: string | undefined;
  /** Over the code on the holder's phone and over that of whoever is signed in. */
  titles?: { otp?: string; code?: string };
}

/** The person's way through an Aadhaar authentication, from the choice of a mode to the accepted answer. */
export function ExchangePanel({ exchange, acceptedText, titles = {} }: Props): ReactElement {
  const language = useAppState('localLang');
  const { state, send } = exchange;
  if (state.step === 'accepted') {
    return <>{acceptedText && <Accepted text={acceptedText} />}</>;
  }
  return (
    <View style={styles.panel}>
      <RadioButton
        comparisionKey="value"
        optionList={exchange.offered.map((value) => ({
          value,
          label: inLanguage(language, modes[value].label),
        }))}
        selectedItem={state.mode}
        setSelectedItem={({ value }) => exchange.choose(value)}
      />
      {state.mode && <AadhaarField exchange={exchange} />}
      <Codes exchange={exchange} titles={titles} />
      <CaptureStatus capture={exchange.capture} />
      <ConsentSheet
        isChecked={state.consent}
        onAllow={() => send({ type: 'allow' })}
        onDeny={() => send({ type: 'deny' })}
        open={state.step === 'consent'}
        setChecked={(consent) => send({ type: 'tick', consent })}
      />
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

/** From the start of an authentication to its end: its codes are on the phones. */
const isStarted = ({ init, step }: Exchange): boolean =>
  init !== undefined && ['evidence', 'starting', 'validating'].includes(step);

function AadhaarField({ exchange }: { exchange: AadhaarExchange }): ReactElement | null {
  const strings = useStrings();
  const { aadhaar, entry, isMissing, state, send, canVerify, verify } = exchange;
  const open = state.step === 'open';
  if (entry === 'none') {
    // The consent was denied, or the authentication failed.
    return open ? <Button kind="outline" onPress={verify} title={strings.verify} /> : null;
  }
  return (
    <CustomTextInputWithTitle
      AccessoryView={
        isStarted(state) ? (
          <Icon color={colors.success} name="verified" />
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
      generalError={isMissing ? noNumberMessage : 'Please enter a valid Aadhaar number.'}
      hasAccessoryView
      hideCharCount
      isMaskingEnabled={entry === 'masked'}
      keyBoardType="number-pad"
      mandatory
      maxCharaterAllowed={12}
      secureTextEntry={entry === 'hidden'}
      setText={(number) => send({ type: 'type', number })}
      showGeneralError={isMissing || !validateAadhar(aadhaar)}
      text={aadhaar.slice(0, 12)}
      title={strings.aadhaarNumber}
    />
  );
}

/** What arrived on the phones, or a text to copy. Each start of an authentication sends new codes. */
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
    <>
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
          setText={(text) => send({ type: 'code', text })}
          text={state.code}
          title={titles.code ?? own}
        />
      ) : (
        <View style={styles.copy}>
          <AppText align="center" kind="figure" selectable={false} strong style={styles.captcha}>
            {captcha}
          </AppText>
          <CustomTextInputWithTitle
            autoCapitalize="none"
            hideCharCount
            mandatory
            placeholder={strings.enterTheTextAbove}
            setText={(text) => send({ type: 'code', text })}
            text={state.code}
            title={strings.captcha}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  panel: { gap: space.medium },
  accepted: { alignItems: 'center', gap: space.medium, paddingVertical: space.large },
  verify: { marginRight: -space.small, paddingHorizontal: space.small },
  copy: { gap: space.small },
  captcha: {
    backgroundColor: colors.ground,
    borderRadius: radius.field,
    letterSpacing: 4,
    padding: space.small,
  },
});

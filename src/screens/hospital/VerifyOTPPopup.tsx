import { useMutation } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { OtpEntry } from '@/components/fields/OtpEntry';
import { useCountdown } from '@/components/fields/useCountdown';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { once } from '@/services/queries';
import type { SentCodeReply } from '@/services/replies/mobileReplies';
import { riru } from '@/services/riru';
import { constantStrings } from '@/settings/buttonLabels';
import { space } from '@/settings/theme';

/** Seconds until a third code can be asked for, and the same for each later one. */
const NEXT_WAIT = 90;

interface Props {
  /** The number to prove. It can't be changed here. */
  mobileNumber: string;
  setMobileNumber?: (mobileNumber: string) => void;
  /** The answer of the call that has sent the first code. The parent component makes that call. */
  verifyOTPResponse: SentCodeReply;
  /** Seconds until a second code can be asked for. */
  countDown: number;
  setIsMobileVerified: (verified: boolean) => void;
  setOpenMobileVerify: (open: boolean) => void;
}

/**
 * Proves a patient's mobile number with a code. If the parent component sends another first code, the form starts anew.
 */
export const VerifyOTPPopup = (props: Props): ReactElement => (
  <Proof key={props.verifyOTPResponse.transactionid} {...props} />
);

function Proof({
  mobileNumber,
  setMobileNumber,
  verifyOTPResponse,
  countDown,
  setIsMobileVerified,
  setOpenMobileVerify,
}: Props): ReactElement {
  const { transactionid: login } = useAppState('validateResponse');
  const [{ transactionid }, setSent] = useState(verifyOTPResponse);
  const [code, setCode] = useState('');
  const [secondsLeft, restart] = useCountdown(countDown);

  const { mutate: resend } = useMutation({
    mutationFn: () =>
      riru.mobileCheckRiru({ transactionid: login, mobileNumber, forgotPasswordflag: '' }),
    meta: { button: 'Ok', expired: 'stay' },
    onSuccess: (reply) => {
      setSent(reply);
      restart(NEXT_WAIT);
    },
  });
  const { mutate: verify } = useMutation({
    mutationFn: () => riru.verifyNewMobile({ mobileotp: code, transactionid }),
    meta: { expired: 'stay' },
    onSuccess: async () => {
      await showAlert(' ', 'Mobile Number sucessfully verified.');
      setIsMobileVerified(true);
      setOpenMobileVerify(false);
    },
  });

  return (
    <View style={styles.form}>
      <CustomTextInputWithTitle
        disableEditing
        keyBoardType="numeric"
        maxCharaterAllowed={10}
        setText={setMobileNumber}
        text={mobileNumber}
        title={useStrings().mobileNumber}
      />
      <OtpEntry
        autoFocus
        onResend={once(() => resend())}
        resendTitle={constantStrings.resend}
        secondsLeft={secondsLeft}
        setText={setCode}
        text={code}
        title="Enter OTP"
      />
      <Button disabled={code === ''} onPress={once(() => verify())} title="VERIFY OTP" />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: space.large } });

import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../components/AppText';
import { OtpEntry } from '../../../components/OtpEntry';
import { constantStrings } from '../../../settings/buttonLabels';
import { space } from '../../../settings/theme';
import type { useSentCode } from './useSentCode';

/** Where a code is typed, once one was sent. */
export const SentCode = ({
  code,
}: {
  code: ReturnType<typeof useSentCode>;
}): ReactElement | undefined =>
  code.sent && (
    <View style={styles.panel}>
      <AppText>{code.sent.message}</AppText>
      <OtpEntry
        autoFocus
        onResend={code.ask}
        resendTitle={constantStrings.resend}
        secondsLeft={code.secondsLeft}
        setText={code.type}
        text={code.text}
        title="Enter OTP"
      />
    </View>
  );

const styles = StyleSheet.create({ panel: { gap: space.small } });

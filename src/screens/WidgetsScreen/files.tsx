import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OnGround } from '../../components/AppText';
import { OtpEntry } from '../../components/OtpEntry';
import { useCountdown } from '../../components/useCountdown';
import { useStrings } from '../../Store/useStrings';
import { space, themeColors } from '../../settings/theme';

function Code({ seconds, locked }: { seconds: number; locked?: boolean }): ReactElement {
  const strings = useStrings();
  const [text, setText] = useState(locked ? '481920' : '');
  const [secondsLeft, restart] = useCountdown(seconds);
  return (
    <OtpEntry
      disableEditing={locked ?? false}
      onResend={() => restart(90)}
      secondsLeft={secondsLeft}
      setText={setText}
      text={text}
      title={strings.enterBenAadhaarOTP}
    />
  );
}

/** One-time passwords, files and pop-ups. */
export function FilesSection(): ReactElement {
  return (
    <View style={styles.section}>
      <Code seconds={180} />
      <Code locked seconds={0} />
      <OnGround ground="dark">
        <View style={styles.dark}>
          <Code seconds={180} />
          <Code seconds={0} />
        </View>
      </OnGround>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: space.large },
  dark: { backgroundColor: themeColors.color1, gap: space.large, padding: space.large },
});

import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { kwyx } from '@/services/kwyx';
import { colors, space } from '@/settings/theme';

/** Sends many requests at once, to test whether the screen still reacts while their headers are enciphered. */
export function Requests({ count }: { count: number }): ReactElement {
  const send = (): void => {
    for (let request = 0; request < count; request++) {
      void kwyx.capturedCaptcha({}).catch(() => undefined);
    }
  };
  return (
    <View style={styles.page}>
      {/* The requests start after the press has ended, so that the test doesn't measure the press itself. */}
      <Button onPress={() => setTimeout(send)} title="Send them" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground, flex: 1, padding: space.large },
});

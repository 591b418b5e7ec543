import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { kwyx } from '@/services/kwyx';
import { colors, space } from '@/settings/theme';

/** To see whether the screen goes on drawing while the headers of many requests are enciphered. */
export function Requests({ count }: { count: number }): ReactElement {
  const send = (): void => {
    for (let request = 0; request < count; request++) {
      void kwyx.capturedCaptcha({}).catch(() => undefined);
    }
  };
  return (
    <View style={styles.page}>
      {/* Not within the press: what that takes is no matter of the requests. */}
      <Button onPress={() => setTimeout(send)} title="Send them" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground, flex: 1, padding: space.large },
});

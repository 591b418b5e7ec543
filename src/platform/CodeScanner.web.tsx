import { type ReactElement, useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, font, space, themeColors } from '@/settings/theme';
import { askSandbox } from './sandbox';

const INTERVAL = 1000;

/**
 * Nobody can hold a browser's camera in front of a screen. So the browser asks the sandbox for the code that its web
 * portal shows.
 */
export function CodeScanner({ onRead }: { onRead: (code: string) => void }): ReactElement {
  const read = useRef(onRead);
  read.current = onRead;
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOpen = true;
    const look = async (): Promise<void> => {
      const code = await askSandbox<string | null>('portal/code').catch(() => null);
      if (!isOpen) {
        return;
      }
      if (code) {
        read.current(code);
      } else {
        timer = setTimeout(look, INTERVAL);
      }
    };
    void look();
    return () => {
      isOpen = false;
      clearTimeout(timer);
    };
  }, []);
  return (
    <View style={styles.view}>
      <Text style={styles.words}>
        Open the web portal on the sandbox’s page: its code is read here.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  view: {
    ...StyleSheet.absoluteFill,
    backgroundColor: themeColors.color1,
    justifyContent: 'flex-end',
    padding: space.wide,
  },
  words: { ...font.body, color: colors.onDark, textAlign: 'center' },
});

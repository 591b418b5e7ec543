import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { border, radius, themeColors, touch } from '@/settings/theme';
import { Toggle } from './Toggle';

interface Props {
  isEnable?: boolean;
  /** Gets the opposite of `isEnable`. */
  setIsEnable: (on: boolean) => void;
  /** For screen readers, because the visible words are beside the switch and not in it. */
  label: string;
  slidderColor?: string;
  activeStateColor?: string;
  inActiveStateColor?: string;
}

/** A switch. Its parent component keeps whether it is on. */
export function ToggleViewWithoutLabel({
  isEnable = false,
  setIsEnable,
  label,
  slidderColor = themeColors.color2,
  activeStateColor,
  inActiveStateColor,
}: Props): ReactElement {
  const backgroundColor = isEnable ? activeStateColor : inActiveStateColor;
  return (
    <Toggle
      checked={isEnable}
      label={label}
      onPress={() => setIsEnable(!isEnable)}
      role="switch"
      style={styles.touch}
    >
      <View style={[styles.track, { backgroundColor: slidderColor }]}>
        <View style={[styles.knob, isEnable && styles.on, { backgroundColor }]} />
      </View>
    </Toggle>
  );
}

const edge = { borderColor: '#B8AAFF', borderRadius: radius.round, borderWidth: border.hair };

const styles = StyleSheet.create({
  touch: { alignItems: 'center', height: touch, justifyContent: 'center', width: touch },
  track: { ...edge, height: 14, justifyContent: 'center', width: 34 },
  knob: { ...edge, height: 20, width: 20 },
  on: { alignSelf: 'flex-end' },
});

import type { ReactElement, ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

interface Props {
  role: 'radio' | 'checkbox' | 'switch';
  checked: boolean;
  label: string;
  onPress: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The part of a radio button, a checkbox or a switch that can be pressed. */
export function Toggle({
  checked,
  label,
  onPress,
  disabled = false,
  ...rest
}: Props): ReactElement {
  // In a browser, the space bar presses only real buttons. This handler makes it work here too.
  const spaceBar = {
    onKeyDown: (event: KeyboardEvent) => {
      if (event.key === ' ' && !disabled) {
        event.preventDefault();
        onPress();
      }
    },
  };
  return (
    <Pressable
      {...rest}
      {...spaceBar}
      accessibilityLabel={label}
      aria-checked={checked}
      disabled={disabled}
      onPress={onPress}
    />
  );
}

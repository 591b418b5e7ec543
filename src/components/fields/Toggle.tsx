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

/** Whatever is on or off and changed by a press. */
export function Toggle({
  checked,
  label,
  onPress,
  disabled = false,
  ...rest
}: Props): ReactElement {
  // Browsers press only buttons by the space bar; phones press everything.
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

import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps, ReactElement } from 'react';
import { iconSize } from '@/settings/theme';

export type IconName = ComponentProps<typeof MaterialIcons>['name'];

interface Props {
  name: IconName;
  color: string;
  size?: number;
}

/** An icon beside words that say the same, so a screen reader skips it. */
export function Icon({ name, color, size = iconSize.normal }: Props): ReactElement {
  return (
    <MaterialIcons
      accessibilityElementsHidden
      aria-hidden
      color={color}
      importantForAccessibility="no"
      name={name}
      size={size}
    />
  );
}

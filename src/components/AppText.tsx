import { createContext, type ReactElement, type ReactNode, useContext } from 'react';
import { Text, type TextProps } from 'react-native';
import { colors, font, themeColors, weight } from '@/settings/theme';

/** Whether components lie on a light or a dark ground. Texts and icons need other colours on a dark one. */
const Ground = createContext<'light' | 'dark'>('light');
export const useGround = (): 'light' | 'dark' => useContext(Ground);

export function OnGround({
  ground,
  children,
}: {
  ground: 'light' | 'dark';
  children: ReactNode;
}): ReactElement {
  return <Ground value={ground}>{children}</Ground>;
}

const tones = {
  light: {
    normal: colors.text,
    quiet: colors.quietText,
    accent: themeColors.color2,
    star: colors.error,
    error: colors.error,
    success: colors.success,
    off: colors.disabledText,
  },
  dark: {
    normal: colors.onDark,
    quiet: colors.quietOnDark,
    accent: colors.onDark,
    star: themeColors.color5,
    error: themeColors.color5,
    success: colors.onDark,
    off: colors.disabledOnDark,
  },
} as const;

export type Tone = keyof (typeof tones)['light'];

interface Props extends TextProps {
  kind?: keyof typeof font;
  strong?: boolean;
  tone?: Tone;
  /**
   * For a colour that is not a `tone`. Pass the colour of a status through `wordColor` first, so that it can be read.
   */
  color?: string;
  align?: 'left' | 'center' | 'right';
}

/** Draws every text of the app, so that all sizes, weights and colours come from one place. */
export function AppText({
  kind = 'body',
  strong = false,
  tone = 'normal',
  color,
  align,
  style,
  ...rest
}: Props): ReactElement {
  const ground = useGround();
  return (
    <Text
      {...rest}
      style={[
        font[kind],
        { color: color ?? tones[ground][tone], fontWeight: strong ? weight.strong : weight.normal },
        align && { textAlign: align },
        style,
      ]}
    />
  );
}

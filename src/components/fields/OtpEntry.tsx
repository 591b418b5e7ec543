import { type ReactElement, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { AppText, OnGround, useGround } from '@/components/AppText';
import { Button } from '@/components/Button';
import { useStrings } from '@/Store/useStrings';
import { countdownText } from '@/settings/dates';
import type { Maybe } from '@/settings/records';
import { border, colors, radius, space, themeColors, touch } from '@/settings/theme';
import { FieldTitle } from './FieldTitle';
import { useFirstFocus } from './useFirstFocus';

const LENGTH = 6;

interface Props {
  title: string;
  /** The server's message about the code. */
  message?: Maybe<string>;
  text: string;
  /** Gets all digits that were typed so far. */
  setText: (text: string) => void;
  /** Opens the keyboard as soon as the field shows. */
  autoFocus?: boolean;
  disableEditing?: boolean;
  /** The seconds until a new code can be asked for, from `useCountdown`. */
  secondsLeft?: number;
  /** Asks for a new code. Left out if another field on the screen has the button for it. */
  onResend?: () => void;
  resendTitle?: string;
}

/** Six boxes for a one-time password, and a button that asks for a new one after a wait. */
export function OtpEntry({
  title,
  message,
  text,
  setText,
  autoFocus = false,
  disableEditing = false,
  secondsLeft = 0,
  onResend,
  resendTitle,
}: Props): ReactElement {
  const strings = useStrings();
  return (
    <View style={styles.entry}>
      {Boolean(message) && (
        <AppText kind="label" style={styles.message} tone="quiet">
          {message}
        </AppText>
      )}
      <FieldTitle mandatory title={title} />
      <Boxes {...{ title, text, setText, autoFocus, disableEditing }} />
      {onResend && (
        <View style={styles.below}>
          <AppText kind="label" style={styles.wait}>
            {secondsLeft > 0
              ? `Time Remaining: ${countdownText(secondsLeft)}`
              : strings.didnotReceiveCode}
          </AppText>
          <Button
            disabled={secondsLeft > 0 || disableEditing}
            kind="plain"
            onPress={onResend}
            style={styles.resend}
            title={resendTitle ?? strings.resendOTP}
          />
        </View>
      )}
    </View>
  );
}

/** One invisible text input lies over the six boxes, so that pasting, codes from messages and screen readers work. */
function Boxes({
  title,
  text,
  setText,
  autoFocus,
  disableEditing,
}: Required<
  Pick<Props, 'title' | 'text' | 'setText' | 'autoFocus' | 'disableEditing'>
>): ReactElement {
  const [focused, setFocused] = useState(false);
  const entry = useFirstFocus(autoFocus);
  const lit = useGround() === 'dark' ? themeColors.color5 : themeColors.color2;
  const next = focused ? Math.min(text.length, LENGTH - 1) : -1;
  return (
    <View>
      <OnGround ground="light">
        <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.boxes}>
          {Array.from({ length: LENGTH }, (_, place) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: boxes are identified by their place
              key={place}
              style={[
                styles.box,
                place === next && { borderColor: lit, borderWidth: border.focus },
                disableEditing && styles.off,
              ]}
            >
              <AppText kind="title" strong tone={disableEditing ? 'off' : 'normal'}>
                {text[place] ?? ''}
              </AppText>
            </View>
          ))}
        </View>
      </OnGround>
      <TextInput
        accessibilityLabel={title}
        autoComplete="one-time-code"
        editable={!disableEditing}
        keyboardType="number-pad"
        onBlur={() => setFocused(false)}
        onChangeText={(typed) => {
          const digits = typed.replace(/\D/g, '').slice(0, LENGTH);
          // A seventh digit is ignored, because the first six may already be on their way to a server.
          if (digits !== text) {
            setText(digits);
          }
        }}
        onFocus={() => setFocused(true)}
        ref={entry}
        style={styles.real}
        textContentType="oneTimeCode"
        value={text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { gap: space.hair },
  message: { paddingBottom: space.small },
  boxes: { flexDirection: 'row', gap: space.hair, justifyContent: 'space-between' },
  box: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderColor: colors.fieldBorder,
    borderRadius: radius.field,
    borderWidth: border.field,
    flex: 1,
    justifyContent: 'center',
    maxWidth: 46,
    minHeight: touch,
  },
  off: { backgroundColor: colors.disabled, borderColor: colors.disabled },
  // The letters are tiny, so that a tap puts the cursor after the digits and not between them.
  real: {
    ...StyleSheet.absoluteFill,
    color: 'transparent',
    fontSize: 1,
    // No outline, because the next box is marked instead.
    outlineStyle: 'solid',
    outlineWidth: 0,
    padding: 0,
  },
  below: { alignItems: 'center', flexDirection: 'row', gap: space.small },
  wait: { flex: 1 },
  resend: { flexShrink: 1, paddingHorizontal: 0 },
});

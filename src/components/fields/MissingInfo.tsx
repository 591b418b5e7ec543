import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { useStrings } from '@/Store/useStrings';
import type { StringKey } from '@/settings/AppString';
import { colors, radius, space } from '@/settings/theme';

/** One thing that a form asks for, and when it is missing. A list of them has the order of the form. */
export type Gap<Form, Text = StringKey> = readonly [text: Text, isMissing: (form: Form) => boolean];

/** What a form still lacks. Nothing: it can be sent. */
export const missingIn = <Form, Text>(gaps: readonly Gap<Form, Text>[], form: Form): Text[] =>
  gaps.filter(([, isMissing]) => isMissing(form)).map(([text]) => text);

/** The same in the language of the moment, to be drawn. */
export function useMissing<Form>(gaps: readonly Gap<Form>[], form: Form): string[] {
  const strings = useStrings();
  return missingIn(gaps, form).map((key) => strings[key]);
}

interface Props {
  /** Any texts, in the order of the form. */
  missing: readonly string[];
}

interface InfoProps extends Props {
  /** Of a form that has words of its own for it. They stand even where nothing can be named. */
  heading?: string;
}

/** All that keeps a form from being sent. */
export function MissingInfo({ missing, heading }: InfoProps): ReactElement | null {
  const { pleaseFillBelowMandatoryInformation } = useStrings();
  return missing.length === 0 && heading === undefined ? null : (
    <View style={styles.note}>
      {/* It alone is read out when it appears: the list changes with each field. */}
      <AppText accessibilityLiveRegion="polite" kind="label" strong tone="error">
        {heading ?? pleaseFillBelowMandatoryInformation}
      </AppText>
      {missing.map((text, place) => (
        // Two fields of a form may have one name.
        <AppText key={String(place)} kind="label" tone="error">
          {`- ${text}`}
        </AppText>
      ))}
    </View>
  );
}

/** Only what the person has to do next. */
export const NextGap = ({ missing: [next] }: Props): ReactElement | null =>
  next === undefined ? null : (
    <AppText accessibilityLiveRegion="polite" kind="label" tone="quiet">
      {next}
    </AppText>
  );

interface SendProps extends Props, ComponentProps<typeof Button> {
  /** For long forms, whose gaps may be far above the button. */
  namesAll?: boolean;
}

/** Sends a form, once nothing is missing in it. Until then the reason stands above the button. */
export const SendButton = ({
  missing,
  namesAll = false,
  disabled = false,
  ...button
}: SendProps): ReactElement => (
  <>
    {namesAll ? (
      <MissingInfo missing={missing} />
    ) : (
      // An empty line at the end, so that the button stays where it is.
      <NextGap missing={[...missing, ' ']} />
    )}
    <Button {...button} disabled={disabled || missing.length > 0} />
  </>
);

const styles = StyleSheet.create({
  note: { backgroundColor: colors.errorGround, borderRadius: radius.card, padding: space.medium },
});

import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { useStrings } from '@/Store/useStrings';
import type { StringKey } from '@/settings/AppString';
import { colors, radius, space } from '@/settings/theme';

/**
 * The label of something that a form needs, and a check whether it is missing. Lists of gaps follow the form's order.
 */
export type Gap<Form, Text = StringKey> = readonly [text: Text, isMissing: (form: Form) => boolean];

/** The labels of all that is missing in a form. The form can be sent if there are none. */
export const missingIn = <Form, Text>(gaps: readonly Gap<Form, Text>[], form: Form): Text[] =>
  gaps.filter(([, isMissing]) => isMissing(form)).map(([text]) => text);

/** The labels of all that is missing in a form, in the person's language. */
export function useMissing<Form>(gaps: readonly Gap<Form>[], form: Form): string[] {
  const strings = useStrings();
  return missingIn(gaps, form).map((key) => strings[key]);
}

interface Props {
  /** What is missing, in the order of the form. */
  missing: readonly string[];
}

interface InfoProps extends Props {
  /** Replaces the usual heading. It is shown even if `missing` is empty. */
  heading?: string;
}

/** Lists all that is missing in a form. */
export function MissingInfo({ missing, heading }: InfoProps): ReactElement | null {
  const { pleaseFillBelowMandatoryInformation } = useStrings();
  return missing.length === 0 && heading === undefined ? null : (
    <View style={styles.note}>
      {/* A screen reader announces only this heading, because the list below it changes with each field. */}
      <AppText accessibilityLiveRegion="polite" kind="label" strong tone="error">
        {heading ?? pleaseFillBelowMandatoryInformation}
      </AppText>
      {missing.map((text, place) => (
        // The key is the place, because two fields of a form may have the same label.
        <AppText key={String(place)} kind="label" tone="error">
          {`- ${text}`}
        </AppText>
      ))}
    </View>
  );
}

/** Shows only the first thing that is missing. */
export const NextGap = ({ missing: [next] }: Props): ReactElement | null =>
  next === undefined ? null : (
    <AppText accessibilityLiveRegion="polite" kind="label" tone="quiet">
      {next}
    </AppText>
  );

interface SendProps extends Props, ComponentProps<typeof Button> {
  /** Lists everything that is missing. For long forms, where a missing field may be far above the button. */
  namesAll?: boolean;
}

/** The button that sends a form. It is off while something is missing, and the reason is shown above it. */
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
      // The blank text keeps an empty line above the button, so that the button doesn't move.
      <NextGap missing={[...missing, ' ']} />
    )}
    <Button {...button} disabled={disabled || missing.length > 0} />
  </>
);

const styles = StyleSheet.create({
  note: { backgroundColor: colors.errorGround, borderRadius: radius.card, padding: space.medium },
});

import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useStrings } from '@/Store/useStrings';
import { colors, radius, space } from '@/settings/theme';

/** Why a form can't be sent yet; nothing once it can. */
export function MissingInfo({ reminders }: { reminders: readonly string[] }): ReactElement | null {
  const { pleaseFillBelowMandatoryInformation: heading } = useStrings();
  return reminders.length === 0 ? null : (
    <View style={styles.note}>
      <AppText kind="label" strong tone="error">
        {heading}
      </AppText>
      {reminders.map((reminder) => (
        <AppText key={reminder} kind="label" tone="error">
          {`- ${reminder}`}
        </AppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { backgroundColor: colors.errorGround, borderRadius: radius.card, padding: space.medium },
});

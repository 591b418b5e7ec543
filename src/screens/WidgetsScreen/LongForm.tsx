import { type ReactElement, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { colors, space } from '../../settings/theme';

/** As many fields as the longest forms have, whose owner keeps what is typed: to see how long a keystroke takes. */
export function LongForm({ fields }: { fields: number }): ReactElement {
  const [values, setValues] = useState<Readonly<Record<string, string>>>({});
  return (
    <ScrollView
      contentContainerStyle={styles.form}
      keyboardShouldPersistTaps="handled"
      style={styles.page}
    >
      {Array.from({ length: fields }, (_, place) => `Field ${place + 1}`).map((title) => (
        <CustomTextInputWithTitle
          key={title}
          setText={(text) => setValues((others) => ({ ...others, [title]: text }))}
          text={values[title] ?? ''}
          title={title}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground, flex: 1 },
  form: { gap: space.medium, padding: space.medium },
});

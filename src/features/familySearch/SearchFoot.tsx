import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { SendButton } from '@/components/fields/MissingInfo';
import { useStrings } from '@/Store/useStrings';
import { fillText } from '@/settings/helpers';

interface Props {
  /** The titles of the fields that are still to be filled in, in their order. */
  missing: readonly string[];
  /** A captcha is missing because its picture could not be loaded. */
  hasNoPicture: boolean;
  onSearch: () => void;
  onReset: () => void;
}

/**
 * The end of a search form: a button that starts the search, what is still missing for it, and a button that empties
 * the form.
 */
export function SearchFoot({ missing, hasNoPicture, onSearch, onReset }: Props): ReactElement {
  const strings = useStrings();
  const gaps = missing.map((field) =>
    field === strings.captcha && hasNoPicture
      ? strings.getNewPicture
      : fillText(strings.nextField, { field }),
  );
  return (
    <>
      <SendButton icon="search" missing={gaps} onPress={onSearch} title={strings.search} />
      <View style={styles.reset}>
        <AppText kind="label" tone="quiet">
          {strings.somethingWrong}
        </AppText>
        <Button kind="plain" onPress={onReset} title={strings.resetToDefault} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  reset: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});

import type { ReactElement } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { Icon } from '@/components/Icon';
import { once } from '@/services/queries';
import { colors, space, touch } from '@/settings/theme';

interface Props {
  title: string;
  text: string;
  setText: (text: string) => void;
  /** Called with the text as it was typed, but never with an empty one. */
  onSearch: (text: string) => void;
}

/**
 * A field whose text is looked up on a server. The magnifying glass and the search key of the keyboard both start the
 * search.
 */
export function SearchField({ text, onSearch, ...field }: Props): ReactElement {
  const search = once(() => {
    if (text.trim() !== '') {
      onSearch(text);
    }
  });
  return (
    <CustomTextInputWithTitle
      {...field}
      AccessoryView={
        <Pressable
          accessibilityLabel="Search"
          accessibilityRole="button"
          onPress={search}
          style={styles.search}
        >
          <Icon color={colors.quietText} name="search" />
        </Pressable>
      }
      hasAccessoryView
      returnKeyAction={search}
      returnKeyType="search"
      text={text}
    />
  );
}

const styles = StyleSheet.create({
  search: {
    alignItems: 'center',
    alignSelf: 'stretch',
    justifyContent: 'center',
    marginRight: -space.small,
    width: touch,
  },
});

/*
 * Draws a text entry and a search icon in one box. The parent component keeps the text and gets
 * each change through `onChange`; the only state here is whether the entry has the focus, which
 * the box's style depends on.
 */
import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import { Icon } from '@/components/Icon';
import { colors } from '@/settings/theme';
import { Entry } from './Entry';
import { useBoxStyle } from './Field';

interface Props {
  text: string;
  onChange: (text: string) => void;
  /**
   * Screen readers get it as the entry's label too.
   */
  placeholder: string;
}

/** A box for a search text. Each letter makes the list below it shorter. */
export function SearchBox({ text, onChange, placeholder }: Props): ReactElement {
  const [focused, setFocused] = useState(false);
  return (
    <View style={useBoxStyle({ focused })}>
      <Entry
        accessibilityLabel={placeholder}
        autoCorrect={false}
        onChangeText={onChange}
        onFocusChange={setFocused}
        placeholder={placeholder}
        value={text}
      />
      <Icon color={colors.quietText} name="search" />
    </View>
  );
}

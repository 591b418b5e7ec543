import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { Identifier, Maybe } from '@/settings/records';
import { space, touch } from '@/settings/theme';
import { AppText } from './AppText';
import { type AttachedFile, opening } from './fields/attachedFile';
import { FieldTitle } from './fields/FieldTitle';

interface Props {
  title: string;
  text: Maybe<Identifier>;
  /** Shown if there is no text. */
  nothing?: string;
  /** Puts the title and the text on one line. */
  inline?: boolean;
  /** Makes the text a link. */
  onPress?: (() => void) | undefined;
}

/** A title and a value that can only be read. Forms that can't be changed show this instead of a field. */
export function ReadOnlyTag({
  title,
  text,
  nothing = '-',
  inline = false,
  onPress,
}: Props): ReactElement {
  return (
    <View style={inline && styles.line}>
      {inline ? <AppText tone="quiet">{`${title}: `}</AppText> : <FieldTitle title={title} />}
      {onPress ? (
        <Pressable accessibilityRole="button" onPress={onPress} style={styles.link}>
          <AppText numberOfLines={2} strong tone="accent">
            {text}
          </AppText>
        </Pressable>
      ) : (
        <AppText>{text === '' ? nothing : (text ?? nothing)}</AppText>
      )}
    </View>
  );
}

export const CustomTextTag = ({ title, text }: Pick<Props, 'title' | 'text'>): ReactElement => (
  <ReadOnlyTag text={text} title={title} />
);

/** Shows the stored value, which may differ from the label of the option. */
export const RadioButtonTag = ({
  label,
  selectedItem,
}: {
  label: string;
  selectedItem: Props['text'];
}): ReactElement => <ReadOnlyTag text={selectedItem} title={label} />;

type FileProps = AttachedFile & { title: string };

export const CustomFileTag = ({ title, ...file }: FileProps): ReactElement => (
  <ReadOnlyTag onPress={opening(file)} text={file.fileName} title={title} />
);

export const AttachmentTag = ({ title, ...file }: FileProps): ReactElement => (
  <ReadOnlyTag
    inline
    nothing="Upload File"
    onPress={opening(file)}
    text={file.fileName}
    title={title}
  />
);

const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', minHeight: touch },
  link: { flexShrink: 1, justifyContent: 'center', minHeight: touch, paddingRight: space.small },
});

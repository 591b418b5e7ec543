import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { TextLink } from '@/components/TextLink';
import { useStrings } from '@/Store/useStrings';
import { space } from '@/settings/theme';
import { Dropdown, HorizontalDropdown } from './Dropdown';
import type { ServerList } from './serverList';

interface Props<Entry> {
  title: string;
  items: ServerList<Entry>['items'];
  labelKey: keyof Entry & string;
  mode: Entry | undefined;
  setMode: (entry: Entry) => void;
  mandatory?: boolean;
  isLoading?: boolean;
  isEmpty?: boolean;
  retry?: ServerList<Entry>['retry'];
  withSearch?: boolean | undefined;
  disableEditing?: boolean | undefined;
  inRow?: boolean | undefined;
}

/** A picker over a list of a server. */
export function ListField<Entry>({
  retry,
  inRow,
  isLoading,
  isEmpty = false,
  mandatory = true,
  ...rest
}: Props<Entry>): ReactElement {
  const strings = useStrings();
  const Picker = inRow ? HorizontalDropdown : Dropdown;
  return (
    <View>
      <Picker<Entry>
        {...rest}
        {...(isLoading && { placeholder: strings.loading })}
        isObjVal
        mandatory={mandatory}
      />
      {retry && (
        <TryAgain
          onPress={retry}
          reason={isEmpty ? strings.noRecordsFound : strings.listNotLoaded}
        />
      )}
    </View>
  );
}

function TryAgain({ reason, onPress }: { reason: string; onPress: () => void }): ReactElement {
  return (
    <View accessibilityLiveRegion="polite" style={styles.line}>
      <AppText kind="small" style={styles.words} tone="error">
        {reason}
      </AppText>
      <TextLink onPress={onPress} title={useStrings().tryAgain} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', gap: space.small, paddingTop: space.hair },
  words: { flex: 1 },
});

import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { TextLink } from '@/components/TextLink';
import { useAppState } from '@/Store/store';
import { inLanguage, tryAgain } from '@/settings/inLanguage';
import { space } from '@/settings/theme';
import { Dropdown, HorizontalDropdown } from './Dropdown';
import type { ServerList } from './serverList';

interface Props<Entry> {
  title: string;
  items: ServerList<Entry>['items'];
  labelKey: keyof Entry & string;
  mode: Entry | undefined;
  setMode: (entry: Entry) => void;
  isLoading?: boolean;
  retry?: ServerList<Entry>['retry'];
  withSearch?: boolean | undefined;
  disableEditing?: boolean | undefined;
  inRow?: boolean | undefined;
}

/** A picker over a list of a server. */
export function ListField<Entry>({ retry, inRow, isLoading, ...rest }: Props<Entry>): ReactElement {
  const language = useAppState('localLang');
  const Picker = inRow ? HorizontalDropdown : Dropdown;
  const loading = inLanguage(language, ['Loading…', 'आ रहा है…', 'येत आहे…']);
  return (
    <View>
      <Picker<Entry> {...rest} {...(isLoading && { placeholder: loading })} isObjVal mandatory />
      {retry && <TryAgain onPress={retry} />}
    </View>
  );
}

function TryAgain({ onPress }: { onPress: () => void }): ReactElement {
  const language = useAppState('localLang');
  return (
    <View accessibilityLiveRegion="polite" style={styles.line}>
      <AppText kind="small" style={styles.words} tone="error">
        {inLanguage(language, [
          'This list could not be loaded.',
          'यह सूची नहीं आ सकी।',
          'ही यादी येऊ शकली नाही.',
        ])}
      </AppText>
      <TextLink onPress={onPress} title={inLanguage(language, tryAgain)} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', gap: space.small, paddingTop: space.hair },
  words: { flex: 1 },
});

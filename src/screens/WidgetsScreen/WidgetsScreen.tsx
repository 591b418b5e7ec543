import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../app/routes';
import { AppText } from '../../components/AppText';
import { Button } from '../../components/Button';
import { actions } from '../../Store/state';
import { store, useAppState } from '../../Store/store';
import { kwyx } from '../../services/kwyx';
import { colors, space } from '../../settings/theme';
import { DisplaySection } from './display';
import { FieldsSection } from './fields';
import { FilesSection } from './files';
import { LongForm } from './LongForm';

const languages = [
  ['ENG', 'English'],
  ['HND', 'हिन्दी'],
  ['MARATHI', 'मराठी'],
] as const;

/** To see whether the screen goes on drawing while the headers of many requests are enciphered. */
const sendTen = (): void => {
  for (let request = 0; request < 10; request++) {
    void kwyx.capturedCaptcha({}).catch(() => undefined);
  }
};

/** All widgets side by side, to be looked at and tried. Only the sandbox's build has this page. */
export function WidgetsScreen({ route }: ScreenProps<'WidgetsScreen'>): ReactElement {
  const language = useAppState('localLang');
  if (route.params?.form) {
    return <LongForm fields={route.params.form} />;
  }
  return (
    <View style={styles.page}>
      <View style={styles.languages}>
        {languages.map(([code, name]) => (
          <Button
            key={code}
            kind={code === language ? 'main' : 'outline'}
            onPress={() => store.dispatch(actions.saveLocalLang(code))}
            style={styles.language}
            title={name}
          />
        ))}
      </View>
      <ScrollView>
        <Section title="Display">
          <DisplaySection />
        </Section>
        <Section title="Fields">
          <FieldsSection />
        </Section>
        <Section title="Files and pop-ups">
          <FilesSection />
        </Section>
        <Section title="Requests">
          <Button onPress={sendTen} title="Send ten requests" />
        </Section>
      </ScrollView>
    </View>
  );
}

function Section({ title, children }: { title: string; children: ReactElement }): ReactElement {
  return (
    <View style={styles.section}>
      <AppText accessibilityRole="header" kind="title" strong style={styles.title} tone="accent">
        {title}
      </AppText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground, flex: 1 },
  languages: { flexDirection: 'row', gap: space.small, padding: space.small },
  language: { flex: 1, paddingHorizontal: space.hair },
  title: { paddingHorizontal: space.medium },
  section: { gap: space.large, paddingBottom: space.huge },
});

import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../app/routes';
import { AppText } from '../../components/AppText';
import { Button } from '../../components/Button';
import { actions } from '../../Store/state';
import { store, useAppState } from '../../Store/store';
import { colors, space } from '../../settings/theme';
import { DisplaySection } from './display';
import { FieldsSection } from './fields';
import { FilesSection } from './files';
import { LongForm } from './LongForm';
import { Requests } from './Requests';

const languages = [
  ['ENG', 'English'],
  ['HND', 'हिन्दी'],
  ['MARATHI', 'मराठी'],
] as const;

/** All widgets side by side, to be looked at and tried. Only the sandbox's build has this page. */
export function WidgetsScreen({ route }: ScreenProps<'WidgetsScreen'>): ReactElement {
  const language = useAppState('localLang');
  if (route.params?.form) {
    return <LongForm fields={route.params.form} />;
  }
  if (route.params?.requests) {
    return <Requests count={route.params.requests} />;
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

import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { actions } from '@/Store/state';
import { store, useAppState } from '@/Store/store';
import { languages } from '@/settings/strings/everyLanguage';
import { colors, space } from '@/settings/theme';
import { DisplaySection } from './display';
import { FieldsSection } from './fields';
import { FilesSection } from './files';
import { Requests } from './Requests';
import { RequestSection } from './request';
import { WorklistsSection } from './worklists';

/** All widgets on one page, to look at them and try them. Only the sandbox's build has this page. */
export function WidgetsScreen({ route }: ScreenProps<'WidgetsScreen'>): ReactElement {
  const language = useAppState('localLang');
  if (route.params?.requests) {
    return <Requests count={route.params.requests} />;
  }
  return (
    <View style={styles.page}>
      <View style={styles.languages}>
        {languages.map(({ code, name, ownName }) => (
          <Button
            key={code}
            kind={code === language ? 'main' : 'outline'}
            onPress={() => store.dispatch(actions.saveLocalLang(code))}
            style={styles.language}
            title={ownName || name}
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
        <Section title="Worklists">
          <WorklistsSection />
        </Section>
        <Section title="Requests">
          <RequestSection />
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

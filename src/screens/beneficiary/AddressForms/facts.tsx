import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { EntityRoleRecord } from '@/Store/records';
import type { Identifier, Maybe } from '@/settings/records';
import { space } from '@/settings/theme';

/** Shows as many facts in a line as fit. The next step of the enrolment is then visible sooner. */
export const Facts = ({ children }: { children: ReactNode }): ReactElement => (
  <View style={styles.facts}>{children}</View>
);

interface Props {
  /** The title of the fact, with its colon. */
  name: string;
  value: Maybe<Identifier>;
  isLink?: boolean;
}

export const Fact = ({ name, value, isLink = false }: Props): ReactElement => (
  <AppText kind="label" selectable tone="quiet">
    {name}{' '}
    <AppText kind="label" strong style={isLink && styles.link} tone={isLink ? 'accent' : 'normal'}>
      {value || 'NA'}
    </AppText>
  </AppText>
);

/** The name of the operator's state. The name of an agency is that of its state, with "SHA" in front. */
export const stateNameOf = ({ parentEntityName }: EntityRoleRecord): string =>
  (parentEntityName ?? '').slice(3).trim();

const styles = StyleSheet.create({
  facts: { columnGap: space.medium, flexDirection: 'row', flexWrap: 'wrap' },
  link: { textDecorationLine: 'underline' },
});

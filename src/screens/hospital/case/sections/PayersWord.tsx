/*
 * Reads the activity log of the case and shows the last remarks found in it under the given title.
 * It takes no room when there are none, and offers a retry when the log can't be read.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { NotLoaded } from '@/components/NotLoaded';
import { useStrings } from '@/Store/useStrings';
import { radius, space, themeColors } from '@/settings/theme';
import * as ask from '../facts/queries';
import { lastRemarks } from '../log';
import type { SectionProps } from '../useCase';

interface Props extends SectionProps {
  title: 'payersQuestion' | 'refusalReason';
}

/** The payer's last remarks, shown where the clerk answers them. The log has them too, but many steps earlier. */
export function PayersWord({ at, title }: Props): ReactElement | null {
  const strings = useStrings();
  const log = useQuery(ask.log(at.facts.registrationid, at.kind.isQueried));
  // During a retry the failure is hidden, and remarks from a log that was loaded before are shown
  // again.
  if (log.isError && !log.isFetching) {
    return <NotLoaded onRetry={() => void log.refetch()} text={strings.payersWordNotLoaded} />;
  }
  // Until the log has arrived it counts as empty.
  const said = lastRemarks(log.data ?? []);
  return said === '' ? null : (
    <View style={styles.note}>
      <AppText kind="label" strong tone="accent">
        {strings[title]}
      </AppText>
      <AppText>{said}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { backgroundColor: themeColors.color3, borderRadius: radius.card, padding: space.medium },
});

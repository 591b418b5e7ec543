import type { ReactElement } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useStrings } from '@/Store/useStrings';
import { capitalizeString } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import { colors, radius, space, themeColors, wordColor } from '@/settings/theme';
import { bandOf, percentOf } from './rules';

interface Props {
  name: Maybe<string>;
  /** From 0 to 1; undefined while it is on its way. */
  score: number | undefined;
  /** Requests of this kind are never approved by their score alone. */
  needsApproval?: boolean | undefined;
}

/** How well somebody's e-KYC fits what the list says of them, and what follows from that. */
export function MatchCard({ name, score, needsApproval }: Props): ReactElement {
  const { matchDetials } = useStrings();
  return (
    <Card title={`${matchDetials} - ${capitalizeString(name) || 'NA'}`}>
      {score === undefined ? (
        <ActivityIndicator color={themeColors.color2} size="large" />
      ) : (
        <Score needsApproval={needsApproval} score={score} />
      )}
    </Card>
  );
}

function Score({
  score,
  needsApproval,
}: Pick<Props, 'needsApproval'> & { score: number }): ReactElement {
  const { text, color } = bandOf(score, needsApproval);
  return (
    <>
      <AppText color={wordColor(color)}>{text}</AppText>
      <MatchLevel score={score} />
    </>
  );
}

/** The score alone, for forms that promise nothing by it. */
export function MatchLevel({ score = 0 }: { score: number | undefined }): ReactElement {
  const { matchLevel } = useStrings();
  const { color } = bandOf(score);
  return (
    <View style={styles.level}>
      <AppText kind="label" strong>
        {matchLevel}
      </AppText>
      <View style={styles.line}>
        <View style={styles.bar}>
          <View style={[styles.filled, { backgroundColor: color, width: `${score * 100}%` }]} />
        </View>
        <AppText strong>{percentOf(score)}</AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  level: { gap: space.hair },
  line: { alignItems: 'center', flexDirection: 'row', gap: space.medium },
  bar: {
    backgroundColor: colors.line,
    borderRadius: radius.round,
    flex: 1,
    height: 8,
    overflow: 'hidden',
  },
  filled: { borderRadius: radius.round, height: '100%' },
});

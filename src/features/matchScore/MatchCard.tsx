/*
 * Shows a match score in one of three states: a button to try again, a spinner, or a bar with the
 * percentage. `MatchCard` puts a title and the words of the score's band above this, and
 * `MatchLevel` can be used without them. Both take their colours from `bandOf`.
 */
import type { ReactElement } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { TryAgain } from '@/components/TryAgain';
import { useStrings } from '@/Store/useStrings';
import { capitalizeString } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import { colors, radius, space, themeColors, wordColor } from '@/settings/theme';
import { bandOf, percentOf } from './rules';
import type { MatchScore } from './useMatchScore';

interface Props {
  name: Maybe<string>;
  /**
   * The score is undefined until it is known, and `retry` is present when the person can ask for
   * it again.
   */
  match: MatchScore;
  /** The request needs approval even if the score is high. */
  needsApproval?: boolean | undefined;
}

/** How well a person's e-KYC matches their record in the source list, and whether the request needs approval. */
export function MatchCard({ name, match, needsApproval }: Props): ReactElement {
  const { matchDetials } = useStrings();
  // The comparison is with undefined because 0 is a real score and must still get its band.
  const band = match.score === undefined ? undefined : bandOf(match.score, needsApproval);
  return (
    <Card title={`${matchDetials} - ${capitalizeString(name) || 'NA'}`}>
      {band && <AppText color={wordColor(band.color)}>{band.text}</AppText>}
      <MatchLevel {...match} />
    </Card>
  );
}

/** Only the score, for forms that don't say whether the request needs approval. */
export function MatchLevel({ score, retry }: MatchScore): ReactElement {
  const { matchScoreFailed } = useStrings();
  // This is checked before the score, because a failed request without a score would otherwise
  // show the spinner for good.
  if (retry) {
    return <TryAgain onPress={retry} reason={matchScoreFailed} />;
  }
  return score === undefined ? (
    <ActivityIndicator color={themeColors.color2} size="large" />
  ) : (
    <Level score={score} />
  );
}

/**
 * The score is a fraction: 0.75 fills 75% of the bar. `bandOf` is called without `needsApproval`
 * here, so the colour of the bar depends on the score alone, while the words in `MatchCard` also
 * take the approval into account.
 */
function Level({ score }: { score: number }): ReactElement {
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

/**
 * The bar hides what goes beyond its edge, so the coloured part stays inside the rounded ends.
 */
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

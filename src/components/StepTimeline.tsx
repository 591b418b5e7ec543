import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { border, colors, iconSize, space, wordColor } from '@/settings/theme';
import { AppText } from './AppText';
import { Card } from './Card';
import { Icon } from './Icon';

const looks = {
  done: { ring: '#D6EAF8', disc: '#3498D9', icon: 'check', words: '#0873B8' },
  waiting: { ring: '#FBEDCD', disc: '#ECA506', icon: 'pause', words: '#ECA506' },
  ahead: { ring: '#DFC2BF', disc: '#C93B2A', icon: 'more-horiz', words: '#C93B2A' },
  /** A step that may never come, such as the reopening of a grievance. As "waiting", it would look overdue. */
  open: { ring: '#FFFFFF', disc: '#E8E8E8', icon: undefined, words: colors.quietText },
} as const;

export type Progress = keyof typeof looks;

export interface TimelineStep {
  label: string;
  progress: Progress;
  /** The progress that the ring around the mark shows, if it is further than that of the mark. */
  ring?: Progress;
  date?: string;
  /** The line that leads to this step is green. */
  isReached: boolean;
}

/** Shows how far a case or a grievance is. Each step has a card, and a line leads from one card to the next. */
export const StepTimeline = ({ steps }: { steps: readonly TimelineStep[] }): ReactElement => (
  <>
    {steps.map(({ label, progress, ring = progress, date, isReached }, place) => {
      const { disc, icon, words } = looks[progress];
      const next = steps[place + 1];
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: steps are identified by their place
        <Card key={place} style={styles.row}>
          <AppText align="center" kind="small" style={styles.date} tone="quiet">
            {date}
          </AppText>
          <View style={styles.line}>
            {place > 0 && <View style={[styles.way, styles.from, isReached && styles.reached]} />}
            {next && <View style={[styles.way, styles.on, next.isReached && styles.reached]} />}
            <View style={[styles.ring, { backgroundColor: looks[ring].ring }]}>
              <View style={[styles.disc, { backgroundColor: disc }]}>
                {icon && <Icon color={colors.onDark} name={icon} size={iconSize.small} />}
              </View>
            </View>
          </View>
          <AppText color={wordColor(words)} strong style={styles.label}>
            {label}
          </AppText>
        </Card>
      );
    })}
  </>
);

const GAP = 20;
const RING = 48;
const DISC = 32;
const WAY = 3;

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: space.hair,
    marginHorizontal: space.medium,
    marginTop: GAP,
    minHeight: 75,
    paddingHorizontal: space.hair,
    paddingVertical: 0,
  },
  // Wide enough for a date in the smallest letters.
  date: { width: '23%' },
  line: { alignSelf: 'stretch', justifyContent: 'center', width: RING },
  way: {
    backgroundColor: '#E8E8E8',
    left: (RING - WAY) / 2,
    position: 'absolute',
    width: WAY,
  },
  reached: { backgroundColor: '#28B863' },
  // Each card draws only the halves of the lines that end at its own mark, because cards with more text are higher.
  from: { bottom: '50%', top: -GAP - border.hair },
  on: { bottom: -border.hair, top: '50%' },
  ring: {
    alignItems: 'center',
    borderRadius: RING / 2,
    height: RING,
    justifyContent: 'center',
    width: RING,
  },
  disc: {
    alignItems: 'center',
    borderRadius: DISC / 2,
    height: DISC,
    justifyContent: 'center',
    width: DISC,
  },
  label: { flex: 1, paddingVertical: space.small },
});

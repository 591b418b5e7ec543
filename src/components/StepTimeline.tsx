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
  /** A step that may never come, such as the reopening of a grievance: as "waiting" it would look overdue. */
  open: { ring: '#FFFFFF', disc: '#E8E8E8', icon: undefined, words: colors.quietText },
} as const;

export type Progress = keyof typeof looks;

export interface TimelineStep {
  label: string;
  progress: Progress;
  /** Of the ring round its mark, where that is a step further. */
  ring?: Progress;
  date?: string;
  /** The way to it from the step before is behind. */
  isReached: boolean;
}

/** How far something has come: a card for each step, and a way from one to the next. */
export const StepTimeline = ({ steps }: { steps: readonly TimelineStep[] }): ReactElement => (
  <>
    {steps.map(({ label, progress, ring = progress, date, isReached }, place) => {
      const { disc, icon, words } = looks[progress];
      const next = steps[place + 1];
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place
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
  // As wide as a date is, in the smallest type.
  date: { width: '23%' },
  line: { alignSelf: 'stretch', justifyContent: 'center', width: RING },
  way: {
    backgroundColor: '#E8E8E8',
    left: (RING - WAY) / 2,
    position: 'absolute',
    width: WAY,
  },
  reached: { backgroundColor: '#28B863' },
  // Each card draws the half of a way that leads to its own middle: cards grow with their words.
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

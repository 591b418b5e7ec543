/*
 * Draws a row of round marks joined by bars, one mark for each entry that `stepMarks` returns.
 * Each entry says how its own dot looks and how far the bar after it is filled. The marks share
 * the width of the window, so their size is worked out anew at each drawing. A screen reader gets
 * the whole row as one progress bar.
 */
import { Fragment, type ReactElement } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useStrings } from '@/Store/useStrings';
import { constants } from '@/settings/constants';
import { border, colors, space } from '@/settings/theme';
import { Icon } from './Icon';
import { type Progress, type StepMark, stepMarks } from './stepMarks';

const filled = constants.stepperFilledColor;
const empty = constants.fieldBorderColor;

/** The width of a mark, in pixels. */
const FULL = 15;

/** Shows how far the person is in a form with several steps. */
export function StepperNew(progress: Progress): ReactElement | null {
  const { steps } = useStrings();
  const { width } = useWindowDimensions();
  const marks = stepMarks(progress);
  // This return must stay below the hooks, because React needs the same hooks at each drawing.
  if (marks.length === 0) {
    return null;
  }
  // With many steps all marks but the current one shrink, so that the bars between them still show.
  const room = width - 2 * space.small - FULL;
  // The other marks share 70% of the room and leave the rest to the bars. With a room of 300, 21
  // marks get 0.7 * 300 / 20 = 10.5 each, while 11 marks would get 21 and are held at 15. A single
  // mark divides by 0, which gives Infinity, and `Math.min` turns that into 15 too.
  const size = Math.min(FULL, (0.7 * room) / (marks.length - 1));
  return (
    <View
      accessibilityLabel={steps}
      accessible
      aria-valuetext={`${progress.currentTab + 1} / ${marks.length}`}
      role="progressbar"
      style={styles.row}
    >
      {marks.map(({ dot, bar }, step) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: steps are identified by their place
        <Fragment key={step}>
          <Dot kind={dot} size={dot === 'now' ? FULL : size} />
          {step < marks.length - 1 && (
            <View
              style={[styles.bar, size < FULL && styles.tight, bar === 'full' && styles.filled]}
            >
              {bar === 'half' && <View style={styles.half} />}
            </View>
          )}
        </Fragment>
      ))}
    </View>
  );
}

function Dot({ kind, size }: { kind: StepMark['dot']; size: number }): ReactElement {
  const circle = (width: number): ViewStyle => ({ borderRadius: width / 2, height: width, width });
  if (kind === 'done') {
    return (
      <View style={[styles.dot, circle(size), styles.left, styles.filled]}>
        <Icon color={colors.onDark} name="check" size={size * 0.75} />
      </View>
    );
  }
  // The inner disc sets the current step apart: in a mark of 15 it is 11.25 wide, in the remaining
  // kind 7.5.
  return (
    <View style={[styles.dot, circle(size), kind === 'now' && styles.left]}>
      <View
        style={
          kind === 'now' ? [circle(size * 0.75), styles.filled] : [circle(size / 2), styles.ahead]
        }
      />
    </View>
  );
}

/**
 * Later entries in a style list win, so `filled`, `left` and `tight` must come after `bar` or
 * `dot`.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderBottomColor: colors.line,
    borderBottomWidth: border.hair,
    flexDirection: 'row',
    minHeight: 40,
    paddingHorizontal: space.small,
  },
  dot: {
    alignItems: 'center',
    borderColor: '#C4C4C4',
    borderWidth: border.hair,
    justifyContent: 'center',
  },
  left: { borderColor: filled },
  filled: { backgroundColor: filled },
  ahead: { backgroundColor: empty },
  bar: { backgroundColor: empty, flex: 1, height: 3, marginHorizontal: 2 },
  tight: { height: 2, marginHorizontal: 0 },
  half: { backgroundColor: filled, height: '100%', width: '50%' },
});

import { Fragment, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { constants } from '../settings/constants';
import { border, colors, radius, space } from '../settings/theme';
import { Icon } from './Icon';
import { type Progress, type StepMark, stepMarks } from './stepMarks';

const filled = constants.stepperFilledColor;
const empty = constants.fieldBorderColor;

/** How far a form with steps is. */
export function StepperNew(progress: Progress): ReactElement | null {
  const marks = stepMarks(progress);
  if (marks.length === 0) {
    return null;
  }
  return (
    <View
      accessible
      aria-valuetext={`${progress.currentTab + 1} / ${marks.length}`}
      role="progressbar"
      style={styles.row}
    >
      {marks.map(({ dot, bar }, step) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place
        <Fragment key={step}>
          <Dot kind={dot} />
          {step < marks.length - 1 && (
            <View style={[styles.bar, bar === 'full' && styles.filled]}>
              {bar === 'half' && <View style={styles.half} />}
            </View>
          )}
        </Fragment>
      ))}
    </View>
  );
}

function Dot({ kind }: { kind: StepMark['dot'] }): ReactElement {
  if (kind === 'done') {
    return (
      <View style={[styles.dot, styles.left, styles.filled]}>
        <Icon color={colors.onDark} name="check" size={11} />
      </View>
    );
  }
  return (
    <View style={[styles.dot, kind === 'now' && styles.left]}>
      <View style={kind === 'now' ? styles.now : styles.ahead} />
    </View>
  );
}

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
    borderRadius: radius.round,
    borderWidth: border.hair,
    height: 15,
    justifyContent: 'center',
    width: 15,
  },
  left: { borderColor: filled },
  filled: { backgroundColor: filled },
  now: { backgroundColor: filled, borderRadius: radius.round, height: 11, width: 11 },
  ahead: { backgroundColor: empty, borderRadius: radius.round, height: 7, width: 7 },
  bar: { backgroundColor: empty, flex: 1, height: 3, marginHorizontal: 2 },
  half: { backgroundColor: filled, height: 3, width: '50%' },
});

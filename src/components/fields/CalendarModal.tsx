/*
 * Shows one month of days, or a list of years, in a modal card and hands the picked day back as
 * text. The visible month and the choice between the two views are the only state here, and both
 * start afresh at each mount. The arrows and the year list change the month, and the result passes
 * through `nearestMonth`, either to disable an arrow or to correct the month. A press on a day
 * reports it to the parent and then asks to be closed, and the parent has to stop rendering the
 * calendar.
 */
import dayjs, { type Dayjs } from 'dayjs';
import 'dayjs/locale/hi';
import 'dayjs/locale/mr';
import { type ReactElement, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Icon, type IconName } from '@/components/Icon';
import { ModalCard } from '@/components/ModalCard';
import { useAppState } from '@/Store/store';
import { border, colors, radius, space, themeColors, touch } from '@/settings/theme';
import { type Bounds, nearestMonth, weeksOf, within } from './calendar';

/**
 * The two locale imports above register `hi` and `mr` with dayjs, while `en` is built in. A new
 * language needs both an import and an entry here.
 */
const locales = { ENG: 'en', HND: 'hi', MARATHI: 'mr' } as const;

interface Props extends Partial<Bounds> {
  /** Gets the chosen day as "YYYY/MM/DD". */
  setDate: (date: string) => void;
  setOpenCalendar: (open: false) => void;
}

/** A calendar to choose a day from. It is open for as long as it is mounted. */
export function CalendarModal({
  setDate,
  setOpenCalendar,
  minimumDate = '1900-01-01',
  maximumDate = '2099-12-31',
}: Props): ReactElement {
  // The same bounds decide which arrows work, which days can be pressed and which years are
  // listed, so pass them on together.
  const bounds = { minimumDate, maximumDate };
  const locale = locales[useAppState('localLang') || 'ENG'];
  // The function form runs at mount only, so a later change of the bounds doesn't move the month.
  // The start is today's month, or the one `nearestMonth` gives for these bounds.
  const [month, setMonth] = useState(() => nearestMonth(dayjs(), bounds));
  const [asksYear, setAsksYear] = useState(false);
  // The locale is applied at each render, so a change of language also reaches a month that is
  // already in the state.
  const shown = month.locale(locale);
  const title = shown.format('MMMM YYYY');
  const step = (months: number, icon: IconName): ReactElement => {
    // `next` comes from `shown`, so the label that a screen reader reads is in the chosen language
    // too. The arrow is disabled if `nearestMonth` would answer with a different month than
    // `next`.
    const next = shown.add(months, 'month');
    return (
      <Step
        disabled={!nearestMonth(next, bounds).isSame(next, 'month')}
        icon={icon}
        label={next.format('MMMM YYYY')}
        onPress={() => setMonth(next)}
      />
    );
  };
  return (
    <ModalCard onClose={() => setOpenCalendar(false)} style={styles.card}>
      <View style={styles.line}>
        {step(-1, 'chevron-left')}
        <Pressable
          accessibilityLabel={title}
          accessibilityRole="button"
          aria-expanded={asksYear}
          onPress={() => setAsksYear(!asksYear)}
          style={styles.title}
        >
          <AppText strong tone="accent">
            {title}
          </AppText>
          <Icon color={themeColors.color2} name={asksYear ? 'expand-less' : 'expand-more'} />
        </Pressable>
        {step(1, 'chevron-right')}
      </View>
      {asksYear ? (
        <Years
          chosen={month.year()}
          onPick={(year) => {
            // The new year is combined with the month that was visible, which can fall outside the
            // bounds. With a maximum of 2024-03-31, going from October 2023 to 2024 would give
            // October 2024, so the month is corrected.
            setMonth(nearestMonth(month.year(year), bounds));
            setAsksYear(false);
          }}
          {...bounds}
        />
      ) : (
        <Days
          month={shown}
          onPick={(day) => {
            // The slashes are what the parent expects, although the bounds are written with
            // hyphens.
            setDate(day.format('YYYY/MM/DD'));
            setOpenCalendar(false);
          }}
          {...bounds}
        />
      )}
    </ModalCard>
  );
}

interface StepProps {
  icon: IconName;
  label: string;
  disabled: boolean;
  onPress: () => void;
}

/**
 * `rest` carries `disabled` and `onPress` to the `Pressable`, and the icon colour follows the same
 * `disabled`.
 */
function Step({ icon, label, ...rest }: StepProps): ReactElement {
  return (
    <Pressable {...rest} accessibilityLabel={label} accessibilityRole="button" style={styles.step}>
      <Icon color={rest.disabled ? colors.disabled : themeColors.color2} name={icon} />
    </Pressable>
  );
}

interface DaysProps extends Bounds {
  month: Dayjs;
  onPick: (day: Dayjs) => void;
}

/**
 * Draws a row of weekday names and then a row for each week. Gaps and days share the `cell` style,
 * which keeps the columns aligned. Days outside the bounds are still drawn, but can't be pressed.
 */
function Days({ month, onPick, ...bounds }: DaysProps): ReactElement {
  // The weekday names are read from the second week, because the first can begin with gaps and the
  // last can end with them.
  const weeks = weeksOf(month);
  return (
    <>
      <View style={styles.line}>
        {weeks[1]?.map((day) => (
          <AppText align="center" key={day?.day()} kind="small" style={styles.cell} tone="quiet">
            {day?.format('dd')}
          </AppText>
        ))}
      </View>
      {weeks.map((week) => (
        <View key={week.find(Boolean)?.date()} style={styles.line}>
          {week.map((day, weekday) =>
            day ? (
              <Day
                day={day}
                disabled={!within(day, bounds)}
                key={day.date()}
                onPress={() => onPick(day)}
              />
            ) : (
              // biome-ignore lint/suspicious/noArrayIndexKey: gaps are identified by their weekday
              <View key={`gap ${weekday}`} style={styles.cell} />
            ),
          )}
        </View>
      ))}
    </>
  );
}

interface DayProps {
  day: Dayjs;
  disabled: boolean;
  onPress: () => void;
}

function Day({ day, disabled, onPress }: DayProps): ReactElement {
  // Compared by calendar day, because `dayjs()` also holds the current time.
  const today = day.isSame(dayjs(), 'day');
  return (
    <Pressable
      accessibilityLabel={day.format('D MMMM YYYY')}
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.cell,
        styles.day,
        today && styles.today,
        pressed && styles.pressed,
      ]}
    >
      <AppText color={disabled ? colors.fieldBorder : colors.text} strong={!disabled}>
        {day.date()}
      </AppText>
    </Pressable>
  );
}

const YEARS_IN_A_ROW = 4;

interface YearsProps extends Bounds {
  chosen: number;
  onPick: (year: number) => void;
}

/**
 * Lists the years of both bounds and all between them, and starts near the chosen one. With
 * several columns, the list counts rows, not years, in its layout and start index. For 2024 in a
 * list from 1900, 124 / 4 is row 31, and minus 2 the list starts at row 29, so the chosen year is
 * in the third visible row.
 */
function Years({ chosen, onPick, minimumDate, maximumDate }: YearsProps): ReactElement {
  // `parseInt` stops at the first hyphen, so "1900-01-01" gives 1900. With "2099-12-31" as the
  // maximum, the length is 2099 - 1900 + 1 = 200 years.
  const first = Number.parseInt(minimumDate, 10);
  const years = Array.from(
    { length: Number.parseInt(maximumDate, 10) - first + 1 },
    (_, after) => first + after,
  );
  return (
    <FlatList
      data={years}
      getItemLayout={(_, index) => ({ index, length: touch, offset: touch * index })}
      initialScrollIndex={Math.max(0, Math.floor((chosen - first) / YEARS_IN_A_ROW) - 2)}
      keyboardShouldPersistTaps="handled"
      keyExtractor={String}
      numColumns={YEARS_IN_A_ROW}
      renderItem={({ item }) => (
        <Pressable
          accessibilityLabel={String(item)}
          accessibilityRole="button"
          onPress={() => onPick(item)}
          style={[styles.year, item === chosen && styles.current]}
        >
          <AppText color={item === chosen ? colors.onDark : colors.text}>{item}</AppText>
        </Pressable>
      )}
      style={styles.years}
    />
  );
}

const styles = StyleSheet.create({
  card: { padding: space.small },
  line: { flexDirection: 'row' },
  title: {
    alignItems: 'center',
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'center',
    minHeight: touch,
  },
  step: { alignItems: 'center', height: touch, justifyContent: 'center', width: touch },
  // Gaps have the same border as days, so that they are as wide.
  cell: { borderColor: colors.surface, borderWidth: border.strong, flex: 1 },
  day: {
    alignItems: 'center',
    borderRadius: radius.field,
    justifyContent: 'center',
    minHeight: 44,
  },
  today: { borderColor: themeColors.color2 },
  pressed: { backgroundColor: themeColors.color3 },
  years: { flexGrow: 0, height: 6 * touch },
  year: {
    alignItems: 'center',
    borderRadius: radius.field,
    height: touch,
    justifyContent: 'center',
    width: `${100 / YEARS_IN_A_ROW}%`,
  },
  current: { backgroundColor: themeColors.color2 },
});

import dayjs from 'dayjs';
import { memo, type ReactElement, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { Icon, type IconName } from '@/components/Icon';
import { TextLink } from '@/components/TextLink';
import { askDate } from '@/platform/dateDialog';
import { turnedDate } from '@/settings/dates';
import type { Maybe } from '@/settings/records';
import { colors } from '@/settings/theme';
import { CalendarModal } from './CalendarModal';
import { Field, type FieldProps, useBoxStyle } from './Field';
import { sameValues, useSteadyCallbacks } from './steady';

interface Props<Value> extends Pick<FieldProps, 'mandatory' | 'style'> {
  label?: string | undefined;
  DateVal: Value | null;
  /** Gets the new date, or null from "Clear". */
  setDateVal: (date: Value | null) => void;
  disableEditing?: boolean | undefined;
  /** What is wrong with the date. */
  error?: string | undefined;
  /** The first and the last day that can be chosen. */
  minimumDate?: Value | undefined;
  maximumDate?: Value | undefined;
}

interface BoxProps extends Omit<Props<unknown>, 'DateVal' | 'setDateVal'> {
  /** The date as "DD/MM/YYYY"; empty for none. */
  shown: string;
  placeholder?: string;
  icon?: IconName;
  open: boolean;
  onOpen: () => void;
  onClear: () => void;
}

function DateBox({
  label = '',
  shown,
  placeholder = 'DD/MM/YYYY',
  icon = 'calendar-month',
  open,
  onOpen,
  onClear,
  ...props
}: BoxProps): ReactElement {
  const off = props.disableEditing ?? false;
  const text = shown || placeholder;
  const color = shown === '' ? colors.placeholder : colors.text;
  const box = useBoxStyle({ focused: open, off, wrong: Boolean(props.error) });
  return (
    <Field
      action={<TextLink disabled={off} label={`Clear ${label}`} onPress={onClear} title="Clear" />}
      {...props}
      title={label}
    >
      <Pressable
        accessibilityLabel={`${label}, ${text}`}
        accessibilityRole="button"
        disabled={off}
        onPress={onOpen}
        style={box}
      >
        <AppText color={off ? colors.disabledText : color} style={styles.date}>
          {text}
        </AppText>
        <Icon color={off ? colors.disabledText : colors.quietText} name={icon} />
      </Pressable>
    </Field>
  );
}

/** The date is written "YYYY/MM/DD", but the first and the last day that can be chosen are "YYYY-MM-DD". */
function CalendarField({ DateVal, setDateVal, ...props }: Props<string>): ReactElement {
  const [open, setOpen] = useState(false);
  const { minimumDate, maximumDate } = props;
  return (
    <>
      <DateBox
        {...props}
        onClear={() => setDateVal(null)}
        onOpen={() => setOpen(true)}
        open={open}
        shown={turnedDate(DateVal) ?? ''}
      />
      {open && (
        <CalendarModal
          {...(minimumDate && { minimumDate })}
          {...(maximumDate && { maximumDate })}
          setDate={setDateVal}
          setOpenCalendar={setOpen}
        />
      )}
    </>
  );
}

function DialogField({ DateVal, setDateVal, ...props }: Props<Date>): ReactElement {
  const [open, setOpen] = useState(false);
  const ask = async (): Promise<void> => {
    setOpen(true);
    const { minimumDate, maximumDate } = props;
    const date = await askDate({ value: DateVal ?? new Date(), minimumDate, maximumDate });
    setOpen(false);
    if (date) {
      setDateVal(date);
    }
  };
  return (
    <DateBox
      {...props}
      onClear={() => setDateVal(null)}
      onOpen={() => void ask()}
      open={open}
      shown={DateVal ? dayjs(DateVal).format('DD/MM/YYYY') : ''}
    />
  );
}

interface TimeProps extends Pick<Props<unknown>, 'label' | 'mandatory' | 'disableEditing'> {
  /** As "HH:mm", from "00:00" to "23:59". */
  TimeVal: Maybe<string>;
  /** Gets the new time, or null from "Clear". */
  setTimeVal: (time: string | null) => void;
}

function TimeField({ TimeVal, setTimeVal, ...props }: TimeProps): ReactElement {
  const [open, setOpen] = useState(false);
  const held = TimeVal ? dayjs(TimeVal, 'HH:mm') : undefined;
  const ask = async (): Promise<void> => {
    setOpen(true);
    const time = await askDate({ mode: 'time', value: held?.toDate() ?? new Date() });
    setOpen(false);
    if (time) {
      setTimeVal(dayjs(time).format('HH:mm'));
    }
  };
  return (
    <DateBox
      {...props}
      icon="schedule"
      onClear={() => setTimeVal(null)}
      onOpen={() => void ask()}
      open={open}
      placeholder="hh:mm aa"
      shown={held?.format('hh:mm A') ?? ''}
    />
  );
}

const DrawnCalendarField = memo(CalendarField, sameValues);
const DrawnDialogField = memo(DialogField, sameValues);
const DrawnTimeField = memo(TimeField, sameValues);

/** A field for a date, with the app's own calendar. Its parent component keeps the date. */
export const CustomDatePicker = (props: Props<string>): ReactElement => (
  <DrawnCalendarField {...useSteadyCallbacks(props)} />
);

/** A field for a date, with the phone's own dialog. */
export const DatePickerNew = (props: Props<Date>): ReactElement => (
  <DrawnDialogField {...useSteadyCallbacks(props)} />
);

/** A field for a time of day, with the phone's own dialog. */
export const TimePicker = (props: TimeProps): ReactElement => (
  <DrawnTimeField {...useSteadyCallbacks(props)} />
);

const styles = StyleSheet.create({ date: { flex: 1 } });

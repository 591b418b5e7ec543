/*
 * Asks for a first and a last day in a dialog and hands the matching logins to the page. The
 * chosen days are kept here and change nothing on the page until APPLY is pressed. The filter
 * always works on the full `logins`, not on what the page shows at the moment.
 */
import dayjs from 'dayjs';
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { DateRange } from '@/components/fields/DateRange';
import { PrimaryModal } from '@/components/PrimaryModal';
import { space } from '@/settings/theme';
import { type Login, loginsBetween } from './between';

interface Props {
  open: boolean;
  setOpen: (open: boolean) => void;
  logins: readonly Login[];
  /** Called with the logins of the chosen days. */
  setShown: (logins: readonly Login[]) => void;
}

export function LoginHistoryFilter({ open, setOpen, logins, setShown }: Props): ReactElement {
  // `null` sets no limit on that side.
  const [from, setFrom] = useState<string | null>(null);
  const [to, setTo] = useState<string | null>(null);
  // Closing keeps both days, so they are still filled in when the dialog opens again.
  const close = (): void => setOpen(false);
  return (
    <PrimaryModal
      childView={
        <DateRange
          FromDate={from}
          maximumDate={dayjs().format('YYYY-MM-DD')}
          setFromDate={setFrom}
          setToDate={setTo}
          ToDate={to}
        />
      }
      footer={
        <>
          <Button
            onPress={() => {
              // With neither day chosen, this gives back the whole list.
              setShown(loginsBetween(logins, from, to));
              close();
            }}
            title="APPLY"
          />
          <View style={styles.others}>
            <Button
              kind="outline"
              onPress={() => {
                // The days are emptied together with the filter. Otherwise the dialog would open
                // again with days that no longer apply.
                setShown(logins);
                setFrom(null);
                setTo(null);
                close();
              }}
              style={styles.other}
              title="CLEAR"
            />
            <Button kind="outline" onPress={close} style={styles.other} title="CLOSE" />
          </View>
        </>
      }
      open={open}
      setOpen={setOpen}
      title="Filter"
    />
  );
}

const styles = StyleSheet.create({
  others: { flexDirection: 'row', gap: space.medium },
  other: { flex: 1 },
});

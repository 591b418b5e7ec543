import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { showAlert } from '@/services/alerts';
import { space } from '@/settings/theme';
import { CustomDatePicker } from './DateField';

export interface DateRangeProps {
  /** As "YYYY/MM/DD", or null if no date is chosen. */
  FromDate?: string | null | undefined;
  ToDate?: string | null | undefined;
  setFromDate?: ((date: string | null) => void) | undefined;
  setToDate?: ((date: string | null) => void) | undefined;
  /** As "YYYY-MM-DD". */
  maximumDate?: string | undefined;
}

/** The first and the last day of a filter. The first day can't be after the last one. */
export function DateRange({
  FromDate = null,
  ToDate = null,
  setFromDate,
  setToDate,
  maximumDate,
}: DateRangeProps): ReactElement {
  const refuse = (message: string): void => {
    void showAlert('ERROR', `${message}. Please select appropriate date`, ['Ok']);
  };
  // Texts like "YYYY/MM/DD" can be compared as if they were dates.
  return (
    <View style={styles.both}>
      <CustomDatePicker
        DateVal={FromDate}
        label="From"
        maximumDate={maximumDate}
        setDateVal={(date) =>
          date && ToDate && date > ToDate
            ? refuse('"From" date can not be greater than "To" date')
            : setFromDate?.(date)
        }
      />
      <CustomDatePicker
        DateVal={ToDate}
        label="To"
        maximumDate={maximumDate}
        setDateVal={(date) =>
          date && FromDate && date < FromDate
            ? refuse('"To" date can not be less than "From" date')
            : setToDate?.(date)
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ both: { gap: space.medium } });

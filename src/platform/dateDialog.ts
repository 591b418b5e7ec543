import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

export interface DateQuestion {
  mode?: 'date' | 'time';
  value: Date;
  minimumDate?: Date | undefined;
  maximumDate?: Date | undefined;
}

/**
 * Opens the phone's own dialog for a date or a time. Gives the chosen one, or undefined if the person closes the dialog
 * without choosing.
 */
export const askDate = ({ mode = 'date', value, minimumDate, maximumDate }: DateQuestion) =>
  new Promise<Date | undefined>((resolve) => {
    const none = (): void => resolve(undefined);
    DateTimePickerAndroid.open({
      mode,
      value,
      ...(minimumDate && { minimumDate }),
      ...(maximumDate && { maximumDate }),
      onValueChange: (_, date) => resolve(date),
      onDismiss: none,
      onError: none,
    });
  });

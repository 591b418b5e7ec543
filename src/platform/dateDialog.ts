import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

export interface DateQuestion {
  value: Date;
  minimumDate?: Date | undefined;
  maximumDate?: Date | undefined;
}

/** Opens the phone's own date dialog; settles with the chosen date, or with none where it is closed without one. */
export const askDate = ({ value, minimumDate, maximumDate }: DateQuestion) =>
  new Promise<Date | undefined>((resolve) => {
    const none = (): void => resolve(undefined);
    DateTimePickerAndroid.open({
      mode: 'date',
      value,
      ...(minimumDate && { minimumDate }),
      ...(maximumDate && { maximumDate }),
      onValueChange: (_, date) => resolve(date),
      onDismiss: none,
      onError: none,
    });
  });

import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { DateRange } from '@/components/fields/DateRange';
import { constantStrings } from '@/settings/buttonLabels';
import { space } from '@/settings/theme';

export interface FilterProps {
  /**
   * Both dates are "YYYY/MM/DD". The parent component holds them, so that they are still there when the sheet opens
   * again.
   */
  FromDate: string | null;
  setFromDate: (day: string | null) => void;
  ToDate: string | null;
  setToDate: (day: string | null) => void;
  open: boolean;
  setOpen: (open: boolean) => void;
  handleApply: () => void;
}

/**
 * The content of a sheet that asks for the first and the last day of a filter. Both buttons apply the filter, CLOSE
 * too.
 */
export function FilterSearch({ open, setOpen, handleApply, ...days }: FilterProps): ReactElement {
  const apply = (): void => {
    setOpen(!open);
    handleApply();
  };
  return (
    <View style={styles.form}>
      <DateRange {...days} />
      <Button onPress={apply} title="APPLY" />
      <Button kind="outline" onPress={apply} title={constantStrings.close} />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: space.medium } });

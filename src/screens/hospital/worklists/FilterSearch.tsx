import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { DateRange } from '@/components/fields/DateRange';
import { constantStrings } from '@/settings/buttonLabels';
import { space } from '@/settings/theme';

export interface FilterProps {
  /** As "YYYY/MM/DD"; the host holds them, also while its sheet is closed. */
  FromDate: string | null;
  setFromDate: (day: string | null) => void;
  ToDate: string | null;
  setToDate: (day: string | null) => void;
  open: boolean;
  setOpen: (open: boolean) => void;
  handleApply: () => void;
}

/** The days by which a list is narrowed, as the content of a sheet. Both buttons apply them. */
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

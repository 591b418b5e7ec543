import dayjs from 'dayjs';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import type { Maybe } from '@/settings/records';
import { space } from '@/settings/theme';
import { CustomTextInputWithTitle } from './CustomTextInputWithTitle';
import { DateRange, type DateRangeProps } from './DateRange';
import { Dropdown } from './Dropdown';

interface Labelled {
  label?: Maybe<string>;
}

interface Tag {
  labelValue?: Maybe<string>;
}

/** The parent component keeps all values. It passes a setter for each value that it can filter by. */
interface Props extends DateRangeProps {
  caseStatusList?: readonly Labelled[];
  selectedCaseStatus?: Labelled;
  setSelectedCaseStatus?: (status: Labelled) => void;
  tagsList?: readonly Tag[];
  selectedTags?: Tag;
  setSelectedTags?: (tag: Tag) => void;
  tat?: string;
  setTat?: (tat: string) => void;
  ModeOfGrievanceOptions?: readonly Labelled[];
  selectedModeOfGrievance?: Labelled;
  setSelectedModeOfGrievance?: (mode: Labelled) => void;
  /** Whether the sheet around the form is open. */
  open?: boolean;
  setOpen?: (open: boolean) => void;
  setIsAdvanceFilterApplied?: (applied: boolean) => void;
  /** Gets both dates. A date that was not chosen is an invalid `Date`. */
  handleApply?: (from: Date, to: Date) => void;
}

const dateOf = (date: Maybe<string>): Date => dayjs(date ?? '').toDate();

/** The form for filtering a list. It is shown in a sheet. */
export function AdvanceSearch(props: Props): ReactElement {
  const close = (): void => props.setOpen?.(!props.open);
  const handOver = (): void => {
    close();
    props.handleApply?.(dateOf(props.FromDate), dateOf(props.ToDate));
  };
  const apply = (): void => {
    props.setIsAdvanceFilterApplied?.(true);
    handOver();
  };
  const clear = (): void => {
    props.setIsAdvanceFilterApplied?.(false);
    props.setFromDate?.(null);
    props.setToDate?.(null);
    props.setSelectedModeOfGrievance?.({});
    props.setTat?.('');
    props.setSelectedTags?.({});
    props.setSelectedCaseStatus?.({});
    close();
  };
  return (
    <View style={styles.form}>
      <DateRange {...props} />
      <OtherFilters {...props} />
      <Button onPress={apply} title="APPLY" />
      <Button kind="outline" onPress={clear} title="CLEAR" />
      <Button kind="outline" onPress={handOver} title="CLOSE" />
    </View>
  );
}

/** Shows only the fields that the list can be filtered by, because a field without an effect would confuse people. */
const OtherFilters = (props: Props): ReactElement => (
  <>
    {props.setSelectedCaseStatus && (
      <Dropdown
        isObjVal
        items={props.caseStatusList}
        labelKey="label"
        mode={props.selectedCaseStatus}
        setMode={props.setSelectedCaseStatus}
        title="Status"
      />
    )}
    {props.setSelectedTags && (
      <Dropdown
        isObjVal
        items={props.tagsList}
        labelKey="labelValue"
        mode={props.selectedTags}
        setMode={props.setSelectedTags}
        title="Tags"
      />
    )}
    {props.setTat && (
      <CustomTextInputWithTitle
        hideCharCount
        maxCharaterAllowed={100}
        setText={props.setTat}
        text={props.tat}
        title="TAT"
      />
    )}
    {props.setSelectedModeOfGrievance && (
      <Dropdown
        isObjVal
        items={props.ModeOfGrievanceOptions}
        labelKey="label"
        mode={props.selectedModeOfGrievance}
        setMode={props.setSelectedModeOfGrievance}
        title="Mode Of Grievance"
      />
    )}
  </>
);

const styles = StyleSheet.create({ form: { gap: space.medium } });

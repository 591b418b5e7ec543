/*
 * Draws a dropdown for a list from a server and, whenever `retry` is given, a part below it for
 * trying again. The parent component keeps the chosen entry in `mode`, which passes through `rest`
 * to the dropdown with the title and the items.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { TryAgain } from '@/components/TryAgain';
import { useStrings } from '@/Store/useStrings';
import { Dropdown, HorizontalDropdown } from './Dropdown';
import type { ServerList } from './serverList';

interface Props<Entry> {
  title: string;
  items: ServerList<Entry>['items'];
  labelKey: keyof Entry & string;
  mode: Entry | undefined;
  setMode: (entry: Entry) => void;
  /**
   * Counts as true if it is left out, so an optional field has to pass false.
   */
  mandatory?: boolean;
  isLoading?: boolean;
  /**
   * Chooses only the reason shown with `retry`, and has no effect without it.
   */
  isEmpty?: boolean;
  retry?: ServerList<Entry>['retry'];
  withSearch?: boolean | undefined;
  disableEditing?: boolean | undefined;
  inRow?: boolean | undefined;
}

/** A picker for a list that comes from a server. */
export function ListField<Entry>({
  retry,
  inRow,
  isLoading,
  isEmpty = false,
  mandatory = true,
  ...rest
}: Props<Entry>): ReactElement {
  const strings = useStrings();
  const Picker = inRow ? HorizontalDropdown : Dropdown;
  return (
    <View>
      <Picker<Entry>
        {...rest}
        {...(isLoading && { placeholder: strings.loading })}
        isObjVal
        mandatory={mandatory}
      />
      {retry && (
        <TryAgain
          onPress={retry}
          reason={isEmpty ? strings.noRecordsFound : strings.listNotLoaded}
        />
      )}
    </View>
  );
}

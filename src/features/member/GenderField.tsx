/*
 * Lets a person pick a gender from the fixed list. The parent keeps the code, which is turned into
 * its list entry for display, and a picked entry is turned back into its code.
 */
import type { ReactElement } from 'react';
import { ListField } from '@/components/fields/ListField';
import { useStrings } from '@/Store/useStrings';
import { type Gender, genders } from './genders';

interface Props {
  /**
   * While this is undefined, no entry is found and the list has no choice to show.
   */
  gender: Gender | undefined;
  setGender: (gender: Gender) => void;
  disableEditing?: boolean;
}

export const GenderField = ({ gender, setGender, disableEditing }: Props): ReactElement => (
  <ListField
    disableEditing={disableEditing}
    items={genders}
    labelKey="label"
    mode={genders.find(({ value }) => value === gender)}
    setMode={({ value }) => setGender(value)}
    title={useStrings().gender}
  />
);

/*
 * Shows the four lists of coded rows, each with a button that opens the sheet for adding to it,
 * and one save button for all of them. The rows and the ways to change them come from `at.coded`;
 * the only state held here is which list has its sheet open. Until the profile is loaded, a retry
 * takes the place of the whole section.
 */
import { type ReactElement, useState } from 'react';
import { Button } from '@/components/Button';
import { SendButton } from '@/components/fields/MissingInfo';
import { NotLoaded } from '@/components/NotLoaded';
import { RowList } from '@/features/caseRows/RowList';
import { useStrings } from '@/Store/useStrings';
import { constantStrings } from '@/settings/buttonLabels';
import { codedRow } from '../rows/rowKinds';
import type { SectionProps } from '../useCase';
import { CodedSheet } from './CodedSheet';
import { type CodedList, codedLists } from './coded';
import { codedKinds } from './codedKinds';

/** The tests, drugs, implants and consumables that the patient received. The four lists are saved together. */
export function CodedSection({ at }: SectionProps): ReactElement {
  const { rows, save, remove } = at.coded;
  // One value for all lists, so no two sheets can be open at once. Undefined means that none is.
  const [open, setOpen] = useState<CodedList>();
  const empty = codedLists.filter((list) => rows[list].length === 0);
  // Empty lists are named as missing only once some list has a row. With rows in drugs alone, 3 is
  // less than 4 and the other three titles are named; with no rows at all, none is.
  const isBegun = empty.length < codedLists.length;
  const { askForProfile } = at.facts;
  const { hospitalNotLoaded } = useStrings();
  if (askForProfile) {
    return <NotLoaded onRetry={askForProfile} text={hospitalNotLoaded} />;
  }
  return (
    <>
      {codedLists.map((list) => (
        <Section key={list} list={list} onAdd={() => setOpen(list)} onRemove={remove} rows={rows} />
      ))}
      <SendButton
        disabled={!save}
        missing={isBegun ? empty.map((list) => codedKinds[list].title) : []}
        namesAll
        onPress={() => save?.()}
        title={constantStrings.save}
      />
      {open && <CodedSheet at={at} list={open} onClose={() => setOpen(undefined)} />}
    </>
  );
}

interface Props {
  list: CodedList;
  rows: SectionProps['at']['coded']['rows'];
  onAdd: () => void;
  onRemove: SectionProps['at']['coded']['remove'];
}

const Section = ({ list, rows, onAdd, onRemove }: Props): ReactElement => (
  <>
    <Button kind="outline" onPress={onAdd} title={codedKinds[list].add} />
    <RowList
      kind={codedRow(codedKinds[list])}
      onRemove={({ key }) => onRemove(list, key)}
      rows={rows[list]}
    />
  </>
);

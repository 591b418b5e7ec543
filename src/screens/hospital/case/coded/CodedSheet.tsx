/*
 * Lets the clerk search for a term, choose one of those found and type its details, then hands the
 * finished entry to `at.coded.add`. What differs between the four lists, such as the search, the
 * titles and the fields, comes from `codedKinds`. Everything typed or found is in one kept choice,
 * and each field changes only its own part of it. The entry is worked out from that choice on each
 * render, so the add button follows the typing.
 */
import { useMutation, useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { AppText } from '@/components/AppText';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { SelectListPicker } from '@/components/fields/Dropdown';
import { ListField } from '@/components/fields/ListField';
import { listOf } from '@/components/fields/serverList';
import { amountText } from '@/components/fields/typedText';
import { useStrings } from '@/Store/useStrings';
import { riru } from '@/services/riru';
import { told } from '../facts/queries';
import { AddSheet, type SheetProps } from '../sheets/AddSheet';
import { formulations } from '../sheets/catalogues';
import { SearchField } from '../sheets/SearchField';
import { useKept } from '../useKept';
import type { CodedList } from './coded';
import {
  type CodedChoice,
  codedEntry,
  codedKinds,
  missingOf,
  noChoice,
  PRICE,
  withTerm,
} from './codedKinds';

/**
 * A sheet that searches the catalogue of medical terms for something that the patient received, and asks for its
 * quantity and price.
 */
export function CodedSheet({ at, onClose, list }: SheetProps & { list: CodedList }): ReactElement {
  const kind = codedKinds[list];
  const { noRecordsFound } = useStrings();
  // The key contains the list, so a half-filled drug does not turn up in the sheet for implants.
  const [choice, change] = useKept(at.kept, `coded ${list}`, noChoice);
  // The terms found are copied into the kept choice for the picker, while `data` serves only the
  // message that nothing was found. It is undefined before the first search and after a failure,
  // so the message does not appear then.
  const { mutate, data } = useMutation({
    mutationFn: (text: string) => riru[kind.search](text),
    onSuccess: (found) => change({ found }),
    // Empties the picker, which would otherwise still offer the terms of an earlier search.
    onError: () => change({ found: [] }),
    meta: told,
  });
  // Undefined while the choice is not complete or not valid; the sheet then gets no `onAdd`.
  const entry = codedEntry(kind, choice);
  const add = (whole: NonNullable<typeof entry>): void => {
    at.coded.add(list, whole);
    // Clears the term, the texts and the search for the next entry. Kinds with `keepsFound` still
    // offer the same terms, so that several can be added from one search.
    change({ ...noChoice, found: kind.keepsFound ? choice.found : [] });
  };
  return (
    <AddSheet
      missing={missingOf(kind, choice)}
      onAdd={entry && (() => add(entry))}
      onClose={onClose}
      title={kind.title}
    >
      <SearchField
        onSearch={mutate}
        setText={(text) => change({ text })}
        text={choice.text}
        title={kind.name}
      />
      {data?.length === 0 && (
        <AppText accessibilityLiveRegion="polite" kind="label" tone="error">
          {noRecordsFound}
        </AppText>
      )}
      <SelectListPicker
        data={choice.found}
        defaultButtonText={kind.placeholder}
        mode={choice.chosen}
        onSelect={(term) => change(withTerm(term))}
      />
      {kind.hasFormulation && <Formulation change={change} choice={choice} />}
      {kind.fields.map(({ field, title, rules }) => (
        <CustomTextInputWithTitle
          {...rules}
          key={field}
          setText={(text) => change({ [field]: text })}
          text={choice[field]}
          title={title}
        />
      ))}
      <CustomTextInputWithTitle
        {...amountText(choice.units)}
        setText={(units) => change({ units })}
        text={choice.units}
        title={PRICE}
      />
    </AddSheet>
  );
}

interface FormulationProps {
  choice: CodedChoice;
  change: (part: Partial<CodedChoice>) => void;
}

/**
 * The optional formulation of the chosen drug. The choice holds it as a plain text, where an empty
 * one means none, so it is wrapped in an object for the field and unwrapped again when it is set.
 */
function Formulation({ choice, change }: FormulationProps): ReactElement {
  const conceptId = choice.chosen?.conceptId;
  // Without a chosen term there is no `conceptId` to ask for, so the query waits until there is
  // one.
  const list = listOf(useQuery({ ...formulations(conceptId), enabled: Boolean(conceptId) }));
  return (
    <ListField
      {...list}
      labelKey="name"
      mandatory={false}
      mode={choice.formulation === '' ? undefined : { name: choice.formulation }}
      // Many drugs have no formulation, so an empty list needs no retry.
      retry={list.isEmpty ? undefined : list.retry}
      setMode={({ name }) => change({ formulation: name })}
      title="Formulation(Tablet/Capsule/Injection)"
    />
  );
}

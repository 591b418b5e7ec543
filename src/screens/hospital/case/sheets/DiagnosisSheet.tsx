/*
 * Lets the clerk search for a diagnosis, pick one of the results and add it to the case. The
 * search runs as a mutation whose outcome goes into the state held by `useKept`, so the results
 * are still there when the sheet is opened again. ADD works once a real diagnosis is chosen.
 */
import { useMutation } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { CheckBoxComponent } from '@/components/fields/CheckBoxComponent';
import { DropdownDiagnosis } from '@/components/fields/Dropdown';
import { Obstacle } from '@/services/failures';
import type { Diagnosis } from '@/services/replies/caseReplies';
import { riru } from '@/services/riru';
import { entriesOf } from '@/settings/helpers';
import { nextNumber } from '../edits';
import { told } from '../facts/queries';
import { useKept } from '../useKept';
import { AddSheet, type SheetProps } from './AddSheet';
import { diagnosisRecord } from './records';
import { SearchField } from './SearchField';

interface DiagnosisChoice {
  text: string;
  found: readonly Diagnosis[];
  chosen: Diagnosis | undefined;
  isSecondary: boolean;
}

const blank: DiagnosisChoice = { text: '', found: [], chosen: undefined, isSecondary: false };

const SOUGHT = 'Diagnosis';
const SELECTED = 'Selected Diagnosis';

async function diagnosesLike(diagnosisdesc: string): Promise<readonly Diagnosis[]> {
  const { results } = await riru.getDiagnosisList({ diagnosisdesc });
  const found = typeof results === 'string' ? [] : entriesOf(results);
  if (found.length === 0) {
    // A text in `results` is the server's own message. 'Too many results' is shown as it is, while
    // an empty text, like an empty list, becomes 'Data Not Found'.
    const words = typeof results === 'string' ? results : '';
    throw new Obstacle('ERROR', words || 'Data Not Found', { button: 'Ok' });
  }
  return found;
}

export function DiagnosisSheet({ at, onClose }: SheetProps): ReactElement {
  const [{ text, found, chosen, isSecondary }, change] = useKept(at.kept, 'diagnosis', blank);
  const { mutate } = useMutation({
    mutationFn: diagnosesLike,
    // The first result is chosen at once, unless this kind of case leaves the choice open.
    onSuccess: (results) =>
      change({ found: results, chosen: at.kind.choosesNoDiagnosis ? undefined : results[0] }),
    // Without this, a diagnosis from an earlier search could still be added after a failed one.
    // The typed text stays, so it can be corrected.
    onError: () => change({ found: [], chosen: undefined }),
    meta: told,
  });
  const add = (diagnosis: Diagnosis): void => {
    const record = diagnosisRecord(nextNumber(at.rows.diagnosis), diagnosis, isSecondary);
    at.edit({ type: 'add', list: 'diagnosis', record });
    // Clears the text, the choice and the secondary mark but keeps the results, so another
    // diagnosis from the same search can be added next.
    change({ ...blank, found });
  };
  // An entry called 'Select' counts as no choice: ADD stays disabled, and the sheet names the
  // selection as the next field.
  const whole = chosen?.diagnosis_desc === 'Select' ? undefined : chosen;
  return (
    <AddSheet
      missing={whole ? [] : [found.length > 0 ? SELECTED : SOUGHT]}
      onAdd={whole && (() => add(whole))}
      onClose={onClose}
      title="Diagnosis Details"
    >
      <SearchField
        onSearch={mutate}
        setText={(typed) => change({ text: typed })}
        text={text}
        title={SOUGHT}
      />
      <DropdownDiagnosis
        isObjVal
        items={found}
        labelKey="diagnosis_desc"
        mode={chosen}
        setMode={(diagnosis) => change({ chosen: diagnosis })}
        title={SELECTED}
        withSearch
      />
      <CheckBoxComponent
        isChecked={isSecondary}
        label="Secondary Diagnosis"
        setChecked={(checked) => change({ isSecondary: checked })}
      />
    </AddSheet>
  );
}

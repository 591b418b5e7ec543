/*
 * Shows the form of the chosen discharge type, and nothing until a type is chosen. If that type
 * has a letter, the button to download it appears under the title as soon as its content has
 * arrived.
 */
import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { idsOf } from '../edits';
import { DynamicForms } from '../forms/DynamicForms';
import { waysOut } from '../forms/discharge';
import type { SectionProps } from '../useCase';
import { Letter } from './Letter';
import { letter } from './queries';

/** The form of the chosen discharge type. */
export function DischargeForm({ at }: SectionProps): ReactElement | null {
  const { form } = at.discharge;
  const { person = {} } = at.facts;
  const treatments = idsOf(at.rows.treatments, 'procedurecode');
  // The letter is requested for the treatments' codes, so it isn't asked for while there are none.
  const hasLetter = Boolean(form && waysOut[form.formid]?.hasLetter) && treatments.length > 0;
  const { data: content } = useQuery({ ...letter(person, treatments), enabled: hasLetter });
  return form ? (
    <DynamicForms
      isSaved={form.isSaved}
      key={form.formid}
      onEdit={form.edit}
      onSave={form.save}
      open={form.open}
      underTitle={hasLetter && content ? <Letter content={content} /> : undefined}
    />
  ) : null;
}

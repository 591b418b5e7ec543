/*
 * Lets a clerk pick an investigation, loads the form that belongs to it and adds both as one
 * record. The choice is held in `at.kept` instead of local state. Adding is asynchronous: the
 * choice is cleared, a repetition is refused, the form is fetched, and only then is the list
 * edited.
 */
import type { ReactElement } from 'react';
import { ListField } from '@/components/fields/ListField';
import { showAlert } from '@/services/alerts';
import { queryClient } from '@/services/queries';
import type { Investigation } from '@/services/replies/caseReplies';
import { isSameId } from '@/settings/helpers';
import { nextNumber } from '../edits';
import { investigationForm, silent } from '../facts/queries';
import { investigationRecord } from '../follow';
import { useKept } from '../useKept';
import { AddSheet, type SheetProps } from './AddSheet';

const INVESTIGATION = 'Post Operative Investigation';

const none: { chosen: Investigation | undefined } = { chosen: undefined };

/** Adds an investigation that was made after the operation. */
export function InvestigationSheet({ at, onClose }: SheetProps): ReactElement {
  const [{ chosen }, change] = useKept(at.kept, 'investigation', none);
  const { careplanid, forms } = at.facts;
  // Only rows of origin 'added' count, both for the check for a repetition and for the next
  // number.
  const added = at.rows.investigations.filter(({ origin }) => origin === 'added');
  const add = async (one: Investigation): Promise<void> => {
    // Cleared before anything is awaited, so the field is empty after a refusal as well as while
    // the form loads.
    change(none);
    if (added.some(({ record }) => isSameId(record.id, one.investigationid))) {
      await showAlert('ERROR', 'Selected Post Operative Investigation is already added.', ['Ok']);
      return;
    }
    const { formStatus } = at.kind;
    const templates = forms?.investigationTemplates ?? [];
    const code = one.investigationcode;
    // The key holds every argument of `investigationForm`, so a form cached for one code or status
    // isn't used for another. If the query fails, `at.edit` isn't reached and no row is added.
    const form = await queryClient.query({
      queryKey: ['investigation form', careplanid, formStatus, templates, code],
      queryFn: () => investigationForm(careplanid, formStatus, templates, code),
      meta: { ...silent, overlay: true },
    });
    const record = investigationRecord(nextNumber(added), one, form);
    at.edit({ type: 'add', list: 'investigations', record });
  };
  return (
    <AddSheet
      missing={chosen ? [] : [INVESTIGATION]}
      onAdd={chosen && (() => void add(chosen))}
      onClose={onClose}
      title="Add Post Operative Investigation"
    >
      <ListField
        {...at.claim.investigations}
        labelKey="investigation"
        mode={chosen}
        setMode={(investigation) => change({ chosen: investigation })}
        title={INVESTIGATION}
        withSearch
      />
    </AddSheet>
  );
}

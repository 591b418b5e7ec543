/*
 * Lets a clerk pick one implant from the offered list and adds it to the rows of the case. The
 * choice lives in local state. A press on the button turns it into a numbered record, which
 * reaches the list through `at.edit` unless the same implant is there already.
 */
import { type ReactElement, useState } from 'react';
import { ListField } from '@/components/fields/ListField';
import { showAlert } from '@/services/alerts';
import type { Implant } from '@/services/replies/caseReplies';
import { isSameId } from '@/settings/helpers';
import { nextNumber } from '../edits';
import { AddSheet, type SheetProps } from './AddSheet';
import { implantRecord } from './records';

const IMPLANT = 'Implant';

export function ImplantSheet({ at, onClose }: SheetProps): ReactElement {
  const [chosen, choose] = useState<Implant>();
  const { implants } = at.rows;
  const add = (implant: Implant): void => {
    const record = implantRecord(nextNumber(implants), implant);
    // An implant counts as repeated by its id alone, so its row number and quantity play no part.
    if (implants.some((row) => isSameId(row.record.id, record.id))) {
      void showAlert('ERROR', 'Selected Implant is already added.', ['Ok']);
    } else {
      at.edit({ type: 'add', list: 'implants', record });
    }
  };
  return (
    <AddSheet
      missing={chosen ? [] : [IMPLANT]}
      onAdd={chosen && (() => add(chosen))}
      onClose={onClose}
      title="Implant Details"
    >
      <ListField
        {...at.offers.implants}
        labelKey="implants"
        mode={chosen}
        setMode={choose}
        title={IMPLANT}
        withSearch
      />
    </AddSheet>
  );
}

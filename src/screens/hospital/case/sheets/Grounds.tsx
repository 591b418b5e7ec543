import type { ReactElement } from 'react';
import { ListField } from '@/components/fields/ListField';
import { RowFile } from '@/features/caseRows/RowList';
import type { Reason } from '@/services/replies/hospitalReplies';
import { hasFile } from '@/settings/helpers';
import type { FileAttachment } from '@/settings/records';
import { useReasons } from '../facts/useReasons';
import type { CaseKind } from '../kinds/kind';
import { FILE } from '../rows/rowKinds';
import type { Case } from '../useCase';

/** Why a treatment is added after the payer has approved others: a reason, and a file if the hospital has one. */
export interface Grounds {
  reason: Reason | undefined;
  file: FileAttachment | undefined;
}

export const noGrounds: Grounds = { reason: undefined, file: undefined };

/** The reason and the file as the servers take them, within the record of the treatment. */
export const groundsRecord = ({ reason, file }: Grounds) => ({
  attachments: hasFile(file) ? file : null,
  reasons: reason?.reasondesc ?? null,
  reasoncode: reason?.reasoncode ?? null,
});

interface Props extends Pick<NonNullable<CaseKind['grounds']>, 'action' | 'title'> {
  at: Case;
  grounds: Grounds;
  change: (part: Partial<Grounds>) => void;
}

export const GroundsFields = ({ at, action, title, grounds, change }: Props): ReactElement => (
  <>
    <ListField
      {...useReasons(at.facts.careplanid, 'PREAUTH', action)}
      labelKey="reasondesc"
      mode={grounds.reason}
      setMode={(reason) => change({ reason })}
      title={title}
    />
    <RowFile onFile={(file) => change({ file })} record={grounds.file} title={FILE} />
  </>
);

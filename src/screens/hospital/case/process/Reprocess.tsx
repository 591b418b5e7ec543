/*
 * Sets up `ProcessFoot` for a reprocess and puts the payer's word above the reason. It passes no
 * `more`, so no fields are added to the usual ones.
 */
import type { ReactElement } from 'react';
import { constantStrings } from '@/settings/buttonLabels';
import { PayersWord } from '../sections/PayersWord';
import type { SectionProps } from '../useCase';
import { ProcessFoot, type ProcessKind } from './ProcessFoot';

/**
 * `process` also selects the reasons on offer and names the waiting input.
 */
const reprocess: ProcessKind = {
  process: 'REPROCESS',
  title: 'Reprocess Remarks',
  hasReasonSearch: true,
  button: constantStrings.initiate_reprocess,
  sent: 'Re-Process request has been submitted successfully',
};

/** Asks the payer to look at a refused claim again. */
export const Reprocess = ({ at }: SectionProps): ReactElement => (
  <ProcessFoot at={at} kind={reprocess}>
    <PayersWord at={at} title="refusalReason" />
  </ProcessFoot>
);

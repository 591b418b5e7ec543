import type { ReactElement } from 'react';
import { ResultSheet } from '@/components/ResultSheet';
import { startAgainAt } from '@/services/navigation';

/** Ends what was sent for a patient. The way back would lead to where it could be sent again. */
export const SentSheet = ({ message, open }: { message: string; open: boolean }): ReactElement => (
  <ResultSheet
    button="OKAY"
    message={message}
    onClose={() => startAgainAt('DashboardScreen')}
    open={open}
  />
);

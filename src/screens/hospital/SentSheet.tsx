import type { ReactElement } from 'react';
import { ResultSheet } from '@/components/ResultSheet';
import { startAgainAt } from '@/services/navigation';

/**
 * Says that a request was sent, and leads to the dashboard. The clerk can't go back to the form, where they could send
 * it again.
 */
export const SentSheet = ({ message, open }: { message: string; open: boolean }): ReactElement => (
  <ResultSheet
    button="OKAY"
    message={message}
    onClose={() => startAgainAt('DashboardScreen')}
    open={open}
  />
);

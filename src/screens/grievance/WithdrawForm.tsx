import { useMutation } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { CallFailure } from '@/services/failures';
import { zelvo } from '@/services/zelvo';
import { ReasonForm } from './ReasonForm';

interface Props {
  number: string;
  onClose: () => void;
  /** Reads the grievance anew. */
  refresh: () => void;
}

/** Takes a grievance back, in the name of whoever filed it. */
export function WithdrawForm({ number, onClose, refresh }: Props): ReactElement {
  const strings = useStrings();
  const [reason, setReason] = useState('');
  const { mutate: withdraw } = useMutation({
    mutationFn: async () => {
      const { mobileNumber } = await zelvo.getMnumberById({ grievanceId: number });
      await zelvo.Withdrawapi({
        grievanceId: number,
        withdrawreason: reason,
        applicantContactNo: mobileNumber ?? undefined,
      });
    },
    meta: { expired: 'stay' },
    onError: (error) => {
      // It may be withdrawn already: by a first try whose answer was lost, or by the officers.
      if (error instanceof CallFailure && error.kind === 'refused') {
        refresh();
      }
    },
    onSuccess: () => {
      onClose();
      refresh();
      void showAlert(strings.WithdrawnSuccessfully, '', [strings.okay]);
    },
  });
  return (
    <ReasonForm
      button={strings.Withdraw}
      label={strings.WithdrawRemarks}
      onClose={onClose}
      onSend={withdraw}
      setText={setReason}
      text={reason}
      title={strings.WithdrawGrievance}
    />
  );
}

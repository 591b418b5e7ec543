/*
 * Asks for a reason and withdraws a grievance with it. The reason lives only in this component,
 * and the form closes only on success, so after a failure the text is still there for another try.
 */
import { useMutation } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { zelvo } from '@/services/zelvo';
import { inOneLine } from '@/settings/helpers';
import { doubt, outdate } from './queries';
import { ReasonForm } from './ReasonForm';

interface Props {
  number: string;
  onClose: () => void;
}

/** Withdraws a grievance, in the name of the person who filed it. */
export function WithdrawForm({ number, onClose }: Props): ReactElement {
  const strings = useStrings();
  const [reason, setReason] = useState('');
  const { mutate: withdraw } = useMutation({
    mutationFn: async () => {
      // This has to come first, because the withdrawal carries the number. If the lookup fails,
      // the withdrawal is not sent; if it gives an empty number, the withdrawal goes without one.
      const { mobileNumber } = await zelvo.getMnumberById({ grievanceId: number });
      await zelvo.Withdrawapi({
        grievanceId: number,
        withdrawreason: inOneLine(reason),
        applicantContactNo: mobileNumber || undefined,
      });
    },
    meta: { expired: 'stay' },
    onError: (error) => doubt(number, error),
    onSuccess: () => {
      outdate(number);
      onClose();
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

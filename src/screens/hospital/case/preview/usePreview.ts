/*
 * Runs the check and the submission of a preview as two separate mutations. The success of the
 * first unlocks the second, and a failure leaves its own step open to be repeated.
 */
import { useMutation } from '@tanstack/react-query';
import { showAlert } from '@/services/alerts';
import { Obstacle } from '@/services/failures';
import { once, staysOpen } from '@/services/queries';
import { objectionsIn } from '../../objections';
import { submitWithoutDrafts } from '../drafts';
import { dropUnsent } from '../useUnsent';
import type { Preview, PreviewKind } from './previewKinds';

/** Checks a request, then sends it. The clerk can repeat each of the two after a failure. */
export function usePreview<Payload>(kind: PreviewKind<Payload>, preview: Preview<Payload>) {
  const checking = useMutation({
    mutationFn: async () => {
      // A kind without a check counts as having no objections.
      const objections = objectionsIn(kind.check ? await kind.check(preview) : []);
      if (objections !== '') {
        // Throwing makes the mutation fail, so `isSuccess` stays false and the button goes on
        // offering the check.
        throw new Obstacle('Alert', objections);
      }
      await showAlert('Alert', 'Validated successfully', ['Ok']);
    },
    meta: staysOpen,
  });
  const sending = useMutation({
    mutationFn: async () => {
      const { registrationid } = preview.selectedBeneficiaryData;
      await submitWithoutDrafts(registrationid, () => kind.send(preview));
      // Reached only after a successful submission, so a failed one keeps the unsent input of this
      // place.
      dropUnsent(preview.place);
    },
    meta: staysOpen,
  });
  return {
    isChecked: !kind.check || checking.isSuccess,
    isSent: sending.isSuccess,
    check: once(() => checking.mutate()),
    send: once(() => sending.mutate()),
  };
}

/*
 * Sends the cancellation of a registration or of a pre-authorisation, whichever `process` in the
 * store names. The case number and the reasons come from the store, while the chosen reason and
 * the remarks are local state that `ReasonAndRemarks` changes part by part. A press on the button
 * sends both, and only a success refreshes the parent and closes the form.
 */
import { useMutation } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { useAppState } from '@/Store/store';
import { once } from '@/services/queries';
import type { Reason } from '@/services/replies/hospitalReplies';
import { riru } from '@/services/riru';
import { constantStrings } from '@/settings/buttonLabels';
import { entriesOf } from '@/settings/helpers';
import type { Listed } from '@/settings/records';
import { space } from '@/settings/theme';
import { type Explanation, ReasonAndRemarks } from './ReasonAndRemarks';

interface Props {
  open: boolean;
  /**
   * The form passes the opposite of `open`, so it closes only if the parent gives it the current
   * value.
   */
  setOpen: (open: boolean) => void;
  /** Called once the case is cancelled. */
  handleRefresh: () => void;
}

/**
 * Cancels the case in `SelectedWorklist` for one of the reasons in `reasonResponse`. The screen that opens this form
 * has to fill both first.
 */
export function CancelRegistration({ open, setOpen, handleRefresh }: Props): ReactElement {
  const { process, reasonslist } = useAppState('reasonResponse');
  const { registrationid } = useAppState('SelectedWorklist');
  // Both parts start empty, which keeps the cancel button disabled until each is filled.
  const [explanation, setExplanation] = useState<Explanation>({ reason: undefined, remarks: '' });
  const { reason, remarks } = explanation;
  // Any other value of `process` leads to the pre-authorisation call and title.
  const registration = process === 'REGISTRATION';
  const close = (): void => setOpen(!open);
  const { mutate: cancel } = useMutation({
    mutationFn: () => {
      // The optional access only satisfies the type, since the button is disabled without a
      // reason.
      const reasoncodes = reason?.reasoncode;
      return registration
        ? riru.cancelRegistrationAPI({
            cancelrequest: [
              { registrationids: registrationid, remarksandreasons: { remarks, reasoncodes } },
            ],
          })
        : riru.cancelPreauthAPI({
            casenumber: registrationid,
            remarks,
            process: 'PREAUTH',
            reasoncodes,
          });
    },
    meta: { expired: 'login' },
    // After a failure the form stays open with its reason and remarks, ready for another try.
    onSuccess: () => {
      handleRefresh();
      close();
    },
  });
  return (
    <View style={styles.form}>
      <ReasonAndRemarks
        change={(part) => setExplanation({ ...explanation, ...part })}
        explanation={explanation}
        longest={100}
        reasons={{ items: entriesOf(reasonslist as Listed<Reason>) }}
      />
      <Button
        disabled={!reason || remarks === ''}
        onPress={once(() => cancel())}
        title={registration ? 'CANCEL REGISTRATION' : 'CANCEL PRE-AUTH'}
      />
      <Button kind="outline" onPress={close} title={constantStrings.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: space.large },
});

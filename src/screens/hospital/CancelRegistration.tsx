import { useMutation } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { CustomMultilineTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { Dropdown } from '@/components/fields/Dropdown';
import { useAppState } from '@/Store/store';
import { riru } from '@/services/riru';
import { constantStrings } from '@/settings/buttonLabels';
import type { Identifier, Maybe } from '@/settings/records';
import { space } from '@/settings/theme';

interface Reason {
  reasoncode?: Maybe<Identifier>;
  reasondesc?: Maybe<string>;
}

interface Props {
  open: boolean;
  setOpen: (open: boolean) => void;
  /** Called once the case is cancelled. */
  handleRefresh: () => void;
}

const LONGEST = 100;

/** Cancels the case that the host has put into the app's state, for one of the reasons that it has fetched. */
export function CancelRegistration({ open, setOpen, handleRefresh }: Props): ReactElement {
  const { process, reasonslist } = useAppState('reasonResponse');
  const { registrationid } = useAppState('SelectedWorklist');
  const [reason, setReason] = useState<Reason>({ reasondesc: 'Select' });
  const [remarks, setRemarks] = useState('');
  const registration = process === 'REGISTRATION';
  const close = (): void => setOpen(!open);
  const { mutate: cancel } = useMutation({
    mutationFn: () => {
      const reasoncodes = reason.reasoncode;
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
    onSuccess: () => {
      handleRefresh();
      close();
    },
  });
  return (
    <View style={styles.form}>
      <Dropdown
        isObjVal
        items={(reasonslist ?? []) as Reason[]}
        labelKey="reasondesc"
        mandatory
        mode={reason}
        setMode={setReason}
        title="Select Reason"
      />
      <View>
        <CustomMultilineTextInputWithTitle
          hideCharCount
          mandatory
          maxCharaterAllowed={LONGEST}
          placeholder="Type Here"
          setText={setRemarks}
          text={remarks}
          textInputHeight={96}
          title="Remarks"
        />
        <View style={styles.note}>
          <AppText kind="small" style={styles.allowed} tone="quiet">
            Only ()?,./ special characters are allowed
          </AppText>
          <AppText kind="small" tone="quiet">
            {remarks.length}/{LONGEST}
          </AppText>
        </View>
      </View>
      <Button
        disabled={reason.reasondesc === 'Select' || remarks === ''}
        onPress={cancel}
        title={registration ? 'CANCEL REGISTRATION' : 'CANCEL PRE-AUTH'}
      />
      <Button kind="outline" onPress={close} title={constantStrings.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: space.large },
  note: { flexDirection: 'row', gap: space.small },
  allowed: { flex: 1 },
});

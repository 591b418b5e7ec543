/*
 * Shows a form for a new password in a dialog and, once the change went through, a result sheet in
 * its place. The entries, the sending and the outcome live in useNewPassword, while the parent
 * decides whether anything is open. Both views share the parent's flag, so closing either one goes
 * through the same callback.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { SendButton, useMissing } from '@/components/fields/MissingInfo';
import { PrimaryModal } from '@/components/PrimaryModal';
import { ResultSheet } from '@/components/ResultSheet';
import { useAppState } from '@/Store/store';
import { constantStrings } from '@/settings/buttonLabels';
import { space } from '@/settings/theme';
import { NewPasswordFields } from './accounts/NewPasswordFields';
import { passwordGaps } from './accounts/newPassword';
import { useNewPassword } from './accounts/useNewPassword';

interface Props {
  show: boolean;
  /** Called with false when the form should close. */
  setShowChangePassword: (show: boolean) => void;
}

/** Sets a new password for the logged-in user. */
export function ChangePassword({ show, setShowChangePassword }: Props): ReactElement {
  // The transaction comes from validateResponse here, whereas ForgotPassword takes it from
  // initResponse, because there the login is not finished yet.
  const { transactionid } = useAppState('validateResponse');
  const { entries, change, send, isChanged } = useNewPassword(transactionid);
  const missing = useMissing(passwordGaps, entries);
  // isChanged swaps the form for the result instead of laying one over the other, so two dialogs
  // are never open at once.
  return isChanged ? (
    <ResultSheet
      button="OKAY"
      message="Your password has been changed successfully"
      onClose={() => setShowChangePassword(false)}
      open={show}
    />
  ) : (
    <PrimaryModal
      childView={
        <View style={styles.form}>
          <NewPasswordFields
            change={change}
            entries={entries}
            mismatch="Password deosn't match"
            retypeTitle="Re-type Password"
          />
        </View>
      }
      footer={<SendButton missing={missing} onPress={send} title={constantStrings.change_pwd} />}
      open={show}
      setOpen={setShowChangePassword}
      title="Change Password"
    />
  );
}

const styles = StyleSheet.create({ form: { gap: space.large } });

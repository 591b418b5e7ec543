/*
 * Shows one-time password entries, file pickers with their read-only tags, and pop-ups.
 * FilesSection lays them out, on a light and on a dark ground. A picked file passes through
 * attachmentFromPick into the state of Files, and from there to the pickers and tags at once. The
 * pop-ups take part of their input from the app's store, which has to be filled before they open.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OnGround } from '@/components/AppText';
import { Button } from '@/components/Button';
import {
  CustomAudioVideoFilePicker,
  CustomFilePicker,
  CustomImagePicker,
} from '@/components/fields/CustomFilePicker';
import { OtpEntry } from '@/components/fields/OtpEntry';
import { useCountdown } from '@/components/fields/useCountdown';
import { PrimaryModal } from '@/components/PrimaryModal';
import {
  AttachmentTag,
  CustomFileTag,
  CustomTextTag,
  RadioButtonTag,
} from '@/components/ReadOnlyTag';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { CancelRegistration } from '@/screens/hospital/CancelRegistration';
import { VerifyOTPPopup } from '@/screens/hospital/VerifyOTPPopup';
import { attachmentFromPick, type FileAnswer, showAttachment } from '@/services/attachments';
import { constants } from '@/settings/constants';
import type { FileAttachment } from '@/settings/records';
import { space, themeColors } from '@/settings/theme';

/**
 * A locked entry starts with a code already filled in, an open one starts empty. Asking for a new
 * code restarts the countdown at 90 seconds, whatever number of seconds it began with.
 */
function Code({ seconds, locked = false }: { seconds: number; locked?: boolean }): ReactElement {
  const strings = useStrings();
  const [text, setText] = useState(locked ? '481920' : '');
  const [secondsLeft, restart] = useCountdown(seconds);
  return (
    <OtpEntry
      disableEditing={locked}
      onResend={() => restart(90)}
      secondsLeft={secondsLeft}
      setText={setText}
      text={text}
      title={strings.enterBenAadhaarOTP}
    />
  );
}

/**
 * Options for audio and video picks: their own size limit from the constants and an empty list of
 * documents.
 */
const clips = { documents: [], largest: constants.allowedAudioVideoFileSize };

function Files(): ReactElement {
  const [attachment, setAttachment] = useState<FileAttachment>({});
  // An answer with a "name" property is converted with the options for clips, any other with the
  // defaults. If the conversion gives null or undefined, the attachment from before the pick is
  // kept, so a pick without a result does not empty the fields.
  const keep = async (answer: FileAnswer): Promise<void> =>
    setAttachment((await attachmentFromPick(answer, 'name' in answer ? clips : {})) ?? attachment);
  // All the pickers and tags below get this same object, so a file picked in one of them shows in
  // the others. Until then the attachment is empty and the file name is ''.
  const file = {
    attachment,
    fileName: attachment.attachmentname ?? '',
    setFile: keep,
    showFile: showAttachment,
  };
  return (
    <View style={styles.files}>
      <CustomFilePicker {...file} mandatory title="Birth Certificate" />
      <CustomFilePicker {...file} disableEditing title="Locked" />
      <CustomAudioVideoFilePicker {...file} title="Upload Audio/Video" />
      <CustomImagePicker {...file} />
      <CustomFileTag {...file} title="Attachment" />
      <AttachmentTag {...file} title="Attachment" />
    </View>
  );
}

/** One-time passwords, files and pop-ups. */
export function FilesSection(): ReactElement {
  // The entries that start at 180 show a running countdown, those at 0 one that has ended. The
  // text tags get 0 and '' to show how a zero and an empty value look.
  return (
    <View style={styles.section}>
      <Code seconds={180} />
      <Code locked seconds={0} />
      <OnGround ground="dark">
        <View style={styles.dark}>
          <Code seconds={180} />
          <Code seconds={0} />
        </View>
      </OnGround>
      <Files />
      <PopUps />
      <CustomTextTag text={0} title="Quantity" />
      <CustomTextTag text="" title="Remarks" />
      <RadioButtonTag label="Admission Type" selectedItem="PLANNED" />
      <Button
        onPress={() => showAttachment('data:application/pdf;base64,bm90IGEgUERG')}
        title="Damaged file"
      />
    </View>
  );
}

function PopUps(): ReactElement {
  // A single state names the open pop-up, so two can never be open at once.
  const [open, setOpen] = useState<'otp' | 'cancel' | 'files' | 'none'>('none');
  const [verified, setVerified] = useState(false);
  // Takes no argument and always closes. The modals accept it as setOpen, and a value they pass is
  // ignored.
  const close = (): void => setOpen('none');
  // Returns a press handler for one process and one registration. Calling it while rendering is
  // harmless, as the store is not touched until the button is pressed.
  const cancelling = (process: string, registrationid: string) => () => {
    const reasonslist = [
      { reasoncode: 'R1', reasondesc: 'Patient not willing for treatment' },
      { reasoncode: 'R2', reasondesc: 'Registered twice' },
    ];
    // CancelRegistration gets neither the reasons nor the registration as props, so they go
    // through the store. Both are dispatched before the pop-up opens, so they are in place at its
    // first render. They stay in the store after it closes.
    store.dispatch(actions.saveReasonResponse({ process, reasonslist }));
    store.dispatch(actions.saveSelectedWorklist({ registrationid }));
    setOpen('cancel');
  };
  return (
    <>
      <Button onPress={() => setOpen('otp')} title={verified ? 'Verified' : 'Verify a number'} />
      <Button onPress={cancelling('REGISTRATION', '1000007701')} title="Cancel a registration" />
      <Button onPress={cancelling('PREAUTH', '1000007702')} title="Cancel a pre-authorization" />
      <Button onPress={() => setOpen('files')} title="Files in a sheet" />
      <PrimaryModal childView={<Files />} open={open === 'files'} setOpen={close} title="Files" />
      <PrimaryModal
        childView={
          <VerifyOTPPopup
            countDown={10}
            mobileNumber="9000000021"
            setIsMobileVerified={setVerified}
            setOpenMobileVerify={close}
            verifyOTPResponse={{ transactionid: 'none' }}
          />
        }
        open={open === 'otp'}
        setOpen={close}
        title="Verify OTP"
      />
      <PrimaryModal
        childView={<CancelRegistration handleRefresh={() => undefined} open setOpen={close} />}
        open={open === 'cancel'}
        setOpen={close}
        title="Cancel Registration"
      />
    </>
  );
}

const styles = StyleSheet.create({
  files: { gap: space.large },
  section: { gap: space.large, padding: space.medium },
  dark: { backgroundColor: themeColors.color1, gap: space.large, padding: space.large },
});

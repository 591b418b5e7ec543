/*
 * Shows a modal sheet with the captcha field, a button to proceed and a button to cancel. The
 * typed text lives in the shared captcha state, not in the sheet, so `onProceed` passes nothing
 * and the search reads the text from that state.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { NextGap } from '@/components/fields/MissingInfo';
import { PrimaryModal } from '@/components/PrimaryModal';
import { useTouchPause } from '@/components/TouchPause';
import { useStrings } from '@/Store/useStrings';
import { space } from '@/settings/theme';
import { CaptchaBox } from './CaptchaBox';
import type { CaptchaState } from './useCaptcha';

interface Props {
  captcha: CaptchaState;
  /** True while a search waits for its captcha. */
  open: boolean;
  onProceed: () => void;
  onCancel: () => void;
}

/** The sheet that asks for a captcha when a search was not started from the form. Each search needs a new captcha. */
export function CaptchaGate({ captcha, open, onProceed, onCancel }: Props): ReactElement {
  const strings = useStrings();
  const pauseTouch = useTouchPause();
  // Touches are paused before the parent is told to close the sheet, so the pause is already
  // requested when `open` changes.
  const cancel = (): void => {
    pauseTouch();
    onCancel();
  };
  // A picture that failed to load is still an object, so the field with its refresh stays on
  // screen while the button to proceed is disabled. Text made only of spaces counts as empty.
  return (
    <PrimaryModal
      childView={
        <View style={styles.content}>
          {captcha.captcha && <CaptchaBox {...captcha} />}
          {captcha.hasNoPicture && <NextGap missing={[strings.getNewPicture]} />}
          <Button
            disabled={captcha.hasNoPicture || captcha.typed.trim() === ''}
            onPress={onProceed}
            title={strings.proceed}
          />
          <Button kind="outline" onPress={cancel} title={strings.cancel} />
        </View>
      }
      hideCloseButton
      open={open}
      title={strings.enterCaptcha}
    />
  );
}

const styles = StyleSheet.create({ content: { gap: space.medium } });

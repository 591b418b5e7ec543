import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { NextGap } from '@/components/fields/MissingInfo';
import { PrimaryModal } from '@/components/PrimaryModal';
import { useStrings } from '@/Store/useStrings';
import { space } from '@/settings/theme';
import { CaptchaBox } from './CaptchaBox';
import type { CaptchaState } from './useCaptcha';

interface Props {
  captcha: CaptchaState;
  /** A search waits for its captcha. */
  open: boolean;
  onProceed: () => void;
  onCancel: () => void;
}

/** Every search needs a captcha of its own, also where no form stands to type it in. */
export function CaptchaGate({ captcha, open, onProceed, onCancel }: Props): ReactElement {
  const strings = useStrings();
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
          <Button kind="outline" onPress={onCancel} title={strings.cancel} />
        </View>
      }
      hideCloseButton
      open={open}
      title={strings.enterCaptcha}
    />
  );
}

const styles = StyleSheet.create({ content: { gap: space.medium } });

import { type ReactElement, useEffect, useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { useStrings } from '@/Store/useStrings';
import { space } from '@/settings/theme';
import { AppText } from './AppText';
import { Button } from './Button';
import { PrimaryModal } from './PrimaryModal';
import { useTouchPause } from './TouchPause';

const pictures = {
  success: images.Sucess,
  pending: images.proccessing_new,
  failure: images.Rejected_new,
  ineligible: images.YexaFailed,
} as const;

interface Props {
  open: boolean;
  /** `pending`: sent, but not approved yet. `ineligible`: the scheme is not for this person. */
  outcome?: keyof typeof pictures | undefined;
  message: string;
  /** "Okay" where the screen says nothing else. */
  button?: string | undefined;
  onClose: () => void;
}

/** What has become of a request. Only its button leads on. */
export function ResultSheet({
  open,
  outcome = 'success',
  message,
  button,
  onClose,
}: Props): ReactElement {
  const { okay } = useStrings();
  const pauseTouch = useTouchPause();
  const isRead = useRef(false);
  useEffect(() => {
    if (open) {
      isRead.current = false;
    }
  }, [open]);
  // The sheet takes a while to slide away, and a second tap would close the page below it.
  const close = (): void => {
    if (!isRead.current) {
      isRead.current = true;
      pauseTouch();
      onClose();
    }
  };
  return (
    <PrimaryModal
      childView={
        <View style={styles.result}>
          <Image
            accessible={false}
            resizeMode="contain"
            source={pictures[outcome]}
            style={styles.picture}
          />
          <AppText accessibilityLiveRegion="polite" align="center" selectable strong>
            {message}
          </AppText>
        </View>
      }
      footer={<Button onPress={close} title={button ?? okay} />}
      hideCloseButton
      open={open}
    />
  );
}

const styles = StyleSheet.create({
  result: { alignItems: 'center', gap: space.large },
  picture: { height: 184, width: 184 },
});

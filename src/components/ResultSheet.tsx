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
  /** `pending`: something was sent, but is not approved yet. `ineligible`: the scheme is not for this person. */
  outcome?: keyof typeof pictures | undefined;
  message: string;
  /** The title of the button. Without it, the title is "Okay". */
  button?: string | undefined;
  onClose: () => void;
}

/** Tells the person how an action has ended. Only the button closes the sheet. */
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
  // The sheet takes a moment to slide away. A second tap on its button would close the page below too.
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

import type { ReactElement, ReactNode } from 'react';
import { Modal, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStrings } from '@/Store/useStrings';
import { border, colors, radius, space, touch } from '@/settings/theme';
import { AboveKeyboard } from './AboveKeyboard';
import { AppText, OnGround } from './AppText';
import { ScrollPage } from './NextStep';

interface Props {
  open: boolean;
  /** Called with false when the handle is tapped. */
  setOpen?: (open: boolean) => void;
  childView: ReactNode;
  /** Stays in sight below the content, however long that is. */
  footer?: ReactNode | undefined;
  title?: string | undefined;
  /** Hides the handle. Only the buttons of the content can close the sheet then. */
  hideCloseButton?: boolean;
  /** The sheet opens at the `NextStep` in its content. Without this, it opens at its top. */
  opensAtStep?: boolean;
  /** Called before `setOpen` when the person closes the sheet by its handle. */
  additionalCloseAction?: () => void;
}

const nothing = (): void => undefined;

/** The bottom sheet of the app. Neither a tap beside it nor the back key closes it. */
export function PrimaryModal({
  open,
  setOpen,
  childView,
  footer,
  title,
  hideCloseButton = false,
  opensAtStep = false,
  additionalCloseAction,
}: Props): ReactElement {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const strings = useStrings();
  return (
    <Modal
      animationType="slide"
      onRequestClose={nothing}
      statusBarTranslucent
      transparent
      visible={open}
    >
      <OnGround ground="light">
        <AboveKeyboard style={styles.backdrop}>
          <View
            accessibilityViewIsModal
            style={[styles.sheet, { maxHeight: height * 0.75, paddingBottom: bottom }]}
          >
            {hideCloseButton ? (
              <View style={styles.noHandle} />
            ) : (
              <Pressable
                accessibilityLabel={strings.close}
                accessibilityRole="button"
                hitSlop={{ bottom: space.small, top: space.large }}
                onPress={() => {
                  additionalCloseAction?.();
                  setOpen?.(!open);
                }}
                style={styles.handleArea}
              >
                <View style={styles.handle} />
              </Pressable>
            )}
            {Boolean(title) && (
              <AppText
                accessibilityRole="header"
                kind="title"
                strong
                style={styles.title}
                tone="accent"
              >
                {title}
              </AppText>
            )}
            <ScrollPage
              contentContainerStyle={styles.content}
              opensAtTop={!opensAtStep}
              style={styles.scroll}
            >
              {childView}
            </ScrollPage>
            {footer && <View style={styles.footer}>{footer}</View>}
          </View>
        </AboveKeyboard>
      </OnGround>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: colors.backdrop, flex: 1, justifyContent: 'flex-end' },
  sheet: {
    backgroundColor: colors.surface,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    // The keyboard may leave less room than the sheet would take.
    flexShrink: 1,
    minHeight: 200,
  },
  handleArea: { alignItems: 'center', height: touch / 2, justifyContent: 'center' },
  handle: { backgroundColor: '#C4C4C4', borderRadius: radius.round, height: 4, width: 70 },
  noHandle: { height: space.wide },
  title: { paddingBottom: space.medium, paddingHorizontal: space.wide },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { paddingBottom: space.wide, paddingHorizontal: space.wide },
  footer: {
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    gap: space.medium,
    paddingBottom: space.wide,
    paddingHorizontal: space.wide,
    paddingTop: space.medium,
  },
});

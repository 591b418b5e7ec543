import { Alert, AppState } from 'react-native';

const show = (title: string, message: string, buttons: readonly string[]): Promise<number> =>
  new Promise((resolve) => {
    const open = (): void =>
      Alert.alert(
        title,
        message,
        buttons.map((text, place) => ({
          text,
          onPress: () => {
            watcher.remove();
            resolve(place);
          },
        })),
        { cancelable: false },
      );
    // Android loses a dialog that is opened behind another app, such as the messages with a code: open it again.
    const watcher = AppState.addEventListener('change', (state) => {
      if (state === 'active') {
        open();
      }
    });
    open();
  });

let last: Promise<unknown> = Promise.resolve();

/**
 * Shows the phone's own dialog, which lies above everything; settles with the place of the pressed button. One after the
 * other: Android drops an open dialog for the next one, and its caller would wait for ever.
 */
export function openDialog(
  title: string,
  message: string,
  buttons: readonly string[],
): Promise<number> {
  const answer = last.then(() => show(title, message, buttons));
  last = answer;
  return answer;
}

import { Alert, AppState } from 'react-native';

const show = (title: string, message: string, buttons: readonly string[]): Promise<number> =>
  new Promise((resolve) => {
    // Android cuts a title off after two lines, but never a message. So if there is no message, the title is shown as one.
    const [heading, words] = message.trim() === '' ? ['', title] : [title, message];
    const open = (): void =>
      Alert.alert(
        heading,
        words,
        buttons.map((text, place) => ({
          text,
          onPress: () => {
            watcher.remove();
            resolve(place);
          },
        })),
        { cancelable: false },
      );
    // Android loses a dialog that opens while another app is in front, such as the messages with a one-time password.
    // So the dialog opens again when the person comes back.
    const watcher = AppState.addEventListener('change', (state) => {
      if (state === 'active') {
        open();
      }
    });
    open();
  });

let last: Promise<unknown> = Promise.resolve();

/**
 * Shows the phone's own dialog, which lies above everything, and gives the place of the pressed button. Dialogs open
 * one after the other: Android would replace an open dialog by the next one, and its caller would wait for ever.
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

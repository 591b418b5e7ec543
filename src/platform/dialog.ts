import { Alert } from 'react-native';

/** Shows the phone's own dialog, which lies above everything; settles with the place of the pressed button. */
export const openDialog = (
  title: string,
  message: string,
  buttons: readonly string[],
): Promise<number> =>
  new Promise((resolve) => {
    Alert.alert(
      title,
      message,
      buttons.map((text, place) => ({ text, onPress: () => resolve(place) })),
      { cancelable: false },
    );
  });

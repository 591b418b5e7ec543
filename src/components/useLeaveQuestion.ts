import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import type { StringKey } from '@/settings/AppString';

type Ask = (leave: () => void) => unknown;

/** The questions of all open screens that would lose something. The last question belongs to the visible screen. */
const questions = new Set<Ask>();

/**
 * Opens another tab or another member on the same screen. If something would be lost by that, the person is asked first.
 */
export function askBeforeLeaving(leave: () => void): void {
  const ask = [...questions].at(-1);
  if (ask) {
    ask(leave);
  } else {
    leave();
  }
}

/**
 * Asks the person before they go back, or go on with `askBeforeLeaving`, if `losesWork` says that something would be
 * lost by that. `title` and `loss` are the texts of the alert. The person isn't asked when the app itself pops the
 * screen or starts again.
 */
export function useLeaveQuestion(losesWork: boolean, title: StringKey, loss: StringKey): void {
  const navigation = useNavigation();
  const strings = useStrings();
  const question = useEffectEvent(async (leave: () => void) => {
    const isSure =
      (await showAlert(strings[title], strings[loss], [strings.stay, strings.leave])) === 1;
    // A second press on "Back" waits for the same alert, and must not close the screen below too.
    if (isSure && navigation.isFocused()) {
      leave();
    }
  });
  useEffect(() => {
    if (!losesWork) {
      return;
    }
    const ask: Ask = (leave) => question(leave);
    questions.add(ask);
    const stop = navigation.addListener('beforeRemove', (event) => {
      const { action } = event.data;
      if (action.type === 'GO_BACK') {
        event.preventDefault();
        ask(() => navigation.dispatch(action));
      }
    });
    return () => {
      questions.delete(ask);
      stop();
    };
  }, [navigation, losesWork]);
}

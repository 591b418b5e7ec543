import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';

type Ask = (leave: () => void) => unknown;

/**
 * The questions of all open enrolments that have an accepted e-KYC. The last question belongs to the visible screen.
 */
const questions = new Set<Ask>();

/**
 * Opens another tab or another member on the same screen. If an e-KYC would be lost by that, the person is asked first.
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
 * Asks the person before they go back, or go on with `askBeforeLeaving`, if an e-KYC would be lost by that. It doesn't
 * ask when the app itself leaves the screen after a success, because the app then pops the screen or starts again.
 */
export function useLeaveQuestion(isProven: boolean): void {
  const navigation = useNavigation();
  const strings = useStrings();
  const question = useEffectEvent(async (leave: () => void) => {
    const { leaveEnrolment, enrolmentLost, stay, leave: go } = strings;
    const isSure = (await showAlert(leaveEnrolment, enrolmentLost, [stay, go])) === 1;
    // A second press on "Back" waits for the same alert, and must not close the screen below too.
    if (isSure && navigation.isFocused()) {
      leave();
    }
  });
  useEffect(() => {
    if (!isProven) {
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
  }, [navigation, isProven]);
}

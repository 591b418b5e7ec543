import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';

type Ask = (leave: () => void) => unknown;

/** The question of each enrolment that has an e-KYC to lose. The last one belongs to the screen in front. */
const questions = new Set<Ask>();

/** Goes on to another tab or member of the same screen. If an e-KYC would be lost by that, the person is asked first. */
export function leaveEnrolment(leave: () => void): void {
  const ask = [...questions].at(-1);
  if (ask) {
    ask(leave);
  } else {
    leave();
  }
}

/**
 * Asks before a person goes back, or on by `leaveEnrolment`, once there is an e-KYC to lose. What leaves by itself, after
 * a success, pops the screen or starts again, and isn't asked.
 */
export function useLeaveQuestion(isProven: boolean): void {
  const navigation = useNavigation();
  const strings = useStrings();
  const question = useEffectEvent(async (leave: () => void) => {
    const { leaveEnrolment, enrolmentLost, stay, leave: go } = strings;
    const isSure = (await showAlert(leaveEnrolment, enrolmentLost, [stay, go])) === 1;
    // A second press has joined the same question, and must not close the screen below too.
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

import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';

/**
 * Asks before a person goes back, once there is an e-KYC to lose. What leaves by itself, after a success,
 * pops the screen or starts again, and isn't asked.
 */
export function useLeaveQuestion(isProven: boolean): void {
  const navigation = useNavigation();
  const strings = useStrings();
  const ask = useEffectEvent(async (leave: () => void) => {
    const { leaveEnrolment, enrolmentLost, stay, leave: go } = strings;
    const isSure = (await showAlert(leaveEnrolment, enrolmentLost, [stay, go])) === 1;
    // A second press has joined the same question, and must not close the screen below too.
    if (isSure && navigation.isFocused()) {
      leave();
    }
  });
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        const { action } = event.data;
        if (isProven && action.type === 'GO_BACK') {
          event.preventDefault();
          void ask(() => navigation.dispatch(action));
        }
      }),
    [navigation, isProven],
  );
}

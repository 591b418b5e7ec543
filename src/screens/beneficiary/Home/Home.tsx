/*
 * Leads the user from the choice of a scheme to the address of a new family. `useNewFamily` holds
 * what the scheme card, the list of families and the form share, so these parts work on the same
 * values. Submitting turns them into a record, and the reply to its check opens one of two sheets.
 * Only a confirmed positive reply leads on to the next screen.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { NextStep, ScrollPage } from '@/components/NextStep';
import { ResultSheet } from '@/components/ResultSheet';
import { store } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { goBackOrHome } from '@/services/navigation';
import { once } from '@/services/queries';
import { fillText } from '@/settings/helpers';
import { colors, space } from '@/settings/theme';
import { ConfirmSheet } from './ConfirmSheet';
import { EligibilityForm } from './EligibilityForm';
import { FamiliesOfScheme } from './FamiliesOfScheme';
import { eligibilityRecord } from './rules';
import { SchemeCard } from './SchemeCard';
import { useEligibility } from './useEligibility';
import { useNewFamily } from './useNewFamily';

/** Begins the enrolment of a family that is on no list of the scheme. */
export function Home({ navigation, route }: ScreenProps<'Home'>): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  const family = useNewFamily();
  // `answer` is undefined until the first reply, so the sheets compare `isEligible` with true and
  // false. A plain negation would take a reply that has not come for a refusal.
  const { check, answer, isTold, close } = useEligibility();
  /** How often the user has pressed "Proceed". Each press brings the form into view. */
  const [calls, setCalls] = useState(0);

  const submit = (): void => {
    // The store is read at the press, so the record gets the transaction id and state of that
    // moment. If an entry that the record needs is missing, there is no record and nothing is
    // sent.
    const record = eligibilityRecord(family.typed, family.scheme, store.getState());
    if (record) {
      check(record);
    }
  };
  // The changing `key` mounts the form anew at each press of "Proceed". The typed values survive
  // this because they live in `useNewFamily`, above the form.
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={{ goBack: goBackOrHome }} title={strings.newEnrollmentLink} />
      <ScrollPage contentContainerStyle={[styles.page, { paddingBottom: bottom + space.wide }]}>
        <SchemeCard {...family} isOpen={calls > 0} onProceed={() => setCalls(calls + 1)} />
        <FamiliesOfScheme
          navigation={navigation}
          route={route}
          scheme={family.scheme}
          state={family.state}
          typed={family.typed}
        />
        {calls > 0 && (
          <NextStep key={calls}>
            <EligibilityForm {...family} onSubmit={once(submit)} />
          </NextStep>
        )}
      </ScrollPage>
      <ConfirmSheet
        onCancel={close}
        onProceed={() => {
          // Closing only hides the sheet and leaves `answer` in place. The next screen gets the
          // record that was checked, not one built again from the form.
          close();
          if (answer) {
            navigation.navigate('AddressForms', { Beninfo: answer.record });
          }
        }}
        open={isTold && answer?.isEligible === true}
      />
      <ResultSheet
        message={fillText(strings.notEligible, { name: answer?.record.name ?? '' })}
        onClose={close}
        open={isTold && answer?.isEligible === false}
        outcome="failure"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.medium, padding: space.medium },
});

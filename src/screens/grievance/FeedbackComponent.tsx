/*
 * Takes a grievance number, checks its form, and asks for the grievance only when the button is
 * pressed. What comes back decides the rest of the page: a current record brings details and
 * actions, an old one its own cards, and an answer with neither a message. Once something is
 * found, the field is locked and the search button goes away.
 */
import { useQuery } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { Button } from '@/components/Button';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { ScrollPage } from '@/components/NextStep';
import { ProblemBox } from '@/components/ProblemBox';
import { useStrings } from '@/Store/useStrings';
import { useHeld } from '@/services/useHeld';
import { colors, space } from '@/settings/theme';
import { Actions } from './Actions';
import { Details } from './Details';
import { OldFeedback } from './OldFeedback';
import { grievance, isGrievanceNumber } from './queries';
import { StatusRow } from './StatusRow';
import { stageOfFound } from './stages';

/** Finds a grievance by its number, and shows how far it has come. */
export function FeedbackComponent({ navigation }: ScreenProps<'FeedbackComponent'>): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  const [typed, setTyped] = useState('');
  // The number that was last searched for, apart from what is being typed. While it is empty the
  // query is switched off, so typing sends nothing. A second press on the same number wouldn't
  // change this state, which is why the button calls refetch in that case.
  const [sought, setSought] = useState('');
  const { data, refetch } = useQuery({ ...grievance(sought), enabled: sought !== '' });
  const stage = useHeld(stageOfFound(data));
  const { current, old } = data ?? {};
  // Stays false both before an answer and after an answer without a record. The message about a
  // wrong number therefore also needs `data`.
  const isFound = Boolean(current ?? old);
  // A number that was copied from elsewhere may have blanks around it.
  const number = typed.trim();
  // The check uses the trimmed number, as the search does, so blanks around a copied number
  // neither raise an error nor reach the query.
  const isValid = isGrievanceNumber(number);
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title={strings.grievanceDetails} />
      <ScrollPage contentContainerStyle={[styles.page, { paddingBottom: bottom + space.medium }]}>
        <CustomTextInputWithTitle
          autoCapitalize="characters"
          disableEditing={isFound}
          generalError={number === '' || isValid ? '' : strings.errormsg}
          hideCharCount
          placeholder={strings.enterugnid}
          setText={(text) => {
            setTyped(text);
            // Any edit ends the last search, so its message doesn't stay beside a number that it
            // wasn't about.
            setSought('');
          }}
          showGeneralError
          text={typed}
        />
        {!isFound && (
          <Button
            disabled={!isValid}
            icon="search"
            onPress={() => (sought === number ? void refetch() : setSought(number))}
            title={strings.search}
          />
        )}
        {data && !isFound && <ProblemBox text={strings.correctUgnId} />}
        {isFound && <StatusRow number={sought} stage={stage} />}
        {old && <OldFeedback state={old} />}
        {current && <Details number={sought} record={current} />}
      </ScrollPage>
      {current && <Actions isOver={stage?.index === 2} number={sought} record={current} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.medium, padding: space.medium },
});

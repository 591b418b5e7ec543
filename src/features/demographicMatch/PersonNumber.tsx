/*
 * Draws the Aadhaar field that completes the details typed in `PersonFields`, and starts the check
 * of all of them together. Both components need the same `demographics`, because the hint and the
 * check here depend on what was typed there. The area below the field names the next missing
 * detail or, without `ofSenior`, tells the result of the check.
 */
import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { FieldAction, PasswordEye, VerifiedMark } from '@/components/fields/fieldActions';
import { missingIn, NextGap } from '@/components/fields/MissingInfo';
import { aadhaarText } from '@/components/fields/typedText';
import { Complaint, NextStep } from '@/components/NextStep';
import { useStrings } from '@/Store/useStrings';
import { fillText } from '@/settings/helpers';
import { hasNumber, personGaps } from './rules';
import { type DemographicMatch, notMatched } from './useDemographicMatch';

interface Props {
  demographics: DemographicMatch;
  title?: string;
}

/** The field for the Aadhaar number of the person in `PersonFields`. It also shows whether the number is theirs. */
export function PersonNumber({ demographics, title }: Props): ReactElement {
  const strings = useStrings();
  // `problem` is spread after the rules for the number, so it replaces their error text and is
  // shown even if the digits themselves are fine.
  const { person, change, match, problem, cardFound, ofSenior, canVerify, verify } = demographics;
  // The digits start hidden only with `ofSenior`, where the eye button can reveal them.
  const [isShown, show] = useState(!ofSenior);
  // No hint appears until `hasNumber` accepts the person, and then only the first gap is named.
  // With the number typed and all else empty, that is the name, then the gender, then the date of
  // birth.
  const [gap] = hasNumber(person) ? missingIn(personGaps, { person }) : [];
  return (
    <View>
      <Complaint about={cardFound}>
        <CustomTextInputWithTitle
          {...aadhaarText(person.aadhaar)}
          {...(problem && { generalError: problem, showGeneralError: true })}
          AccessoryView={
            match ? (
              <VerifiedMark />
            ) : (
              <>
                {ofSenior && <PasswordEye setShown={show} shown={isShown} />}
                <FieldAction disabled={!canVerify} onPress={verify} title={strings.verify} />
              </>
            )
          }
          disableEditing={ofSenior && match !== undefined}
          hasAccessoryView
          hideCharCount
          mandatory
          maxCharaterAllowed={12}
          secureTextEntry={!isShown}
          setText={(aadhaar) => change({ aadhaar })}
          text={person.aadhaar}
          title={title ?? strings.aadhaarNumber}
        />
      </Complaint>
      {gap && <NextGap missing={[fillText(strings.nextField, { field: strings[gap] })]} />}
      {!ofSenior && <Outcome {...demographics} />}
    </View>
  );
}

/**
 * Not drawn with `ofSenior`. The tests expect the words of a refusal in an alert there.
 */
function Outcome({ match, isRefuted }: DemographicMatch): ReactElement | null {
  return match || isRefuted ? (
    <NextStep>
      <AppText accessibilityLiveRegion="polite" kind="label" tone={match ? 'success' : 'error'}>
        {match ? 'Entered demographic details matched' : notMatched}
      </AppText>
    </NextStep>
  ) : null;
}

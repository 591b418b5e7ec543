/*
 * Draws the Aadhaar field for the person in `claim`, with a button that starts the check and a
 * mark that replaces the button after a match. Typed digits go to `change` and come back through
 * `demographics`, so the only state here is whether the digits can be read. With `ofSenior` the
 * field can hide its digits, is locked once there is a match, and shows no result text below.
 */
import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { FieldAction, PasswordEye, VerifiedMark } from '@/components/fields/fieldActions';
import { NextGap } from '@/components/fields/MissingInfo';
import { aadhaarText } from '@/components/fields/typedText';
import { NextStep } from '@/components/NextStep';
import { useStrings } from '@/Store/useStrings';
import { fillText } from '@/settings/helpers';
import type { DemographicMatch } from './useDemographicMatch';

interface Props {
  demographics: DemographicMatch;
  title?: string;
}

/** The Aadhaar number of whoever `ClaimFields` describe, and whether it is theirs. */
export function ClaimedNumber({ demographics, title }: Props): ReactElement {
  const strings = useStrings();
  const { claim, change, match, ofSenior, canVerify, verify } = demographics;
  // Only a field with `ofSenior` starts hidden, as only that one has the eye button to reveal the
  // digits. The flag is read at the first render, so a later change of it does not hide or show
  // them.
  const [isShown, show] = useState(!ofSenior);
  const rules = aadhaarText(claim.aadhaar);
  // The hint for the date of birth waits until the number is filled in and shows no error of its
  // own.
  const lacksDate = claim.aadhaar !== '' && !rules.showGeneralError && !claim.birth;
  return (
    <View>
      <CustomTextInputWithTitle
        {...rules}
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
        text={claim.aadhaar}
        title={title ?? strings.aadhaarNumber}
      />
      {lacksDate && <NextGap missing={[fillText(strings.nextField, { field: strings.dob })]} />}
      {!ofSenior && <Outcome {...demographics} />}
    </View>
  );
}

/**
 * Draws nothing while there is neither a match nor a refusal, for instance before the first check.
 */
function Outcome({ match, isRefuted }: DemographicMatch): ReactElement | null {
  return match || isRefuted ? (
    <NextStep>
      <AppText accessibilityLiveRegion="polite" kind="label" tone={match ? 'success' : 'error'}>
        {match ? 'Entered demographic details matched' : 'Entered demographic details not matched'}
      </AppText>
    </NextStep>
  ) : null;
}

import { type Dispatch, type ReactElement, type SetStateAction, useState } from 'react';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { CheckBoxComponent } from '@/components/fields/CheckBoxComponent';
import type { ServerList } from '@/components/fields/serverList';
import { NextStep } from '@/components/NextStep';
import { NotLoaded } from '@/components/NotLoaded';
import { type Described, gapOf, gapText, nobody } from '@/features/demographicMatch/rules';
import { SearchNote } from '@/features/familySearch/SearchNote';
import { useStrings } from '@/Store/useStrings';
import type { Relation } from '@/services/replies/enrolmentReplies';
import { capitalizeString, fillText } from '@/settings/helpers';
import { FamilyMemberCard } from './FamilyMemberCard';
import { FamilyMemberDetailsWithEKYC } from './FamilyMemberDetailsWithEKYC';
import { completed, numbersIn, type SeniorFamily, without, withTyped } from './family';

interface Props {
  relations: ServerList<Relation>;
  family: SeniorFamily;
  setFamily: Dispatch<SetStateAction<SeniorFamily>>;
  /** The Aadhaar number of the senior citizen. */
  own: string;
}

export function FamilySection({ family, setFamily, relations, own }: Props): ReactElement {
  const strings = useStrings();
  const { members, typed, isComplete } = family;
  const taken = numbersIn(family, own);
  const gap = gapOf(typed, taken);
  // The member whose form had an error when the user tried to complete the family. The error is shown until the form
  // changes.
  const [left, setLeft] = useState<Described>();
  // The number of times that the form was emptied. It is the `key` of the form, so that the Aadhaar number is hidden
  // again if the user has made it visible for the last member.
  const [round, setRound] = useState(0);
  const startAgain = (change: (now: SeniorFamily) => SeniorFamily): void => {
    setFamily(change);
    setRound(round + 1);
  };
  const tick = (checked: boolean): void => {
    const next = checked ? completed(family, own) : { ...family, isComplete: false };
    if (next) {
      setFamily(next);
    } else {
      setLeft(typed);
    }
  };
  return (
    <>
      <Card title={capitalizeString(strings.familyMember)}>
        <SearchNote>{[strings.familyMemNote1, strings.familyMemNote2].join(' ')}</SearchNote>
        <CheckBoxComponent
          isChecked={isComplete}
          label2={strings.declareFamilyNote}
          setChecked={tick}
        />
        {gap && left === typed && (
          <AppText accessibilityLiveRegion="polite" kind="label" tone="error">
            {gap === 'memberHasCard'
              ? gapText(strings, gap, strings.reset)
              : fillText(strings.memberNotAdded, { gap: strings[gap], reset: strings.reset })}
          </AppText>
        )}
        {!isComplete && (
          <FamilyMemberDetailsWithEKYC
            addMember={() => startAgain((now) => withTyped(now, own) ?? now)}
            benRelationList={{
              ...relations,
              items: relations.items.filter(({ relationcode }) => relationcode !== 'REL01'),
            }}
            canJoin={!gap}
            described={typed}
            key={round}
            onReset={() => startAgain((now) => ({ ...now, typed: nobody }))}
            setDescribed={(change) => setFamily((now) => ({ ...now, typed: change(now.typed) }))}
            taken={taken}
          />
        )}
      </Card>
      {/* The relation of the senior citizen comes from this list too, so it is needed even if no member is added. */}
      {isComplete && relations.retry && (
        <NotLoaded
          onRetry={relations.retry}
          text={`${strings.relationWith}: ${strings.listNotLoaded}`}
        />
      )}
      {members.length > 0 && (
        // The new member comes into view. If people saw only the emptied form, they would think that the member was
        // lost, and type everything again.
        <NextStep key={members.length}>
          <Card title={strings.member}>
            <FamilyMemberCard
              familyMember={members}
              onRemove={(member) => setFamily((now) => without(now, member))}
            />
          </Card>
        </NextStep>
      )}
    </>
  );
}

import type { ReactElement } from 'react';
import { Card } from '@/components/Card';
import { CheckBoxComponent } from '@/components/fields/CheckBoxComponent';
import type { ServerList } from '@/components/fields/serverList';
import { NextStep } from '@/components/NextStep';
import { NotLoaded } from '@/components/NotLoaded';
import { SearchNote } from '@/features/familySearch/SearchNote';
import { useStrings } from '@/Store/useStrings';
import type { Relation } from '@/services/enrolmentReplies';
import { capitalizeString } from '@/settings/helpers';
import { FamilyMemberCard } from './FamilyMemberCard';
import { type AddedMember, FamilyMemberDetailsWithEKYC } from './FamilyMemberDetailsWithEKYC';

/** Who belongs to a senior citizen. */
export interface SeniorFamily {
  readonly members: readonly AddedMember[];
  /** The person has said that there is nobody else. */
  readonly isComplete: boolean;
}

interface Props {
  relations: ServerList<Relation>;
  family: SeniorFamily;
  setFamily: (family: SeniorFamily) => void;
}

export function FamilySection({ family, setFamily, relations }: Props): ReactElement {
  const strings = useStrings();
  const { members, isComplete } = family;
  return (
    <>
      <Card title={capitalizeString(strings.familyMember)}>
        <SearchNote>{[strings.familyMemNote1, strings.familyMemNote2].join(' ')}</SearchNote>
        <CheckBoxComponent
          isChecked={isComplete}
          label2={strings.declareFamilyNote}
          setChecked={(checked) => setFamily({ members, isComplete: checked })}
        />
        {!isComplete && (
          <FamilyMemberDetailsWithEKYC
            addMember={(member) => setFamily({ isComplete, members: [...members, member] })}
            benRelationList={{
              ...relations,
              items: relations.items.filter(({ relationcode }) => relationcode !== 'REL01'),
            }}
          />
        )}
      </Card>
      {/* The person's own relation is on the list too. */}
      {isComplete && relations.retry && (
        <NotLoaded
          onRetry={relations.retry}
          text={`${strings.relationWith}: ${strings.listNotLoaded}`}
        />
      )}
      {members.length > 0 && (
        // An emptied form alone looks as if the entry was lost, and people would make it again.
        <NextStep key={members.length}>
          <Card title={strings.member}>
            <FamilyMemberCard familyMember={members} />
          </Card>
        </NextStep>
      )}
    </>
  );
}

import { type ReactElement, useState } from 'react';
import { Button } from '@/components/Button';
import { ListField } from '@/components/fields/ListField';
import { NextGap } from '@/components/fields/MissingInfo';
import type { ServerList } from '@/components/fields/serverList';
import { NextStep } from '@/components/NextStep';
import { ClaimedNumber } from '@/features/demographicMatch/ClaimedNumber';
import { ClaimFields } from '@/features/demographicMatch/ClaimFields';
import type { Match } from '@/features/demographicMatch/rules';
import { useDemographicMatch } from '@/features/demographicMatch/useDemographicMatch';
import { useStrings } from '@/Store/useStrings';
import type { Relation } from '@/services/enrolmentReplies';
import { fillText } from '@/settings/helpers';

/** Somebody of a senior citizen's family. */
export interface AddedMember extends Match {
  readonly relation: Relation | undefined;
}

interface Props {
  benRelationList: ServerList<Relation>;
  addMember: (member: AddedMember) => void;
}

/** Adds the members of a family one by one, each of them once their details are those of their Aadhaar number. */
export function FamilyMemberDetailsWithEKYC({ addMember, ...rest }: Props): ReactElement {
  const [round, setRound] = useState(0);
  const startAgain = (): void => setRound(round + 1);
  return (
    <OneMember
      {...rest}
      addMember={(member) => {
        addMember(member);
        startAgain();
      }}
      key={round}
      onReset={startAgain}
    />
  );
}

function OneMember({
  benRelationList,
  addMember,
  onReset,
}: Props & { onReset: () => void }): ReactElement {
  const strings = useStrings();
  const demographics = useDemographicMatch({ ofSenior: true });
  const [relation, setRelation] = useState<Relation>();
  const { match } = demographics;
  const add = (
    <Button
      disabled={!match}
      icon="person-add-alt-1"
      onPress={() => match && addMember({ ...match, relation })}
      title={strings.add}
    />
  );
  return (
    <>
      <ClaimFields demographics={demographics}>
        <ListField
          {...benRelationList}
          labelKey="relationname"
          mode={relation}
          setMode={setRelation}
          title={strings.relationWith}
        />
      </ClaimFields>
      <ClaimedNumber demographics={demographics} />
      <Button kind="outline" onPress={onReset} title={strings.reset} />
      {match ? (
        <NextStep>
          {!relation && (
            <NextGap missing={[fillText(strings.nextField, { field: strings.relationWith })]} />
          )}
          {add}
        </NextStep>
      ) : (
        add
      )}
    </>
  );
}

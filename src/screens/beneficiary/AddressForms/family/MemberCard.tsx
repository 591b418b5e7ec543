import { type ReactElement, useState } from 'react';
import { Card } from '@/components/Card';
import { ListField } from '@/components/fields/ListField';
import { PincodeField } from '@/components/fields/PincodeField';
import { NextStep } from '@/components/NextStep';
import { RoundButton } from '@/components/RoundButton';
import { ClaimedNumber } from '@/features/demographicMatch/ClaimedNumber';
import { ClaimFields } from '@/features/demographicMatch/ClaimFields';
import { useDemographicMatch } from '@/features/demographicMatch/useDemographicMatch';
import { useRelations } from '@/features/memberDetails/useRelations';
import { useStrings } from '@/Store/useStrings';
import type { Relation } from '@/services/enrolmentReplies';
import type { FurtherMembers } from './useFurtherMembers';

interface Props {
  id: number;
  /** Its place among the cards, from 1. */
  number: number;
  relation: Relation | undefined;
  members: FurtherMembers;
}

/** Somebody else of the family. What is typed here goes with the card. */
export function MemberCard({ id, number, relation, members }: Props): ReactElement {
  const strings = useStrings();
  const demographics = useDemographicMatch({ onChange: (match) => members.setMatch(id, match) });
  const [pincode, setPincode] = useState('');
  const title = `Family Member ${number}`;
  return (
    <NextStep>
      <Card
        action={
          <RoundButton
            icon="close"
            label={`${strings.remove}: ${title}`}
            onPress={() => members.close(id)}
            quiet
          />
        }
        title={title}
      >
        <ClaimFields demographics={demographics} nameTitle="Family Member Name">
          <ListField
            {...useRelations()}
            labelKey="relationname"
            mode={relation}
            setMode={(chosen) => members.relate(id, chosen)}
            title={strings.relationWith}
          />
        </ClaimFields>
        <PincodeField pincode={pincode} setPincode={setPincode} />
        <ClaimedNumber demographics={demographics} title="Enter Aadhar" />
      </Card>
    </NextStep>
  );
}

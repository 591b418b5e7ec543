/*
 * Shows the form of one further member and connects it to the list that `useFurtherMembers` holds.
 * The details pass through `useDemographicMatch`, which reads them from `described` and hands
 * changes back for this `id`. Nothing typed is kept in the card itself.
 */
import type { ReactElement } from 'react';
import { Card } from '@/components/Card';
import { ListField } from '@/components/fields/ListField';
import { NextStep } from '@/components/NextStep';
import { RoundButton } from '@/components/RoundButton';
import { PersonFields } from '@/features/demographicMatch/PersonFields';
import { PersonNumber } from '@/features/demographicMatch/PersonNumber';
import { useDemographicMatch } from '@/features/demographicMatch/useDemographicMatch';
import { useRelations } from '@/features/memberDetails/useRelations';
import { useStrings } from '@/Store/useStrings';
import { cardTitle, cross, type FurtherMember, type FurtherMembers } from './useFurtherMembers';

interface Props extends FurtherMember {
  /** The place of this form among those of the further members, from 1. */
  number: number;
  members: FurtherMembers;
}

/** The form for one further member of a new family. */
export function MemberCard({ id, described, number, members }: Props): ReactElement {
  const strings = useStrings();
  const demographics = useDemographicMatch({
    described,
    // The change is a function applied to the newest details, so quick edits in a row don't
    // overwrite each other. If the card has been closed in the meantime, no member has this `id`
    // and the list stays as it is.
    setDescribed: (change) => members.describe(id, change),
    taken: members.takenBeside(id),
    remover: cross,
  });
  // The same title starts the member's gap texts, and it tells this card's close button from the
  // others.
  const title = cardTitle(number);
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
        <PersonFields demographics={demographics} nameTitle="Family Member Name">
          <ListField
            {...useRelations()}
            labelKey="relationname"
            mode={demographics.relation}
            setMode={demographics.relate}
            title={strings.relationWith}
          />
        </PersonFields>
        <PersonNumber demographics={demographics} title="Enter Aadhar" />
      </Card>
    </NextStep>
  );
}

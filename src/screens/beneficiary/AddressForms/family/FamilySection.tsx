/*
 * Lays out the forms for a new family: a card for the head, one for each further member, and a
 * button that adds another. It holds no typed values. They come from `useFamily`, and edits go
 * back through `change`, `demographics` and `members`.
 */
import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { ListField } from '@/components/fields/ListField';
import { PincodeField } from '@/components/fields/PincodeField';
import { NextStep } from '@/components/NextStep';
import { PersonFields } from '@/features/demographicMatch/PersonFields';
import { PersonNumber } from '@/features/demographicMatch/PersonNumber';
import { useRelations } from '@/features/memberDetails/useRelations';
import { useStrings } from '@/Store/useStrings';
import { DocumentFields } from '@/screens/beneficiary/idDocument/DocumentFields';
import { MemberCard } from './MemberCard';
import { titlesOf } from './rules';
import type { Family } from './useFamily';

export function FamilySection({ family }: { family: Family }): ReactElement {
  // `useFamily` names the missing fields from this same table, so a gap is reported under the
  // label that the field has here.
  const titles = titlesOf(useStrings());
  // `takesOthers` turns true when the head has no gaps, and stays true once a member was added.
  // Cards are keyed by `id` but numbered by position, so closing the first renumbers the others
  // without mixing up their forms.
  const { demographics, typed, change, documentTypes, members, takesOthers } = family;
  return (
    <>
      <NextStep>
        <Card title="Primary Member Details">
          <ListField
            {...useRelations()}
            labelKey="relationname"
            mode={demographics.relation}
            setMode={demographics.relate}
            title={titles.relation}
          />
          <PersonFields demographics={demographics} nameTitle={titles.name} />
          <DocumentFields
            change={change}
            paper={typed}
            titles={{ type: titles.document, copy: titles.attachment }}
            types={documentTypes}
          >
            <PincodeField pincode={typed.pincode} setPincode={(pincode) => change({ pincode })} />
          </DocumentFields>
          <PersonNumber demographics={demographics} title={titles.aadhaar} />
        </Card>
      </NextStep>
      {members.cards.map((card, index) => (
        <MemberCard {...card} key={card.id} members={members} number={index + 1} />
      ))}
      <Button disabled={!takesOthers} kind="outline" onPress={members.add} title="Add More +" />
    </>
  );
}

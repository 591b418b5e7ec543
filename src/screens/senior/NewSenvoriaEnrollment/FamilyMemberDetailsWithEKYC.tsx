/*
 * Lays out the form for one family member: the personal fields with the relation among them, the
 * Aadhaar number, and the buttons to reset and to add. The typed details belong to the caller and
 * pass through `useDemographicMatch`, whose result supplies the fields, the number and the
 * relation. The caller also decides whether the member can join, so a press on a button is only
 * reported to it.
 */
import type { ReactElement } from 'react';
import { Button } from '@/components/Button';
import { ListField } from '@/components/fields/ListField';
import { NextGap } from '@/components/fields/MissingInfo';
import type { ServerList } from '@/components/fields/serverList';
import { NextStep } from '@/components/NextStep';
import { PersonFields } from '@/features/demographicMatch/PersonFields';
import { PersonNumber } from '@/features/demographicMatch/PersonNumber';
import {
  type MatchOptions,
  useDemographicMatch,
} from '@/features/demographicMatch/useDemographicMatch';
import { useStrings } from '@/Store/useStrings';
import type { Relation } from '@/services/replies/enrolmentReplies';
import { fillText } from '@/settings/helpers';

interface Props extends Pick<MatchOptions, 'described' | 'setDescribed' | 'taken'> {
  benRelationList: ServerList<Relation>;
  /** The member in the form can join the family, because no field is missing or wrong. */
  canJoin: boolean;
  addMember: () => void;
  onReset: () => void;
}

/**
 * The form that adds members to a family, one by one. A member can join once their details match those of their Aadhaar
 * number.
 */
export function FamilyMemberDetailsWithEKYC({
  benRelationList,
  canJoin,
  addMember,
  onReset,
  ...person
}: Props): ReactElement {
  const strings = useStrings();
  // `person` holds the props that aren't named above: `described`, `setDescribed` and `taken`.
  const demographics = useDemographicMatch({ ...person, remover: strings.reset, ofSenior: true });
  const { match, relation, relate } = demographics;
  // Used in both branches below. After a match the button moves into a `NextStep`, with a hint
  // beside it if the relation is still open. `canJoin` governs it in either place.
  const add = (
    <Button disabled={!canJoin} icon="person-add-alt-1" onPress={addMember} title={strings.add} />
  );
  return (
    <>
      <PersonFields demographics={demographics}>
        <ListField
          {...benRelationList}
          labelKey="relationname"
          mode={relation}
          setMode={relate}
          title={strings.relationWith}
        />
      </PersonFields>
      <PersonNumber demographics={demographics} />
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

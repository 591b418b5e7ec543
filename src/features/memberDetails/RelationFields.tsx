/*
 * Draws the list of relations and, below it, the choice of a year of birth. Both values live with
 * the caller: a choice goes out through `setPerson` and shows once it comes back in `person`.
 */
import type { ReactElement } from 'react';
import { YearDropdown } from '@/components/fields/Dropdown';
import { ListField } from '@/components/fields/ListField';
import { useStrings } from '@/Store/useStrings';
import type { PersonDetails } from './rules';
import { useRelations } from './useRelations';

interface Props {
  person: PersonDetails;
  /**
   * Gets just the field that changed, so the caller must merge it into the person it holds.
   */
  setPerson: (change: Partial<PersonDetails>) => void;
}

/** The person's relation to the head of the family, and their year of birth once the relation is chosen. */
export function RelationFields({ person, setPerson }: Props): ReactElement {
  const strings = useStrings();
  return (
    <>
      <ListField
        {...useRelations()}
        labelKey="relationname"
        mode={person.relation}
        setMode={(relation) => setPerson({ relation })}
        title={strings.relationWith}
      />
      {person.relation && (
        <YearDropdown
          mandatory
          mode={person.yearOfBirth}
          placeholder={strings.select}
          setMode={(year) => setPerson({ yearOfBirth: String(year) })}
          title={strings.yob}
        />
      )}
    </>
  );
}

import type { ReactElement } from 'react';
import { Card } from '@/components/Card';
import { ListField } from '@/components/fields/ListField';
import { PlainTextField } from '@/components/fields/PlainTextField';
import { GenderField } from '@/features/member/GenderField';
import { useStrings } from '@/Store/useStrings';
import type { ListedMember } from './useListedMember';

interface Props extends ListedMember {
  /** True once the e-KYC is accepted. The details can't be changed any more then, because it was made for them. */
  isProven: boolean;
}

const texts = [
  ['name', 'memberName'],
  ['guardian', 'fatherGuardianName'],
] as const;

/** The details that a list has of a person, with fields to fill in for those that it lacks. */
export function ListedMemberCard({
  filled,
  locked,
  fill,
  relations,
  isProven,
}: Props): ReactElement {
  const strings = useStrings();
  return (
    <Card title={strings.MemberDetails}>
      {texts.map(([part, title]) => (
        <PlainTextField
          disableEditing={isProven || locked[part]}
          key={part}
          setText={(text) => fill({ [part]: text })}
          text={filled[part]}
          title={strings[title]}
        />
      ))}
      <ListField
        {...relations}
        disableEditing={isProven || locked.relation}
        labelKey="relationname"
        mode={filled.relation}
        setMode={(relation) => fill({ relation })}
        title={strings.relationWith}
      />
      <GenderField
        disableEditing={isProven || locked.gender}
        gender={filled.gender}
        setGender={(gender) => fill({ gender })}
      />
    </Card>
  );
}

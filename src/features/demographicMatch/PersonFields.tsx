/*
 * Draws the name, gender and date of birth from `person`, and keeps no copy of them. Each edit is
 * sent to `change` with only the edited key, and the new value returns through `demographics`. A
 * missing date is undefined in `person` but null in the picker, so it is converted both ways. The
 * latest date allowed is the moment of the current render.
 */
import type { ReactElement, ReactNode } from 'react';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { DatePickerNew } from '@/components/fields/DateField';
import { heldPlainText } from '@/components/fields/typedText';
import { GenderField } from '@/features/member/GenderField';
import { useStrings } from '@/Store/useStrings';
import type { DemographicMatch } from './useDemographicMatch';

interface Props {
  demographics: DemographicMatch;
  /**
   * If it is left out, the title is the `memberName` text.
   */
  nameTitle?: string;
  /** Shown between the gender and the date of birth. */
  children?: ReactNode;
}

/** The fields for the details of a person. `PersonNumber`, the field for their number, belongs below. */
export function PersonFields({
  demographics: { person, change },
  nameTitle,
  children,
}: Props): ReactElement {
  const strings = useStrings();
  return (
    <>
      <CustomTextInputWithTitle
        {...heldPlainText(person.name)}
        hideCharCount
        mandatory
        setText={(name) => change({ name })}
        text={person.name}
        title={nameTitle ?? strings.memberName}
      />
      <GenderField gender={person.gender} setGender={(gender) => change({ gender })} />
      {children}
      <DatePickerNew
        DateVal={person.birth ?? null}
        label={strings.dob}
        mandatory
        maximumDate={new Date()}
        setDateVal={(date) => change({ birth: date ?? undefined })}
      />
    </>
  );
}

/*
 * Draws the fields for the head of a new family but keeps none of their values. Each field shows
 * its part of `typed` and passes a changed part to `change`, so the owner of `typed` has to merge
 * it and draw the form again. The titles, the list of gaps and the fields use the same keys, by
 * which a gap gets the title that the user sees. The captcha is judged apart from those gaps.
 */
import type { ReactElement } from 'react';
import { Card } from '@/components/Card';
import { YearDropdown } from '@/components/fields/Dropdown';
import { ListField } from '@/components/fields/ListField';
import { missingIn, NextGap, SendButton } from '@/components/fields/MissingInfo';
import { PlainTextField } from '@/components/fields/PlainTextField';
import { TextToCopy } from '@/components/fields/TextToCopy';
import { NotLoaded } from '@/components/NotLoaded';
import { GenderField } from '@/features/member/GenderField';
import { useStrings } from '@/Store/useStrings';
import { DocumentFields } from '@/screens/beneficiary/idDocument/DocumentFields';
import { gaps, titlesOf } from './rules';
import type { NewFamily } from './useNewFamily';

interface Props
  extends Pick<NewFamily, 'typed' | 'change' | 'documents' | 'categories' | 'presets' | 'captcha'> {
  onSubmit: () => void;
}

/** The form for the head of a new family, whom the screen calls the primary member. */
export function EligibilityForm({
  typed,
  change,
  documents,
  categories,
  presets,
  captcha,
  onSubmit,
}: Props): ReactElement {
  const strings = useStrings();
  const titles = titlesOf(strings);
  // The captcha is not in `gaps`, so this list can be empty while the captcha is still to be
  // copied. An empty `name`, for example, adds "Primary Member Name" here.
  const missing = missingIn(gaps, typed).map((field) => titles[field]);
  // The comparison is exact, so a difference in case or an extra space counts as not copied. The
  // first test is needed because a missing captcha has an empty text, which would equal an
  // untouched field.
  const isCopied = !captcha.isMissing && typed.captcha === captcha.text;
  // The user is reminded to copy the captcha only when nothing else is missing, or when the typed text is wrong.
  const isDue = !(isCopied || captcha.isMissing) && (typed.captcha !== '' || missing.length === 0);
  // A preset locks its field only if it was really found. With a list too short to hold it,
  // `presets` lacks the entry and the user can still choose. The reminder gives way to a single
  // space when it is not due, and an uncopied captcha dims the button without being named among
  // the missing fields.
  return (
    <Card title="Primary Member Details">
      <PlainTextField setText={(name) => change({ name })} text={typed.name} title={titles.name} />
      <GenderField gender={typed.gender} setGender={(gender) => change({ gender })} />
      <YearDropdown
        mandatory
        mode={typed.yearOfBirth}
        placeholder={strings.select}
        setMode={(year) => change({ yearOfBirth: String(year) })}
        title={titles.yearOfBirth}
      />
      <PlainTextField
        setText={(fatherName) => change({ fatherName })}
        text={typed.fatherName}
        title={titles.fatherName}
      />
      <DocumentFields
        change={change}
        isTypeLocked={presets.document !== undefined}
        paper={typed}
        titles={{
          type: titles.document,
          number: titles.documentNumber,
          copy: titles.attachment,
        }}
        types={documents}
      >
        <ListField
          {...categories}
          disableEditing={presets.category !== undefined}
          labelKey="categoryname"
          mode={typed.category}
          setMode={(category) => change({ category })}
          title={titles.category}
        />
      </DocumentFields>
      {captcha.isMissing ? (
        <NotLoaded onRetry={captcha.refresh} text={strings.captchaNotLoaded} />
      ) : (
        <TextToCopy
          maxCharaterAllowed={6}
          original={captcha.text}
          refresh={captcha.refresh}
          setText={(text) => change({ captcha: text })}
          text={typed.captcha}
        />
      )}
      <NextGap missing={[isDue ? strings.enterTheTextAbove : ' ']} />
      <SendButton
        dimmed={!isCopied}
        missing={missing}
        namesAll
        onPress={onSubmit}
        title={strings.submit}
      />
    </Card>
  );
}

import type { ReactElement } from 'react';
import { Card } from '@/components/Card';
import { CustomFileTag, CustomTextTag, RadioButtonTag } from '@/components/ReadOnlyTag';
import { useAttachment } from '@/features/attachment/useAttachment';
import type { DynamicForm, DynamicFormField } from '@/services/formReplies';
import { entriesOf, recordOf } from '@/settings/helpers';
import type { FileAttachment, Maybe } from '@/settings/records';
import { formKindOf } from './kinds';
import { isDrawn, typeOf } from './rules';

/** Filled forms where nothing can be changed any more, with the fields that could be filled in them. */
export function ReadOnlyForms({ forms }: { forms: readonly DynamicForm[] }): ReactElement[] {
  const openFile = useAttachment();
  return forms.flatMap(({ formid, groups }) =>
    entriesOf(groups).map(({ groupid, groupdesc, subfields }) => (
      <Card key={`${formid}.${groupid}`} title={groupdesc ?? ''}>
        {entriesOf(subfields)
          .filter((field) => isDrawn(formKindOf(formid), field))
          .map((field) => (
            <ReadOnlyField field={field} key={field.fieldid} openFile={openFile} />
          ))}
      </Card>
    )),
  );
}

interface FieldProps {
  field: DynamicFormField;
  openFile: (file: Maybe<FileAttachment>) => void;
}

function ReadOnlyField({ field, openFile }: FieldProps): ReactElement | null {
  const { value } = field;
  const attachments = recordOf(field.attachments);
  const label = field.label ?? '';
  switch (typeOf(field)) {
    case 'date':
    case 'text':
    case 'select':
      return <CustomTextTag text={value} title={label} />;
    case 'radio':
      return <RadioButtonTag label={label} selectedItem={value} />;
    case 'file':
    case 'photo':
      return (
        <CustomFileTag
          attachment={attachments}
          fileName={attachments.attachmentname}
          showFile={() => openFile(attachments)}
          title={label}
        />
      );
    default:
      return null;
  }
}

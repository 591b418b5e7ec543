/*
 * Turns filled forms into a flat list of cards, one for each group, with an uneditable tag for the
 * fields that are kept. The kind found by the form's id decides which fields stay when only
 * fillable ones are wanted, and which stored zeros are blanked. The type of a field then picks its
 * tag, or none.
 */
import type { ReactElement } from 'react';
import { Card } from '@/components/Card';
import { CustomFileTag, CustomTextTag, RadioButtonTag } from '@/components/ReadOnlyTag';
import { useAttachment } from '@/features/attachment/useAttachment';
import type { DynamicForm, DynamicFormField } from '@/services/replies/formReplies';
import { entriesOf, fileNameOf, recordOf } from '@/settings/helpers';
import type { FileAttachment, Maybe } from '@/settings/records';
import { formKindOf } from './formKinds';
import type { FormKind } from './openForms';
import { isDrawn, typeOf } from './rules';

interface Props {
  forms: readonly DynamicForm[];
  /** Leaves out fields that can't be filled in the app. */
  onlyFillable?: boolean;
}

/** Filled forms that can't be changed any more. */
export function ReadOnlyForms({ forms, onlyFillable = false }: Props): ReactElement[] {
  const openFile = useAttachment();
  // The cards of all forms become siblings in one array, so a key joins the form id with the group
  // id, which alone could repeat in another form.
  return forms.flatMap(({ formid, groups }) => {
    const kind = formKindOf(formid);
    return entriesOf(groups).map(({ groupid, groupdesc, subfields }) => (
      <Card key={`${formid}.${groupid}`} title={groupdesc ?? ''}>
        {entriesOf(subfields)
          .filter((field) => !onlyFillable || isDrawn(kind, field))
          .map((field) => (
            <ReadOnlyField
              field={isUnknown(kind, field) ? { ...field, value: null } : field}
              key={field.fieldid}
              openFile={openFile}
            />
          ))}
      </Card>
    ));
  });
}

/** The servers keep a 0 for a value that could not be calculated. It must not be shown as a result. */
const isUnknown = ({ fields }: FormKind, { fieldid, value }: DynamicFormField): boolean =>
  Boolean(fields?.[fieldid]?.isComputed) && Number(value) === 0;

interface FieldProps {
  field: DynamicFormField;
  openFile: (file: Maybe<FileAttachment>) => void;
}

function ReadOnlyField({ field, openFile }: FieldProps): ReactElement | null {
  // An uncalculated value is null by now, even if it was stored as an empty text, because that
  // also counts as 0.
  const { value } = field;
  const attachments = recordOf(field.attachments);
  const label = field.label ?? '';
  switch (typeOf(field)) {
    case 'date':
    case 'text':
    case 'select':
      return <CustomTextTag text={value} title={label} />;
    case 'radio':
      // The options aren't passed on, so the tag gets the stored value, such as Y, and not the
      // label Yes.
      return <RadioButtonTag label={label} selectedItem={value} />;
    case 'file':
    case 'photo':
      return (
        <CustomFileTag
          attachment={attachments}
          fileName={fileNameOf(attachments, label)}
          showFile={() => openFile(attachments)}
          title={label}
        />
      );
    // A type without a case, such as a heading, draws nothing.
    default:
      return null;
  }
}

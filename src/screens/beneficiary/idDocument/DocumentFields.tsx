/*
 * Draws the fields for an identity document and reports each edit to the caller. The component
 * keeps no state of its own: what it shows comes from `paper`, and an edit goes out through
 * `change` and must come back in `paper` to be seen. The type, the number and the copy are each
 * reported separately.
 */
import type { ReactElement, ReactNode } from 'react';
import { CustomFilePicker } from '@/components/fields/CustomFilePicker';
import { ListField } from '@/components/fields/ListField';
import { PlainTextField } from '@/components/fields/PlainTextField';
import type { ServerList } from '@/components/fields/serverList';
import { useStrings } from '@/Store/useStrings';
import { attachmentFromPick, showAttachment } from '@/services/attachments';
import type { DocumentType } from '@/services/replies/enrolmentReplies';
import type { IdDocument } from './rules';

interface Props {
  paper: IdDocument;
  /**
   * Gets only the field that was edited, so the caller has to merge it into the current document
   * instead of replacing the document with it.
   */
  change: (change: Partial<IdDocument>) => void;
  /** The list that `useDocumentTypes` gives. */
  types: ServerList<DocumentType>;
  isTypeLocked?: boolean;
  /**
   * A title that is left out falls back to the general text for its field.
   */
  titles?: { type?: string; number?: string; copy?: string };
  /** Fields to show between the number of the document and its copy. */
  children?: ReactNode;
}

/** The type of a person's identity document, its number and a copy of it. */
export function DocumentFields({
  paper,
  change,
  types,
  isTypeLocked = false,
  titles = {},
  children,
}: Props): ReactElement {
  const strings = useStrings();
  const { attachment } = paper;
  return (
    <>
      <ListField
        {...types}
        disableEditing={isTypeLocked}
        labelKey="doc_name"
        mode={paper.document}
        setMode={(document) => change({ document })}
        title={titles.type ?? strings.selectIDType}
      />
      <PlainTextField
        setText={(documentNumber) => change({ documentNumber })}
        text={paper.documentNumber}
        title={titles.number ?? strings.enterIDnumber}
      />
      {children}
      <CustomFilePicker
        attachment={attachment}
        fileName={attachment.attachmentname}
        mandatory
        setFile={async (answer) => {
          const next = await attachmentFromPick(answer, { sorry: 'Sorry, ' });
          // A pick that gives no attachment changes nothing, so the former copy stays.
          if (next) {
            change({ attachment: next });
          }
        }}
        showFile={showAttachment}
        title={titles.copy ?? strings.uploadSupportDocuments}
      />
    </>
  );
}

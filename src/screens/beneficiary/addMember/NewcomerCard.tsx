import { useQuery } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { CustomFilePicker } from '@/components/fields/CustomFilePicker';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { ListField } from '@/components/fields/ListField';
import { listOf } from '@/components/fields/serverList';
import { RelationFields } from '@/features/memberDetails/RelationFields';
import { Card } from '../../../components/Card';
import { useStrings } from '../../../Store/useStrings';
import { attachmentFromPick, showAttachment } from '../../../services/attachments';
import { kwyx } from '../../../services/kwyx';
import type { BenMemberRecord, Maybe } from '../../../settings/records';
import type { Typed } from './newcomer';

/** They read the same in every language. */
const genders = [
  { value: 'M', label: 'Male' },
  { value: 'F', label: 'Female' },
  { value: 'O', label: 'Other' },
];

/** What the servers refuse. */
const plainText = {
  validation: /^[^%&*]*$/,
  errorMsg: '&, * and % characters are not allowed',
};

interface Props {
  typed: Typed;
  change: (change: Partial<Typed>) => void;
  /** Where the family lives, which decides by what documents one can join it. */
  stateCode: BenMemberRecord['stateCode'];
  schemecode: Maybe<string>;
}

/** Who somebody is whom no list knows, with a document that shows it. */
export function NewcomerCard({ typed, change, stateCode, schemecode }: Props): ReactElement {
  const strings = useStrings();
  const request = {
    state_code: stateCode,
    scheme_code: schemecode,
    process: 'add member',
  } as const;
  const documents = useQuery({
    queryKey: ['documents', request],
    queryFn: async () => (await kwyx.getDocumentsByStateCode(request)) ?? [],
    gcTime: Number.POSITIVE_INFINITY,
    meta: { overlay: false },
  });
  const { attachment } = typed;
  return (
    <Card title={strings.newMemberDetails}>
      <CustomTextInputWithTitle
        {...plainText}
        hideCharCount
        mandatory
        setText={(name) => change({ name })}
        text={typed.name}
        title={strings.memberName}
      />
      <ListField
        items={genders}
        labelKey="label"
        mode={genders.find(({ value }) => value === typed.gender)}
        setMode={({ value }) => change({ gender: value })}
        title={strings.gender}
      />
      <RelationFields person={typed} setPerson={change} />
      <ListField
        {...listOf(documents)}
        labelKey="doc_name"
        mode={typed.document}
        setMode={(document) => change({ document })}
        title={strings.selectIDType}
      />
      <CustomTextInputWithTitle
        {...plainText}
        hideCharCount
        mandatory
        setText={(documentNumber) => change({ documentNumber })}
        text={typed.documentNumber}
        title={strings.enterIDnumber}
      />
      <CustomFilePicker
        attachment={attachment}
        fileName={attachment.attachmentname}
        mandatory
        setFile={async (answer) => {
          const next = await attachmentFromPick(answer, { sorry: 'Sorry, ' });
          if (next) {
            change({ attachment: next });
          }
        }}
        showFile={showAttachment}
        title={strings.uploadSupportDocuments}
      />
    </Card>
  );
}

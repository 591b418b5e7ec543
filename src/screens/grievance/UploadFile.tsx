/*
 * Lets a person pick a document, write a remark and send both for a grievance. The file and the
 * remark belong to the caller: every edit goes out through `change` and comes back as
 * `information`, and sending uses what was last passed in. Neither success nor failure closes the
 * sheet here.
 */
import { useNavigation } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { CustomFilePicker } from '@/components/fields/CustomFilePicker';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { attachmentFromPick } from '@/services/attachments';
import { zelvo } from '@/services/zelvo';
import { inOneLine } from '@/settings/helpers';
import type { FileAttachment } from '@/settings/records';
import { type DocumentRequest, RequestedDocument } from './InformationRequested';
import { doubt } from './queries';
import { ReasonForm } from './ReasonForm';

/** The document and the remark that a person prepares for an officer. */
export interface Information {
  file: FileAttachment;
  remarks: string;
}

interface Props {
  number: string;
  request: DocumentRequest;
  information: Information;
  /**
   * Gets only the part that changed. The owner has to merge it into the rest, or a new remark
   * would drop the file.
   */
  change: (part: Partial<Information>) => void;
  onClose: () => void;
}

/**
 * Sends an officer the document that they asked for, with a remark. The sheet stays open afterwards, because the person
 * may have more to send.
 */
export function UploadFile({ number, request, information, change, onClose }: Props): ReactElement {
  const { file, remarks } = information;
  const strings = useStrings();
  const navigation = useNavigation();
  const { mutate: send } = useMutation({
    mutationFn: () =>
      zelvo.UploadDocument({
        supportedDoc: [file],
        grievanceId: number,
        remarks: inOneLine(remarks),
      }),
    meta: { expired: 'stay' },
    onError: (error) => doubt(number, error),
    // The server's own words are shown if it sent some, otherwise a general text.
    onSuccess: (answer) => void showAlert(answer || strings.Submitted, '', [strings.okay]),
  });
  return (
    <ReasonForm
      button={strings.submit}
      isKept
      label={strings.Remarks}
      onClose={onClose}
      onSend={send}
      setText={(text) => change({ remarks: text })}
      text={remarks}
      title={strings.UPLOADINFORMATION}
    >
      <RequestedDocument {...request} />
      <CustomFilePicker
        attachment={file}
        fileName={file.attachmentname}
        mandatory
        setFile={async (answer) => {
          const next = await attachmentFromPick(answer, { sorry: 'Sorry, ' });
          // A pick that yields no attachment leaves the earlier file in place.
          if (next) {
            change({ file: next });
          }
        }}
        showFile={(fileUri, isImage) =>
          navigation.navigate('FeedbackFileViewer', { fileUri, isImage })
        }
        title={strings.uploadSupportDocuments}
      />
    </ReasonForm>
  );
}

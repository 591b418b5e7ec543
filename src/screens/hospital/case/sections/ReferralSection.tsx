/*
 * Collects the details of a referral, which live in `at.referral` and change through
 * `at.setReferral`. The clerk first picks the type. A manual referral shows its fields at once,
 * while another type shows a search button until `lookUp` has found the number and `withFound` has
 * put the reply into the case. The components of a found referral are listed below the card.
 */
import { useMutation } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { CustomFilePicker } from '@/components/fields/CustomFilePicker';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { CustomDatePicker } from '@/components/fields/DateField';
import { Dropdown } from '@/components/fields/Dropdown';
import { ListField } from '@/components/fields/ListField';
import { RadioButton } from '@/components/fields/RadioButton';
import { RowList } from '@/features/caseRows/RowList';
import { useStrings } from '@/Store/useStrings';
import { attachmentFromPick, type FileAnswer, showAttachment } from '@/services/attachments';
import { CallFailure, noAnswerMessage } from '@/services/failures';
import { once } from '@/services/queries';
import type { ReferralLookupResult } from '@/services/replies/caseReplies';
import { riru } from '@/services/riru';
import { turnedDate } from '@/settings/dates';
import { hasFile } from '@/settings/helpers';
import { told } from '../facts/queries';
import { referralTypes, referralWays, toldBy, withFound, withNumber } from '../referral';
import type { Referral } from '../request';
import { referralComponentRow } from '../rows/rowKinds';
import type { Case } from '../useCase';

/** The referral with this number, or null if the servers don't know it. */
async function lookUp(referral_Id: string): Promise<ReferralLookupResult | null> {
  // Three outcomes are kept apart: an empty object means an unknown number and gives null, a reply
  // without `results` is thrown as a failure, and anything else is the referral.
  const reply = await riru.getRefferralDetails({ referral_Id });
  if (Object.keys(reply).length === 0) {
    return null;
  }
  if (!('results' in reply)) {
    throw new CallFailure('unreadable', noAnswerMessage, { data: reply });
  }
  return reply;
}

/** The referral with which the patient came. The clerk types it from a paper, or looks it up by its number. */
export function ReferralSection({ at }: { at: Case }): ReactElement {
  const { details, isFound } = at.referral;
  // Merges into the newest state instead of the rendered one, so two changes in quick succession
  // don't undo each other.
  const change = (part: Partial<Referral>): void =>
    at.setReferral((now) => ({ ...now, details: { ...now.details, ...part } }));
  // Undefined until a type is picked, which keeps the second card hidden. It is also the key of
  // that card, so a switch of type mounts the fields anew and drops the result of an earlier
  // search.
  const way = details.referralflag;
  return (
    <>
      <Card>
        <RadioButton
          comparisionKey="value"
          label="Referral type"
          optionList={referralWays}
          selectedItem={way}
          setSelectedItem={({ value }) => at.setReferral((now) => toldBy(now, value))}
        />
      </Card>
      {way !== undefined && (
        <Card key={way}>
          <CustomTextInputWithTitle
            setText={(number) => at.setReferral((now) => withNumber(now, number))}
            text={details.referralnumber}
            title="Referral Number"
          />
          <Details at={at} change={change} />
        </Card>
      )}
      {isFound && <RowList kind={referralComponentRow} records={details.componentdetails} />}
    </>
  );
}

interface Props {
  at: Case;
  change: (part: Partial<Referral>) => void;
}

function Details({ at, change }: Props): ReactElement {
  const { details, isFound } = at.referral;
  const strings = useStrings();
  // Decides between the two ways in: typed referrals skip the search and can carry an uploaded
  // paper.
  const isTyped = details.referralflag === 'Manual';
  // `data` is undefined before the first search and null after one that found nothing. The strict
  // comparison with null below depends on this, or the message would appear before anyone had
  // searched.
  const { mutate, data } = useMutation({
    mutationFn: lookUp,
    // A null result stops at `&&` and leaves the referral as it was.
    onSuccess: (found) => found && at.setReferral((now) => withFound(now, found)),
    meta: told,
  });
  // A number made of blanks starts no search. The trimming is for this check alone; the number is
  // sent as it was typed.
  const search = once(() => {
    if (details.referralnumber.trim() !== '') {
      mutate(details.referralnumber);
    }
  });
  if (!(isTyped || isFound)) {
    return (
      <>
        {data === null && <AppText tone="error">{strings.noRecordsFound}</AppText>}
        <Button icon="search" onPress={search} title={strings.search} />
      </>
    );
  }
  // Fields filled by a search can still be edited here. The center is kept by its name alone, so
  // the list gets no `hosp_id` to go with it. The date passes through `turnedDate` on its way to
  // the picker and again on its way back, so both calls must stay together.
  return (
    <>
      <ListField
        {...at.centers}
        labelKey="hosp_name"
        mandatory={false}
        mode={{ hosp_name: details.hospitalname, hosp_id: undefined }}
        setMode={({ hosp_name }) => change({ hospitalname: hosp_name })}
        title="Wellness Center/Govt. Hospital"
        withSearch
      />
      <CustomDatePicker
        DateVal={turnedDate(details.dateofreferral)}
        label="Date of Referral"
        setDateVal={(day) => change({ dateofreferral: turnedDate(day) })}
      />
      <Dropdown
        items={referralTypes}
        mode={details.referralType}
        setMode={(referralType) => change({ referralType })}
        title="Referral Type"
      />
      <CustomTextInputWithTitle
        setText={(endorsementby) => change({ endorsementby })}
        text={details.endorsementby}
        title="Referral/Endorsement By"
      />
      <CustomTextInputWithTitle
        setText={(endorsementhospital) => change({ endorsementhospital })}
        text={details.endorsementhospital}
        title="Endorsement Hospital"
      />
      <CustomTextInputWithTitle
        setText={(remarks) => change({ remarks })}
        text={details.remarks}
        title={strings.Remarks}
      />
      {isTyped && <Paper change={change} record={details.attachments} />}
    </>
  );
}

/**
 * The paper of a typed referral, stored in the same details as the other fields.
 */
function Paper({
  record,
  change,
}: Pick<Props, 'change'> & { record: Referral['attachments'] }): ReactElement {
  const take = async (answer: FileAnswer): Promise<void> => {
    // Without a result the present attachment stays. A result that holds no file is stored as
    // null, which removes the attachment.
    const next = await attachmentFromPick(answer);
    if (next) {
      change({ attachments: hasFile(next) ? next : null });
    }
  };
  return (
    <CustomFilePicker
      attachment={record}
      fileName={record?.attachmentname}
      setFile={take}
      showFile={showAttachment}
      title="Upload Document"
    />
  );
}

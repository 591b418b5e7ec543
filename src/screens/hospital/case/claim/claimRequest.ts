import type { StoredRequest } from '@/services/replies/caseReplies';
import { entriesOf, hasFile, isSameId, recordOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import type { CaseRows } from '../edits';
import { fieldIds, formIds } from '../forms/ids';
import type { Forms } from '../forms/openForms';
import { type CaseRequest, encounter, listsOf, wholeEncounter } from '../request';
import { requestModes } from '../requestModes';

export interface ClaimRequest extends CaseRequest {
  /** What the claim's own record calls the kind of it: the servers take that for an id. */
  readonly requestid: Maybe<Identifier>;
  readonly isenhancedorresubmitted: Maybe<string>;
  /** As it was typed. */
  readonly claimedamount: string;
}

/** What every claim tells, from whichever screen it is sent. */
export function claimRecord({
  registrationid,
  person,
  rows,
  amount,
  admission,
  ...claim
}: ClaimRequest) {
  const { diagnosis, careteam, treatments, investigations, implants, erupi } = listsOf(rows);
  return {
    requestid: claim.requestid,
    isenhancedorresubmitted: claim.isenhancedorresubmitted,
    encounter: encounter(registrationid, person),
    ...{ diagnosis, careteam, treatments, investigations, implants },
    casenumber: registrationid,
    amount: { ...amount, claimedamount: claim.claimedamount },
    remarks: claim.remarks,
    surgerydate: admission.surgerydate,
    admissiondate: admission.admissiondate,
    admissiontype: admission.admissiontype.slice(0, 1),
    newBornflag: person.newborn,
    erupi,
  };
}

/** A claim that goes back as it is stored, with the answer to a query. */
export function answeredClaim(
  request: CaseRequest,
  { isenhancedorresubmitted: kind, amount: stored }: StoredRequest,
) {
  const amount = recordOf(stored);
  return claimRecord({
    ...request,
    amount,
    requestid: kind,
    isenhancedorresubmitted: kind,
    claimedamount: String(amount.claimedamount ?? ''),
  });
}

/** Added investigations without a file are left out of the claim. */
const backed = (rows: CaseRows): CaseRows => ({
  ...rows,
  investigations: rows.investigations.filter(
    ({ origin, record }) => origin === 'stored' || hasFile(record.attachments),
  ),
});

/** It counts in the first group alone. */
const billNumberIn = (forms: Forms): string => {
  const form = forms.find(({ formid }) => String(formid) === formIds.supportDocuments);
  const [group] = entriesOf(form?.groups);
  const fields = entriesOf(group?.subfields);
  return String(fields.find(({ fieldid }) => isSameId(fieldid, fieldIds.billNumber))?.value ?? '');
};

/** The first claim of a case, with the papers and the bill behind it. */
export function firstClaim(
  request: Omit<ClaimRequest, 'requestid' | 'isenhancedorresubmitted'>,
  { isenhancedorresubmitted: requestid, drugsandconsumables }: StoredRequest,
  forms: Forms,
) {
  const { registrationid, person, rows } = request;
  return {
    ...claimRecord({
      ...request,
      rows: backed(rows),
      requestid,
      isenhancedorresubmitted: requestModes.new,
    }),
    encounter: wholeEncounter(registrationid, person),
    drugsandconsumables: entriesOf(drugsandconsumables).length > 0 ? drugsandconsumables : null,
    hospBillNumber: billNumberIn(forms),
    registrationdate: person.registrationdate,
  };
}
export type FirstClaim = ReturnType<typeof firstClaim>;

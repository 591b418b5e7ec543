import type { StoredRequest } from '@/services/replies/caseReplies';
import { entriesOf, hasFile, isSameId, recordOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import type { CaseRows } from '../edits';
import { fieldIds, formIds } from '../forms/ids';
import type { Forms } from '../forms/openForms';
import { type CaseRequest, encounter, listsOf, wholeEncounter } from '../request';
import { requestModes } from '../requestModes';

export interface ClaimRequest extends CaseRequest {
  /** The servers expect the stored claim's `isenhancedorresubmitted` here, not an id. */
  readonly requestid: Maybe<Identifier>;
  readonly isenhancedorresubmitted: Maybe<string>;
  /** The amount that the hospital claims, as a text. */
  readonly claimedamount: string;
}

/** The fields that every claim has, whichever screen sends it. */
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

/** A queried claim that goes back to the payer with its stored amount. The answer to the query is in the forms. */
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

/** The number of the hospital's bill. Only the first group of the form counts. */
const billNumberIn = (forms: Forms): string => {
  const form = forms.find(({ formid }) => String(formid) === formIds.supportDocuments);
  const [group] = entriesOf(form?.groups);
  const fields = entriesOf(group?.subfields);
  return String(fields.find(({ fieldid }) => isSameId(fieldid, fieldIds.billNumber))?.value ?? '');
};

/** The first claim of a case. Unlike the answer to a query, it also has the bill number and the drugs. */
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

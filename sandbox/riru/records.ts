/*
 * Answers questions about a case and its patient: the person with cover and care plan, the past
 * cases, the activity log and the request behind a past claim. The routes find a case by its
 * number or a patient by the card, and the functions above them join data from the cases, the
 * patients and the stored requests. Nothing here changes a case. The history and the log are each
 * offered on two paths that share the same source.
 */
import * as v from 'valibot';
import { bare, type Operations, refuse, reject, session } from '../operations';
import { agency } from '../people';
import type { World } from '../worlds';
import { type Case, caseNumbered, pastCases, statuses } from './cases';
import { photoOf } from './files';
import { careplans, patientBy, walletOf } from './patients';
import { requestOf } from './requests';
import type { StoredRequest } from './rows';
import { patientRecord } from './search';

export const hospitals: Readonly<Record<string, string>> = {
  '61007': 'Krishnamai Rural Hospital, Wai',
  '61022': 'Satara District Hospital',
};

const payer = { payerid: 'SHA27', payername: agency };

/** The patient of a case, with what is left of their cover. */
function personRecord(world: World, one: Case): object {
  // patientRecord is spread first, so the fields of the case win over its own. The plan is that of
  // the case, or null if no plan has its id. An unreported wallet gives null amounts and an empty
  // list, unlike a used-up one. With 265000.50 left of 500000.00, consumedamount is 234999.50.
  const { cardNo, careplan, newborn } = one;
  const patient = patientBy(world, cardNo);
  const wallet = walletOf(world, patient.family.id);
  const plan = Object.values(careplans).find((each) => each.careplanid === careplan);
  return {
    ...patientRecord(world, patient),
    programid: cardNo,
    householdid: patient.family.id,
    renewalid: '1',
    hospitalid: one.hospital,
    hospitalname: hospitals[one.hospital],
    registrationdate: one.registered,
    newborn: newborn ? 'Y' : 'N',
    newborndetails: newborn?.details ?? null,
    newbornadditionaldocuments: newborn?.documents ?? null,
    image: patient.member.photo ? photoOf(cardNo) : null,
    walletamount: wallet?.balance ?? null,
    totalwalletamount: wallet?.total ?? null,
    wallets: wallet
      ? [{ consumedamount: (Number(wallet.total) - Number(wallet.balance)).toFixed(2) }]
      : [],
    careplan: plan ? { ...plan, ...payer } : null,
  };
}

/** The id of a case in a patient's history. It consists of the payer, the hospital and the number of the case. */
export const wholeId = ({ id, hospital }: Case): string => `${payer.payerid}/${hospital}/${id}`;

const historyQuestion = v.strictObject({
  benid: v.string(),
  hospitalid: v.string(),
  consent: v.literal('N'),
});

/**
 * A case without a request gets NA as its amount. The date is that of the latest log entry.
 */
export const pastOf = (world: World, cardNo: string): object[] =>
  pastCases(world, cardNo).map((one) => ({
    caseid: wholeId(one),
    membername: patientBy(world, cardNo).member.name,
    programid: cardNo,
    hospitalname: hospitals[one.hospital],
    submissiondate: one.log.at(-1)?.raiseddate,
    submissionamount: requestOf(world, one.id)?.amount.totalamount ?? 'NA',
    casestatus: statuses[one.status][1],
  }));

/** The request of a past case. */
export function claimOf(world: World, caseid: string): StoredRequest {
  // For SHA27/61007/42 the case is looked up by 42, then the whole id is compared. The number
  // alone would find the case as well, but it fails the comparison and is rejected.
  const one = caseNumbered(world, caseid.split('/').at(-1) ?? '');
  if (caseid !== wholeId(one)) {
    reject(`caseid must be the whole "${wholeId(one)}"`);
  }
  return requestOf(world, one.id) ?? refuse('No claim was made for this case');
}

export const caseRecords: Operations = {
  'POST /provider/provider/V3/beneficiary/info': session(({ world, text }) =>
    personRecord(world, caseNumbered(world, text('registrationid'))),
  ),

  'POST /provider/provider/V2/patienthistory': session(({ world, read }) => {
    // An empty history is refused here, whereas the path for answering queries returns the empty
    // list.
    const past = pastOf(world, read(historyQuestion).benid);
    return past.length === 0 ? refuse('No past history found') : past;
  }),

  /** The person who answers a query reads the same history and log, but from these two paths. */
  'GET /provider/patientHistory': bare(({ world, part }) => pastOf(world, part('benId'))),

  'GET /provider/activity/log': bare(
    ({ world, part }) => caseNumbered(world, part('registrationid')).log,
  ),

  'GET /provider/provider/activity/log': session(
    ({ world, part }) => caseNumbered(world, part('registrationid')).log,
    { app: 'chosen' },
  ),

  'GET /provider/provider/claim/view': session(
    ({ world, part }) => claimOf(world, part('caseid')),
    { app: 'chosen' },
  ),
};

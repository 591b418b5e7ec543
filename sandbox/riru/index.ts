import type { BackEnd } from '../operations';
import { aadhaar } from './aadhaar';
import { agreements } from './agreements';
import { amounts } from './amounts';
import { catalogue } from './catalogue';
import { claims } from './claims';
import { discharges } from './discharges';
import { drugs } from './drugs';
import { files } from './files';
import { forms } from './forms';
import { memberRecords } from './members';
import { mobile } from './mobile';
import { notifications } from './notifications';
import { processes } from './processes';
import { caseRecords } from './records';
import { referrals } from './referrals';
import { patientRegistration } from './registration';
import { requests } from './requests';
import { patientSearch } from './search';
import { submissions } from './submissions';
import { codedTerms } from './terms';
import { vouchers } from './vouchers';
import { hospitalCases } from './worklists';

/** RIRU, the system of the hospitals' cases, with a side for hospitals and one for the payers. */
export const riru: BackEnd = {
  prefix: '',
  app: 'RIRU-Provider',
  refusalStatus: 200,
  files: {
    aadhaar,
    agreements,
    amounts,
    caseRecords,
    catalogue,
    claims,
    codedTerms,
    discharges,
    drugs,
    files,
    forms,
    hospitalCases,
    memberRecords,
    mobile,
    notifications,
    patientRegistration,
    patientSearch,
    processes,
    referrals,
    requests,
    submissions,
    vouchers,
  },
};

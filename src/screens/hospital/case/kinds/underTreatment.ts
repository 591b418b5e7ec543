import { caseTitle } from '@/features/caseRows/texts';
import { caseStatus } from '../../statuses';
import { sentDetails } from '../CasePatient';
import { CodedSection } from '../coded/CodedSection';
import { DischargeFoot } from '../discharge/DischargeFoot';
import { DischargeForm } from '../discharge/DischargeForm';
import { packagesIn } from '../facts/amount';
import { bodies } from '../sections/bodies';
import * as treated from '../sections/treated';
import { stepsOf } from '../view';
import type { CaseKind, Found } from './kind';
import { settled } from './settled';

/** Without a stored request there is no approved treatment, so only the activity log shows. */
function steps({ facts, rows, procedureForms, caseForms, discharge }: Found) {
  const all = stepsOf({
    has: {
      past: false,
      referral: false,
      implants: false,
      erupi: rows.erupi.length > 0,
      vouchers: rows.erupi.length > 0 && facts.vouchers.length > 0,
      // The step also shows after a failure, because it has the button to try again.
      coded: facts.property('DRG Enabled') === 'Y' || Boolean(facts.askForProfile),
      amount: packagesIn(facts.stored?.amount).length > 0,
    },
    procedureForms: [...procedureForms].reverse(),
    caseForms,
  });
  if (!facts.stored?.requestid) {
    return all.slice(0, 1);
  }
  return discharge === undefined
    ? all
    : [...all, { key: 'discharge', title: discharge, opensItself: true }];
}

/** A patient in hospital, from the approval of the treatment to the discharge. */
export const underTreatment: CaseKind = {
  ...settled,
  title: (registrationid) => caseTitle('Under Treatment', registrationid),
  card: {
    details: sentDetails('Registration ID', 'ZAZIZ Number'),
    noWallet: 'Refreshing',
  },
  steps,
  bodies: {
    ...bodies,
    treatments: treated.Treatments,
    investigations: treated.Investigations,
    erupi: treated.Erupi,
    vouchers: treated.Vouchers,
    coded: CodedSection,
    amount: treated.Amount,
    discharge: DischargeForm,
  },
  start: { isAllCovered: true },
  Foot: DischargeFoot,
  stored: 'request',
  formStatus: caseStatus.approved,
  opensWithoutForms: true,
  hasProcedureForms: true,
  hasStoredAmount: true,
  hasVouchers: true,
  rights: { ...settled.rights, erupi: { quantity: true } },
};

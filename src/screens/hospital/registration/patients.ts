import { carePlanOf } from '@/features/patient/carePlanOf';
import type { EntityRoleRecord } from '@/Store/records';
import type { BeneficiarySearchRecord } from '@/services/replies/hospitalReplies';
import { emptyOrNullCheck, recordOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import type { Fact } from '../PatientFacts';

export type Patient = BeneficiarySearchRecord;

const fact = (label: string, value: Maybe<Identifier>): Fact => ({
  label,
  value: emptyOrNullCheck(value, 'NA') ?? 'NA',
});

/** The details by which a clerk tells the patients in a list apart. */
export function factsOf(patient: Patient): Fact[] {
  const { type, contactnumber } = recordOf(patient.permanentcontact);
  const { addressline1, district, state } = recordOf(patient.permanentaddress);
  return [
    fact(type || 'Mobile', contactnumber === 'na' ? null : contactnumber),
    fact('Address', addressline1),
    fact('District', district),
    fact('State', state),
    fact('Programme ID', patient.miravelid),
    fact('Careplan', carePlanOf(patient)?.careplancode),
    fact('ZAZIZ Number', patient.kovaeid),
  ];
}

/** What the rules are asked with before a patient is registered. */
export const ruleRequest = (patient: Patient, { entityId, entityName }: EntityRoleRecord) => ({
  kovaeid: patient.kovaeid,
  bentype: patient.bentype,
  careplanid: carePlanOf(patient)?.careplanid,
  benid: patient.miravelid,
  newbornflag: 'N',
  providerid: entityId,
  procedureids: [],
  providerruleapplicable: 'Y',
  providername: entityName,
});

/**
 * What follows once the rules have been asked. A patient with an Aadhaar number proves who they are. A patient without
 * one can't, and is registered at once. But if the rules object, the verification opens for both, since only a
 * superintendent may go on from there without a proof.
 */
export const wayOn = ({ aadhaar }: Patient, objections: string): 'verification' | 'registration' =>
  aadhaar || objections !== '' ? 'verification' : 'registration';

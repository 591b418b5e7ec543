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

/** By which a clerk tells one person that was found from another. */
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

/** The question to the rules before a patient is registered. */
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
 * Where a check of the rules leads. Who has no Aadhaar number can't prove who they are; but where something speaks
 * against them, only a superintendent may pass over it, in the sheet.
 */
export const wayOn = ({ aadhaar }: Patient, objections: string): 'verification' | 'registration' =>
  aadhaar || objections !== '' ? 'verification' : 'registration';

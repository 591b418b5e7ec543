/*
 * Fills the shared `VerifySheet` with a patient's ids and enrolment, and leads both of its ways
 * out to `RegisterPatient`. An accepted proof travels as `selectedAuth`, with the mode and its
 * label; going on without one travels as `proceedWithoutAuth`.
 */
import type { ReactElement } from 'react';
import type { ScreenProps } from '@/app/routes';
import { modes } from '@/features/aadhaarExchange/rules';
import { StatusWord } from '@/features/member/StatusWord';
import { useStrings } from '@/Store/useStrings';
import { VerifySheet } from '../VerifySheet';
import type { Candidate } from './useEligibility';

/**
 * Whatever `Candidate` holds besides the patient goes on to the sheet through `rest`, together
 * with `onClose`.
 */
interface Props extends Candidate {
  navigation: ScreenProps<'SearchResult'>['navigation'];
  onClose: () => void;
}

/** Lets a patient prove who they are before a hospital registers them. */
export function VerifyPatient({ patient, navigation, ...rest }: Props): ReactElement {
  const strings = useStrings();
  const { miravelid, sourcefamilyid, enrollstatus } = patient;
  return (
    <VerifySheet
      {...rest}
      facts={[
        { label: 'Programme ID', value: miravelid ?? 'NA' },
        { label: 'Household ID', value: sourcefamilyid ?? 'NA' },
      ]}
      onAccepted={(mode) =>
        navigation.navigate('RegisterPatient', {
          selectedAuth: { value: mode, label: strings[modes[mode].label] },
        })
      }
      onPass={() => navigation.navigate('RegisterPatient', { proceedWithoutAuth: true })}
      patient={patient}
      status={<Enrolment status={enrollstatus ?? 'NA'} />}
      title="Verify Beneficiary"
    />
  );
}

/**
 * Only the exact word `Active` is green. Any other status is red, including the "NA" of a patient
 * without one.
 */
const Enrolment = ({ status }: { status: string }): ReactElement => (
  <StatusWord color={status === 'Active' ? '#21C421' : '#FF0000'} status={status} />
);

/*
 * Draws the patient of a case as a card with details and a wallet bar. The sets of details share
 * the signature `DetailsOf`, and `CasePatient` calls the one that it is given on each render. The
 * person may still be undefined then, so a set of details has to work without one.
 */
import type { ReactElement } from 'react';
import type { Detail } from '@/components/DetailGrid';
import { addressLine } from '@/features/patient/address';
import { PatientCard } from '@/features/patient/PatientCard';
import { rupees, WalletBar } from '@/features/patient/WalletBar';
import type { CasePerson } from '@/services/replies/caseReplies';
import { calculate_age_from_year } from '@/settings/dates';
import { capitalizeString, entriesOf, parseStrintToINR, recordOf } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';

type DetailsOf = (person: CasePerson | undefined, registrationid: Maybe<Identifier>) => Detail[];

export const caseDetails: DetailsOf = (person, registrationid) => {
  // Only the first wallet counts. A zero may come as the number 0 or as the text '0', and `String`
  // lets both show as a plain '0' below. Anything else, even '0.00', goes through
  // `parseStrintToINR`.
  const consumed = entriesOf(person?.wallets)[0]?.consumedamount;
  return [
    { label: 'Care Plan', value: recordOf(person?.careplan).careplandesc },
    { label: 'Registration ID', value: registrationid },
    { label: 'ZAZIZ Number', value: person?.kovaeid },
    { label: 'Mobile Number', value: recordOf(person?.permanentcontact).contactnumber },
    { label: 'Registration Date', value: person?.registrationdate },
    {
      label: 'Consumed Amount ',
      value: String(consumed) === '0' ? '0' : parseStrintToINR(consumed),
    },
    {
      label: 'Address',
      value: addressLine(person?.permanentaddress),
    },
    { label: 'Total Wallet Amount', value: wholeWallet(person) },
  ];
};

/** The patient's details in a past case. Past cases have no ZAZIZ number. */
export const pastDetails: DetailsOf = (person, registrationid) => {
  // Without an address the value stays empty instead of showing bare commas. A missing part keeps
  // its place: without a state, the line reads 'Main Road, , 560001'.
  const address = person?.permanentaddress;
  return [
    { label: 'Care Plan', value: recordOf(person?.careplan).careplandesc },
    { label: 'Registration Number', value: registrationid },
    { label: 'ZAZIZ ID', value: 'NA' },
    { label: 'REVOZ ID', value: person?.programid },
    { label: 'Registration Date', value: person?.registrationdate },
    { label: 'Mobile Number', value: recordOf(person?.permanentcontact).contactnumber },
    {
      label: 'Address',
      value: address && [address.addressline1, address.state, address.pincode].join(', '),
    },
    { label: 'Total Wallet Amount', value: wholeWallet(person) },
  ];
};

/** The patient's details after a request was sent. Screens give the two numbers different labels. */
export const sentDetails =
  (registration = 'Registration Number', national = 'ZAZIZ ID'): DetailsOf =>
  (person, registrationid) => {
    // The outer call only fixes the two labels, so a screen has to pass the result of
    // `sentDetails()` as its `details`, not `sentDetails` itself.
    const address = person?.permanentaddress;
    return [
      { label: 'Care Plan', value: recordOf(person?.careplan).careplandesc },
      { label: registration, value: registrationid },
      { label: national, value: person?.kovaeid },
      { label: 'REVOZ ID', value: person?.programid },
      { label: 'Registration Date', value: person?.registrationdate },
      { label: 'Mobile Number', value: recordOf(person?.permanentcontact).contactnumber },
      {
        label: 'Address',
        value:
          address &&
          [address.addressline1, address.state, address.pincode].map(capitalizeString).join(', '),
      },
      { label: 'Total Wallet Amount', value: wholeWallet(person) },
    ];
  };

/**
 * A total that is the number 0 shows 'NA', just like an empty text or a missing person. The text
 * '0' is truthy, so `rupees` formats it.
 */
const wholeWallet = (person: CasePerson | undefined): string =>
  person?.totalwalletamount ? rupees(person.totalwalletamount) : 'NA';

/**
 * The line about the patient joins age, `years` and gender: 42 and 'F' give '42 Yr | F' by
 * default. Without a person it is a single space.
 */
interface Props {
  person: CasePerson | undefined;
  /** In Base64. */
  photo: Maybe<string>;
  registrationid: Maybe<Identifier>;
  details: DetailsOf;
  isAlwaysOpen?: boolean;
  /** The text between the age and the gender. */
  years?: string;
  /**
   * Goes to the wallet bar as `unknown`. Even an empty text wins over the default, because `??`
   * passes over just null and undefined.
   */
  noWallet?: string | undefined;
}

/** The patient of a case, with what is left in the wallet. */
export const CasePatient = ({
  person,
  photo,
  registrationid,
  details,
  isAlwaysOpen = false,
  years = ' Yr | ',
  noWallet,
}: Props): ReactElement => (
  <PatientCard
    about={
      person ? calculate_age_from_year(person.dateofbirth) + years + (person.gender ?? '') : ' '
    }
    details={details(person, registrationid)}
    isAlwaysOpen={isAlwaysOpen}
    name={person?.name}
    photo={photo}
  >
    <WalletBar
      balance={person?.walletamount}
      total={person?.totalwalletamount}
      // The amount stays blank until the wallet is loaded, because the wallet must not look empty.
      unknown={noWallet ?? (person ? undefined : '')}
    />
  </PatientCard>
);

/*
 * Lays out a grievance of the old format as cards, driven by tables of label and key. The cards
 * hold only paths, and RecordCards reads the values from the record that is passed beside them. A
 * field that the record lacks thus keeps its row and shows "N/A", whereas a party that it lacks
 * has no card at all.
 */
import type { ReactElement } from 'react';
import type { ScreenProps } from '@/app/routes';
import { type RecordCard, RecordCards } from '@/components/RecordCards';
import { useStrings } from '@/Store/useStrings';
import type { OldGrievanceStatusRecord } from '@/services/replies/zelvoReplies';
import type { StringKey, StringTable } from '@/settings/AppString';
import { recordOf } from '@/settings/helpers';

/**
 * The compiler checks the label against the string table, but the key is a plain string: a
 * misspelt one compiles, and its row then shows "N/A".
 */
type Field = readonly [label: StringKey, key: string];

/**
 * These keys are read below userdetailsV1.beneficiaryDetailsV1. Unlike the parties, the
 * beneficiary gets a card even if the record has no such part.
 */
const beneficiary: readonly Field[] = [
  ['Name', 'patientName'],
  ['Gender', 'patientGender'],
  ['yearofbirth', 'patientdob'],
  ['ContactNumber', 'patientContactNo'],
  ['Email', 'patientEmail'],
  ['State', 'patientStateCd'],
  ['District', 'patientDistrictCd'],
  ['Address', 'patientAddress'],
  ['SOSCase', 'patientEmergency'],
  ['StillPatientInHospital', 'patientBedStatus'],
];

/** The other parties that may be involved in a grievance. A party has a card only if the record names it. */
const parties: readonly [title: StringKey, party: string, fields: readonly Field[]][] = [
  [
    'hospitalDetails',
    'hospitalDetailsV1',
    [
      ['HospitalContactNo', 'hospContactNo'],
      ['HospitalEmailId', 'hospEmailId'],
      ['HospitalStateCode', 'hospStateCd'],
      ['HospitalDistrictCode', 'hospDistrictCd'],
      ['HospitalTalvoid', 'hospRevoz'],
    ],
  ],
  [
    'IsaDetails',
    'isaDetailsV1',
    [
      ['IsaStateCode', 'isaStateCd'],
      ['IsaDistrictCode', 'isaDistrictCd'],
      ['IsaName', 'isaName'],
      ['IsaContactNo', 'isaContactNo'],
      ['IsaEmailId', 'isaEmailId'],
    ],
  ],
  [
    'IcDetails',
    'icDetailsV1',
    [
      ['IcAgainst', 'icAgainst'],
      ['IcName', 'icName'],
      ['IcEmailId', 'icEmailId'],
      ['IcStateCode', 'icStateCd'],
      ['IcDistrictCode', 'icDistrictCd'],
      ['IcContactNo', 'icContactNo'],
    ],
  ],
  [
    'CscDetails',
    'cscDetailsV1',
    [
      ['CscName', 'cscName'],
      ['CscEmailId', 'cscEmailId'],
      ['CscStateCode', 'cscStateCd'],
      ['CscDistrictCode', 'cscDistrictCd'],
      ['CscContactNo', 'cscContactNo'],
    ],
  ],
  [
    'OthersDetails',
    'othersDetailsV1',
    [
      ['OtherName', 'otherName'],
      ['OtherEmailId', 'otherEmailId'],
      ['otherStateCode', 'otherStateCd'],
      ['otherDistrictCode', 'otherDistrictCd'],
      ['otherContactNo', 'otherContactNo'],
      ['otherAddress', 'otherAddress'],
    ],
  ],
  [
    'wexlaDetails',
    'wexlaDetailsV1',
    [
      ['wexlaName', 'wexlaName'],
      ['wexlaAddress', 'wexlaAddress'],
      ['wexlaContactNo', 'wexlaContactNo'],
      ['wexlaStateCode', 'wexlaStateCd'],
      ['wexlaDistrictCode', 'wexlaDistrictCd'],
      ['wexlaEmailId', 'wexlaEmailId'],
      ['wexlaHospital', 'wexlaHosp'],
    ],
  ],
];

/**
 * Keys at the top level of the record, so their cards are built without a base path. They are
 * shown for every record, after the parties and in this order.
 */
const rest: readonly [title: StringKey, fields: readonly Field[]][] = [
  [
    'petitioner',
    [
      ['CreatedBy', 'createByuser'],
      ['DateofRegistration', 'createdt'],
      ['relatedtohysterectomy', 'hysterectomyCases'],
      ['cisCaseHysterectomy', 'cnfHysterectomyCase'],
    ],
  ],
  [
    'NatureofGrievance',
    [
      ['NatureofGrievance', 'grvNature'],
      ['GrievanceDescription', 'grvDesc'],
    ],
  ],
  [
    'ReportedAgainst',
    [
      ['GrievanceAgainst', 'grvAgainstRole'],
      // Old records never held the day of admission, so this row always shows that it is missing.
      ['DateofAdmission', 'dateOfAdmission'],
      ['DateofDischarge', 'dateOfDischarge'],
    ],
  ],
  [
    'GrievanceProcessingDetails',
    [
      ['Status', 'grvStatus'],
      ['LastUpdatedUser', 'lastUpdatedUser'],
      ['Dateoflastaction', 'lastActionDate'],
      ['Remarks', 'remarks'],
    ],
  ],
];

/**
 * Builds the cards in the order of the screen: the beneficiary, the parties that the record names,
 * then `rest`. A record that names no party gives five cards, and one that names all six gives
 * eleven. A party counts as named if its value is truthy, so null leaves its card out, while an
 * empty object brings a card with nothing but missing values.
 */
export function oldGrievanceCards(
  strings: StringTable,
  state: OldGrievanceStatusRecord | undefined,
): RecordCard[] {
  // Base and key are simply joined, so a base has to end with a dot: 'userdetailsV1.isaDetailsV1.'
  // and 'isaName' give 'userdetailsV1.isaDetailsV1.isaName'.
  const card = (title: StringKey, fields: readonly Field[], base = ''): RecordCard => ({
    title: strings[title],
    rows: fields.map(([label, key]) => ({ label: strings[label], path: base + key })),
  });
  // The row that is put before these fields below has the path 'petitioner', which OldFeedback
  // fills with a fixed text when it passes the record on. The two places must keep the same name.
  const filer = card('GrievanceonBehalfOf', beneficiary, 'userdetailsV1.beneficiaryDetailsV1.');
  return [
    { ...filer, rows: [{ label: strings.petitioner, path: 'petitioner' }, ...filer.rows] },
    ...parties
      .filter(([, party]) => recordOf(state?.userdetailsV1)[party])
      .map(([title, party, fields]) => card(title, fields, `userdetailsV1.${party}.`)),
    ...rest.map(([title, fields]) => card(title, fields)),
  ];
}

/**
 * The screen props are optional, so that FeedbackComponent can render the cards inside its own
 * page with nothing but a state.
 */
interface Props extends Partial<ScreenProps<'OldFeedback'>> {
  state?: OldGrievanceStatusRecord;
}

/** Shows a grievance whose number still has the old format. */
export const OldFeedback = ({ state }: Props): ReactElement => (
  <RecordCards
    cards={oldGrievanceCards(useStrings(), state)}
    nothing="N/A"
    record={{ ...state, petitioner: 'Beneficiary' }}
  />
);

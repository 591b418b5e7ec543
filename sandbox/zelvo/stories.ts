import { recording, seededFile, seededRecording } from '../riru/files';
import { type Grievance, type GrievanceRequest, type Status, statuses } from './records';

/** A dot, which every browser can show. */
const photo = {
  attachmentname: 'bill.png',
  attachmentcontent:
    'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPj/HwADBwIAMCbHYQAAAABJRU5ErkJggg==',
};

const satara = { state: ['27', 'Maharashtra'], district: ['2703', 'Satara'] } as const;

/** About the hospital that the sandbox's people know; what a story tells differently comes over it. */
const usual = (): GrievanceRequest => ({
  grievanceFor: 'self',
  petitionerDetails: {
    petitionerId: 100_001,
    petitionerLabel: 'Beneficiary with an approved card',
    petitionerStateCd: Number(satara.state[0]),
    petitionerStateLabel: satara.state[1],
    petitionerDistrictCd: Number(satara.district[0]),
    petitionerDistrictLabel: satara.district[1],
    name: 'Ramesh Jadhav',
    pincode: '415525',
    address: 'House 4, Pimpode, Koregaon',
    contactNo: '9000000001',
    grievanceByFeildDetails: { gender: 'Male', yearofBirth: 1984 },
  },
  grievanceAgainstDetails: {
    natureofGrievanceDetails: {
      grievanceAgainstId: 100_004,
      grievanceAgainstLabel: 'Hospital',
      grievanceTypeId: 100_002,
      grievanceTypeLabel: 'Treatment in a hospital',
      grievancesubTypeId: 100_022,
      grievancesubTypeLabel:
        'Demanding money for the services which are available for free in the scheme',
      grievanceDescription: 'The hospital asked for 2,500 rupees for medicines.',
      uploadfiles: { supportedDoc: [], supAudioRVideo: [] },
    },
    reportedAgainstDetails: {
      entityType: 'Hospital',
      entityStateCd: Number(satara.state[0]),
      entityStateLabel: satara.state[1],
      entityDistrictCd: Number(satara.district[0]),
      entityDistrictLabel: satara.district[1],
    },
    grievanceSubTypeFieldDetails: {
      patientStillInHospital: 'No',
      dateofVisit: '02/12/2026',
      hospitalName: 'Krishnamai Rural Hospital, Wai',
      hospitalId: 'HOSP2761007',
      dateofdischarge: '05/12/2026',
    },
  },
  schemeName: 'REVOZ',
  sosFlag: 1,
  caseType: 'Complaint',
  modeOfGrievance: 'online',
  workflowCode: 'WF4',
  grievanceSubTypeMpgIdPk: 2022,
  isCaseRelatedtoHysterectomy: 'No',
});

/** For his mother, who was operated on. */
function forAnother(): GrievanceRequest {
  const request = usual();
  return {
    ...request,
    grievanceFor: 'others',
    isCaseRelatedtoHysterectomy: 'Yes',
    petitionerDetails: {
      ...request.petitionerDetails,
      name: 'Kusum Jadhav',
      grievanceByFeildDetails: { gender: 'Female', yearofBirth: 1958 },
      petitionByDetails: {
        name: 'Ramesh Jadhav',
        yearofBirth: '1984',
        pincode: '415525',
        stateName: satara.state[1],
        DistrictName: satara.district[1],
        address: 'House 4, Pimpode, Koregaon',
      },
      hysterectomyDetails: {
        numOfChildren: '5',
        economicStatus: 'Below poverty line',
        education: 'Primary school',
        distFromHosp: '5 to 20 km',
        occuption: 'Farming',
      },
    },
  };
}

/** What differs from a plain grievance without files. */
const told: Partial<Record<Status, Partial<Grievance>>> = {
  Submitted: { supportedDoc: [photo], supAudioRVideo: [seededRecording] },
  'In Process': {
    supportedDoc: [seededFile],
    supAudioRVideo: [{ attachmentname: 'call.wav', attachmentcontent: recording() }],
  },
  Forwarded: { request: forAnother() },
  Resolved: { remarks: 'The hospital has paid the money back' },
};

/** One in each status; the number of the last one is as long as any can be. */
export const seeds = (): Grievance[] =>
  statuses.map((status, place) => ({
    ugn: `${status === 'Reopened' ? 'REVOZMH' : 'REVOZ'}051226/GRV${String(place + 1).padStart(7, '0')}`,
    request: usual(),
    filed: '05/12/2026',
    status,
    remarks: '',
    supportedDoc: [],
    supAudioRVideo: [],
    ...told[status],
  }));

const oldStatuses = [
  'Submitted',
  'In Process',
  'Forwarded',
  'Query',
  'Withdrawn',
  'Resolved',
  'Closed',
  'Discarded',
  'Reopened',
] as const;

const contact = (prefix: string, name: string) => ({
  [`${prefix}Name`]: name,
  [`${prefix}ContactNo`]: '9000000050',
  [`${prefix}EmailId`]: 'desk@zandor.example',
  [`${prefix}StateCd`]: satara.state[0],
  [`${prefix}DistrictCd`]: satara.district[0],
});

/** Whom the old ones are against, one after the other. */
const parties: readonly object[] = [
  { hospitalDetailsV1: { ...contact('hosp', ''), hospRevoz: 'HOSP2761007' } },
  { isaDetailsV1: contact('isa', 'Deccan Support Agency') },
  { icDetailsV1: { ...contact('ic', 'Sahyadri Insurance'), icAgainst: 'Claims desk' } },
  { cscDetailsV1: contact('csc', 'Common Service Centre, Pimpode') },
  { othersDetailsV1: { ...contact('other', 'Laxmi Medical Store'), otherAddress: 'Wai' } },
  { wexlaDetailsV1: { ...contact('wexla', 'Nilesh Gaikwad'), wexlaHosp: 'Wai', wexlaAddress: '' } },
];

/** Filed before the numbers had letters, by number: nothing is done about them any more. */
export const oldGrievances = new Map(
  oldStatuses.map((grvStatus, place) => [
    `140322/${String(place + 1).padStart(6, '0')}`,
    {
      grvStatus,
      jsonObjOss: { grievProcessDetail: { statusGP: grvStatus } },
      grvNature: 'Money was asked for',
      grvDesc: 'The patient had to pay for a bed.',
      grvAgainstRole: 'Hospital',
      createByuser: 'Ramesh Jadhav',
      createdt: '14/03/2022',
      dateOfDischarge: '',
      hysterectomyCases: 'No',
      cnfHysterectomyCase: null,
      lastUpdatedUser: 'State Grievance Officer',
      lastActionDate: '21/03/2022',
      remarks: '',
      userdetailsV1: {
        beneficiaryDetailsV1: {
          patientName: 'Kusum Jadhav',
          patientGender: 'Female',
          patientdob: 1958,
          patientContactNo: '9000000001',
          patientStateCd: satara.state[0],
          patientDistrictCd: satara.district[0],
          patientAddress: 'Pimpode',
          patientEmergency: 'No',
          patientBedStatus: 'No',
        },
        ...parties[place % parties.length],
      },
    },
  ]),
);

/** What to type into the app to follow a grievance. */
export const followable = (all: readonly Grievance[]): [number: string, what: string][] => [
  ...all.map(({ ugn, status }): [string, string] => [ugn, status]),
  ...[...oldGrievances].map(([number, { grvStatus }]): [string, string] => [
    number,
    `${grvStatus}, in the old form`,
  ]),
];

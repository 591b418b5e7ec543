import { recording, seededFile, seededRecording } from '../riru/files';
import { type Grievance, type GrievanceRequest, type Status, statuses } from './records';

/** A picture of one pixel. */
const photo = {
  attachmentname: 'bill.png',
  attachmentcontent:
    'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPj/HwADBwIAMCbHYQAAAABJRU5ErkJggg==',
};

const satara = { state: ['27', 'Maharashtra'], district: ['2703', 'Satara'] } as const;

/** The request of an ordinary grievance, which is about the hospital in Wai. */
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

/** The request of a man who raises a grievance for his mother, after her operation. */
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

/** What makes a grievance different from an ordinary one without files, by its status. */
const told: Partial<Record<Status, Partial<Grievance>>> = {
  Submitted: { supportedDoc: [photo], supAudioRVideo: [seededRecording] },
  'In Process': {
    supportedDoc: [seededFile],
    supAudioRVideo: [{ attachmentname: 'call.wav', attachmentcontent: recording() }],
  },
  Forwarded: { request: forAnother() },
  Resolved: { remarks: 'The hospital has paid the money back' },
};

/**
 * The grievances that exist from the start, one for each status. The last one has the longest number that is possible.
 */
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

/** The people and offices that the old grievances are against. Each grievance is against the next of them. */
const parties: readonly object[] = [
  { hospitalDetailsV1: { ...contact('hosp', ''), hospRevoz: 'HOSP2761007' } },
  { isaDetailsV1: contact('isa', 'Deccan Support Agency') },
  { icDetailsV1: { ...contact('ic', 'Sahyadri Insurance'), icAgainst: 'Claims desk' } },
  { cscDetailsV1: contact('csc', 'Common Service Centre, Pimpode') },
  { othersDetailsV1: { ...contact('other', 'Laxmi Medical Store'), otherAddress: 'Wai' } },
  { wexlaDetailsV1: { ...contact('wexla', 'Nilesh Gaikwad'), wexlaHosp: 'Wai', wexlaAddress: '' } },
];

/** The old grievances, by their number, which has no letters. They can only be read. */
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

/** The numbers to type into the app to follow a grievance, each with its status. */
export const followable = (all: readonly Grievance[]): [number: string, what: string][] => [
  ...all.map(({ ugn, status }): [string, string] => [ugn, status]),
  ...[...oldGrievances].map(([number, { grvStatus }]): [string, string] => [
    number,
    `${grvStatus}, in the old form`,
  ]),
];

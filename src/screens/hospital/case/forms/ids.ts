/**
 * What the servers call the forms and fields that the app has rules for; all others need no name.
 * Forms and fields are counted apart: 100011, 100020, 100022 and 100023 are each both.
 */
export const formIds = {
  consent: '100024',
  admission: '100020',
  findings: '100008',
  familyHistory: '100011',
  personalHistory: '100010',
  supportDocuments: '100022',
  /** In which a hospital answers what a payer has asked. */
  queryResponse: '100023',
  discharge: '100005',
  death: '100025',
  transfer: '100137',
  leftAgainstAdvice: '100136',
} as const;

export const fieldIds = {
  admissionDay: '100075',
  surgeryDay: '100074',
  admissionType: '100073',

  temperature: '100019',
  pulse: '100020',
  height: '100021',
  weight: '100022',
  bodyMass: '100023',

  lastTreatment: '100101',
  dischargeDay: '100012',
  deathDay: '100098',
  conditionAtDischarge: '101799',
  /** Of a patient who is transferred, or leaves against advice. */
  conditionOnLeaving: '100115',
  timeOfDeath: '100011',
  patientPhoto: '100097',
  /** Of a patient who is transferred, or leaves against advice. */
  photoOnLeaving: '101403',

  billNumber: '103012',
} as const;

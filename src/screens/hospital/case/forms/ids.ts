/**
 * The ids of the forms and fields that the app has rules for. The servers number forms and fields separately, so one id
 * can name both a form and a field: 100011, 100020, 100022 and 100023 do.
 */
export const formIds = {
  consent: '100024',
  admission: '100020',
  findings: '100008',
  familyHistory: '100011',
  personalHistory: '100010',
  supportDocuments: '100022',
  /** The form in which a hospital answers a payer's query. */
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
  /** Only for a patient who is transferred, or leaves against medical advice. */
  conditionOnLeaving: '100115',
  timeOfDeath: '100011',
  patientPhoto: '100097',
  /** Only for a patient who is transferred, or leaves against medical advice. */
  photoOnLeaving: '101403',

  billNumber: '103012',
} as const;

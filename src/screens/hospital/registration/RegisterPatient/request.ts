import dayjs from 'dayjs';
import { carePlanOf } from '@/features/patient/carePlanOf';
import type { AppState } from '@/Store/state';
import type { BeneficiarySearchRecord, PincodeEntry } from '@/services/replies/hospitalReplies';
import { recordOf } from '@/settings/helpers';
import { attendantOf, type Form } from './form';

export interface Registration {
  form: Form;
  patient: BeneficiarySearchRecord;
  /** How the patient has proven who they are; undefined if they have not. */
  proof: { value: string } | undefined;
  /** The places that the typed pincode serves. */
  places: readonly PincodeEntry[];
}

/**
 * The typed address. State, district and pincode are lists with one entry for each place that the pincode serves. If no
 * place was found, state and district are empty, and the pincode is the typed one.
 */
function typedAddress({ pincode, city, addressline1, addressline2 }: Form, places: Places) {
  const each = (field: keyof PincodeEntry) =>
    places.length === 0 ? '' : places.map((place) => place[field]);
  return {
    sno: '',
    type: '',
    state: each('statename'),
    statecode: each('statecode'),
    district: each('districtname'),
    districtcode: each('districtcode'),
    city,
    addressline1,
    addressline2,
    pincode: each('pincode') || pincode,
  };
}
type Places = Registration['places'];

/** The address on the card, unchanged. Only if it has no pincode, the typed one is added. */
const cardAddress = (
  { permanentaddress }: BeneficiarySearchRecord,
  { pincode }: Form,
): BeneficiarySearchRecord['permanentaddress'] =>
  recordOf(permanentaddress).pincode
    ? permanentaddress
    : { ...recordOf(permanentaddress), pincode };

function newBornFields({ newBorn }: Form) {
  const { childname = null, childBirth, childGender = null, childCerty } = newBorn ?? {};
  return {
    newborn: newBorn ? 'Y' : 'N',
    newborndetails: {
      name: childname,
      // The day of birth goes out as a time in UTC. Midnight in India is still the day before in UTC; noon is the same
      // day.
      dob: childBirth ? dayjs(childBirth).startOf('day').hour(12).toISOString() : null,
      gender: childGender,
    },
    newbornadditionaldocuments: childCerty ?? null,
  };
}

/** The fields are in the order of the servers. The details of the patient go back as the servers have sent them. */
export function registrationRequest(
  { form, patient, proof, places }: Registration,
  { currentUserRole, decryptResponse }: Pick<AppState, 'currentUserRole' | 'decryptResponse'>,
  at: Date,
) {
  const isSame = form.isCardAddress ? 'Y' : 'N';
  const { name, relation, otherrelation } = attendantOf(form, patient.name ?? '');
  return {
    name: patient.name,
    bentype: patient.bentype,
    walletamount: '',
    careplan: carePlanOf(patient),
    image: patient.image,
    programid: patient.miravelid,
    authentication: {
      isauthenticated: proof ? 'Y' : 'N',
      authenticationtype: proof?.value ?? '',
      authenticationvalue: proof ? patient.aadhaar : '',
    },
    householdid: patient.sourcefamilyid,
    dateofbirth: patient.dateofbirth,
    gender: patient.gender,
    aadhaar: patient.aadhaar,
    // "I" means inpatient. The app registers no others.
    ipop: 'I',
    permanentaddress: patient.permanentaddress,
    communicationaddress: form.isCardAddress
      ? cardAddress(patient, form)
      : typedAddress(form, places),
    sameAsPermanentAddress: isSame,
    permanentcontact: patient.permanentcontact,
    communicationcontact: patient.communicationcontact,
    updateaddress: isSame,
    hhid: patient.hhid,
    ...newBornFields(form),
    hospitalid: currentUserRole.entityId,
    hospitalname: currentUserRole.entityName,
    registrationdate: dayjs(at).format('DD/MM/YYYY | HH:mm:ss'),
    createdby: decryptResponse.userid,
    attendant: {
      name,
      relation,
      contact: { sno: 1, type: 'Mobile', contactof: 'SELF', contactnumber: form.mobile },
      otherrelation,
    },
  };
}

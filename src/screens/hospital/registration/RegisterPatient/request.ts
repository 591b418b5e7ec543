import dayjs from 'dayjs';
import { carePlanOf } from '@/features/patient/carePlanOf';
import type { AppState } from '@/Store/state';
import type { BeneficiarySearchRecord, PincodeEntry } from '@/services/replies/hospitalReplies';
import { recordOf } from '@/settings/helpers';
import { attendantOf, type Form } from './form';

export interface Registration {
  form: Form;
  patient: BeneficiarySearchRecord;
  /** By what the patient has proven who they are; undefined if they have not. */
  proof: { value: string } | undefined;
  /** What the typed pincode was found to serve. */
  places: readonly PincodeEntry[];
}

/** Of each place one entry in each list; where none was found, the pincode alone. */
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

/** The card's address whole; only a pincode that it lacks is what was typed. */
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
      // It travels as a moment: at noon that is the same day everywhere the scheme works.
      dob: childBirth ? dayjs(childBirth).startOf('day').hour(12).toISOString() : null,
      gender: childGender,
    },
    newbornadditionaldocuments: childCerty ?? null,
  };
}

/** The order of the fields is that of the servers. What is known of the patient goes back as it came. */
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
    // Inpatients alone are registered here.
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

import * as v from 'valibot';
import { decipher, encipher } from '../ciphers';
import { families } from '../families';
import { type Operations, reject, session } from '../operations';
import { people } from '../people';
import { placesIn, states, whereabouts } from '../places';
import { allCases, type Case, isUndecided } from '../riru/cases';
import { hospitals } from '../riru/records';
import { settings } from '../settings';
import type { World } from '../worlds';
import { file } from './grievances';
import { grievanceRequest } from './records';

/** The ward in which each hospital stands, by the id of the hospital. places.ts finds its district. */
const wards: Readonly<Record<string, string>> = {
  '61007': 'Gangapuri',
  '61022': 'Godoli',
  '61031': 'Kothrud',
};

const names: Readonly<Record<string, string>> = {
  ...hospitals,
  '61031': 'Kothrud General Hospital, Pune',
};

const hospitalsIn = (district: string) =>
  Object.entries(wards)
    .filter(([, ward]) => whereabouts(ward).district.code === district)
    .map(([id]) => ({ hospitalid: id, hospitalname: names[id], hospitalcode: `HOSP27${id}` }));

/** ZELVO gives the forces a state code of their own. */
const ofForces = '91';

function holderOf(world: World, cardNo: string, state: string) {
  for (const family of families(world)) {
    const member = family.members.find((each) => each.cardNo === cardNo);
    const place = whereabouts(family.village);
    const home = family.master === 'CAPF' ? ofForces : place.state.code;
    if (member && home === state) {
      return { member, family, place };
    }
  }
  return undefined;
}

const cardQuestion = v.strictObject({
  hmac: v.literal(settings.beneficiaryInfo.hmac),
  token: v.literal(settings.beneficiaryInfo.token),
  beneficiaryDetails: v.strictObject({
    uuid: v.string(),
    rationCardDetails: v.strictObject({ stateCode: v.string() }),
  }),
});

const day = (moment = ''): string => moment.slice(0, 10);

function caseInformation(one: Case): object {
  const { district, state } = whereabouts(wards[one.hospital] ?? reject('An unknown hospital'));
  const left = one.log.find(({ process }) => process === 'Discharge');
  return {
    registrationid: one.id,
    registrationdate: one.registered,
    casestatus: one.log.at(-1)?.status,
    admissiondate: isUndecided(one.status) ? '' : day(one.registered),
    dischargedate: day(left?.updateddate),
    hospStName: state.name,
    hospDistName: district.name,
    hospitalid: one.hospital,
    hospitalname: names[one.hospital],
  };
}

export const filing: Operations = {
  'POST /zelvo/beneficiary/info': session(({ world, read, transaction }) => {
    const { uuid, rationCardDetails } = read(cardQuestion).beneficiaryDetails;
    const cardNo = decipher(transaction, uuid) ?? reject("uuid can't be deciphered");
    const holder = holderOf(world, cardNo, rationCardDetails.stateCode);
    if (!holder) {
      // ZELVO sends this error with the status of a success.
      return { error: { code: 'ZELVO404', message: 'No beneficiary has this ID' } };
    }
    const { member, family, place } = holder;
    const person = people(world).find(({ aadhaar }) => aadhaar === member.aadhaar);
    const found = {
      memberName: member.name,
      gender: member.gender,
      yearOfBirth: member.yearOfBirth,
      mobileNumber: encipher(transaction, member.mobile),
      email: '',
      address: {
        address: `House ${family.house}, ${place.village.name}, ${place.area.name}`,
        pinCode: person?.pincode,
      },
    };
    return {
      beneficiaryDetails: { familySearchDetails: { family: [{ familyMember: [found] }] } },
      district: { label: place.district.name, value: place.district.code },
    };
  }),

  'POST /zelvo/casestatus/info': session(({ world, text }) => {
    const [cardNo, state] = [text('programid'), text('statecode')];
    if (!(cardNo.length === 9 && [ofForces, ...states.map(({ code }) => code)].includes(state))) {
      reject(`There is neither a card "${cardNo}" nor a state ${state}`);
    }
    const found = allCases(world).find((one) => one.cardNo === cardNo);
    return found ? caseInformation(found) : '';
  }),

  'POST /payer/hbp/get/hospitals/by/state/district': session(
    ({ text }) => {
      const [state, district] = [text('statecode'), text('districtcode')];
      return placesIn(state, 'ST').some(({ code }) => code === district)
        ? hospitalsIn(district)
        : reject(`State ${state} has no district ${district}`);
    },
    { withoutPrefix: true },
  ),

  'POST /zelvo/zelvo/RegisterGrievanceV2': session(({ world, read }) => ({
    responseMsg: file(world, read(grievanceRequest)),
  })),
};

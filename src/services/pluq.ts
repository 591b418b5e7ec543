import { constants } from '@/settings/constants';
import { entriesOf } from '@/settings/helpers';
import { accessToken, anonymousToken, beneficiary, fixed, mobileJson, role, user } from './headers';
import { type Call, makeClient, recordCall, schemas } from './http';
import type { Doctor, DoctorsReply, Hospital, HospitalsReply } from './replies/placeReplies';

const { post } = makeClient({
  base: () => constants.base_url_pluq,
  rules: [
    fixed({
      ...mobileJson,
      Appname: constants.App_Name_Pluq,
    }),
    anonymousToken,
    accessToken,
    user,
    beneficiary((state) => state.benSelectedStateCode),
    role(),
  ],
});

const places = schemas(() => import('./replies/placeReplies'));

/**
 * The place to search around. The position is rounded to whole degrees, because the servers must not learn where
 * exactly a person is.
 */
export interface NearbySearchRequest {
  pageNo: number;
  size: number;
  longitude: number;
  latitude: number;
}

const hospitalsAt = post<NearbySearchRequest, HospitalsReply>(
  '/pluq/external/hospital/list',
  places('hospitalsReply'),
);
const doctorsAt = recordCall(
  post<NearbySearchRequest, DoctorsReply>(
    '/pluq/external/hospital/manpower/list',
    places('doctorsReply'),
  ),
);

export interface LookUps {
  searchHospitalAdvanceDetails: readonly Hospital[];
  searchdoctordetails: readonly Doctor[];
}

/** PLUQ is the register of the hospitals and doctors that work with the scheme. */
export const pluq: { [Name in keyof LookUps]: Call<NearbySearchRequest, LookUps[Name]> } = {
  searchHospitalAdvanceDetails: async (request) => entriesOf((await hospitalsAt(request)).content),
  searchdoctordetails: async (request) => entriesOf((await doctorsAt(request)).content),
};

import { constants } from '@/settings/constants';
import { accessToken, anonymousToken, beneficiary, fixed, mobileJson, role, user } from './headers';
import { type Call, makeClient, schemas } from './http';
import type { DoctorsReply, HospitalsReply } from './placeReplies';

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

const places = schemas(() => import('./placeReplies'));

/** Around whole degrees: the servers are not told where exactly somebody is. */
export interface NearbySearchRequest {
  pageNo: number;
  size: number;
  longitude: number;
  latitude: number;
}

export interface LookUps {
  searchHospitalAdvanceDetails: HospitalsReply;
  searchdoctordetails: DoctorsReply;
}

/** The empanelment system: which hospitals and doctors the scheme works with. */
export const pluq: { [Name in keyof LookUps]: Call<NearbySearchRequest, LookUps[Name]> } = {
  searchHospitalAdvanceDetails: post('/pluq/external/hospital/list', places('hospitalsReply')),
  searchdoctordetails: post('/pluq/external/hospital/manpower/list', places('doctorsReply')),
};

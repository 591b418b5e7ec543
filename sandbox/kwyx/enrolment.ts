import { compareNames, ekycBy, enrol, sharedNumber } from '../enrolments';
import { type Operations, session } from '../operations';

const relations = [
  'SELF',
  'WIFE',
  'HUSBAND',
  'SON',
  'DAUGHTER',
  'FATHER',
  'MOTHER',
  'BROTHER',
  'SISTER',
  'DAUGHTER-IN-LAW',
  'GRANDSON',
  'GRANDDAUGHTER',
].map((relationname, index) => ({
  relationname,
  relationcode: `REL${String(index + 1).padStart(2, '0')}`,
}));

export const enrolment: Operations = {
  'GET /configkwyx/kwyx/getRelations/mob': session(() => relations),

  'POST /searchkwyx/ben/checkMobileFamilies/mob': session(({ text }) => {
    text('familyid');
    text('statecd');
    return { status: String(text('mobileno') !== sharedNumber) };
  }),

  'POST /enrolmentkwyx/kwyx/mob/fuzzy/match': session(({ world, text }) => {
    const { holder } = ekycBy(world, text('txnId'));
    return compareNames(holder.name, text('nameby'));
  }),

  'POST /enrolmentkwyx/kwyx/save/mob/enrolmentDetails': session((call) => enrol(call, true)),

  'POST /enrolmentkwyx/kwyx/save/cnv/enrolmentDetails/mob2': session((call) => enrol(call, false)),
};

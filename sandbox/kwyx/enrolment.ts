/*
 * Supplies the lists and checks that come before an enrolment, and passes the enrolment itself on.
 * Both ways of saving end in `enrol` and differ only in the flag they give it.
 */
import { documents, identityDocuments, relations } from '../additions';
import { compareNames, ekycBy, enrol, sharedNumber } from '../enrolments';
import { type Operations, reject, session } from '../operations';
import { done } from '../otherwise';
import { schemeName } from '../schemes';
import { isState } from './lists';

export const enrolment: Operations = {
  'GET /configkwyx/kwyx/getRelations/mob': session(() => relations),

  'POST /doclist/documentsByStateCode_mob': session(({ text }) => {
    const [state, scheme, process] = [text('state_code'), text('scheme_code'), text('process')];
    const lists = { 'add member': documents, 'new enrolment': identityDocuments(scheme) };
    // Searching the entries, rather than indexing with the text, keeps inherited names such as
    // "toString" from counting as a process.
    const found = Object.entries(lists).find(([name]) => name === process);
    return isState(state) && schemeName(scheme) && found
      ? found[1]
      : reject(`State ${state} has no list of documents for "${process}" in ${scheme}`);
  }),

  'POST /searchkwyx/ben/checkMobileFamilies/mob': session(({ text }) => {
    text('familyid');
    text('statecd');
    return text('mobileno') === sharedNumber ? { status: 'false' } : done({ status: 'true' });
  }),

  'POST /enrolmentkwyx/kwyx/mob/fuzzy/match': session(({ world, text }) => {
    // The name on the e-KYC is the measure, and `nameby` is what gets compared with it.
    const { holder } = ekycBy(world, text('txnId'));
    return compareNames(holder.name, text('nameby'));
  }),

  'POST /enrolmentkwyx/kwyx/save/mob/enrolmentDetails': session((call) => enrol(call, true)),

  'POST /enrolmentkwyx/kwyx/save/cnv/enrolmentDetails/mob2': session((call) => enrol(call, false)),
};

/*
 * Answers what the app needs to fill its menus: schemes, states, places, search types and the
 * actions allowed for a source list. The tables of places and schemes are kept elsewhere, and the
 * operations check that the codes sent belong together before they read from them. Combinations
 * that don't fit are rejected.
 */
import { families } from '../families';
import { type Operations, refuse, reject, session } from '../operations';
import { hasList, parentOf, placesIn, stateBy, states } from '../places';
import { isSchemeOf, masterSchemes, schemesOf, searchTypesOf, seniorScheme } from '../schemes';

/**
 * Leaves out ADD_MEMBER, so that each source list using it has to decide that for itself.
 */
const all = { ENROLLMENT: 'Y', REDO_EKYC: 'Y', LINK_AADHAAR: 'Y' };

const none = { ENROLLMENT: 'N', REDO_EKYC: 'N', LINK_AADHAAR: 'N', ADD_MEMBER: 'N' };

/** What may be done for the members of each source list. */
const tabs: Readonly<Record<string, object>> = {
  REVOZ: { ...all, ADD_MEMBER: 'Y' },
  CAPF: { ...all, ADD_MEMBER: 'Y' },
  PB: { ...all, ADD_MEMBER: 'N' },
  SM: { ...all, ADD_MEMBER: 'N' },
  RATION: none,
  [seniorScheme]: none,
};

const nothingToSearchBy = [{ id: 'KWYX00', value: 'No search parameters' }];

export const isState = (code: string): boolean =>
  code === '99' || states.some((state) => state.code === code);

export const lists: Operations = {
  'POST /configkwyx/kwyx/V5/get/schemes/master/list': session(() => masterSchemes),

  'POST /configkwyx/kwyx/get/schemes/list/mob': session(({ text }) =>
    schemesOf(text('statecode'), text('scheme', '')),
  ),

  'POST /configkwyx/kwyx/get/search/params/mob': session(({ text }) => {
    const [state, scheme] = [text('stateCd'), text('schemeCd')];
    if (!isSchemeOf(state, scheme)) {
      reject(`State ${state} has no scheme "${scheme}"`);
    }
    const types = searchTypesOf(scheme);
    // The app gets one placeholder entry instead of an empty list.
    return types.length > 0 ? types : nothingToSearchBy;
  }),

  'GET /configkwyx/kwyx/get/activeStates/details/mob': session(() => ({
    StateList: Object.fromEntries(states.map(({ name, code }) => [name, code])),
  })),

  'POST /configkwyx/kwyx/get/statecode/details': session(({ text }) => {
    const { name, code } = stateBy(text()) ?? refuse('This state is not known');
    // A code such as "07" goes out as 7.
    return { stateName: name, stateCode: Number(code) };
  }),

  'POST /configkwyx/kwyx/mob/getlistOfLGD': session(({ text }) => {
    const [list, state, parent] = [text('lgdtype'), text('state'), text('parentcd')];
    const above = text('grandparentcd', '');
    // The parent's code must begin with that of the state, as 270301 does in state 27, and the
    // grandparent sent must be the real one. For a parent that has none, it must be empty.
    const isWay = parent.startsWith(state) && above === (parentOf(parent) ?? '');
    if (!(isWay && hasList(parent, list))) {
      reject(`State ${state} has no list "${list}" below ${above || 'itself'} and ${parent}`);
    }
    return placesIn(parent, list).map(({ name, code }) => ({
      lgdname: name,
      lgdcode: Number(code),
    }));
  }),

  'POST /configkwyx/kwyx/v2/get/source/config/properties': session(({ world, text }) => {
    const [state, source] = [text('stateCd'), text('sourceId')];
    // The two comparisons must agree: 99 looks among the families whose master isn't REVOZ, and
    // any other state only among those of REVOZ.
    const isOwn = families(world).some(
      ({ master, members }) =>
        (master === 'REVOZ') === (state !== '99') &&
        members.some((member) => member.source === source),
    );
    if (!(text('role') && isState(state) && isOwn)) {
      reject(`State ${state} has no source list "${source}"`);
    }
    return tabs[source] ?? refuse('This source list is not set up');
  }),
};

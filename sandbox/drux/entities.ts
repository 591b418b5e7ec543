/*
 * Answers lookups of places: the agency of a state, the list of states and the districts of a
 * state. Both lists are sent as objects from name to code.
 */
import { anybody, type Operations, refuse, session } from '../operations';
import { placesIn, stateAgencies, states } from '../places';

/**
 * If two places share a name, the code of the later one wins.
 */
const codesOf = (places: readonly { name: string; code: string }[]) =>
  Object.fromEntries(places.map(({ name, code }) => [name, code]));

export const entities: Operations = {
  'GET /drux/drux/fetchEntity/:state': session(
    ({ part }) => ({
      StateEntityList: [
        stateAgencies.find(({ stateCode }) => stateCode === part('state')) ??
          refuse('This state is not served'),
      ],
    }),
    { app: 'none', withoutPrefix: true },
  ),

  'GET /drux/drux/fetch/statelist': anybody(() => ({ StateList: codesOf(states) }), {
    withoutPrefix: true,
  }),

  'POST /drux/drux/state/getDistrictCodeList': session(
    ({ text }) => codesOf(placesIn(text('stateCode'), 'ST')),
    { withoutPrefix: true },
  ),
};

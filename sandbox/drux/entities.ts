import { type Operations, refuse, session } from '../operations';
import { states } from '../places';

export const entities: Operations = {
  'GET /drux/drux/fetchEntity/:state': session(
    ({ part }) => {
      const { code, name } =
        states.find((state) => state.code === part('state')) ?? refuse('This state is not served');
      return {
        StateEntityList: [
          { entityId: `50${code}`, entityName: `State Health Agency, ${name}`, stateCode: code },
        ],
      };
    },
    { app: 'none', withoutPrefix: true },
  ),
};

/*
 * Answers searches for hospitals and doctors with fixed lists, whatever position or size the
 * request names.
 */
import * as v from 'valibot';
import { type BackEnd, type Operations, session } from '../operations';
import { doctors, hospitals } from './places';

/**
 * Coordinates must be whole numbers: 17 passes, 17.95 fails. An unlisted field fails too.
 */
const nearby = v.strictObject({
  pageNo: v.literal(1),
  size: v.picklist([10, 30]),
  longitude: v.pipe(v.number(), v.integer()),
  latitude: v.pipe(v.number(), v.integer()),
});

const lookUps: Operations = {
  'POST /pluq/external/hospital/list': session(({ read }) => {
    // The result goes unused, as the request affects only whether it matches the schema.
    read(nearby);
    return { content: hospitals };
  }),
  'POST /pluq/external/hospital/manpower/list': session(({ read }) => {
    read(nearby);
    return { content: doctors };
  }),
};

/** PLUQ, the register of the hospitals and doctors that the scheme works with. */
export const pluq: BackEnd = { prefix: '', app: 'PLUQ', refusalStatus: 400, files: { lookUps } };

/*
 * Describes with valibot which hospital and doctor lists `pluq.ts` accepts, and derives the types
 * from the same schemas, so that the check and the type can't drift apart.
 */
import * as v from 'valibot';
import { maybeIdentifier } from './replyFields';

const hospital = v.object({
  hospName: maybeIdentifier,
  /** Decimal degrees. */
  hospLatitude: maybeIdentifier,
  hospLongitude: maybeIdentifier,
  hospAddress: maybeIdentifier,
  hospContactNumber: maybeIdentifier,
  hospEmailId: maybeIdentifier,
  hospRating: maybeIdentifier,
});
export type Hospital = v.InferOutput<typeof hospital>;

const doctor = v.object({
  name: maybeIdentifier,
  experience: maybeIdentifier,
  highestQualification: maybeIdentifier,
  /** The JSON of a list, whose entries have a `label`. */
  specialization: maybeIdentifier,
  mobileNumber: maybeIdentifier,
});
export type Doctor = v.InferOutput<typeof doctor>;

/**
 * An empty `content` passes, but a reply whose `content` is missing or no list is refused as a
 * whole.
 */
export const hospitalsReply = v.object({ content: v.array(hospital) });
export type HospitalsReply = v.InferOutput<typeof hospitalsReply>;

export const doctorsReply = v.object({ content: v.array(doctor) });
export type DoctorsReply = v.InferOutput<typeof doctorsReply>;

import * as v from 'valibot';
import { list, maybeIdentifier, maybeRecord } from './replyFields';

const hospital = v.object({
  hospName: maybeIdentifier,
  /** In decimal degrees. */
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
  /** A list as JSON text. Each of its entries has a `label`. */
  specialization: maybeIdentifier,
  mobileNumber: maybeIdentifier,
});
export type Doctor = v.InferOutput<typeof doctor>;

/** The list must be there: an answer without it would tell a person in need that there is no hospital. */
export const hospitalsReply = v.object({ content: v.nonOptional(list(hospital)) });
export type HospitalsReply = v.InferOutput<typeof hospitalsReply>;

export const doctorsReply = maybeRecord(v.object({ content: list(doctor) }));
export type DoctorsReply = v.InferOutput<typeof doctorsReply>;

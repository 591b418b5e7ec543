import * as v from 'valibot';
import { type Operations, session } from '../operations';

const opinion = v.strictObject({
  contactNum: v.union([
    v.literal(0),
    v.pipe(v.number(), v.minValue(6_000_000_000), v.maxValue(9_999_999_999)),
  ]),
  userExperience: v.picklist(['', 'Terrible', 'Bad', 'Okay', 'Good', 'Amazing']),
  userRemark: v.pipe(v.string(), v.minLength(30), v.maxLength(1000)),
});

export const feedback: Operations = {
  'POST /zelvo/zelvo/saveUserFeedback': session(({ read }) => {
    read(opinion);
    return { responseMsg: 'Thank you for your feedback' };
  }),
};

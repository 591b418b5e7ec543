/*
 * Keeps the entries of the account page and makes the calls behind them: sending the mail,
 * comparing photos, checking the user name and creating the profile. Answers are merged into the
 * same form as the typed values, so the page and its gaps read everything from one object.
 */
import { useMutation, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { granted, withoutSession } from '@/screens/access/accounts/refusals';
import { useAccountMobile } from '@/screens/access/accounts/useAccountMobile';
import { attachmentFromPick, type FileAnswer } from '@/services/attachments';
import { drux } from '@/services/drux';
import { once } from '@/services/queries';
import type { FileAttachment } from '@/settings/records';
import { type AccountForm, base64Of, emptyAccount, profileOf } from './account';
import type { Newcomer } from './useIdentity';
import { isWholeName, userNameProblem } from './userName';

const photoRules = {
  photos: ['image/jpeg', 'image/jpg'],
  largest: 5 * 1024 * 1024,
  sorry: 'Sorry, ',
} as const;

export function useAccount({ transactionid, ekyc }: Newcomer) {
  const [form, setForm] = useState(emptyAccount);
  // Merges into the latest state and not that of this render, so an answer that arrives late does
  // not undo what was typed meanwhile.
  const change = (part: Partial<AccountForm>): void => setForm((now) => ({ ...now, ...part }));
  const mobile = useAccountMobile({ transactionid, isForgotten: false });

  const { mutate: sendMail } = useMutation({
    mutationFn: async () => granted(await drux.sendEmail({ emailId: form.email, userid: '' })),
    meta: withoutSession,
    // Set only on success: a failed mail leaves the 'verifyEmail' gap open.
    onSuccess: () => change({ isMailSent: true }),
  });

  const { mutate: compareFaces } = useMutation({
    mutationFn: (photo: FileAttachment) =>
      drux.faceMatchingApi({ exitingPhoto: ekyc.photo, newPhoto: base64Of(photo) }),
    meta: withoutSession,
    onSuccess: ({ match_score }) => {
      // A number and its text give the same result, 0.82 for both 0.82 and '0.82'. A missing score
      // becomes the text 'undefined' and parses to NaN, which is stored as no score.
      const likeness = Number.parseFloat(String(match_score));
      change({ likeness: Number.isNaN(likeness) ? undefined : likeness });
    },
  });

  const setPhoto = async (answer: FileAnswer): Promise<void> => {
    const photo = await attachmentFromPick(answer, photoRules);
    if (photo) {
      // The old likeness belongs to the old photo.
      change({ photo, likeness: undefined });
    }
    if (photo?.attachmentcontent) {
      compareFaces(photo);
    }
  };

  const userNameError = useUserNameError(form.userName);

  const { mutate: create, isSuccess: isCreated } = useMutation({
    mutationFn: async () => {
      // This must come before the profile: if it fails, the mutation ends here, and neither the
      // confirmation is noted nor an account created.
      await drux.emailStatus({ emailId: form.email });
      change({ isMailConfirmed: true });
      await drux.profileCreate(profileOf({ transactionid, ekyc }, form));
    },
    meta: withoutSession,
  });

  return {
    form: { ...form, mobile, userNameError },
    change,
    sendMail: once(() => sendMail()),
    setPhoto,
    create: once(() => create()),
    isCreated,
  };
}

/**
 * What is wrong with a user name. DRUX is asked about each complete name, and only its answer about the present one
 * counts.
 */
function useUserNameError(name: string | undefined): string {
  const { data } = useQuery({
    queryKey: ['user name', name],
    queryFn: () => drux.checkUserName({ username: name ?? '' }),
    enabled: isWholeName(name ?? ''),
    meta: { ...withoutSession, overlay: false },
  });
  if (name === undefined) {
    return '';
  }
  // Compared as text, so that true and 'true' both mean a taken name. Without such an answer, also
  // while it is awaited, the phone's own rules decide.
  return String(data) === 'true' ? 'Username already exists' : userNameProblem(name);
}

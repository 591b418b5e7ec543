import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useAppState } from '@/Store/store';
import { errorStatusOf } from '@/services/failures';
import { queryClient } from '@/services/queries';
import type { ErupiVoucher } from '@/services/replies/caseReplies';
import type { CaseRecord } from '@/services/replies/hospitalReplies';
import { entriesOf, recordOf } from '@/settings/helpers';
import * as ask from './facts/queries';
import type { CaseKind } from './kinds/kind';

/** The value of a hospital's property; of two with one name the later counts. */
const propertyIn =
  (profile: ReturnType<typeof useProfile>['data']) =>
  (name: string): string =>
    String(
      entriesOf(profile?.propertylist)
        .filter(({ propertyname }) => propertyname === name)
        .at(-1)?.propertyvalue ?? '',
    );

type Answered = Pick<UseQueryResult, 'isSuccess' | 'isError'>;

const isTaxed = (profile: ReturnType<typeof useProfile>): boolean =>
  propertyIn(profile.data)('GST Applicable') === 'Y';

/** The query that prices still wait for. The tax rate is needed only if the hospital's profile says that there is a tax. */
function unpricedBy(
  profile: ReturnType<typeof useProfile>,
  gst: Answered,
): { by: 'profile' | 'gst'; hasFailed: boolean } | undefined {
  if (!profile.isSuccess) {
    return { by: 'profile', hasFailed: profile.isError };
  }
  return isTaxed(profile) && !gst.isSuccess ? { by: 'gst', hasFailed: gst.isError } : undefined;
}

/** The tax rate. Where the server has none, amounts are asked for without it. */
const rateIn = (gst: ReturnType<typeof useGst>['data']) => gst?.[0]?.gstpercentage;
const hasRate = (gst: ReturnType<typeof useGst>['data']): boolean => (rateIn(gst) ?? '') !== '';

const useProfile = (careplanid: ask.Id, hospitalid: ask.Id) =>
  useQuery({ ...ask.hospitalProfile(careplanid, hospitalid), enabled: Boolean(careplanid) });

const useGst = (careplanid: ask.Id, hospitalid: ask.Id, isNeeded: boolean) =>
  useQuery({ ...ask.gst(careplanid, hospitalid), enabled: isNeeded && Boolean(careplanid) });

const noVouchers: ErupiVoucher[] = [];

/**
 * What was sent for a case. Where both are asked for, a claim hides its request, whichever answer comes first; one that
 * can't be had hides nothing.
 */
function useStored(registrationid: ask.Id, origin: CaseKind['stored'], mode: CaseKind['mode']) {
  const hasClaim = origin !== 'request';
  const hasRequest = origin !== 'claim';
  const claim = useQuery({
    ...ask.storedRequest(registrationid, 'claim', mode),
    enabled: hasClaim,
  });
  const request = useQuery({
    ...ask.storedRequest(registrationid, 'request', mode),
    enabled: hasRequest,
  });
  const asked = [...(hasClaim ? [claim] : []), ...(hasRequest ? [request] : [])];
  const isSettled = asked.every(({ isFetched }) => isFetched);
  const found = asked.find(({ data }) => data?.requestid) ?? asked.find(({ data }) => data);
  return {
    asked,
    stored: isSettled ? found?.data : undefined,
    /** The pre-authorisation, also where a claim has followed it; the claim where that alone is read. */
    basis: hasRequest ? request : claim,
  };
}

/**
 * True while a list is loading for the first time. Steps wait for that, but must not vanish when the list is loaded again,
 * here or by another screen.
 */
const isFirstAsked = ({ isLoading, errorUpdatedAt }: UseQueryResult, isNeeded: boolean): boolean =>
  isNeeded && isLoading && errorUpdatedAt === 0;

/** What the servers say of a case, whatever is changed in it. */
export function useFacts({ registrationid, programid, careplan }: CaseRecord, kind: CaseKind) {
  const { hasPast, isQueried = false, mode, stored: origin } = kind;
  const { hasLateForms = false, hasOnlyFilledForms = false, isOnlyRead = false } = kind;
  const { hasStoredAmount = false, hasVouchers = false, keepsDrafts } = kind;
  const hospitalid = useAppState('currentUserRole').entityId;
  const person = useQuery(ask.person(registrationid));
  const { careplanid } = recordOf(person.data?.careplan);
  const image = person.data?.image;
  const photo = useQuery({ ...ask.photo(registrationid, image), enabled: Boolean(image) });
  const past = useQuery({ ...ask.pastCases(programid, hospitalid, isQueried), enabled: hasPast });
  const log = useQuery(ask.log(registrationid, isQueried));
  const { asked, stored, basis } = useStored(registrationid, origin, mode);
  const formsQuery = ask.caseForms(registrationid, careplan, kind);
  const forms = useQuery({ ...formsQuery, enabled: !hasOnlyFilledForms });
  // Read ahead for the step that shows them.
  useQuery({ ...ask.filledForms(registrationid), enabled: hasOnlyFilledForms });
  const profile = useProfile(careplanid, hospitalid);
  const gst = useGst(careplanid, hospitalid, !hasStoredAmount);
  const vouchers = useQuery({
    ...ask.vouchers(registrationid, careplanid, hospitalid),
    enabled: hasVouchers && Boolean(careplanid),
  });

  /** Queries without which the case can't be edited. */
  const needed = [person, basis, ...(hasOnlyFilledForms || hasLateForms ? [] : [forms])];
  const all = hasLateForms ? [...needed, forms] : needed;
  return {
    registrationid,
    hospitalid,
    careplanid,
    person: person.data,
    photo: photo.data,
    pastCases: past,
    /** An answer to a payer's query refers to past cases: if they can't be loaded, their step stays and offers a retry. */
    hasPast: past.data ? past.data.length > 0 : isQueried,
    hasLog: !isQueried || log.data?.length !== 0,
    log: log.data ?? [],
    stored,
    basis: basis.data,
    forms: forms.data,
    /** Asks again if they haven't come. */
    settleForms: () => queryClient.query({ ...formsQuery, meta: ask.told }),
    property: propertyIn(profile.data),
    /**
     * Loads the hospital's profile again. Set once loading has failed, and kept during the retry, so that its step doesn't
     * vanish.
     */
    askForProfile:
      profile.errorUpdatedAt > 0 && !profile.data ? () => void profile.refetch() : undefined,
    vouchers: vouchers.data ?? noVouchers,
    /** Loads the vouchers again; set only after a failure. */
    askForVouchers: vouchers.isError ? () => void vouchers.refetch() : undefined,
    gstpercentage: rateIn(gst.data),
    /** What prices depend on, as far as it isn't known. */
    unpriced: unpricedBy(profile, gst),
    /**
     * Asks again for an amount that could not be had, and first for a missing tax rate. A new rate belongs to another amount,
     * which is then asked for by itself.
     */
    retryAmount: async (askForAmount: () => unknown): Promise<void> => {
      if (isTaxed(profile) && !hasRate(gst.data)) {
        const answer = await gst.refetch();
        if (!answer.isSuccess || hasRate(answer.data)) {
          return;
        }
      }
      askForAmount();
    },
    isReady:
      // A read-only case shows what it has, even if a query failed.
      [...needed, ...asked].every((one) => (isOnlyRead ? one.isFetched : one.isSuccess)) &&
      !isFirstAsked(past, hasPast) &&
      !isFirstAsked(log, isQueried) &&
      // Late forms hold the steps back only until their first answer: asking for them again must not hide steps.
      (forms.isFetched || !hasLateForms),
    hasFailed: all.some(({ isError }) => isError),
    /** Begins a new request with empty lists. Set only if the server answered with an error, and may have a draft. */
    startEmpty:
      keepsDrafts && errorStatusOf(basis.error) !== undefined
        ? () => ask.startEmpty(registrationid)
        : undefined,
    /** Loads the stored request and claim again after the server answered that there are none. */
    readAgain: () => Promise.all(asked.map(({ refetch }) => refetch())),
    askAgain: (): void => {
      for (const query of [...all, profile, gst].filter(({ isError }) => isError)) {
        void query.refetch();
      }
    },
  };
}
export type Facts = ReturnType<typeof useFacts>;

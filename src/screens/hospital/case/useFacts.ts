import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useAppState } from '@/Store/store';
import { showAlert } from '@/services/alerts';
import { errorStatusOf } from '@/services/failures';
import { queryClient } from '@/services/queries';
import type { ErupiVoucher } from '@/services/replies/caseReplies';
import type { CaseRecord } from '@/services/replies/hospitalReplies';
import { entriesOf, recordOf } from '@/settings/helpers';
import * as ask from './facts/queries';
import type { CaseKind } from './kinds/kind';

/** The value of a hospital's property. If two properties have the same name, the later one counts. */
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

/**
 * The query that has to succeed before an amount can be calculated. The tax rate is needed only if the hospital's
 * profile says that there is a tax.
 */
function unpricedBy(
  profile: ReturnType<typeof useProfile>,
  gst: Answered,
): { by: 'profile' | 'gst'; hasFailed: boolean } | undefined {
  if (!profile.isSuccess) {
    return { by: 'profile', hasFailed: profile.isError };
  }
  return isTaxed(profile) && !gst.isSuccess ? { by: 'gst', hasFailed: gst.isError } : undefined;
}

/** The tax rate. If the server has none, the amount is calculated without a rate. */
const rateIn = (gst: ReturnType<typeof useGst>['data']) => gst?.[0]?.gstpercentage;
const hasRate = (gst: ReturnType<typeof useGst>['data']): boolean => (rateIn(gst) ?? '') !== '';

const untaxed = 'The GST rate could not be loaded, so the amount holds no tax.';

const useProfile = (careplanid: ask.Id, hospitalid: ask.Id) =>
  useQuery({ ...ask.hospitalProfile(careplanid, hospitalid), enabled: Boolean(careplanid) });

const useGst = (careplanid: ask.Id, hospitalid: ask.Id, isNeeded: boolean) =>
  useQuery({ ...ask.gst(careplanid, hospitalid), enabled: isNeeded && Boolean(careplanid) });

const rateFor = (profile: ReturnType<typeof useProfile>, gst: ReturnType<typeof useGst>['data']) =>
  isTaxed(profile) ? rateIn(gst) : null;

async function settleRate(
  profile: ReturnType<typeof useProfile>,
  query: ReturnType<typeof ask.gst>,
) {
  const rates = isTaxed(profile) ? await queryClient.query(query) : undefined;
  if (rates === null) {
    await showAlert('Alert', untaxed, ['Ok']);
  }
  return rateFor(profile, rates);
}

const noVouchers: ErupiVoucher[] = [];

/**
 * The stored request or claim of a case. If the screen reads both, it shows the claim, whichever answer comes first. If
 * the claim can't be loaded, it shows the request.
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
    /** The stored request, even if a claim has followed it. A screen that reads only the claim gets the claim here. */
    basis: hasRequest ? request : claim,
  };
}

/**
 * True while a list is loading for the first time. Steps wait for that, but must not vanish when this screen or another
 * one loads the list again.
 */
const isFirstAsked = ({ isLoading, errorUpdatedAt }: UseQueryResult, isNeeded: boolean): boolean =>
  isNeeded && isLoading && errorUpdatedAt === 0;

/** What the servers say of a case, without the clerk's changes. */
export function useFacts(record: CaseRecord, kind: CaseKind) {
  const { registrationid, programid, careplan } = record;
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
  // These forms are loaded early, so that their step can show them at once.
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
    /** The case as its worklist had it when the screen was opened. */
    record,
    registrationid,
    hospitalid,
    careplanid,
    person: person.data,
    photo: photo.data,
    pastCases: past,
    /**
     * The answer to a payer's query may refer to past cases, so if these can't be loaded, their step stays and offers a
     * retry.
     */
    hasPast: past.data ? past.data.length > 0 : isQueried,
    hasLog: !isQueried || log.data?.length !== 0,
    log: log.data ?? [],
    stored,
    basis: basis.data,
    forms: forms.data,
    /** Waits for the forms of the case, and asks for them again if they couldn't be loaded. */
    settleForms: () => queryClient.query({ ...formsQuery, meta: ask.told }),
    property: propertyIn(profile.data),
    /**
     * Loads the hospital's profile again. Set once loading has failed, and kept during the retry, so that the step with
     * the retry button doesn't vanish.
     */
    askForProfile:
      profile.errorUpdatedAt > 0 && !profile.data ? () => void profile.refetch() : undefined,
    vouchers: vouchers.data ?? noVouchers,
    /** Loads the vouchers again; set only after a failure. */
    askForVouchers: vouchers.isError ? () => void vouchers.refetch() : undefined,
    /** The tax rate. It is null if the hospital charges no tax, and undefined if there is a tax but no known rate. */
    gstpercentage: rateFor(profile, gst.data),
    /**
     * Gives the tax rate for a request that goes out. If the server has refused the rate before, the app asks for it
     * again. If the server refuses it once more, an alert says that the amount holds no tax.
     */
    settleRate: () => settleRate(profile, ask.gst(careplanid, hospitalid)),
    /** What is still missing before an amount can be calculated. */
    unpriced: unpricedBy(profile, gst),
    /**
     * Tries again after an amount couldn't be calculated. If the tax rate is missing, it is asked for first: a new rate
     * starts a new query for the amount by itself.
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
      // Steps wait for late forms only until these were loaded or have failed once. Loading them again must not hide
      // the steps.
      (forms.isFetched || !hasLateForms),
    hasFailed: all.some(({ isError }) => isError),
    /**
     * Begins a new request with empty lists. Set only if the server answered with an error: it may have a draft, which
     * the new request then replaces.
     */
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

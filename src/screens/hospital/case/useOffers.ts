import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { listOf } from '@/components/fields/serverList';
import { queryClient } from '@/services/queries';
import type { StoredRequest } from '@/services/replies/caseReplies';
import { useHeld } from '@/services/useHeld';
import { entriesOf, isSameId } from '@/settings/helpers';
import { type Edits, idsOf } from './edits';
import * as ask from './facts/queries';
import { fresh, type Offered, shownRows, specialitiesOf } from './follow';
import type { FormsReply } from './forms/useCaseForms';
import type { CaseKind } from './kinds/kind';
import { decidedRows } from './unknownLists';
import type { Facts } from './useFacts';
import { newlyOffered, sections } from './view';

/** How the other lists of a case depend on the changes in its treatments. */
function followingOf(
  { rows: { treatments, implants } }: Edits,
  stored: StoredRequest | undefined,
  { approvedStays = false, followsChange = false }: CaseKind,
) {
  const added = treatments.filter(({ origin }) => origin === 'added');
  const hasAllStored = treatments.length - added.length >= entriesOf(stored?.treatments).length;
  const keepsStored = approvedStays || (followsChange && hasAllStored);
  return {
    added,
    /** Stored rows stay, even if no treatment offers them. */
    keepsStored,
    /** The treatments bring new investigations and e-RUPI items. */
    isFollowing: !(followsChange && hasAllStored) || added.length > 0,
    /** The case has an implant that is hidden unless the treatments offer it. */
    needsImplants: implants.some(({ origin }) => !keepsStored || origin === 'added'),
  };
}

/**
 * The implants, investigations, doctors and forms that the chosen treatments bring. Without treatments no server is
 * asked, because it may take an empty list for "all".
 */
export function useOffers(
  { registrationid, careplanid, hospitalid, forms, stored }: Facts,
  edits: Edits,
  kind: CaseKind,
) {
  const { formStatus: status, hasBlankForms, hasOffers, isQueried = false, mode } = kind;
  const { hasProcedureForms = hasOffers } = kind;
  const { treatments } = edits.rows;
  const procedureid = idsOf(treatments, 'procedureid');
  const procedurecode = idsOf(treatments, 'procedurecode');
  const canAsk = treatments.length > 0 && Boolean(careplanid);
  const isOffered = hasOffers && canAsk;
  // These queries wait for the blank forms, which come with the template for the investigations' own forms.
  const enabled = isOffered && (forms !== undefined || !hasBlankForms);
  const { added, keepsStored, isFollowing, needsImplants } = followingOf(edits, stored, kind);
  const investigationsBy = (of: Facts['forms']) => {
    const all = of?.investigationTemplates ?? [];
    return ask.investigations({
      ...{ careplanid, hospitalid, status, procedureid },
      templates: isQueried ? all : all.slice(0, 1),
    });
  };
  const asked = {
    implants: ask.implants(careplanid, hospitalid, procedureid),
    doctors: ask.doctors(hospitalid, specialitiesOf(treatments)),
    saved: ask.savedProcedureForms(registrationid, procedurecode, mode),
    designs: ask.procedureDesigns(careplanid, status, procedurecode),
    added: ask.procedureDesigns(careplanid, status, idsOf(added, 'procedurecode')),
  };
  const implantsQuery = useQuery({ ...asked.implants, enabled });
  const implants = useHeldList(implantsQuery, canAsk);
  const listedImplants = useListed(implantsQuery.data, keepsStored, procedureid);
  /**
   * The list of implants was refused or has never come, so the clerk could not choose any until now. After a failure
   * this is false: the step for implants then has a button to try again, and a request may go out without them.
   */
  const isUnknown = !(implantsQuery.data || implantsQuery.isError);
  const doctors = useHeldList(useQuery({ ...asked.doctors, enabled }), canAsk);
  const followsNow = enabled && isFollowing;
  const investigationsQuery = useQuery({ ...investigationsBy(forms), enabled: followsNow });
  // If no new rows are wanted, an empty list takes the place of the last one. Otherwise the rows of a removed treatment
  // would return while the next list is loading.
  const listedInvestigations = useListed(
    isFollowing ? investigationsQuery.data : noList.items,
    keepsStored,
    procedureid,
  );
  const procedureForms = useProcedureForms(asked, canAsk && hasProcedureForms, isOffered);
  const hasAdded = isQueried && isOffered && added.length > 0;
  const addedForms = useHeld(useQuery({ ...asked.added, enabled: hasAdded }).data ?? undefined);

  const nothing = fresh([], keepsStored);
  const isNone = treatments.length === 0;
  const listed = { implants: listedImplants, investigations: listedInvestigations };
  // Another screen may have loaded the lists of the same treatments. A case that asks for none must not follow them.
  const rows = hasOffers
    ? shownRows(edits.rows, isNone ? { implants: nothing, investigations: nothing } : listed)
    : edits.rows;
  return {
    rows,
    implants,
    doctors,
    /** Also true after a failure, because the step holds the retry button. */
    hasImplants: implants.isThere,
    investigations: followsNow ? listOf(investigationsQuery) : noList,
    procedureForms: treatments.length > 0 ? procedureForms : undefined,
    /**
     * The blank forms of treatments that were added to a queried case. The clerk can fill these forms even if they are
     * saved already.
     */
    addedForms,
    /**
     * Waits for the rows and forms that belong to the present treatments, and asks again for what couldn't be loaded or
     * was refused. The result is undefined if the clerk goes back to the case.
     */
    settle: async (caseForms: Facts['forms']) => {
      if (!isOffered) {
        return { rows, procedureForms: undefined, addedForms, news: [] };
      }
      const meta = ask.told;
      const investigationsAsked = investigationsBy(caseForms);
      const [investigationsDue, implantsDue, filled, unfilled, addedDue] = await Promise.all([
        isFollowing ? queryClient.query({ ...investigationsAsked, meta }) : [],
        needsImplants || isUnknown ? queryClient.query({ ...asked.implants, meta }) : undefined,
        queryClient.query({ ...asked.saved, meta }),
        queryClient.query({ ...asked.designs, meta }),
        hasAdded ? queryClient.query({ ...asked.added, meta }) : undefined,
      ]);
      const dueRows = await decidedRows(
        edits.rows,
        listed,
        {
          implants: { ...asked.implants, list: implantsDue },
          investigations: { ...investigationsAsked, list: investigationsDue },
        },
        keepsStored,
      );
      return (
        dueRows && {
          rows: dueRows,
          procedureForms: {
            saved: filled,
            designs: unfilled ?? procedureForms?.designs ?? [],
            /** The server has refused the blank forms, so `designs` comes from an earlier answer. */
            isRefused: unfilled === null,
          },
          addedForms: addedDue ?? addedForms,
          news:
            implants.isThere || rows.implants.length > 0
              ? []
              : newlyOffered('implants', sections.implants, implantsDue),
        }
      );
    },
  };
}

export type Offers = ReturnType<typeof useOffers>;

const noList = { items: [], isLoading: false, isEmpty: false, isThere: false, retry: undefined };

interface AskedForms {
  saved: ReturnType<typeof ask.savedProcedureForms>;
  designs: ReturnType<typeof ask.procedureDesigns>;
}

/** Saved forms show at once, even if the blank ones are late or fail. */
function useProcedureForms(
  asked: AskedForms,
  enabled: boolean,
  hasDesigns: boolean,
): FormsReply | undefined {
  const filled = useQuery({ ...asked.saved, enabled });
  const blank = useQuery({ ...asked.designs, enabled: hasDesigns && filled.isSuccess });
  const saved = useHeld(filled.data);
  // Blank forms wait for the saved ones, or a blank form would hide a filled one.
  const designs = useHeld((hasDesigns && filled.isSuccess && blank.data) || undefined);
  return saved && { saved, designs: designs ?? [] };
}

const hasOthers = (ids: readonly ask.Id[], known: readonly ask.Id[]): boolean =>
  ids.some((id) => !known.some((each) => isSameId(id, each)));

/**
 * The last list that was loaded, with the `keepsStored` of that time, so that no row changes before the next list is
 * loaded.
 */
function useListed<Entry>(
  answer: readonly Entry[] | null | undefined,
  keepsStored: boolean,
  treatments: readonly ask.Id[],
): Offered<Entry> {
  const last = useHeld(answer ? { list: answer, keepsStored, treatments } : undefined);
  return {
    list: last?.list,
    keepsStored: last?.keepsStored ?? keepsStored,
    isRefused: answer === null,
    hasAdded: last !== undefined && hasOthers(treatments, last.treatments),
    hasRemoved: last !== undefined && hasOthers(last.treatments, treatments),
  };
}

/** A list to choose from. The last answer can still be used while the next one is loading, and after it has failed. */
function useHeldList<Entry>(query: UseQueryResult<readonly Entry[] | null>, hasAny: boolean) {
  const items = useHeld(query.data ?? undefined) ?? [];
  // Stays true during a retry, so that the retry button doesn't vanish.
  const hasFailed = !query.data && query.errorUpdatedAt > 0;
  return hasAny ? { ...listOf(query), items, isThere: items.length > 0 || hasFailed } : noList;
}

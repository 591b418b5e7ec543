import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { listOf } from '@/components/fields/serverList';
import { queryClient } from '@/services/queries';
import type { Implant } from '@/services/replies/caseReplies';
import { type CaseRows, type Edits, idsOf, reduce } from './edits';
import * as ask from './facts/queries';
import { useHeld } from './facts/useHeld';
import { followErupi, followInvestigations, specialitiesOf, unofferedImplants } from './follow';
import type { FormsReply } from './forms/useCaseForms';
import type { CaseKind } from './kinds/kind';
import type { Facts } from './useFacts';

/** What the chosen treatments bring: nothing is asked without any, since a server may take an empty list for "all". */
export function useOffers(
  { registrationid, careplanid, hospitalid, forms }: Facts,
  edits: Edits,
  {
    formStatus: status,
    hasBlankForms,
    hasOffers,
    hasProcedureForms = hasOffers,
    isQueried,
    mode,
    approvedStays,
    followsChange = false,
  }: CaseKind,
) {
  const { isReduced, isLoosened } = edits;
  const { treatments } = edits.rows;
  const procedureid = idsOf(treatments, 'procedureid');
  const procedurecode = idsOf(treatments, 'procedurecode');
  const canAsk = treatments.length > 0 && Boolean(careplanid);
  const isOffered = hasOffers && canAsk;
  // With the blank forms comes the template by which investigations ask for their own.
  const enabled = isOffered && (forms !== undefined || !hasBlankForms);
  // In a queried case the investigations stay as stored until a treatment is added or removed.
  const isFollowing = !followsChange || isReduced || addedTo(edits).length > 0;
  const investigationsBy = (of: Facts['forms']) => {
    const all = of?.investigationTemplates ?? [];
    return ask.investigations({
      ...{ careplanid, hospitalid, status, procedureid, mode },
      templates: isQueried ? all : all.slice(0, 1),
    });
  };
  const asked = {
    implants: ask.implants(careplanid, hospitalid, procedureid),
    doctors: ask.doctors(hospitalid, specialitiesOf(treatments)),
    saved: ask.savedProcedureForms(registrationid, procedurecode, mode),
    designs: ask.procedureDesigns(careplanid, status, procedurecode),
  };
  const implantsQuery = useQuery({ ...asked.implants, enabled });
  const implants = useHeldList(implantsQuery, canAsk);
  const doctors = useHeldList(useQuery({ ...asked.doctors, enabled }), canAsk);
  const followsNow = enabled && isFollowing;
  const investigationsQuery = useQuery({ ...investigationsBy(forms), enabled: followsNow });
  const investigations = useHeld(investigationsQuery.data);
  const procedureForms = useProcedureForms(asked, canAsk && hasProcedureForms, isOffered);
  const addedForms = useHeld(
    useQuery({
      ...ask.procedureDesigns(careplanid, status, idsOf(addedTo(edits), 'procedurecode')),
      enabled: isQueried === true && isOffered && addedTo(edits).length > 0,
    }).data,
  );

  const none = treatments.length === 0 && isReduced ? [] : undefined;
  const offered = none ?? investigations;
  const rows = useMemo(
    () => followedRows(edits, offered, approvedStays),
    [edits, offered, approvedStays],
  );
  return {
    rows,
    implants,
    doctors,
    /** Also true after a failure: the step holds the retry button. */
    hasImplants: implants.items.length > 0 || implants.hasFailed,
    /** Implants that went with their treatment; missing until that is known, and while none has gone. */
    goneImplants: goneImplants(edits, implantsQuery.data, approvedStays),
    investigations: followsNow ? listOf(investigationsQuery) : noList,
    procedureForms: treatments.length > 0 ? procedureForms : undefined,
    /** What an added treatment brings to a queried case: also what is on file of it can still be put right. */
    addedForms,
    /** Waits for what follows these very treatments, and asks again for what failed. */
    settle: async (caseForms: Facts['forms']) => {
      if (!isOffered) {
        return { rows: followedRows(edits, none, approvedStays), procedureForms: undefined };
      }
      const meta = ask.told;
      const [due, left, filled, unfilled] = await Promise.all([
        isFollowing ? queryClient.query({ ...investigationsBy(caseForms), meta }) : undefined,
        isLoosened ? queryClient.query({ ...asked.implants, meta }) : undefined,
        queryClient.query({ ...asked.saved, meta }),
        queryClient.query({ ...asked.designs, meta }),
      ]);
      const gone = goneImplants(edits, left, approvedStays) ?? [];
      return {
        rows: followedRows(reduce(edits, { type: 'tighten', gone }), due, approvedStays),
        procedureForms: { saved: filled, designs: unfilled },
      };
    },
  };
}

export type Offers = ReturnType<typeof useOffers>;

const noList = { items: [], isLoading: false, isEmpty: false, hasFailed: false, retry: undefined };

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
  const designs = useHeld(filled.isSuccess ? blank.data : undefined);
  return saved && { saved, designs: designs ?? [] };
}

/** To pick from. What was offered last can be had while the next list is on its way, and after it has failed. */
function useHeldList<Entry>(query: UseQueryResult<readonly Entry[]>, hasAny: boolean) {
  const items = useHeld(query.data) ?? [];
  // Stays true during a retry, so that the retry button doesn't vanish.
  const hasFailed = query.data === undefined && query.errorUpdatedAt > 0;
  return hasAny ? { ...listOf(query), items, hasFailed } : noList;
}

const addedTo = ({ rows: { treatments } }: Edits): CaseRows['treatments'] =>
  treatments.filter(({ origin }) => origin === 'added');

type Offered = Parameters<typeof followErupi>[1];

/** The lists as they are shown and sent: investigations and e-RUPI items follow the treatments. */
const followedRows = (
  { rows, isReduced }: Edits,
  offered: Offered,
  approvedStays?: boolean,
): CaseRows => ({
  ...rows,
  investigations: followInvestigations(rows.investigations, offered, isReduced, approvedStays),
  erupi: followErupi(rows.erupi, offered, isReduced, approvedStays),
});

/** Implants to remove because no remaining treatment offers them. Undefined until the list of implants is loaded. */
function goneImplants(
  { rows: { treatments, implants }, isLoosened }: Edits,
  listed: readonly Implant[] | undefined,
  approvedStays?: boolean,
): string[] | undefined {
  const offered = treatments.length > 0 ? listed : [];
  return isLoosened && offered ? unofferedImplants(implants, offered, approvedStays) : undefined;
}

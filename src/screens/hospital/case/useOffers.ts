import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { listOf } from '@/components/fields/serverList';
import { queryClient } from '@/services/queries';
import { type CaseRows, type Edits, idsOf } from './edits';
import * as ask from './facts/queries';
import { useHeld } from './facts/useHeld';
import { followErupi, followInvestigations, specialitiesOf } from './follow';
import type { FormsReply } from './forms/useCaseForms';
import type { CaseKind } from './kinds/kind';
import type { Facts } from './useFacts';

/** What the chosen treatments bring: nothing is asked without any, since a server may take an empty list for "all". */
export function useOffers(
  { registrationid, careplanid, hospitalid, forms }: Facts,
  { rows: { treatments }, isReduced, rows: held }: Edits,
  {
    formStatus: status,
    hasBlankForms,
    hasOffers,
    hasProcedureForms = hasOffers,
    isQueried,
    mode,
  }: CaseKind,
) {
  const procedureid = idsOf(treatments, 'procedureid');
  const procedurecode = idsOf(treatments, 'procedurecode');
  const canAsk = treatments.length > 0 && Boolean(careplanid);
  const isOffered = hasOffers && canAsk;
  // With the blank forms comes the template by which investigations ask for their own.
  const enabled = isOffered && (forms !== undefined || !hasBlankForms);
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
  const implants = useHeldList(useQuery({ ...asked.implants, enabled }));
  const doctors = useHeldList(useQuery({ ...asked.doctors, enabled }));
  const investigationsQuery = useQuery({ ...investigationsBy(forms), enabled });
  const investigations = useHeld(investigationsQuery.data);
  const procedureForms = useProcedureForms(asked, canAsk && hasProcedureForms, isOffered);

  const none = treatments.length === 0 && isReduced ? [] : undefined;
  const offered = none ?? investigations;
  const rows = useMemo(() => followedRows(held, offered, isReduced), [held, offered, isReduced]);
  return {
    rows,
    implants: treatments.length > 0 ? implants : noList,
    doctors: treatments.length > 0 ? doctors : noList,
    /** Or there may be some: without their step nobody could ask for them again. */
    hasImplants: treatments.length > 0 && (implants.items.length > 0 || implants.hasFailed),
    investigations: enabled ? listOf(investigationsQuery) : noList,
    procedureForms: treatments.length > 0 ? procedureForms : undefined,
    /** Waits for what follows these very treatments, and asks again for what failed. */
    settle: async (caseForms: Facts['forms']) => {
      if (!isOffered) {
        return { rows: followedRows(held, none, isReduced), procedureForms: undefined };
      }
      const [due, filled, unfilled] = await Promise.all([
        queryClient.query({ ...investigationsBy(caseForms), meta: ask.told }),
        queryClient.query({ ...asked.saved, meta: ask.told }),
        queryClient.query({ ...asked.designs, meta: ask.told }),
      ]);
      return {
        rows: followedRows(held, due, isReduced),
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

/** Filled ones show at once, whatever becomes of the blank ones. */
function useProcedureForms(
  asked: AskedForms,
  enabled: boolean,
  hasDesigns: boolean,
): FormsReply | undefined {
  const filled = useQuery({ ...asked.saved, enabled });
  const blank = useQuery({ ...asked.designs, enabled: hasDesigns && filled.isSuccess });
  const saved = useHeld(filled.data);
  // A blank form that came first would stand in for the filled one.
  const designs = useHeld(filled.isSuccess ? blank.data : undefined);
  return saved && { saved, designs: designs ?? [] };
}

/** To pick from. What was offered last can be had while the next list is on its way, and after it has failed. */
function useHeldList<Entry>(query: UseQueryResult<readonly Entry[]>) {
  const items = useHeld(query.data) ?? [];
  // Also while it is asked again: whoever has pressed for that waits beside the list.
  const hasFailed = query.data === undefined && query.errorUpdatedAt > 0;
  return { ...listOf(query), items, hasFailed };
}

type Offered = Parameters<typeof followErupi>[1];

/** The lists as they are shown and sent: those that nobody fills follow the treatments. */
const followedRows = (held: CaseRows, offered: Offered, isReduced: boolean): CaseRows => ({
  ...held,
  investigations: followInvestigations(held.investigations, offered, isReduced),
  erupi: followErupi(held.erupi, offered, isReduced),
});

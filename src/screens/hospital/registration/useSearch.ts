import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { CallFailure, orNone } from '@/services/failures';
import { once, staysOpen } from '@/services/queries';
import type { Agency } from '@/services/replies/hospitalReplies';
import { riru } from '@/services/riru';
import type { Patient } from './patients';

interface Wanted {
  text: string;
  agency: Agency | undefined;
}

/** What a search has found: the text stays with it, whatever is typed next. */
interface Found extends Pick<Wanted, 'text'> {
  patients: readonly Patient[];
}

/** The search for patients and the page of them that shows. The server sends all at once. */
export function useSearch() {
  const [found, setFound] = useState<Found>();
  const [size, setSize] = useState(10);
  const [page, setPage] = useState(1);
  const { mutate } = useMutation({
    mutationFn: ({ text, agency }: Wanted) =>
      riru
        .getBeneficiaryData({
          participantcode: agency?.participantcode,
          participantname: agency?.participantname,
          id: text,
        })
        .catch(orNone([])),
    meta: staysOpen,
    onSuccess: (patients, { text }) => {
      setFound({ text, patients });
      setPage(1);
    },
    onError: (error) => {
      // Nothing was asked: what was found before still stands.
      if (!(error instanceof CallFailure && error.kind === 'offline')) {
        setFound(undefined);
      }
    },
  });
  return {
    search: once(mutate),
    found,
    shown: found?.patients.slice((page - 1) * size, page * size) ?? [],
    pages: {
      mode: size,
      setMode: (chosen: number) => {
        setSize(chosen);
        setPage(1);
      },
      currentPage: page,
      setCurrentPage: setPage,
      totalnumOfPage: Math.ceil((found?.patients.length ?? 0) / size),
    },
  };
}

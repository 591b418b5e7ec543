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

/** The patients whom a search has found, and the text that was searched for. The field may hold another text by now. */
interface Found extends Pick<Wanted, 'text'> {
  patients: readonly Patient[];
}

/** Searches for patients. The server sends all of them at once, and the app shows one page at a time. */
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
      // Without a connection, the server wasn't asked, so the patients who were found before stay on the screen.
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

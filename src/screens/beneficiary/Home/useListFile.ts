/*
 * Fetches a list from the server, writes it to the phone and opens it, as two mutations in a row.
 * The first yields the address and type of the saved file, and its success starts the second. The
 * chosen kind runs through all steps.
 */
import { useMutation } from '@tanstack/react-query';
import { saveFile } from '@/platform/files';
import { type FamilySearch, kwyx } from '@/services/kwyx';
import { once } from '@/services/queries';
import { openSaved, orTell, safeName } from '@/services/savedFiles';
import { constants } from '@/settings/constants';

const kinds = {
  ex: {
    ending: 'csv',
    type: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  },
  Pdf: { ending: 'pdf', type: 'application/pdf' },
} as const;

export type ListKind = keyof typeof kinds;

interface Wanted {
  search: FamilySearch;
  kind: ListKind;
}

/**
 * The search is copied, not changed, because the caller still uses it for the list on screen.
 */
async function save({ search, kind }: Wanted): Promise<{ uri: string; type: string }> {
  const { ending, type } = kinds[kind];
  const { attachmentname, attachmentcontent } = await kwyx.fileDownload({
    ...search,
    lgd: { ...search.lgd, block: 'T' },
    excelPdfFlag: kind,
  });
  // An empty name from the server becomes "families", so a PDF is then called "families.pdf". The
  // ending is added first, so `safeName` sees the whole name.
  const name = safeName(`${attachmentname || 'families'}.${ending}`);
  const uri = await orTell(
    () => saveFile(constants.App_Name, name, attachmentcontent, type),
    (reason) => ['ERROR', `Sorry, the list could not be saved: ${reason}`],
  );
  return { uri, type };
}

/** Saves all families that a search finds in a file on the phone, then opens the file. */
export function useListFile(): (wanted: Wanted) => void {
  // Opening is a mutation of its own, so its failure does not count as a failed save.
  const { mutate: open } = useMutation({
    mutationFn: ({ uri, type }: Awaited<ReturnType<typeof save>>) => openSaved(uri, type),
    meta: { overlay: false },
  });
  const { mutate } = useMutation({ mutationFn: save, onSuccess: (file) => open(file) });
  return once((wanted: Wanted) => mutate(wanted));
}

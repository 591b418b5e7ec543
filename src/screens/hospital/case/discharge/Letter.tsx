/*
 * Offers the letter as a download in two steps that share the state `saved`. The button writes the
 * PDF and stores what `saveFile` returned, which opens the result sheet. Closing the sheet opens
 * the saved file.
 */
import { type ReactElement, useState } from 'react';
import { Button } from '@/components/Button';
import { ResultSheet } from '@/components/ResultSheet';
import { saveFile } from '@/platform/files';
import { openSaved, orTell } from '@/services/savedFiles';
import { useOneAtATime } from '@/services/useOneAtATime';
import { constantStrings } from '@/settings/buttonLabels';
import { constants } from '@/settings/constants';

const handling = ['letter'];

const save = (content: string): Promise<string> =>
  orTell(
    () => saveFile(constants.App_Name_Riru_Provider, 'download.pdf', content, 'application/pdf'),
    (reason) => ['ERROR', `Sorry, the letter could not be saved: ${reason}`],
  );

/** Keeps the letter on the phone, then opens it in the phone's reader. */
export function Letter({ content }: { content: string }): ReactElement {
  // An empty text means that nothing waits to be opened, and keeps the sheet closed.
  const [saved, setSaved] = useState('');
  const run = useOneAtATime(handling);
  return (
    <>
      <Button
        icon="download"
        kind="outline"
        onPress={() => run(async () => setSaved(await save(content)))}
        title={constantStrings.pelvarinPatraDownload}
      />
      <ResultSheet
        message="KORRIMATPATRA downloaded successfully."
        onClose={() => {
          // This closes the sheet first. The next line still gets the old value, because `saved`
          // is a constant of this render.
          setSaved('');
          run(() => openSaved(saved));
        }}
        open={saved !== ''}
      />
    </>
  );
}

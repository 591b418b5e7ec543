/*
 * Shows a request in a modal by giving `RequestSummary` the look `summary`, which has no calls for
 * checking or sending. The caller owns the open state, and the sheet changes it only through
 * `setOpen`.
 */
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/Button';
import { PrimaryModal } from '@/components/PrimaryModal';
import { constantStrings } from '@/settings/buttonLabels';
import { space } from '@/settings/theme';
import { type Preview, summary } from './previewKinds';
import { RequestSummary } from './RequestSummary';

interface Props {
  open: boolean;
  /**
   * Called with false by the button in the footer, and also handed to the modal itself.
   */
  setOpen: (open: boolean) => void;
  preview: Preview;
}

/** Shows a request in a sheet. Only the page of all widgets, `WidgetsScreen`, opens it. */
export const PreviewSheet = ({ open, setOpen, preview }: Props): ReactElement => (
  <PrimaryModal
    childView={
      <View style={{ gap: space.medium }}>
        <RequestSummary look={summary} preview={preview} />
      </View>
    }
    footer={<Button onPress={() => setOpen(false)} title={constantStrings.close} />}
    open={open}
    setOpen={setOpen}
    title="Preview"
  />
);

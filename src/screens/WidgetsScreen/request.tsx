/*
 * Opens the request preview with the fixed sample. The open flag is kept here and its setter is
 * handed to the sheet, so the sheet can close itself again.
 */
import { type ReactElement, useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/Button';
import { PreviewSheet } from '@/screens/hospital/case/preview/PreviewSheet';
import { space } from '@/settings/theme';
import { sample } from './sampleRequest';

/** A button that opens the preview of a request. */
export function RequestSection(): ReactElement {
  const [open, setOpen] = useState(false);
  return (
    <View style={{ padding: space.medium }}>
      <Button onPress={() => setOpen(true)} title="Preview of a request" />
      <PreviewSheet open={open} preview={sample} setOpen={setOpen} />
    </View>
  );
}

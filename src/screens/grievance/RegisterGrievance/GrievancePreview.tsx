/*
 * Shows a grievance as cards to read, with a button that goes back to the form. `previewCards`
 * builds the cards and `previewRecord` the values, both from the same `grievance`, and a row names
 * its value by its `path`. The screen changes nothing in the form; the button and the back key
 * both end in `onClose`.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type ReactElement, useCallback } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/Button';
import { TopContainerWithTitle } from '@/components/HeaderBand';
import { RecordCards } from '@/components/RecordCards';
import { takeBackKey } from '@/platform/backKey';
import { useStrings } from '@/Store/useStrings';
import { showAttachment } from '@/services/attachments';
import { space } from '@/settings/theme';
import { type Grievance, previewCards, previewRecord } from './grievance';

interface Props {
  grievance: Grievance;
  onClose: () => void;
}

/** Shows the filled form, so that the person can read it once more before it is sent. */
export function GrievancePreview({ grievance, onClose }: Props): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  // The phone's back key closes the preview. Without this it would leave the whole form.
  useFocusEffect(useCallback(() => takeBackKey(onClose), [onClose]));
  const { by, document, recording } = grievance;
  const cards = previewCards(grievance, strings, {
    petitioner: { label: strings.petitioner, path: 'petitioner' },
    files: [
      {
        label: strings.uploadSupportDocument,
        path: 'document',
        // A person may not have attached a file, so the content can be undefined here.
        onPress: () => showAttachment(document?.attachmentcontent),
      },
      {
        label: strings.uploadAudioOrVideo,
        path: 'recording',
        onPress: () => showAttachment(recording?.attachmentcontent),
      },
    ],
  });
  // The record from `previewRecord` is extended by this word, which the row with the path
  // 'petitioner' needs. It stands after the spread, so it would replace a value of the same name.
  const petitioner = by.isForOther ? strings.other : strings.self;
  return (
    <View style={styles.screen}>
      <TopContainerWithTitle title={strings.preview} />
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + space.large }]}>
        <RecordCards cards={cards} record={{ ...previewRecord(grievance), petitioner }} />
        <Button onPress={onClose} title={strings.okay} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { gap: space.medium, padding: space.medium },
});

/*
 * Presents an officer's request for more information as a dialog. The two fields of the request
 * are drawn by a component of their own, which can also be used without the dialog.
 */
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { ModalCard } from '@/components/ModalCard';
import { CustomTextTag } from '@/components/ReadOnlyTag';
import { useStrings } from '@/Store/useStrings';
import type { GrievanceStatusRecord } from '@/services/replies/zelvoReplies';
import { constantStrings } from '@/settings/buttonLabels';
import { space } from '@/settings/theme';

/**
 * Just the two fields that are shown, so a whole grievance record fits too, as the one that
 * Actions passes.
 */
export type DocumentRequest = Pick<GrievanceStatusRecord, 'reason' | 'reqDocType'>;

interface Props {
  request: DocumentRequest;
  onClose: () => void;
}

/**
 * Returns a fragment without a container, so the space between the two fields is up to the parent;
 * in the dialog it is the gap of `words`.
 */
export function RequestedDocument({ reason, reqDocType }: DocumentRequest): ReactElement {
  const strings = useStrings();
  return (
    <>
      <CustomTextTag text={reason} title={strings.Reason} />
      <CustomTextTag text={reqDocType} title={strings.RequiredDocument} />
    </>
  );
}

/** Tells why an officer needs to know more, and which document they ask for. */
export function InformationRequested({ request, onClose }: Props): ReactElement {
  const strings = useStrings();
  // The dialog keeps no state of its own: it is gone only when the parent stops rendering it after
  // onClose. The button stands outside the ScrollView, so a long reason can't push it out of
  // reach.
  return (
    <ModalCard closesByButton onClose={onClose} style={styles.card}>
      <ScrollView contentContainerStyle={styles.words}>
        <AppText accessibilityRole="header" kind="title" strong tone="accent">
          {strings.RequiredDocument}
        </AppText>
        <AppText>{strings.UploadRequirement}</AppText>
        <RequestedDocument {...request} />
      </ScrollView>
      <Button kind="outline" onPress={onClose} title={constantStrings.cancel} />
    </ModalCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.medium, padding: space.wide },
  words: { gap: space.medium },
});

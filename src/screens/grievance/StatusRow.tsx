import { useNavigation } from '@react-navigation/native';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { useStrings } from '@/Store/useStrings';
import { once } from '@/services/queries';
import { space } from '@/settings/theme';
import { statusPdf } from './queries';
import type { Stage } from './stages';

/** Shows how far a grievance has come, with buttons for all its steps and for the PDF. */
export function StatusRow({
  number,
  stage,
}: {
  number: string;
  stage: Stage | undefined;
}): ReactElement {
  const strings = useStrings();
  const navigation = useNavigation();
  const queryClient = useQueryClient();
  useQuery(statusPdf(number));
  const { mutate: showPdf } = useMutation({
    // If the PDF is still loading, this waits for it. If it could not be loaded, this tries again.
    mutationFn: () => queryClient.fetchQuery(statusPdf(number)),
    meta: { expired: 'stay' },
    onSuccess: (file) => navigation.navigate('PdfViewer', { file }),
  });
  return (
    <Card>
      <AppText tone="quiet">
        {`${strings.Status} : `}
        <AppText strong>{stage?.words(strings)}</AppText>
      </AppText>
      <View style={styles.ways}>
        <Button
          icon="timeline"
          kind="outline"
          onPress={() => navigation.navigate('Status', { index: stage?.index ?? 0 })}
          style={styles.way}
          title={strings.Workflow}
        />
        <Button
          icon="picture-as-pdf"
          kind="outline"
          onPress={once(showPdf)}
          style={styles.way}
          title="PDF"
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', gap: space.medium },
  way: { flexGrow: 1 },
});

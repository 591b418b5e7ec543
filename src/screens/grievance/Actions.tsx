import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/components/Button';
import { useStrings } from '@/Store/useStrings';
import type { GrievanceStatusRecord } from '@/services/replies/zelvoReplies';
import { useHeld } from '@/services/useHeld';
import { recordOf } from '@/settings/helpers';
import { border, colors, space } from '@/settings/theme';
import { InformationRequested } from './InformationRequested';
import { catchUp, grievance } from './queries';
import { type Information, UploadFile } from './UploadFile';
import { WithdrawForm } from './WithdrawForm';

interface Props {
  number: string;
  record: GrievanceStatusRecord;
  /** The grievance is over, so it can't be withdrawn any more. */
  isOver: boolean;
}

/** The actions of the person who filed a grievance: withdraw it, and answer an officer's request for information. */
export function Actions({ number, record, isOver }: Props): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  const queryClient = useQueryClient();
  const navigation = useNavigation();
  const [sheet, setSheet] = useState<'withdraw' | 'upload'>();
  const [hasRead, setHasRead] = useState(false);
  const [information, setInformation] = useState<Information>({
    file: { attachmentname: null, attachmentcontent: null },
    remarks: '',
  });
  // The request stays after the first answer, because the person may have more documents to send.
  const request = useHeld(
    recordOf(record.grievProcessDetail).statusGP === 'Information Requested' ? record : undefined,
  );
  const close = (): void => {
    setSheet(undefined);
    catchUp(number);
  };

  const isUploading = sheet === 'upload';
  useEffect(
    () =>
      navigation.addListener('focus', () => {
        // The person comes back from a look at the file that they want to send. The officers may have changed the
        // grievance meanwhile, so it is loaded again.
        if (isUploading) {
          void queryClient.refetchQueries(grievance(number));
        }
      }),
    [navigation, queryClient, isUploading, number],
  );
  return (
    <>
      {(request || !isOver) && (
        <View style={[styles.foot, { paddingBottom: bottom + space.medium }]}>
          {!isOver && (
            <Button
              kind="outline"
              onPress={() => setSheet('withdraw')}
              style={styles.way}
              title={strings.Withdraw}
            />
          )}
          {request && (
            <Button
              onPress={() => setSheet('upload')}
              style={styles.way}
              title={strings.UPLOADINFORMATION}
            />
          )}
        </View>
      )}
      {sheet === 'withdraw' && !isOver && <WithdrawForm number={number} onClose={close} />}
      {isUploading && request && (
        <UploadFile
          change={(part) => setInformation((last) => ({ ...last, ...part }))}
          information={information}
          number={number}
          onClose={close}
          request={request}
        />
      )}
      {request && !hasRead && (
        <InformationRequested onClose={() => setHasRead(true)} request={request} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  foot: {
    backgroundColor: colors.surface,
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    flexDirection: 'row',
    gap: space.medium,
    paddingHorizontal: space.medium,
    paddingTop: space.medium,
  },
  way: { flex: 1 },
});

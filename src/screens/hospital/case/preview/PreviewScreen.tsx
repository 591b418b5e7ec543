/*
 * Shows a request or a claim for the last time, above a single button that first checks it and
 * then sends it. The two screens only choose a kind and pass the route's params on to `Previewed`.
 * `usePreview` holds the progress of check and submission, while the kind supplies the texts, the
 * look and the calls. A sheet opens once the submission has succeeded.
 */
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { Button } from '@/components/Button';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { constantStrings } from '@/settings/buttonLabels';
import { border, colors, space } from '@/settings/theme';
import { SentSheet } from '../../SentSheet';
import { exceeds } from '../request';
import { WalletNotice } from '../rows/Totals';
import { claim, type Preview, type PreviewKind, previewKindOf } from './previewKinds';
import { RequestSummary } from './RequestSummary';
import { usePreview } from './usePreview';

/**
 * A mode that is neither a resubmission nor an enhancement gets the kind of a new
 * pre-authorization.
 */
export const PreviewScreen = ({
  navigation,
  route,
}: ScreenProps<'PreviewScreen'>): ReactElement => (
  <Previewed
    kind={previewKindOf(route.params.isenhancedorresubmitted)}
    navigation={navigation}
    preview={route.params}
  />
);

export const PreviewClaim = ({ navigation, route }: ScreenProps<'PreviewClaim'>): ReactElement => (
  <Previewed kind={claim} navigation={navigation} preview={route.params} />
);

/**
 * `Payload` ties the two together: the kind's calls take the same payload that the preview holds.
 */
interface Props<Payload> {
  /** Leads back to the case, where the clerk can correct what the rules object to. */
  navigation: { goBack: () => void };
  kind: PreviewKind<Payload>;
  preview: Preview<Payload>;
}

/** Shows a request or a claim for the last time before it is checked and sent. */
function Previewed<Payload extends Preview['previewDetails']['preAuthPayload']>({
  kind,
  navigation,
  preview,
}: Props<Payload>): ReactElement {
  // `isChecked` changes both the title and the action of the button. A claim has no check, so its
  // button sends from the start.
  const { isChecked, isSent, check, send } = usePreview(kind, preview);
  const { bottom } = useSafeAreaInsets();
  const total = preview.previewDetails.preAuthPayload.amount.totalamount;
  const wallet = preview.beneficiaryInfoFromAPI.walletamount;
  // With 'Y', a total above the wallet's amount doesn't disable the button. Otherwise it does, and
  // the request can't even be checked.
  const patientPays = preview.patientLiabilityFlag === 'Y';
  // Without a check, both the wallet notice and the limit fall away.
  const isLimited = kind.check !== undefined;
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title="Preview" />
      <ScrollView contentContainerStyle={styles.page}>
        <RequestSummary look={kind} preview={preview} />
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: bottom + space.medium }]}>
        {isLimited && <WalletNotice patientPays={patientPays} total={total} wallet={wallet} />}
        <Button
          disabled={isLimited && !patientPays && exceeds(total, wallet)}
          onPress={isChecked ? send : check}
          title={isChecked ? kind.submit : constantStrings.validate}
        />
      </View>
      <SentSheet message={kind.sent} open={isSent} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.medium, padding: space.medium },
  foot: {
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    gap: space.medium,
    padding: space.medium,
  },
});

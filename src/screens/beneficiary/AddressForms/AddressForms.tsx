import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { NextStep, ScrollPage } from '@/components/NextStep';
import { useLeaveQuestion } from '@/components/useLeaveQuestion';
import { ExchangePanel } from '@/features/aadhaarExchange/ExchangePanel';
import { useAreaCascade } from '@/features/area/useAreaCascade';
import { LivePhoto } from '@/features/livePhoto/LivePhoto';
import { useStrings } from '@/Store/useStrings';
import type { NewFamilyEligibilityRecord } from '@/screens/beneficiary/newFamily';
import { goBackOrHome } from '@/services/navigation';
import { colors, space } from '@/settings/theme';
import { AddressCard } from './AddressCard';
import { EligibilitySummary } from './EligibilitySummary';
import { FamilyRequest } from './FamilyRequest';
import { HolderSheet } from './HolderSheet';
import { useHeadExchange } from './useHeadExchange';

/** Enrols a family that is on no list of the scheme, after the servers have found its head eligible. */
export function AddressForms({ route }: ScreenProps<'AddressForms'>): ReactElement {
  const { newEnrollmentLink } = useStrings();
  const { bottom } = useSafeAreaInsets();
  const { Beninfo } = route.params;
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={{ goBack: goBackOrHome }} title={newEnrollmentLink} />
      <ScrollPage contentContainerStyle={[styles.page, { paddingBottom: bottom + space.wide }]}>
        {Beninfo?.schemeCode && <Steps record={Beninfo} />}
      </ScrollPage>
    </View>
  );
}

/**
 * The steps of the enrolment. Each step opens the next one. Only the address can be filled in at any time before the
 * request is sent.
 */
function Steps({ record }: { record: NewFamilyEligibilityRecord }): ReactElement {
  const strings = useStrings();
  const { stateCode } = record.stateCode;
  const cascade = useAreaCascade({ stateCode, isFixed: true });
  const [pincode, setPincode] = useState('');
  const [photo, setPhoto] = useState('');
  const { exchange, holder, forgetHolder } = useHeadExchange(stateCode);
  const { identity } = exchange.state;
  useLeaveQuestion(identity !== undefined, 'leaveEnrolment', 'enrolmentLost');
  return (
    <>
      <EligibilitySummary record={record} />
      <AddressCard cascade={cascade} pincode={pincode} setPincode={setPincode} />
      {identity ? (
        <NextStep>
          <Card title={strings.benPhoto}>
            <LivePhoto photo={photo} setPhoto={setPhoto} />
          </Card>
        </NextStep>
      ) : (
        <Card title={strings.authentication}>
          <ExchangePanel exchange={exchange} waits />
        </Card>
      )}
      {identity && photo ? (
        <FamilyRequest
          address={{ area: cascade.area, pincode }}
          identity={identity}
          photo={photo}
          record={record}
        />
      ) : (
        <Button kind="outline" onPress={goBackOrHome} title={strings.cancel} />
      )}
      <HolderSheet holder={holder} onClose={forgetHolder} state={record.stateCode} />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.medium, padding: space.medium },
});

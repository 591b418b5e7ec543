import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Card } from '@/components/Card';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { NextStep, ScrollPage } from '@/components/NextStep';
import { NotLoaded } from '@/components/NotLoaded';
import { ResultSheet } from '@/components/ResultSheet';
import { useLeaveQuestion } from '@/components/useLeaveQuestion';
import { ExchangePanel } from '@/features/aadhaarExchange/ExchangePanel';
import { useStrings } from '@/Store/useStrings';
import { colors, space } from '@/settings/theme';
import type { SeniorEkyc } from './useSeniorEkyc';

interface Props {
  navigation: { goBack: () => void };
  ekyc: SeniorEkyc;
  /** The name of the person whose e-KYC it is. */
  name: string;
  /** What is shown above the e-KYC. */
  head?: ReactNode;
  /** False while `head` lacks something that the e-KYC needs. */
  isReady?: boolean;
  /** What is shown below the e-KYC: first what the person has to agree to, then the form. */
  children: ReactNode;
}

/**
 * The page that enrols a senior citizen. It shows the e-KYC and whether the person is eligible, and then `children`.
 */
export function SeniorPage({
  navigation,
  ekyc: { exchange, senior, refusal, retry },
  name,
  head,
  isReady = true,
  children,
}: Props): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  useLeaveQuestion(
    exchange.state.identity !== undefined && refusal === undefined,
    'leaveEnrolment',
    'enrolmentLost',
  );
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title={strings.ekyc} />
      <ScrollPage contentContainerStyle={[styles.page, { paddingBottom: bottom + space.wide }]}>
        {head}
        {isReady && (
          <Card title={strings.ekyc}>
            <ExchangePanel
              acceptedText={senior && `e-KYC done by ${name}`}
              exchange={exchange}
              stays
              titles={{ otp: strings.enterMemAadhaarOTP, code: strings.enterUsersOTP }}
            />
          </Card>
        )}
        {retry && (
          <NextStep>
            <NotLoaded onRetry={retry} text={strings.eligibilityUnknown} />
          </NextStep>
        )}
        {children}
      </ScrollPage>
      <ResultSheet
        button={strings.cancel}
        message={refusal ?? ''}
        onClose={() => navigation.goBack()}
        open={refusal !== undefined}
        outcome="ineligible"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  page: { gap: space.medium, padding: space.medium },
});

import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/app/routes';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { StepTimeline } from '@/components/StepTimeline';
import { colors } from '@/settings/theme';
import { stagesOf } from './stages';

/** Shows which stages a case has behind it, and which are still to come. */
export const WorkFlowStatus = ({
  navigation,
  route,
}: ScreenProps<'WorkFlowStatus'>): ReactElement => (
  <View style={styles.screen}>
    <HeaderBarSmall navigation={navigation} title="Workflow" />
    <StepTimeline steps={stagesOf(route.params)} />
  </View>
);

const styles = StyleSheet.create({ screen: { backgroundColor: colors.ground, flex: 1 } });

/*
 * Draws the workflow page from the index in the route's parameters. Nothing is loaded here, so the
 * page shows the stage that its opener passed; `StatusRow` passes 0 if it knows no stage.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/app/routes';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { StepTimeline } from '@/components/StepTimeline';
import { colors } from '@/settings/theme';
import { workflowSteps } from './stages';

/** Shows the steps of a grievance, and how far it has come. */
export const Status = ({ navigation, route }: ScreenProps<'Status'>): ReactElement => (
  <View style={styles.screen}>
    <HeaderBarSmall navigation={navigation} title="Workflow" />
    <StepTimeline steps={workflowSteps(route.params.index)} />
  </View>
);

const styles = StyleSheet.create({ screen: { backgroundColor: colors.ground, flex: 1 } });

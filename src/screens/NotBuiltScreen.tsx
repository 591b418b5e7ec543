import { useNavigation, useRoute } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../components/AppText';
import { Button } from '../components/Button';
import { colors, space } from '../settings/theme';

/** Stands where a screen will be: says which, and leads back. */
export function NotBuiltScreen(): ReactElement {
  const navigation = useNavigation();
  const route = useRoute();
  return (
    <View style={styles.page}>
      <AppText accessibilityRole="header" align="center" kind="title" strong tone="accent">
        {route.name}
      </AppText>
      <AppText align="center">This screen is not built yet.</AppText>
      {navigation.canGoBack() && <Button onPress={() => navigation.goBack()} title="Back" />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    backgroundColor: colors.ground,
    flex: 1,
    gap: space.large,
    justifyContent: 'center',
    padding: space.wide,
  },
});

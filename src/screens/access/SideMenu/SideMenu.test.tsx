/*
 * Mounts the menu as the first and only screen of a real stack. There is nothing below it to go
 * back to, so the dashboard can appear only if the menu handles the back key itself.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Text } from 'react-native';
import type { Routes } from '@/app/routes';
import { fakeServer } from '../../../../test/server';
import { show } from '../../../../test/show';
import { SideMenu } from './SideMenu';

const Stack = createNativeStackNavigator<Routes>();

test('the phone’s back key leads to the dashboard, and not out of the app', async () => {
  fakeServer();
  show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen component={SideMenu} name="SideMenu" />
        <Stack.Screen name="DashboardScreen">{() => <Text>the dashboard</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Android's back key reaches JavaScript as this event, so no real key is needed.
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(await screen.findByText('the dashboard')).toBeTruthy();
});

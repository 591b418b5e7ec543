/*
 * Walks the registration screen from the first step to REGISTER and checks that a new-born added
 * at the end holds the request back. The consent hook and the baby popup are mocked, while the
 * steps, the rules and the form are the real ones. The presses have to keep their order, because
 * each NEXT works only if the current step has no gap.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { Routes } from '@/app/routes';
import * as dialog from '@/platform/dialog';
import { defaults, saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { fakeServer } from '../../../../../test/server';
import { show } from '../../../../../test/show';
import * as consent from '../consent/useConsent';
import * as popUp from './NewBabyFormPopup';
import { RegisterPatient } from './RegisterPatient';

const Stack = createNativeStackNavigator<Routes>();
/**
 * Takes the first match, because a text may occur more than once on the screen. `getAllByText`
 * throws if there is none, so a press that finds nothing ends the test.
 */
const press = (text: string) => act(() => fireEvent.press(screen.getAllByText(text)[0] as never));

test('a new-born ticked on the last step needs a consent of its own before anything is sent', async () => {
  const server = fakeServer();
  const alert = jest.spyOn(dialog, 'openDialog').mockResolvedValue(0);
  // Makes the consent depend on the baby alone: it is saved until a new-born is in the form and
  // unsaved from then on. So the consent step can be left at first, but fails the check at
  // REGISTER.
  jest.spyOn(consent, 'useConsent').mockImplementation(({ isNewBorn }) => {
    return { state: 'loading', isSaved: !isNewBorn } as consent.Consent;
  });
  // One press reports a baby. An empty object is enough, since the screen only asks whether
  // `newBorn` is defined.
  jest
    .spyOn(popUp, 'NewBabyFormPopup')
    .mockImplementation(({ responseNewBorn }) => (
      <Text onPress={() => responseNewBorn({} as never)}>Baby is named</Text>
    ));
  const selectedBeneficiaryData = { name: 'Radha', permanentaddress: { pincode: '412803' } };
  store.dispatch(saveTogether({ ...defaults, selectedBeneficiaryData }));
  show(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen
          component={RegisterPatient}
          initialParams={{ proceedWithoutAuth: true }}
          name="RegisterPatient"
        />
      </Stack.Navigator>
    </NavigationContainer>,
  );

  await press('Current communication address is same as card address');
  await press('NEXT');
  await press('NEXT');
  // For "Other" without a name, `attendantGap` finds no gap, so no mobile number has to be typed
  // or proven.
  await press('Other');
  await press('NEXT');
  await press('NEXT');
  // REGISTER stays disabled until both declarations are ticked.
  await press('This mobile number is owned by beneficiary/beneficiary family and not by WEXLA');
  await act(() => fireEvent.press(screen.getByText(/^I consent to share/)));
  await act(() => fireEvent.press(screen.getByLabelText('Details')));
  await press('New Born Baby');
  await press('Baby is named');
  await press('REGISTER');
  await waitFor(() =>
    expect(alert).toHaveBeenCalledWith('ERROR', 'Please enter/upload mandatory information', [
      'Ok',
    ]),
  );
  expect(server.sent).toEqual([]);
  // The screen shows the step on which the clerk can save the consent.
  screen.getByText('Authentication Consent');
});

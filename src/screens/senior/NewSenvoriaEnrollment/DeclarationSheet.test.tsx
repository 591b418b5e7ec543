/*
 * Renders the sheet against the real store and switches the language while the sheet is open, to
 * check which versions of the forfeiture text are on screen.
 */
import { act, screen } from '@testing-library/react-native';
import { saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { show } from '../../../../test/show';
import { DeclarationSheet } from './DeclarationSheet';
import { undeclared } from './declaration';

test('the text about giving up a scheme is shown in English and in the language of the app', async () => {
  const nothing = (): void => undefined;
  act(() => void store.dispatch(saveTogether({ localLang: 'HND' })));
  show(
    <DeclarationSheet
      declaration={undeclared}
      onCancel={nothing}
      onProceed={nothing}
      open
      setDeclaration={nothing}
    />,
  );
  const english = /this forfeiture will be permanent/;
  const hindi = /यह लाभ हमेशा के लिए छूट जाएगा/;
  expect(await screen.findByText(english)).toBeTruthy();
  expect(screen.getByText(hindi)).toBeTruthy();

  act(() => void store.dispatch(saveTogether({ localLang: 'ENG' })));
  // Exactly one match proves that the English text isn't shown a second time as the translation
  // when the app itself is in English.
  expect(screen.getAllByText(english)).toHaveLength(1);
  expect(screen.queryByText(hindi)).toBeNull();
});

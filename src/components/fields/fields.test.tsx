/*
 * Draws fields and the parts around them as a screen would, and checks what the person sees and
 * which callbacks run, in which order. Small components here play the parent: they keep the text
 * in their own state, so a value that a field hands over comes back to it as a property. Where the
 * order of calls matters, the callbacks write into one shared list that is compared as a whole.
 * The language lives in the app's store, which outlasts a single test, so the test that changes it
 * has to set it back.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { type ReactElement, useState } from 'react';
import { saveTogether } from '@/Store/state';
import { store } from '@/Store/store';
import { AppString } from '@/settings/AppString';
import { show } from '../../../test/show';
import { Button } from '../Button';
import { SteppedScreen } from '../SteppedScreen';
import { useSteps } from '../useSteps';
import { AdvanceSearch } from './AdvanceSearch';
import { CustomTextInputWithTitle } from './CustomTextInputWithTitle';
import { Dropdown } from './Dropdown';
import { Entry } from './Entry';
import { aadhaarText } from './typedText';
import { WholeNumberInput } from './WholeNumberInput';

// Wraps the real `Entry` in a mock function. It draws as before, but its calls can be read, which
// shows which fields were drawn.
jest.mock('./Entry', () => ({ Entry: jest.fn(jest.requireActual('./Entry').Entry) }));

/** A form that creates new callbacks, styles and patterns each time it is drawn, as screens do. */
function Form(): ReactElement {
  // The setters below spread the `values` of their own draw instead of using an update function.
  // That makes an outdated callback visible, because it would write back the old text of the other
  // field.
  const [values, setValues] = useState({ Name: '', Town: '' });
  return (
    <>
      {(['Name', 'Town'] as const).map((title) => (
        <CustomTextInputWithTitle
          key={title}
          setText={(text) => setValues({ ...values, [title]: text })}
          style={{ flex: 1 }}
          text={values[title]}
          title={title}
          validation={/./}
        />
      ))}
    </>
  );
}

test('a keystroke draws only its own field, and each field calls its latest callback', () => {
  show(<Form />);
  // Forgets the first draw, which draws both fields. What is counted from here on comes from the
  // keystroke.
  jest.mocked(Entry).mockClear();
  fireEvent.changeText(screen.getByLabelText('Name'), 'Savita');
  // A keystroke may draw its field more than once, so the names are compared as a set and not by
  // their number.
  const drawn = jest.mocked(Entry).mock.calls.map(([props]) => props.accessibilityLabel);
  expect(new Set(drawn)).toEqual(new Set(['Name']));
  // The field "Town" has not been drawn again. With its first callback, it would empty the name.
  fireEvent.changeText(screen.getByLabelText('Town'), 'Sonegaon');
  expect(screen.getByLabelText('Name').props.value).toBe('Savita');
});

const { inEnglishLetters, onlyEnglishLetters } = AppString.HND;

// Devanagari letters and digits such as "५" count as foreign letters, and their message takes the
// place of the pattern's "signs". Curly quotes and the long dash don't count as foreign, so there
// the pattern refuses the text with its own message.
test.each([
  ['मेरा दावा अटका है', onlyEnglishLetters],
  ['The bill of ५०० rupees', onlyEnglishLetters],
  ['“My claim” – nobody answers', 'signs'],
  ['My claim', undefined],
])('a field for English letters says so in Hindi: %s', (text, problem) => {
  store.dispatch(saveTogether({ localLang: 'HND' }));
  const rules = { validation: /^[a-z ]+$/i, errorMsg: 'signs' };
  show(<CustomTextInputWithTitle {...rules} inEnglish text="" title="Reason" />);
  fireEvent.changeText(screen.getByPlaceholderText(inEnglishLetters), text);
  // Looks for both messages in each row, so a wrong message beside the right one fails too. With
  // `undefined`, neither may show.
  for (const told of [onlyEnglishLetters, 'signs']) {
    expect(screen.queryAllByText(told)).toHaveLength(told === problem ? 1 : 0);
  }
  // The form is still mounted and may draw again in the new language, hence `act`. The labels in
  // the later tests are English.
  act(() => void store.dispatch(saveTogether({ localLang: 'ENG' })));
});

test('a password manager is not offered an Aadhaar number', () => {
  show(<CustomTextInputWithTitle {...aadhaarText('')} secureTextEntry text="" title="Aadhaar" />);
  expect(screen.getByLabelText('Aadhaar').props.autoComplete).toBe('off');
});

// "talodi" leaves two rows, whatever the case of the letters. "Talodi (Khurd)" has index 2 in
// `items`, but index 1 among the rows shown.
test('a choice after a search hands over the entry itself and its place among the rows shown', () => {
  const items = ['Devnagar', 'Talodi', 'Talodi (Khurd)'].map((name) => ({ name }));
  const setMode = jest.fn();
  show(
    <Dropdown
      isObjVal
      items={items}
      labelKey="name"
      mode={{}}
      setMode={setMode}
      title="Village"
      withSearch
    />,
  );
  fireEvent.press(screen.getByLabelText('Village, Select'));
  fireEvent.changeText(screen.getByLabelText('Search here'), 'talodi');
  fireEvent.press(screen.getByLabelText('Talodi (Khurd)'));
  expect(setMode.mock.calls).toEqual([[items[2], 1]]);
  // `toEqual` above would accept a copy with the same name; `toBe` demands the very same object.
  expect(setMode.mock.calls[0][0]).toBe(items[2]);
  expect(screen.queryByLabelText('Search here')).toBeNull();
});

// "from … to …" is written by `handleApply`, a bare "from null" by `setFromDate`. So CLOSE hands
// over the range as well, but without marking the filter as applied, and CLEAR hands over no
// range. No end date is given here, which shows as "Invalid Date".
test.each([
  ['APPLY', ['applied true', 'open false', 'from 2026-03-05 to Invalid Date']],
  ['CLOSE', ['open false', 'from 2026-03-05 to Invalid Date']],
  ['CLEAR', ['applied false', 'from null', 'open false']],
])('%s of a filter', (button, steps) => {
  const done: string[] = [];
  show(
    <AdvanceSearch
      FromDate="2026/03/05"
      handleApply={(...range) =>
        done.push(`from ${range.map((date) => dayjs(date).format('YYYY-MM-DD')).join(' to ')}`)
      }
      open
      setFromDate={(date) => done.push(`from ${date}`)}
      setIsAdvanceFilterApplied={(applied) => done.push(`applied ${applied}`)}
      setOpen={(open) => done.push(`open ${open}`)}
    />,
  );
  fireEvent.press(screen.getByLabelText(button));
  expect(done).toEqual(steps);
});

interface DaysProps {
  first: string;
  tell: (call: string) => void;
  /** Resolves when the person has read what is wrong. */
  reading?: Promise<void>;
}

function Days({ first, tell, reading }: DaysProps): ReactElement {
  const [days, setDays] = useState(first);
  return (
    <WholeNumberInput
      label="Days"
      least={2}
      most={30}
      onRefused={async (typed) => {
        // Tells before it waits, so the refusal is in the list while the person is still reading.
        tell(`refused ${typed}`);
        await reading;
      }}
      setText={(text) => {
        tell(text);
        setDays(text);
      }}
      text={days}
    />
  );
}

/** In each row: the name; the first number; what the person types, or "leave"; the calls; the number at the end. */
test.each<[string, string, string[], string[], string]>([
  ['a number whose first digit alone is too small', '5', ['1', '12', 'leave'], ['12'], '12'],
  ['emptied and typed again', '5', ['', '7', 'leave'], ['7'], '7'],
  ['a digit typed after a zero', '0', ['07', 'leave'], ['7'], '7'],
  ['not changed, although it is out of bounds', '99', ['leave'], [], '99'],
  ['left empty', '5', ['', 'leave'], ['refused '], '5'],
  ['too small', '5', ['1', 'leave'], ['refused 1'], '5'],
  [
    'too large: the "4" of "40" is not kept',
    '5',
    ['4', '40', 'leave'],
    ['4', '5', 'refused 40'],
    '5',
  ],
  ['no whole number', '5', ['2', '2.', '2.5', 'leave'], ['2', '5', 'refused 2.5'], '5'],
])('a whole number from 2 to 30: %s', (_, first, steps, told, end) => {
  // Takes accepted and refused texts in one list. In the row with "40", "4" is handed over at
  // first, then "5" puts the parent back to the number before, and "refused 40" follows on
  // leaving.
  const calls: string[] = [];
  show(<Days first={first} tell={(call) => calls.push(call)} />);
  const box = screen.getByLabelText('Days');
  for (const step of steps) {
    if (step === 'leave') {
      fireEvent(box, 'blur');
    } else {
      fireEvent.changeText(box, step);
      // The box keeps showing what was typed, even if the parent wasn't given it, such as the "1"
      // on the way to "12".
      expect(box.props.value).toBe(step);
    }
  }
  expect(calls).toEqual(told);
  expect(box.props.value).toBe(end);
});

function Stay({ first, ...days }: DaysProps): ReactElement {
  const steps = useSteps(
    ['Arrival', 'Stay', 'Bill'].map((title) => ({ key: title, title })),
    { first },
  );
  // The `key` gives every step a new box that starts with "5". `first` names the step to begin
  // with here, not a number.
  return (
    <SteppedScreen
      last={<Button onPress={() => days.tell('sent')} title="SEND" />}
      navigation={{ goBack: jest.fn() }}
      steps={steps}
      title="Patient"
    >
      <Days {...days} first="5" key={steps.place} />
    </SteppedScreen>
  );
}

// `way` is a function because nothing is drawn yet when this table is built. The same word finds
// the button by its text and the arrow by its label.
test.each([
  ['NEXT', 'Stay', () => screen.getByText('NEXT'), 'Bill', []],
  ['PREVIOUS', 'Stay', () => screen.getByText('PREVIOUS'), 'Arrival', []],
  ['the arrow to the next step', 'Stay', () => screen.getByLabelText('NEXT'), 'Bill', []],
  ['the arrow to the step before', 'Stay', () => screen.getByLabelText('PREVIOUS'), 'Arrival', []],
  ['the button of the last step', 'Bill', () => screen.getByText('SEND'), 'Bill', ['sent']],
])(
  'a refused number stops %s, although nobody has left the box',
  async (_, first, way, end, done) => {
    const calls: string[] = [];
    let read = (): void => undefined;
    const reading = new Promise<void>((resolve) => {
      read = resolve;
    });
    show(<Stay first={first} reading={reading} tell={(call) => calls.push(call)} />);
    // 40 is above the limit of 30. No blur is fired, so the press itself has to make the box check
    // its text.
    fireEvent.changeText(screen.getByLabelText('Days'), '40');
    fireEvent.press(way());
    // A second press, before the phone has shown what is wrong.
    fireEvent.press(way());
    // Two presses, but one refusal: the second press neither tells again nor moves on.
    expect(calls).toEqual(['refused 40']);
    expect(screen.getByRole('header', { name: first })).toBeTruthy();
    // Ends the reading. The asynchronous `act` lets the code that waits for it finish before the
    // next keystroke.
    await act(async () => read());
    fireEvent.changeText(screen.getByLabelText('Days'), '12');
    fireEvent.press(way());
    expect(calls).toEqual(['refused 40', '12', ...done]);
    expect(screen.getByRole('header', { name: end })).toBeTruthy();
  },
);

import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseEnv } from 'node:util';

// The settings of the sandbox have to be set first, because each module reads them when it is loaded.
Object.assign(
  process.env,
  parseEnv(readFileSync(join(__dirname, '../sandbox/profile.env'), 'utf8')),
);

// jest-expo has no replacements for these native modules.
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/datetimepicker', () => 'DateTimePicker');
// The real icons load their font only after the test has drawn them.
jest.mock('@expo/vector-icons/MaterialIcons', () => 'MaterialIcons');
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('expo-intent-launcher', () => ({
  ResultCode: { Success: -1 },
  startActivityAsync: jest.fn(),
}));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@/dom/MediaFile', () => 'MediaFile');
jest.mock('@/dom/PdfPages', () => 'PdfPages');

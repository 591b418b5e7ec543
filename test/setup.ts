import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseEnv } from 'node:util';

// The settings of the sandbox, which each module reads when it is first loaded.
Object.assign(
  process.env,
  parseEnv(readFileSync(join(__dirname, '../sandbox/profile.env'), 'utf8')),
);

// Native modules that jest-expo does not stand in for.
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/datetimepicker', () => 'DateTimePicker');
// Loads its font after the test has drawn.
jest.mock('@expo/vector-icons/MaterialIcons', () => 'MaterialIcons');
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn() }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@/dom/MediaFile', () => 'MediaFile');
jest.mock('@/dom/PdfPages', () => 'PdfPages');

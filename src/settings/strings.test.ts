import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { AppString } from './AppString';

const { ENG, HND, MARATHI } = AppString;
const textsOf = (table: object) =>
  Object.entries(table).filter((entry): entry is [string, string] => typeof entry[1] === 'string');

test('every key is defined once, and none is lost', () => {
  const folder = join(__dirname, 'strings');
  const defined = readdirSync(folder).flatMap((file) =>
    Object.entries<object>(require(join(folder, file))).flatMap(([name, family]) =>
      name === 'declarationOptions' ? [name] : Object.keys(family),
    ),
  );
  expect(defined.filter((key, at) => defined.indexOf(key) !== at)).toEqual([]);
  for (const table of [ENG, HND, MARATHI]) {
    expect(Object.keys(table).sort()).toEqual([...defined].sort());
  }
  expect(defined).toHaveLength(454);
});

test('each text is one clean line in its own language', () => {
  const stray = (table: object, allowed: string[], wrong: (text: string) => boolean) =>
    textsOf(table)
      .filter(([key, text]) => !allowed.includes(key) && wrong(text))
      .map(([key, text]) => `${key}: ${text}`);

  const untidy = (text: string) => text === '' || text.trim() !== text || text.includes('\n');
  for (const table of [ENG, HND, MARATHI]) {
    expect(stray(table, ['searchDashboardNote2'], untidy)).toEqual([]);
  }

  const flyer = ['dashboardFlyerHeading', 'dashboardFlyerSubHeading', 'dashboardFlyerStr'];
  const untranslated = (text: string) => !/[\u0900-\u097f]/.test(text);
  expect(stray(ENG, flyer, (text) => !untranslated(text))).toEqual([]);
  // Letters and words that one of the two languages has and the other has not.
  expect(stray(HND, [], (text) => untranslated(text) || /ळ|आहे|नाही/.test(text))).toEqual([]);
  expect(
    stray(
      MARATHI,
      ['HighestQualification', 'Specialization'],
      (text) => untranslated(text) || /।|है|नहीं|करें/.test(text),
    ),
  ).toEqual([]);
});

test('what differs between the languages in form', () => {
  for (const key of [
    'dashboardFlyerHeading',
    'dashboardFlyerSubHeading',
    'dashboardFlyerStr',
  ] as const) {
    expect(ENG[key]).toBe(HND[key]);
    expect(MARATHI[key]).not.toBe(HND[key]);
  }
  expect(MARATHI.HighestQualification).toBe(ENG.HighestQualification);
  expect(MARATHI.Specialization).toBe(ENG.Specialization);

  for (const table of [ENG, HND, MARATHI]) {
    expect(`${table.searchDashboardNote1}${table.searchDashboardNote2}`).toMatch(/\S \S/);
    expect(table.searchDashboardNote2).toMatch(/^ \S/);
    expect(table.declarationOptions.map(({ key }) => key)).toEqual([
      'CGHS',
      'CAPF',
      'ECHS',
      'Any',
      'None',
    ]);
  }
  expect(HND.declarationOptions[1]?.value).toBe('Miravel CAPF – Central Armed Police force');
  expect(MARATHI.declarationOptions).toEqual(ENG.declarationOptions);

  expect(ENG.didnotReceiveCode).toContain('’');
  expect(ENG.found).toBe(ENG.founds);
  expect(HND.found).not.toBe(HND.founds);
  expect(MARATHI.found).not.toBe(MARATHI.founds);
});

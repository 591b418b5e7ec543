/*
 * Compares the keys defined in the files of `strings` with those of the three language tables,
 * then looks for untidy, untranslated or foreign texts and for gaps that differ between languages.
 * The consents are read straight from their own folder, since the tables don't have them. Texts
 * that are exempt from a general check have rules of their own in the last test, so an exemption
 * and its rule must change together.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { AppString, type Language, type StringKey } from './AppString';

const { ENG, HND, MARATHI } = AppString;
/**
 * Drops entries that aren't plain texts, such as the list `declarationOptions`, which the text
 * checks can't handle.
 */
const textsOf = (table: object) =>
  Object.entries(table).filter((entry): entry is [string, string] => typeof entry[1] === 'string');

const folder = join(__dirname, 'strings');
/**
 * These are not in the tables: the consents are too long to be loaded at every start, and the texts of
 * `everyLanguage.ts` are the same in every language.
 */
const apart = ['consents', 'everyLanguage.ts'];

const untidy = (text: string) => text === '' || text.trim() !== text || text.includes('\n');
/**
 * One Devanagari character is enough to count as translated, so a Hindi or Marathi text may still
 * contain English names.
 */
const untranslated = (text: string) => !/[\u0900-\u097f]/.test(text);
/** Finds texts in the wrong language: some letters and words exist only in Hindi, and others only in Marathi. */
const isForeign = {
  ENG: (text: string) => !untranslated(text),
  HND: (text: string) => untranslated(text) || /ळ|आहे|नाही/.test(text),
  MARATHI: (text: string) => untranslated(text) || /।|है|नहीं|करें/.test(text),
};

test('every key is defined once, and none is lost', () => {
  const files = readdirSync(folder).filter((file) => !apart.includes(file));
  // The keys of each exported family are the keys of texts. `declarationOptions` is itself one
  // key, so its name is taken and not what it holds.
  const defined = files.flatMap((file) =>
    Object.entries<object>(require(join(folder, file))).flatMap(([name, family]) =>
      name === 'declarationOptions' ? [name] : Object.keys(family),
    ),
  );
  // `indexOf` finds the first place of a key, so only repetitions remain: "a", "b", "a" gives "a".
  expect(defined.filter((key, at) => defined.indexOf(key) !== at)).toEqual([]);
  for (const table of [ENG, HND, MARATHI]) {
    expect(Object.keys(table).sort()).toEqual([...defined].sort());
  }
});

test('each text is one clean line in its own language', () => {
  const stray = (table: object, allowed: string[], wrong: (text: string) => boolean) =>
    textsOf(table)
      .filter(([key, text]) => !allowed.includes(key) && wrong(text))
      .map(([key, text]) => `${key}: ${text}`);

  for (const table of [ENG, HND, MARATHI]) {
    expect(stray(table, ['searchDashboardNote2'], untidy)).toEqual([]);
  }

  // The English table has these texts in Hindi, so the search for Devanagari would report them.
  const flyer = ['dashboardFlyerHeading', 'dashboardFlyerSubHeading', 'dashboardFlyerStr'];
  expect(stray(ENG, flyer, isForeign.ENG)).toEqual([]);
  expect(stray(HND, [], isForeign.HND)).toEqual([]);
  expect(stray(MARATHI, ['HighestQualification', 'Specialization'], isForeign.MARATHI)).toEqual([]);
});

test('each paragraph of a consent is one clean line in its own language', () => {
  const consents = readdirSync(join(folder, 'consents')).flatMap((file) =>
    Object.values<object>(require(join(folder, 'consents', file))),
  );
  const texts = consents.flatMap((consent) => Object.entries(consent) as [Language, string][]);
  // Without any consent the loop below would check nothing and still pass.
  expect(texts).not.toEqual([]);
  for (const [language, text] of texts) {
    const wrong = (line: string) => untidy(line) || isForeign[language](line);
    // A blank line parts the paragraphs. A single line break stays inside its paragraph, where
    // `untidy` finds it.
    expect(text.split('\n\n').filter(wrong)).toEqual([]);
  }
});

test('a text asks for the same values in each language', () => {
  // The gaps are sorted because the order of words differs between languages. A text without gaps
  // gives undefined, and its translations must then give undefined too.
  const gaps = (text: string) => text.match(/\{.*?\}/g)?.sort();
  for (const [key, text] of textsOf(ENG)) {
    for (const table of [HND, MARATHI]) {
      // The key stands on both sides so that a failure names the text.
      expect([key, gaps(table[key as StringKey])]).toEqual([key, gaps(text)]);
    }
  }
});

test('some texts follow rules of their own', () => {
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
    // The second note brings the space that parts it from the first one when the two are joined.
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

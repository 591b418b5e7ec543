/*
 * Merges the text families into one flat table per language, so that a screen reads a text by
 * language and key. Each getter of `AppString` goes through `tableOf`, which has `build` make the
 * table on the first read and keeps it in `tables` for later reads. The key types come from the
 * same `families` list that `build` walks, so a family added there reaches both.
 */
import { aadhaar } from './strings/aadhaar';
import { access } from './strings/access';
import { accounts } from './strings/accounts';
import { actionTabs } from './strings/actionTabs';
import { cards } from './strings/cards';
import { common } from './strings/common';
import { enrolment } from './strings/enrolment';
import { familySearch } from './strings/familySearch';
import { grievanceForm } from './strings/grievanceForm';
import { grievanceStatus } from './strings/grievanceStatus';
import { hospital } from './strings/hospital';
import { newFamily } from './strings/newFamily';
import { oldGrievance } from './strings/oldGrievance';
import { declarationOptions, seniors } from './strings/seniors';
import { services } from './strings/services';
import { widgets } from './strings/widgets';

const families = [
  common,
  widgets,
  access,
  accounts,
  aadhaar,
  familySearch,
  actionTabs,
  enrolment,
  cards,
  seniors,
  newFamily,
  grievanceForm,
  grievanceStatus,
  oldGrievance,
  services,
  hospital,
];

/**
 * A plain `keyof` on a union gives only the keys that all its members share. The conditional type
 * is applied to each family separately, which gives the keys of every family.
 */
type KeyOf<Family> = Family extends unknown ? keyof Family : never;

/** A key whose value is a text. */
export type StringKey = KeyOf<(typeof families)[number]>;

export type Language = 'ENG' | 'HND' | 'MARATHI';

export type StringTable = Readonly<Record<StringKey, string>> & {
  readonly declarationOptions: (typeof declarationOptions)[Language];
};

/**
 * The place of each language in a text's list of translations. With `HND`, `build` takes entry 1
 * of every text.
 */
const columns = { ENG: 0, HND: 1, MARATHI: 2 } as const;
const tables: Partial<Record<Language, StringTable>> = {};

const build = (language: Language): StringTable => {
  const table: Record<string, unknown> = { declarationOptions: declarationOptions[language] };
  for (const family of families) {
    for (const [key, translations] of Object.entries(family)) {
      // All families share one namespace: if two have the same key, the later one in `families`
      // wins.
      table[key] = translations[columns[language]];
    }
  }
  return table as StringTable;
};

// Most phones only ever show one language, so a table is built when it is first read.
const tableOf = (language: Language): StringTable => {
  tables[language] ??= build(language);
  return tables[language];
};

/** All texts in each language. For example, `AppString.HND.okay` is the Hindi text for "okay". */
export const AppString: Readonly<Record<Language, StringTable>> = {
  get ENG() {
    return tableOf('ENG');
  },
  get HND() {
    return tableOf('HND');
  },
  get MARATHI() {
    return tableOf('MARATHI');
  },
};

/*
 * Answers searches for families in three ways: after a captcha, on another path without one, and
 * as a file to download. The request is checked against the schema of its path, then familiesBy
 * keeps the families of the asked scheme that live in the right place and match by the type of the
 * search. The two searches pass this result through find, which makes records and cuts out a page,
 * while the download makes a row of each member. The captcha that the guarded search spends is
 * also issued here.
 */
import * as v from 'valibot';
import { newCaptcha, spendCaptcha } from '../codes';
import { type Family, families, familyRecord } from '../families';
import { drawPages, drawSheet } from '../familyFiles';
import { type Call, type Operations, reject, type Session, session } from '../operations';
import { parentOf, whereabouts } from '../places';
import { isSchemeOf, type SearchType, searchTypesOf } from '../schemes';

const code = v.pipe(v.string(), v.regex(/^\d*$/));

const query = {
  stateCd: code,
  districtCd: code,
  scheme: v.string(),
  searchType: v.string(),
  value: v.string(),
  name: v.string(),
  gender: v.picklist(['M', 'F', 'O', '']),
  fatherName: v.string(),
  lgd: v.strictObject({
    mandalOrMuncipal: v.literal(''),
    ruralOrUrban: v.picklist(['R', 'U', '']),
    villageCd: code,
    mandalCd: code,
    block: v.literal(''),
  }),
  pagenumber: v.union([v.number(), code]),
  pagesize: v.union([v.number(), code]),
};
const plainSearch = v.strictObject(query);
const guardedSearch = v.strictObject({
  ...query,
  fatherName: v.literal(''),
  captcha: v.string(),
  transactionid: v.string(),
});
/** Asks for a file of all families that a search finds. */
const fileRequest = v.strictObject({
  ...query,
  lgd: v.strictObject({ ...query.lgd.entries, block: v.picklist(['T', '']) }),
  excelPdfFlag: v.picklist(['ex', 'Pdf']),
});

/**
 * Derived from the file request because its block is the widest, 'T' or empty, so the queries of
 * the other two schemas fit this type as well.
 */
type Query = Omit<v.InferOutput<typeof fileRequest>, 'excelPdfFlag'>;

/**
 * The words may stand in any order and may be mere parts of a name. They are put in capitals but
 * the name isn't, so it must be in capitals already. Empty words split into [''], which is in
 * every name, so an empty field doesn't narrow the search.
 */
const hasWords = (name: string, words: string): boolean =>
  words
    .toUpperCase()
    .split(' ')
    .every((word) => name.includes(word));

/**
 * Runs for one family at a time, so a village outside its mandal is refused once a family of the
 * right scheme and place gets here.
 */
const inArea = ({ lgd }: Query, { village }: Family): boolean =>
  parentOf(lgd.villageCd) === lgd.mandalCd
    ? whereabouts(village).village.code === lgd.villageCd
    : reject(`The area ${lgd.mandalCd} has no village or ward ${lgd.villageCd}`);

/** Whether a family matches a search, by the type of the search. */
const matches: Readonly<Record<SearchType | '', (query: Query, family: Family) => boolean>> = {
  fid: ({ value }, { id }) => id === value.trim().toUpperCase(),
  sid: ({ value }, { stateId }) => stateId === value.trim().toUpperCase(),
  uid: ({ value }, { members }) => members.some(({ aadhaar }) => aadhaar === value),
  name: ({ name, gender }, { members }) =>
    members.some((member) => hasWords(member.name, name) && (!gender || member.gender === gender)),
  'lgd-r': inArea,
  'lgd-u': inArea,
  '': ({ gender, fatherName }, { members }) =>
    members.some(
      (member) => hasWords(member.father, fatherName) && (!gender || member.gender === gender),
    ),
};

/**
 * Whether a family lives where the search looks. Families of other master schemes than REVOZ are found everywhere. A
 * search without a type comes from the enrolment of new families, and looks through a whole state.
 */
function isAt({ stateCd, districtCd, searchType }: Query, { master, village }: Family): boolean {
  const { state, district } = whereabouts(village);
  // Without a type the district must be empty: a search that names one then finds no family of
  // REVOZ.
  const isInDistrict = searchType === '' ? districtCd === '' : district.code === districtCd;
  return master !== 'REVOZ' || (state.code === stateCd && isInDistrict);
}

/**
 * An empty type goes through without a look at the scheme. Another one must be among those that
 * the scheme offers, so matches has an entry for whatever comes out.
 */
const typeOf = ({ scheme, searchType }: Query): SearchType | '' =>
  searchType === ''
    ? searchType
    : (searchTypesOf(scheme).find(({ id }) => id === searchType)?.id ??
      reject(`"${scheme}" is not searched by "${searchType}"`));

function familiesBy({ world, deciphered, transaction }: Call & Session, asked: Query): Family[] {
  const type = typeOf(asked);
  // The number must be deciphered before the filter runs, because matches compares it with plain
  // ones. The copy leaves the caller's query as it was.
  const query = type === 'uid' ? { ...asked, value: deciphered(transaction, 'value') } : asked;
  return families(world).filter(
    (family) =>
      family.scheme === asked.scheme && isAt(query, family) && matches[type](query, family),
  );
}

/**
 * A search by an id gives all families that it finds. The other searches give one page, and the total in its first
 * family.
 */
function find(call: Call & Session, asked: Query): object[] {
  const { pagenumber, pagesize } = asked;
  const { transaction } = call;
  const found = familiesBy(call, asked);
  const records = (some: readonly Family[]) =>
    some.map((family) => familyRecord(family, transaction));
  // Fits fid, sid and uid, but not name, lgd-r, lgd-u or the empty type.
  if (/id$/.test(asked.searchType)) {
    return records(found);
  }
  // Pages count from 0 and may come as text: page '2' of size '3' gives the slice from 6 to 9. An
  // empty size counts as 0 and gives an empty page.
  const first = Number(pagenumber) * Number(pagesize);
  const [head, ...others] = records(found.slice(first, first + Number(pagesize)));
  // Past the last page there is no family to carry the total, so the answer is an empty list.
  return head ? [{ ...head, totalFamilies: found.length }, ...others] : [];
}

export const search: Operations = {
  'POST /sourcekwyxsearch/ben/source/generateCaptcha_mob': session(
    ({ world, text, transaction }) => {
      const [state, scheme] = [text('stateCode'), text('schemeCode')];
      if (text('transactionid') !== transaction || !text('role') || !isSchemeOf(state, scheme)) {
        reject('A captcha is for a role, the id of its login, and a scheme of the state');
      }
      return newCaptcha(world);
    },
  ),

  'POST /sourcekwyxsearch/ben/source/nameSearch/mob1': session((call) => {
    const { captcha, transactionid, ...query } = call.read(guardedSearch);
    // The captcha is spent before the scheme is checked, so a request with a wrong scheme uses it
    // up too.
    spendCaptcha(call.world, transactionid, call.deciphered(call.transaction, 'captcha'));
    if (!isSchemeOf(query.stateCd, query.scheme)) {
      reject(`State ${query.stateCd} has no scheme "${query.scheme}"`);
    }
    return find(call, query);
  }),

  'POST /sourcekwyxsearch/ben/source/nameSearch/mob': session((call) =>
    find(call, call.read(plainSearch)),
  ),

  'POST /sourcekwyxsearch/excel/download/nameSearch/mob': session(async (call) => {
    const { excelPdfFlag, ...asked } = call.read(fileRequest);
    // Takes the families straight from familiesBy and not from find, so the page and its size
    // don't limit the file.
    const rows = familiesBy(call, asked).flatMap(({ id, members }) =>
      members.map(({ name, relation, yearOfBirth }) => [id, name, relation, yearOfBirth]),
    );
    const file = excelPdfFlag === 'ex' ? drawSheet(rows) : await drawPages(rows);
    return { attachmentname: 'families', attachmentcontent: file.toString('base64') };
  }),
};

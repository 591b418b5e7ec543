import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { QueryClient } from '@tanstack/react-query';
import { nothing } from '@/screens/hospital/case/edits';
import { amountOf } from '@/screens/hospital/case/facts/amount';
import { claimAmountOf } from '@/screens/hospital/case/facts/claimAmount';
import {
  filledForms,
  hospitalProfile,
  person,
  storedRequest,
} from '@/screens/hospital/case/facts/queries';
import { objectionsIn } from '@/screens/hospital/objections';
import { drux } from '@/services/drux';
import { fetchEntity } from '@/services/entities';
import { riru } from '@/services/riru';
import { answers, calls } from './recordedServer';

/*
 * Servers may write the same answer in different ways. This test takes one answer of each operation, changes one value
 * at a time to every other way of writing it, and expects the app to accept it. The list below has the changes that the
 * app refuses on purpose, with the reasons. If the test finds another one, the app would refuse a good answer: correct
 * the answer's description (see src/services/replies/replyFields.ts) and the code that reads it.
 */
const refusedOnPurpose: Readonly<Record<string, readonly string[]>> = {
  'The next request needs this value': [
    'GET /zelvo/zelvo/getGrievanceAgainstValue labelUId',
    'GET /zelvo/zelvo/getSchemeGrievByMpgIdV2 labelId',
    'GET /zelvo/zelvo/getSchemeGrievByMpgIdV2 labelUId',
    'POST /authService/kwyx/auth/V3/init transactionid',
    'POST /authService/kwyx/auth/V3/validate authtoken',
    'POST /authService/kwyx/auth/V3/validate transactionid',
    'POST /authService/kwyx/auth/generateCaptcha transactionid',
    'POST /authService/v2/auth/aadhaar/init transactionid',
    'POST /drux/drux/aadhaar/check body: null, empty',
    'POST /drux/drux/send/sendMobileOtp/1234567890 transactionid',
    'POST /kwyx/authService/v4/auth/aadhaar/init transactionid',
    'POST /kwyx/drux/drux/mobile/checkvexo transactionid',
    'POST /sourcekwyxsearch/ben/source/generateCaptcha_mob transactionid',
  ],
  'The person has to see this picture or file, so it must not be missing': [
    'POST /authService/kwyx/auth/generateCaptcha captcha',
    'POST /enrolmentkwyx/kwyx/family/getCaptcha/mob captcha',
    'POST /sourcekwyxsearch/ben/source/generateCaptcha_mob captcha',
    'POST /sourcekwyxsearch/excel/download/nameSearch/mob attachmentcontent',
    'POST /zelvo/zelvo/download/grievanceStatuspdf attachmentcontent',
    'POST /zelvo/zelvo/downloadOldPdfStatusUgn attachmentcontent',
  ],
  'An empty answer neither proves nor refutes who somebody is': [
    'POST /authService/kwyx/auth/V3/check body: null, empty',
    'POST /authService/v2/auth/aadhaar/validate body: null, empty',
    'POST /drux/drux/aadhaar/verify body: null, empty',
    'POST /drux/drux/aadhaarCheck body: null',
    'POST /drux/drux/mobile/update/pwd body: null, empty',
    'POST /drux/drux/mobile/verify body: null, empty',
    'POST /drux/drux/user/sendEmail body: null, empty',
    'POST /enrolmentkwyx/kwyx/checkVsEligibility body: null, empty',
    'POST /kwyx/authService/v4/auth/aadhaar/validate body: null, empty',
    'POST /userauth/auth/omed/poiu/2.5 body: null, empty',
  ],
  'The app must know what the user is allowed to do': [
    'POST /authService/kwyx/auth/decrypt entityapprolelist: missing, null, empty',
    'POST /authService/kwyx/auth/decrypt userid',
  ],
  'Only a list without objections says that nothing speaks against it, and only words say what does':
    [
      'POST /provider/provider/V2/checkRule [].message',
      'POST /provider/provider/V2/checkRule body: null, empty',
    ],
  'The record certainly exists, and an empty one would replace it': [
    'GET /payer/payer/claim/view body',
    'GET /provider/provider/claim/view body',
    'POST /payer/hbp/hospital/profile/details body',
    'POST /provider/provider/V2/calculate/amount calculatedamount',
    'POST /provider/provider/V2/calculate/amount totalamount',
    'POST /provider/provider/V2/calculateclaimamount calculatedamount',
    'POST /provider/provider/V3/beneficiary/info body',
    'POST /provider/provider/V3/ui/dynamicform/info forms',
    'POST /provider/provider/preauth/info requestid',
  ],
  'The server finds a returned form and its fields by their ids': [
    'POST /payer/form/V1/fetch/dependentconfig configurations[].fields[].fieldid: missing, null',
    'POST /payer/form/ui/form/list/design/V2 forms[].formid: missing, null',
    'POST /payer/form/ui/form/list/design/V2 forms[].groups[].subfields[].fieldid: missing, null',
    'POST /provider/provider/V3/ui/dynamicform/info forms[].formid: missing, null',
    'POST /provider/provider/V3/ui/dynamicform/info forms[].groups[].subfields[].fieldid: missing, null',
  ],
  'Only an answer proves that a health profile was stored': [
    'POST /sourcekwyxsearch/addBeneficiary/mob body',
    'POST /sourcekwyxsearch/update/mob body',
  ],
  'A missing list does not say that there are no entries': [
    'GET /drux/drux/fetch/statelist StateList',
    'POST /pluq/external/hospital/list content: missing',
    'POST /provider/provider/participant/fetch participantdetails: missing',
  ],
};

jest.mock('@/services/http', () => ({
  ...jest.requireActual('@/services/http'),
  makeClient: jest.requireActual('./recordedServer').makeClient,
}));

// A file of services adds its calls to `calls` when it is loaded.
const services = join(__dirname, '../src/services');
for (const name of readdirSync(services).filter((each) => /^\w+\.ts$/.test(each))) {
  if (readFileSync(join(services, name), 'utf8').includes('makeClient(')) {
    require(join(services, name));
  }
}

const queries = new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } });
const question = {
  ...{ registrationid: 1, careplanid: 2, hospitalid: 3 },
  ...{ gstapplicable: 'N' as const, gstpercentage: null },
};
const amount = amountOf({
  ...question,
  rows: nothing.rows,
  ...{ processtype: '', packages: () => null, needsPackages: true },
});

/**
 * The app checks these answers further than their description does. So the test loads them as the screens do, for a
 * case whose request was sent.
 */
const judged: Readonly<Record<string, () => Promise<unknown>>> = {
  'GET /drux/drux/fetchEntity/27': () => fetchEntity('27'),
  'POST /drux/drux/send/sendMobileOtp/1234567890': () => drux.verifyMobile({ mobileNumber: '' }),
  'POST /kwyx/drux/drux/mobile/checkvexo': () =>
    riru.mobileCheckRiru({ transactionid: 1, mobileNumber: '', forgotPasswordflag: '' }),
  'POST /payer/hbp/hospital/profile/details': () => queries.query(hospitalProfile(2, 3)),
  'POST /provider/provider/V2/calculate/amount': () => queries.query(amount),
  'POST /provider/provider/V2/calculateclaimamount': () =>
    queries.query(claimAmountOf(question, {}, [])),
  'POST /provider/provider/V2/checkRule': () => riru.checkRulev2({}).then(objectionsIn),
  'POST /provider/provider/V3/beneficiary/info': () => queries.query(person(1)),
  'POST /provider/provider/V3/ui/dynamicform/info': () => queries.query(filledForms(1)),
  'POST /provider/provider/preauth/info': () => queries.query(storedRequest(1, 'request', 'Q')),
};

interface Variant {
  place: string;
  shape: string;
  /** The whole answer, with the changed value in it. */
  body: unknown;
}

type Put = (changed: unknown) => unknown;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The other ways in which a server may write a value. The keys are their names. */
function shapesOf(value: unknown): Record<string, unknown> {
  if (Array.isArray(value)) {
    return { null: null, empty: '', '[]': [], 'with a null': [null, ...value] };
  }
  if (isRecord(value)) {
    return { null: null, empty: '', '{}': {} };
  }
  const isNumber = typeof value === 'string' && String(Number(value)) === value;
  const other = isNumber ? Number(value) : String(value);
  return { null: null, empty: '', ...((value ?? '') !== '' && { 'as another type': other }) };
}

/**
 * Every variant of an answer, with one value changed in each. A recorded list has only one entry, with the fields of
 * all its entries.
 */
function variantsOf(value: unknown, place = '', put: Put = (changed) => changed): Variant[] {
  const whole = Object.entries(shapesOf(value)).map(([shape, changed]) => ({
    ...{ place: place || 'body', shape, body: put(changed) },
  }));
  return Array.isArray(value)
    ? [...whole, ...variantsWithin(value[0], `${place}[]`, (changed) => put([changed]))]
    : [...whole, ...variantsWithin(value, place, put)];
}

function variantsWithin(record: unknown, place: string, put: Put): Variant[] {
  return Object.entries(isRecord(record) ? record : {}).flatMap(([name, value]) => {
    const { [name]: _, ...others } = Object(record);
    const field = place ? `${place}.${name}` : name;
    return [
      { place: field, shape: 'missing', body: put(others) },
      ...variantsOf(value, field, (changed) => put({ ...others, [name]: changed })),
    ];
  });
}

const emptyShapes = ['missing', 'null', 'empty', '[]', '{}'];

/**
 * The places of an answer where the app refuses a change. A place alone means that its value must not be missing or
 * empty. For other places, the refused ways of writing the value are added.
 */
async function refusals(operation: string, ask: () => Promise<unknown>): Promise<string[]> {
  const recorded = answers.get(operation);
  const takes = (body: unknown): Promise<boolean> => {
    answers.set(operation, body);
    return ask().then(
      () => true,
      () => false,
    );
  };
  if (recorded === undefined) {
    return [
      'was never recorded: "npm run answers -- e2e/….test.ts" does so on a road that asks it',
    ];
  }
  if (!(await takes(recorded))) {
    return ['as it was recorded'];
  }
  const variants = variantsOf(recorded);
  const refused: Variant[] = [];
  for (const variant of variants) {
    if (!(await takes(variant.body))) {
      refused.push(variant);
    }
  }
  answers.set(operation, recorded);
  // If a needed field is missing, the app refuses the whole record. Only the field is listed then, not the record.
  const explained = refused
    .filter(({ shape }) => shape === 'missing')
    .map(({ place }) => (place.includes('.') ? place.replace(/\.\w+$/, '') : 'body'));
  const places = new Set(
    refused.map(({ place }) => place).filter((each) => !explained.includes(each)),
  );
  return [...places].map((place) => {
    const shapesIn = (all: Variant[]) =>
      all.filter((each) => each.place === place).map(({ shape }) => shape);
    const shapes = shapesIn(refused).join(', ');
    const isAlwaysNeeded =
      shapes ===
      shapesIn(variants)
        .filter((each) => emptyShapes.includes(each))
        .join(', ');
    return isAlwaysNeeded ? place : `${place}: ${shapes}`;
  });
}

test('the app accepts an answer in every way in which a server may write it', async () => {
  const found: string[] = [];
  for (const [operation, ask] of Object.entries({ ...Object.fromEntries(calls), ...judged })) {
    const places = await refusals(operation, ask);
    found.push(...places.map((place) => `${operation} ${place}`));
  }
  expect(found.sort()).toEqual(Object.values(refusedOnPurpose).flat().sort());
});

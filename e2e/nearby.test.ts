/*
 * Checks the screens that look for hospitals and doctors near the user, and the SOS button that
 * dials one of them. Such a search needs the permission for the location, then the position, then
 * an answer from the server. One shared helper breaks these steps in turn and is run against each
 * screen that can try again. The tests also check what the search sends and that the screen works
 * once the failures are over.
 */
import { expect, type Page, test } from '@playwright/test';
import {
  answerNext,
  dismiss,
  numberDialled,
  open,
  press,
  requestsTo,
  settle,
  signInAs,
  skipTo,
} from './steps';

const hospitals = '/pluq/external/hospital/list';
const doctors = '/pluq/external/hospital/manpower/list';

async function openPlaces(page: Page, route: string, title: string): Promise<void> {
  await open(page, route);
  await skipTo(page, page.getByRole('heading', { name: title }));
  await settle(page);
}

const pin = (page: Page, name: string) => page.getByRole('button', { name });

test('the map shows hospitals nearby, and a pin opens the details of its hospital', async ({
  page,
}) => {
  await signInAs(page, 'asha');
  await openPlaces(page, 'DemoHmMap', 'Hospital Search');
  const name = page.getByText('Krishnamai Rural Hospital, Wai');
  await expect(name).toBeVisible();
  await press(page, name);
  const about = page.getByTestId('backdrop');
  // The details stay when a finger touches them.
  await press(page, about.getByText('Contact Number'));
  await expect(about).toContainText('Ganpati Ali, Wai, Satara 412803');
  await expect(about).toContainText('02167000100');
  await press(page, 'Okay');
  await press(page, pin(page, 'Primary Health Centre, Pimpode'));
  // This hospital lacks three of its details, and each of them must read “NA” instead of staying
  // blank.
  await expect(about.getByText('NA', { exact: true })).toHaveCount(3);
  await press(page, 'Okay');

  // The coordinates of this hospital can't be read, so it has no pin. The other hospitals must still have theirs.
  await expect(pin(page, 'Day Care Centre, Wathar')).toHaveCount(0);
  const [search] = await requestsTo(page, hospitals);
  // The request carries whole degrees. For a position such as 17.8846, 74.0239, the one in the
  // sign-in test, the fractions are cut off: rounding the latitude would give 18, not 17.
  expect(search?.body).toEqual({ pageNo: 1, size: 30, longitude: 74, latitude: 17 });

  const here = page.getByTitle('Current Location');
  // This is a function so that each call measures the marker again. A stored box would go on
  // showing the old place.
  const place = () => here.boundingBox();
  const before = await place();
  await page.mouse.move(100, 600);
  await page.mouse.down();
  // The move is split into five steps, so the map gets a drag with points on the way and not a
  // single jump.
  await page.mouse.move(250, 400, { steps: 5 });
  await page.mouse.up();
  expect(await place()).not.toEqual(before);
  await press(page, 'Current Location');
  // The map may take a while to move back, so the comparison is repeated until it holds.
  await expect(async () => expect((await place())?.x).toBe(before?.x)).toPass();
});

test('doctors nearby are found by name and specialization', async ({ page }) => {
  await signInAs(page, 'nilesh');
  await openPlaces(page, 'DemoDoctorSearch', 'Doctor Search');
  const search = page.getByLabel('Search for a doctor...');
  // Each round checks the side that was not typed: a name in capitals must lead to the
  // specialization, and part of a specialization in small letters must lead to the name. The count
  // of one shows that the other doctors are filtered out.
  for (const [typed, found] of [
    ['LEELA', 'M.S. Ophthalmology'],
    ['cardio', 'Dr. Thomas Fernandes'],
  ] as const) {
    await search.fill(typed);
    await expect(page.getByText('Name', { exact: true })).toHaveCount(1);
    await expect(page.getByText(found)).toBeVisible();
  }
  await search.fill('nobody');
  await expect(page.getByText('No doctors found.')).toBeVisible();
});

test('a doctor nearby is called', async ({ page }) => {
  await signInAs(page, 'asha');
  await openPlaces(page, 'DemoPluqContainer', 'PLUQ');
  await press(page, 'Sos Button');
  expect(await numberDialled(page, 'SOS')).toBe('9822004411');
});

test('SOS dials the first hospital nearby that has a number', async ({ page }) => {
  await signInAs(page, 'nilesh');
  await openPlaces(page, 'OtherServicesUsers', 'Services');
  // This is the number that the map test finds in the details of the hospital in Wai.
  expect(await numberDialled(page, 'SOS')).toBe('02167000100');
  const [search] = await requestsTo(page, hospitals);
  expect(search?.body).toEqual({ pageNo: 1, size: 30, longitude: 74, latitude: 17 });
});

/** Lets each step of the search for places nearby fail in turn, and checks the alert after each press of the button. */
async function failEachWay(page: Page, path: string, button: string): Promise<void> {
  // The failures follow the order of the search: permission, position, request. Each round
  // therefore gets one step further than a failure before it would allow. Entries without a third
  // value close their alert with “Dismiss”.
  for (const [answer, told, closer = 'Dismiss'] of [
    [
      { path: '/sandbox/permission', body: false },
      /^Permission Required.*Apps->Orvisto->Permissions->Location/,
    ],
    [
      { path: '/sandbox/position', status: 503, body: 'No satellites' },
      /location: Error: No satellitesOK$/,
      'OK',
    ],
    // The alert may show only the message, because the failed request contains the tokens of the user.
    [
      { path, status: 500, body: '' },
      'ERRORError: Server is not responding, please try after some timeDismiss',
    ],
    [{ path, body: '<html></html>' }, /Error: The server's answer could not be read/],
    [{ path, body: { error: { message: 'Service is busy' } } }, /Error: Service is busy/],
  ] as const) {
    await answerNext(page, answer);
    await press(page, button);
    // A plain string has to match the whole alert, with its title and its button, so any extra
    // text fails the check. The patterns only have to match a part.
    await expect(page.getByRole('alertdialog')).toHaveText(told);
    await press(page, closer);
  }
  await page.context().setOffline(true);
  await press(page, button);
  await page.context().setOffline(false);
  await dismiss(page, 'Oops!, It seems your device not connected to internet');
}

test('SOS says why it dials nobody, and can be tried again', async ({ page, context }) => {
  await signInAs(page, 'asha');
  await openPlaces(page, 'OtherServicesUsers', 'Services');
  await failEachWay(page, hospitals, 'SOS');
  // Neither an absent list nor a list with an empty entry, a missing number and “NA” holds
  // anything to dial. These must lead to the message and not to a crash.
  for (const content of [null, [null, { hospContactNumber: null }, { hospContactNumber: 'NA' }]]) {
    await answerNext(page, { path: hospitals, body: { content } });
    await press(page, 'SOS');
    await dismiss(page, 'No hospital with a telephone number was found');
  }
  // The app's own page is still the only one, so none of the failed attempts has opened another.
  expect(context.pages()).toHaveLength(1);

  expect(await numberDialled(page, 'SOS')).toMatch(/\d/);
});

// One test is made for each row. The last value is what the screen shows after a successful
// search, and the path is the request that is made to fail.
for (const [route, title, path, shown] of [
  ['DemoHmMap', 'Hospital Search', hospitals, 'Krishnamai Rural Hospital, Wai'],
  ['DemoDoctorSearch', 'Doctor Search', doctors, 'Dr. Imran Shaikh'],
  ['DemoSos', 'SOS', doctors, 'SOS'],
] as const) {
  test(`${route} says why it finds nothing, and can try again`, async ({ page }) => {
    await signInAs(page, 'asha');
    // The refusal is set up before the screen opens, because the screen searches by itself as soon
    // as it is shown.
    await answerNext(page, { path: '/sandbox/permission', body: false });
    await openPlaces(page, route, title);
    await press(page, 'Dismiss');
    await failEachWay(page, path, 'Try again');
    await press(page, 'Try again');
    // Doctors and hospitals are found by their text, but a marker may carry its name only as a
    // title. Several elements can match, and the last one is taken because the check accepts just
    // one.
    await expect(page.getByText(shown).or(page.getByTitle(shown)).last()).toBeVisible();
    await expect(page.getByRole('button', { name: 'Try again' })).toHaveCount(0);
  });
}

/*
 * Runs the card pages in a browser as different users: fetching cards, viewing, saving, printing
 * and sharing them, and recording their delivery. A test signs in, searches for a family, opens a
 * member, ticks cards and authenticates, and the ticks and the authentication together decide what
 * is sent to the server. Failures are arranged with answerNext before the press that triggers the
 * request, so that order matters. Besides the visible texts, the tests read the recorded request
 * bodies to prove what was sent, how often, and that nothing was sent too early.
 */
import { readFileSync } from 'node:fs';
import { expect, type Page, test } from '@playwright/test';
import { PDFDocument } from 'pdf-lib';
import { begin, proveByCodes, takePhoto, typeCodes } from './exchange';
import { choose, findFamily, search, start } from './search';
import {
  answerNext,
  button,
  dismiss,
  press,
  pressForTab,
  pressTwice,
  requestsTo,
  settle,
  skip,
  skipTo,
  tapPast,
} from './steps';

const jadhavs = '270411883214';
const kadams = '270411884560';
/**
 * These three paths serve both to prepare answers and to look up recorded requests. The delivery
 * path is also put behind `**` as a route pattern, so it has to keep its leading slash.
 */
const downloadPath = '/downloadcard/cards/download/mob';
const searchPath = '/searchkwyx/ben/mob/card/search';
const deliveryPath = '/carddeliverykwyx/api/kwyx/search/update/delivery/mob';

/**
 * A tap toggles the box, so a second call for the same card takes the tick off again. Callers have
 * to know the present state, because nothing here checks it.
 */
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name }).tap();
/** Finds a button by its exact name. Otherwise “DELIVER” would also find “Delivered”. */
const exactly = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * An empty list proves that no request went to this path, and the length shows how often one was
 * sent.
 */
const bodiesSentTo = async (page: Page, path: string) =>
  (await requestsTo(page, path)).map(({ body }) => body);

/**
 * The member's name is part of the button's label, so the search has to bring up the right family
 * first. The same button also leads to the delivery of cards.
 */
async function openMember(page: Page, familyId: string, name: string): Promise<void> {
  await findFamily(page, familyId);
  await press(page, button(page, `Download Card, ${name}`));
}

/** Chooses the member who does the authentication, and ticks cards. */
async function pick(page: Page, person: string, ...cards: string[]): Promise<void> {
  // The clock is moved on until the list of members shows, since the boxes are not there right
  // after the member is opened.
  await skipTo(page, page.getByRole('checkbox').first());
  // The list of persons writes names in capitals, the checkboxes in mixed case. The same member
  // therefore appears in two spellings in one call.
  await choose(page, { 'Authentication By': person });
  for (const card of cards) {
    await tick(page, card);
  }
}

/**
 * Starts an authentication, takes the ticks off the cards, and only then types the codes. The authentication succeeds
 * while no card is ticked.
 */
async function proveForNothing(page: Page, ...cards: string[]): Promise<void> {
  // The authentication is begun while the cards are still ticked. The ticks go only once the box
  // for the code is there.
  await begin(page, 'Aadhaar OTP');
  await skipTo(page, page.getByLabel("Beneficiary's Aadhaar OTP"));
  await settle(page);
  // These taps undo the ticks that `pick` set, so the same cards have to be passed to both. A card
  // left out here would stay ticked, and one that was not ticked before would gain a tick.
  for (const card of cards) {
    await tick(page, card);
  }
  await typeCodes(page);
}

test('a card is looked at, saved, opened, printed and shared', async ({ page }) => {
  // The script is registered before `start`, because an init script takes effect on pages loaded
  // after it. The stub writes the title and the name of the first file into the document's title,
  // where the test can read them from outside the page.
  await page.addInitScript(() => {
    const share = ({ files, title }: { files: File[]; title: string }) => {
      document.title = `${title}: ${files[0]?.name}`;
      return Promise.resolve();
    };
    Object.assign(navigator, { canShare: () => true, share });
  });
  await start(page, 'meena');
  await openMember(page, jadhavs, 'Ramesh');
  await pick(page, 'RAMESH TUKARAM JADHAV', 'Ramesh Tukaram Jadhav', 'Aarav Ramesh Jadhav');
  await proveByCodes(page);
  await skipTo(page, page.getByRole('heading', { name: 'Card View' }));

  // The member without an Aadhaar number gets an explanation in place of a card, and so no PRINT
  // button.
  await press(page, 'AARAV RAMESH JADHAV');
  await expect(page.getByText('This card has no Aadhaar number')).toBeVisible();
  await expect(button(page, 'PRINT')).toBeHidden();
  await press(page, 'RAMESH TUKARAM JADHAV');
  // A PDF is drawn in steps that follow the page's clock, so the clock has to move on until the first page shows.
  await skipTo(page, page.getByRole('img', { name: '1', exact: true }));

  // The wait starts before the press, or the event could pass before anyone listens for it.
  const download = page.waitForEvent('download');
  await press(page, 'DOWNLOAD');
  const file = await download;
  // The name joins the member's name, the card number P27222221 and thirteen digits. The digits
  // differ from run to run, so just their count is checked.
  expect(file.suggestedFilename()).toMatch(/^REVOZCardRAMESH TUKARAM JADHAVP27222221\d{13}\.pdf$/);
  const pdf = await PDFDocument.load(readFileSync(await file.path()));
  expect(pdf.getTitle()).toBe('REVOZ card P27222221');
  // Okay opens the saved card in a new tab, and the blob address shows that the tab reads data
  // held by the browser, not a page from the server.
  const reader = await pressForTab(page, 'Okay');
  expect(reader.url()).toMatch(/^blob:/);

  await press(page, 'PRINT');
  // The pages to be printed are drawn as canvases in a frame of their own. The clock is moved on
  // until both are there.
  const printed = page.frameLocator('[name="REVOZCard.pdf"]').locator('canvas');
  await skip(page, async () => (await printed.count()) === 2);
  await press(page, 'SHARE');
  // This title comes from the stub above. The shared file's name has no card number between the
  // member's name and the digits, unlike the name of the saved file.
  await expect(page).toHaveTitle(/^REVOZ Card: REVOZCardRAMESH TUKARAM JADHAV\d{13}\.pdf$/);
  await press(page, 'DELIVER');
  await skipTo(page, page.getByRole('heading', { name: 'Card Delivery' }));
});

test('one authentication is enough until all cards have loaded', async ({ page, context }) => {
  await start(page, 'meena');
  await openMember(page, kadams, 'Vithal');
  await pick(page, 'VITHAL KADAM', 'Radha Kadam');
  await proveForNothing(page, 'Radha Kadam');
  await skipTo(page, page.getByText('Authenticated by VITHAL KADAM'));
  // Several buttons may match this label, and the last one is meant. The locator is looked up
  // afresh at each use, so it can also show later that the button is gone.
  const fetchCards = button(page, 'Download Card').last();
  await expect(fetchCards).toBeDisabled();
  // The authentication went through, but without a tick the button stays disabled and no card is
  // asked for.
  expect(await bodiesSentTo(page, downloadPath)).toEqual([]);

  await tick(page, 'Vithal Kadam');
  // From here on the download is tried again and again without new codes. An error from the
  // server, a lost connection and an answer without a card must all leave the authentication
  // usable.
  await answerNext(page, { path: downloadPath, status: 500, body: '' });
  await press(page, fetchCards);
  await dismiss(page, 'Server is not responding, please try after some time');
  await expect(button(page, 'Try again')).toBeInViewport({ ratio: 1 });
  await context.setOffline(true);
  await press(page, 'Try again');
  await dismiss(page, 'Sorry, It seems your device not connected to internet');
  // A failed attempt must not look like a family without cards. This text may show only after the
  // server has answered.
  await expect(page.getByText('No Card(s) found to download')).toBeHidden();
  await context.setOffline(false);
  // A status of true is not enough for a card: the page shows an entry named NA, says that no card
  // was found and offers no PRINT.
  const empty = { status: true, message: 'Ready', beneficiaryCard: '' };
  await answerNext(page, { path: downloadPath, body: { cards: [empty] } });
  await press(page, 'Try again');
  await press(page, exactly(page, 'NA'));
  await expect(page.getByText('No Card(s) found to download')).toBeVisible();
  await expect(button(page, 'PRINT')).toBeHidden();
  await press(page, fetchCards);
  await press(page, 'VITHAL KADAM');
  await expect(button(page, 'PRINT')).toBeVisible();

  // The first card is loaded by now, and the second is fetched with the same authentication. Once
  // both are there the button disappears, where before it was merely disabled.
  await tick(page, 'Radha Kadam');
  await press(page, fetchCards);
  await expect(exactly(page, 'RADHA KADAM')).toBeVisible();
  await expect(button(page, 'PRINT')).toBeHidden();
  await expect(fetchCards).toBeHidden();
});

test('beneficiaries get all cards of their family without choosing them', async ({ page }) => {
  // A beneficiary signs in with a mobile number. There is no call of `pick` here, because the
  // cards of the whole family are fetched without ticks or a chosen person.
  await start(page, '9000000001');
  await openMember(page, jadhavs, 'Ramesh');
  // This refusal carries its own message, which the alert has to show instead of the general text
  // for a server that does not respond.
  const refusal = { error: { code: '500', message: 'The cards are being renewed' } };
  await answerNext(page, { path: downloadPath, body: refusal });
  await proveByCodes(page);
  await skipTo(page, page.getByRole('alertdialog'));
  await dismiss(page, 'The cards are being renewed');
  await expect(page.getByText('The card download has failed.')).toBeVisible();
  // The second attempt needs no new codes, so the refusal has not used up the authentication.
  await press(page, 'Try again');
  await press(page, 'RAMESH TUKARAM JADHAV');
  await expect(button(page, 'SHARE')).toBeVisible();
  await expect(exactly(page, 'DELIVER')).toBeHidden();
});

test('beneficiaries who signed in by their Aadhaar number need no further authentication', async ({
  page,
}) => {
  // The third argument selects the way of signing in. With it, cards load as soon as a member is
  // opened.
  await start(page, '9000000002', 'Aadhaar_OTP');
  await openMember(page, '270411886008', 'Hemant');
  await dismiss(page, 'No Beneficiary with Approved Card', 'Ok');
  await expect(page.getByText('No Card(s) found to download')).toBeVisible();
  // For a family without an approved card the app decides by itself, and sends no request.
  expect(await bodiesSentTo(page, downloadPath)).toEqual([]);
  await press(page, 'Back');
  await openMember(page, jadhavs, 'Ramesh');
  await press(page, 'RAMESH TUKARAM JADHAV');
  await expect(button(page, 'SHARE')).toBeVisible();
  // The visit to the first family sent nothing, so the first recorded body belongs to the second
  // family.
  const [sent] = await bodiesSentTo(page, downloadPath);
  expect(sent).toMatchObject({ transactionId: '' });
});

test('a member receives cards after a photo was taken, and the cards cannot be delivered again', async ({
  page,
}) => {
  await start(page, 'meena');
  await openMember(page, kadams, 'Vithal');
  await press(page, page.getByRole('tab', { name: 'Card Delivery' }));
  await pick(page, 'ROHAN KADAM', 'Vithal Kadam', 'Radha Kadam');
  // The person who authenticates gets no checkbox in this tab, but can still receive the cards of
  // the two others.
  await expect(page.getByRole('checkbox', { name: 'Rohan Kadam' })).toBeHidden();
  await proveForNothing(page, 'Vithal Kadam', 'Radha Kadam');
  await skipTo(page, page.getByText('Authenticated by ROHAN KADAM'));
  await expect(page.getByText('Tick the cards')).toBeVisible();
  await tick(page, 'Vithal Kadam');
  await tick(page, 'Radha Kadam');
  // Ticks and a valid authentication are not enough when someone receives the cards of others. The
  // photo is the last condition.
  await expect(exactly(page, 'DELIVER')).toBeDisabled();
  await takePhoto(page);
  await expect(exactly(page, 'DELIVER')).toBeEnabled();
  // Two quick presses must lead to one delivery. The comparison below covers the whole list of
  // requests, so a second one would make it fail.
  await pressTwice(page, exactly(page, 'DELIVER'));
  await expect(page.getByText('Miravel Card delivered successfully.')).toBeVisible();
  // Base64 that begins with `/9j/` is a JPEG. With two cards the photo arrives in this format,
  // while a single card gets the camera's PNG unchanged, as the next test shows.
  expect(await bodiesSentTo(page, deliveryPath)).toEqual([
    {
      programIds: ['P27027063', 'P27027430'],
      photo: expect.stringMatching(/^\/9j\//),
      schemeCd: 'REVOZ-G',
      stateCd: '27',
      authDtls: {
        userProgramId: 'P27027800',
        authMode: 'AADHAAR_OTP',
        txn: expect.any(String),
      },
    },
  ]);

  await tapPast(page, 'Okay');
  await expect(page.getByRole('heading', { name: 'Search For Beneficiary' })).toHaveCount(1);
  await openMember(page, kadams, 'Vithal');
  await press(page, page.getByRole('tab', { name: 'Card Delivery' }));
  // One card counted as delivered from the start, and the two from this test make three.
  await expect(page.getByText('Card Status: Delivered')).toHaveCount(3);
});

test('a member needs no photo for their own card, and a refused delivery can be sent again', async ({
  page,
}) => {
  await start(page, 'sunita');
  await openMember(page, kadams, 'Parvati');
  await expect(page.getByRole('heading', { name: 'Card Delivery' })).toBeVisible();
  await pick(page, 'PARVATI KADAM', 'Parvati Kadam');
  // The card is still ticked, so the delivery goes out as soon as the codes are accepted, without
  // a press on DELIVER.
  await proveByCodes(page);
  const refusal = page.getByText(
    "unsuccessful. The card of PARVATI KADAM is still at the printer's",
  );
  await skipTo(page, refusal);
  await press(page, 'Okay');
  await answerNext(page, { path: deliveryPath, status: 500, body: '' });
  await press(page, 'DELIVER');
  await dismiss(page, 'Server is not responding, please try after some time');
  await press(page, 'DELIVER');
  await expect(refusal).toBeVisible();
  await press(page, 'Okay');
  // Three requests are expected: the one after the codes, the one answered with 500 and the one
  // after it. All three have to be equal, so a retry changes nothing in the body.
  const [first, ...others] = await bodiesSentTo(page, deliveryPath);
  expect(first).toMatchObject({ programIds: ['P27028176'], photo: null });
  expect(others).toEqual([first, first]);

  // The tick on the member's own card outlived the refusals, so this tap removes it. What remains
  // is another member's card, and for that a photo is required.
  await tick(page, 'Parvati Kadam');
  await tick(page, 'Vithal Kadam');
  await expect(exactly(page, 'DELIVER')).toBeDisabled();
  await takePhoto(page);
  await answerNext(page, { path: deliveryPath, status: 500, body: '' });
  await press(page, 'DELIVER');
  await dismiss(page, 'Server is not responding, please try after some time');
  // The tick and the photo must still be there. This time the card is delivered, but the answer is lost and the list of
  // members does not load.
  await page.route(
    `**${deliveryPath}`,
    async (route) => {
      // The request reaches the server and takes effect there, then the answer is thrown away. The
      // app sees a failure although the card is delivered.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await answerNext(page, { path: searchPath, status: 500, body: '' });
  await press(page, 'DELIVER');
  // Two alerts follow one press: one for the lost answer, one for the list of members that could
  // not be loaded.
  await dismiss(page, 'Server is not responding, please try after some time');
  await dismiss(page, 'Server is not responding, please try after some time');
  await press(page, 'DELIVER');
  await expect(page.getByText('The card of VITHAL KADAM was delivered before')).toBeVisible();
  // The old list still shows, with its one delivered card. After Okay the new list counts two.
  await expect(page.getByText('Card Status: Delivered')).toHaveCount(1);
  await press(page, 'Okay');
  await expect(page.getByText('Card Status: Delivered')).toHaveCount(2);
  await expect(exactly(page, 'DELIVER')).toBeHidden();
  // If only one card is delivered, its photo is sent exactly as the camera gave it.
  expect((await bodiesSentTo(page, deliveryPath)).at(-1)).toMatchObject({
    programIds: ['P27027063'],
    photo: readFileSync('sandbox/photos/savita.png', 'base64'),
  });
});

test('where a list holds only the digest of an Aadhaar number, the number is typed', async ({
  page,
}) => {
  await start(page, 'meena');
  // `findFamily` is not used here, as this family is in another state and scheme.
  await choose(page, {
    Scheme: 'REVOZ',
    State: 'Karnataka',
    'Sub-Scheme': 'ROZ Uviz',
    'Search By': 'Family ID',
    District: 'Belagavi',
  });
  await page.getByRole('textbox', { name: 'Family ID' }).fill('290111870045');
  await search(page);
  await press(page, button(page, 'Download Card, Basavaraj'));
  await pick(page, 'BASAVARAJ HIREMATH', 'Basavaraj Hiremath');
  await press(page, page.getByRole('radio', { name: 'Aadhaar OTP' }));
  const number = page.getByRole('textbox', { name: 'Aadhaar Number' });
  // This number is well formed enough to be compared but belongs to someone else, so the app has
  // to refuse it.
  await number.fill('122222222221');
  await press(page, 'Verify');
  await dismiss(page, "Entered aadhaar doesn't match with the aadhaar in the Source data");
  await number.fill('135470018552');
  await proveByCodes(page);
  await skipTo(page, page.getByRole('heading', { name: 'Card View' }));
  // The first recorded request already holds the right number, which proves that the wrong one was
  // stopped before it was sent.
  const [init] = await requestsTo(page, '/authService/v2/auth/aadhaar/init');
  // The parts are joined by `~`. The fourth is the family ID 290111870045 followed by 01, and the
  // fifth is the number as typed.
  expect(init?.deciphered.aadhaarNumber).toBe(
    '29~ROZ-UVIZ~290111870045~29011187004501~135470018552~P',
  );
});

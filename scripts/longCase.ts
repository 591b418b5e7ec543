/*
 * Prepares a heavy case for measuring and opens it in the app. A form of 200 fields and two lists
 * of papers with large files are set as answers for the app's requests. Then the page signs in,
 * goes through the steps of the case and returns a field to type into.
 */
import type { Locator, Page } from '@playwright/test';
import { answerNext, signInAs } from '../e2e/steps';

const FIELDS = 200;
const GROUP = 20;
const types = ['text', 'date', 'radio', 'select', 'file'];
const options = [
  { label: 'Yes', value: 'Y' },
  { label: 'No', value: 'N' },
];

/**
 * The types take turns by number: field 1 is a date, field 5 a text. Even numbers are required.
 */
const field = (fieldid: number): object => ({
  fieldid,
  label: `Field ${fieldid}`,
  type: types[fieldid % types.length],
  required: fieldid % 2 === 0,
  value: null,
  options,
  attachments: null,
});

const longForm = {
  formid: 1,
  formdesc: 'Long form',
  formtype: 'careplan',
  groups: Array.from({ length: FIELDS / GROUP }, (_, groupid) => ({
    groupid,
    groupdesc: `Group ${groupid + 1}`,
    subfields: Array.from({ length: GROUP }, (__, place) => field(groupid * GROUP + place + 1)),
  })),
};

/** As large as a photo of a paper may be. */
const attachments = {
  attachmentname: 'paper.png',
  attachmentcontent: `data:image/png;base64,${'A'.repeat(800_000)}`,
};
/**
 * The rows share one attachment in memory, but JSON writes it out again for each. With five rows
 * in two lists, the answer has about 8 million characters.
 */
const rows = Array.from({ length: 5 }, (_, place) => {
  return { sno: place + 1, id: place + 1, display: `Paper ${place + 1}`, amount: '0', attachments };
});

const answers = {
  '/provider/provider/V3/beneficiary/info': { name: 'Ashok Mohite', careplan: { careplanid: '1' } },
  '/provider/provider/V2/patienthistory': [],
  '/provider/provider/V3/ui/dynamicform/info': { forms: [longForm] },
  '/payer/form/ui/form/list': { response: { careplanid: '1', forms: [] } },
  '/payer/form/ui/form/list/design/V2': { forms: [longForm] },
  '/provider/provider/preauth/info': { requestid: '1', investigations: rows, implants: rows },
  '/payer/hbp/hospital/profile/details': { propertylist: [] },
  '/payer/hbp/gstdetails': [],
};

/** Opens a case with files in its lists, at a form as long as the longest. Gives a text field in its middle. */
export async function openLongForm(page: Page, address: string): Promise<Locator> {
  const selectedBeneficiaryData = { registrationid: '1000', careplan: '1' };
  await signInAs(page, 'asha', { selectedBeneficiaryData });
  // The answers must be in place before the page opens, since it may ask for them at once.
  for (const [path, body] of Object.entries(answers)) {
    await answerNext(page, { path, body, times: 10 });
  }
  await page.goto(`${address}?route=PreAuth`);
  const next = page.getByRole('button', { name: 'NEXT' }).last();
  const edit = page.getByRole('button', { name: 'EDIT' });
  await next.waitFor();
  while (!(await edit.isVisible())) {
    await next.click();
  }
  await edit.click();
  // Field 100, the last one of the fifth group. It is a text field because 100 is divisible by the
  // five types; other counts may give a type that can't be typed into.
  return page.getByLabel(`Field ${FIELDS / 2}`, { exact: true });
}

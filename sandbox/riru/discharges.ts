import { PDFDocument } from 'pdf-lib';
import * as v from 'valibot';
import { type Operations, refuse, reject, type Session, session } from '../operations';
import { done } from '../otherwise';
import type { World } from '../worlds';
import { takeProof } from './aadhaar';
import { hasLetters } from './agreements';
import { caseBy, moveOn } from './cases';
import { DEATH, fieldsOf, isDischarge } from './designs';
import { codedRows, keepDrugs } from './drugs';
import { savedForms } from './forms';
import { patientBy } from './patients';

const text = v.string();
const day = v.nullable(v.pipe(text, v.regex(/^(\d\d\/\d\d\/\d{4})?$/)));
const letter = v.pipe(text, v.maxLength(1));

const request = v.strictObject({
  registrationid: text,
  status_description: v.literal('Discharged'),
  deathdate: day,
  dischargedate: day,
  dischargesubtype: letter,
  stage: v.optional(letter, ''),
  dischargetype: v.picklist(['D', 'N']),
  drugsandconsumables: codedRows,
});
type Request = v.InferOutput<typeof request>;

/** Checks that the request says the same as the saved form of the discharge. */
function checkForm(world: World, sent: Request): void {
  const forms = savedForms(world, sent.registrationid).filter(isDischarge);
  const form = forms.at(-1) ?? refuse('The discharge form has not been saved');
  const { formid, formdesc } = form;
  const saved = (...ids: number[]): string =>
    String(fieldsOf(form).find(({ fieldid }) => ids.includes(fieldid))?.value ?? '');
  const isDeath = formid === DEATH;
  const expected = [
    isDeath ? saved(100098) : '',
    isDeath ? '' : saved(100012),
    formdesc === 'Discharge Information' ? 'N' : formdesc.slice(0, 1),
    saved(101799, 100115, 100011).slice(0, 1),
    isDeath ? 'D' : 'N',
  ];
  const { deathdate, dischargedate, dischargesubtype, stage, dischargetype } = sent;
  const told = [deathdate ?? '', dischargedate ?? '', dischargesubtype, stage, dischargetype];
  if (String(told) !== String(expected)) {
    reject(`"${formdesc}" was saved with ${expected}, the request tells ${told}`);
  }
}

const mayPass = ({ person: { account } }: Session): boolean =>
  account.entities.some(({ appRoleList }) =>
    appRoleList['RIRU-Provider']?.includes('Medical-Superintendent'),
  );

const letterQuestion = v.strictObject({
  name: text,
  programid: text,
  hospitalid: text,
  hospitalname: text,
  packagecode: v.pipe(v.array(text), v.minLength(1)),
  action: v.literal('PELVARIN'),
});

async function drawLetter(lines: readonly string[]): Promise<string> {
  const pdf = await PDFDocument.create();
  pdf.addPage([420, 595]).drawText(lines.join('\n'), { x: 40, y: 520, size: 14, lineHeight: 24 });
  return pdf.saveAsBase64();
}

export const discharges: Operations = {
  /** The letter that a patient takes home. Not every payer writes one. */
  'POST /provider/provider/generate/patra': session(async ({ world, read }) => {
    const { name, programid, hospitalname, packagecode } = read(letterQuestion);
    const { careplan } = patientBy(world, programid);
    if (!hasLetters(careplan?.careplanid ?? '')) {
      return { attachmentname: null, attachmentcontent: null };
    }
    const lines = [`Dear ${name},`, 'get well soon!', hospitalname, packagecode.join(', ')];
    return { attachmentname: 'letter.pdf', attachmentcontent: await drawLetter(lines) };
  }),

  'POST /provider/provider/discharge': session((call) => {
    const { world, read } = call;
    const sent = read(request);
    const one = caseBy(world, sent.registrationid, ['approved'], 'discharged');
    checkForm(world, sent);
    if (!mayPass(call)) {
      takeProof(world, one.cardNo);
    }
    if (sent.drugsandconsumables.length > 0) {
      keepDrugs(world, one, sent.drugsandconsumables);
    }
    moveOn(one, 'discharged');
    return done();
  }),
};

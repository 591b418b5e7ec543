/*
 * Answers the searches with which the app fills in a treatment request: diagnoses, specialities,
 * procedures, and what belongs to a procedure. The handlers check the question strictly, narrow
 * the tables of treatments.ts and let offers.ts shape the rows. Specialities and procedures both
 * pass through `treating`, so the two lists follow the same rule for the diagnoses chosen so far.
 */
import * as v from 'valibot';
import { type Operations, session } from '../operations';
import { careplanid, hospitalid } from './agreements';
import {
  diagnosisRows,
  doctorsOf,
  ichiRows,
  implantsFor,
  investigationsFor,
  laterInvestigationsFor,
  procedureBy,
  procedureRow,
  proceduresBy,
  specialityRows,
  stratificationRows,
} from './offers';
import { diagnoses, procedures, type SpecialityCode, specialities } from './treatments';

const text = v.string();
const where = { careplanid, hospitalid };

/**
 * Loose, because the app may send whole diagnosis rows back; only `code` is used.
 */
const diagnosed = v.array(v.looseObject({ code: text }));
/** Some questions of the app don't tell the `bentype` and the `renewalid` of the patient. */
const narrowed = {
  ...where,
  bentype: v.nullish(text),
  renewalid: v.nullish(text),
  diagnosis: diagnosed,
};

/** The specialities that treat one of the diagnoses. While there is no diagnosis, all specialities are allowed. */
function treating(diagnosis: v.InferOutput<typeof diagnosed>): readonly SpecialityCode[] {
  const all = specialities.map(([, code]) => code);
  const allowed = diagnosis.flatMap(({ code }) => {
    // A row holds the code and the description before its specialities, so the first two items are
    // skipped. An unknown code gets a row without specialities.
    const [, , ...codes] = diagnoses.find((row) => row[0] === code) ?? ['', ''];
    // One diagnosis that names no specialities opens up all of them, whatever the other diagnoses
    // say.
    return codes.length > 0 ? codes : all;
  });
  // 'US' joins the list as soon as there is a diagnosis, even if no diagnosis names it.
  return allowed.length > 0 ? [...allowed, 'US'] : all;
}

export const catalogue: Operations = {
  'POST /payer/hbp/get/diagnosis/listby': session(({ text: read }) => {
    // `read` is the call's `text` here: it takes the name of a field, not a schema. An empty
    // search text matches all rows.
    const wanted = read('diagnosisdesc').trim().toLowerCase();
    const results = diagnosisRows.filter(({ diagnosis_code, diagnosis_desc }) =>
      `${diagnosis_code} ${diagnosis_desc}`.toLowerCase().includes(wanted),
    );
    // When nothing matches, `results` is a text instead of an empty list.
    return { results: results.length > 0 ? results : 'Data Not Found' };
  }),

  'POST /payer/hbp/specialities/v2': session(({ read }) => {
    const { procedureid, diagnosis } = read(v.strictObject({ ...narrowed, procedureid: text }));
    // An empty `procedureid` becomes an empty list, not a list with an empty id.
    const offering = proceduresBy(procedureid ? [procedureid] : []);
    const offered = offering.flatMap((each) => each.specialities);
    // A speciality must both treat a diagnosis and offer a procedure that was found.
    return specialityRows(treating(diagnosis).filter((code) => offered.includes(code)));
  }),

  /** A procedure that two specialities offer comes twice. */
  'POST /payer/hbp/procedures/v2': session(({ read }) => {
    const { specialityid, diagnosis } = read(v.strictObject({ ...narrowed, specialityid: text }));
    // An empty `specialityid` keeps all specialities that treat the diagnoses.
    return specialityRows(treating(diagnosis))
      .filter((speciality) => !specialityid || speciality.specialityid === specialityid)
      .flatMap(({ specialitycode }) =>
        procedures.filter((each) => each.specialities.includes(specialitycode)),
      )
      .map(procedureRow);
  }),

  'POST /payer/hbp/get/procedureIchiMpg': session(({ text: read }) =>
    ichiRows(procedureBy(read('procedurecode'))),
  ),

  'POST /payer/hbp/stratifications': session(({ read }) => {
    const { procedureid } = read(v.strictObject({ ...where, procedureid: text }));
    return proceduresBy([procedureid]).flatMap(stratificationRows);
  }),

  'POST /payer/hbp/implants': session(({ read }) =>
    implantsFor(read(v.strictObject({ ...where, procedureid: v.array(text) })).procedureid),
  ),

  'POST /payer/hbp/investigations': session(({ read }) => {
    const processes = v.picklist(['PREAUTH', 'CLAIM']);
    const question = v.strictObject({ ...where, process: processes, procedureid: v.array(text) });
    const { process, procedureid } = read(question);
    return process === 'CLAIM'
      ? laterInvestigationsFor(procedureid)
      : investigationsFor(procedureid);
  }),

  'POST /payer/hbp/doctors': session(({ read }) => {
    const speciality = v.object({ specialityid: text, specialitycode: text, speciality: text });
    const question = v.strictObject({ hospitalid, specialities: v.array(speciality) });
    return doctorsOf(read(question).specialities.map(({ specialitycode }) => specialitycode));
  }),
};

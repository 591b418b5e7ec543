/*
 * Builds one filled-in request in the shape that the preview reads. The rows, amounts and
 * admission pass through preAuthPayload, so the sample gets its form from the same function that
 * the case screens supply. The amounts are typed in and not worked out here, so they must be
 * changed together: 80000 for the treatment and 35000 for the implant make 115000, and 5 percent
 * tax adds 5750, which gives 120750.
 */
import type { Preview } from '@/screens/hospital/case/preview/previewKinds';
import { preAuthPayload } from '@/screens/hospital/case/request';

/**
 * Used twice in the sample, for the payload and for beneficiaryInfoFromAPI, so both describe the
 * same patient. Money is text with two decimals. The date of birth starts with the year, while the
 * admission date further down starts with the day.
 */
const person = {
  name: 'KAVITA PRADEEP JADHAV',
  gender: 'Female',
  dateofbirth: '1979/05/14',
  programid: 'P270411883',
  registrationdate: '12/06/2025',
  walletamount: '112500.50',
  totalwalletamount: '500000.00',
  permanentcontact: { contactnumber: '9000000041' },
  permanentaddress: { addressline1: 'Ward 4, Koregaon', state: 'Maharashtra', pincode: '415501' },
  careplan: { careplanid: '2701', careplandesc: 'REVOZ Gramin' },
};
/**
 * The image is held in the record itself as a data address, so the preview can show it without a
 * file or a connection. The investigation row carries it as its attachment.
 */
const xray = {
  attachmentname: 'x-ray-left-knee.png',
  attachmentcontent:
    'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
};
/**
 * Wraps one record as a list with a single row, the form in which preAuthPayload takes each kind
 * of entry: row({ sno: 1 }) gives one row with origin 'added' and that record inside. The type
 * parameter keeps the exact type of the record, and "as const" keeps 'added' from widening to a
 * plain string, so the compiler can check both against the payload.
 */
const row = <Record>(record: Record) => [{ key: '', origin: 'added', record } as const];

/** A complete request for a patient's treatment, for the preview. */
export const sample: Preview = {
  previewDetails: {
    preAuthPayload: {
      ...preAuthPayload({
        registrationid: '1000007701',
        person,
        rows: {
          diagnosis: row({
            sno: 1,
            display: 'Primary osteoarthritis of the left knee',
            code: 'M17.1',
            type: 'Primary',
          }),
          treatments: row({
            sno: 1,
            procedureid: 'P41',
            typedesc: 'Orthopaedics',
            procedurename: 'Total knee replacement',
            procedurestratname: 'Left',
            quantity: 1,
            amount: '80000',
            los: 6,
            ichicode: 'MSC.LD.AA',
          }),
          implants: row({ sno: 1, display: 'Knee implant', amount: '35000', quantity: '1' }),
          investigations: row({
            sno: 1,
            display: 'X-ray of the knee, two views',
            amount: '0',
            attachments: xray,
          }),
          erupi: row({
            investigationname: 'X-ray',
            investigationcode: 'XR2',
            maxmultiplier: 5,
            quantity: '2',
          }),
          careteam: row({
            sno: 1,
            docname: 'Dr. Sushma Kulkarni',
            docregnum: 'MMC-2007-1183',
            docqualification: 'MS (Orthopaedics)',
            doccontactnumber: '9000000052',
          }),
        },
        amount: {
          packageamount: '115000',
          totalamount: '120750',
          calculatedamount: [
            {
              itm: 1,
              packagecode: 'SB039A',
              packagetype: 'Procedure',
              procedurecost: '80000',
              stratificationcost: '0',
              quantity: 1,
              packagecost: '80000',
              percentageguidelines: '100',
              gstpercentage: '5',
              hospitalincentives: '10%',
              netamount: '120750',
            },
          ],
        },
        remarks: '',
        admission: { admissiondate: '14/08/2025', surgerydate: null, admissiontype: 'Planned' },
      }),
      referraldetails: null,
    },
    dynamicForms: {
      forms: [
        {
          formid: 100020,
          groups: [
            {
              groupid: 1,
              groupdesc: 'Admission Details',
              subfields: [
                { fieldid: 100075, type: 'date', label: 'Admission Date', value: '14/08/2025' },
                { fieldid: 100073, type: 'radio', label: 'Admission Type', value: 'Planned' },
              ],
            },
          ],
        },
      ],
    },
  },
  beneficiaryInfoFromAPI: person,
  beneficiaryImage: {},
  selectedBeneficiaryData: { registrationid: '1000007701' },
  place: '',
  isenhancedorresubmitted: 'N',
  isGstApplicable: true,
};

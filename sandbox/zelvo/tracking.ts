/*
 * Answers the app's requests about grievances that have already been filed: their status, a PDF of
 * it, their files, withdrawing them and adding information. New grievances come from the world of
 * the session, old ones from the fixed map of old grievances, and the two kinds have separate
 * operations for status and PDF. The status answer carries the path of the files, which the app
 * has to send back to download them. Withdrawing and informing first read the body with a schema
 * and then leave the change to ./grievances.
 */
import { PDFDocument } from 'pdf-lib';
import * as v from 'valibot';
import { type Operations, refuse, reject, session } from '../operations';
import { done } from '../otherwise';
import { attachment } from '../riru/files';
import { grievanceBy, grievances, inform, withdraw } from './grievances';
import type { Grievance } from './records';
import { oldGrievances } from './stories';

/**
 * Used both for the record and for the check before a download, so the two can't drift apart. The
 * number REVOZ051226/GRV0000002 gives grievances/REVOZ051226/GRV0000002, with the slash of the
 * number kept.
 */
const pathOf = ({ ugn }: Grievance): string => `grievances/${ugn}`;

/** What the officer asks for: the reason, and the document that is needed. */
const question = {
  reason: 'The bill that you sent can not be read',
  reqDocType: 'Bill of the hospital',
};

/**
 * The same for any grievance that is resolved. Other statuses get null in its place.
 */
const resolution = {
  resolutionType: 'In favour of the petitioner',
  resolutionSubType: 'Refund',
  correctiveActionTaken: 'The hospital was warned',
  dateOfEnquiry: '09/12/2026',
  whetherComplainthasInformed: 'Yes',
  modeOfCommunication: 'Telephone',
};

/**
 * A grievance in the form that the app receives. Many fields have other names than in the request of the grievance
 * form.
 */
function recordOf(grievance: Grievance): object {
  const { request, status, remarks, filed } = grievance;
  const { petitionerDetails: by, grievanceAgainstDetails: against } = request;
  const { natureofGrievanceDetails: nature, reportedAgainstDetails: reported } = against;
  // Undefined when people file for themselves, as in the usual seeded request. The && below then
  // passes the undefined on instead of building an object with nothing but a district.
  const { petitionByDetails: filer } = by;
  // The reason and the needed document stand at the top level, and just for the status
  // 'Information Requested'. For any other status the spread gets false, which adds no fields.
  return {
    grievProcessDetail: {
      statusGP: status,
      dateOfIncidentGP: filed,
      closedByGP: status === 'Closed' ? 'State Grievance Officer' : null,
      remarksGP: remarks,
      resolve: status === 'Resolved' ? resolution : null,
    },
    ...(status === 'Information Requested' && question),
    jsonObjOss: {
      grievanceFor: request.grievanceFor,
      schemeName: request.schemeName,
      schemeId: request.schemeId,
      caseType: request.caseType,
      modeOfGrievance: request.modeOfGrievance,
      isCaseRelatedtoHysterectomy: request.isCaseRelatedtoHysterectomy,
      gbDtlsoss: {
        petitionerName: by.petitionerLabel,
        name: by.name,
        pincode: by.pincode,
        petitionerStateName: by.petitionerStateLabel,
        petitionerDistrictName: by.petitionerDistrictLabel,
        address: by.address,
        email: by.email,
        contactNo: by.contactNo,
        grievanceByFeildDetails: by.grievanceByFeildDetails,
        petitionByDetails: filer && { ...filer, districtName: filer.DistrictName },
        hysterectomyDetails: by.hysterectomyDetails,
      },
      gaDtlsOss: {
        natureofGrievanceDetails: {
          grievanceAgainst: nature.grievanceAgainstLabel,
          grievanceType: nature.grievanceTypeLabel,
          grievanceSubType: nature.grievancesubTypeLabel,
          grievanceDescription: nature.grievanceDescription,
          uploadfilespath: pathOf(grievance),
        },
        reportedAgainstDetails: {
          enityType: reported.entityType,
          entityStateName: reported.entityStateLabel,
          entityDistrictName: reported.entityDistrictLabel,
          enterEntityName: reported.entityName,
        },
        grievanceSubTypeFieldDetails: against.grievanceSubTypeFieldDetails,
      },
    },
  };
}

/**
 * Draws one page of 420 by 595 points, which is A5. A PDF counts y from the bottom, so 520 is near
 * the top and the status stands 30 points below the number. The content is bare base64, without
 * the "data:" beginning that the seeded photo has.
 */
async function drawStatus(number: string, status: string): Promise<object> {
  const pdf = await PDFDocument.create();
  const page = pdf.addPage([420, 595]);
  page.drawText(`Grievance ${number}`, { x: 40, y: 520, size: 16 });
  page.drawText(`Status: ${status}`, { x: 40, y: 490, size: 13 });
  return { attachmentname: 'status.pdf', attachmentcontent: await pdf.saveAsBase64() };
}

/** A text that the app's own fields would accept. */
const sentence = v.pipe(v.string(), v.minLength(30), v.regex(/^[\w\s.,\-/#()]+$/));

/**
 * A strict object refuses fields that aren't named here. The reason needs 30 characters or more,
 * so "Not needed" with its 10 fails. A missing contact number passes here, and the handler judges
 * it.
 */
const withdrawal = v.strictObject({
  grievanceId: v.string(),
  withdrawreason: sentence,
  // Missing if the app doesn't know the number.
  applicantContactNo: v.optional(v.string()),
});

/**
 * The length of exactly one is what lets the handler take supportedDoc[0] without looking whether
 * it exists.
 */
const information = v.strictObject({
  grievanceId: v.string(),
  supportedDoc: v.pipe(v.array(attachment), v.length(1)),
  remarks: sentence,
});

export const tracking: Operations = {
  'POST /zelvo/zelvo/grievanceStatusV2': session(({ world, text }) => {
    // A number that isn't found is answered with an empty text, not with an error.
    const found = grievances(world).find(({ ugn }) => ugn === text('grievanceId'));
    return found ? recordOf(found) : '';
  }),

  'POST /zelvo/zelvo/grievanceStatusV1': session(
    ({ text }) => oldGrievances.get(text('grievId')) ?? '',
  ),

  'POST /zelvo/zelvo/download/grievanceStatuspdf': session(({ world, text }) => {
    const { ugn, status } = grievanceBy(world, text('grievanceId'));
    return drawStatus(ugn, status);
  }),

  'POST /zelvo/zelvo/downloadOldPdfStatusUgn': session(({ text }) => {
    const number = text('grievanceId');
    // Relies on refuse not returning, since a status is taken from whatever this expression gives.
    const { grvStatus } = oldGrievances.get(number) ?? refuse(`There is no grievance ${number}`);
    return drawStatus(number, grvStatus);
  }),

  'POST /zelvo/zelvo/downloadFilesV2': session(({ world, text }) => {
    const found = grievanceBy(world, text('grievanceId'));
    // The path must equal the one in the record of this same grievance, so the path of another
    // grievance is rejected.
    return text('path') === pathOf(found)
      ? { supportedDoc: found.supportedDoc, supAudioRVideo: found.supAudioRVideo }
      : reject(`The files of ${found.ugn} are not under "${text('path')}"`);
  }),

  'GET /zelvo/zelvo/getMnumberById': session(({ world, part }) => ({
    mobileNumber: grievanceBy(world, part('grievanceId')).request.petitionerDetails.contactNo,
  })),

  'POST /zelvo/zelvo/withdraw': session(({ world, read }) => {
    const { grievanceId, withdrawreason, applicantContactNo } = read(withdrawal);
    const found = grievanceBy(world, grievanceId);
    // A missing number also counts as different. The check stands before the withdrawal and relies
    // on reject to leave the handler, because nothing else keeps the next step from running.
    if (applicantContactNo !== found.request.petitionerDetails.contactNo) {
      reject('This is not the number of whoever filed the grievance');
    }
    withdraw(found, withdrawreason);
    return done({ responseMsg: 'Grievance withdrawn' });
  }),

  'POST /zelvo/zelvo/provideInfoV2': session(({ world, read }) => {
    const { grievanceId, supportedDoc, remarks } = read(information);
    inform(grievanceBy(world, grievanceId), supportedDoc[0], remarks);
    return { responseMsg: 'Information submitted successfully' };
  }),
};

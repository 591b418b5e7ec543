import dayjs from 'dayjs';
import { refuse } from '../operations';
import { remembered, type World } from '../worlds';
import type { Grievance, GrievanceFile, GrievanceRequest, Status } from './records';
import { seeds } from './stories';

const isOver = (status: Status): boolean =>
  ['Withdrawn', 'Resolved', 'Closed', 'Discarded'].includes(status);

export const grievances = remembered((): Grievance[] => seeds());

export const grievanceBy = (world: World, ugn: string): Grievance =>
  grievances(world).find((each) => each.ugn === ugn) ?? refuse(`There is no grievance ${ugn}`);

/** Keeps the request of a new grievance, and gives the grievance's number. */
export function file(world: World, request: GrievanceRequest): string {
  const all = grievances(world);
  const day = dayjs().format('DDMMYY');
  const ugn = `${request.schemeName}${day}/GRV${String(all.length + 1).padStart(7, '0')}`;
  const { uploadfiles } = request.grievanceAgainstDetails.natureofGrievanceDetails;
  all.unshift({
    ugn,
    request,
    filed: dayjs().format('DD/MM/YYYY'),
    status: 'Submitted',
    remarks: '',
    supportedDoc: [...uploadfiles.supportedDoc],
    supAudioRVideo: [...uploadfiles.supAudioRVideo],
  });
  return ugn;
}

export function withdraw(grievance: Grievance, reason: string): void {
  if (isOver(grievance.status)) {
    refuse('This grievance is closed already');
  }
  grievance.status = 'Withdrawn';
  grievance.remarks = reason;
}

/** Plays the officer, who asks for a document. */
export function inquire(world: World, ugn: string): void {
  const grievance = grievanceBy(world, ugn);
  if (isOver(grievance.status)) {
    refuse('This grievance is closed already');
  }
  grievance.status = 'Information Requested';
}

/** Adds the document that the officer asked for. Further documents are accepted too. */
export function inform(
  grievance: Grievance,
  document: GrievanceFile | undefined,
  remarks: string,
): void {
  if (!/^Information/.test(grievance.status)) {
    refuse('Nobody has asked for information on this grievance');
  }
  grievance.status = 'Information Provided';
  grievance.remarks = remarks;
  if (document?.attachmentcontent) {
    grievance.supportedDoc.unshift(document);
  }
}

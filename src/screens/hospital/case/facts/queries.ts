import { type QueryKey, queryOptions } from '@tanstack/react-query';
import { caseGets } from '@/services/caseGets';
import { CallFailure, orNone, orNoPast } from '@/services/failures';
import { queryClient, staysOpen } from '@/services/queries';
import type { StoredRequest } from '@/services/replies/caseReplies';
import type { DynamicForm } from '@/services/replies/formReplies';
import { riru } from '@/services/riru';
import { constants } from '@/settings/constants';
import { isSameId } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { dropDrafts, resumeDraft } from '../drafts';
import type { OfferedInvestigation } from '../follow';
import { blankForms, listedForms } from '../forms/designs';
import { formIds } from '../forms/ids';
import type { CaseKind } from '../kinds/kind';
import { requestModes } from '../requestModes';

/*
 * The queries for all that the servers know of a case. The screen shows their answers, and its buttons wait for the
 * same queries. A key holds what the answer depends on, but never a record with a file in it.
 */

export type Id = Maybe<Identifier>;
type Ids = readonly Id[];

/** For calls that show an alert if they fail. */
export const told = { ...staysOpen, button: 'Ok' } as const;
/** For calls that fail without an alert, because the screen shows the failure itself or goes on without the answer. */
export const silent = { ...told, alert: false, overlay: false } as const;
/**
 * For lists whose step appears only when they are loaded. Without the overlay, the clerk could go past the place of this
 * step before it is there.
 */
const bringsStep = { ...silent, overlay: true } as const;

/** Throws if an answer has no field and no entry. It is for calls that always have something to answer. */
export const filled = <Reply extends object>(reply: Reply): Reply => {
  if (Object.keys(reply).length === 0) {
    throw CallFailure.unreadable(reply);
  }
  return reply;
};

export const person = (registrationid: Id) =>
  queryOptions({
    queryKey: ['case', registrationid, 'person'],
    queryFn: () => riru.beneficiaryInfo({ registrationid }).then(filled),
    meta: told,
  });

/** The photo of the patient, in Base64. */
export const photo = (registrationid: Id, image: unknown) =>
  queryOptions({
    queryKey: ['case', registrationid, 'photo', image],
    queryFn: async () => (await riru.attachmentDownload(image)).attachmentcontent ?? '',
    meta: silent,
  });

export const pastCases = (benid: Id, hospitalid: Id, isQueried = false) =>
  queryOptions({
    queryKey: ['past cases', benid, hospitalid, isQueried],
    queryFn: () =>
      (isQueried
        ? caseGets.queriedPast({ benId: benid })
        : riru.getPatientHistoryData({ benid, hospitalid, consent: 'N' })
      ).catch(orNoPast),
    meta: told,
  });

/**
 * The activity log of a case. In a queried case it holds the payer's query, so an alert tells if it can't be loaded.
 */
export const log = (registrationid: Id, isQueried = false) =>
  queryOptions({
    queryKey: ['case', registrationid, 'log', isQueried],
    queryFn: () =>
      isQueried
        ? caseGets.queriedLog({ registrationid })
        : caseGets.log({ registrationid }).catch(orNone([])),
    meta: isQueried ? told : silent,
  });

/** The modes that change a request which was sent before. */
const changesSent: readonly unknown[] = [
  requestModes.resubmission,
  requestModes.enhancement,
  requestModes.answer,
];
const nothingStored: StoredRequest = {};

/** The call for saved forms may answer with any error status if there are none. */
const anyStatus = (): boolean => true;

/** For lists that stay unknown if the server refuses to give them. The answer is null then. */
const orUnknown = orNone(null, anyStatus);

/** A refused list isn't kept: whoever needs it next asks for it again. */
const untilKnown = ({ state }: { state: { data?: unknown } }): number =>
  state.data === null ? 0 : Number.POSITIVE_INFINITY;

/** Counts a refused list as empty, until somebody asks for it again and the server gives it. */
export const countAsEmpty = (queryKey: QueryKey): void => {
  queryClient.setQueryData(queryKey, []);
  void queryClient.invalidateQueries({ queryKey, exact: true, refetchType: 'none' });
};

/**
 * `mode` is in the key, so that each case screen loads its own copy. The copy of another screen may be out of date: the
 * vouchers of a treated patient change on the server.
 */
export const storedRequest = (
  registrationid: Id,
  origin: 'request' | 'claim' = 'request',
  mode: CaseKind['mode'] = '',
) =>
  queryOptions({
    queryKey: ['case', registrationid, origin, mode],
    queryFn: async () => {
      if (mode === requestModes.new) {
        // An unsaved draft on the phone overrides what the server has.
        const held = await resumeDraft(registrationid);
        // The status 404 means that the server has no draft. After another error status it may have one, and only a
        // draft on the phone can replace that.
        const isNone = ({ status }: CallFailure): boolean => status === 404 || held !== undefined;
        const request = riru.getPreAuthInfo({ registrationid });
        return { ...(await request.catch(orNone(nothingStored, isNone))), ...held };
      }
      dropDrafts(registrationid);
      if (origin === 'claim') {
        return riru.getClaimInfo({ registrationid });
      }
      const request = await riru.getPreAuthInfo({ registrationid });
      if (changesSent.includes(mode) && !request.requestid) {
        // An empty stored request would overwrite the submitted one with blank lists.
        throw CallFailure.unreadable(request);
      }
      return request;
    },
    meta: told,
  });

/** Begins a new request with empty lists, even if the server has a draft of it. */
export const startEmpty = (registrationid: Id): void => {
  queryClient.setQueryData(
    storedRequest(registrationid, 'request', requestModes.new).queryKey,
    nothingStored,
  );
};

const savedForms = (registrationid: Id) =>
  riru.getDynamicFormInfov3({ registrationid, referenceid: null, view: 'Form' });

/**
 * The saved forms of a case whose request was sent. If there are none, this fails, because blank forms would replace the
 * filled ones. With `mayBeEmpty`, an empty list is accepted, but not an answer without a list.
 */
async function formsOfSent(registrationid: Id, mayBeEmpty = false) {
  const found = await savedForms(registrationid);
  return found && mayBeEmpty ? found : filled(found ?? []);
}

/** The filled forms of a case that is read-only. */
export const filledForms = (registrationid: Id) =>
  queryOptions({
    queryKey: ['case', registrationid, 'filled forms'],
    queryFn: () => formsOfSent(registrationid),
    meta: told,
  });

/** A past case as the payer has it. `caseid` is the whole id, of which the registration id is only the last part. */
export const claimView = (caseid: Id) =>
  queryOptions({
    queryKey: ['claim view', caseid],
    queryFn: () => caseGets.claim({ caseid }),
    meta: told,
  });

export interface CaseFormsReply {
  readonly saved: readonly DynamicForm[];
  readonly designs: readonly DynamicForm[];
  /** The entries of the servers' list that are sent to load the form of an investigation. Mostly there is one. */
  readonly investigationTemplates: readonly unknown[];
}

const typeIn = (template: unknown): string => String(Object(template).formtype ?? '').toLowerCase();

/**
 * The saved forms of a case, and the blank ones. The saved forms are loaded first, because the call for the blank ones
 * names the step of the case only if no form is saved.
 */
export const caseForms = (
  registrationid: Id,
  careplanid: Id,
  {
    formStatus: status,
    hasBlankForms,
    hasFormsOfAnyType = false,
    isQueried = false,
    opensWithoutForms = false,
    /**
     * `mode` is in the key, so that each case screen loads its own copy. The copy of another screen may lack what was
     * saved since.
     */
    mode,
  }: CaseKind,
) =>
  queryOptions({
    queryKey: [
      ...['case', registrationid, 'forms', careplanid, status, hasBlankForms],
      ...[hasFormsOfAnyType, mode, isQueried, opensWithoutForms],
    ],
    queryFn: async (): Promise<CaseFormsReply> => {
      const saved =
        mode === requestModes.new
          ? ((await savedForms(registrationid).catch(orNone([], anyStatus))) ?? [])
          : await formsOfSent(registrationid, opensWithoutForms);
      if (!hasBlankForms) {
        return { saved, designs: [], investigationTemplates: [] };
      }
      const listed = await listedForms(careplanid, status);
      const { careplan, investigation } = constants.DYNAMICFORM_TYPES;
      const ofType = (type: string) => listed.forms.filter((each) => typeIn(each) === type);
      const wanted = hasFormsOfAnyType ? listed.forms : ofType(careplan);
      const isSaved = (one: unknown): boolean =>
        saved.some(({ formid }) => isSameId(formid, Object(one).formid));
      const designs = await blankForms({
        careplanid: listed.careplanid,
        forms: wanted,
        ...(saved.length === 0 && { statusid: status }),
      });
      if (mode === requestModes.new && designs.length === 0 && !wanted.every(isSaved)) {
        // Without this failure the request would later be refused, because of a form that nobody could fill in.
        throw CallFailure.unreadable(designs);
      }
      // A query can't be answered without a form: either a blank one or the saved answer, which can be corrected.
      const toAnswer = () => saved.filter(({ formid }) => isSameId(formid, formIds.queryResponse));
      return {
        saved,
        designs: isQueried && designs.length === 0 ? filled(toAnswer()) : designs,
        investigationTemplates: ofType(investigation),
      };
    },
    meta: told,
  });

/**
 * The e-RUPI vouchers of a case. The servers keep them under another number, which a case without vouchers may not
 * have.
 */
export const vouchers = (registrationId: Id, careplanId: Id, providerid: Id) =>
  queryOptions({
    queryKey: ['case', registrationId, 'vouchers', careplanId, providerid],
    queryFn: async () => {
      const question = { registrationId, careplanId, providerid };
      const caseNo = await riru.getCaseno(question).then(({ caseno }) => caseno, orNone(undefined));
      return caseNo ? riru.getErupiTransaction({ caseNo }).catch(orNone([])) : [];
    },
    meta: silent,
  });

export const hospitalProfile = (careplanid: Id, hospitalid: Id) =>
  queryOptions({
    queryKey: ['hospital profile', careplanid, hospitalid],
    queryFn: () => riru.getHospitalProfileDetails({ careplanid, hospitalid }).then(filled),
    meta: told,
  });

export const gst = (policyid: Id, hospitalid: Id) =>
  queryOptions({
    queryKey: ['gst', policyid, hospitalid],
    queryFn: () => riru.getGstdetails({ policyid, hospitalid }).catch(orUnknown),
    staleTime: untilKnown,
    meta: told,
  });

/** The saved forms that belong to treatments. */
export const savedProcedureForms = (registrationid: Id, procedurecodes: Ids, mode = '') =>
  queryOptions({
    queryKey: ['case', registrationid, 'saved procedure forms', procedurecodes, mode],
    queryFn: async () => {
      const question = { registrationid, referenceid: procedurecodes, view: 'Form' };
      return (await riru.getDynamicFormInfov3(question).catch(orNone([], anyStatus))) ?? [];
    },
    meta: silent,
  });

/**
 * The blank forms that belong to treatments. They are used for what isn't saved yet. If the server refuses to give them,
 * the case goes on without any, since most treatments have none.
 */
export const procedureDesigns = (careplanid: Id, statusid: number, procedurecodes: Ids) =>
  queryOptions({
    queryKey: ['procedure designs', careplanid, statusid, procedurecodes],
    queryFn: () =>
      riru
        .getFormDesignv2({
          careplanid,
          statusid,
          forms: [{ formid: '', formtype: 'Procedure', procedurecodes }],
        })
        .catch(orUnknown),
    staleTime: untilKnown,
    meta: silent,
  });

export const implants = (careplanid: Id, hospitalid: Id, procedureid: Ids) =>
  queryOptions({
    queryKey: ['implants', careplanid, hospitalid, procedureid],
    queryFn: () => riru.getImplants({ careplanid, hospitalid, procedureid }).catch(orUnknown),
    staleTime: untilKnown,
    meta: bringsStep,
  });

export const doctors = (hospitalid: Id, specialities: readonly object[]) =>
  queryOptions({
    queryKey: ['doctors', hospitalid, specialities],
    queryFn: () => riru.getDoctors({ hospitalid, specialities }).catch(orNone([])),
    meta: silent,
  });

/** The investigations that a hospital can add to a claim. */
export const claimInvestigations = (careplanid: Id, hospitalid: Id, procedureid: Ids) =>
  queryOptions({
    queryKey: ['claim investigations', careplanid, hospitalid, procedureid],
    queryFn: () =>
      riru
        .getInvestigations({ careplanid, hospitalid, process: 'CLAIM', procedureid })
        .catch(orUnknown),
    staleTime: untilKnown,
    meta: bringsStep,
  });

/** The form of an investigation. Most investigations have none, so a form that can't be loaded counts as none. */
export const investigationForm = (
  careplanid: Id,
  statusid: number,
  [template, ...others]: readonly unknown[],
  procedurecodes: Id,
): Promise<readonly DynamicForm[]> =>
  template === undefined
    ? Promise.resolve([])
    : riru
        .getFormDesignv2({
          careplanid,
          statusid,
          forms: [{ ...Object(template), formid: '', procedurecodes }, ...others],
        })
        .catch(() => []);

interface Asking {
  careplanid: Id;
  hospitalid: Id;
  status: number;
  procedureid: Ids;
  /** Empty if investigations have no forms of their own. */
  templates: readonly unknown[];
}

/**
 * The investigations that the treatments ask for, each together with its form, if it has one. They have to come
 * together: an investigation that is added to the case before its form is loaded would never get the form.
 */
export const investigations = ({
  careplanid,
  hospitalid,
  status,
  procedureid,
  templates,
}: Asking) =>
  queryOptions({
    queryKey: ['investigations', careplanid, hospitalid, status, procedureid, templates],
    queryFn: async (): Promise<OfferedInvestigation[] | null> => {
      const question = { careplanid, hospitalid, process: 'PREAUTH', procedureid };
      const rows = await riru.getInvestigations(question).catch(orUnknown);
      return (
        rows &&
        Promise.all(
          rows.map(async (row) => ({
            row,
            form: await investigationForm(careplanid, status, templates, row.investigationcode),
          })),
        )
      );
    },
    staleTime: untilKnown,
    meta: silent,
  });

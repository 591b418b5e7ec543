import { useNavigation } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { useEffect, useMemo, useRef, useState } from 'react';
import type { Problem } from '@/components/ProblemList';
import { once, queryClient } from '@/services/queries';
import { useClaim } from './claim/useClaim';
import { useCoded } from './coded/useCoded';
import { useDischarge } from './discharge/useDischarge';
import { draftLater, leaveDraft } from './drafts';
import { type EditEvent, noChanges, nothing, reduce, undecided } from './edits';
import { useErupi } from './erupi/useErupi';
import { amountOf } from './facts/amount';
import { told } from './facts/queries';
import { withHidden } from './follow';
import { admissionIn } from './forms/admission';
import { isOfStep } from './forms/answers';
import { filledKindOf } from './forms/formKinds';
import { type CaseForm, useCaseForms } from './forms/useCaseForms';
import { type CaseKind, isSavedAtOnce } from './kinds/kind';
import { placeOf } from './place';
import { type CaseRequest, handedOn, preAuthPayload } from './request';
import type { Facts } from './useFacts';
import { type Kept, useKept } from './useKept';
import { useOffers } from './useOffers';
import { useReferral } from './useReferral';
import { missingRows, unfinishedIn } from './view';

/** The forms of `others` that are not among the case's own forms already. */
function formsBeside(own: readonly CaseForm[], others: readonly CaseForm[]): CaseForm[] {
  const ids = own.map(({ formid }) => String(formid));
  return others.filter(({ formid }) => !ids.includes(String(formid)));
}

const titlesOf = (forms: readonly CaseForm[]): string[] => forms.map(({ title }) => title);

export interface OpenedCase {
  kind: CaseKind;
  facts: Facts;
  /** What the clerk has changed and not sent: see `useUnsent`. */
  unsent: Kept;
}

/**
 * The data of a case screen: what the servers say, what the clerk changes, and the rows, forms and steps that result.
 */
export function useCase({ kind, facts, unsent }: OpenedCase) {
  const { record, registrationid, person, stored, property } = facts;
  const navigation = useNavigation();
  const [kept] = useState<Kept>(() => new Map());
  // Changes that are saved at once don't wait: the stored request has them when the case is opened again.
  const [{ events, category }, change] = useKept(
    isSavedAtOnce(kind) ? kept : unsent,
    'changes',
    noChanges,
  );
  const restored = useMemo(
    () =>
      stored ? reduce(nothing, { type: 'restore', stored, isMarked: kind.approvedStays }) : nothing,
    [stored, kind],
  );
  const edits = useMemo(() => events.reduce(reduce, restored), [events, restored]);
  const { referral, setReferral, centers, settleReferral } = useReferral(kind, unsent);
  const coded = useCoded(facts, unsent);
  const offers = useOffers(facts, edits, kind);
  const { rows } = offers;
  const claim = useClaim(facts, rows, kind, unsent);
  const { formsOf, saveChanged, sharedDay } = useCaseForms(registrationid, {
    statusid: kind.formStatus,
    mode: kind.mode,
    opensGaps: kind.opensGaps,
    kindOf: filledKindOf,
  });
  const discharge = useDischarge(registrationid, facts.forms?.saved);
  const ownForms = formsOf(facts.forms);
  const procedureForms = formsBeside(ownForms, formsOf(offers.procedureForms));
  const mayFillWith =
    (addedForms: typeof offers.addedForms) =>
    ({ formid, cameSaved }: Pick<CaseForm, 'formid' | 'cameSaved'>): boolean =>
      kind.mayFill?.(
        formid,
        cameSaved,
        isOfStep(facts.forms, formid) || isOfStep({ designs: addedForms ?? [] }, formid),
      ) ?? true;
  const mayFill = mayFillWith(offers.addedForms);

  /** The amount that was calculated last. Drafts and requests hold it. */
  const amount = useRef<CaseRequest['amount']>(undefined);
  const gstapplicable = property('GST Applicable') === 'Y' ? 'Y' : 'N';
  const amountFor = (shown: CaseRequest['rows'], gstpercentage = facts.gstpercentage) =>
    amountOf({
      registrationid,
      gstapplicable,
      gstpercentage,
      careplanid: facts.careplanid,
      hospitalid: facts.hospitalid,
      processtype: kind.mode,
      needsPackages: kind.needsPackages ?? false,
      rows: { ...shown, treatments: undecided(shown.treatments, kind.undecided) },
      packages: () =>
        kind.packagesOf ? amount.current?.calculatedamount || kind.packagesOf(stored) : null,
    });

  const request = (shown: CaseRequest['rows'], forms: readonly CaseForm[]): CaseRequest => ({
    registrationid,
    person: person ?? {},
    rows: shown,
    amount: amount.current,
    remarks: edits.remarks,
    admission: admissionIn(forms, sharedDay()),
  });

  const latest = useRef<() => CaseRequest | undefined>(() => undefined);
  useEffect(() => {
    latest.current = () => person && request(withHidden(rows, edits.rows), ownForms);
  });
  useEffect(() => () => leaveDraft(registrationid), [registrationid]);

  const edit = (event: EditEvent): void => {
    change((latest) => ({ events: [...latest.events, event] }));
    if (kind.keepsDrafts) {
      draftLater(registrationid, () => latest.current());
    }
  };

  const erupi = useErupi(facts, rows.erupi, edit);

  /** What every preview needs to know of the case. */
  const previewed = {
    beneficiaryInfoFromAPI: person ?? {},
    beneficiaryImage: { attachmentname: null, attachmentcontent: facts.photo ?? null },
    selectedBeneficiaryData: record,
    place: placeOf(registrationid, kind.formStatus, kind.mode),
    isGstApplicable: gstapplicable === 'Y',
  };

  const [problems, setProblems] = useState<readonly Problem[]>([]);
  const { mutate: exit } = useMutation({
    mutationFn: async () => {
      const caseForms = await facts.settleForms();
      const due = await offers.settle(caseForms);
      if (!due) {
        return;
      }
      const own = formsOf(caseForms);
      const brought = formsBeside(own, formsOf(due.procedureForms));
      // If the blank forms were refused, the treatments may need none. But what somebody has filled in must go out.
      const known = due.procedureForms?.isRefused
        ? brought.filter((form) => form.isStored || unfinishedIn([form]).length === 0)
        : brought;
      const forms = [...known, ...own];
      // Forms that are read-only on this screen are not checked for gaps.
      const open = forms.filter(mayFillWith(due.addedForms));
      const missing = [...missingRows(due.rows), ...due.news, ...unfinishedIn(open)];
      setProblems(missing);
      if (missing.length > 0 || !person) {
        return;
      }
      await saveChanged(open);
      const priced = amountFor(due.rows, await facts.settleRate());
      amount.current = await queryClient.query({ ...priced, meta: told });
      const payload = preAuthPayload(request(due.rows, forms));
      const isReferred = kind.asksReferral && property('Referral Applicable') === 'Y';
      const referraldetails = isReferred ? await settleReferral() : null;
      navigation.navigate('PreviewScreen', {
        ...previewed,
        previewDetails: {
          preAuthPayload: {
            ...payload,
            ...handedOn(stored, kind.handedOn),
            referraldetails,
          },
          dynamicForms: { forms: forms.flatMap(({ open }) => open.forms()) },
        },
        isenhancedorresubmitted: kind.isQueried
          ? (stored?.isenhancedorresubmitted ?? '')
          : kind.mode,
        patientLiabilityFlag: kind.patientMayPay?.(stored) ? property('PatientLiabilityFlag') : 'N',
      });
    },
    meta: told,
  });

  return {
    record,
    kind,
    facts,
    rows,
    edit,
    category,
    /** Fixes the category of all treatments that are added after this: see `categoryAfter`. */
    categorise: (fixed: typeof category): void => change({ category: fixed }),
    offers,
    claim,
    referral,
    setReferral,
    centers,
    discharge,
    /** What was typed into sheets. It is lost when the case closes. */
    kept,
    /** What is still there when the case is opened again. It has to be cleared when it was sent. */
    unsent,
    coded,
    erupi,
    forms: [...procedureForms, ...ownForms],
    mayFill,
    steps: facts.isReady
      ? kind.steps({
          ...{ facts, kind, offers, rows, claim },
          procedureForms: titlesOf(procedureForms),
          caseForms: titlesOf(ownForms),
          discharge: discharge.form?.title,
        })
      : [],
    /** Saves the forms that have unsaved changes. */
    saveForms: () => saveChanged([...procedureForms, ...ownForms].filter(mayFill)),
    /** The request with the present rows and forms of the case. */
    request: () => request(rows, ownForms),
    previewed,
    amountQuery: amountFor(rows),
    lastAmount: () => amount.current,
    keepAmount: (answer: NonNullable<CaseRequest['amount']>): void => {
      amount.current = answer;
    },
    isGstApplicable: gstapplicable === 'Y',
    problems,
    exit: once(() => exit()),
  };
}

/** All data and actions that the sections of a case use. */
export type Case = ReturnType<typeof useCase>;

export interface SectionProps {
  at: Case;
}

import type { ReactElement, ReactNode } from 'react';
import { RowList } from '@/features/caseRows/RowList';
import type { RowKind } from '@/features/caseRows/rowKind';
import { chargedAmount } from '@/features/caseRows/texts';
import type {
  ImplantItem,
  InvestigationItem,
  StoredRequest,
  TreatmentItem,
} from '@/services/replies/caseReplies';
import { entriesOf } from '@/settings/helpers';
import {
  careTeamRow,
  diagnosisRow,
  erupiRow,
  implantRow,
  investigationRow,
  treatmentRow,
} from './rowKinds';

/** A part of the treatments, with a heading of its own. */
export interface TreatmentList {
  title: string;
  kind: RowKind<TreatmentItem>;
  /** Which treatments belong under this heading. Without it, all do. */
  has?: (treatment: TreatmentItem) => boolean;
}

type ListName = 'diagnosis' | 'treatments' | 'implants' | 'investigations' | 'erupi' | 'careteam';

export interface ListsProps {
  request: Pick<StoredRequest, ListName>;
  treatments?: readonly TreatmentList[] | undefined;
  /** Writes the amounts of treatments and implants. */
  amount?: typeof chargedAmount;
  /** Each investigation shows its amount. */
  hasCosts?: boolean;
  implantKind?: RowKind<ImplantItem> | undefined;
  investigationKind?: RowKind<InvestigationItem> | undefined;
  /** Replaces the list of e-RUPI items where their quantities can be changed. */
  erupi?: ReactNode;
  /** Shown between the diagnoses and the treatments. */
  children?: ReactNode;
}

/** All lists of a request, read-only. */
export const RequestLists = ({
  request,
  amount = chargedAmount,
  treatments = [
    { title: 'Treatment Plan', kind: treatmentRow({ amount: (one) => amount(one.amount) }) },
  ],
  hasCosts = false,
  implantKind = implantRow(amount),
  investigationKind = investigationRow(hasCosts),
  erupi = <RowList kind={erupiRow} records={request.erupi} title="Erupi Details" />,
  children,
}: ListsProps): ReactElement => (
  <>
    <RowList kind={diagnosisRow} records={request.diagnosis} title="Diagnosis Details" />
    {children}
    {treatments.map(({ title, kind, has = () => true }) => (
      <RowList
        key={title}
        kind={kind}
        records={entriesOf(request.treatments).filter(has)}
        title={title}
      />
    ))}
    <RowList kind={implantKind} records={request.implants} title="Implants" />
    <RowList kind={investigationKind} records={request.investigations} title="Investigations" />
    {erupi}
    <RowList kind={careTeamRow} records={request.careteam} title="Care Team Details" />
  </>
);

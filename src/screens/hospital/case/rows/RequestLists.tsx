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

/** Treatments that stand under a heading of their own. */
export interface TreatmentList {
  title: string;
  kind: RowKind<TreatmentItem>;
  /** Missing where all do. */
  has?: (treatment: TreatmentItem) => boolean;
}

type ListName = 'diagnosis' | 'treatments' | 'implants' | 'investigations' | 'erupi' | 'careteam';

export interface ListsProps {
  request: Pick<StoredRequest, ListName>;
  treatments?: readonly TreatmentList[] | undefined;
  /** Of treatments and implants. */
  amount?: typeof chargedAmount;
  /** With the amounts of the investigations. */
  hasCosts?: boolean;
  implantKind?: RowKind<ImplantItem> | undefined;
  investigationKind?: RowKind<InvestigationItem> | undefined;
  /** The vouchers, where their quantities can be changed. */
  erupi?: ReactNode;
  /** Between diagnoses and treatments. */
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

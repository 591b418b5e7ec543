import type { ReactElement } from 'react';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { EmptyRecords } from '@/components/EmptyState';
import { CustomTextInputWithoutTitle } from '@/components/fields/CustomTextInputWithTitle';
import { storedAmount } from '@/features/caseRows/texts';
import { recordOf } from '@/settings/helpers';
import { ReadOnlyForms } from '../forms/ReadOnlyForms';
import { RequestLists } from '../rows/RequestLists';
import { processedTotals } from '../rows/Totals';
import type { SectionProps } from '../useCase';
import { NoClaim } from './AnswerFoot';
import { Erupi } from './claim';
import { StoredAmount } from './StoredAmount';

/* The steps of a claim about which the payer has asked something. */

export const Lists = ({ at }: SectionProps): ReactElement =>
  at.facts.stored?.requestid ? (
    <RequestLists
      amount={storedAmount}
      erupi={<Erupi at={at} rows={at.rows.erupi} title="Erupi Details" />}
      request={at.facts.stored}
    />
  ) : (
    <NoClaim at={at} />
  );

/** The read-only forms of the claim. The forms that the payer's query asks for have their own steps. */
export function OtherForms({ at }: SectionProps): ReactElement | null {
  const { forms } = at.facts;
  if (!forms) {
    // The screen itself says that the forms are missing.
    return null;
  }
  const others = forms.saved.filter(({ formid }) => !at.mayFill({ formid, cameSaved: true }));
  return others.length === 0 ? <EmptyRecords /> : <ReadOnlyForms forms={others} />;
}

const CLAIMED = 'Initiated Claim Amount: ';

export const Amount = ({ at }: SectionProps): ReactElement => (
  <>
    <Card>
      <AppText kind="label">{CLAIMED}₹</AppText>
      <CustomTextInputWithoutTitle
        disableEditing
        label={CLAIMED.trim()}
        text={String(recordOf(at.facts.stored?.amount).claimedamount ?? '')}
      />
    </Card>
    <StoredAmount at={at} hasStatus totals={processedTotals} />
  </>
);

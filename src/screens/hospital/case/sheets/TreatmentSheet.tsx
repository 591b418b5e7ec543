/*
 * Puts together one treatment, or a request for more days of an approved one, and adds it to the
 * case. `useTreatment` supplies the choice and the lists to choose from, while the kind of case
 * decides on grounds, prices and refusals. A press on the button builds the record, updates the
 * category of the case, asks the refusal rules and only then edits the list. The grounds are kept
 * apart from the choice, in `at.kept`, and are cleared on their own.
 */
import type { ReactElement } from 'react';
import { AppText } from '@/components/AppText';
import { CustomTextInputWithTitle } from '@/components/fields/CustomTextInputWithTitle';
import { ListField } from '@/components/fields/ListField';
import { missingIn } from '@/components/fields/MissingInfo';
import { amountText } from '@/components/fields/typedText';
import { NextStep } from '@/components/NextStep';
import { showAlert } from '@/services/alerts';
import type { Procedure } from '@/services/replies/caseReplies';
import { nextNumber, recordsOf } from '../edits';
import { useKept } from '../useKept';
import { AddSheet, type SheetProps } from './AddSheet';
import { type Extension, extensionRecord } from './extension';
import { GroundsFields, groundsRecord, noGrounds } from './Grounds';
import {
  isStratified,
  isUnspecified,
  listedPrice,
  treatmentGaps,
  treatmentRecord,
} from './records';
import { categoryAfter, keepsSheet, refusalOf } from './refusals';
import { useTreatment } from './useTreatment';

interface Props extends SheetProps {
  /** Set if more days are asked for an approved treatment. Its speciality and its procedure can't be changed then. */
  extension?: Extension | undefined;
}

export function TreatmentSheet({ at, onClose, extension }: Props): ReactElement {
  const { choice, change, ...treatment } = useTreatment(at, extension?.choice);
  const { procedure } = choice;
  const { grounds: asked, hasPlainPrice, hasListedPrice, refusals } = at.kind;
  const [grounds, ground] = useKept(at.kept, 'grounds', noGrounds);
  const treatments = recordsOf(at.rows.treatments);
  const [first, second] = treatments;
  // The sheet is closed only while an unspecified procedure is the sole treatment. One row whose
  // code ends in U100 blocks it; two rows don't, whatever their codes are.
  const isClosed = second === undefined && isUnspecified(first);
  // The days aren't among `treatmentGaps`, so an empty quantity doesn't hold the button back. Only
  // a rule in `refusals` can stop it.
  const gaps = missingIn(treatmentGaps, choice);
  // A missing reason is always named above the button, but only some kinds of case require one.
  const reason = asked && !grounds.reason ? [asked.title] : [];
  // Where a reason is needed, an empty one holds the button back. Elsewhere its title is listed as
  // missing, but the treatment can still be added.
  const isWhole = gaps.length === 0 && !(asked?.isReasonNeeded && reason.length > 0);
  // An extension takes `unitprice` and `dummyamount` from the approved treatment, so neither price
  // setting of the kind applies to it. For a new treatment with `hasListedPrice`, a procedure of
  // 80000 and a stratification of 95000 give a `dummyamount` of 175000.
  const recordAt = (sno: number) =>
    extension
      ? extensionRecord(sno, extension.approved, choice)
      : {
          ...treatmentRecord(sno, choice, hasPlainPrice),
          ...(hasListedPrice && { dummyamount: listedPrice(choice) }),
        };
  // Returns false only after a refusal for which `keepsSheet` holds. After another refusal, and
  // after adding, it returns true.
  const add = (): boolean => {
    const record = { ...recordAt(nextNumber(treatments)), ...(asked && groundsRecord(grounds)) };
    // `treatments` holds the rows from before this press, so the new record isn't compared with
    // itself.
    const wish = {
      ...{ record, procedure: procedure ?? {}, treatments, category: at.category },
      isExtension: extension !== undefined,
      admissiondate: at.request().admission.admissiondate,
    };
    // This comes before the refusal is looked up, so even a refused treatment can fix the
    // category. The rules still see the former category, because `wish` is already built.
    at.categorise(categoryAfter(wish));
    const reason = refusalOf(refusals, wish);
    if (reason) {
      void showAlert('ERROR', reason, ['Ok']);
      return !keepsSheet(reason);
    }
    at.edit({ type: 'add', list: 'treatments', record });
    // The grounds carry over to the next treatment only if the kind sets `staysChosen` and this
    // one wasn't an extension.
    if (extension || !asked?.staysChosen) {
      ground(noGrounds);
    }
    return true;
  };
  // With a limit of 5 from `mostDays`, the days field takes one character from 1 to 5. Without a
  // limit, it is locked if the procedure allows a quantity of exactly 1.
  return (
    <AddSheet
      missing={isClosed ? [] : [...gaps, ...reason]}
      onAdd={isWhole && !isClosed ? add : undefined}
      onClose={onClose}
      onLeave={() => ground(noGrounds)}
      title="Treatment Details"
    >
      {isClosed && (
        <AppText tone="error">No more Treatment Plan after selecting the unSpecified one</AppText>
      )}
      <ListField
        {...treatment.specialities}
        disableEditing={Boolean(extension)}
        labelKey="speciality"
        mode={choice.speciality}
        setMode={(speciality) => change({ speciality })}
        title="Speciality"
        withSearch
      />
      <ListField
        {...treatment.procedures}
        disableEditing={Boolean(extension)}
        labelKey="procedurename"
        mode={procedure}
        setMode={treatment.chooseProcedure}
        title="Procedure"
        withSearch
      />
      <ListField
        {...treatment.ichiCodes}
        // If the approved code isn't offered any more, the clerk has to choose another one.
        disableEditing={Boolean(extension?.choice.ichi)}
        labelKey="ichidesc"
        mode={choice.ichi}
        setMode={(ichi) => change({ ichi })}
        title="ICHI"
        withSearch
      />
      {isStratified(procedure) && (
        <NextStep>
          <ListField
            {...treatment.stratifications}
            labelKey="stratificationname"
            mode={choice.stratification}
            setMode={(stratification) => change({ stratification })}
            title="Stratification"
            withSearch
          />
        </NextStep>
      )}
      <CustomTextInputWithTitle
        {...daysRules(at.kind.mostDays?.(choice.speciality), procedure)}
        keyBoardType="number-pad"
        mandatory
        setText={(quantity) => change({ quantity })}
        text={choice.quantity}
        title="No. of Days/Units"
      />
      {isUnspecified(procedure) && (
        <NextStep>
          <CustomTextInputWithTitle
            mandatory
            setText={(name) => change({ name })}
            text={choice.name}
            title="Procedure Name"
          />
          <CustomTextInputWithTitle
            {...amountText(choice.amount)}
            mandatory
            setText={(amount) => change({ amount })}
            text={choice.amount}
            title="Amount"
          />
        </NextStep>
      )}
      {asked && <GroundsFields {...asked} at={at} change={ground} grounds={grounds} />}
    </AddSheet>
  );
}

/** `most` limits only what the clerk types: a procedure may itself bring a higher number of days. */
const daysRules = (most: number | undefined, procedure: Procedure | undefined) =>
  most === undefined
    ? { disableEditing: String(procedure?.quantityallowed) === '1' }
    : {
        errorMsg: `Please enter value from 1 to ${most}`,
        maxCharaterAllowed: 1,
        validation: new RegExp(`^[1-${most}]$`),
      };

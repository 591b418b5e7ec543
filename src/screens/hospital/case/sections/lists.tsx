/*
 * Builds the steps in which the clerk works on the lists of a case. The editable lists take their
 * rows from `at.rows` and send changes to `at.edit`, and the rights in `at.kind` decide what is
 * offered. `removing` and `filing` settle whether a list gets a handler at all, while `allowing`
 * settles it for a single row. `Adder` puts a button and its sheet above a list. The past cases
 * and the log come from queries instead and use `useFold` to keep their open card.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type ComponentType, type ReactElement, type ReactNode, useState } from 'react';
import { Answer } from '@/components/Answer';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { EmptyRecords } from '@/components/EmptyState';
import { NotLoaded } from '@/components/NotLoaded';
import { pastCaseRow } from '@/features/caseRows/pastCaseRow';
import { type RowAction, RowList } from '@/features/caseRows/RowList';
import type { CaseRow } from '@/features/caseRows/rowKind';
import { useStrings } from '@/Store/useStrings';
import type { ImplantItem, InvestigationItem, TreatmentItem } from '@/services/replies/caseReplies';
import { constantStrings } from '@/settings/buttonLabels';
import { entriesOf, hasFile, isSameId } from '@/settings/helpers';
import type { FileAttachment } from '@/settings/records';
import type { CaseLists, ListName } from '../edits';
import * as ask from '../facts/queries';
import * as row from '../rows/rowKinds';
import type { SheetProps } from '../sheets/AddSheet';
import { DiagnosisSheet } from '../sheets/DiagnosisSheet';
import { DoctorSheet } from '../sheets/DoctorSheet';
import { ImplantSheet } from '../sheets/ImplantSheet';
import { TreatmentSheet } from '../sheets/TreatmentSheet';
import type { Case, SectionProps } from '../useCase';
import { useKept } from '../useKept';

interface AdderProps extends SectionProps {
  list: ListName;
  title: string;
  /**
   * Gets only `at` and `onClose`, so the sheet itself has to add the row through `at`.
   */
  Sheet: ComponentType<SheetProps>;
}

export function Adder({ at, list, title, Sheet }: AdderProps): ReactElement | null {
  // The sheet is mounted only while this is true. Closing it therefore drops its own state, and
  // what must outlast that belongs in `at.kept`.
  const [isOpen, setOpen] = useState(false);
  return at.kind.rights[list].add ? (
    <>
      <Button kind="outline" onPress={() => setOpen(true)} title={title} />
      {isOpen && <Sheet at={at} onClose={() => setOpen(false)} />}
    </>
  ) : null;
}

/** Whether an approved row already had a file when the case was loaded. */
const cameFiled = ({ facts: { stored } }: Case, list: ListName, record: unknown): boolean =>
  (list === 'implants' || list === 'investigations') &&
  entriesOf<ImplantItem | InvestigationItem>(stored?.[list]).some(
    ({ id, attachments }) =>
      isSameId(id, (Object(record) as ImplantItem | InvestigationItem).id) && hasFile(attachments),
  );

/** Some kinds of cases don't allow changes to approved rows, except to add a missing file. */
export const allowing =
  (at: Case, list: ListName) =>
  (action: RowAction, { origin, record }: { origin: string; record: unknown }): boolean =>
    at.kind.rights[list][action] !== 'added' ||
    origin === 'added' ||
    (action === 'file' && !cameFiled(at, list, record));

/**
 * The handler for removing a row. It is undefined if this kind of case doesn't allow that, and the button is hidden
 * then.
 */
export const removing = ({ kind, edit }: Case, list: ListName) =>
  kind.rights[list].remove
    ? ({ key }: { key: string }) => edit({ type: 'remove', list, key })
    : undefined;

/**
 * The handler for attaching a file, or undefined without that right. Unlike `removing`, it passes
 * on the whole row and not just the key.
 */
export const filing = ({ kind, edit }: Case, list: 'implants' | 'investigations') =>
  kind.rights[list].file
    ? (of: CaseRow<CaseLists[typeof list]>, file: FileAttachment) =>
        edit({ type: 'attach', list, row: of, file })
    : undefined;

/** Remembers which card of a list is open while the clerk is at other steps. */
function useFold({ kept }: Case, list: 'past cases' | 'log') {
  // The name of the list is the key in `kept`, so the past cases and the log remember their places
  // separately. Both start at place 0.
  const [{ place }, change] = useKept(kept, list, { place: 0 });
  return [place, (next: number) => change({ place: next })] as const;
}

export function PastCases({ at }: SectionProps): ReactElement {
  const navigation = useNavigation();
  // Called here and not inside `Answer`, because a hook must run on every render, whether or not
  // the query has an answer yet.
  const fold = useFold(at, 'past cases');
  return (
    <Answer query={at.facts.pastCases}>
      {(entries) => (
        <RowList
          fold={fold}
          kind={pastCaseRow}
          onOpen={(selectedPastHistoryDetail) =>
            navigation.navigate('PastHistoryView', { selectedPastHistoryDetail })
          }
          records={entries}
        />
      )}
    </Answer>
  );
}

/**
 * Whether the case is queried is part of what the query asks for, and a kind of case may replace
 * the standard look of the entries.
 */
export function Log({ at }: SectionProps): ReactElement {
  const fold = useFold(at, 'log');
  return (
    <Answer query={useQuery(ask.log(at.facts.registrationid, at.kind.isQueried))}>
      {(entries) => <RowList fold={fold} kind={at.kind.log ?? row.logRow} records={entries} />}
    </Answer>
  );
}

/**
 * Removing needs both checks. If the right is 'added', `removing` returns a handler for the list,
 * but `allowing` accepts only rows whose origin is 'added', so an approved diagnosis stays.
 */
export const Diagnoses = ({ at }: SectionProps): ReactElement => (
  <>
    <Adder at={at} list="diagnosis" Sheet={DiagnosisSheet} title={constantStrings.add_diagnosis} />
    <RowList
      allows={allowing(at, 'diagnosis')}
      kind={row.diagnosisRow}
      onRemove={removing(at, 'diagnosis')}
      rows={at.rows.diagnosis}
    />
  </>
);

interface TreatmentsProps extends SectionProps {
  /** Shown beside the lines of each treatment. */
  beside?: (treatment: TreatmentItem) => ReactNode;
}

/**
 * A kind of case may bring its own look for treatments. As an entry of `bodies` this component
 * gets only `at`, so `beside` has to stay optional.
 */
export const Treatments = ({ at, beside }: TreatmentsProps): ReactElement => (
  <>
    <Adder at={at} list="treatments" Sheet={TreatmentSheet} title={constantStrings.add_treatment} />
    <RowList
      allows={allowing(at, 'treatments')}
      beside={beside}
      kind={at.kind.treatment ?? row.treatmentRow()}
      onRemove={removing(at, 'treatments')}
      rows={at.rows.treatments}
    />
  </>
);

/**
 * If the right to file is 'added', an approved implant still takes a file when its stored record
 * has none. That check reads the stored request and not the current row, so a file attached since
 * then can still be replaced.
 */
export const Implants = ({ at }: SectionProps): ReactElement => (
  <>
    <Adder at={at} list="implants" Sheet={ImplantSheet} title={constantStrings.add_implant} />
    <RowList
      allows={allowing(at, 'implants')}
      kind={row.implantRow()}
      onFile={filing(at, 'implants')}
      onRemove={removing(at, 'implants')}
      rows={at.rows.implants}
    />
  </>
);

/**
 * Has neither an `Adder` nor a handler for removing: the clerk can only attach files here.
 */
export function Investigations({ at }: SectionProps): ReactElement {
  const { loading } = useStrings();
  const { investigations } = at.rows;
  const { isLoading, isEmpty, retry } = at.offers.investigations;
  // A retry alone doesn't mean failure. If `retry` is set and `isEmpty` is true, this is false,
  // and without rows the step says that there are no records instead of offering the retry.
  const hasFailed = retry !== undefined && !isEmpty;
  // One record is enough to make this true. The comparison is by text, so 0 and '0' count as no
  // amount, but a missing amount doesn't. No rows give false.
  const hasAmount = investigations.some(({ record }) => String(record.amount) !== '0');
  return (
    <>
      {isLoading && <AppText tone="quiet">{loading}</AppText>}
      {hasFailed && <NotLoaded onRetry={retry} />}
      {investigations.length === 0 && !isLoading && !hasFailed && <EmptyRecords />}
      <RowList
        allows={allowing(at, 'investigations')}
        kind={row.investigationRow(hasAmount, at.kind.investigation)}
        onFile={filing(at, 'investigations')}
        rows={investigations}
      />
    </>
  );
}

/**
 * Without the right to change quantities, the list gets no handler. If that right is 'added',
 * approved items stay fixed, because `allowing` makes its exception only for files.
 */
export const Erupi = ({ at }: SectionProps): ReactElement => (
  <RowList
    allows={allowing(at, 'erupi')}
    kind={row.erupiRow}
    onQuantity={
      at.kind.rights.erupi.quantity
        ? (of, quantity) => at.edit({ type: 'quantity', row: of, quantity })
        : undefined
    }
    rows={at.rows.erupi}
  />
);

/** A case has only one doctor, so the button that adds one disappears after that. */
export const CareTeam = ({ at }: SectionProps): ReactElement => (
  <>
    {at.rows.careteam.length === 0 && (
      <Adder at={at} list="careteam" Sheet={DoctorSheet} title={constantStrings.add_doctor} />
    )}
    <RowList
      allows={allowing(at, 'careteam')}
      kind={row.careTeamRow}
      onRemove={removing(at, 'careteam')}
      rows={at.rows.careteam}
    />
  </>
);

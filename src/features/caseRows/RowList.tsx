import { type ReactElement, type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { CustomFilePicker } from '@/components/fields/CustomFilePicker';
import { WholeNumberInput } from '@/components/fields/WholeNumberInput';
import { Icon } from '@/components/Icon';
import { CustomFileTag, CustomTextTag } from '@/components/ReadOnlyTag';
import { RoundButton } from '@/components/RoundButton';
import { useAttachment } from '@/features/attachment/useAttachment';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import { attachmentFromPick, type FileAnswer } from '@/services/attachments';
import { entriesOf, fileNameOf, recordOf } from '@/settings/helpers';
import type { FileAttachment, Listed, Maybe } from '@/settings/records';
import { space, themeColors, touch } from '@/settings/theme';
import type { CaseRow, Line, RowKind, RowQuantity } from './rowKind';
import { useBins } from './useBins';

export type RowAction = 'remove' | 'file' | 'quantity';

/** What can be done with a row. The control for an action is shown only if its handler is given. */
interface Actions<Record> {
  onRemove?: ((row: CaseRow<Record>) => void) | undefined;
  /** Gets an empty record once the file is removed. */
  onFile?: ((row: CaseRow<Record>, file: FileAttachment) => void) | undefined;
  onQuantity?: ((row: CaseRow<Record>, quantity: string) => void) | undefined;
  onOpen?: ((record: Record) => void) | undefined;
  /** Tells whether an action is allowed on a row. If it is left out, every action is allowed. */
  allows?: ((action: RowAction, row: CaseRow<Record>) => boolean) | undefined;
  /** Draws other controls for a row. They are at the lower end of the card, where the thumb reaches them. */
  beside?: ((record: Record) => ReactNode) | undefined;
  /** Draws other content of a card, below its lines. */
  more?: ((record: Record, place: number) => ReactNode) | undefined;
}

interface Props<Record> extends Actions<Record> {
  kind: RowKind<Record>;
  rows?: readonly CaseRow<Record>[];
  /** The records to show in place of `rows`, if they can't be changed. */
  records?: Listed<Record>;
  /** The title above the list. It is hidden if the list is empty. */
  title?: string;
  /**
   * The place of the open card (-1 if none is open), and its setter. It is given if the card has to be open again when
   * the list is shown the next time.
   */
  fold?: readonly [openPlace: number, setOpenPlace: (place: number) => void];
}

/** A list of a case, for instance its treatments. Each row has a card. */
export function RowList<Record>({
  kind,
  rows,
  records,
  title,
  fold,
  ...actions
}: Props<Record>): ReactElement | null {
  const own = useState(0);
  const [openPlace, setOpenPlace] = fold ?? own;
  const shown = rows ?? entriesOf(records).map(plainRow);
  const press = useBins(shown.length);
  const { onRemove } = actions;
  return shown.length === 0 ? null : (
    <>
      {title && (
        <AppText accessibilityRole="header" kind="title" strong tone="accent">
          {title}
        </AppText>
      )}
      {shown.map((row, place) => (
        <RowCard
          {...actions}
          isOpen={!kind.isFolded || place === openPlace}
          key={row.key}
          kind={kind}
          onRemove={onRemove && ((gone: CaseRow<Record>) => press(() => onRemove(gone)))}
          onToggle={() => setOpenPlace(place === openPlace ? -1 : place)}
          place={place}
          row={row}
        />
      ))}
    </>
  );
}

const plainRow = <Record,>(record: Record, place: number): CaseRow<Record> => ({
  key: String(place),
  origin: 'stored',
  record,
});

interface CardProps<Record> extends Actions<Record> {
  kind: RowKind<Record>;
  row: CaseRow<Record>;
  place: number;
  isOpen: boolean;
  onToggle: () => void;
}

function RowCard<Record>({
  kind,
  row,
  place,
  isOpen,
  onToggle,
  onRemove,
  onFile,
  onQuantity,
  onOpen,
  allows = () => true,
  beside,
  more,
}: CardProps<Record>): ReactElement {
  const { remove } = useStrings();
  const { record } = row;
  const title = kind.title(record, place);
  const file = kind.file?.(record);
  const quantity = kind.quantity?.(record);
  return (
    <Card>
      {kind.isFolded ? (
        <Fold aside={kind.aside?.(record)} isOpen={isOpen} onToggle={onToggle} title={title} />
      ) : (
        <AppText strong tone="accent">
          {title}
        </AppText>
      )}
      {isOpen && (
        <View style={styles.body}>
          <View style={styles.words}>
            <Lines isStacked={kind.isStacked} lines={kind.lines(record)} />
            {more?.(record, place)}
            {kind.furtherLines && <Lines lines={kind.furtherLines(record)} />}
            {file && (
              <RowFile
                {...file}
                onFile={onFile && allows('file', row) ? (next) => onFile(row, next) : undefined}
              />
            )}
            {quantity && (
              <Quantity
                {...quantity}
                onQuantity={
                  onQuantity && allows('quantity', row)
                    ? (next) => onQuantity(row, next)
                    : undefined
                }
              />
            )}
          </View>
          {beside?.(record)}
          {onRemove && allows('remove', row) && (
            <RoundButton
              icon="delete"
              label={`${remove} ${title}`}
              onPress={() => onRemove(row)}
              quiet
            />
          )}
          {onOpen && (
            <RoundButton
              icon="chevron-right"
              label={`Open, ${title}`}
              onPress={() => onOpen(record)}
            />
          )}
        </View>
      )}
    </Card>
  );
}

interface FoldProps {
  title: string;
  aside: Maybe<string>;
  isOpen: boolean;
  onToggle: () => void;
}

const Fold = ({ title, aside, isOpen, onToggle }: FoldProps): ReactElement => (
  <Pressable
    accessibilityRole="button"
    aria-expanded={isOpen}
    onPress={onToggle}
    style={styles.fold}
  >
    <AppText strong style={styles.words} tone="accent">
      {title}
    </AppText>
    {aside && (
      <AppText kind="label" tone="quiet">
        {aside}
      </AppText>
    )}
    <Icon color={themeColors.color2} name={isOpen ? 'expand-less' : 'expand-more'} />
  </Pressable>
);

function Lines({
  lines,
  isStacked = false,
}: {
  lines: readonly Line[];
  isStacked?: boolean | undefined;
}): ReactElement | null {
  const shown = lines.filter((line) => line !== false);
  return shown.length === 0 ? null : (
    <View style={isStacked && styles.stack}>
      {shown.map(([label, value]) =>
        isStacked ? (
          <View key={label}>
            <AppText kind="small" tone="quiet">
              {label}
            </AppText>
            <AppText kind="label" strong>
              {value}
            </AppText>
          </View>
        ) : (
          <AppText key={label} kind="label">
            {label}
            <AppText kind="label" strong>
              {value}
            </AppText>
          </AppText>
        ),
      )}
    </View>
  );
}

interface FileProps {
  title: string;
  mandatory?: boolean;
  record: Maybe<FileAttachment | ''>;
  onFile: ((file: FileAttachment) => void) | undefined;
}

/** A file of a row. The person can pick another one if `onFile` is given. Otherwise they can only open it. */
export function RowFile({ title, mandatory, record, onFile }: FileProps): ReactElement {
  const open = useAttachment();
  const attachment = recordOf(record);
  const file = {
    title,
    fileName: fileNameOf(attachment, title),
    attachment,
    showFile: () => open(attachment),
  };
  const take = async (answer: FileAnswer): Promise<void> => {
    const next = await attachmentFromPick(answer);
    if (next) {
      onFile?.(next);
    }
  };
  return onFile ? (
    <CustomFilePicker {...file} mandatory={mandatory} setFile={take} />
  ) : (
    <CustomFileTag {...file} />
  );
}

interface QuantityProps extends RowQuantity {
  onQuantity: ((quantity: string) => void) | undefined;
}

function Quantity({ value, refusal, instead, onQuantity, ...bounds }: QuantityProps): ReactElement {
  const refuse = async (): Promise<void> => {
    await showAlert('ERROR', refusal, ['Ok']);
    onQuantity?.(String(instead));
  };
  return onQuantity ? (
    <WholeNumberInput
      {...bounds}
      onRefused={refuse}
      setText={onQuantity}
      text={value}
      title="Quantity"
    />
  ) : (
    <CustomTextTag text={value} title="Quantity" />
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'flex-end', flexDirection: 'row', gap: space.medium },
  words: { flex: 1, gap: space.medium },
  stack: { gap: space.small },
  fold: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: space.small,
    marginVertical: -space.medium,
    minHeight: touch,
    paddingVertical: space.medium,
  },
});

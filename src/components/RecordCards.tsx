import type { ReactElement } from 'react';
import type { Identifier } from '@/settings/records';
import { AppText } from './AppText';
import { Card } from './Card';
import { ReadOnlyTag } from './ReadOnlyTag';

export interface RecordRow {
  label: string;
  /** Where the value is in the record, for example "petitionerDetails.name". */
  path: string;
  /** Leaves out the row if the record has no value for it. */
  onlyIfPresent?: boolean;
  /** Makes the value a link. */
  onPress?: (() => void) | undefined;
}

export interface RecordCard {
  title?: string;
  /** A row that is only a text is a heading for the rows after it. */
  rows: readonly (RecordRow | string)[];
  /** Shown for a missing value on this card, if it differs from the text for the other cards. */
  nothing?: string;
}

interface Props {
  record: unknown;
  cards: readonly RecordCard[];
  /** Shown for a missing value. */
  nothing?: string;
}

/** The value at a path of a record. 0 and false count as missing, because servers send them for a missing value. */
export function valueAt(record: unknown, path: string): Identifier | undefined {
  const value = path.split('.').reduce<unknown>((part, name) => Object(part)[name], record);
  return (typeof value === 'string' || typeof value === 'number') && value ? value : undefined;
}

const keyOf = (row: RecordRow | string | undefined): string =>
  typeof row === 'object' ? `${row.label} ${row.path}` : String(row);

/** Shows the values of a record on cards. */
export const RecordCards = ({ record, cards, nothing = '-' }: Props): ReactElement[] =>
  cards.map((card) => (
    <Card
      key={`${card.title} ${keyOf(card.rows[0])}`}
      {...(card.title !== undefined && { title: card.title })}
    >
      {card.rows.map((row) =>
        typeof row === 'string' ? (
          <AppText accessibilityRole="header" key={keyOf(row)} strong>
            {row}
          </AppText>
        ) : (
          <Row key={keyOf(row)} nothing={card.nothing ?? nothing} record={record} {...row} />
        ),
      )}
    </Card>
  ));

function Row({
  record,
  nothing,
  label,
  path,
  onlyIfPresent = false,
  onPress,
}: RecordRow & { record: unknown; nothing: string }): ReactElement | null {
  const value = valueAt(record, path);
  return value === undefined && onlyIfPresent ? null : (
    <ReadOnlyTag
      nothing={nothing}
      onPress={value === undefined ? undefined : onPress}
      text={value}
      title={label}
    />
  );
}

import type { ReactElement } from 'react';
import type { Identifier } from '@/settings/records';
import { AppText } from './AppText';
import { Card } from './Card';
import { ReadOnlyTag } from './ReadOnlyTag';

export interface RecordRow {
  label: string;
  /** The way to the value: "petitionerDetails.name". */
  path: string;
  /** Left out where the record has no value. */
  onlyIfPresent?: boolean;
  /** Makes the value a link. */
  onPress?: (() => void) | undefined;
}

export interface RecordCard {
  title?: string;
  /** A text alone heads the rows after it. */
  rows: readonly (RecordRow | string)[];
  /** Stands in the place of a missing value, where this card has its own word for it. */
  nothing?: string;
}

interface Props {
  record: unknown;
  cards: readonly RecordCard[];
  /** Stands in the place of a missing value. */
  nothing?: string;
}

/** What a record has at a path, to be read; nothing for 0 and false as well, by which servers mean that too. */
export function valueAt(record: unknown, path: string): Identifier | undefined {
  const value = path.split('.').reduce<unknown>((part, name) => Object(part)[name], record);
  return (typeof value === 'string' || typeof value === 'number') && value ? value : undefined;
}

const keyOf = (row: RecordRow | string | undefined): string =>
  typeof row === 'object' ? `${row.label} ${row.path}` : String(row);

/** A record to be read, card by card. */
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

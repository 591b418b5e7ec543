/*
 * Draws a row for each card, headed by the holder's name, and unfolds the card of the pressed row
 * below its heading. The open card itself is kept in state, so opening another one replaces it and
 * closes the first. The name found for the heading also goes to `CardDocument`, which puts it into
 * file names.
 */
import { type ReactElement, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Icon } from '@/components/Icon';
import { NextStep } from '@/components/NextStep';
import type { DownloadedCard } from '@/services/replies/cardReplies';
import type { BenMemberRecord } from '@/settings/records';
import { border, colors, radius, space, touch } from '@/settings/theme';
import { CardDocument } from './CardDocument';

interface Props {
  cards: readonly DownloadedCard[];
  /** The members whose names are shown above their cards. */
  members: readonly BenMemberRecord[];
  onDeliver?: (() => void) | undefined;
}

/** A list of cards with the names of their holders. Only one card is open at a time. */
export function CardList({ cards, members, onDeliver }: Props): ReactElement {
  // Undefined at first, so the list starts with its rows closed.
  const [opened, setOpened] = useState<DownloadedCard>();
  return (
    <View style={styles.list}>
      {cards.map((card, index) => {
        // Compared by identity, not by content. If the parent passes newly built card objects, the
        // open row closes.
        const isOpen = card === opened;
        // Both sides become text, so the number 123 fits the id "123". Members without a card
        // number are skipped first, because "undefined" would otherwise equal "undefined" and give
        // a card without an id somebody else's name.
        const holder = members.find(
          ({ cardNo }) => cardNo && String(cardNo) === String(card.beneficiaryId),
        );
        // Stays empty if no member fits. The heading then reads NA, but NA does not get into the
        // file names.
        const name = holder?.name ?? '';
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a card may come without its number, and the list never changes
          <View key={index} style={styles.row}>
            <Pressable
              accessibilityLabel={name || 'NA'}
              accessibilityRole="button"
              aria-expanded={isOpen}
              onPress={() => setOpened(isOpen ? undefined : card)}
              style={styles.head}
            >
              <AppText strong style={styles.name}>
                {name || 'NA'}
              </AppText>
              <Icon color={colors.quietText} name={isOpen ? 'expand-less' : 'expand-more'} />
            </Pressable>
            {isOpen && (
              <NextStep>
                <CardDocument card={card} name={name} onDeliver={onDeliver} />
              </NextStep>
            )}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: space.small },
  row: {
    borderColor: colors.line,
    borderRadius: radius.card,
    borderWidth: border.strong,
    paddingHorizontal: space.medium,
  },
  head: { alignItems: 'center', flexDirection: 'row', gap: space.small, minHeight: touch },
  name: { flex: 1 },
});

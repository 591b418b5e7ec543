/*
 * Turns the counted statuses into at most two pressable tiles, each with a number, an icon and a
 * description. The chosen status is held by the parent: a press reports the tile's status through
 * `onChoose`, and the highlight follows when the new `status` comes back as a prop.
 */
import type { ReactElement } from 'react';
import { Image, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { dashboardIcons } from '@/Assets/Images';
import { AppText } from '@/components/AppText';
import { isSameId } from '@/settings/helpers';
import type { Identifier, Maybe } from '@/settings/records';
import { border, colors, radius, space, wordColor } from '@/settings/theme';
import { type CountRow, colorAt, tilesOf } from './rules';

interface Props {
  rows: readonly CountRow[];
  status: Maybe<Identifier>;
  onChoose: (status: Maybe<Identifier>) => void;
}

/** The width that a tile needs for its longest word, at the normal text size. */
const TILE = 142;

/** Two tiles that say how many cases have the first two statuses. A press on a tile lists its cases. */
export function CountTiles({ rows, status, onChoose }: Props): ReactElement {
  // Tiles widen with the text size. At a scale of 1.5 the basis is 142 × 1.5 = 213, so two tiles
  // need 426 plus the gap. In a narrower row the second one wraps, and each grows to fill its
  // line.
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.tiles}>
      {tilesOf(rows)
        .slice(0, 2)
        .map(({ row, place }) => {
          // `place` picks both the colour and the icon, so those two lists have to keep the same
          // order.
          const color = colorAt(place);
          const isChosen = isSameId(row.status, status);
          return (
            <Pressable
              accessibilityLabel={`${row.count ?? 0} ${row.statusdescription}`}
              accessibilityRole="button"
              aria-selected={isChosen}
              key={place}
              onPress={() => onChoose(row.status)}
              style={[
                styles.tile,
                { flexBasis: TILE * fontScale },
                isChosen && { borderColor: color },
              ]}
            >
              <View style={styles.head}>
                <AppText color={wordColor(color)} kind="figure" strong>
                  {row.count ?? 0}
                </AppText>
                <Image accessible={false} source={dashboardIcons[place]} style={styles.icon} />
              </View>
              <AppText color={wordColor(color)} kind="label" strong>
                {row.statusdescription}
              </AppText>
            </Pressable>
          );
        })}
    </View>
  );
}

/**
 * Each tile has a border of the same width, and choosing one changes just its colour. The layout
 * therefore doesn't shift.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.medium },
  tile: {
    backgroundColor: colors.surface,
    borderColor: colors.line,
    borderRadius: radius.card,
    borderWidth: border.strong,
    flexGrow: 1,
    minHeight: 100,
    padding: space.medium,
  },
  head: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  icon: { height: 28, width: 28 },
});

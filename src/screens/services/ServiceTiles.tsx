import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import images, { type ImageName } from '@/Assets/Images';
import { CustomGridItemWithIcon } from '@/components/PressTile';
import { space } from '@/settings/theme';

/** A service that is offered. Its name is the same in every language. */
export interface ServiceTile {
  name: string;
  icon: ImageName;
}

interface Props<Tile> {
  tiles: readonly Tile[];
  onPress: (tile: Tile) => void;
  /** Shown above the tiles. */
  children?: ReactNode;
}

export const ServiceTiles = <Tile extends ServiceTile>({
  tiles,
  onPress,
  children,
}: Props<Tile>): ReactElement => (
  <ScrollView contentContainerStyle={styles.grid}>
    {children && <View style={[styles.cell, styles.whole]}>{children}</View>}
    {tiles.map((tile) => (
      <View key={tile.name} style={styles.cell}>
        <CustomGridItemWithIcon
          activeIcon={images[tile.icon]}
          inActiveIcon={images[tile.icon]}
          onPress={() => onPress(tile)}
          title={tile.name}
        />
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  // Each cell adds half of the space between two cells. The grid adds the other half at its edges.
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: space.medium / 2 },
  cell: { padding: space.medium / 2, width: '50%' },
  whole: { width: '100%' },
});

import type { ReactElement } from 'react';
import { FlatList, Image, StyleSheet, useWindowDimensions } from 'react-native';
import { policyPages } from '@/Assets/Images';
import { colors } from '@/settings/theme';

/** The height of each picture, divided by its width. */
const SHAPE = 1260 / 900;

/** The pages of the privacy policy, one below the other. */
export function PrivacyPolicyDocView(): ReactElement {
  const { width } = useWindowDimensions();
  const height = width * SHAPE;
  return (
    <FlatList
      data={policyPages}
      getItemLayout={(_, index) => ({ index, length: height, offset: height * index })}
      initialNumToRender={2}
      keyExtractor={String}
      renderItem={({ item, index }) => (
        <Image
          accessibilityLabel={`Privacy policy, page ${index + 2}`}
          source={item}
          style={{ height, width }}
        />
      )}
      style={styles.pages}
    />
  );
}

const styles = StyleSheet.create({
  pages: { backgroundColor: colors.surface, flex: 1 },
});

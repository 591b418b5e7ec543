import type { ReactElement } from 'react';
import { FlatList, Image, StyleSheet } from 'react-native';
import { policyPages } from '../../Assets/Images';
import { colors } from '../../settings/theme';

/** The pages of the privacy policy, one below the other. */
export const PrivacyPolicyDocView = (): ReactElement => (
  <FlatList
    data={policyPages}
    initialNumToRender={2}
    keyExtractor={String}
    renderItem={({ item, index }) => (
      <Image
        accessibilityLabel={`Privacy policy, page ${index + 2}`}
        resizeMode="contain"
        source={item}
        style={styles.page}
      />
    )}
    style={styles.pages}
  />
);

const styles = StyleSheet.create({
  pages: { backgroundColor: colors.surface, flex: 1 },
  page: { aspectRatio: 900 / 1260, width: '100%' },
});

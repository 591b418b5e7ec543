/*
 * Lays the slides side by side in a horizontal scroller that stops at whole pages, with dots below
 * that follow the scroll position. The only state is the index of the current slide, and it is
 * derived from the scroll offset, never the other way round.
 */
import { type ReactElement, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { PageDots } from '@/components/PageDots';
import { useStrings } from '@/Store/useStrings';
import { colors, space } from '@/settings/theme';

/**
 * The as const keeps each entry as a literal key, so that the lookups in strings are type-checked.
 */
const slides = [
  { heading: 'eligibleHeading', text: 'eligibleText' },
  { heading: 'operatorHeading', text: 'operatorText' },
] as const;

/** Pages that say who can log in. The carousel is made for a dark background. */
export function InfoCarousel(): ReactElement {
  // Used both as the width of a slide and to turn the offset into an index, so the two must stay
  // the same. With a width of 360, an offset of 170 gives 0.47 and slide 0, and an offset of 200
  // gives 0.56 and slide 1.
  const { width } = useWindowDimensions();
  const [current, setCurrent] = useState(0);
  const strings = useStrings();
  return (
    <View style={styles.band}>
      <ScrollView
        horizontal
        onScroll={({ nativeEvent }) => setCurrent(Math.round(nativeEvent.contentOffset.x / width))}
        pagingEnabled
        scrollEventThrottle={100}
        showsHorizontalScrollIndicator={false}
      >
        {slides.map(({ heading, text }) => (
          <View key={heading} style={[styles.slide, { width }]}>
            <AppText align="center" kind="figure" strong>
              {strings[heading]}
            </AppText>
            <AppText align="center" kind="label">
              {strings[text]}
            </AppText>
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        <PageDots count={slides.length} current={current} />
      </View>
    </View>
  );
}

/**
 * The dots lie over the slides, 10 above the lower edge. The slide's bottom padding of 28 keeps
 * the text clear of them.
 */
const styles = StyleSheet.create({
  band: { backgroundColor: colors.bandOnDark },
  slide: {
    justifyContent: 'center',
    minHeight: 150,
    paddingBottom: 28,
    paddingHorizontal: space.large,
    paddingTop: space.small,
  },
  dots: { bottom: 10, left: 0, position: 'absolute', right: 0 },
});

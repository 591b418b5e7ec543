import { Children, type ReactElement, type ReactNode, useCallback, useEffect, useRef } from 'react';
import { type LayoutRectangle, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  children: ReactNode;
  /** The index of the child that is kept in the middle. */
  current: number;
  /** Whether the person can scroll the row too. */
  enableScroll: boolean;
  /** For children of equal width, if a few of them fill the row. None of them is then cut off at its edges. */
  isWhole?: boolean;
  style?: ViewStyle;
}

/** A row that may be wider than the screen. It scrolls by itself, so that the current child is in the middle. */
export function CenteredRow({
  children,
  current,
  enableScroll,
  isWhole = false,
  style,
}: Props): ReactElement {
  const row = useRef<ScrollView>(null);
  const width = useRef(0);
  const places = useRef<LayoutRectangle[]>([]);
  const center = useCallback(() => {
    const place = places.current[current];
    if (place) {
      const before = (width.current - place.width) / 2;
      const whole = current - Math.floor(before / place.width);
      row.current?.scrollTo({ x: isWhole ? whole * place.width : place.x - before });
    }
  }, [current, isWhole]);
  useEffect(center, [center]);
  return (
    <ScrollView
      contentContainerStyle={style}
      horizontal
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
        center();
      }}
      pagingEnabled={isWhole}
      ref={row}
      scrollEnabled={enableScroll}
      showsHorizontalScrollIndicator={false}
    >
      {Children.map(children, (child, at) => (
        <View
          onLayout={({ nativeEvent }) => {
            places.current[at] = nativeEvent.layout;
            if (at === current) {
              center();
            }
          }}
          style={isWhole && styles.whole}
        >
          {child}
        </View>
      ))}
    </ScrollView>
  );
}

// All children become as high as the highest one.
const styles = StyleSheet.create({ whole: { flexGrow: 1 } });

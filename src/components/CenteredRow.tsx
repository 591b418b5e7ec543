import { Children, type ReactElement, type ReactNode, useCallback, useEffect, useRef } from 'react';
import { type LayoutRectangle, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  children: ReactNode;
  /** The place of the child to keep in the middle. */
  current: number;
  /** Whether a finger may move the row too. */
  enableScroll: boolean;
  /** For children of one width, of which a few fill the row: none is ever cut at its edges. */
  isWhole?: boolean;
  style?: ViewStyle;
}

/** Things side by side, more than the screen is wide: the current one moves to the middle. */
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

// All as high as the highest.
const styles = StyleSheet.create({ whole: { flexGrow: 1 } });

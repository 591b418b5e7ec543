import { Children, type ReactElement, type ReactNode, useCallback, useEffect, useRef } from 'react';
import { type LayoutRectangle, ScrollView, View, type ViewStyle } from 'react-native';

interface Props {
  children: ReactNode;
  /** The place of the child to keep in the middle. */
  current: number;
  /** Whether a finger may move the row too. */
  enableScroll: boolean;
  style?: ViewStyle;
}

/** Things side by side, more than the screen is wide: the current one moves to the middle. */
export function CenteredRow({ children, current, enableScroll, style }: Props): ReactElement {
  const row = useRef<ScrollView>(null);
  const width = useRef(0);
  const places = useRef<LayoutRectangle[]>([]);
  const center = useCallback(() => {
    const place = places.current[current];
    if (place) {
      row.current?.scrollTo({ x: place.x + (place.width - width.current) / 2 });
    }
  }, [current]);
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
        >
          {child}
        </View>
      ))}
    </ScrollView>
  );
}

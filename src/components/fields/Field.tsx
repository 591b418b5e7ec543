import type { ReactElement, ReactNode } from 'react';
import { PixelRatio, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText, OnGround, useGround } from '@/components/AppText';
import { Icon } from '@/components/Icon';
import { border, colors, radius, space, themeColors, touch } from '@/settings/theme';
import { FieldTitle } from './FieldTitle';

export interface FieldProps {
  title?: string | undefined;
  mandatory?: boolean | undefined;
  /** Shown at the end of the title's line. */
  action?: ReactNode;
  /**
   * Puts the title to the left of the box, not above it. This has no effect if the letters of the phone are very large.
   */
  inRow?: boolean | undefined;
  /**
   * Only for the place of the field among others, such as its width. Fields have no margins, because their container
   * has a gap.
   */
  style?: ViewStyle | undefined;
}

interface FrameProps extends FieldProps {
  error?: string | undefined;
  /** How many characters are typed, and how many are allowed: "3/10". */
  count?: string | undefined;
  children: ReactNode;
}

const hasRoomAside = PixelRatio.getFontScale() < 1.2;

/** The parts that all fields share: the title, the box, and below it what is wrong. */
export function Field({
  title,
  mandatory = false,
  inRow = false,
  style,
  action,
  error,
  count,
  children,
}: FrameProps): ReactElement {
  const isAside = inRow && hasRoomAside;
  return (
    <View style={[styles.field, isAside && styles.row, style]}>
      {Boolean(title) && (
        <View style={isAside && styles.aside}>
          <FieldTitle mandatory={mandatory} title={title ?? ''}>
            {action}
          </FieldTitle>
        </View>
      )}
      <View style={[styles.field, isAside && styles.main]}>
        <OnGround ground="light">{children}</OnGround>
        {Boolean(error || count) && <Note count={count} error={error} />}
      </View>
    </View>
  );
}

function Note({ error, count }: Pick<FrameProps, 'error' | 'count'>): ReactElement {
  const sign = useGround() === 'dark' ? themeColors.color5 : colors.error;
  return (
    <View style={styles.note}>
      <View accessibilityLiveRegion="polite" style={styles.error}>
        {Boolean(error) && (
          <>
            <View style={styles.sign}>
              <Icon color={sign} name="error" size={16} />
            </View>
            <AppText kind="small" style={styles.reason} tone="error">
              {error}
            </AppText>
          </>
        )}
      </View>
      {Boolean(count) && (
        <AppText kind="small" tone="quiet">
          {count}
        </AppText>
      )}
    </View>
  );
}

export interface BoxState {
  focused?: boolean;
  wrong?: boolean;
  off?: boolean;
}

/** The style of a field's box. A thicker border comes with less padding, so that nothing moves. */
export function useBoxStyle({ focused, wrong, off }: BoxState): ViewStyle[] {
  const lit = useGround() === 'dark' ? themeColors.color5 : themeColors.color2;
  const edge = (width: number, borderColor: string): ViewStyle => ({
    borderColor,
    borderWidth: width,
    paddingHorizontal: space.medium - width,
    paddingVertical: border.focus - width,
  });
  if (off) {
    return [styles.box, edge(border.field, colors.disabled), styles.off];
  }
  if (focused) {
    return [styles.box, edge(border.focus, lit)];
  }
  return [
    styles.box,
    wrong ? edge(border.strong, colors.error) : edge(border.field, colors.fieldBorder),
  ];
}

const styles = StyleSheet.create({
  field: { gap: space.hair },
  row: { alignItems: 'flex-start', flexDirection: 'row', gap: space.small },
  aside: { flex: 1, justifyContent: 'center', minHeight: touch },
  main: { flex: 2 },
  note: { flexDirection: 'row', gap: space.small },
  error: { flex: 1, flexDirection: 'row', gap: space.hair },
  sign: { paddingTop: 2 },
  reason: { flexShrink: 1 },
  box: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderRadius: radius.field,
    flexDirection: 'row',
    gap: space.small,
    minHeight: touch,
  },
  off: { backgroundColor: colors.disabled },
});

/*
 * Lists the user's notifications under two tabs and lets them be marked as read, one by one or all
 * at once. `useNotifications` supplies both lists and `markRead`; the only state held here is the
 * chosen tab. A press changes nothing on the screen directly: the hook tells the servers, and the
 * rows change when the lists have been fetched again.
 */
import { type ReactElement, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { TopContainerWithTitle } from '@/components/HeaderBand';
import { useStrings } from '@/Store/useStrings';
import type { Notification } from '@/services/replies/notificationReplies';
import { border, colors, radius, space, themeColors, touch } from '@/settings/theme';
import { elapsed } from './elapsed';
import { isUnread, useNotifications } from './useNotifications';

/**
 * The keys are the words on the tabs, and the values are the names of the lists that
 * `useNotifications` returns. "Unread" thus leads to `lists.unread`, so renaming a list there
 * means changing it here too.
 */
const filters = { All: 'all', Unread: 'unread' } as const;
type Filter = keyof typeof filters;

/** The servers' messages to the user who is signed in. */
export function NotificationScreen(): ReactElement {
  const strings = useStrings();
  const [filter, setFilter] = useState<Filter>('All');
  const { markRead, ...lists } = useNotifications();
  const shown = lists[filters[filter]];
  // "Mark All As Read" hands over the whole list shown, read messages included, since `markRead`
  // leaves those out itself. Rows are keyed by their place, so a row may be reused for another
  // message when the tab changes. That works as long as `Message` keeps no state of its own.
  return (
    <View style={styles.page}>
      <TopContainerWithTitle title={strings.notification} />
      <View style={styles.strip}>
        <View accessibilityRole="tablist" style={styles.filters}>
          {(Object.keys(filters) as Filter[]).map((name) => (
            <FilterTab
              key={name}
              name={name}
              onPress={() => setFilter(name)}
              selected={name === filter}
            />
          ))}
        </View>
        <Pressable
          accessibilityRole="button"
          onPress={() => markRead(shown)}
          style={({ pressed }) => [styles.markAll, pressed && styles.pressed]}
        >
          <AppText align="center" color={colors.onDark} kind="label" strong>
            Mark All As Read
          </AppText>
        </Pressable>
      </View>
      <FlatList
        data={shown}
        keyExtractor={(_, place) => String(place)}
        renderItem={({ item }) => <Message message={item} onPress={() => markRead([item])} />}
      />
    </View>
  );
}

function FilterTab({
  name,
  selected,
  onPress,
}: {
  name: Filter;
  selected: boolean;
  onPress: () => void;
}): ReactElement {
  return (
    <Pressable
      accessibilityRole="tab"
      aria-selected={selected}
      onPress={onPress}
      style={[styles.filter, selected && styles.selected]}
    >
      <AppText align="center" strong={selected} tone={selected ? 'accent' : 'quiet'}>
        {name}
      </AppText>
    </Pressable>
  );
}

function Message({
  message,
  onPress,
}: {
  message: Notification;
  onPress: () => void;
}): ReactElement {
  // A read message is disabled and announced as text, because pressing it would have no effect.
  // The elapsed time below is worked out during rendering, without a timer, so "5 minutes ago"
  // stands until the row is rendered again.
  const unread = isUnread(message);
  return (
    <Pressable
      accessibilityRole={unread ? 'button' : 'text'}
      disabled={!unread}
      onPress={onPress}
      style={[styles.message, unread && styles.unread]}
    >
      <View style={styles.dot} />
      <View style={styles.words}>
        <AppText strong={unread}>{message.feature}</AppText>
        <AppText kind="label" strong={unread}>
          {message.message}
        </AppText>
        <AppText kind="small" tone="quiet">
          {elapsed(message.timestamp)}
        </AppText>
      </View>
    </Pressable>
  );
}

/**
 * A tab that isn't selected still has its bottom border, in the colour of the surface. Selecting
 * it changes only the colour, so the words don't jump. `selected`, `pressed` and `unread` must
 * come after their base style in the arrays, because the later style wins.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: colors.surface, flex: 1 },
  strip: {
    alignItems: 'center',
    borderBottomColor: colors.line,
    borderBottomWidth: border.hair,
    flexDirection: 'row',
    gap: space.medium,
    justifyContent: 'space-between',
    paddingHorizontal: space.medium,
  },
  filters: { flexDirection: 'row' },
  filter: {
    borderBottomColor: colors.surface,
    borderBottomWidth: border.focus,
    justifyContent: 'center',
    minHeight: touch + space.small,
    width: 80,
  },
  selected: { borderBottomColor: themeColors.color2 },
  markAll: {
    backgroundColor: themeColors.color2,
    borderRadius: radius.round,
    flexShrink: 1,
    justifyContent: 'center',
    marginVertical: space.hair,
    minHeight: touch,
    paddingHorizontal: space.large,
  },
  pressed: { backgroundColor: themeColors.color1 },
  message: {
    borderBottomColor: colors.line,
    borderBottomWidth: border.hair,
    flexDirection: 'row',
    gap: space.medium,
    padding: space.medium,
  },
  unread: { backgroundColor: '#EFE0FF' },
  dot: {
    backgroundColor: colors.success,
    borderRadius: radius.round,
    height: 8,
    marginTop: 8,
    width: 8,
  },
  words: { flex: 1, gap: 2 },
});

/*
 * Keeps two lists apart: `madeUp`, which the filter gets in full every time, and `shown`, which
 * the filter replaces and the card draws. Since the filter never starts from `shown`, a second
 * choice of days can bring back logins that the first one hid.
 */
import dayjs from 'dayjs';
import { type ReactElement, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { colors, space } from '@/settings/theme';
import type { Login } from './between';
import { LoginHistoryFilter } from './LoginHistoryFilter';

/**
 * Worked out once, when the module loads. On 10/03/26, the entry for 3 days ago is dated 07/03/26.
 * Each entry falls on another day, so the texts differ and can serve as keys in the list.
 */
const madeUp = [0, 1, 3, 8, 40].map((daysAgo) => ({
  loggedin: dayjs().subtract(daysAgo, 'day').format('DD/MM/YY(HH:mm:ss)'),
}));

/** Shows former logins. No server lists them yet, so only the sandbox's build has this screen, with invented logins. */
export function LoginHistory({ navigation }: ScreenProps<'LoginHistory'>): ReactElement {
  const [shown, setShown] = useState<readonly Login[]>(madeUp);
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.page}>
      <HeaderBarSmall navigation={navigation} title="Login history" />
      <ScrollView contentContainerStyle={styles.content}>
        <Button icon="filter-list" kind="outline" onPress={() => setOpen(true)} title="Filter" />
        <Card>
          {shown.map(({ loggedin }) => (
            <AppText key={loggedin}>{loggedin}</AppText>
          ))}
        </Card>
      </ScrollView>
      <LoginHistoryFilter logins={madeUp} open={open} setOpen={setOpen} setShown={setShown} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground, flex: 1 },
  content: { gap: space.medium, padding: space.medium },
});

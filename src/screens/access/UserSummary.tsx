import type { ReactElement, ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import type { Maybe } from '@/settings/records';
import { border, colors, radius, space, themeColors } from '@/settings/theme';
import { activeSince, ageOf, lastLogin } from './userDetails';

const PHOTO = 104;

/** The user's photo, given in Base64. If it is missing, a general picture is shown. */
export const ProfilePhoto = ({ photo }: { photo: Maybe<string> }): ReactElement => (
  <View style={styles.ring}>
    <Image
      accessible={false}
      source={photo ? { uri: `data:image/png;base64,${photo}` } : images.avatar}
      style={styles.photo}
    />
  </View>
);

interface Props {
  photo: ReactNode;
  /** Shown after the age and the gender: the role, or the state. */
  detail: Maybe<string>;
}

/** The user who is signed in. Beneficiaries see only their name and their last login. */
export function UserSummary({ photo, detail }: Props): ReactElement {
  const strings = useStrings();
  const user = useAppState('decryptResponse');
  const isBenUser = useAppState('isBenUser');
  return (
    <Card style={styles.card}>
      {photo}
      <AppText align="center" kind="title" strong>
        {user.username}
      </AppText>
      {!isBenUser && (
        <AppText align="center" kind="label" tone="quiet">
          {[`${ageOf(user)} Yrs`, user.gender, detail].filter(Boolean).join('  |  ')}
        </AppText>
      )}
      <View style={styles.dates}>
        {!isBenUser && (
          <>
            <Dated name={strings.activeSince} value={activeSince(user)} />
            <View style={styles.divider} />
          </>
        )}
        <Dated name={strings.lastLogin} value={lastLogin(user)} />
      </View>
    </Card>
  );
}

const Dated = ({ name, value }: { name: string; value: string }): ReactElement => (
  <View style={styles.dated}>
    <AppText align="center" kind="small" tone="quiet">
      {name}
    </AppText>
    <AppText align="center" kind="small" strong>
      {value}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 0, paddingBottom: 0, paddingTop: space.large },
  ring: {
    borderColor: themeColors.color2,
    borderRadius: radius.round,
    borderWidth: border.strong,
    marginBottom: space.small,
    padding: 3,
  },
  photo: { borderRadius: PHOTO / 2, height: PHOTO, width: PHOTO },
  dates: {
    alignSelf: 'stretch',
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    flexDirection: 'row',
    gap: space.medium,
    justifyContent: 'center',
    marginTop: space.medium,
    paddingVertical: space.medium,
  },
  divider: { backgroundColor: colors.line, width: border.hair },
  dated: { flexShrink: 1 },
});

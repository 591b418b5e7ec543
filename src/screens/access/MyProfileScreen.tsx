/*
 * Shows the signed-in user's details and photo below a title, with the details taken from the
 * store. The hooks are called within the JSX, so no condition or early return may be put around
 * them: their order must stay the same.
 */
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { TopContainerWithTitle } from '@/components/HeaderBand';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { space } from '@/settings/theme';
import { ProfilePhoto, UserSummary } from './UserSummary';
import { useProfilePhoto } from './useProfilePhoto';

export function MyProfileScreen(): ReactElement {
  return (
    <>
      <TopContainerWithTitle title={useStrings().myprofile} />
      <ScrollView contentContainerStyle={styles.content}>
        <UserSummary
          detail={useAppState('currentUser')}
          photo={<ProfilePhoto photo={useProfilePhoto('profile')} />}
        />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({ content: { padding: space.medium } });

import type { ReactElement } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { TopContainerWithTitle } from '../../components/HeaderBand';
import { useAppState } from '../../Store/store';
import { inLanguage } from '../../settings/inLanguage';
import { space } from '../../settings/theme';
import { ProfilePhoto, UserSummary } from './UserSummary';
import { useProfilePhoto } from './useProfilePhoto';

export function MyProfileScreen(): ReactElement {
  const title = inLanguage(useAppState('localLang'), ['MY Profile', 'मेरा प्रोफाइल', 'माझा परिचय']);
  return (
    <>
      <TopContainerWithTitle title={title} />
      <ScrollView contentContainerStyle={styles.content}>
        <UserSummary
          detail={useAppState('currentUser')}
          photo={<ProfilePhoto photo={useProfilePhoto()} />}
        />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({ content: { padding: space.medium } });

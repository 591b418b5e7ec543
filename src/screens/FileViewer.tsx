import type { ReactElement } from 'react';
import { Modal, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '../app/routes';
import { FileView } from '../components/FileView';
import { HeaderBarSmall } from '../components/HeaderBand';

/**
 * Shows a file over the screen that opened it. The screen may have done so from an open sheet, which lies above all
 * routes: only another modal layer lies above the sheet.
 */
export function FileViewer({ navigation, route }: ScreenProps<'FileViewer'>): ReactElement {
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal onRequestClose={() => navigation.goBack()} statusBarTranslucent>
      <HeaderBarSmall navigation={navigation} title="File Viewer" />
      <View style={{ flex: 1, paddingBottom: bottom }}>
        <FileView {...route.params} />
      </View>
    </Modal>
  );
}

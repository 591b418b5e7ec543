import type { ReactElement } from 'react';
import { Modal, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { FileView, type ShownFile } from '@/components/FileView';
import { HeaderBarSmall } from '@/components/HeaderBand';

interface Props {
  navigation: { goBack: () => void };
  file: ShownFile;
}

/**
 * Shows a file above the screen that opened it. The file may have been opened from a sheet, and only another `Modal`
 * lies above a sheet.
 */
function Viewer({ navigation, file }: Props): ReactElement {
  const { bottom } = useSafeAreaInsets();
  return (
    <Modal onRequestClose={() => navigation.goBack()} statusBarTranslucent>
      <HeaderBarSmall navigation={navigation} title="File Viewer" />
      <View style={{ flex: 1, paddingBottom: bottom }}>
        <FileView {...file} />
      </View>
    </Modal>
  );
}

export const FileViewer = ({
  navigation,
  route,
}: ScreenProps<'FileViewer' | 'FeedbackFileViewer'>): ReactElement => (
  <Viewer file={route.params} navigation={navigation} />
);

/** Shows a PDF that comes in Base64 alone, without the start of a data address. */
export const PdfViewer = ({
  navigation,
  route,
}: ScreenProps<'PdfViewer' | 'FileShow'>): ReactElement => (
  <Viewer
    file={{ fileUri: `data:application/pdf;base64,${route.params.file}` }}
    navigation={navigation}
  />
);

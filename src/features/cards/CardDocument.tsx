import { Children, type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import images from '@/Assets/Images';
import { AppText } from '@/components/AppText';
import { FileView } from '@/components/FileView';
import { CustomButton } from '@/components/PressTile';
import { ResultSheet } from '@/components/ResultSheet';
import { useStrings } from '@/Store/useStrings';
import type { DownloadedCard } from '@/services/replies/cardReplies';
import { openSaved } from '@/services/savedFiles';
import { useOneAtATime } from '@/services/useOneAtATime';
import { space } from '@/settings/theme';
import { hasCome, printCard, saveCard, shareCard, whyMissing } from './cardFiles';

interface Props {
  card: DownloadedCard;
  /** The member's name, which becomes part of the file names. */
  name: string;
  /** Left out if the card can't be delivered. */
  onDeliver?: (() => void) | undefined;
}

/** The first page of a card with the buttons for it, or the reason why the card did not come. */
export function CardDocument({ card, ...rest }: Props): ReactElement {
  const { noCardFound } = useStrings();
  if (!hasCome(card)) {
    return (
      <AppText align="center" style={styles.message}>
        {whyMissing(card) || noCardFound}
      </AppText>
    );
  }
  return (
    <View style={styles.card}>
      <View style={styles.page}>
        <FileView fileUri={`data:application/pdf;base64,${card.beneficiaryCard}`} isPreview />
      </View>
      <Actions {...rest} card={card} />
    </View>
  );
}

/** The width that a button needs for its label at the usual text size. */
const BUTTON = 70;

const handling = ['card file'];

function Actions({ card, name, onDeliver }: Props): ReactElement {
  const strings = useStrings();
  const [saved, setSaved] = useState('');
  const run = useOneAtATime(handling);
  return (
    <View style={styles.actions}>
      <Pair>
        <CustomButton
          activeIcon={images.DownloadActiveIcon}
          inActiveIcon={images.Download_disable}
          onPress={() => run(async () => setSaved(await saveCard(card, name)))}
          title={strings.download}
        />
        <CustomButton
          activeIcon={images.Print}
          inActiveIcon={images.print_Disable}
          onPress={() => run(() => printCard(card))}
          title={strings.print}
        />
      </Pair>
      <Pair>
        <CustomButton
          activeIcon={images.share}
          inActiveIcon={images.Share_disable}
          onPress={() => run(() => shareCard(card, name))}
          title={strings.share}
        />
        {onDeliver && (
          <CustomButton
            activeIcon={images.Delivery}
            inActiveIcon={images.Delivery_disable}
            onPress={onDeliver}
            title={strings.deliver}
          />
        )}
      </Pair>
      <ResultSheet
        message="Miravel Card downloaded successfully."
        onClose={() => {
          setSaved('');
          run(() => openSaved(saved));
        }}
        open={saved !== ''}
      />
    </View>
  );
}

/** Two buttons that always share a line. If four buttons don't fit into one line, each pair gets a line of its own. */
function Pair({ children }: { children: ReactNode }): ReactElement {
  const { fontScale } = useWindowDimensions();
  const count = Children.toArray(children).length;
  return (
    <View style={[styles.pair, { flexBasis: count * BUTTON * fontScale, flexGrow: count }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.medium, paddingBottom: space.medium },
  // The page takes no touches, so that a finger on it scrolls the screen.
  page: { height: 180, pointerEvents: 'none' },
  message: { paddingBottom: space.large },
  pair: { flexDirection: 'row' },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: space.small,
  },
});

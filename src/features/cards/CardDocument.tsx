import { useMutation } from '@tanstack/react-query';
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { AppText } from '@/components/AppText';
import { FileView } from '@/components/FileView';
import { CustomButton } from '@/components/PressTile';
import { ResultSheet } from '@/components/ResultSheet';
import { useStrings } from '@/Store/useStrings';
import type { DownloadedCard } from '@/services/cardReplies';
import { once } from '@/services/queries';
import { space } from '@/settings/theme';
import { openCard, printCard, saveCard, shareCard } from './cardFiles';

interface Props {
  card: DownloadedCard;
  /** Of the member: it goes into the names of the files. */
  name: string;
  /** Only where the card can be handed over. */
  onDeliver?: (() => void) | undefined;
}

/** A card's first page with all that can be done with it; or why the card did not come. */
export function CardDocument({ card, ...rest }: Props): ReactElement {
  if (!card.status) {
    return (
      <AppText align="center" style={styles.message}>
        {card.message}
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

function Actions({ card, name, onDeliver }: Props): ReactElement {
  const strings = useStrings();
  const [saved, setSaved] = useState('');
  const { mutate } = useMutation({
    mutationFn: (action: () => Promise<void>) => action(),
    meta: { overlay: false },
  });
  const run = once((action: () => Promise<void>) => mutate(action));
  return (
    <View style={styles.actions}>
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
      <ResultSheet
        message="Miravel Card downloaded successfully."
        onClose={() => {
          setSaved('');
          run(() => openCard(saved));
        }}
        open={saved !== ''}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.medium, paddingBottom: space.medium },
  // A finger on it moves the screen.
  page: { height: 180, pointerEvents: 'none' },
  message: { paddingBottom: space.large },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    rowGap: space.small,
  },
});

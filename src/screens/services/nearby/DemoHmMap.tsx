/*
 * Shows nearby hospitals as pins and opens a card for the pressed one. `useNearby` gives the
 * position first and the hospitals later; `pinsOf` and `regionAround` turn them into pins and the
 * visible area. A pin carries its hospital's index in `found`, and a press uses this index to pick
 * the hospital for the card. The retry and the empty note lie over the map, which stays in place
 * beneath them.
 */
import { type ComponentProps, type ReactElement, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { EmptyState } from '@/components/EmptyState';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { loadWhenShown } from '@/components/loadWhenShown';
import { ModalCard } from '@/components/ModalCard';
import { NotLoaded } from '@/components/NotLoaded';
import { ReadOnlyTag } from '@/components/ReadOnlyTag';
import { valueAt } from '@/components/RecordCards';
import PlacesMap from '@/dom/PlacesMap';
import { openLink } from '@/platform/links';
import { useStrings } from '@/Store/useStrings';
import type { Hospital } from '@/services/replies/placeReplies';
import { deployment } from '@/settings/deployment';
import { colors, space } from '@/settings/theme';
import { pinsOf, regionAround } from './hospitals';
import { useNearby } from './useNearby';

/**
 * Kept outside the component so that the map gets the same object at each render.
 */
const dom = { style: { flex: 1 } };
/** The map with the pins. A build without the address of a street map shows the outline of the country behind them. */
const PinMap =
  deployment.map.tiles === ''
    ? loadWhenShown<ComponentProps<typeof PlacesMap>>(async () => {
        // The outline is imported inside the loader, so it is loaded only in a build that has no
        // street tiles.
        const { default: outline } = await import('@svg-maps/india');
        return (props) => <PlacesMap {...props} outline={outline} />;
      })
    : PlacesMap;

/** The scheme's hospitals around the phone, on a map. */
export function DemoHmMap({ navigation }: ScreenProps<'DemoHmMap'>): ReactElement {
  const strings = useStrings();
  const { bottom } = useSafeAreaInsets();
  // `position` is undefined until the phone is located. The map is drawn anyway, around a default
  // place, and moves on to the real region once the position is known.
  const { position, found, retry } = useNearby('searchHospitalAdvanceDetails');
  // The pressed hospital, or undefined while no card is open. It isn't among the dependencies of
  // `map`, so opening or closing the card doesn't draw the map again.
  const [chosen, choose] = useState<Hospital>();
  // Hospitals without valid coordinates get no pin, so a pin's own index can differ from its
  // `place`. If the first of three hospitals has none, the first pin has place 1. Look hospitals
  // up in `found` by `place`, never in `pins`.
  const pins = useMemo(() => pinsOf(found ?? []), [found]);
  // The map is drawn again only if something on it has changed, because each time its page gets the whole outline of
  // the country.
  const map = useMemo(
    () => (
      <PinMap
        dom={dom}
        here={strings.currentlocation}
        onLink={openLink}
        onPress={(place) => Promise.resolve(choose(found?.[place]))}
        pins={pins}
        position={position}
        region={regionAround(position, pins)}
        streets={deployment.map}
      />
    ),
    [found, pins, position, strings],
  );
  // The empty note depends on `pins` and not on `found`, so it also appears when hospitals were
  // found but none of them can be placed on the map.
  return (
    <View style={styles.screen}>
      <HeaderBarSmall navigation={navigation} title="Hospital Search" />
      <View style={styles.screen}>
        {map}
        <View style={[styles.note, { paddingBottom: bottom + space.huge }]}>
          {retry && <NotLoaded onRetry={retry} />}
          {found && pins.length === 0 && <EmptyState text={strings.NofoundinRequestedarea} />}
        </View>
      </View>
      {chosen && <HospitalCard hospital={chosen} onClose={() => choose(undefined)} />}
    </View>
  );
}

function HospitalCard({
  hospital,
  onClose,
}: {
  hospital: Hospital;
  onClose: () => void;
}): ReactElement {
  const strings = useStrings();
  // Maps each translated title to the hospital field it shows. The titles are object keys, so they
  // must differ in every language, or a later row would replace an earlier one.
  const rows = {
    [strings.address]: 'hospAddress',
    [strings.contactNum]: 'hospContactNumber',
    [strings.Email]: 'hospEmailId',
    [strings.Rating]: 'hospRating',
  };
  return (
    <ModalCard closesByButton onClose={onClose}>
      <View style={styles.band}>
        <AppText accessibilityRole="header" kind="title" strong tone="accent">
          {hospital.hospName || 'NA'}
        </AppText>
      </View>
      <ScrollView contentContainerStyle={styles.rows} style={styles.scroll}>
        {Object.entries(rows).map(([title, field]) => (
          <ReadOnlyTag key={field} nothing="NA" text={valueAt(hospital, field)} title={title} />
        ))}
      </ScrollView>
      <Button onPress={onClose} style={styles.okay} title={strings.okay} />
    </ModalCard>
  );
}

/**
 * `box-none` lets touches pass through the note's empty area to the map, while its retry button
 * still works. `scroll` is as tall as its rows but may shrink, which keeps the button below it
 * within the card when the rows are long.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: colors.ground, flex: 1 },
  note: {
    bottom: 0,
    left: 0,
    paddingHorizontal: space.medium,
    pointerEvents: 'box-none',
    position: 'absolute',
    right: 0,
  },
  band: { padding: space.large },
  scroll: { flexGrow: 0, flexShrink: 1 },
  rows: { gap: space.medium, paddingHorizontal: space.large },
  okay: { margin: space.large },
});

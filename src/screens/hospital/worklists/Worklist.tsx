/*
 * Shows one page of cases for the route's kind of worklist, with the controls that choose, search,
 * open and cancel them. `useCases` supplies the page, `useNarrowing` reduces it to the cases that
 * match the search, and the list draws what is left. The header works on the same two results, so
 * a choice made there changes the list below it. Opening a case puts it into the store before the
 * next screen appears, and a finished cancellation goes back to `useCases` through
 * `dropCancelled`.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactElement, useState } from 'react';
import { FlatList, Pressable, RefreshControl, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/app/routes';
import { AppText } from '@/components/AppText';
import { EmptyState } from '@/components/EmptyState';
import { Dropdown } from '@/components/fields/Dropdown';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { Icon } from '@/components/Icon';
import { NotLoaded } from '@/components/NotLoaded';
import { PrimaryModal } from '@/components/PrimaryModal';
import { actions } from '@/Store/state';
import { store, useAppState } from '@/Store/store';
import { useRefreshFlag } from '@/Store/useRefreshFlag';
import { useStrings } from '@/Store/useStrings';
import { CancelRegistration } from '@/screens/hospital/CancelRegistration';
import type { CaseRecord } from '@/services/replies/hospitalReplies';
import { constantStrings } from '@/settings/buttonLabels';
import { border, colors, radius, space, themeColors, touch } from '@/settings/theme';
import { CaseCard } from './CaseCard';
import { CaseSearch } from './CaseSearch';
import { CountTiles } from './CountTiles';
import { kinds, type WorklistKind, type WorklistName } from './kinds';
import { colorAt, controlsOf, placeOf } from './rules';
import { useCancellation } from './useCancellation';
import { useCases } from './useCases';
import { useNarrowing } from './useNarrowing';

/**
 * Stands in while there is no answer. A literal `[]` in the component would be a new array on each
 * render, which hooks that compare by identity would take for a change.
 */
const none: readonly CaseRecord[] = [];

/**
 * Lists the cases of a hospital, one status at a time. Several routes open this screen: `kinds` says how it differs
 * between them.
 */
export function Worklist({ route }: Pick<ScreenProps<WorklistName>, 'route'>): ReactElement {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const { noneOnPage } = useStrings();
  // The route's name is the key, so a route that opens this screen needs an entry of the same name
  // in `kinds`.
  const kind: WorklistKind = kinds[route.name];
  const current = useAppState('currentUserRole');
  // If an address opened the screen, `params` is an empty record.
  const given = route.params?.gridList && route.params;
  // A role that came with the route wins over the signed-in one. Counting, listing and cancelling
  // must all use this same value.
  const role = given?.currentUserRole ?? current;
  const cases = useCases(kind, role, given);
  const { rows, listed, retry } = cases;
  useRefreshFlag('refreshDashboard', cases.catchUp);
  const narrowing = useNarrowing(listed?.cases ?? none);
  const cancellation = useCancellation(role);
  // A position in the narrowed list, not the id of a case. It starts at 0, so the first card is
  // open, and -1 means that none is. After a search or a page turn the same position stays open,
  // with whichever case now stands there.
  const [expanded, setExpanded] = useState(0);
  // True while the list coasts after a flick. The register button then shrinks to its icon, and
  // its accessibility label still names it.
  const [isGliding, setGliding] = useState(false);

  const open = (one: CaseRecord): void => {
    const { opens } = controlsOf(one, listed?.status);
    // Has to come before the navigation, so that the next screen already finds this case selected.
    store.dispatch(actions.saveSelectedBenData(one));
    // `CaseView` is the one target that gets a parameter: the listed status, converted to a number
    // because it may arrive as another type of identifier.
    if (opens === 'CaseView') {
      navigation.navigate(opens, { status: Number(listed?.status) });
    } else if (opens) {
      navigation.navigate(opens);
    }
  };
  const card = ({ item: one, index }: { item: CaseRecord; index: number }): ReactElement => {
    // An empty record leaves both controls undefined, so a read-only worklist passes no callbacks
    // and its cards have no buttons in the foot. Elsewhere, the case and the listed status decide,
    // and cancelling also needs `isAllowed`.
    const { opens, cancels } = kind.isReadOnly ? {} : controlsOf(one, listed?.status);
    return (
      <View style={styles.case}>
        <CaseCard
          color={colorAt(placeOf(rows, listed?.status))}
          isExpanded={index === expanded}
          look={kind.card}
          onCancel={
            cancels && cancellation.isAllowed ? () => cancellation.start(one, cancels) : undefined
          }
          one={one}
          onOpen={opens && (() => open(one))}
          onToggle={() => setExpanded(index === expanded ? -1 : index)}
        />
      </View>
    );
  };
  // The bottom inset is applied once: by the foot if the kind has a register button, otherwise by
  // the list. The empty state waits for an answer and stays away after a failure, when the header
  // offers a retry. It says `noneOnPage` if the page has cases but the search hides them all.
  // `Head` is passed as an element of a fixed component type. An inline component would be mounted
  // anew on each render, and the search would lose its focus and its dates.
  return (
    <View style={styles.page}>
      <HeaderBarSmall navigation={navigation} title={kind.title} />
      <FlatList
        contentContainerStyle={[
          styles.content,
          { paddingBottom: kind.registers ? space.medium : bottom + space.large },
        ]}
        data={narrowing.shown}
        initialNumToRender={5}
        keyboardShouldPersistTaps="handled"
        keyExtractor={(_, index) => String(index)}
        ListEmptyComponent={
          listed && !retry ? (
            <View style={styles.case}>
              <EmptyState text={listed.cases.length > 0 ? noneOnPage : undefined} />
            </View>
          ) : null
        }
        ListHeaderComponent={<Head cases={cases} kind={kind} narrowing={narrowing} />}
        onMomentumScrollBegin={() => setGliding(true)}
        onMomentumScrollEnd={() => setGliding(false)}
        refreshControl={
          kind.canPull ? (
            <RefreshControl onRefresh={cases.reload} refreshing={cases.isCounting} />
          ) : undefined
        }
        renderItem={card}
      />
      {kind.registers && (
        <View style={[styles.foot, { paddingBottom: bottom + space.small }]}>
          <Pressable
            accessibilityLabel={constantStrings.register_patient}
            accessibilityRole="button"
            onPress={() => navigation.navigate('SearchPatient')}
            style={({ pressed }) => [
              styles.button,
              pressed && { backgroundColor: themeColors.color1 },
            ]}
          >
            <Icon color={colors.onDark} name="add" />
            {!isGliding && (
              <AppText color={colors.onDark} strong style={styles.words}>
                {constantStrings.register_patient}
              </AppText>
            )}
          </Pressable>
        </View>
      )}
      <PrimaryModal
        childView={
          <CancelRegistration
            handleRefresh={cases.dropCancelled}
            open={cancellation.isOpen}
            setOpen={cancellation.setOpen}
          />
        }
        open={cancellation.isOpen}
        setOpen={cancellation.setOpen}
        title="Cancel Registration"
      />
    </View>
  );
}

interface HeadProps {
  kind: WorklistKind;
  /**
   * Passed down whole, not fetched again: a second call of `useCases` in the header would have a
   * state of its own, apart from the list's.
   */
  cases: ReturnType<typeof useCases>;
  narrowing: ReturnType<typeof useNarrowing>;
}

/** What stands above the cases: the choice of a status, the search, and the buttons for other pages. */
function Head({ kind, cases, narrowing }: HeadProps): ReactElement {
  const { rows, status, page, listed, retry } = cases;
  // A later page may be empty, or may have failed to load. The clerk needs the buttons to go back.
  const hasPages = page > 1 || Boolean(listed?.cases.length);
  // A kind with a fixed status, such as `Discharge`, gets no dropdown. `DashboardScreenPro` gets
  // tiles and dropdown together. Both go through `cases.choose`, so they agree on the status,
  // although the dropdown hands over a whole row and a tile just its status.
  return (
    <>
      <View style={styles.head}>
        {kind.hasTiles && rows.length > 0 && (
          <CountTiles onChoose={cases.choose} rows={rows} status={status} />
        )}
        {kind.status === undefined && (
          <Dropdown
            isObjVal
            items={rows}
            labelKey="label"
            mandatory
            mode={rows[placeOf(rows, status)]}
            setMode={(row) => cases.choose(row.status)}
            title="Patient Status"
          />
        )}
        {kind.search && (
          <CaseSearch {...kind.search} {...narrowing} isListed={listed !== undefined} />
        )}
        {retry && <NotLoaded onRetry={retry} />}
      </View>
      {hasPages && (
        <View style={styles.bar}>
          <kind.PageBar
            currentPage={page}
            items={[10, 20, 30]}
            mode={cases.size}
            setCurrentPage={cases.turnTo}
            setMode={cases.resize}
            totalnumOfPage={cases.pages}
          />
        </View>
      )}
    </>
  );
}

/**
 * The sides are padded by `head` and `case`, not by `content`, so the page bar can span the full
 * width. `flexShrink` lets large words wrap inside the register button instead of pushing past its
 * edge.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: colors.ground, flex: 1 },
  content: { gap: space.medium },
  head: { gap: space.small, paddingHorizontal: space.medium, paddingTop: space.small },
  bar: { paddingTop: space.small },
  case: { paddingHorizontal: space.medium },
  // The button stands below the list, not over it, so that it never covers a case, even if the text is large.
  foot: {
    alignItems: 'flex-end',
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    paddingHorizontal: space.medium,
    paddingTop: space.small,
  },
  button: {
    alignItems: 'center',
    backgroundColor: themeColors.color2,
    borderRadius: radius.round,
    flexDirection: 'row',
    gap: space.small,
    minHeight: touch,
    paddingHorizontal: space.large,
  },
  words: { flexShrink: 1 },
});

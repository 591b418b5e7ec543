/*
 * Shows the families found for the chosen scheme, page by page, with buttons to save the list and
 * to act on members. A route parameter sets a flag in the store, and `useFamilies` answers that
 * flag with a search. The outer component turns what is typed into a function, so that the
 * memoised inner one is spared the changes of the form. The result of the search feeds the page
 * selector, the count, the cards and the files, and the panel for proving a member's identity
 * stands beside them.
 */
import { memo, type ReactElement, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/app/routes';
import { Answer } from '@/components/Answer';
import { OnGround } from '@/components/AppText';
import { Button } from '@/components/Button';
import { sameValues, useSteadyCallbacks } from '@/components/fields/steady';
import type { IconName } from '@/components/Icon';
import { Pagination } from '@/components/Pagination';
import { AadhaarAuthPanel } from '@/features/aadhaarExchange/AadhaarAuthPanel';
import { FamilyCard } from '@/features/familySearch/FamilyCard';
import { FamilyCount } from '@/features/familySearch/FamilyCount';
import { useExpansion } from '@/features/familySearch/useExpansion';
import { actions } from '@/Store/state';
import { store, useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { totalOf } from '@/screens/beneficiary/search/criteria';
import { MemberRow } from '@/screens/beneficiary/search/MemberRow';
import { useMemberActions } from '@/screens/beneficiary/search/useMemberActions';
import { space, themeColors } from '@/settings/theme';
import { type Narrowing, useFamilies } from './useFamilies';
import { type ListKind, useListFile } from './useListFile';
import type { NewFamily } from './useNewFamily';

interface Props extends ScreenProps<'Home'>, Pick<NewFamily, 'state' | 'scheme' | 'typed'> {}

/** The families that a scheme already has in the state. */
export function FamiliesOfScheme({ route, typed, ...rest }: Props): ReactElement | null {
  // The effect depends on the whole `params` object, so new parameters set the flag again even if
  // they hold the same value, while an ordinary redraw does not.
  useEffect(() => {
    if (route.params?.refreshSearch) {
      store.dispatch(actions.saveRefreshSearch(true));
    }
  }, [route.params]);
  // Only these two details narrow the search. They are read through a function at the moment when
  // a search begins, so it gets the latest text without `typed` itself being passed down.
  const { gender, fatherName } = typed;
  // The families must not be drawn again at each letter that the user types.
  const props = useSteadyCallbacks({ ...rest, typed: () => ({ gender, fatherName }) });
  // The `key` empties the list when another scheme is chosen, since its families are not those of the former scheme.
  return props.scheme ? <Drawn {...props} key={props.scheme.schemecode} /> : null;
}

function Families({
  navigation,
  state,
  scheme,
  typed,
}: Omit<Props, 'route' | 'typed'> & { typed: () => Narrowing }): ReactElement | null {
  // The scheme under `master` is fixed, and the one that the user chose goes in `scheme`. The
  // empty `value` means that no search text is given.
  const criteria = { master: { schemecode: 'REVOZ' }, state, scheme, value: '' };
  const { search, families, hasBegun, page, size, look } = useFamilies(criteria, typed);
  // The member actions get the same criteria, page and size as the list on screen, so the three
  // have to stay in step.
  const buttons = useMemberActions(criteria, { page, size }, navigation);
  const expansion = useExpansion();
  // This return has to stay below the hooks, because React needs them to run in the same order at
  // each draw. Before the first search there is no request whose state could be shown.
  if (!hasBegun) {
    return null;
  }
  // With 11 families, a size of 3 gives Math.ceil(11 / 3) = 4 pages, but a size of 10 gives only
  // 2. Page 4 would then no longer exist, so a new size starts at page 1 again. A new page keeps
  // the size.
  const pages = (
    <Pagination
      currentPage={page}
      items={[3, 5, 10]}
      mode={size}
      setCurrentPage={(chosen) => look({ page: chosen, size })}
      setMode={(chosen) => look({ page: 1, size: chosen })}
      totalnumOfPage={Math.ceil(totalOf(families.data ?? []) / size)}
    />
  );
  // The page selector normally stands inside the answer, above the cards. The panel is outside the
  // answer, so it does not depend on whether the query has families to show.
  return (
    <>
      {/* A page may be empty or fail to load. The user can then still go back to another page. */}
      {page > 1 && !families.data?.length && <View style={styles.wide}>{pages}</View>}
      <Answer query={families}>
        {(found) => (
          <OnGround ground="dark">
            <View style={[styles.wide, styles.band]}>
              {pages}
              <FamilyCount expansion={expansion} found={totalOf(found)} />
              <Files search={search} />
              {found.map((family, index) => (
                <FamilyCard
                  family={family}
                  index={index}
                  isExpanded={expansion.isExpanded(family)}
                  // biome-ignore lint/suspicious/noArrayIndexKey: a family may come without its id
                  key={index}
                  onToggle={() => expansion.toggle(family)}
                  row={(member) => <MemberRow actions={buttons} family={family} member={member} />}
                />
              ))}
            </View>
          </OnGround>
        )}
      </Answer>
      <AadhaarAuthPanel
        member={buttons.toProve}
        onAuthenticated={buttons.openProven}
        onClose={buttons.endProof}
      />
    </>
  );
}

/**
 * The parent is drawn again whenever `typed` changes. `sameValues` replaces React's own comparison
 * of the props, so a new prop that is rebuilt at each draw could bring back the redraws that the
 * memo avoids.
 */
const Drawn = memo(Families, sameValues);

/** The buttons that save the whole list of families as a file. */
function Files({ search }: Pick<ReturnType<typeof useFamilies>, 'search'>): ReactElement {
  const strings = useStrings();
  const isBeneficiary = useAppState('isBenUser');
  const download = useListFile();
  // Both buttons go through the one `download`. The kind is sent to the server and also decides
  // the ending and type of the saved file, while the icon and texts only affect the button.
  const file = (kind: ListKind, icon: IconName, title: string, label: string) => (
    <Button
      icon={icon}
      kind="outline"
      label={label}
      onPress={() => download({ search, kind })}
      style={styles.file}
      title={title}
    />
  );
  return (
    <View style={styles.files}>
      {!isBeneficiary && file('ex', 'grid-on', strings.spreadsheet, strings.asSpreadsheet)}
      {file('Pdf', 'picture-as-pdf', 'PDF', strings.asPdf)}
    </View>
  );
}

/**
 * The negative margin of `wide` cancels the page padding in `Home`, which is also `space.medium`.
 * The two have to change together, or the band no longer meets the edges.
 */
const styles = StyleSheet.create({
  // As wide as the screen.
  wide: { marginHorizontal: -space.medium },
  band: { backgroundColor: themeColors.color2, gap: space.medium, paddingBottom: space.medium },
  files: { flexDirection: 'row', gap: space.medium, marginHorizontal: space.medium },
  file: { flex: 1 },
});

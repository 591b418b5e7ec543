import { type ReactElement, useCallback, useEffect, useRef } from 'react';
import { FlatList, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Brand } from '@/components/HeaderBand';
import { constants } from '@/settings/constants';
import type { BenFamilyRecord, BenMemberRecord } from '@/settings/records';
import { space } from '@/settings/theme';
import { FamilyCard } from './FamilyCard';
import { FamilyCount } from './FamilyCount';
import { useExpansion } from './useExpansion';
import type { Found } from './useGuardedSearch';

type Result = Found<object>;

/** Scrolls to the result of a search. Below the form the person might not notice it. */
function useReveal(result: Result | undefined) {
  const page = useRef<FlatList<BenFamilyRecord>>(null);
  const form = useRef({ height: 0, isSettling: false });
  const scroll = useCallback(
    () => page.current?.scrollToOffset({ animated: false, offset: form.current.height }),
    [],
  );
  useEffect(() => {
    if (!(result?.isAnswer || result?.refusal)) {
      return;
    }
    scroll();
    // The form may still change its height for a moment, and the page then scrolls again. The person can't scroll
    // during this time, because the overlay is still there.
    form.current.isSettling = true;
    const timer = setTimeout(() => {
      form.current.isSettling = false;
    }, constants.loaderTimeout);
    return () => clearTimeout(timer);
  }, [result, scroll]);
  const onFormLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    form.current.height = nativeEvent.layout.height;
    if (form.current.isSettling) {
      scroll();
    }
  };
  return { page, onFormLayout };
}

interface Props {
  form: ReactElement;
  result: Result | undefined;
  /** The number of families on all pages of the result. */
  found: number;
  /** The buttons that lead to the other pages of the result. */
  pages?: ReactElement | undefined;
  /** Draws a member of a family. */
  row: (member: BenMemberRecord, family: BenFamilyRecord) => ReactElement;
  /** Shown if there are no families. */
  empty: ReactElement;
}

/** The form of a search, and below it the families that were found. It needs a dark background. */
export function FamilyPage({ form, result, found, pages, row, empty }: Props): ReactElement {
  const { top } = useSafeAreaInsets();
  const { page, onFormLayout } = useReveal(result);
  const expansion = useExpansion();
  return (
    <FlatList
      contentContainerStyle={[styles.content, { paddingTop: top }]}
      data={result?.families}
      initialNumToRender={3}
      keyboardShouldPersistTaps="handled"
      keyExtractor={(_, index) => String(index)}
      ListEmptyComponent={empty}
      ListHeaderComponent={
        <>
          <View onLayout={onFormLayout} style={styles.form}>
            <Brand />
            {form}
          </View>
          {result && result.families.length > 0 && (
            <>
              {pages}
              <FamilyCount expansion={expansion} found={found} />
            </>
          )}
        </>
      }
      ref={page}
      renderItem={({ item: family, index }) => (
        <FamilyCard
          family={family}
          index={index}
          isExpanded={expansion.isExpanded(family)}
          onToggle={() => expansion.toggle(family)}
          row={(member) => row(member, family)}
        />
      )}
      windowSize={5}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: space.medium, paddingBottom: space.large },
  form: { gap: space.small, paddingBottom: space.medium },
});

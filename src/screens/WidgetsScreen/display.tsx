/*
 * Shows headers, tabs, page bars, steppers, tiles and sheets in one column, with sample values in
 * place of real data. DisplaySection puts the groups below each other, and each group keeps its
 * own state, so a press in one group does not change another. The family members are the exception
 * to the fixed samples: they come from useMembers and appear once they have loaded. Inside a
 * group, several widgets often share one state, so that a change made in one of them can be seen
 * in the others.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { AppText, OnGround } from '@/components/AppText';
import { Button } from '@/components/Button';
import { ConsentSheet } from '@/components/ConsentSheet';
import { EmptyRecords } from '@/components/EmptyState';
import { HeaderBarSmall, TopContainerNew, TopContainerWithTitle } from '@/components/HeaderBand';
import { Pagination, ProviderPagination } from '@/components/Pagination';
import { CustomButton, CustomGridItemWithIcon } from '@/components/PressTile';
import { ResultSheet } from '@/components/ResultSheet';
import { StepperBottom } from '@/components/StepperBottom';
import { StepperNew } from '@/components/StepperNew';
import { TopTabbedView } from '@/components/TopTabbedView';
import { useSteps } from '@/components/useSteps';
import { tabLabels } from '@/features/member/actionTabs';
import { FamilyTabbedView } from '@/features/member/FamilyTabbedView';
import { MainBenCard } from '@/features/member/MainBenCard';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { BottomTabMenu } from '@/screens/access/BottomTabMenu';
import { InfoCarousel } from '@/screens/access/InfoCarousel';
import type { BenMemberRecord } from '@/settings/records';
import { space, themeColors } from '@/settings/theme';
import { useMembers } from './members';

/**
 * The position in this list is the tab index that Members keeps, so the order matters: index 1 is
 * 'e-KYC'. Each name must also be a key of tabLabels, because the label is looked up through it.
 * The literal types from "as const" let the compiler check that.
 */
const tabs = ['Search', 'e-KYC', 'Add Family Member', 'Download Card', 'Card Delivery'] as const;
/**
 * The title doubles as the key, so two steps must not have the same title. The list is built once,
 * outside the component, so useSteps gets the same array at each render.
 */
const steps = [
  'Patient',
  'Admission Details',
  'Diagnosis',
  'Treatment Protocol',
  'Declaration',
].map((title) => ({ key: title, title }));

/** Headers, tabs and other widgets that only show something. */
export function DisplaySection(): ReactElement {
  // This is undefined until the records and their photos are read. Members must not be mounted
  // before that, because it copies the list into its own state at its first render and would not
  // pick up a list that came later.
  const members = useMembers();
  return (
    <>
      <Headers />
      {members && <Members first={members} />}
      <Pages />
      <Steps />
      <Tiles />
      <Sheets />
    </>
  );
}

/**
 * The menu tab is read from the app state and only passed on here, so BottomTabMenu marks the tab
 * that the rest of the app has selected. InfoCarousel stands on a dark View, and OnGround tells
 * the texts inside it about that ground.
 */
function Headers(): ReactElement {
  const navigation = useNavigation();
  const strings = useStrings();
  const menuTab = useAppState('selectedMenuTab');
  return (
    <>
      <HeaderBarSmall navigation={navigation} title={strings.redoEkyc} />
      <TopContainerWithTitle title={strings.moreServices} />
      <TopContainerNew />
      <OnGround ground="dark">
        <View style={styles.dark}>
          <InfoCarousel />
        </View>
      </OnGround>
      <BottomTabMenu selectedMenuTab={menuTab} />
    </>
  );
}

/**
 * Tabs, and the family members below them. The chosen tab decides how the members are shown, as on the real screens.
 */
function Members({ first }: { first: readonly BenMemberRecord[] }): ReactElement {
  const strings = useStrings();
  // Starts at index 1, so the members are first shown for 'e-KYC' and not for 'Search'.
  const [tab, setTab] = useState(1);
  // A copy in state, since FamilyTabbedView gets setMembers and can replace the list. The prop
  // gives just the starting value: a later change of "first" has no effect here.
  const [members, setMembers] = useState(first);
  const [current, setCurrent] = useState(0);
  const action = tabs[tab];
  // Undefined if the list is empty or has become shorter than the chosen index. The card below is
  // left out in that case.
  const member = members[current];
  return (
    <>
      <TopTabbedView
        currentTabIndex={tab}
        enableScroll
        labelOf={(name) => strings[tabLabels[name]]}
        setCurrentTabIndex={setTab}
        tabList={tabs}
      />
      <Margin>
        <FamilyTabbedView
          action={action}
          currentTabIndex={current}
          enableScroll
          setBenCardDownloadList={setMembers}
          setCurrentTabIndex={setCurrent}
          tabList={members}
        />
        {member && <MainBenCard action={action} item={member} />}
      </Margin>
    </>
  );
}

/**
 * Both page bars are driven by one page number and one page size, so a press on either moves the
 * two together.
 */
function Pages(): ReactElement {
  const [size, setSize] = useState(10);
  const [page, setPage] = useState(1);
  // The page count assumes 100 records and rounds up, so that a last page that is only partly
  // filled still counts. A size of 10 gives 10 pages, 20 gives 5, and 30 gives 4, the last with 10
  // records.
  const bar = {
    currentPage: page,
    items: [10, 20, 30],
    mode: size,
    setCurrentPage: setPage,
    setMode: setSize,
    totalnumOfPage: Math.ceil(100 / size),
  };
  return (
    <>
      <Pagination {...bar} />
      <ProviderPagination {...bar} />
      <Margin>
        <EmptyRecords />
      </Margin>
    </>
  );
}

function Steps(): ReactElement {
  // useSteps holds which step is open and which are covered. It names covered steps by key while
  // StepperNew wants positions, so the keys are looked up below: 'Patient' and 'Diagnosis' would
  // become 0 and 2.
  const { all, place, current, covered, open } = useSteps(steps);
  // Makes a press handler that opens the step "by" places away. At the first step go(-1) finds
  // nothing at position -1, and at the last go(1) runs past the end. Both then call open with an
  // empty string instead of failing on a missing step.
  const go = (by: number) => (): void => open(all[place + by]?.key ?? '');
  return (
    <View>
      <StepperNew
        coverTabs={covered.map((key) => all.findIndex((step) => step.key === key))}
        currentTab={place}
        totalTabs={all.length}
      />
      {/* The longest cases have this many steps. */}
      <StepperNew currentTab={9} isAllCovered totalTabs={30} />
      <StepperBottom
        currentTab={place}
        items={all}
        leftAction={go(-1)}
        onPick={open}
        rightAction={go(1)}
        selectedTab={current?.title ?? ''}
      />
    </View>
  );
}

function Tiles(): ReactElement {
  const strings = useStrings();
  const [pressed, setPressed] = useState('');
  // Makes the two props that the tiles have in common. The title is also what gets stored on a
  // press, so the line at the bottom can tell which tile was pressed last.
  const tile = (title: string) => ({ onPress: () => setPressed(title), title });
  return (
    <Margin>
      <View style={styles.row}>
        <CustomButton
          {...tile(strings.download)}
          activeIcon={images.DownloadActiveIcon}
          inActiveIcon={images.Download_disable}
        />
        <CustomButton
          {...tile(strings.print)}
          activeIcon={images.Print}
          inActiveIcon={images.print_Disable}
        />
        <CustomButton
          {...tile(strings.share)}
          activeIcon={images.share}
          inActiveIcon={images.Share_disable}
        />
      </View>
      <View style={styles.row}>
        <View style={styles.cell}>
          <CustomGridItemWithIcon
            {...tile('Raise PreAuth')}
            activeIcon={images.PreauthForm}
            inActiveIcon={images.PreauthForm}
          />
        </View>
        <View style={styles.cell}>
          <CustomGridItemWithIcon
            {...tile('Track Process Status')}
            activeIcon={images.Trackclaims}
            inActiveIcon={images.Trackclaims}
          />
        </View>
      </View>
      <AppText accessibilityLiveRegion="polite" kind="small" tone="quiet">
        Pressed last: {pressed || 'none'}
      </AppText>
    </Margin>
  );
}

/**
 * The keys are the possible outcomes and serve as the type of the state in Sheets. A new outcome
 * needs its message here and its name in the list of buttons there.
 */
const results = {
  success: 'Miravel Card delivered successfully.',
  pending: 'Your request has been sent for approval.',
  failure: 'Your e-KYC request failed.',
} as const;

/**
 * The outcome and the question whether the sheet is open are separate states. Closing therefore
 * leaves the outcome alone, and the message does not change while the sheet goes away.
 */
function Sheets(): ReactElement {
  const strings = useStrings();
  const [result, setResult] = useState<keyof typeof results>('success');
  const [told, setTold] = useState(false);
  const [asking, setAsking] = useState(false);
  const [given, setGiven] = useState(false);
  return (
    <Margin>
      {(['success', 'pending', 'failure'] as const).map((outcome) => (
        <Button
          key={outcome}
          kind="outline"
          onPress={() => {
            // Both states are set in one press, so the sheet opens with the new outcome and its
            // message already in place.
            setResult(outcome);
            setTold(true);
          }}
          title={`ResultSheet: ${outcome}`}
        />
      ))}
      <Button kind="outline" onPress={() => setAsking(true)} title={strings.consent} />
      <ResultSheet
        message={results[result]}
        onClose={() => setTold(false)}
        open={told}
        outcome={result}
      />
      <ConsentSheet
        isChecked={given}
        onAllow={() => setAsking(false)}
        onDeny={() => {
          // Refusing also takes back the tick, so the sheet is unticked when it opens again.
          // Allowing closes the sheet and keeps the tick.
          setGiven(false);
          setAsking(false);
        }}
        open={asking}
        setChecked={setGiven}
      />
    </Margin>
  );
}

const Margin = ({ children }: { children: ReactNode }): ReactElement => (
  <View style={styles.margin}>{children}</View>
);

const styles = StyleSheet.create({
  dark: { backgroundColor: themeColors.color1 },
  margin: { gap: space.medium, paddingHorizontal: space.medium },
  row: { flexDirection: 'row', gap: space.medium },
  cell: { flex: 1 },
});

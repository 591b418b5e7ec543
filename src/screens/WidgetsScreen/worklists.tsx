/*
 * Shows a header, a profile, a locked dropdown and a status form in the style of the worklists.
 * WorklistsSection owns the flag that opens the form and shares it with the modal and the form
 * inside. The profile is read from the app state, while the other values are fixed or stay in
 * local state.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactElement, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText, OnGround } from '@/components/AppText';
import { Button } from '@/components/Button';
import { CustomDatePicker } from '@/components/fields/DateField';
import { Dropdown, HorizontalDropdown } from '@/components/fields/Dropdown';
import { Brand, TopContainerWithTitle } from '@/components/HeaderBand';
import { Icon } from '@/components/Icon';
import { PrimaryModal } from '@/components/PrimaryModal';
import { useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { ProfilePhoto } from '@/screens/access/UserSummary';
import type { Identifier, Maybe } from '@/settings/records';
import { border, colors, space, themeColors } from '@/settings/theme';

/** Widgets that belong to a hospital's worklists, though no worklist shows them. */
export function WorklistsSection(): ReactElement {
  const navigation = useNavigation();
  // The button sets this to true. Both the modal and the form get the setter, so either can close
  // the sheet.
  const [changing, setChanging] = useState(false);
  return (
    <>
      <OnGround ground="dark">
        <View style={styles.dark}>
          <HeaderBarSmall2 navigation={navigation} title="Worklist" />
        </View>
      </OnGround>
      <MyProfileScreen />
      <View style={styles.margin}>
        <Horizontaldrop2 />
        <Button kind="outline" onPress={() => setChanging(true)} title="Change Status" />
      </View>
      <PrimaryModal
        childView={<ChangeStatusModal open={changing} setOpen={setChanging} />}
        open={changing}
        setOpen={setChanging}
      />
    </>
  );
}

function MyProfileScreen(): ReactElement {
  // The details of the signed-in user come from the app state, so this part shows real values and
  // not samples.
  const { photo, username, age, gender, state } = useAppState('decryptResponse');
  return (
    <>
      <TopContainerWithTitle title="MY Profile" />
      <View style={styles.profile}>
        <ProfilePhoto photo={photo} />
        <Detail name="Name" value={username} />
        <View style={styles.pair}>
          <Detail name="Age" value={age} />
          <View style={styles.divider} />
          <Detail name="Gender" value={gender} />
        </View>
        <View style={styles.line} />
        <Detail name="State" value={state} />
      </View>
    </>
  );
}

/**
 * A small quiet caption with the value in strong type below it. The value may be missing, and the
 * caption is shown all the same.
 */
const Detail = ({ name, value }: { name: string; value: Maybe<Identifier> }): ReactElement => (
  <View>
    <AppText align="center" kind="small" tone="quiet">
      {name}
    </AppText>
    <AppText align="center" strong>
      {value}
    </AppText>
  </View>
);

/** A sample form. The choices are not sent anywhere. */
function ChangeStatusModal({
  open,
  setOpen,
}: {
  open: boolean;
  /**
   * The submit button calls this with the opposite of "open". As the form is seen while open is
   * true, the press passes false and closes it.
   */
  setOpen: (open: boolean) => void;
}): ReactElement {
  // The choices live in the form itself, so they last no longer than it stays mounted. An empty
  // text and null stand for nothing chosen.
  const [period, setPeriod] = useState('');
  const [from, setFrom] = useState<string | null>(null);
  const [to, setTo] = useState<string | null>(null);
  return (
    <View style={styles.form}>
      <Dropdown
        items={['Today', 'Weekly', 'Monthly']}
        mode={period}
        setMode={setPeriod}
        title="Change Status"
      />
      <CustomDatePicker DateVal={from} label="From" setDateVal={setFrom} />
      <CustomDatePicker DateVal={to} label="To" setDateVal={setTo} />
      <Button onPress={() => setOpen(!open)} title="SUBMIT" />
    </View>
  );
}

/**
 * Locked with a fixed value and no items, so it shows how the dropdown looks when it cannot be
 * changed.
 */
const Horizontaldrop2 = (): ReactElement => (
  <HorizontalDropdown
    disableEditing
    mandatory
    mode="value"
    setMode={() => undefined}
    title="title"
  />
);

/** A header without a background of its own. */
function HeaderBarSmall2({
  navigation,
  title,
}: {
  /**
   * Asks for goBack alone, so any object with that method will do, not just a full navigation
   * object.
   */
  navigation: { goBack: () => void };
  title: string;
}): ReactElement {
  // A screen with an inset at the top, such as a notch, gets a header of at least 125 instead of
  // 100. An inset of 47 gives 125, and 0 gives 100. The content sits at the bottom of the header,
  // so the extra height falls above it, clear of the inset.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { minHeight: top > 0 ? 125 : 100 }]}>
      <Brand />
      <Pressable
        accessibilityLabel={`${useStrings().back}, ${title}`}
        accessibilityRole="button"
        onPress={() => navigation.goBack()}
        style={styles.back}
      >
        <Icon color={colors.onDark} name="chevron-left" size={28} />
        <AppText align="center" style={styles.title}>
          {title}
        </AppText>
      </Pressable>
    </View>
  );
}

/**
 * The right padding of "title" equals the icon's size of 28, so the text is centred on the whole
 * row and not just on the space beside the icon. "line" needs alignSelf because "profile" centres
 * its children, and a View without content or width would otherwise shrink to nothing.
 */
const styles = StyleSheet.create({
  dark: { backgroundColor: themeColors.color1 },
  margin: { gap: space.medium, paddingHorizontal: space.medium },
  profile: { alignItems: 'center', gap: space.medium, padding: space.medium },
  pair: { flexDirection: 'row', gap: space.large },
  divider: { backgroundColor: colors.line, width: border.hair },
  line: { alignSelf: 'stretch', backgroundColor: colors.line, height: border.hair },
  form: { gap: space.medium },
  header: { justifyContent: 'flex-end' },
  back: {
    alignItems: 'center',
    borderBottomWidth: border.hair,
    borderColor: colors.quietOnDark,
    borderTopWidth: border.hair,
    flexDirection: 'row',
    minHeight: 56,
    paddingHorizontal: 10,
  },
  title: { flex: 1, paddingRight: 28 },
});

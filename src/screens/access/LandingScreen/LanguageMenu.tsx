/*
 * Lets the user choose the app's language from a button that opens a list above itself. The button
 * keeps only whether the list is open. The language itself lives in the store as `localLang`,
 * which the list reads to mark the current entry and writes when an entry is pressed. A press
 * first saves the code, then calls `onChosen`, through which the button closes the list.
 */
import { type ReactElement, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { AppText, OnGround } from '@/components/AppText';
import { Icon } from '@/components/Icon';
import { actions } from '@/Store/state';
import { store, useAppState } from '@/Store/store';
import { useStrings } from '@/Store/useStrings';
import { languages } from '@/settings/strings/everyLanguage';
import { colors, iconSize, radius, space, themeColors, touch } from '@/settings/theme';

export function LanguageMenu(): ReactElement {
  const strings = useStrings();
  // The list is mounted only while this is true, so the menu starts closed whenever it is mounted
  // anew.
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.anchor}>
      {open && <Languages onChosen={() => setOpen(false)} />}
      <Pressable
        accessibilityRole="button"
        aria-expanded={open}
        onPress={() => setOpen(!open)}
        style={styles.control}
      >
        <Icon color={colors.onDark} name="translate" size={iconSize.small} />
        <AppText kind="label" strong style={styles.word}>
          {strings.selectLanguage}
        </AppText>
        <Icon color={colors.onDark} name={open ? 'expand-more' : 'expand-less'} />
      </Pressable>
    </View>
  );
}

/**
 * The list has a light surface of its own although the button is drawn for a dark background,
 * hence the `OnGround` around it.
 */
function Languages({ onChosen }: { onChosen: () => void }): ReactElement {
  const current = useAppState('localLang');
  return (
    <OnGround ground="light">
      <View style={styles.pop}>
        <View accessibilityRole="menu" style={styles.menu}>
          {languages.map(({ code, name, ownName }) => {
            // If no entry has the stored code, none is marked. The marked entry shows a check in
            // place of the language's own name.
            const chosen = code === current;
            return (
              <Pressable
                accessibilityRole="menuitem"
                aria-selected={chosen}
                key={code}
                onPress={() => {
                  // Pressing the current language saves the same code again and still closes the
                  // list.
                  store.dispatch(actions.saveLocalLang(code));
                  onChosen();
                }}
                style={[styles.language, chosen && styles.chosen]}
              >
                {chosen && <View style={styles.bar} />}
                <AppText strong={chosen} style={styles.word} tone={chosen ? 'accent' : 'normal'}>
                  {name}
                </AppText>
                {chosen ? (
                  <Icon color={themeColors.color2} name="check" />
                ) : (
                  <AppText tone="quiet">{ownName}</AppText>
                )}
              </Pressable>
            );
          })}
        </View>
        <Image accessible={false} source={images.popupTip} style={styles.tip} />
      </View>
    </OnGround>
  );
}

/**
 * `pop` is placed absolutely with `bottom: '100%'`, so the list ends where the button begins and
 * covers what is above without moving it. `bar` is absolute too, so marking an entry doesn't shift
 * its name.
 */
const styles = StyleSheet.create({
  anchor: { flexShrink: 1 },
  control: { alignItems: 'center', flexDirection: 'row', gap: space.hair, minHeight: touch },
  word: { flexShrink: 1 },
  pop: { alignItems: 'center', bottom: '100%', left: 0, position: 'absolute', width: 184 },
  menu: {
    alignSelf: 'stretch',
    backgroundColor: colors.surface,
    borderRadius: radius.card,
    padding: space.hair,
  },
  language: {
    alignItems: 'center',
    borderRadius: radius.field,
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: touch,
    paddingLeft: 20,
    paddingRight: space.medium,
  },
  chosen: { backgroundColor: themeColors.color3 },
  bar: {
    backgroundColor: themeColors.color2,
    borderRadius: radius.small,
    height: 22,
    left: space.small,
    position: 'absolute',
    width: 4,
  },
  tip: { height: 8, width: 16 },
});

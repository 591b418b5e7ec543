/*
 * Lists the contact details of the deployment on one card, a row for each. A row with a link can
 * be pressed and hands that link to openExternal, and a row without one is plain text.
 */
import type { ReactElement } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { Icon, type IconName } from '@/components/Icon';
import { useStrings } from '@/Store/useStrings';
import { openExternal } from '@/services/openExternal';
import { deployment } from '@/settings/deployment';
import { border, colors, iconSize, space, themeColors } from '@/settings/theme';
import { InformationPage } from './InformationPage';

/**
 * Taken from the deployment settings when the module loads. The disguised form of the mail address
 * is only for display, and the link further down uses the real one.
 */
const { mail, address, number } = deployment.contact;

/** The mail address, written so that programs which collect addresses don't recognise it. */
const disguised = mail.replaceAll('.', '[dot]').replace('@', '[at]');

/**
 * The caption doubles as the React key of the row and has to be unique.
 */
interface Entry {
  icon: IconName;
  caption: string;
  value: string;
  /** Opens the phone's app for mails or for calls. */
  link?: string;
}

const entries: readonly Entry[] = [
  { icon: 'mail', caption: 'Email Id : ', value: disguised, link: `mailto:${mail}` },
  { icon: 'home', caption: 'Postal Address : ', value: address },
  {
    icon: 'call',
    caption: 'Toll-Free Call Center No. : ',
    value: number,
    link: `tel:${number}`,
  },
];

/**
 * Every row but the first gets a line above it, so there are lines between the rows and none at
 * the card's top edge.
 */
export const ContactUs = (): ReactElement => (
  <InformationPage icon="contacts" title={useStrings().contactUs}>
    <Card style={styles.card}>
      {entries.map((entry, place) => (
        <Contact key={entry.caption} {...entry} style={place > 0 && styles.next} />
      ))}
    </Card>
  </InformationPage>
);

function Contact({
  icon,
  caption,
  value,
  link = '',
  style,
}: Entry & { style: StyleProp<ViewStyle> }): ReactElement {
  // A missing link becomes an empty string, and this one flag then sets the role, the press and
  // the look together. The postal address takes this path: it is disabled, so openExternal is not
  // called with an empty link.
  const leads = link !== '';
  return (
    <Pressable
      accessibilityRole={leads ? 'link' : 'text'}
      disabled={!leads}
      onPress={() => void openExternal(link)}
      style={[styles.entry, style]}
    >
      <View style={styles.icon}>
        <Icon color={themeColors.color2} name={icon} size={iconSize.small} />
      </View>
      <View style={styles.words}>
        <AppText kind="label" tone="quiet">
          {caption}
        </AppText>
        <AppText strong={leads} tone={leads ? 'accent' : 'quiet'}>
          {value}
        </AppText>
      </View>
    </Pressable>
  );
}

/**
 * The card gives up its own gap and vertical padding because each entry brings padding of its own.
 * That places the dividing line midway between two entries.
 */
const styles = StyleSheet.create({
  card: { gap: 0, paddingVertical: 0 },
  entry: { flexDirection: 'row', gap: space.medium, paddingVertical: space.large },
  next: { borderTopColor: colors.line, borderTopWidth: border.hair },
  icon: { paddingTop: 1 },
  words: { flex: 1, gap: space.hair },
});

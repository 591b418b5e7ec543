import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '../../../components/AppText';
import { Icon, type IconName } from '../../../components/Icon';
import { useStrings } from '../../../Store/useStrings';
import { openExternal } from '../../../services/openExternal';
import { deployment } from '../../../settings/deployment';
import {
  border,
  colors,
  iconSize,
  radius,
  space,
  themeColors,
  touch,
} from '../../../settings/theme';
import { InformationPage } from './InformationPage';

const { mail, address, number } = deployment.contact;

/** Written so that programs which collect addresses overlook it. */
const disguised = mail.replaceAll('.', '[dot]').replace('@', '[at]');

interface Entry {
  icon: IconName;
  caption: string;
  value: string;
  /** Leads to the app that can reach it. */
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

export const ContactUs = (): ReactElement => (
  <InformationPage icon="contacts" title={useStrings().contactUs}>
    <View style={styles.card}>
      {entries.map((entry, place) => (
        <Contact key={entry.caption} {...entry} isFirst={place === 0} />
      ))}
    </View>
  </InformationPage>
);

function Contact({
  icon,
  caption,
  value,
  link,
  isFirst,
}: Entry & { isFirst: boolean }): ReactElement {
  return (
    <View style={[styles.entry, !isFirst && styles.next]}>
      <View style={styles.icon}>
        <Icon color={themeColors.color2} name={icon} size={iconSize.small} />
      </View>
      <View style={styles.words}>
        <AppText kind="label" tone="quiet">
          {caption}
        </AppText>
        {link ? (
          <Pressable
            accessibilityLabel={caption + value}
            accessibilityRole="link"
            onPress={() => void openExternal(link)}
            style={styles.link}
          >
            <AppText strong tone="accent">
              {value}
            </AppText>
          </Pressable>
        ) : (
          <AppText>{value}</AppText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: colors.surface,
    borderColor: colors.line,
    borderRadius: radius.card,
    borderWidth: border.hair,
    paddingHorizontal: space.large,
  },
  entry: { flexDirection: 'row', gap: space.medium, paddingVertical: space.medium },
  next: { borderTopColor: colors.line, borderTopWidth: border.hair },
  icon: { paddingTop: 2 },
  words: { flex: 1 },
  link: { justifyContent: 'center', minHeight: touch },
});

/*
 * Draws a round photo with a small icon at its lower right edge. The caller gives the status and
 * the colour separately: the status picks the icon, and the colour is used for both the ring and
 * the icon. Without a photo the picture of an avatar is shown.
 */
import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { Icon, type IconName } from '@/components/Icon';
import type { Maybe } from '@/settings/records';
import { colors, radius } from '@/settings/theme';

/**
 * The keys must be spelled exactly like the status words. A status that is not listed here gets
 * 'remove-circle'.
 */
const badges: Readonly<Record<string, IconName>> = {
  Approved: 'check-circle',
  Verified: 'check-circle',
  Enrolled: 'check-circle',
  Identified: 'account-circle',
  Unidentified: 'help',
  Pending: 'watch-later',
  Rejected: 'cancel',
};

interface Props {
  /** A PNG picture in Base64. */
  photo: Maybe<string>;
  status: string;
  color: string;
  /**
   * The outer width, with border and padding: at 52 the photo itself is 52 - 2 * (2.5 + 2) = 43
   * wide.
   */
  size?: number;
}

/**
 * A member's photo in a ring with the colour of the status. A badge tells the status to people who can't see the
 * colour.
 */
export function MemberBadge({ photo, status, color, size = 52 }: Props): ReactElement {
  return (
    <View style={[styles.ring, { borderColor: color, height: size, width: size }]}>
      <Image
        accessible={false}
        source={photo ? { uri: `data:image/png;base64,${photo}` } : images.avatar}
        style={styles.photo}
      />
      <View style={styles.badge}>
        <Icon color={color} name={badges[status] ?? 'remove-circle'} size={19} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { borderRadius: radius.round, borderWidth: 2.5, padding: 2 },
  photo: { borderRadius: radius.round, height: '100%', width: '100%' },
  badge: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderRadius: radius.round,
    bottom: -4,
    height: 20,
    justifyContent: 'center',
    position: 'absolute',
    right: -4,
    width: 20,
  },
});

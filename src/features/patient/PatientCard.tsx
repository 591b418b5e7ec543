import { type ReactElement, type ReactNode, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { AppText, OnGround } from '@/components/AppText';
import { type Detail, DetailGrid } from '@/components/DetailGrid';
import { Icon } from '@/components/Icon';
import { emptyOrNullCheck } from '@/settings/helpers';
import type { Maybe } from '@/settings/records';
import { border, colors, radius, space, themeColors, touch } from '@/settings/theme';

interface Props {
  /** A PNG picture in Base64. */
  photo: Maybe<string>;
  name: Maybe<string>;
  /** Age and gender, in one line. */
  about: string;
  details: readonly Detail[];
  /** The details can't be closed. */
  isAlwaysOpen?: boolean | undefined;
  /** Shown below the name, even if the details are closed. It is what is left of the cover. */
  children?: ReactNode;
  /** Shown below the details if they are open. */
  more?: ReactNode;
}

/** The patient whom a screen is about. A press on the arrow shows more details. */
export function PatientCard({
  photo,
  name,
  about,
  details,
  isAlwaysOpen = false,
  children,
  more,
}: Props): ReactElement {
  const [isOpen, setOpen] = useState(isAlwaysOpen);
  return (
    <OnGround ground="light">
      <View style={styles.card}>
        <View style={styles.person}>
          <Image
            accessible={false}
            source={photo ? { uri: `data:image/png;base64,${photo}` } : images.avatar}
            style={styles.photo}
          />
          <View style={styles.fill}>
            <AppText strong>{emptyOrNullCheck(name, ' ')}</AppText>
            <AppText kind="label" tone="quiet">
              {about}
            </AppText>
            {children}
          </View>
          {!isAlwaysOpen && (
            <Pressable
              accessibilityLabel="Details"
              accessibilityRole="button"
              aria-expanded={isOpen}
              onPress={() => setOpen(!isOpen)}
              style={styles.toggle}
            >
              <Icon color={themeColors.color2} name={isOpen ? 'expand-less' : 'expand-more'} />
            </Pressable>
          )}
        </View>
        {isOpen && details.length > 0 && (
          <>
            <View style={styles.details}>
              <DetailGrid details={details} />
            </View>
            {more}
          </>
        )}
      </View>
    </OnGround>
  );
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: colors.surface,
    borderColor: colors.cardBorder,
    borderRadius: radius.card,
    borderWidth: border.strong,
    gap: space.medium,
    padding: space.medium,
  },
  person: { alignItems: 'center', flexDirection: 'row', gap: space.medium },
  photo: { borderRadius: radius.field, height: 72, width: 72 },
  fill: { flex: 1 },
  toggle: {
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: -space.small,
    minHeight: touch,
    minWidth: touch,
  },
  details: {
    borderTopColor: colors.line,
    borderTopWidth: border.hair,
    paddingTop: space.small,
  },
});

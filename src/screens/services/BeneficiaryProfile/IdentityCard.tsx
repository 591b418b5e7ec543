/*
 * Shows who a member is and, if they have a card number, a QR code to scan. `IdentityCard` derives
 * the status and the code's text from the record. `Code` turns that text into a page once and
 * draws it at two sizes, small on the card and large in a dialog.
 */
import { type ReactElement, useMemo, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Button } from '@/components/Button';
import { Card } from '@/components/Card';
import { PrimaryModal } from '@/components/PrimaryModal';
import { MemberBadge } from '@/features/member/MemberBadge';
import { StatusWord } from '@/features/member/StatusWord';
import { useStrings } from '@/Store/useStrings';
import { calculate_age_from_year } from '@/settings/dates';
import { capitalizeString, emptyOrNullCheck } from '@/settings/helpers';
import { getBenCardStatusDetails } from '@/settings/memberStatus';
import type { BenMemberRecord } from '@/settings/records';
import { space, wordColor } from '@/settings/theme';
import { codeText, hasCardNumber } from './profile';
import { QrCode, qrPage } from './QrCode';

/** A member's identity, to be shown at a counter. */
export function IdentityCard({ member }: { member: BenMemberRecord }): ReactElement {
  const strings = useStrings();
  // One lookup supplies the badge, the status word and the colour of the card number, so the three
  // agree.
  const { color, status } = getBenCardStatusDetails(member);
  // The same test guards the number and the code, so a member without a number gets neither.
  return (
    <Card style={styles.card}>
      <MemberBadge color={color} photo={null} size={100} status={status} />
      <StatusWord color={color} status={status} />
      <View style={styles.words}>
        <AppText align="center" kind="title" strong>
          {capitalizeString(member.name) || 'NA'}
        </AppText>
        <AppText align="center">
          {calculate_age_from_year(member.dob)} Yrs | {emptyOrNullCheck(member.gender, 'NA')}
        </AppText>
        <AppText align="center">
          {strings.sourceType} : {emptyOrNullCheck(member.sourceType, 'NA')}
        </AppText>
        {hasCardNumber(member) && (
          <AppText align="center">
            {strings.revozID} :{' '}
            <AppText color={wordColor(color)} strong>
              {member.cardNo}
            </AppText>
          </AppText>
        )}
      </View>
      {hasCardNumber(member) && <Code text={codeText(member)} />}
    </Card>
  );
}

/** The QR code is small on the card. A tap shows it larger, so that it can be scanned more easily. */
function Code({ text }: { text: string }): ReactElement | null {
  const { cancel } = useStrings();
  // Sets the size of the large code: a window 360 wide gives 360 - 120 = 240. The hook also
  // follows a rotation.
  const { width } = useWindowDimensions();
  const [isLarge, setLarge] = useState(false);
  // Opening or closing the dialog renders again, but the page is rebuilt only when the text
  // changes.
  const page = useMemo(() => qrPage(text), [text]);
  // Without a page there is nothing to tap or enlarge. This return must stay below the hooks,
  // which have to run on every render.
  return page === undefined ? null : (
    <>
      <Pressable
        accessibilityLabel="QR code"
        accessibilityRole="button"
        onPress={() => setLarge(true)}
      >
        <QrCode emblem={30} page={page} size={100} />
      </Pressable>
      <PrimaryModal
        childView={
          <View style={styles.large}>
            <QrCode emblem={70} page={page} size={width - 120} />
          </View>
        }
        footer={<Button kind="outline" onPress={() => setLarge(false)} title={cancel} />}
        open={isLarge}
        setOpen={setLarge}
      />
    </>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: space.large },
  words: { gap: space.hair },
  large: { alignItems: 'center', paddingTop: space.large },
});

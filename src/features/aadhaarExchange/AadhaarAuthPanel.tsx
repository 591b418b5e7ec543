import { type ReactElement, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { PrimaryModal } from '@/components/PrimaryModal';
import { useStrings } from '@/Store/useStrings';
import { constants } from '@/settings/constants';
import type { BenMemberRecord } from '@/settings/records';
import { space } from '@/settings/theme';
import { ExchangePanel } from './ExchangePanel';
import { keepProof } from './familyProof';
import { useAadhaarExchange } from './useAadhaarExchange';

/** Long enough to read that it worked, once the overlay of the last call is gone. */
const PAUSE = constants.loaderTimeout + 1200;

interface Props {
  /** The member whose Aadhaar opens the family; without one the sheet is closed. */
  member: BenMemberRecord | undefined;
  onClose: () => void;
  /** Called once the family is open to the signed-in user. */
  onAuthenticated: (member: BenMemberRecord) => void;
}

/** Before beneficiaries may act for a family, one of its members proves who they are. */
export function AadhaarAuthPanel({ member, ...rest }: Props): ReactElement {
  const strings = useStrings();
  return (
    <PrimaryModal
      childView={member && <Content {...rest} member={member} />}
      open={member !== undefined}
      setOpen={rest.onClose}
      title={strings.authentication}
    />
  );
}

function Content({
  member,
  onClose,
  onAuthenticated,
}: Props & { member: BenMemberRecord }): ReactElement {
  const strings = useStrings();
  const isOpen = useRef(true);
  useEffect(
    () => () => {
      isOpen.current = false;
    },
    [],
  );
  const exchange = useAadhaarExchange({
    subject: { member, purpose: 'K' },
    authType: 'AUTHENTICATION',
    asksEachTime: true,
    onAccepted: async (identity) => {
      await Promise.all([
        keepProof(member.familyId, identity),
        new Promise((resolve) => setTimeout(resolve, PAUSE)),
      ]);
      if (isOpen.current) {
        onAuthenticated(member);
      }
    },
  });
  return (
    <View style={styles.content}>
      <ExchangePanel acceptedText={strings.sucessfullyAuthenticated} exchange={exchange} />
      {exchange.state.step !== 'accepted' && (
        <Button kind="outline" onPress={onClose} title={strings.cancel} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ content: { gap: space.medium } });

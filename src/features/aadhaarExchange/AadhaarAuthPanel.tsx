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

/**
 * How long the sheet stays open after a success. The overlay of the last call hides the message at first, and the
 * person needs time to read it.
 */
const PAUSE = constants.loaderTimeout + 1200;

interface Props {
  /** The member who proves who they are. The sheet is closed while this is undefined. */
  member: BenMemberRecord | undefined;
  onClose: () => void;
  /** Called when the signed-in user may act for the family. */
  onAuthenticated: (member: BenMemberRecord) => void;
}

/** The sheet in which a member of a family proves who they are. A beneficiary may act for a family only after that. */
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
